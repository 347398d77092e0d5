/** Dialogs in tests: none opens a window, and the test answers in its place. */
import { afterEach, vi } from 'vitest';
import { page } from '../../../page';
import { setArrayToString } from './listText';
import { type DialogAnswer, processDialogFunction } from './opening';

export interface TestDialog {
  /** As the caller gave it. */
  readonly address: string;
  readonly given: readonly unknown[];
  /** How the window would look. */
  readonly features: string;
  answer(text: DialogAnswer): void;
  cancel(): void;
}

let dialogs: TestDialog[] = [];
afterEach(() => dialogs.at(-1)?.cancel()); // only one may be open

/** All dialogs that open from now on, the last one at the end. */
export function watchDialogs(): TestDialog[] {
  const opened: TestDialog[] = [];
  dialogs = opened;
  Object.assign(page, { bSaveInLocal: false, openDialogs: {} }); // other tests share the browser's storage
  vi.spyOn(window, 'open').mockImplementation((_address, _name, features = '') => {
    const dialog = { closed: false, focus() {} } as unknown as Window & { closed: boolean };
    const end = (answer: string | null) => {
      if (dialog.closed) return;
      page._dlgOutput = answer;
      dialog.closed = true;
      processDialogFunction();
    };
    opened.push({
      get address() {
        return Object.entries(page.openDialogs).find(([, opened]) => opened === dialog)?.[0] ?? '';
      },
      given: page._dlgInput ?? [],
      features,
      answer(text) {
        if (dialog.closed) throw new Error('This dialog has ended.');
        end(typeof text === 'string' ? text : setArrayToString(text));
      },
      cancel: () => end(null),
    });
    return dialog;
  });
  return opened;
}

/** From now on this page is a dialog that was opened with these arguments. All its answers, the last one at the end. */
export function playDialog(...given: readonly unknown[]): string[] {
  const answers: string[] = [];
  window.opener = {
    _dlgInput: given,
    set _dlgOutput(answer: string) {
      answers.push(answer);
    },
  };
  return answers;
}
