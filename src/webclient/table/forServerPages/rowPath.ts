import { plainText } from '../../common/markup';
import type { cBIFLXTable } from '../grid/grid';
import { NFT_Period, NFT_Row_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** Stands before each member of a subtotal below its group, so that it sorts behind the group. */
const BELOW_GROUP = '\u00fe';

interface PathOptions {
  /** How many of the describing columns count. */
  dimensions?: number;
  separator?: string;
  /** Separators at the end: they put a subtotal before its details, and the total, with twice as many, before all. */
  separatorsBehind?: number;
  /** Dates go by their value, not by their key. */
  datesByValue?: boolean;
  /** Names of defined rows go by the order of the rows. */
  namesByRow?: boolean;
}

/** Looks at the columns once, and then gives the text of each row. */
export function rowPaths(table: cJovrelTable, grid: cBIFLXTable, options: PathOptions = {}): (row: number) => string {
  const { dimensions = 99, separator = '<BR>', separatorsBehind = 0 } = options;
  const parts = columnsOf(table)
    .filter((column) => column._IsDimensionDesc())
    .slice(0, dimensions)
    .map((column) => partReader(grid, column, separator, options));
  const behind = separator.repeat(separatorsBehind);
  return (row) => {
    const prefix = grid._IsSubtotalDown(row) ? BELOW_GROUP : '';
    const path = parts.map((part) => prefix + part(row)).join('');
    return path + (grid._get_RowLevel(row) === 0 ? behind + behind : behind);
  };
}

function partReader(
  grid: cBIFLXTable,
  { nType, nColumn, bOrderByKey, bApplyOrder, bIsDimTime }: cJovrelTableColumn,
  separator: string,
  { datesByValue, namesByRow }: PathOptions,
): (row: number) => string {
  const value = (row: number) => grid._get_KeyValue(row, nColumn);
  const key = (row: number) => grid._get_SoloKeyValue(row, nColumn) + separator;
  const hasRowNames = nType === NFT_Row_Indicator;
  if (nType === NFT_Period || (bOrderByKey && bApplyOrder)) return (row) => value(row) + separator;
  if (bIsDimTime && !hasRowNames && !datesByValue) return key;
  let description = (row: number): number | string => plainText(grid._get_Textmatrix(row, nColumn));
  if (bIsDimTime) description = value;
  else if (hasRowNames && namesByRow) description = (row) => grid._get_row_id(row);
  return (row) => sortableNumber(description(row)) + separator + key(row);
}

/** Whole numbers get the same length, so that as texts they sort as numbers. */
function sortableNumber(description: number | string): string {
  const text = String(description);
  return /^\d{1,14}$/.test(text) ? text.padStart(15, '0') : text;
}
