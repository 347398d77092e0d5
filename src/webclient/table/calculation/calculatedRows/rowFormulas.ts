/**
 * Formulas over the defined rows of a table: "(ID14) - (ID15)" or "{(14) Sales} - {(15) Costs}". They are worked out
 * column by column. "(ID14{1,[Region].[Key].[5]})" is the row of a member below row 14.
 */
import { type Expression, readExpression } from '../../../common/values/expressions';
import type { cBIFLXRow } from '../../grid/row';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTableRow } from '../../model/row';
import type { cJovrelTable } from '../../model/table';
import { seenValueOfDefinedRow } from '../formulas/referencedValues';

export type ColumnValue = Expression<cJovrelTableColumn>;

const REFERENCE = /\(ID(\d+)(?:\{([^)]*)\})?\s*\)|\{\((\d+)[^)]*\)[^}]*\}/gi;
/** Line breaks and missing values, as the server's editor writes them. */
const LINE_BREAK = /@VBCr@VBLf/gi;
const MISSING = /\bNull\b\|?/gi;

/** Fails when the formula can't be read. Missing rows and members are 0. */
export function readRowFormula(table: cJovrelTable, formula: string): ColumnValue {
  const rows: (cBIFLXRow | undefined)[] = [];
  // References go first: their members look like variables.
  const numbered = formula.replace(REFERENCE, (_, id?: string, member?: string, otherId?: string) => {
    const row = Number(id ?? otherId);
    rows.push(member === undefined ? gridRowOf(table, row) : memberRow(table, row, member));
    return `{${rows.length - 1}}`;
  });
  const text = numbered.replace(LINE_BREAK, ' ').replace(MISSING, '0');
  return readExpression(table._subsVarsInexis(table._subsVars(text)), (place) => {
    const row = rows[Number(place)];
    return (column) => (row ? seenValueOfDefinedRow(column)(row) : 0);
  });
}

/** The rows that a row's formulas take values from. */
export function rowsReferredTo(table: cJovrelTable, { sFormula, aColFormulas }: cJovrelTableRow): cJovrelTableRow[] {
  const formulas = [sFormula, ...Object.values(aColFormulas)].join(' ');
  return Array.from(formulas.matchAll(REFERENCE), ([, id, , otherId]) => Number(id ?? otherId)).flatMap(
    (id) => table.aRows[id] ?? [],
  );
}

/** The grid row that shows a defined row, wherever sorting has put it. */
export function gridRowOf({ Table }: cJovrelTable, id: number): cBIFLXRow | undefined {
  return Table.cells.find(({ nRowId }) => nRowId === id);
}

/** `member` is a level, which says nothing, and the member's key: "1,[Region].[Key].[5]". */
function memberRow(table: cJovrelTable, id: number, member: string): cBIFLXRow | undefined {
  const key = member.split(',[')[1]?.replaceAll('_XWRP_', ')');
  if (key === undefined) return undefined;
  return table.Table.cells.find(
    ({ nRowId, Col }, at) =>
      at >= table.nFirstDataRow && table._GetRowFirstParent(nRowId) === id && Col[0]?.KeyValue === `[${key}`,
  );
}
