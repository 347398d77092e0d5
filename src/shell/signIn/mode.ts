/**
 * The app signs in to a server of the user's own, where a project is chosen, or to the hosted service, where an e-mail
 * address is enough. What it remembers of one has nothing to do with the other.
 */
import { shareValues } from '../../page';
import { remember } from '../remember';
export const mode = {
  /** Whether the user signs in to a server of their own. */
  appJovrelMode: false,
};
shareValues(mode, 'appJovrelMode');

const STORE = 'appJovrelMode';

/** Takes up the mode that the app was left in. */
export function readMode(): void {
  mode.appJovrelMode = localStorage.getItem(STORE) === 'true';
}

export function changeMode(appJovrelMode: boolean): void {
  mode.appJovrelMode = appJovrelMode;
  remember(STORE, String(appJovrelMode));
}

/** The name under which the local storage has a value of the current mode. */
export function modeKey(name: string, { appJovrelMode } = mode): string {
  return `${appJovrelMode ? 'VQ' : 'SBR'}${name}`;
}
