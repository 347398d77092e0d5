/** An error page or half a dashboard may come instead of the dashboard: the main page stays usable, and says so. */
import { page } from '../../../page';
import { failureIn } from '../../common/answers';
import { tell } from '../../common/dialogs/tell';
import { onAnswer } from '../../common/hiddenFrames';
import { readablePage } from '../../common/otherPages';
import { isInPhoneApp } from '../../common/session';
import { stagePage } from '../../common/stagePages';
import { frameElement, stageWith } from './frames';
import { animateChangingStage } from './stageChange';
import './values';

/** To be called once the main page has its frames. */
export function watchArrivals(): void {
  const frame = frameElement('mainFrame');
  if (frame) onAnswer(frame, () => checkArrival(frame));
}

/** Asks for the last dashboard that came as it begins. */
let lastAddress = '';

function checkArrival(frame: HTMLIFrameElement): void {
  const stage = stageWith('Stage');
  if (stage && hasWholeStage()) {
    const { nAuxStage, location } = stage;
    lastAddress = nAuxStage && !isInPhoneApp() ? new URL(stagePage(nAuxStage), location.href).href : '';
    return;
  }
  if (lastAddress && !readablePage(frame.contentWindow)) {
    // Browsers refuse to go back to a posted page that they were not to keep. If it is the server, this fails too.
    frame.contentWindow?.location.replace(lastAddress);
    lastAddress = '';
    return;
  }
  page.objMainLayout?.cells('b').progressOff();
  animateChangingStage('');
  for (const clicked of Object.keys(page.aLoadedClickedStage)) page.aLoadedClickedStage[clicked] = true;
  const failure = failureIn(frame) ?? (stageWith('Stage') && page.ML[785]);
  if (failure) tell(failure);
}

/** The form that leads to the next dashboard stands at the end of the page. */
export function hasWholeStage(): boolean {
  return Boolean(stageWith('Stage')?.document.forms.namedItem('ScenForm'));
}
