/** The order of a table's columns or of its rows. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { call } from '../../common/attempt';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import { columnSetting, isSet, rowName, tableSetting } from '../../data/stageState/tableSettings';
import type { ColumnId, RowId } from '../../table/model/ids';
import { menuTarget } from '../menuTarget';
import { clientPage, holdsData, isLoading, openDialog, sendCommand, tableOf } from './openDialog';
import { isReport, sectionOfMenu } from './reportPage';

type Ordered = 'ColsOrder' | 'RowsOrder';
type Kept = readonly [ordered: Ordered];
/** In a report: another menu may have opened until the answer comes. */
type KeptSection = readonly [section?: Section | null];

export function ColsOrder(ordered: Ordered = 'ColsOrder'): void {
  if (isLoading() || (ordered !== 'ColsOrder' && ordered !== 'RowsOrder')) return;
  const { ML } = page;
  const [items, title] = ordered === 'RowsOrder' ? [definedRows(), ML[773]] : [definedColumns(), ML[398]];
  openDialog({
    address: clientPage('order_cols.php'),
    size: [450, 350],
    given: [window, items, `${ML[407]}->${title}`, ordered],
    kept: [ordered] as Kept,
    onAnswer: dcb_ColsOrder_utils,
  });
}

export function dcb_ColsOrder_utils(answer: string, kept: Kept): void {
  sendCommand(kept, kept[0] === 'RowsOrder' ? 'OrdRows' : 'OrdCols', answer);
}

function definedColumns(): string[] {
  const { tableId } = menuTarget();
  const table = tableOf({ tableId });
  // The table knows which columns were moved, copied or renamed since its page came.
  const knowsColumns = isAnalysis() || (holdsData(table) && !table.bIndRows);
  if (knowsColumns) return table?._getInfoWindow('colsorderidname') ?? [];
  return columnsOf(tableId).map((id) => `${id}_XWName_${columnSetting(tableId, id, 'name') ?? ''}`);
}

function definedRows(): string[] {
  const { tableId } = menuTarget();
  const rows = (tableSetting(tableId, 'rows') ?? []) as readonly RowId[];
  return rows.map((id) => `${id}_XWName_${rowName(tableId, id)}`);
}

/** Orders the rows by several columns, one after the other: those of the table, or of a report's section. */
export function AdvOrder(section: Section | null = sectionOfMenu()): void {
  if (isLoading()) return;
  const [columns, order] = isReport() && section ? columnsOfSection(section) : sortableColumns();
  openDialog({
    address: clientPage('adv_ord_cols.php'),
    size: [650, 360],
    given: [window, page.ML[395], columns, order],
    kept: (isReport() ? [section] : []) as KeptSection,
    onAnswer: dcb_AdvOrder_utils,
  });
}

export function dcb_AdvOrder_utils(answer: string, kept: KeptSection = []): void {
  if (isReport()) call(window, { SetAdvOrder: [answer, ...kept] });
  else sendCommand(kept, 'AdvOrder', answer);
}

function columnsOfSection(section: Section): [columns: string, order: string] {
  return [section.getColsAdvOrd(), section.divSection.sAdvancedOrder];
}

/** What rows can be ordered by, and what they are. */
function sortableColumns(): [columns: string, order: string] {
  const { tableId } = menuTarget();
  const table = tableOf({ tableId });
  if (table && (isAnalysis() || holdsData(table))) return [table._getInfoWindow('colsadvord'), table.sAdvancedOrder];
  const hasPivots = Number(tableSetting(tableId, 'nPivots') ?? 0) > 0;
  const columns = columnsOf(tableId)
    .filter((id) => !hasPivots || isSet(columnSetting(tableId, id, 'isVisible')))
    .map((id) => [id, columnSetting(tableId, id, 'type') ?? 0, columnSetting(tableId, id, 'name') ?? ''].join('_XWS_'));
  return [columns.join('_XWSC_'), String(tableSetting(tableId, 'advancedOrder') ?? '')];
}

function columnsOf(tableId: string): readonly ColumnId[] {
  return (tableSetting(tableId, 'columns') ?? []) as readonly ColumnId[];
}
