/** Answers that the server's pages may give by name. */
import { logFrameFailure, myLog } from '../settings/log';

export function savedGoogleMap(): void {
  myLog('OK File googleMap');
}

/** Logs whether the server has a picture. */
export async function imageExistOnServer(address: string): Promise<void> {
  try {
    const { ok } = await fetch(address);
    if (ok) myLog('image_url OK');
  } catch (error) {
    logFrameFailure('imageExistOnServer', error);
  }
}
