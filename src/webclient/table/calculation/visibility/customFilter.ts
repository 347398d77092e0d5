import { isEmptyCell } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById } from '../../model/table/columns';
import { detailRows } from '../detailRows';
import { seenValue, shareOf, storedValue, sumOf, type ValueIn } from './comparedValues';
import { sortedDetails } from './sortedDetails';
import { showOnly } from './visibilityRules';

const RUNNING_SHARES: readonly number[] = [codes.NFM_AcumulatedPorc, codes.NFM_AcumulatedPorcSup];
/** What such a column shows depends on the rows above, so the rows have to be in order first. */
const RUNNING: readonly number[] = [codes.NFM_Acumulated, codes.NFM_AcumulatedSup, ...RUNNING_SHARES];

const SHARES: readonly number[] = [codes.NFM_Porcentage, codes.NFM_PorcentageSup];

type Comparison = (value: number, bound: number) => boolean;

/** A bound that is no number, such as an empty one, leaves out only what has to equal it. */
const COMPARISONS = new Map<number, Comparison>([
  [codes.NFF_Above_or_Equal, (value, bound) => !(value < bound)],
  [codes.NFF_Above, (value, bound) => !(value <= bound)],
  [codes.NFF_Equal, (value, bound) => value === bound],
  [codes.NFF_Below, (value, bound) => !(value >= bound)],
  [codes.NFF_Below_or_Equal, (value, bound) => !(value > bound)],
  [codes.NFF_Diferent, (value, bound) => value !== bound],
]);

export const customFilter = {
  /** Shows the detail rows that pass the filter somebody wrote for the column. */
  _PersonalizedFilter(this: cJovrelTable, column: cJovrelTableColumn): void {
    const { PersonalizedFilterType: operator, PersonalizedFilterDimension, nMask, nColumn } = column;
    if (PersonalizedFilterDimension > 0) return;
    if (operator === codes.NFF_First) {
      showFirst(this, column);
      return;
    }
    if (RUNNING.includes(nMask)) {
      this._SortTofilter(column, true);
      this._SetSeeAS(column);
    }
    const rows = detailRows(this);
    const valueIn = comparedValue(column, rows);
    const average = column.PersonalizedFilterUseAverage ? sumOf(rows, valueIn) / rows.length : undefined;
    const passes = comparison(this, column, average);
    showOnly(rows, (row) => {
      const value = valueIn(row);
      return mayShow(this, column, value, isEmptyCell(row.Col[nColumn])) && passes(value);
    });
  },
};

/** A running share is seen as the sum up to there, and only written as a share. */
function comparedValue(column: cJovrelTableColumn, rows: readonly cBIFLXRow[]): ValueIn {
  const { nMask, nType } = column;
  if (RUNNING_SHARES.includes(nMask)) return shareOf(seenValue(column), rows, column);
  const isShare = SHARES.includes(nMask) && nType !== codes.NFT_Calculated;
  return isShare ? shareOf(storedValue(column), rows, column) : seenValue(column);
}

function comparison(table: cJovrelTable, column: cJovrelTableColumn, average?: number): (value: number) => boolean {
  const [bound = 0, other = 0] = column.PersonalizedFilterValue.split('_XWSep_').map((text) => readNumber(table, text));
  if (column.PersonalizedFilterType === codes.NFF_Between) {
    return (value) => Math.min(bound, other) <= value && value <= Math.max(bound, other);
  }
  const compare = COMPARISONS.get(column.PersonalizedFilterType);
  return (value) => compare?.(value, average ?? bound) ?? true;
}

/** Variables may stand in it. */
function readNumber(table: cJovrelTable, text: string): number {
  return Number.parseFloat(table._subsVarsInexis(table._subsVars(text)));
}

/** Rows without data never show. In a table with pivots they may have data in another one. */
function mayShow(table: cJovrelTable, column: cJovrelTableColumn, value: number, isEmpty: boolean): boolean {
  const hidesEmpty = table.nPivots === 0 || table.sPivotDates !== '';
  return !(isEmpty && hidesEmpty) && table._GetShowRow(codes.NFV_Customized, column, value);
}

/** The first rows as the table is sorted for it. In a table with pivots a row goes by the first clone that has data. */
function showFirst(table: cJovrelTable, column: cJovrelTableColumn): void {
  const rows = sortedDetails(table, () => table._SortTofilter(column, true, true));
  const count = readNumber(table, column.PersonalizedFilterValue);
  const source = column._getOriginalId();
  const isOneOfMany = table.nPivots > 0 && table.filled.bInheritVisibility;
  const columns = isOneOfMany ? columnsById(table).filter((one) => one._getOriginalId() === source) : [column];
  const values = columns.map((one) => ({ nColumn: one.nColumn, valueIn: comparedValue(one, rows) }));
  let position = 0;
  showOnly(rows, (row) => {
    const counted = values.find(({ nColumn }) => !isEmptyCell(row.Col[nColumn]));
    if (!mayShow(table, column, counted?.valueIn(row) ?? 0, !counted)) return false;
    position++;
    return !(position > count);
  });
}
