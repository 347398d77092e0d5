/** What the user asked for does not open, and learns why. What shows can be used again. */
import { stageNumber } from '../../../webclient/common/device/deviceFiles';
import { device } from '../../device';
import { showAlert, tellNoAnswer, tellNotFetched, tellUnreachable, tellWrongAnswer } from '../../messages/alerts';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { recovery } from '../../preparation/recovery';
import { fnXWverifyRequest } from '../../queue/requests';
import { mainPageWith, shownStageWith } from '../frames';
import { showKept } from '../kept/keptChoices';
import { isOtherChoice } from '../kept/keptData';
import { switchToXWFrameVisibility } from '../skeletons/display';

const REASONS = {
  unreachable: tellUnreachable,
  notFetched: () => tellNotFetched(),
  /** Neither does the device have it. */
  offline: tellNoAnswer,
  noAnswer: tellNoAnswer,
  wrongAnswer: tellWrongAnswer,
  noFrame: () => showAlert('INTERNAL ERROR :: (XWbackFire) Not Found!'),
  notFound: () => showAlert('\nStage was not found on Server\nYou might want to export it first'),
};

/**
 * Without a reason the user knows already. Of what the download queue asked for, only the queue learns, unless the server
 * fails.
 */
export function refuse({ request, isSeen }: { request: string; isSeen: boolean }, reason?: keyof typeof REASONS): void {
  device.keepAwake(false);
  if (!isSeen) {
    if (reason === 'noAnswer' || reason === 'wrongAnswer') REASONS[reason]();
    fnXWverifyRequest();
    return;
  }
  clearSteadyMobileMsg();
  switchToXWFrameVisibility();
  mainPageWith('checkLoadedStage')?.checkLoadedStage(Number(stageNumber(request)));
  const shown = shownStageWith('hidePogressPage');
  shown?.hidePogressPage();
  // The dashboard may show what was chosen already: it goes back to what its figures belong to.
  const mayBeOther = isOtherChoice(request) || recovery.isOpenedAfresh; // without what was chosen
  if (mayBeOther && String(shown?.nAuxStage) === stageNumber(request)) showKept(request);
  if (reason) REASONS[reason]();
}
