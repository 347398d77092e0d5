/*
 * Shows modal dialogs in the layer of device controls, one at a time. `last` chains the questions,
 * and `open` holds the dialog that shows, so that the back key can close it.
 */
import { addControl } from './controls';

let open: HTMLDialogElement | undefined;
let last: Promise<unknown> = Promise.resolve();

/** One question after the other. Answers with the number of the button from 1, or 0 when dismissed. */
export function ask(message: string, title: string, buttons: readonly string[]): Promise<number> {
  const answer = last.then(() => show(message, title, buttons));
  last = answer;
  return answer;
}

/** What the back key does first. */
export function dismissDialog(): boolean {
  // The close event comes later, as a task of its own, so `open` is still set in the next line and
  // the answer is true.
  open?.close();
  return open !== undefined;
}

function show(message: string, title: string, buttons: readonly string[]): Promise<number> {
  const dialog = document.createElement('dialog');
  const heading = document.createElement('h2');
  heading.textContent = title;
  const text = document.createElement('p');
  text.textContent = message.trim();
  const form = document.createElement('form');
  form.method = 'dialog';
  buttons.forEach((label, at) => {
    const button = document.createElement('button');
    button.textContent = label;
    // Submitting the form closes the dialog with this as its `returnValue`: the second button
    // gives "2". A dialog closed without a button leaves it empty, which becomes 0.
    button.value = String(at + 1);
    form.append(button);
  });
  dialog.append(...(title ? [heading] : []), text, form);
  addControl(dialog);
  dialog.showModal();
  open = dialog;
  return new Promise((resolve) => {
    dialog.onclose = () => {
      open = undefined;
      dialog.remove();
      resolve(Number(dialog.returnValue));
    };
  });
}
