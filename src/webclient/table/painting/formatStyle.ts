import type { cBIFLXCell } from '../grid/cell';
import { cellStyleText, type StyleChoice } from '../grid/styleText';
import type { cJovrelTable } from '../model/table';
import { picturePath } from './paintedIds';

/** One of the table's format cells as a style text, which is not escaped. */
export function formatStyle(table: cJovrelTable, format: cBIFLXCell, choice: StyleChoice = {}): string {
  return cellStyleText(format, { picturePath: picturePath(table), opacity: table.opacity, ...choice });
}
