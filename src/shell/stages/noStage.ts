import { showAlert } from '../messages/alerts';
import { endWait } from './waiting';

/** The server names a page of this name where the user has no first dashboard. */
export function isNoStage(address: string): boolean {
  return address.includes('blank.php');
}

export function askForDefaultStage(): void {
  endWait();
  showAlert('\nSet a default dashboard or export it first');
}
