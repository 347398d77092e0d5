/** What a pass asks of a data frame. */
import type { DataPage } from '../../../page';
import type { ColumnKeys } from '../../data/dataPage/componentColumns';
import { getLevelsFilter, removeFilterDims } from '../../data/filterText/dimensions';
import type { Periods } from '../../data/subResult/periods';
import { NFT_Period } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import type { Pass } from './pass';

/** Where keys of dimensions stand, this one asks for periods. */
export const PERIODS = '-1';
/** Stands where there is no dimension to ask for: a data page may answer a bare nothing with its periods. */
export const NO_DIMENSION = '0';

export interface Question {
  cube: number;
  /** Keys, "1,2". */
  dimensions: string;
  /** The rows come by period. */
  byPeriod: boolean;
  /** ",11,12," */
  indicators: string;
  columns: ColumnKeys;
  filter: string;
  /** The dimensions that the values depend on, ascending, "1_2": the frame may have a sub-result for them. */
  combination: string;
  /** Those that the table shows, as keys; none for all. */
  periods: Periods;
}

/** Asks for the columns that these value cells of the frame feed, ",TD1Col2,TD1Col3,". */
export function questionOf(table: cJovrelTable, pass: Pass, frame: DataPage, cells: string): Question {
  const grouping = keysIn(table._getInfoWindow('sDims', pass.dimensions, [pass.pivots]));
  const dimensions = grouping.filter((key) => key !== PERIODS);
  const periodColumn = columnsOf(table).find(({ nType }) => nType === NFT_Period);
  const columns = table._getInfoWindow('nColumns', cells, [pass.column?.nId ?? '']);
  const [places, ids, dates, formulas] = columns;
  const isSplit = periodColumn !== undefined || keysIn(table.sPivots).includes(PERIODS);
  return {
    cube: table.nCubeKey,
    dimensions: dimensions.join() || NO_DIMENSION,
    byPeriod:
      Boolean(frame.bTendencia || frame.bComparative) &&
      (grouping.includes(PERIODS) || (periodColumn !== undefined && pass.rows === 'details')),
    indicators: `,${Object.keys(places)
      .flatMap((key) => (key.startsWith('Ind_') ? key.slice(4) : []))
      .join()},`,
    columns: [places, ids, isSplit ? {} : dates, formulas],
    filter: filterOf(table, pass, frame),
    combination: combinationOf(table, pass, dimensions),
    periods: Object.fromEntries(
      keysIn(periodColumn?.TempAllPeriods || (isSplit ? table.PivAllPeriods : '')).map((date) => [date.trim(), true]),
    ),
  };
}

/** The table's filter without the dimensions whose filters don't reach the column. */
export function filterFor({ nCubeKey, sFilter }: cJovrelTable, column?: cJovrelTableColumn): string {
  return removeFilterDims(column?.sNoFilterDims ?? '', nCubeKey, sFilter);
}

/** The filters of table, column and visibility rule. */
function filterOf(table: cJovrelTable, { rows, column, countsShown }: Pass, frame: DataPage): string {
  const terms = [filterFor(table, column), column?.sFilter ?? ''];
  if (rows === 'subtotals' || countsShown) terms.push(table.filled.visibleRowsFilter);
  if (rows === 'others' && table.filled.visibleRowsFilter) terms.push(`[EXCEPT] ${table.filled.visibleRowsFilter}`);
  return applicableFilter(frame, table.nCubeKey, terms.filter(Boolean).join(' AND '));
}

/** The filter without the dimensions that the frame's rows lack. */
export function applicableFilter(frame: DataPage, cube: number, filter: string): string {
  return filter && frame.getUniqueFilter(filter, ...getLevelsFilter(cube, filter));
}

function combinationOf(table: cJovrelTable, { column }: Pass, dimensions: readonly string[]): string {
  const left = keysIn(column?.sNoFilterDims ?? '');
  const reaching = keysIn(table.sLevelsF).filter((key) => !left.includes(key));
  const ofColumn = column?.sFilter ? keysIn(column.sLevels) : [];
  return combinationKey([...dimensions, ...[...reaching, ...ofColumn].filter((key) => key !== '0')]);
}

export function combinationKey(dimensions: Iterable<string>): string {
  return [...new Set(dimensions)].sort((one, other) => Number(one) - Number(other)).join('_');
}
