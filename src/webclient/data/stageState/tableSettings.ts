/** What the server's page tells of each table, and of its columns: `aMetaTD` has it by position. */
import { type PageState, page } from '../../../page';
import type { Key } from '../catalogue/cubes';
import './tables';

export { isSet } from '../../common/values/flags';

const TABLE = {
  // What the table itself has under the same name, once it is on the page. Chronological tables differ in some.
  bShowAlarms: 0,
  bShowZeros: 1,
  bShowRowSubtotal: 2,
  bShowColSubtotal: 3,
  bShowRowTotalAbove: 4,
  bShowTotalVis: 5,
  bShowPercSup: 6,
  bCalcPivRight: 7,
  bShowDetail: 8,
  bShowHeaderComms: 9,
  bShowHorBubbleUp: 10,
  bShowTotal: 11,
  bIndent: 12,
  bDDSameTable: 14,
  bPivDateRange: 18,
  nSortBySubtotals: 20,
  bShowIndGroups: 23,
  bShowColNumber: 24,
  nGroupRows: 25,
  bShowColTotal: 31,
  nPivots: 43,
  bTDRowInd: 47,
  bPivOrderKey: 84,
  /** What its menu can offer. */
  mayDrillInPlace: 13,
  hasAdvancedOrder: 15,
  hasFixedOrder: 16,
  pivotsArePeriods: 17,
  pivotsAreDimensions: 19,
  mayHaveRanges: 21,
  hasRanges: 22,
  /** Columns of which only one shows at a time, "5_6_7", and that one. */
  exchangedColumns: 26,
  shownColumn: 27,
  /** The fourth of its parts, joined by "|", is what the table shows only. */
  filters: 28,
  rowHeight: 29,
  showsPeriods: 30,
  ranges: 32,
  isPivoted: 33,
  rows: 34,
  /** A line stands above each subtotal, unless the table can't have any. */
  hasSubtotalLine: 35,
  hasNoSubtotalLine: 36,
  columns: 37,
  periodKey: 38,
  periodFormat: 39,
  periodEnd: 40,
  pivotDates: 41,
  advancedOrder: 42,
  cube: 44,
  order: 45,
  calculatesRowsFirst: 46,
  hasPeriodColumn: 48,
  /** What can be added to it, as finished menus. Most pages leave them to the client. */
  dimensionLabels: 50,
  dimensionKeys: 51,
  pivotLabels: 52,
  pivotKeys: 53,
  /** Its menus offer an order; so do those of a table that doesn't say. */
  isSortable: 54,
  dimensions: 55,
  dimensionCount: 56,
  indicatorCount: 57,
  takesTypedValues: 58,
  /** Of a table whose values can be typed: the day that they are for. */
  entryDate: 59,
  wrapsWords: 60,
  pivotTotalIsRight: 61,
  /** A click on a row shows it alone in the chart, which then may show the total, too. */
  chartFollowsRow: 62,
  chartShowsTotal: 64,
  /** The server draws trends, gauges and bullets into its cells. */
  hasTrends: 63,
  hasGauges: 67,
  hasBullets: 70,
  /** The panels beside the table that choose its rows and its columns. */
  rowPanel: 65,
  columnPanel: 66,
  /** What the table can show instead, "3_1_0_11,3_2_0_11", and what it was defined with. */
  variants: 68,
  indicatorVariants: 85,
  ownVariant: 77,
  /** The components that a click on a row filters. */
  filtered: 69,
  /** How many copies of the table there are, each for a row of another one. */
  copies: 79,
  /** The slider over its periods: what it stops at, where it stands, and whether the page has all of its rows. */
  hasPeriodSlider: 71,
  stops: 72,
  stopNames: 73,
  firstStop: 74,
  lastStop: 75,
  keepsRows: 76,
  /** The slider over its rows, how many it shows besides the chosen one, and where it stands. */
  hasRowSlider: 80,
  zoomStep: 81,
  chosenStop: 82,
  /** Of the table's box and of its content, then the columns that lead elsewhere. */
  widths: 83,
  /** The map that draws the table as a view. */
  view: 86,
  /** There is a chart or a view, and the table itself shows beside it. */
  hasChart: 87,
  isShown: 88,
} as const;

const COLUMN = {
  hasPivotSubtotal: 0,
  minWidth: 1,
  name: 2,
  type: 3,
  isVisible: 4,
  seenAs: 5,
  isAdvanced: 8,
  customFilter: 9,
  /** The dimensions whose filters don't reach it. */
  unfilteredDimensions: 10,
  holdsImages: 11,
  bubbleUp: 12,
  period: 13,
  hiddenPivots: 16,
  pivotKey: 17,
  hasColours: 18,
  key: 19,
  positiveBar: 22,
  negativeBar: 23,
  pivotSubtotalRight: 27,
  isTime: 28,
  format: 29,
} as const;

export type TableSetting = keyof typeof TABLE;
export type ColumnSetting = keyof typeof COLUMN;

/** The table may stand on another page. */
export function tableSetting(tableId: string, name: TableSetting, owner: Partial<PageState> = page): unknown {
  return owner.aMetaTD?.[tableId]?.[TABLE[name]];
}

/** Whether the setting is this number, however the server has written it. */
export function isSettingAt(tableId: string, name: TableSetting, value: number): boolean {
  const setting = tableSetting(tableId, name);
  return setting !== undefined && setting !== null && Number(setting) === value;
}

/** Menus and dialogs see from then on what the table has become. */
export function keepTableSetting(tableId: string, name: TableSetting, value: unknown): void {
  const settings = page.aMetaTD[tableId];
  if (settings) settings[TABLE[name]] = value;
}

/** Nothing where the page tells nothing of the column. */
export function columnSetting(tableId: string, id: Key, name: ColumnSetting): unknown {
  return namedSettings(tableId)?.[`C${id}`]?.[COLUMN[name]];
}

/** A copy of a column begins with the settings of that one. */
export function copyColumnSettings(tableId: string, from: Key, to: Key): void {
  const settings = namedSettings(tableId);
  const own = settings?.[`C${from}`];
  if (own) settings[`C${to}`] = structuredClone(own);
}

export function rowName(tableId: string, id: Key): string {
  return String(namedSettings(tableId)?.[`R${id}`]?.[0] ?? '');
}

/** A rule that leaves some of the rows, by its key. */
export function visibilityRule(tableId: string, key: string): string {
  return String(Reflect.get(namedSettings(tableId)?.VIS ?? {}, key) ?? '');
}

/** What stands beside the numbered places. */
function namedSettings(tableId: string): Record<string, unknown[] | undefined> | undefined {
  return page.aMetaTD[tableId] as unknown as Record<string, unknown[] | undefined> | undefined;
}
