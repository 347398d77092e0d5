/** The hidden frame in which the server's pages get dashboards and analyses ready for the device. */
import { pageWith, type StagePage } from '../../page';
import { device } from '../device';

/** What the server is getting ready. */
export const preparation = {
  /** Has it get that ready once more, after a failure. */
  repeat: (): unknown => undefined,
  /** What follows once the prepared files are on the device. */
  XWsignalCallback: (): void => {},
};

export function loadBackFire(address: string): void {
  const frame = backFireFrame();
  if (frame) frame.src = device.web.local(address);
}

/** The server's page, once it can say how far it is. */
export function backFirePage(): StagePage | undefined {
  return pageWith<StagePage>(backFireFrame()?.contentWindow, 'appDashboardsBackfireSignal');
}

function backFireFrame(): HTMLIFrameElement | null {
  return document.querySelector<HTMLIFrameElement>('#XWbackFire');
}
