/** What a data frame answers to a pass, and where each column finds its cell in the rows. */
import type { DataPage } from '../../../page';
import { GetFormatDate } from '../../common/masks/periodDates';
import { dataFrame } from '../../data/dataPage/dataFrame';
import type { oJovrelDataRows } from '../../data/resultSet/result';
import { MAX_ROWS } from '../grid/grid';
import { NFT_Compound } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { hasComparedPeriods } from '../queries/comparedPeriods';
import { PERIODS, type Question } from './question';

export interface Answer {
  rows: readonly oJovrelDataRows[];
  /** What the values depend on, "1,2". */
  dimensions: string;
  /** The columns whose members tell the table's rows apart. */
  members: MemberSource[];
  /** For each pivot, the cell with its member. */
  pivots: number[];
  values: ValueSource[];
}

/** A column, and the position of its cell in every row of the answer. */
export interface MemberSource {
  column: cJovrelTableColumn;
  cell: number;
}

export interface ValueSource extends MemberSource {
  /** Display mask. */
  mask: string;
  /** The value in the periods that it is set against, by date. */
  periods: PeriodSource[];
}

export interface PeriodSource {
  date: string;
  description: string;
  cell: number;
}

/** With more data, filling a table would keep the page from answering. */
const MANY_ROWS = 5000;
/** Where the table shows each of them in a row of its own, they have to be calculated and painted, too. */
const MANY_SHOWN_ROWS = 1000;

export function hasManyRows(table: cJovrelTable): boolean {
  const shown = new Set(columnsOf(table).map((column) => column._IsDimensionDesc() && String(column.nKey)));
  return Object.keys(table._getInfoWindow('CellsInds')).some((component) => {
    const { aDims = [], oResult } = dataFrame(component) ?? {};
    const areShown = aDims.every((dimension) => shown.has(String(dimension)));
    return Number(oResult?._count?.()) > (areShown ? MANY_SHOWN_ROWS : MANY_ROWS);
  });
}

export function ask(table: cJovrelTable, frame: DataPage, question: Question): Answer {
  const { cube, dimensions, byPeriod, indicators, columns, filter, combination, periods } = question;
  const asked = byPeriod ? `${dimensions},${PERIODS}` : dimensions;
  const found = frame.getColsInfoGJD(asked, indicators, columns, cube, combination);
  const [, , , groupingColumns, , kinds, valueColumns, fullNames, , valueDates] = found;
  const periodColumns = kinds.filter(({ type }) => type === 5).map(() => 0);
  const { Rows: rows } = frame.getsubData(
    frame.oResult,
    [...groupingColumns, ...periodColumns].join(),
    valueColumns.join(),
    filter,
    fullNames,
    valueDates,
    combination,
    '',
    periods,
  );
  return { rows, dimensions: combination.replaceAll('_', ','), ...sourcesIn(table, found, question) };
}

/** The rows that a table has room for. When there are more, it will say so. */
export function rowsToRead(table: cJovrelTable, { rows }: Answer): Answer['rows'] {
  if (rows.length > MAX_ROWS) table.filled.hasMoreRows = true;
  return rows.slice(0, MAX_ROWS);
}

/** A pivot goes by minus its key where a column has its id. */
function sourcesIn(
  table: cJovrelTable,
  found: ReturnType<DataPage['getColsInfoGJD']>,
  { columns: [, columnIds = {}, dates] }: Question,
): Pick<Answer, 'members' | 'pivots' | 'values'> {
  const [, cells, , , slots, kinds, , , ids, valueDates] = found;
  const members: MemberSource[] = [];
  const values: ValueSource[] = [];
  const pivots = new Map<string, number>();
  const indicators = new Map(
    Object.entries(columnIds).flatMap(([name, own]) =>
      [own].flat().map((id) => [id, name as `Ind_${string}`] as const),
    ),
  );
  const firstCells = new Map<string, number>(); // by indicator: behind it stand the values of its other dates
  for (const [entry, { type, format = '' }] of kinds.entries()) {
    const id = ids[entry] ?? '';
    const cell = cells[slots[entry] ?? -1] ?? -1;
    const column = table.aColumns[id];
    if (!column) pivots.set(type === 5 ? PERIODS : String(-id), cell);
    else if (type === 4 || type === 5) members.push({ column, cell });
    else {
      const indicator = indicators.get(id) ?? 'Ind_';
      const first = firstCells.get(indicator) ?? cell;
      firstCells.set(indicator, first);
      const mask = column.nType === NFT_Compound || !table.bIndRows ? column.sFormat : format;
      const ownDates = valueDates.length > 0 ? dates?.[indicator] : undefined;
      values.push({ column, cell, mask, periods: periodsOf(table, column, ownDates ?? [], first) });
    }
  }
  return { members, values, pivots: keysIn(table.sPivots).flatMap((key) => pivots.get(key) ?? []) };
}

function periodsOf(
  { sPerFormat }: cJovrelTable,
  column: cJovrelTableColumn,
  dates: readonly string[],
  firstCell: number,
): PeriodSource[] {
  if (!hasComparedPeriods(column)) return [];
  return keysIn(column.TempCompAllPeriods).flatMap((date) => {
    const position = dates.indexOf(date);
    const description = sPerFormat ? GetFormatDate(date, sPerFormat) : date;
    return position < 0 ? [] : { date, description, cell: firstCell + position };
  });
}
