/** What the server's page tells of a table by position, for menus and dialogs. */
import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/tables';
import { NFT_Indicator } from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { tableWithId } from '../../table/model/tablesOfPage';
import type { MenuTarget } from '../menuTarget';

export const TABLE = {
  drillsInPlace: 14,
  hasRanges: 22,
  isPivoted: 33,
  columns: 37,
  periodKey: 38,
  periodFormat: 39,
  pivots: 43,
  cube: 44,
  order: 45,
  hasPeriodColumn: 48,
  dimensions: 55,
  dimensionCount: 56,
  dimensionVariants: 68,
} as const;

export const COLUMN = {
  hasPivotSubtotal: 0,
  minWidth: 1,
  name: 2,
  type: 3,
  seenAs: 5,
  isAdvanced: 8,
  customFilter: 9,
  holdsImages: 11,
  period: 13,
  hiddenPivots: 16,
  pivotKey: 17,
  hasColours: 18,
  pivotSubtotalRight: 27,
  isTime: 28,
  format: 29,
} as const;

export function tableSetting(tableId: string, place: keyof typeof TABLE): unknown {
  return page.aMetaTD[tableId]?.[TABLE[place]];
}

export function cubeOf(tableId: string): Key {
  return (tableSetting(tableId, 'cube') ?? tableWithId(tableId)?.nCubeKey ?? -1) as Key;
}

/** Nothing where the page tells nothing of the column. */
export function columnSetting(tableId: string, id: ColumnId, place: keyof typeof COLUMN): unknown {
  return columnSettings(tableId, id)?.[COLUMN[place]];
}

export function columnSettings(tableId: string, id: ColumnId): readonly unknown[] | undefined {
  return (page.aMetaTD[tableId] as unknown as Record<string, unknown[] | undefined> | undefined)?.[`C${id}`];
}

/** The server writes flags as numbers and as texts. */
export function isSet(setting: unknown): boolean {
  return setting !== undefined && ![0, '0', '', 'false', false, null].includes(setting as never);
}

/** The indicator of a column; none where it shows something else. */
export function indicatorOf({ id, tableId }: MenuTarget): Key | undefined {
  const { nType, nKey } = tableWithId(tableId)?.aColumns[id] ?? {};
  return page.aColIndK[tableId]?.[id] ?? (nType === NFT_Indicator ? nKey : undefined);
}

/** In the designer: what the page about a column is asked for. */
export function columnQuery(target: MenuTarget): string {
  const indicator = target.type === NFT_Indicator ? `&nInd=${indicatorOf(target) ?? ''}` : '';
  return `nCol=${target.id}${indicator}`;
}
