import { GetElementWithId } from '../../common/elements';
import { descriptionMarkup } from '../../common/markup';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { containerId, paintedColumnId, tableIds } from '../painting/paintedIds';

export const renamedColumn = {
  /** Writes the column's name into its painted headers, in front of the images that they hold. */
  _SetHTMLColName(this: cJovrelTable, column: cJovrelTableColumn): void {
    const cellOfColumn = `[thcolid="${CSS.escape(paintedColumnId(column.nId))}"]`;
    const fixedHeader = `jovrelTable_${containerId(this)}_headerTable`;
    for (const id of [tableIds(this).table, tableIds(this, '_FreezeDims').table, fixedHeader]) {
      const cell = GetElementWithId(id)?.querySelector(cellOfColumn);
      if (!cell) continue;
      const nodes = Array.from(cell.childNodes);
      const image = nodes.findIndex((node) => node instanceof HTMLImageElement);
      cell.innerHTML = descriptionMarkup(column._getName(false));
      if (image >= 0) cell.append(' ', ...nodes.slice(image));
    }
  },
};
