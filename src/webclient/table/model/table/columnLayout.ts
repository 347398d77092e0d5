import { GetElementWithId } from '../../../common/elements';
import { sameKey } from '../../../common/values/sameKey';
import { containerId } from '../../painting/paintedIds';
import { NFT_Dimension } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';
import { columnsOf } from './columns';

/** Which columns show besides those that are visible by themselves, and how wide a single one is. */
export const columnLayout = {
  /** Measures a column by its texts alone, and gives the table room for it. */
  _calcColWidth(this: cJovrelTable, column: cJovrelTableColumn, widensTable = true): void {
    column.ColMinWidth = 0;
    this._setColWidth(column);
    const box = widensTable ? GetElementWithId(containerId(this)) : null;
    if (!box) return;
    this.nTableWidth = Math.max(this.nTableWidth, Number.parseInt(box.style.width, 10) || 0);
    if (this.bAdjustTable) box.style.width = `${this.nTableWidth}px`;
  },

  /**
   * Of the columns that the user switches between, shows the chosen one with its pivot clones; without a choice the first.
   */
  _ExecShowHideCols(this: cJovrelTable): void {
    const group = this.sShowHideCols.trim();
    if (!group) return;
    const ids = group.split('_');
    const columns = columnsOf(this).filter(
      (column) => !column._IsDimensionDesc(true) && ids.includes(String(column._getOriginalId())),
    );
    if (!this.aColumns[this.nShowHideCons]) this.nShowHideCons = 0;
    const chosen = this.nShowHideCons || columns[0]?._getOriginalId();
    for (const column of columns) {
      column.bVisible = sameKey(column._getOriginalId(), chosen);
      if (column.bVisible && column.ColWidth === 0) column.ColWidth = column.ColMinWidth;
    }
  },

  /** A table that is shown as a tooltip leaves out its first dimension: what it is the tooltip of says that. */
  _setAsTooltip(this: cJovrelTable): void {
    if (!(this.bShowAsTooltip || this.bShowAsTooltipForMap) || this._countDimensions() <= 1) return;
    const dimension = columnsOf(this).find(({ nType }) => nType === NFT_Dimension);
    if (dimension) dimension.bVisible = false;
  },
};
