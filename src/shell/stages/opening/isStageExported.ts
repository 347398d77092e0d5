import { tellNoAnswer, tellWrongAnswer } from '../../messages/alerts';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { takeSkeleton } from '../skeletons/download';
import { askForStage } from './exportedStage';

/** For pages: whether the server has a dashboard for the app, whose skeleton is then fetched. */
export async function isStageExported(address: string, isFromRefresh = false): Promise<boolean> {
  const answer = await askForStage(address);
  if (typeof answer === 'object') {
    if (answer.bFound) takeSkeleton(answer, isFromRefresh);
    return Boolean(answer.bFound);
  }
  clearSteadyMobileMsg();
  if (answer === 'noAnswer') tellNoAnswer();
  else tellWrongAnswer();
  return false;
}
