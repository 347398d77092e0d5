import { doAtOnce, type Slices } from '../../common/doInSlices';
import { placeTable } from '../body/placement';
import { paintingBodyRows } from '../body/rowMarkup';
import { isDivided } from '../calculation/divisor';
import type { cJovrelTable } from '../model/table';
import { showChosenRows } from '../rowActions/chosenRows';
import { showsCards } from './cards/cards';
import { paintHeader } from './header/headerRows';
import { preparePainting } from './preparation';
import { measureTable } from './tableWidth';
import { measuringColumns } from './widths/columnWidths';

export const paintTable = {
  /** Turns the filled and recalculated grid into the table on the page. */
  _paintTable(this: cJovrelTable): void {
    doAtOnce(paintingTable(this));
  },
};

export function* paintingTable(table: cJovrelTable): Slices {
  table.bPainted = true;
  const isAsked = table.Visible || table.sDimsChange !== '' || table.sIndsChange !== '';
  const feedsOthers = table.sMAP_ID !== '' || table.bChart;
  if ((isAsked || feedsOthers) && !isDivided(table)) table._refresh(); // sent rows that nobody has calculated
  table.filled.bApplyVisibility = false;
  if (!isAsked) return;
  if (showsCards(table)) {
    table._paintTableVC();
    return;
  }
  yield* measuringColumns(table);
  table._paintCSSTable();
  table._paintDivFilter();
  const margin = measureTable(table);
  yield;
  const painting = preparePainting(table, margin);
  if (table.bShowHeaders || table.bEAS) paintHeader(painting);
  yield* paintingBodyRows(painting);
  yield;
  placeTable(painting);
  showChosenRows(table);
}
