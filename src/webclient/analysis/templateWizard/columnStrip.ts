/** The row of cells that shows the columns of the template, behind one for each dimension. */
import { page } from '../../../page';
import { create } from '../../../surroundings/ui/create';
import { actionAttributes } from '../../common/actions/painted';
import '../../common/texts/table';
import './template';

const style_code = 'cols_templates';
/** Whoever types a number without end shall not wait for its cells. */
const MOST_DIMENSIONS = 200;

export function create_table_cols(dimensions: number | string): void {
  const row = document.createElement('tr');
  const count = Math.min(Number.parseInt(String(dimensions), 10), MOST_DIMENSIONS);
  for (let number = 1; number <= count; number++) {
    const cell = create('td', style_code, `Dim ${number}`);
    cell.id = `dim_${number}`;
    row.append(cell);
  }
  row.append(...page.cols.filter((cell) => cell !== null));
  document.getElementById('id_cols_table')?.replaceChildren(create('table', '', create('tbody', '', row)));
}

/** On a phone the strip is soon wider than the screen, so it moves to the new column. */
export function appendToStrip(cell: HTMLTableCellElement): void {
  const row = document.querySelector('#id_cols_table tr');
  if (row) row.append(cell);
  else create_table_cols(page.dims);
  cell.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** The place counts from 1, and never changes. */
export function cellFor(place: number, seenAs: string, label: string): HTMLTableCellElement {
  const row = document.createElement('tr');
  row.innerHTML = `<td${actionAttributes(`In_Edit_Mode('col_${place}')`)}></td>`;
  const cell = row.cells[0] as HTMLTableCellElement;
  Object.assign(cell, { id: `col_${place}`, className: style_code, textContent: label });
  cell.setAttribute('value', seenAs);
  return cell;
}

export function markActive(id: string, isActive: boolean): void {
  const cell = page.cols.find((each) => each?.id === id);
  if (cell) cell.className = isActive ? 'active_col' : style_code;
}
