/** Settings of a column that a single field asks for: how its values are written, and how wide it is at least. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/menus/settings';
import '../../common/texts/table';
import { columnSetting } from '../../data/stageState/tableSettings';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import { menuTarget } from '../menuTarget';
import { clientPage, isLoading, openDialog, sendCommand } from './openDialog';

type FormatKept = readonly [tableId: string, column: ColumnId];

export function EditColFormat(column: ColumnId): void {
  if (isLoading()) return;
  const { tableId, id } = menuTarget();
  const format = formatOf(tableId, column);
  if (format === undefined) return;
  const label = page.ML[78];
  const kept: FormatKept = [isAnalysis() ? '' : tableId, id];
  openDialog({
    address: clientPage('ask_data.php?_child=:child:'),
    size: [400, 180],
    given: [label, window, label, 'INP', format.replaceAll(',', '_XWSCOMA_'), 'alfaEmpty', '', 'format.gif'],
    kept,
    onAnswer: SetEditColFormatModalValues,
  });
}

export function SetEditColFormatModalValues(answer: string | null | undefined, kept: FormatKept): void {
  const [tableId, column] = kept;
  const format = formatOf(tableId, column);
  if (answer === undefined || answer === null || format === undefined || answer === format) return;
  sendCommand(kept, 'SetColFormat', `${column}_XWSep_${answer}`);
}

/** None for a column that the analysis doesn't have. */
function formatOf(tableId: string, column: ColumnId): string | undefined {
  if (isAnalysis()) return analysisTable()?.aColumns[column]?.sFormat;
  return String(columnSetting(tableId, column, 'format') ?? '');
}

export function SetColMinWidth(): void {
  const { ML, jsDir } = page;
  const { tableId, id } = menuTarget();
  const width = Number.parseInt(String(columnSetting(tableId, id, 'minWidth')), 10) || 0;
  openDialog({
    address: `${jsDir}ask_data.php`,
    size: [400, 150],
    given: [`${ML[276]}->${ML[850]}`, window, `${ML[592]} (px)`, 'INP', String(width), 'num'],
    kept: [id] as const,
    onAnswer: SetColMinWidthModalValues,
  });
}

/** In pixels. */
export function SetColMinWidthModalValues(answer: string | null | undefined, kept: readonly [column: ColumnId]): void {
  if (answer === undefined || answer === null) return;
  const width = Math.max(0, Number.parseInt(answer, 10) || 0);
  sendCommand(kept, 'SetColMinWidth', `${kept[0]},${width}`);
}
