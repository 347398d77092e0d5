/** What clicks on the points of a chart do: the drill texts of the table's cells, or some of the chart's own. */
import { page, type StagePage } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { writeDrillText } from '../../common/actions/drillText';
import { isSet } from '../../common/values/flags';
import '../../table/body/clicks';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { paintedId } from '../../table/painting/paintedIds';
import type { ChartedColumns } from './chartedColumns';
import type { ChartedRow } from './chartedRows';
import type { ChartSetting } from './chartSetting';

type Column = cJovrelTableColumn;

/**
 * By series, an action for each point. Rows that have actions of their own give them to all series. Where links do, there is
 * a list of points for each column with links, one behind the other.
 */
export function pointActions(
  rows: readonly ChartedRow[],
  columns: ChartedColumns,
  setting: ChartSetting,
  drillsIntoCells: boolean,
): (column: Column) => readonly string[] {
  const { table, followsLinks } = setting;
  const { describing, links, values } = columns;
  const drill = drillsIntoCells && !opensStages(rows, values, setting) ? firstIndicator(table) : undefined;
  const ofRows = rows.map((row) => {
    const actions = naming(row, describing).map((column) => rowAction(row, column, drill, setting));
    const chosen = setting.isHierarchy ? undefined : actions.find(isSpecial); // there, subtotals are points of their own
    return chosen ?? actions.findLast(Boolean) ?? ''; // the last one knows all members of the point
  });
  const ofLinks = followsLinks ? links.flatMap((column) => rows.map(({ at }) => linkAction(at, column, table))) : [];
  const shared = [ofRows, ofLinks].find((actions) => actions.some(Boolean));

  const hasRowLinks = table.bIndRows
    ? followsLinks && describing.some(({ nType, nStage }) => nType === NFT_Dimension && nStage !== 0)
    : describing.length > 0 || ofLinks.length > 0;
  const mayLink = hasRowLinks && !table.bSyncToCompsWithJS;
  return (column) => {
    const isFiltered =
      mayLink && column.sFilter !== '' && rows.some(({ line }) => line.Col[column.nColumn]?.FilterStage);
    if (shared && !isFiltered) return shared; // stages that the column itself filters win
    return rows.map((row) => valueAction(row, column, mayLink, setting));
  };
}

/** The columns that say what a point stands for: a subtotal has no members in the later ones. */
function naming({ isSubtotal, line }: ChartedRow, describing: readonly Column[]): readonly Column[] {
  return isSubtotal ? describing.slice(0, line.nLevel) : describing;
}

/** Whether a click opens a stage or filters others, and doesn't just drill. */
function isSpecial(action: string): boolean {
  return /UpdStage|Filter/.test(action);
}

/** In a heat map whose cells open stages, clicks do that. */
function opensStages(rows: readonly ChartedRow[], values: readonly Column[], { view }: ChartSetting): boolean {
  if (view !== 'HeatMap') return false;
  return rows.some(({ line }) => values.some(({ nColumn }) => line.Col[nColumn]?.EAS.includes('FilterStage')));
}

function firstIndicator(table: cJovrelTable): Column | undefined {
  return columnsOf(table).find(({ nType, bPlotted, bVisible }) => nType === NFT_Indicator && bPlotted && bVisible);
}

/** Of a row as a whole. */
function rowAction({ at, line }: ChartedRow, column: Column, drill: Column | undefined, setting: ChartSetting): string {
  const { table, detailLevel, isHierarchy } = setting;
  const hasLevels = detailLevel > 1;
  const own = table._get_cell_eas(at, drill && !isHierarchy && !filtersMap(table) ? drill.nColumn : column.nColumn);
  if (own) return hasLevels || drill || isSpecial(own) ? own : '';
  if (hasLevels) return drillText('DDRow', table, at, drill);
  const first = table._get_cell_eas(at, navigationColumn(column, table));
  if (line.bOthers) return first ?? ''; // those have nothing in common to go on from
  return first || (!table.bIndRows && isSet(page.bSeg_TBDrillDown) ? drillText('DDRow', table, at, column) : '');
}

/** Of a picture that opens a stage. */
function linkAction(at: number, column: Column, table: cJovrelTable): string {
  return stageLink(at, column, table) ?? table._get_cell_eas(at, navigationColumn(column, table)) ?? '';
}

/** Of a single value. */
function valueAction({ at, line }: ChartedRow, column: Column, mayLink: boolean, setting: ChartSetting): string {
  const { table, detailLevel } = setting;
  const link = mayLink && ((column.sFilter && line.Col[column.nColumn]?.FilterStage) || stageLink(at, column, table));
  if (link) return link;
  if (detailLevel > 1) {
    const isOfCube = table.bIndRows || (column.indicatorCubeKey || table.nCubeKey) === table.nCubeKey;
    return isOfCube && table._HaveDataCell(table.Table, column, at, true) ? drillText('DDCell', table, at, column) : '';
  }
  const place = table.bSyncToCompsWithJS ? column.nColumn : navigationColumn(column, table);
  const menu = table.bEAS || (table.bIndRows && !mayLink) ? 'TDRowGraph(' : 'TDRowEAS(';
  const action = (table._get_cell_eas(at, place) ?? '').replaceAll('TDRow(', menu);
  // The row of a value range has nothing to drill into.
  return action.includes('TDRowEAS') && action.includes(',[[]],') && !action.includes('_XWSep_') ? '' : action;
}

function stageLink(at: number, { nColumn, nStage }: Column, table: cJovrelTable): string | undefined {
  const own = nStage === 0 ? undefined : table._get_cell_eas(at, nColumn);
  return own?.includes('FilterStage(') ? own : undefined;
}

/** Where the action of a row stands. */
function navigationColumn({ nColumn }: Column, { bIndRows }: cJovrelTable): number {
  return bIndRows ? nColumn : 0;
}

/** Clicks on the table filter others, among them the map that it feeds. */
function filtersMap({ EscId, sMAP_ID, bSyncComps, bShowColSyncComps, bEAS }: cJovrelTable): boolean {
  if (!sMAP_ID) return false;
  const { aBISyncTo } = window as unknown as StagePage;
  return Boolean(aBISyncTo?.[EscId]) || (bSyncComps && !bShowColSyncComps && !bEAS);
}

function drillText(name: 'DDRow' | 'DDCell', table: cJovrelTable, row: number, column: Column | undefined): string {
  const id = column?.nId ?? -1;
  const reference = typeof id === 'string' ? quoted(id) : id;
  return `${writeDrillText({ onclick: `${name}(event,${quoted(paintedId(table))},${row},${reference})` })} `;
}
