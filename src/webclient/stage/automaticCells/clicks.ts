/** A click on a row of a table changes the automatic cells that the table synchronises. */
import { page } from '../../../page';
import { readDrillText } from '../../common/actions/drillText';
import '../../common/actions/painted';
import { GetElementWithId } from '../../common/elements';
import { tableSetting } from '../../data/stageState/tableSettings';
import { setCSSProps } from './cellStyle';
import { getFilterKey } from './memberKey';
import type { MemberValue } from './values';

/** Whether the server is still needed: something that the table synchronises could not be changed here. */
export function checkAutomaticCells(tableId: string, filter: string): boolean {
  const reached = String(tableSetting(tableId, 'filtered') ?? '');
  if (!reached) return true;
  const key = getFilterKey(filter);
  const isMember = key !== '' && key !== 'XWSREMOVE';
  const isServed = (id: string): boolean => {
    const values = id.includes('CELL') ? page.aCellsDataDim[id] : undefined;
    if (!values) return false;
    const value = values[`_${key}`];
    if (!isMember) modifyCellTotAutomatic(id);
    else if (value) modifyCellAutomatic(id, value);
    return !isMember || value !== undefined;
  };
  return reached.split(',').map(isServed).includes(false);
}

export function modifyCellTotAutomatic(cellId: string): void {
  const total = page.aCellsTotalDataDim[cellId];
  if (!total) return;
  const [, EAS, STYLE, Text] = total;
  modifyCellAutomatic(cellId, { EAS, STYLE, Text });
}

/** Shows the value of another member, with its look and its own drill menu. */
export function modifyCellAutomatic(cellId: string, { Text, EAS, STYLE }: MemberValue): void {
  const cell = GetElementWithId(cellId);
  if (!cell) return;
  if (cell.tagName === 'FONT') cell.textContent = Text;
  if (cell.matches('div, table')) for (const part of cell.querySelectorAll('td, th')) part.textContent = Text;
  const action = cell.getAttribute('data-onclick') ?? cell.getAttribute('onclick');
  // An empty action is that of a member without a menu.
  if (action === '' || action?.includes('EASMenu(')) {
    cell.removeAttribute('onclick'); // the menu of the member before
    cell.setAttribute('data-onclick', readDrillText(EAS).onclick ?? '');
  }
  setCSSProps(STYLE, cellId);
}
