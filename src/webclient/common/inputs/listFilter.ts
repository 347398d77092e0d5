/** Inputs that filter a list with every key. `qFuncSet` names the filter of the list. */
import { codeOf, currentKey, ESCAPE } from './keys';
import { clearInputTxtF } from './placeholder';

type ListFilter = (inputId: string) => void;

/** Tab, Enter, Shift, Control, Alt, Caps Lock, Page Up and Down, the arrows and the system keys change no text. */
const WITHOUT_TEXT = new Set([9, 13, 16, 17, 18, 20, 33, 34, 37, 38, 39, 40, 91, 93]);

const filters = new Map<string, ListFilter>();

/** Offers filters to the page's inputs, by name. No other function runs. */
export function addListFilters(more: Readonly<Record<string, ListFilter>>): void {
  for (const [name, filter] of Object.entries(more)) filters.set(name, filter);
}

export function FilterList(event = currentKey(), input = event.target as HTMLInputElement): void {
  const code = codeOf(event);
  if (WITHOUT_TEXT.has(code)) return;
  if (code === ESCAPE) clearInputTxtF(input.id, true);
  filters.get(input.getAttribute('qFuncSet') ?? '')?.(input.id);
}
