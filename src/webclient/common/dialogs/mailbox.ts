/**
 * The mailbox of a dialog: four entries in the browser's storage that begin with the name of the dialog's window.
 * Opener and dialog meet there even when their windows have lost sight of each other. Where the storage is full or
 * refused, the answer goes straight to the opener's page.
 */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../values/flags';
import { openerPage } from '../windows/otherPages';
import { parentPage } from '../windows/parentPage';
import { setArrayToString } from './listText';

declare module '../../../page' {
  interface PageState {
    /** Dialogs answer through the browser's storage. */
    bSaveInLocal: boolean;
    /** What the dialog of this page has answered, when the storage took no answer. */
    _dlgOutput: string | null;
    /** The mailbox of the dialog that opened last. */
    _winModal: string;
  }
}
page.bSaveInLocal ??= offersStorage();
page._dlgOutput ??= null;
page._winModal ??= '';
takeSwitchesAsTexts('bSaveInLocal');

/** What stands in a mailbox until the dialog answers. */
const NO_ANSWER = '^#NuLl}@';

type Entry = '_dlgInput' | '_dlgCallback' | '_dlgOutput' | '_dlgClosed';

/** A new mailbox, with the dialog's arguments if they are known; its name is also the name of the dialog's window. */
export function newLocalStorageEntry(aParams?: readonly unknown[], callbackName?: string): string {
  const name = `00000000${Date.now()}`.slice(-8);
  page._winModal = name;
  page._dlgOutput = null;
  write(name, '_dlgInput', aParams ? setArrayToString(aParams) : 'null');
  write(name, '_dlgCallback', callbackName || 'null');
  write(name, '_dlgOutput', NO_ANSWER);
  write(name, '_dlgClosed', 'false');
  return name;
}

export function clearLocalStorageEntry(name = page._winModal): void {
  if (!page.bSaveInLocal) return;
  const entries: Entry[] = ['_dlgInput', '_dlgCallback', '_dlgOutput', '_dlgClosed'];
  for (const entry of entries) localStorage.removeItem(name + entry);
}

export function storedArguments(name: string): string | null {
  return read(name, '_dlgInput');
}

export function storeAnswer(name: string, answer: string): void {
  if (isMailbox(name) && write(name, '_dlgOutput', answer)) return;
  const opener = openerPage() ?? parentPage(); // which has the dialog in a frame when the browser blocks windows
  if (opener) opener._dlgOutput = answer;
}

/** The answer; none while there is none. An empty text is an answer. */
export function storedAnswer(name: string): string | null {
  const answer = read(name, '_dlgOutput');
  return answer === null || answer === NO_ANSWER ? page._dlgOutput : answer;
}

/** The opener also sees that the window has gone: a storage that takes nothing keeps no dialog open. */
export function markClosed(name: string): void {
  if (isMailbox(name)) write(name, '_dlgClosed', 'true');
}

export function isMarkedClosed(name: string): boolean {
  return read(name, '_dlgClosed') === 'true';
}

/** Dialog pages also run in windows inside their opener's page. Those have no mailbox, and nobody would empty one. */
function isMailbox(name: string): boolean {
  return read(name, '_dlgOutput') !== null;
}

function read(name: string, entry: Entry): string | null {
  return page.bSaveInLocal ? localStorage.getItem(name + entry) : null;
}

/** False when the storage doesn't take it. */
function write(name: string, entry: Entry, value: string): boolean {
  try {
    if (page.bSaveInLocal) localStorage.setItem(name + entry, value);
    return page.bSaveInLocal;
  } catch {
    return false;
  }
}

function offersStorage(): boolean {
  try {
    return Boolean(window.localStorage);
  } catch {
    return false; // storage is forbidden here
  }
}
