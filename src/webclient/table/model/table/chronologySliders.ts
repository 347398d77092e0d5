import { page, pageWith, type StagePage } from '../../../../page';
import { plainText } from '../../../common/markup';
import '../../../data/stageState/components';
import '../../../data/stageState/tables';
import { NFT_Dimension, NFT_Period, OLAP } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';
import { columnsOf } from './columns';

/** In the settings of a table: what its slider stops at, and the names of these stops. */
const STOPS = 72;
const STOP_NAMES = 73;

/** A chart may have a slider over the table's periods, or over its rows. Tooltips on maps find their rows likewise. */
export const chronologySliders = {
  /** Tells the page what the slider moves over. Rows outside the table's own period are hidden at first. */
  _processTimeScrollChartDefault(this: cJovrelTable): void {
    if (!this.filled.bSaveDataTable && !this.bShowAsTooltipForMap) return;
    const settings = page.aMetaTD[this.EscId];
    if (settings && !this.bTimeScrollChart) Object.assign(settings, { [STOPS]: [], [STOP_NAMES]: [] });
    const column = columnsOf(this).find((one) => isMovedOver(this, one));
    if (!column) return;
    if (this.bTimeScrollChart) showOwnPeriod(this, column);
    else if (this.bZoomScrollChart) Object.assign(settings ?? {}, rowStops(this, column));
    else page.oSliderDatesSaved[this.EscId] = rowsByMember(this, column);
    pageWith<StagePage>(window, 'updateSliders')?.updateSliders?.();
  },
};

function isMovedOver(table: cJovrelTable, column: cJovrelTableColumn): boolean {
  if (table.bTimeScrollChart) {
    const hasTime = table.nCubeType !== OLAP && column.bIsDimTime && column._IsDimensionDesc(true);
    return column.nType === NFT_Period || hasTime;
  }
  return table.bZoomScrollChart ? column._IsDimensionDesc(true) : column.nType === NFT_Dimension;
}

function showOwnPeriod(table: cJovrelTable, { nType, nColumn }: cJovrelTableColumn): void {
  const { oFI, oFF, oFIOriginal, oFFOriginal, dFechaIni, dFechaFin } = table;
  const bounds = [ownDate(oFIOriginal || oFI, dFechaIni), ownDate(oFFOriginal || oFF, dFechaFin)];
  const [start = '', end = ''] = bounds.sort();
  const dates: Record<string, string> = {};
  for (const row of visibleRows(table)) {
    const date = withTime(String(table._GetCelldValue(row, nColumn)));
    dates[date] = date;
    if (date < start || date > end) table.Table._set_RowVisible(row, false);
  }
  if (nType === NFT_Period) page.oSliderDatesSaved[table.EscId] = dates;
}

/** A period relative to today is known by the date that the server made of it. */
function ownDate(defined: string, resolved: string): string {
  return withTime(defined === '' || defined.includes('Act') ? resolved : defined);
}

function withTime(date: string): string {
  return date.length === 10 ? `${date} 00:00:00` : date;
}

function rowStops(table: cJovrelTable, { nColumn }: cJovrelTableColumn): Record<number, unknown[]> {
  const rows = visibleRows(table);
  return { [STOPS]: rows, [STOP_NAMES]: rows.map((row) => plainText(table.Table._get_Textmatrix(row, nColumn))) };
}

/** By member, the place of its row among those that show. */
function rowsByMember(table: cJovrelTable, { nColumn }: cJovrelTableColumn): Record<string, number> {
  const rows = visibleRows(table).map((row, place) => [row, table.nFirstDataRow + place] as const);
  const details = rows.filter(([row]) => table.Table._get_RowLevel(row) === 1);
  return Object.fromEntries(details.map(([row, place]) => [table._GetCelldValue(row, nColumn), place]));
}

function visibleRows(table: cJovrelTable): number[] {
  const first = table._getFirstDataRow();
  const rows = Array.from({ length: table._getLastDataRow() - first + 1 }, (_, row) => first + row);
  return rows.filter((row) => table.Table._is_RowVisible(row));
}
