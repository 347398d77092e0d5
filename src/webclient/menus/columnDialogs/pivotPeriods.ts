/** Which periods have columns of their own. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { entryOf } from '../../data/catalogue/keyedLists';
import { getPeriodName } from '../../data/catalogue/periods';
import '../../data/dataPage/sharedValues';
import '../../data/periods/settings';
import { type TableSetting, tableSetting } from '../../data/stageState/tableSettings';
import { analysisTable } from '../../table/model/tablesOfPage';
import { menuTarget } from '../menuTarget';
import { clientPage, isLoading, openDialog, sendCommand } from './openDialog';

/** Period, mask and end, then behind "|REI|" the dates: "4;MM/YYYY;2024-03-01|REI|2024-01-01;2024-02-01". */
export function pivotPeriods(): string {
  // On an analysis the table composes the text itself; elsewhere GetStrColPiv builds it from the
  // settings. A page without its analysis table gives an empty text, not undefined, so the dialog
  // can be handed the result as it is.
  return isAnalysis() ? (analysisTable()?._getInfoWindow('colpivdate') ?? '') : GetStrColPiv();
}

/** That of the table whose menu is open, as the server's page tells it. What that leaves out is missing here, too. */
export function GetStrColPiv(): string {
  const { tableId } = menuTarget();
  // The order is that of the finished text. Each separator stands with the part behind it, so that
  // both are added or left out together.
  const parts = [
    ['', 'periodKey'],
    [';', 'periodFormat'],
    [';', 'periodEnd'],
    ['|REI|', 'pivotDates'],
  ] as const satisfies readonly (readonly [string, TableSetting])[];
  return parts.reduce((text, [separator, name]) => {
    // Only undefined drops a part. Key 4, format MM/YYYY and end 2024-03-01 without dates give
    // "4;MM/YYYY;2024-03-01", with no "|REI|" behind; an empty end would still leave its ";".
    const part = tableSetting(tableId, name);
    return part === undefined ? text : `${text}${separator}${part}`;
  }, '');
}

export function PivotDate(): void {
  if (isLoading()) return;
  const { isRange, cube, period, format, hasRanges } = isAnalysis() ? datesOfAnalysis() : datesOfMenu();
  openDialog({
    address: clientPage(`piv_dates.php?sTBPeriod_Key=${period}`),
    size: [550, 450],
    given: [window, pivotPeriods(), page.ML[685], isRange, cube, period, getPeriodName(period), format, hasRanges],
    kept: [],
    onAnswer: dcb_PivotDate_utils,
  });
}

/**
 * The dialog's answer names no column. The separator in front makes an empty first field, so that
 * period, start and dates land in the places where SetPivotDate looks for them.
 */
export function dcb_PivotDate_utils(answer: string, kept: readonly unknown[] = []): void {
  SetPivotDate(`_XWSep_${answer}`, kept);
}

/** Period, start and end, then the dates; without these, the periods have no columns any more. */
export function SetPivotDate(text: string, kept: readonly unknown[] = []): void {
  const [column = '', period = '', start = '', dates] = text.split('_XWSep_');
  // An empty fourth field counts like a missing one. "_XWSep_4_XWSep_2024-01-01_XWSep_" therefore
  // sends ChangePer with "RemovePivDate_XWSep_4_XWSep_2024-01-01", while a text with dates goes
  // out unchanged under PivPer.
  if (dates) sendCommand(kept, 'PivPer', text);
  else sendCommand(kept, 'ChangePer', `${column}RemovePivDate_XWSep_${period}_XWSep_${start}`);
}

interface PivotedDates {
  isRange: boolean;
  cube: Key;
  period: Key;
  format: string;
  hasRanges: boolean;
}

function datesOfAnalysis(): PivotedDates {
  const { nCube, sTBPeriod_Key, sTBPeriod_Format = '', sTBPeriod_CatVar } = page;
  const isRange = analysisTable()?.bPivDateRange ?? false;
  return { isRange, cube: nCube, period: sTBPeriod_Key, format: sTBPeriod_Format, hasRanges: sTBPeriod_CatVar };
}

function datesOfMenu(): PivotedDates {
  const { tableId } = menuTarget();
  // A setting that the page doesn't tell becomes -1, so cube and period always have a value for
  // the lookups and the address below.
  const cube = (tableSetting(tableId, 'cube') ?? -1) as Key;
  const period = (tableSetting(tableId, 'periodKey') ?? -1) as Key;
  // Comparing as numbers takes 1 and "1" alike; a missing setting turns into NaN and so means no
  // range.
  return {
    isRange: Number(tableSetting(tableId, 'bPivDateRange')) === 1,
    cube,
    period,
    format: String(tableSetting(tableId, 'periodFormat') ?? 'yyyy-mm-dd'),
    hasRanges: entryOf(period, page.aPeriodKeys[cube], page.aPeriodCatVars[cube]) ?? false,
  };
}
