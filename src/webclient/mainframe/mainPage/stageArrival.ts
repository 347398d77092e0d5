/** An error page or half a dashboard may come instead of the dashboard: the main page stays usable, and says so. */
import { page } from '../../../page';
import { failureIn } from '../../common/answers';
import { tell } from '../../common/dialogs/tell';
import { onAnswer } from '../../common/hiddenFrames';
import { frameElement, stageWith } from './frames';
import { animateChangingStage } from './stageChange';
import './values';

/** To be called once the main page has its frames. */
export function watchArrivals(): void {
  const frame = frameElement('mainFrame');
  if (frame) onAnswer(frame, () => checkArrival(frame));
}

function checkArrival(frame: HTMLIFrameElement): void {
  if (hasWholeStage()) return;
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
