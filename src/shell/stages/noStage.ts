import { showAlert } from '../messages/alerts';
import { clearSteadyMobileMsg } from '../messages/wait';

/** The server names a page of this name where the user has no first dashboard. */
export function isNoStage(address: string): boolean {
  return address.includes('blank.php');
}

export function askForDefaultStage(): void {
  clearSteadyMobileMsg();
  showAlert('\nSet a default dashboard or export it first');
}
