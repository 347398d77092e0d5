/** Where the values of a chronological table come from. */
import type { ByColumn } from '../../data/dataPage/componentColumns';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { getDimFName, getLevelsFilter } from '../../data/filterText/dimensions';
import { NFColPivoteTotal, NFColTotal, NFT_Dimension, NFT_Indicator, sSepGR } from '../model/codes';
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
  names: cJovrelTableColumn | undefined,
): Answer[] {
  const shift = shiftOf(owner ?? row);
  const format = row.sFormat || owner?.sFormat;
  return feedsOf(table, owner, cube).flatMap(({ component, indicator, members, columns }) => {
    const frame = dataFrame(component);
    if (!frame) return [];
    const filter = [table._getFilterRow(row.nId), members].filter(Boolean).join(' AND ');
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
          names?.nColumn ?? -1,
          columns.map(({ nColumn }) => nColumn),
        ),
        byContent(
          dimensions,
          indicator,
          names?.nId ?? -1,
          columns.map(({ nId }) => nId),
        ),
        { [`Ind_${indicator}`]: [...dates, ...compared] },
      ],
      filter: applicableFilter(frame, cube, filter),
      combination: combinationKey([...dimensions, ...keysIn(getLevelsFilter(cube, filter)[0])]),
      periods: {},
    });
    if (answer.members.length !== dimensions.length) return []; // data without the row's members
    const values = answer.values.map((value) => {
      return { ...value, mask: (value.column.nKey ? value.column.sFormat : format) || value.mask };
    });
    return { ...answer, values };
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
  /** A filter text: the members that the columns stand for. */
  members: string;
  columns: cJovrelTableColumn[];
}

/** Columns that are split by period leave the data to their clones. */
function feedsOf(table: cJovrelTable, owner: cJovrelTableRow | undefined, cube: number): Feed[] {
  const feeds = new Map<string, Feed>();
  for (const column of columnsOf(table)) {
    const indicator = column.nKey || owner?.nKey;
    if (!isIndicator(column) || column.bPivoteDate || !indicator) continue;
    const component = componentFor(table, owner, column, indicator);
    const members = membersOf(column, cube);
    const key = [component, indicator, members].join();
    const feed = feeds.get(key) ?? { component, indicator, members, columns: [] };
    feed.columns.push(column);
    feeds.set(key, feed);
  }
  return [...feeds.values()];
}

/**
 * A column may have pivots of its own, for whose members the server has cloned it. Data that don't tell members apart
 * were asked for these alone.
 */
function membersOf({ nOriginalId, sPivots, sPivotKey }: cJovrelTableColumn, cube: number): string {
  if (nOriginalId === -1) return '';
  const keys = sPivotKey.split('\t');
  const terms = keysIn(sPivots).flatMap((dimension, level) => {
    const name = getDimFName(cube, dimension);
    const key = keys[level] ?? '';
    return name && ![NFColPivoteTotal, NFColTotal, ''].includes(key) ? `${name}.[${key}]` : [];
  });
  return terms.join(' AND ');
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
  const [start = TempFI, , periods = ''] = aMovePeriods[shift]?.split(';') ?? [];
  return periods.split(',')[indexMovePer] || start;
}
