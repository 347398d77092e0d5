import { CallbackError } from '../surroundings/device/device';
import { device } from './device';

const APP_MESSAGE = 'Dashboards Message';

/** Ends the wait and tells the user what went wrong. */
export async function tellFailure(error: unknown): Promise<void> {
  device.progress.hide();
  await device.alert(textOf(error), APP_MESSAGE);
}

function textOf(error: unknown): string {
  if (error instanceof CallbackError) return 'There was a problem while launching Default Stage';
  return error instanceof Error ? error.message : String(error);
}
