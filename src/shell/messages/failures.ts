import { CallbackError } from '../../surroundings/device/device';
import { showAlert } from './alerts';
import { clearSteadyMobileMsg } from './wait';

/** Ends the wait and tells the user what went wrong. */
export async function tellFailure(error: unknown): Promise<void> {
  clearSteadyMobileMsg();
  await showAlert(textOf(error));
}

function textOf(error: unknown): string {
  if (error instanceof CallbackError) return 'There was a problem while launching Default Stage';
  return error instanceof Error ? error.message : String(error);
}
