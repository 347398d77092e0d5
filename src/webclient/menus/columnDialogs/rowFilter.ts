/** The dialog in which a person puts a filter for the rows of a table together, by the values of one of its columns. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { isAnalysis, isDesigning } from '../../common/pageKind';
import { getckIdparam, rootDir } from '../../common/requests/addresses';
import { getBoolStr } from '../../common/values/storedValues';
import '../../common/texts/table';
import { columnSetting, isSet, tableSetting } from '../../data/stageState/tableSettings';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { clickedTable } from '../clickedTable';
import type { MenuTarget } from '../menuTarget';

/** Of a filter that a person puts together: the dialog finds each setting by its place. */
type FilterSettings = readonly unknown[];
const MUST_FILL_ALONE = 7;
const PIVOTS = 8;
const IS_ADVANCED = 9;
const KIND_OF_VALUES = 10;

export function askForRowFilter(target: MenuTarget, onAnswer: (filter: string, target: MenuTarget) => void): void {
  askForFilterOf(target, { kept: target, onAnswer });
}

interface Asked<Kept> {
  kept: Kept;
  onAnswer: (filter: string, kept: Kept) => void;
  /** The pivot clone whose values count, when not those of the whole column. */
  clone?: string;
}

export function askForFilterOf<Kept>(target: MenuTarget, { kept, onAnswer, clone }: Asked<Kept>): void {
  const { type, id, tableId } = target;
  const table = clickedTable(tableId);
  const column = table?.aColumns[id];
  if (table && !column) return;
  const settings = [...(table && column ? settingsOf(table, column, type) : sentSettings(target))];
  if (clone !== undefined) settings[KIND_OF_VALUES] = clone;
  const hasRanges = table ? table.sRanges !== '' : isSet(tableSetting(tableId, 'hasRanges'));
  const address = isDesigning()
    ? `filter_page.php?bHR=${Number(hasRanges)}`
    : `${rootDir()}filter_page.php${getckIdparam('?')}&bHR=${Number(hasRanges)}`;
  if (table && isAnalysis()) page.ccVariables = table._getVariables();
  // An analysis has these lists for its only table, a dashboard for each.
  const [indicators, names] = [page.aIndKeysLevel, page.aIndNamsLevel].map((lists) =>
    isAnalysis() ? lists : lists[tableId],
  );
  const cube = table?.nCubeKey ?? tableSetting(tableId, 'cube');
  openWindowDialog(
    address,
    [page.ML[336], window, 0, '', page.ccVariables, indicators, cube, indicators, names, type, settings],
    kept,
    420,
    heightFor(type, settings),
    onAnswer,
  );
}

/** Only an indicator of a plain table can be compared with more than its own values. */
function heightFor(type: number, settings: FilterSettings): number {
  const isPlain = type === codes.NFT_Indicator && !isSet(settings[PIVOTS]) && !isSet(settings[IS_ADVANCED]);
  if (!isPlain) return 360;
  return isSet(settings[MUST_FILL_ALONE]) ? 365 : 430;
}

function settingsOf(table: cJovrelTable, column: cJovrelTableColumn, type: number): FilterSettings {
  return [
    column.PersonalizedFilterType,
    column.PersonalizedFilterValue,
    column.PersonalizedFilterDimension,
    getBoolStr(column.PersonalizedFilterUseAverage),
    getBoolStr(table.bShowTotalVis),
    getBoolStr(column.PersonalizedFilterInQuery),
    getBoolStr(column.bShowOthers),
    getBoolStr(column.bMustFillAlone),
    table.nPivots,
    column.bIsAdvanced,
    kindOfValues(type === codes.NFT_Calculated || column.nMask !== codes.NFM_None),
  ];
}

/** What the server tells of a table that it paints itself. */
function sentSettings({ type, id, tableId }: MenuTarget): FilterSettings {
  const filter = columnSetting(tableId, id, 'customFilter');
  return [
    ...(Array.isArray(filter) ? filter : [0, '', 0, 0, 1, 0, 0, 0]),
    tableSetting(tableId, 'nPivots'),
    columnSetting(tableId, id, 'isAdvanced'),
    kindOfValues(type === codes.NFT_Calculated || isSet(columnSetting(tableId, id, 'seenAs'))),
  ];
}

/** Values that were worked out can't be filtered by the server's query. */
function kindOfValues(areWorkedOut: boolean): string {
  return areWorkedOut ? 'XylarColTotal' : '';
}
