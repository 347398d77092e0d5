/** What the server adds to the columns of a table, and the columns that it made itself. */
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { hasComparedPeriods } from '../queries/comparedPeriods';
import { cellOfIndicator } from '../queries/dataRequests';
import { restoredColumn } from './restoredColumns';
import { forgetFormerContent } from './sentParts';

export function mergeColumn(table: cJovrelTable, text: string): void {
  const column = table.aColumns[text.split('@', 1)[0] ?? ''];
  if (!column) return;
  column._restoreMoreInfo(text, true);
  const shown = table.sentFor.get(text) ?? column.nKey;
  table.sentFor.set(text, shown);
  if (shown !== column.nKey) forgetFormerContent(column, cellOfIndicator(table, column)?.is_divisor);
  takeCommon(table, column);
  if (table.bIndRows && table.sCurrentParamDate && table.datekey && column.oFI.startsWith('Act')) {
    const { datekey: date, datedesc } = table;
    Object.assign(column, { TempFI: date, TempFF: date, dFechaIni: date, dFechaFin: date });
    column.periodTitle = datedesc || column.periodTitle;
  }
  column.bMustFillAlone &&= column.nType !== codes.NFT_Indicator || needsOwnData(table, column);
}

/** The column's text, and behind a tag what the server worked out for it. */
export function addServerColumn(table: cJovrelTable, text: string): void {
  const [saved = '', extra] = text.split('#moreInfo#');
  const column = restoredColumn(table, saved);
  column.bVisible = true;
  if (extra === undefined) return;
  column._restoreMoreInfo(extra, column.nType === codes.NFT_Scenario || table.sPreloadedDims !== '');
  const source = table.aColumns[column.nOriginalId];
  const isPivoted = table.nPivots > 0 || (Boolean(table.bIndRows) && column.sPivots !== '');
  if (source && isPivoted && !column._IsDimensionDesc(true)) source.bVisiblePivot = false;
  takeCommon(table, column);
  column.bPreloadedDim =
    column.nType === codes.NFT_Dimension && keysIn(table.sPreloadedDims).includes(String(column.nKey));
  if (column.bPreloadedDim) column.bVisible = false;
  table.Table._set_cols(table.Table.ncols + 1);
}

function takeCommon(table: cJovrelTable, column: cJovrelTableColumn): void {
  if (column.nType === codes.NFT_Dimension) column.logical_name = getDimensionName(column.nKey, table.nCubeKey);
  table.nTotGroup = Math.max(table.nTotGroup, column.nGroup);
}

/** Whether it can't come with the data of the others: it has a filter, pivots or a period of its own. */
function needsOwnData(table: cJovrelTable, column: cJovrelTableColumn): boolean {
  const { nPeriodKey, TempFI, TempFF } = column;
  const hasTablesPeriod =
    nPeriodKey === -1 || (nPeriodKey === table.nPeriodKey && TempFI === table.oFI && TempFF === table.oFF);
  const isFiltered = column.sFilter !== '' || column.sNoFilterDims !== '';
  return isFiltered || column.sPivots !== '' || hasComparedPeriods(column) || !hasTablesPeriod;
}
