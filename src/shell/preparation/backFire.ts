/** The hidden frame in which the server's pages get dashboards and analyses ready for the device. */
import { pageWith, type StagePage, shareValues } from '../../page';
import { type KindOfAnswer, kindInFrame } from '../../webclient/common/requests/kindOfAnswer';
import { readablePage } from '../../webclient/common/windows/otherPages';
import { device } from '../device';
import type { Copy } from '../stages/kept/whoseCopy';

/** What the server is getting ready. */
export const preparation = {
  /** What the device is to have of a dashboard then; nothing for the list of a filter, and for an analysis. */
  copy: undefined as Copy | undefined,
  /** What follows once the prepared files are on the device. */
  XWsignalCallback: (): void => {},
};
shareValues(preparation, 'XWsignalCallback');

/** Each page has a frame of its own: in one that they share, the back key would lead from one to the other. */
export function loadBackFire(address: string): void {
  const last = backFireFrame();
  const next = last?.cloneNode() as HTMLIFrameElement | undefined;
  if (!next) return;
  next.src = device.web.local(address);
  last?.replaceWith(next);
}

/** In a new frame: the other one would keep its page until the next is there. */
export function reloadBackFire(): void {
  const frame = backFireFrame();
  frame?.replaceWith(frame.cloneNode());
}

/** The server's page, once it can say how far it is. */
export function backFirePage(): StagePage | undefined {
  return pageWith<StagePage>(backFireFrame()?.contentWindow, 'appDashboardsBackfireSignal');
}

/** In milliseconds: a page with scripts, such as one to wait, may lead on to the server's page. */
const LEADS_ON_WITHIN = 15_000;

/** What has come in its place, which will never say anything. Undefined while it may still come. */
export function cameInstead(): KindOfAnswer | undefined {
  const frame = backFireFrame();
  const came = readablePage(frame?.contentWindow);
  const isThere = came?.document.readyState === 'complete' && came.document.URL !== 'about:blank';
  if (!frame || !isThere || backFirePage()) return undefined;
  const kind = kindInFrame(frame, 'data');
  return kind === 'answer' && came.performance.now() < LEADS_ON_WITHIN ? undefined : kind;
}

export function backFireFrame(): HTMLIFrameElement | null {
  return document.querySelector<HTMLIFrameElement>('#XWbackFire');
}
