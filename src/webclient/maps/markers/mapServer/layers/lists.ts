/** The dialog's lists to choose from. */
import { GetElementWithId } from '../../../../common/elements';

export function listWith(id: string): HTMLSelectElement | undefined {
  const list = GetElementWithId(id);
  return list instanceof HTMLSelectElement ? list : undefined;
}

/** The first entry is chosen, if there is one. */
export function fillList(id: string, texts: readonly string[]): void {
  const list = listWith(id);
  list?.replaceChildren(...texts.map((text, index) => new Option(text, String(index))));
  if (list) list.selectedIndex = texts.length > 0 ? 0 : -1;
}

/** Chooses the first entry with that text, or none. */
export function selectCombo(list: HTMLSelectElement, text: string): void {
  list.selectedIndex = Array.from(list.options).findIndex((option) => option.text === text);
}

export function getComboText(list: HTMLSelectElement): string {
  return list.options[list.selectedIndex]?.text ?? '';
}

/** The same for a list that the page may lack. */
export function chosenText(id: string): string {
  const list = listWith(id);
  return list ? getComboText(list) : '';
}

export function chooseText(id: string, text: string): void {
  const list = listWith(id);
  if (list) selectCombo(list, text);
}
