/** What is decided where the app is set up, not in its code. */
import { shareValues } from '../page';

interface Settings {
  /** Scheme and host of the hosted service, without a "/" at the end. */
  sbrHostURL: string;
  /** For tests of the app: the check address that replaces the one of every repository. */
  testCheckURL?: string;
}

export const settings: Settings = { sbrHostURL: '' };
shareValues(settings, 'sbrHostURL');

export async function readSettings(): Promise<void> {
  Object.assign(settings, await (await fetch('/settings.json')).json());
}
