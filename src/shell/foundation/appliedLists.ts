/** The client's files on the device come in numbered lists: 0 is the client packaged with the app, the others its server's. */
import { shareValues } from '../../page';
import { remember } from '../remember';

const STORE = 'lastUpdateOk';

/** The number of the last list that arrived whole; -1 for none. */
export function lastUpdateOk(): number {
  return Number.parseInt(localStorage.getItem(STORE) ?? '-1', 10);
}

const applied = {
  get XWlastUpdateOk() {
    return lastUpdateOk();
  },
};
shareValues(applied, 'XWlastUpdateOk');

export function rememberApplied(list: number): void {
  remember(STORE, String(list));
}

export function forgetApplied(): void {
  localStorage.removeItem(STORE);
}
