/**
 * A click on a row, or on a point of a chart that stands for one, drills into it: the table goes on in place, or an
 * analysis opens in a window of its own.
 */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { call } from '../../common/attempt';
import { isAnalysis, isDesigning } from '../../common/pageKind';
import type { Key } from '../../data/catalogue/cubes';
import { isSet, type TableSetting, tableSetting } from '../../data/stageState/tableSettings';
import '../../data/stageState/userValues';
import '../../stage/lifeCycle/inheritedValues';
import { aimAt } from '../../stage/tableCommands/target';
import { Is_TD } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../clickState';
import { showProperties } from '../drillMenu/propertiesPanel';
import { askForLevel, type RowLevels } from './levelMenu';

addActions({ TDOthers, TDOthersChart, TDRowEASChart });

const CLOSING = -10;

/** As the drill texts of rows and points write it. The name is for readers of these texts. */
type DrilledRow = [
  event: Event | null,
  cube: Key,
  levels: RowLevels,
  tableId: string,
  rowText: string,
  name?: string,
  drillsAtOnce?: number | boolean,
];

/** A last 1 tells that a point of a chart was clicked: the properties stay as they are. */
export function TDRow(...row: [...Required<DrilledRow>, isFromChart: number | boolean] | DrilledRow): void {
  if (page.gbExpress) return;
  const { 7: isFromChart } = row as unknown[];
  if (!isSet(isFromChart)) showProperties('table');
  drill(row as unknown as DrilledRow);
}

/** The same for a point of a chart. */
export function TDRowGraph(...row: DrilledRow): void {
  if (page.gbExpress) return;
  showProperties('chart');
  drill(row);
}

export function TDRowEAS(...row: DrilledRow): void {
  openAnalysis(row, page.bDrillChart);
}

/** The analysis shows a chart. */
export function TDRowEASChart(...row: DrilledRow): void {
  openAnalysis(row, true);
}

/** Drills into the row that stands for all others. */
export function TDOthers(_event: Event | null, tableId: string, rowText: string, asChart = page.bDrillChart): void {
  if (page.gbExpress) return;
  aimAt(tableId);
  const command: [string, string] = [asChart ? 'OthersNavChart' : 'OthersNav', rowText];
  page.bDrillChart = false;
  call(window, isAnalysis() ? { EASParams: command } : { EASParamsNW: command });
}

export function TDOthersChart(event: Event | null, tableId: string, rowText: string): void {
  TDOthers(event, tableId, rowText, true);
}

function drill(row: DrilledRow): void {
  const [, , , tableId] = row;
  if (opensAnalyses(tableId)) TDRowEAS(...row);
  else askWhereTo(row, (level) => TDRowNav(level));
}

function openAnalysis(row: DrilledRow, asChart: boolean): void {
  if (page.gbExpress) return;
  askWhereTo(row, (level) => TDRowNavEAS(level, asChart));
}

/** By the chosen dimension, into the row that was clicked last. */
export function TDRowNav(level: Key): void {
  if (isLevel(level)) call(window, { EASParams: ['RowNav', valueFor(level)] });
}

export function TDRowNavEAS(level: Key, asChart = page.bDrillChart): void {
  if (!isLevel(level)) return;
  page.bDrillChart = false;
  call(window, { EASParamsNW: [asChart ? 'RowNavEASChart' : 'RowNavEAS', valueFor(level)] });
}

/** Keys between a dimension's and those that close a row stand for nothing that a row is asked for. */
function isLevel(level: Key): boolean {
  return Number(level) > 0 || Number(level) < CLOSING;
}

function valueFor(level: Key): string {
  const ticked = isAnalysis() && Number(level) > 0 ? tickedRows() : '';
  return `${level}_XWSep_${ticked || page.EASMD}`;
}

function askWhereTo(
  [event, cube, levels, tableId, rowText, , drillsAtOnce]: DrilledRow,
  go: (level: Key) => void,
): void {
  aimAt(tableId);
  askForLevel({ event, cube, levels, rowText, drillsAtOnce: isSet(drillsAtOnce) }, go);
}

/** A table whose dimensions can be exchanged stays as it is; so do all others where each drill has its own window. */
function opensAnalyses(tableId: string): boolean {
  if (isDesigning()) return true;
  const has = (setting: TableSetting) => Is_TD(tableId) && isSet(tableSetting(tableId, setting));
  page.bDDSameTable = isAnalysis() ? (analysisTable()?.bDDSameTable ?? page.bDDSameTable) : has('bDDSameTable');
  const hasVariants = !isAnalysis() && has('variants');
  return hasVariants || (Boolean(page.bMultipleWindows) && !page.bDDSameTable);
}

/** In an analysis several rows can be ticked; they count, whichever was clicked. */
function tickedRows(): string {
  const ticks = [...document.querySelectorAll('input:checked')].filter(({ id }) => /^ck\d+$/.test(id));
  const rows = ticks.map((tick) => tick.closest('tr')?.getAttribute('MD'));
  return [...new Set(rows.filter(Boolean))].join('_XWDim_'); // columns that stay in view repeat the rows
}
