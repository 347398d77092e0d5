/** Shows and hides the rows of a painted table. */

import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { numericResult, readExpression } from '../../common/values/expressions';
import { setStageTableScroll } from '../../table/frozen/scrolling';
import { LOADED } from '../../table/model/arrival';
import { NFM_None } from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { PICTURE_MASKS } from '../../table/painting/pictureMasks';

type Row = HTMLTableRowElement;

/** Those that a panel hides: others are hidden by a slider, or below a closed row. */
const hidden = new WeakSet<Row>();

/** Shows the rows whose numbers and values pass. Gives the numbers of those that show. */
export function leaveRows(owner: string, passes: (row: number) => boolean, formula: string): Set<number> {
  const holds = conditionOf(owner, formula);
  const [rows, frozenRows] = ['', '_FreezeDims'].map((copy) => bodyRows(`BT${owner}${copy}`));
  const shown = new Set<number>();
  for (const [place, row] of (rows ?? []).entries()) {
    if (row.style.display === 'none' && !hidden.has(row)) continue;
    const number = row.getAttribute('trRowN');
    const isShown = (number === null || passes(Number(number))) && holds(row);
    if (isShown) shown.add(Number(number));
    for (const each of [row, frozenRows?.[place]]) if (each) show(each, isShown);
  }
  setStageTableScroll(owner);
  return shown;
}

/** The numbers of the rows that show now. */
export function rowsShown(owner: string): Set<number> {
  const rows = bodyRows(`BT${owner}`).filter(({ style }) => style.display !== 'none');
  return new Set(rows.map((row) => Number(row.getAttribute('trRowN'))));
}

function bodyRows(id: string): Row[] {
  const body = GetElementWithId(id);
  return body instanceof HTMLTableSectionElement ? Array.from(body.rows) : [];
}

function show(row: Row, isShown: boolean): void {
  row.style.display = isShown ? '' : 'none';
  if (isShown) hidden.delete(row);
  else hidden.add(row);
}

/** The formula names columns, "{(3) Amount} > 100". One that can't be read leaves all rows. */
function conditionOf(owner: string, formula: string): (row: Row) => boolean {
  if (formula.trim() === '') return () => true;
  try {
    const table = tableWithId(owner);
    const text = table?._subsVars(formula) ?? formula;
    const condition = readExpression<Row>(text.replaceAll('_XWPipe_', '|'), (name) => {
      const [, column = ''] = /^\(([^)]*)\)/.exec(name) ?? [];
      return (row) => valueIn(row, column, table);
    });
    return (row) => numericResult(condition(row), 1) !== 0;
  } catch (error) {
    logFailure('SHTableVisFilter', error);
    return () => true;
  }
}

function valueIn(row: Row, column: string, table: cJovrelTable | undefined): number | string {
  const cell = Array.from(row.cells).find((each) => each.getAttribute('colid') === column);
  const value = cell?.getAttribute('KeyValue') ?? unpaintedValue(row, column, table);
  const number = Number(value);
  return Number.isNaN(number) ? value : number;
}

/** A column that was hidden when the table was painted has no cells, and pictures don't tell their values. */
function unpaintedValue(row: Row, id: string, table: cJovrelTable | undefined): number | string {
  const column = table?.nDataFromGJD === LOADED ? table.aColumns[id] : undefined;
  if (!table || !column) return 0;
  const isSeenAsText = column.nMask !== NFM_None && !PICTURE_MASKS.includes(column.nMask);
  return table._GetCelldValue(Number(row.getAttribute('trRowN')), column.nColumn, isSeenAsText);
}
