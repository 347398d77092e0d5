/**
 * Inputs that show a grey text while they are empty. `emptytxt` names the text; italics say that it is not the user's.
 */
import { page } from '../../../page';
import { GetElementWithId } from '../elements';
import '../texts/table';

export function setEmptyInputValue(id: string): void {
  const input = inputWithId(id);
  const placeholder = input ? placeholderOf(input) : undefined;
  if (!input || placeholder === undefined) return;
  const typed = input.value !== '' && input.value !== placeholder;
  if (!typed) input.value = placeholder;
  input.style.color = typed ? '#000000' : '#999';
}

/** Clears the grey text before the user types. The first one is not in italics yet. */
export function textClicked(input: HTMLInputElement): void {
  if (input.style.fontStyle !== 'italic' && input.value !== placeholderOf(input)) return;
  input.style.color = '#000';
  input.style.fontStyle = 'normal';
  input.value = '';
  input.select();
}

/** Puts the grey text back into an input that was left empty. */
export function textBlur(input: HTMLInputElement): void {
  if (input.value.trim()) return;
  input.style.color = '#999';
  input.style.fontStyle = 'italic';
  input.value = '';
  setEmptyInputValue(input.id);
}

/** Empties an input, and either leaves it or shows its grey text at once. */
export function clearInputTxtF(id: string, leave: boolean): void {
  const input = inputWithId(id);
  if (!input) return;
  input.value = '';
  if (leave) input.blur();
  else textBlur(input);
}

function placeholderOf(input: HTMLInputElement): string | undefined {
  return page.ML[input.getAttribute('emptytxt') ?? ''];
}

function inputWithId(id: string): HTMLInputElement | null {
  const element = GetElementWithId(id);
  return element instanceof HTMLInputElement ? element : null;
}
