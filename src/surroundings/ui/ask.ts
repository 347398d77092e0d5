import { closeButton } from './closeButton';
import { create } from './create';
import { keepFocusIn } from './keptFocus';

export interface Button {
  label: string;
  /** It does what can't be taken back. */
  warning?: boolean;
  /** It does what the question is for. */
  main?: boolean;
  /** Whether this can be the answer; otherwise the question stays open. */
  check?: (() => boolean) | undefined;
  /** Runs once the question is gone and has given back the focus: so what this opens or points at can take it. */
  run?: (() => void) | undefined;
}

export interface Question {
  title: string;
  message: string;
  /** What the user fills in. The Enter key there presses the first button. */
  fields?: readonly HTMLElement[];
  buttons: readonly Button[];
  /** Can be closed without an answer, unless switched off. */
  closable?: boolean;
  /** What the Escape key and the phone's back gesture do: close the question, unless this says otherwise. */
  escape?: 'ignore' | (() => void);
  /** People go on beside it, and it is there until they answer. */
  stays?: boolean;
  /** Once this ends, there is nothing to answer any more. */
  until?: AbortSignal;
}

/** Asks something that stops the page until it is answered, unless it stays beside that. */
export function ask(question: Question): void {
  const { title, message, fields = [], buttons, stays = false, closable = !stays, until } = question;
  const { escape: onEscape = stays ? 'ignore' : undefined } = question;
  const heading = create('h2', 'ui-title', create('span', 'ui-title-text', title));
  const answers = create('footer', 'ui-answers');
  const dialog = create('dialog', 'ui-question', heading, create('p', 'ui-message', message), ...fields, answers);
  dialog.ariaLabel = title;
  if (closable) heading.append(closeButton(() => dialog.close()));
  for (const { label, warning, main, check, run } of buttons) {
    const button = create('button', warning ? 'ui-warning' : '', label);
    if (main) button.type = 'submit';
    button.addEventListener('click', () => {
      if (check?.() === false) return;
      dialog.close();
      run?.();
    });
    answers.append(button);
  }
  answers.querySelector('button:not(.ui-warning)')?.setAttribute('autofocus', '');

  for (const part of fields)
    part.addEventListener('keydown', ({ key }) => key === 'Enter' && answers.querySelector('button')?.click());

  const leave = (event: Event) => {
    event.preventDefault();
    if (onEscape === 'ignore') return;
    dialog.close();
    onEscape?.();
  };
  // The browser closes the dialog on a second Escape whatever `cancel` says, so the key is stopped before.
  dialog.addEventListener('keydown', (event) => event.key === 'Escape' && leave(event));
  dialog.addEventListener('cancel', leave);
  dialog.addEventListener('close', () => dialog.remove());
  until?.addEventListener('abort', () => dialog.close());
  if (!stays) keepFocusIn(dialog);
  document.body.append(dialog);
  if (stays) dialog.show();
  else dialog.showModal();
}
