/**
 * Whatever loads into the dashboard's frame, the main page stays usable: after an error page, half a dashboard, or one that
 * breaks off on its way.
 */
import { type DesignerPage, page, pageWith } from '../../../page';
import { isInPhoneApp } from '../../common/pageContext';
import { failureIn, failureOf } from '../../common/requests/failureText';
import { canFetch } from '../../common/requests/fetchedAnswers';
import { formWithFields } from '../../common/requests/forms';
import { isPosting, withdrawPosts } from '../../common/requests/framePosts';
import { onAnswer } from '../../common/requests/hiddenFrames';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import { readablePage } from '../../common/windows/otherPages';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/userValues';
import type { SeenPage } from '../../stage/lifeCycle/seenPage';
import { frameElement, stageWith } from './frames';
import { endRequest, latestRequest, loadSeenStage, loadStageAfresh } from './nextStage';
import { watchReloads } from './reloadedPage';
import { endChange, hasWholeStage, markOpenStage } from './stageChange';
import {
  isStageStep,
  noteArrival,
  noteLastChoices,
  noteLeftBehind,
  type SeenStage,
  seenStage,
  seenStageIn,
} from './stageHistory';

/** To be called once the main page has its frames. */
export function watchArrivals(): void {
  const frame = frameElement('mainFrame');
  if (!frame) return;
  const ownLanguage = page.userlangkey;
  onAnswer(frame, () => checkArrival(frame, ownLanguage));
  watchForSilence(frame);
  window.addEventListener('beforeunload', (event) => {
    if (isDesignUnsaved() || stageWith('hasTypedValues')?.hasTypedValues?.()) event.preventDefault(); // the browser asks
  });
  if (isInPhoneApp()) return;
  const noteOpenStage = () => {
    const open = stageWith('Stage');
    if (open) noteLastChoices(open);
  };
  window.addEventListener('beforeunload', noteOpenStage); // later is too late for a reload
  document.addEventListener('visibilitychange', noteOpenStage); // a phone drops pages out of sight without a word
  watchReloads(frame);
  if (frame.src) page.objMainLayout?.cells('b').progressOn(); // until its page has come
  if (isStageStep(history.state)) loadWithoutStep(frame, seenStage());
  window.addEventListener('popstate', ({ state }) => {
    noteLeftBehind(stageWith('Stage'));
    if (!isStageStep(state)) return;
    const seen = seenStage(state) ?? firstStage(frame); // somebody else's step doesn't count
    if (!seen) return;
    const load = () => loadSeenStage(seen);
    const open = stageWith('askToSaveTyped');
    if (open?.askToSaveTyped) open.askToSaveTyped(load, () => {});
    else load();
  });
}

/** A save that has begun counts as one, for all but this: it may still fail when nobody is here to learn of it. */
function isDesignUnsaved(): boolean {
  if (!page.bDashEditionMode) return false;
  const designer = pageWith<DesignerPage>(frameElement('mainFrame')?.contentWindow, 'isSavingDesign');
  return !page.bDashSaved || designer?.isSavingDesign() === true;
}

/**
 * The main page was loaded again, at some step of the browser's history. A dashboard that the frame loads by itself would
 * stay in that step: Chrome would load it on the way back, beside the one that was seen.
 */
function loadWithoutStep(frame: HTMLIFrameElement, last: SeenStage | undefined): void {
  const first = firstStage(frame);
  if (!first) return;
  frame.contentWindow?.location.replace('about:blank');
  if (last) loadSeenStage(last, { otherwise: first });
  else loadSeenStage(first);
}

/** The one that the main page begins with, if it can be asked for here as well. */
function firstStage({ src }: HTMLIFrameElement): SeenPage | undefined {
  return isOwnStage(src) ? { address: src, fields: [], top: 0 } : undefined;
}

/** Whether it can be asked for here as well. */
function isOwnStage(address: string): boolean {
  return canFetch(formWithFields([]), address) && /JOVREL_STAGE_\w+\.php(?:\?|$)/.test(address);
}

/** `ownLanguage`: the person's, as the main page came in it. */
function checkArrival(frame: HTMLIFrameElement, ownLanguage: Key): void {
  const arrived = readablePage(frame.contentWindow)?.document;
  const request = latestRequest();
  if (arrived && arrived === request?.silentPage) withdrawPosts('mainFrame'); // it has come after all
  const stage = hasWholeStage() ? stageWith('Stage') : undefined;
  const isInOtherLanguage = !isInPhoneApp() && Number(page.userlangkey) !== Number(ownLanguage);
  // In another language it is the same dashboard: Back leads to the one before.
  noteArrival(arrived, stage, request?.isStep === true && !isInOtherLanguage);
  if (stage) {
    endRequest();
    markOpenStage();
    // The texts of the main page and of the explorer came with them.
    if (isInOtherLanguage && seenStageIn(stage)) location.reload();
    return;
  }
  endChange(failureIn(frame) ?? (stageWith('Stage') && failureOf()));
  const last = arrived || request?.isRestoring ? undefined : seenStage();
  if (last) loadSeenStage(last, { isRestoring: true });
}

/** How long a dashboard may pause on its way before it is asked for once more. */
const LONGEST_PAUSE = 10_000;
/** Of a packed page that has begun, even the first element may be missing. */
const NOT_AWAITED = -1;

/**
 * A page that the frame loads by itself and that broke off looks like one that still loads. So a dashboard is asked for
 * once more, and the one that is whole first counts.
 */
function watchForSilence(frame: HTMLIFrameElement): void {
  let size = 0;
  let silentSince = 0;
  setInterval(() => {
    const arriving = readablePage(frame.contentWindow)?.document;
    const isAwaited =
      arriving?.readyState === 'loading' && arriving !== latestRequest()?.silentPage && !isPosting('mainFrame');
    const arrived = isAwaited ? arriving.getElementsByTagName('*').length : NOT_AWAITED;
    if (arrived === NOT_AWAITED || arrived !== size) silentSince = performance.now();
    size = arrived;
    const silence = performance.now() - silentSince;
    if (!arriving || silence < LONGEST_PAUSE) return;
    const { href } = arriving.location;
    if (isOwnStage(href)) {
      loadStageAfresh(href, arriving);
    } else if (silence >= LONGEST_SILENCE) {
      frame.contentWindow?.stop();
      silentSince = performance.now();
      endChange(failureOf());
    }
  }, 1000);
}
