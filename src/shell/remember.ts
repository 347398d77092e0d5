/**
 * What the app keeps for its next start lies in the local storage, where pages read it. Browsers write that late: when a
 * phone ends the app, the last changes are lost, such as a logout. So the device has all of it in a note, too, which is
 * written at once. Both have a count, by which a start knows which of them is the older one.
 */
import { logFailure } from '../webclient/common/log';
import { device } from './device';

const NOTE = 'register';
const COUNT = 'registerCount';

interface Register {
  count: number;
  /** `null`: the storage is to have none. */
  entries: Record<string, string | null>;
}

/** The names of what the app keeps. */
const names = new Set<string>();
let writing = Promise.resolve(true);
let isDue = false;

/** Keeps a value for the next start. False where the storage is full: the app works on, with what it had kept before. */
export function remember(key: string, value: string): boolean {
  try {
    localStorage.setItem(key, value);
  } catch (error) {
    logFailure('remember', error);
    return false;
  }
  noteChange(key);
  return true;
}

export function forget(key: string): void {
  localStorage.removeItem(key);
  noteChange(key);
}

/**
 * Resolves when the device has all that has been remembered so far, whatever becomes of the app; with false where it has
 * no room for that. Never rejects.
 */
export function allRemembered(): Promise<boolean> {
  return writing;
}

/** To be called before anything is read: the storage may be older than the device's note. The files must be open. */
export function restoreRemembered(): void {
  const { count, entries } = notedRegister();
  const kept = Object.entries(entries);
  for (const [name] of kept) names.add(name);
  if (count <= storedCount()) return;
  for (const [name] of kept) localStorage.removeItem(name); // one that finds no room must not leave the older one
  for (const [name, value] of [...kept, [COUNT, String(count)] as const]) {
    try {
      if (value !== null) localStorage.setItem(name, value);
    } catch (error) {
      logFailure('restoreRemembered', error);
    }
  }
}

function noteChange(key: string): void {
  names.add(key);
  if (isDue) return;
  isDue = true;
  writing = writing.then(writeRegister).then(
    () => true,
    (error) => {
      logFailure('writeRegister', error);
      return false;
    },
  );
}

/** The count reaches the storage last, so that it never stands for more than is there. */
async function writeRegister(): Promise<void> {
  isDue = false;
  const count = Math.max(storedCount(), notedRegister().count) + 1;
  const entries = Object.fromEntries(Array.from(names, (name) => [name, localStorage.getItem(name)]));
  await device.files.writeNotes(new Map([[NOTE, JSON.stringify({ count, entries } satisfies Register)]]));
  localStorage.setItem(COUNT, String(count));
}

function notedRegister(): Register {
  try {
    return JSON.parse(device.files.notes.get(NOTE) ?? '');
  } catch {
    return { count: 0, entries: {} }; // there is none yet, or none that can be read
  }
}

function storedCount(): number {
  return Number(localStorage.getItem(COUNT) ?? 0);
}
