/** Where the values of a chronological table come from. */
import type { ByColumn } from '../../data/dataPage/componentColumns';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { getLevelsFilter } from '../../data/filterText/dimensions';
import { NFT_Dimension, NFT_Indicator, sSepGR } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { cellWithId, comparedDates } from '../queries/dataRequests';
import { isIndicator } from '../queries/valuedColumns';
import { type Answer, ask } from './answer';
import { applicableFilter, combinationKey, NO_DIMENSION } from './question';

/** What a defined row shows. */
export interface RowContent {
  /** The row with the indicator: the row itself, or the one above its members. Columns may have indicators instead. */
  owner: cJovrelTableRow | undefined;
  cube: number;
  /** The dimensions whose members have rows of their own. */
  dimensions: string[];
}

/** None for rows that are worked out from others. Members may be on several levels, each within those of the last. */
export function contentOf(table: cJovrelTable, row: cJovrelTableRow, level: number): RowContent | undefined {
  if (row.nType !== NFT_Indicator && row.nType !== NFT_Dimension) return undefined;
  const isOfMembers = row.nType === NFT_Dimension;
  const top = isOfMembers ? table.aRows[table._GetRowFirstParent(row.nParentId)] : row;
  const owner = top?.nType === NFT_Indicator ? top : undefined;
  return {
    owner,
    cube: [owner, row].map((one) => one?.nCubeKey ?? -1).find((key) => key !== -1) ?? table.nCubeKey,
    dimensions: isOfMembers ? [String(row.nKey), ...keysIn(row.sOtherKeys).slice(0, level - 1)] : [],
  };
}

/** Asks each data frame once, for all columns that it feeds. `names` is the column that names the rows. */
export function answersFor(
  table: cJovrelTable,
  row: cJovrelTableRow,
  { owner, cube, dimensions }: RowContent,
  names: cJovrelTableColumn,
): Answer[] {
  const filter = table._getFilterRow(row.nId);
  const combination = combinationKey([...dimensions, ...keysIn(getLevelsFilter(cube, filter)[0])]);
  const shift = shiftOf(owner ?? row);
  return feedsOf(table, owner).flatMap(({ component, indicator, columns }) => {
    const frame = dataFrame(component);
    if (!frame) return [];
    const dates = columns.map((column) => shiftedDate(column, shift));
    const compared = shift ? [] : columns.flatMap((column) => comparedDates(table, column));
    const answer = ask(table, frame, {
      cube,
      dimensions: dimensions.join() || NO_DIMENSION,
      byPeriod: false,
      indicators: `,${indicator},`,
      columns: [
        byContent(
          dimensions,
          indicator,
          names.nColumn,
          columns.map(({ nColumn }) => nColumn),
        ),
        byContent(
          dimensions,
          indicator,
          names.nId,
          columns.map(({ nId }) => nId),
        ),
        { [`Ind_${indicator}`]: [...dates, ...compared] },
      ],
      filter: applicableFilter(frame, cube, filter),
      combination,
      periods: {},
    });
    return answer.members.length === dimensions.length ? answer : []; // data without the row's members
  });
}

/** Members of all dimensions go into one column. */
function byContent<Entry>(
  dimensions: readonly string[],
  indicator: number,
  ofMembers: Entry,
  ofValues: Entry[],
): ByColumn<Entry> {
  const entries: ByColumn<Entry> = {};
  for (const key of dimensions) entries[`Dim_${key}`] = ofMembers;
  entries[`Ind_${indicator}`] = ofValues;
  return entries;
}

/** Columns that show the same indicator out of the same data frame. */
interface Feed {
  component: string;
  indicator: number;
  columns: cJovrelTableColumn[];
}

/** Columns that are split by period leave the data to their clones. */
function feedsOf(table: cJovrelTable, owner: cJovrelTableRow | undefined): Feed[] {
  const feeds = new Map<string, Feed>();
  for (const column of columnsOf(table)) {
    const indicator = column.nKey || owner?.nKey;
    if (!isIndicator(column) || column.bPivoteDate || !indicator) continue;
    const component = componentFor(table, owner, column, indicator);
    const feed = feeds.get(`${component} ${indicator}`) ?? { component, indicator, columns: [] };
    feed.columns.push(column);
    feeds.set(`${component} ${indicator}`, feed);
  }
  return [...feeds.values()];
}

/** A column with an indicator of its own has a request of its own; others share theirs with a group of rows. */
function componentFor(
  { EscId, indexTableID, sCurrentParamDate }: cJovrelTable,
  owner: cJovrelTableRow | undefined,
  column: cJovrelTableColumn,
  indicator: number,
): string {
  const part = column.nKey ? `Col${column._getOriginalId()}` : `_GR${owner?.nGroup}${sSepGR}${column.nGroup}`;
  const id = EscId + part + indexTableID.slice(EscId.length);
  const shared = id + sCurrentParamDate;
  const cell = cellWithId(`${id}_${indicator}${sCurrentParamDate}`) ?? cellWithId(shared);
  return cell?.compID || shared;
}

/** By how much the row's periods are shifted, as columns know it; empty for not at all. */
function shiftOf({ sMovePeriodKey, sMovePeriods }: cJovrelTableRow): string {
  return sMovePeriodKey === '' || sMovePeriods === '' ? '' : `${sMovePeriodKey};${sMovePeriods}`;
}

function shiftedDate({ TempFI, aMovePeriods, indexMovePer }: cJovrelTableColumn, shift: string): string {
  const [start = TempFI, , periods = ''] = aMovePeriods.get(shift)?.split(';') ?? [];
  return periods.split(',')[indexMovePer] || start;
}
