/**
 * Dashboards ask for the next one here, as this page outlives them. The open one stays until the next has come whole, and
 * when none comes people go on with it.
 */
import { page } from '../../../page';
import '../../common/windows/designerWindow';
import { formWithFields } from '../../common/requests/forms';
import { postIntoFrame, withdrawPosts } from '../../common/requests/framePosts';
import { numberOfStage } from '../../common/requests/stagePages';
import type { Clicks } from '../../stage/lifeCycle/clicks';
import { type SeenPage, scrollBack } from '../../stage/lifeCycle/seenPage';
import { DESIGNER_PAGE } from '../../stage/posts/nextPage';
import { frameElement, stageWith } from './frames';
import { endChange } from './stageChange';
import { hasArrived, noteLastChoices } from './stageHistory';

const FRAME = 'mainFrame';

/** What is asked for in the dashboard's frame, with all that belongs to it. */
interface StageRequest {
  /** What comes makes a step of its own in the browser's history. */
  isStep: boolean;
  /** The page that was silent on its way, so that its dashboard is asked for once more. */
  silentPage?: Document | undefined;
  /** It brings back the dashboard that the browser's own error page has replaced. */
  isRestoring?: boolean;
  /** What is asked for instead if no dashboard comes: there is no open one to stay, and people must not be stuck. */
  otherwise?: SeenPage;
  /** How far people had scrolled it. */
  top?: number;
  /** The rows and regions by which they had filtered it. */
  clicks?: Clicks | undefined;
  /** What the open dashboard takes back when it stays, oldest first: all that was chosen since the last answer. */
  takesBack: ((reason: string) => void)[];
}

type IfNoneComes = Pick<StageRequest, 'isRestoring' | 'otherwise'>;

/** The last one, until its dashboard has come. */
let latest: StageRequest | undefined;

export function latestRequest(): StageRequest | undefined {
  return latest;
}

export function endRequest(): void {
  latest = undefined;
}

/** For the dashboard that comes. */
export function clicksOfNextStage(): Clicks | undefined {
  return latest?.clicks;
}

/** The form is that of the open dashboard. `stays`: none has come, for the reason that the person is told. */
export function loadStage(form: HTMLFormElement, address: string, stays?: (reason: string) => void): void {
  const stage = stageWith('Stage');
  if (stage && new FormData(form).get('DestStage')) noteLastChoices(stage);
  request(form, address, { isStep: makesStep(), takesBack: stays ? [stays] : [] });
}

/** Opens a dashboard as it begins. */
export function loadStageAfresh(address: string, silentPage?: Document): void {
  request(formWithFields([]), address, { isStep: makesStep(), silentPage, takesBack: [] });
}

/** While the page that shows still loads, the next one takes its place, and makes the step that it would have made. */
function makesStep(): boolean {
  return latest?.isStep === true || hasArrived(frameElement(FRAME)?.contentDocument);
}

/** Opens a dashboard as it was seen, without another step in the browser's history. */
export function loadSeenStage(seen: SeenPage, ifNoneComes?: IfNoneComes): void {
  page.nStageExpand = numberOfStage(seen.address);
  page.objMainLayout?.cells('b').progressOn();
  loadAgain(seen, ifNoneComes);
}

/** Brings the page that showed last, whatever it is. */
export function loadAgain({ address, fields, top, clicks }: SeenPage, ifNoneComes?: IfNoneComes): void {
  request(formWithFields(fields), address, { ...ifNoneComes, isStep: false, top, clicks, takesBack: [] });
}

/** People go on before the last request is answered: only the new one counts. */
function request(form: HTMLFormElement, address: string, asked: StageRequest): void {
  withdrawPosts(FRAME);
  asked.takesBack.unshift(...(latest?.takesBack ?? []));
  latest = asked;
  postIntoFrame(form, FRAME, address, {
    expects: 'page',
    startedBy: 'Initialize',
    isDesign: address.endsWith(DESIGNER_PAGE),
    answered(frame) {
      asked.takesBack = [];
      if (asked.top && frame?.contentWindow) scrollBack(frame.contentWindow, asked.top);
      // The open dashboard has shown that it waits (`stage/posts/waitOverlay.ts`). The next one tells when it is ready;
      // other pages of the server don't.
      if (stageWith('Stage')) return;
      page.objMainLayout?.cells('b').progressOff();
      if (asked.otherwise) loadSeenStage(asked.otherwise);
    },
    failed(reason) {
      endChange(reason);
      asked.isStep = false; // the open dashboard stays, and so does its step
      for (const takeBack of asked.takesBack.splice(0).reverse()) takeBack(reason);
      if (asked.otherwise) loadSeenStage(asked.otherwise);
    },
  });
}
