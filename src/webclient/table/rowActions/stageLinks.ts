/** Texts of clicks that open a stage, a favourite or a report, filtered by the members of the row. */
import { quoted } from '../../common/actions/callText';
import { writeDrillText } from '../../common/actions/drillText';
import { stagePage } from '../../common/requests/stagePages';
import type { cBIFLXRow } from '../grid/row';
import { NFT_Scenario } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { type Member, stageFilterEntry } from './members';

/** A column of pictures that each open a stage. */
export interface StageLink {
  column: cJovrelTableColumn;
  /** What follows the filter in the call: how the window opens. */
  window: string[];
  target: string;
}

/** What a picture opens (`nVariationType`). */
const TO_STAGE = 0;
const PREFIXES: Partial<Record<number, string>> = { 1: 'FAV', 2: 'REP' };

/** How a window opens. */
const FLOATING = '1';

export function stageLinksOf(table: cJovrelTable): StageLink[] {
  if (table.bEAS) return [];
  return columnsOf(table)
    .filter(
      ({ nType, nVariationType }) => nType === NFT_Scenario && !(nVariationType === TO_STAGE && table.bComponentServer),
    )
    .map((column) => ({ column, target: targetOf(column), window: windowOf(column) }));
}

/** From a column whose own cells link to a stage. */
export function columnLink(
  { nCubeKey }: cJovrelTable,
  { nStage, sFloatingInfo }: cJovrelTableColumn,
  members: readonly Member[],
  row: cBIFLXRow,
): string {
  const filter = members.map((member) => stageFilterEntry(nCubeKey, member, row)).join('_XWSep_');
  const window = sFloatingInfo ? [FLOATING, quoted(sFloatingInfo)] : [];
  return linkText(stagePage(nStage), quoted(filter), window);
}

/** From a column of pictures: the members, the table's period and the filter that it shows at the time of the click. */
export function pictureLink(
  table: cJovrelTable,
  { target, window }: StageLink,
  members: readonly Member[],
  row: cBIFLXRow,
): string {
  const filter = filterWithPeriod(table, members, row);
  if (!table.sFilter) return linkText(target, quoted(filter), window);
  return linkText(target, `${quoted(`${filter}_XWSep_${table.nCubeKey}_0_XWDim_`)}${shownFilter(table)}`, window);
}

/** The same from a column with a filter of its own, which comes before the table's. */
export function filteredColumnLink(
  table: cJovrelTable,
  { target, window }: StageLink,
  { sFilter }: cJovrelTableColumn,
  members: readonly Member[],
  row: cBIFLXRow,
): string {
  const filter = `${filterWithPeriod(table, members, row)}_XWSep_${table.nCubeKey}_0_XWDim_${sFilter}`;
  const text = table.sFilter ? `${quoted(`${filter} AND `)}${shownFilter(table)}` : `${quoted(filter)} + '_XWDim_'`;
  return linkText(target, text, window);
}

function linkText(target: string, filter: string, window: readonly string[]): string {
  return writeDrillText({ onclick: `FilterStage(${[quoted(target), filter, ...window].join()})` });
}

function filterWithPeriod(table: cJovrelTable, members: readonly Member[], row: cBIFLXRow): string {
  const { nCubeKey, dFechaIni, dFechaFin, nPeriodKey } = table;
  const entries = members.map((member) => stageFilterEntry(nCubeKey, member, row));
  return [...entries, ['Date', dFechaIni, dFechaFin, nPeriodKey].join('_XWDim_')].join('_XWSep_');
}

/** Goes on with a text: the filter in words that the page shows, as it is when the click comes. */
function shownFilter({ EscId, EscId2 }: cJovrelTable): string {
  return ` + getElementById('${EscId2 || EscId}_Filter').innerHTML + '_XWDim_'`;
}

function targetOf({ nVariationType, nStage }: cJovrelTableColumn): string {
  if (nVariationType === TO_STAGE) return stagePage(nStage);
  const [key] = String(nStage).split('_ARSType_'); // pages may name the kind of a report behind its key
  return `${PREFIXES[nVariationType] ?? 'XYZ'}${key}`;
}

/** Only links to stages float; their settings are a comma list: nothing, width, height and the kind of window. */
function windowOf({ nVariationType, bCalcPiv, sDimsToEsc }: cJovrelTableColumn): string[] {
  if (nVariationType !== TO_STAGE || !bCalcPiv) return [];
  const [, width = '', height = '', kind = ''] = sDimsToEsc.split(',');
  return [/^\d$/.test(kind) ? kind : FLOATING, quoted(`,${width},${height}`)];
}
