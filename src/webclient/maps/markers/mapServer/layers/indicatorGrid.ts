/** The grid with the indicators that feed a layer, and what each is for. */
import { page } from '../../../../../page';
import { escapeMarkup } from '../../../../../surroundings/escapeMarkup';
import { GetElementWithId } from '../../../../common/elements';

declare module '../../../../../page' {
  interface PageState {
    /** The id of the active row of a list; empty for none. */
    col_active: string;
  }
}
page.col_active ??= '';

/** A row that is never marked. */
const METRICS = '_XWSepMetrics_';

export function fill_Cols(keys: readonly string[], names: readonly string[], roles: readonly string[]): void {
  const rows = keys.map((key, index) => {
    const row = document.createElement('tr');
    row.id = key;
    row.className = 'mapIndicator';
    row.insertCell().textContent = names[index] ?? '';
    row.insertCell().innerHTML = roleChooser(key, roles[index] ?? '');
    row.addEventListener('click', () => set_color(row));
    row.addEventListener('pointerenter', () => change_color_over(row));
    row.addEventListener('pointerleave', () => change_color_out(row));
    return row;
  });
  const table = document.createElement('table');
  table.append(...rows);
  page.col_active = '';
  GetElementWithId('Columns')?.replaceChildren(...(rows.length > 0 ? [table] : []));
  keys.forEach((key, index) => {
    const chooser = GetElementWithId(`${key}_sel`);
    if (chooser instanceof HTMLSelectElement) chooser.value = roles[index] ?? '';
  });
}

/** What is chosen in the grid for an indicator. */
export function roleOf(key: string): string {
  const chooser = GetElementWithId(`${key}_sel`);
  const isField = chooser instanceof HTMLInputElement || chooser instanceof HTMLSelectElement;
  return (isField && chooser.value) || 'datos';
}

/** The page has the markup once, with words in the places of what differs. */
function roleChooser(key: string, role: string): string {
  const keyText = escapeMarkup(key);
  const roleText = escapeMarkup(role);
  return (GetElementWithId('idJovrelGridSel')?.innerHTML ?? '')
    .replaceAll('#name#', () => keyText)
    .replaceAll('images/transparent.gif', () => `images/${roleText}.gif`)
    .replaceAll('#VALDEF#', () => roleText);
}

/** Makes a row the active one. */
export function set_color(row: HTMLTableRowElement): void {
  if (!canBeMarked(row)) return;
  GetElementWithId(page.col_active)?.classList.remove('active');
  row.classList.remove('over');
  row.classList.add('active');
  page.col_active = row.id;
}

export function change_color_over(row: HTMLTableRowElement): void {
  if (canBeMarked(row)) row.classList.add('over');
}

export function change_color_out(row: HTMLTableRowElement, background = ''): void {
  if (!canBeMarked(row)) return;
  row.classList.remove('over');
  row.style.background = background;
}

function canBeMarked({ id }: HTMLTableRowElement): boolean {
  return id !== page.col_active && id !== METRICS;
}
