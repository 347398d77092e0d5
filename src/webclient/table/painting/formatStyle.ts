import type { cBIFLXCell } from '../grid/cell';
import type { cJovrelTable } from '../model/table';
import { picturePath } from './preparation';

/** One of the grid's format cells as a style text, not escaped: what cells need not say again. */
export function formatStyle(table: cJovrelTable, format: cBIFLXCell, isHeader = false): string {
  return format._get_Style(false, isHeader, picturePath(table), true, '', true, '', '', table.opacity);
}
