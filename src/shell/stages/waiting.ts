import { clearSteadyMobileMsg, steadyMobileMessage, waiting } from '../messages/wait';
import { recovery } from '../preparation/recovery';

/** Nothing shows yet of what the user has opened: the app says how far it is, until `endWait`. */
export function showWait(): void {
  const { nIntento } = recovery;
  waiting.bShowLoadingMsg = true;
  steadyMobileMessage(nIntento ? `Retrying... (${nIntento})` : 'Waiting for server to complete its workload');
}

export function endWait(): void {
  waiting.bShowLoadingMsg = false;
  clearSteadyMobileMsg();
}
