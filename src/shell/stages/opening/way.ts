/**
 * Whatever people open ends here, in one of two ways: its page takes the place of the dashboard that shows, or that one
 * stays, with the names and the choices that its figures belong to.
 */
import { device } from '../../device';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { fnXWverifyRequest } from '../../queue/requests';
import { innerFrame, shownStageWith } from '../frames';
import { goBackToShown, notePlaced, watchPlace } from '../opened';
import { setSkeletonFrame, switchToXWFrameVisibility } from '../skeletons/display';
import { mayLeaveStage } from '../typedValues';

/**
 * `bring` puts the next page where the dashboard shows, behind its skeleton where it has one. People may have typed into
 * the dashboard since they asked for the next.
 */
export async function takePlace(bring: () => void, skeleton?: string): Promise<void> {
  const isFree = watchPlace();
  if (!(await mayLeaveStage())) return;
  if (skeleton) {
    await setSkeletonFrame(skeleton);
    if (!(await mayLeaveStage())) return; // until it stood in front, people could type
  }
  if (!isFree()) return;
  clearSteadyMobileMsg();
  innerFrame()?.removeAttribute('aria-busy');
  const goesOn = notePlaced();
  shownStageWith('leaveToNextPage')?.leaveToNextPage(goesOn);
  bring();
}

/** What is on its way is given up. */
export function stay(): void {
  goBackToShown();
  device.keepAwake(false);
  clearSteadyMobileMsg();
  switchToXWFrameVisibility();
  shownStageWith('hidePogressPage')?.hidePogressPage();
  shownStageWith('settleChoices')?.settleChoices(false);
}

/** The user learns why. Of what the download queue asked for, only the queue learns. */
export function refuse(tell: () => unknown, isSeen = true): void {
  if (isSeen) {
    stay();
    tell();
    return;
  }
  device.keepAwake(false);
  fnXWverifyRequest();
}
