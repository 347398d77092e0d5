/** A list of members by the keyboard: arrows, Home, End and letters move, the space bar ticks, Enter applies. */
import { nextWithLetter } from '../../common/keyboard/letters';

/** What can be ticked or, where one click chooses, clicked. */
export function rowsOf(list: HTMLElement | null): HTMLElement[] {
  return Array.from(list?.querySelectorAll<HTMLElement>('.memberRows :is(input:not([hidden]), label[tabindex])') ?? []);
}

export function moveInList(list: HTMLElement, event: KeyboardEvent, apply: () => void): void {
  const { key, target, altKey, ctrlKey, metaKey } = event;
  if (altKey || ctrlKey || metaKey || event.defaultPrevented) return;
  const rows = rowsOf(list);
  const at = rows.indexOf(target as HTMLElement);
  if (at < 0 && target !== list) return; // a button
  if (key === 'Enter') apply();
  else if (key === 'ArrowDown') rows[at + 1]?.focus();
  else if (key === 'ArrowUp') rows[at - 1]?.focus();
  else if (key === 'Home') rows[0]?.focus();
  else if (key === 'End') rows.at(-1)?.focus();
  else if (key.length === 1 && key !== ' ') nextWithLetter(key, rows, at, textOf)?.focus();
  else return;
  event.preventDefault();
}

function textOf(row: HTMLElement): string {
  return (row instanceof HTMLInputElement ? row.labels?.[0] : row)?.textContent ?? '';
}
