import { logFailure } from '../webclient/common/log';

/** Keeps a value for the next start. Where the storage is full the app works on, with what it had kept before. */
export function remember(key: string, value: string): void {
  try {
    localStorage.setItem(key, value);
  } catch (error) {
    logFailure('remember', error);
  }
}
