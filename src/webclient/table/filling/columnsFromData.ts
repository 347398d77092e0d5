/** What neither a column's definition nor the page says of it: the data that feed it know that, too. */
import { entryOf } from '../../data/catalogue/keyedLists';
import { unknownName } from '../commands/columnData';
import { NFM_GraphTrend } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { hasComparedPeriods } from '../queries/comparedPeriods';
import { dataFor, feedingCell, type ValueCell } from '../queries/dataRequests';
import { isIndicator } from '../queries/valuedColumns';

/** Whoever writes values, sums, heads or charts then finds it in the column. */
export function completeColumns(table: cJovrelTable): void {
  for (const column of columnsOf(table).filter(isIndicator)) {
    if (column.bUseOriginalFormat && column.nKey > 0) takeLook(table, column);
    const cell = column.nOriginalId === -1 && column.TempPK === -1 ? feedingCell(table, column) : undefined;
    if (cell) takeRequest(column, cell);
    // Together with others, it would show their part of the data. People may have chosen in a filter that it follows.
    if (column.nOriginalId === -1) column.bMustFillAlone ||= column.sFilter !== '';
  }
}

/** The name and the format of its indicator. The definition goes on without them, as the indicator may get others. */
function takeLook(table: cJovrelTable, column: cJovrelTableColumn): void {
  const { nKey, indicatorName, indicatorFormat } = column;
  const { aIndKeys, aIndNames, aIndFormats } = dataFor(table, column) ?? {};
  column.indicatorName = indicatorName || (entryOf(nKey, aIndKeys, aIndNames) ?? '');
  column.indicatorFormat = indicatorFormat || (entryOf(nKey, aIndKeys, aIndFormats) ?? '');
  const isStandIn = column.sName === unknownName(nKey); // it was chosen before its data came
  if (isStandIn && column.indicatorName) {
    Object.assign(column, { sName: column.indicatorName, sFormat: column.indicatorFormat });
  }
  if (!column.sName) column.sName = column.indicatorLook.sName = column.indicatorName;
  if (!column.sFormat) column.sFormat = column.indicatorLook.sFormat = column.indicatorFormat;
}

/** What its value cell asks for. The own period comes last where there are others, which the column is set against. */
function takeRequest(column: cJovrelTableColumn, cell: ValueCell): void {
  const isCompared = hasComparedPeriods(column);
  column.TempPK = Number(cell.PeriodKey);
  column.TempFI ||= isCompared ? cell.FinalDate : cell.InitialDate;
  column.TempFF ||= cell.FinalDate;
  column.indicatorCubeKey ||= Number(cell.nCube);
  column.is_divisor ||= cell.is_divisor;
  if (!isCompared || column.TempCompAllPeriods) return;
  const countsOwn = column.nMask === NFM_GraphTrend && column.bUseTrendCurrentPeriod;
  const all = new Set([cell.InitialDate, ...keysIn(cell.AllPeriods)]);
  const compared = [...all].filter((date) => countsOwn || date !== cell.FinalDate);
  const TempCompFI = compared.at(0) ?? '';
  const TempCompFF = compared.at(-1) ?? TempCompFI;
  Object.assign(column, { TempCompFI, TempCompFF, TempCompAllPeriods: compared.join() });
}
