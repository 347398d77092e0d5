import { paintBodyRows } from '../body/bodyRows';
import { placeTable } from '../body/placement';
import type { cJovrelTable } from '../model/table';
import { showChosenRows } from '../rowActions/chosenRows';
import { showsCards } from './cards/cards';
import { paintHeader } from './header/headerRows';
import { measureTable } from './measurement';
import { preparePainting } from './preparation';

export const paintTable = {
  /**
   * Turns the filled and recalculated grid into the table on the page. `isFirst` off repaints after a change on this
   * page, which has measured the new columns already.
   */
  _paintTable(this: cJovrelTable, isFirst = true): void {
    this.bPainted = true;
    const isAsked = this.Visible || this.sDimsChange !== '' || this.sIndsChange !== '';
    const feedsOthers = this.sMAP_ID !== '' || this.bChart;
    if (isAsked ? isFirst || showsCards(this) : feedsOthers) divideValues(this);
    this.bApplyVisibility = false;
    if (!isAsked) return;
    if (showsCards(this)) {
      this._paintTableVC();
      return;
    }
    const painting = preparePainting(this, measureTable(this, isFirst));
    if (this.bShowHeaders || this.bEAS) paintHeader(painting);
    paintBodyRows(painting);
    placeTable(painting);
    showChosenRows(this);
  },
};

/** Which rows show was settled by the undivided values, as are the subtotals and the row of others. */
function divideValues(table: cJovrelTable): void {
  if (table.nDivisor === 0 || table.nDivisor === 1) return;
  table.bApplyVisibility = table.bHaveColVisibility;
  table._applyDivisor();
  table._refresh();
}
