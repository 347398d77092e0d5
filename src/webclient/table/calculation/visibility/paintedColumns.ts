/** Columns hidden and shown in a table that is painted already. */
import { type AnalysisPage, pageWith } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import { completeTable } from '../../body/longTables/longTables';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsById, showsHiddenColumns } from '../../model/table/columns';
import { containerId, paintedColumnId, paintedId, partId, tableIds } from '../../painting/paintedIds';

export const paintedColumns = {
  _hideColumn(this: cJovrelTable, column: cJovrelTableColumn): void {
    if (showsHiddenColumns(this)) return;
    const width = widthOf(this, column);
    show(this, column, false);
    widen(this, -width);
  },

  /**
   * Shows a column, or all, as far as they are visible now. One that was hidden when the table was painted is missing:
   * then the table has to be painted again, which the answer says.
   */
  _showColumns(this: cJovrelTable, column?: cJovrelTableColumn): boolean {
    const shown = (column ? [column] : columnsById(this)).filter((one) => one._Visible(showsHiddenColumns(this)));
    const missing = shown.find((one) => parts(this, one, 'col').length === 0);
    if (missing) this._calcColWidth(missing);
    const hidden = shown.filter((one) => parts(this, one, 'col').some(({ style }) => style.display === 'none'));
    for (const one of hidden) show(this, one, true);
    widen(
      this,
      hidden.reduce((width, one) => width + widthOf(this, one), 0),
    );
    if (this.bEAS && !missing) pageWith<AnalysisPage>(window, 'window_resize')?.window_resize();
    return missing !== undefined;
  },
};

/** The name of the head that stays in view while the table scrolls. */
function headerName(table: cJovrelTable): string {
  return paintedId(table) || 'TDN0';
}

/** The table and the copy of its first columns, each with its head that stays in view. */
function paintedTables(table: cJovrelTable): HTMLElement[] {
  const ids = ['', '_FreezeDims'].flatMap((copy) => [
    tableIds(table, copy).table,
    `T${partId(table)}${copy}`, // where head and body are tables of their own
    `jovrelTable_${headerName(table)}${copy}_headerTable`,
  ]);
  return ids.flatMap((id) => completeTable(id) ?? []);
}

/** What stands for a column in the table: its `col` and its cells, with those for its keys. */
function parts(table: cJovrelTable, { nId }: cJovrelTableColumn, tag = ''): HTMLElement[] {
  const id = CSS.escape(paintedColumnId(nId));
  const selector = `${tag}[colid="${id}"], ${tag}[colid="CK_${id}"]`;
  return paintedTables(table).flatMap((painted) => [...painted.querySelectorAll<HTMLElement>(selector)]);
}

function show(table: cJovrelTable, column: cJovrelTableColumn, isShown: boolean): void {
  for (const part of parts(table, column)) showPart(part, isShown);
}

/** A cell says on its element whether it shows: other scripts find it there. */
export function showPart(part: HTMLElement, isShown: boolean): void {
  const display = part.localName === 'col' ? '' : 'table-cell';
  part.style.display = isShown ? display : 'none';
}

function widthOf(table: cJovrelTable, column: cJovrelTableColumn): number {
  const ofTable = parts(table, column, 'col').filter((part) => part.closest(`#${tableIds(table).table}`));
  return ofTable.reduce((width, part) => width + (Number.parseFloat(part.getAttribute('width') ?? '') || 0), 0);
}

/** The head reaches over that of the table, in pixels. */
const BORDER = 3;

/** Where the component takes the width of its table, it follows; the head that stays in view always does. */
function widen(table: cJovrelTable, by: number): void {
  const name = headerName(table);
  const boxes = table.bAdjustTable ? [containerId(table), `jovrelTable_${name}_mainDiv`] : [];
  for (const box of boxes.flatMap((id) => GetElementWithId(id) ?? [])) {
    const width = Number.parseFloat(box.style.width) + by;
    if (width > 0) box.style.width = `${width}px`;
  }
  const header = GetElementWithId(`jovrelTable_${name}_headerTable`);
  const painted = GetElementWithId(tableIds(table).table);
  if (!header || !painted) return;
  const width = Number.parseFloat(header.style.width) || painted.offsetWidth;
  header.style.width = `${by < 0 && width > -by ? width + by + BORDER : painted.offsetWidth}px`;
}
