import { GetElementWithId } from '../elements';

/** A list box too narrow for its choice shows all of it as its tooltip. */
export function SetTitle(id: string): void {
  const list = GetElementWithId(id);
  const choice = list instanceof HTMLSelectElement ? list.selectedOptions[0] : undefined;
  if (list && choice) list.title = choice.text;
}
