/** The client's files on the device come in numbered lists: 0 is the client packaged with the app, the others its server's. */
import { shareValues } from '../../page';
import { server } from '../addresses';
import { device } from '../device';
import { remember } from '../remember';
import { CLIENT, originNote, originOf } from './origins';

const STORE = 'lastUpdateOk';

/** The number of the last list that arrived whole; -1 for none. What is noted with the files knows of no later ones. */
export function lastUpdateOk(): number {
  const stored = Number.parseInt(localStorage.getItem(STORE) ?? '-1', 10);
  return Math.min(stored, originOf(CLIENT)?.list ?? stored);
}

const applied = {
  get XWlastUpdateOk() {
    return lastUpdateOk();
  },
};
shareValues(applied, 'XWlastUpdateOk');

/** One of the signed-in server's has arrived. */
export async function noteApplied(list: number): Promise<void> {
  const note = originNote(CLIENT, { base: server.XWsourceDirPath, list });
  const isNoted = [...note].every(([name, text]) => device.files.notes.get(name) === text);
  if (!isNoted) await device.files.writeNotes(note); // a full device would refuse even that
  rememberApplied(list);
}

export function rememberApplied(list: number): void {
  remember(STORE, String(list));
}
