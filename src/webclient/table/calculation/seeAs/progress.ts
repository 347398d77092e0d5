/** Progress bars in the cells of a column. */
import { escapeMarkup } from '../../../common/markup';
import { numberFormatter } from '../../../common/masks/formatNumber';
import { storedNumber } from '../../grid/readingCells';
import { NFColTotal, NFT_Calculated, NFT_Edit } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { detailLevel } from '../../model/table/columns';
import { countsAsShown } from '../totals/groupTotals';
import { type Bar, barAlignment, barMarkup, sidesWith } from './bars';
import { type ColumnCell, cellsOf, show } from './columnCells';
import { imageMarkup } from './images';

export const progress = {
  /** Shows each detail as a bar: how far it is on the way to the highest value, or a negative one to the lowest. */
  _SeeAsAdvance(this: cJovrelTable, column: cJovrelTableColumn): void {
    // Rows left out here keep their text and do not stretch the scale either, since the highest
    // and lowest values are later taken from these cells only.
    const cells = cellsOf(this, column).filter(({ row }) => countsAsShown(row) && !isWorkedOut(this, row.nRowId));
    if (this.sPivotDates !== '' && column.sPivotKey.includes(NFColTotal)) {
      hideProgress(this, cells);
      return;
    }
    // This comes before the bars because at detail level 0 such a row can be among the details,
    // and then its bar must replace the text written here.
    for (const { row, cell } of cells) if (row.bOthers) show(cell, storedNumber(cell), cell.Text); // no bar, but it counts
    showProgress(this, column, detailsOf(this, column, cells));
  },
};

/**
 * Only tables with bIndRows have a type for each row; elsewhere, or for an unknown row id, no row
 * is left out.
 */
function isWorkedOut({ bIndRows, aRows }: cJovrelTable, rowId: number): boolean {
  const type = bIndRows ? aRows[rowId]?.nType : undefined;
  return type === NFT_Calculated || type === NFT_Edit;
}

/** The total of several periods is no progress. */
function hideProgress({ JovrelImages }: cJovrelTable, cells: readonly ColumnCell[]): void {
  const image = imageMarkup({ source: `${JovrelImages}transparent.gif`, title: '0 (0%)' });
  for (const { cell } of cells) {
    show(cell, 0, image);
    cell.Alignment = 1;
  }
}

/** A table without dimensions has one row; a share of the total says nothing there. */
function detailsOf(table: cJovrelTable, { sFormula }: cJovrelTableColumn, cells: readonly ColumnCell[]): ColumnCell[] {
  // With bIndRows only rows of level 0 get bars. The formula matters at level 0 alone, where it
  // leaves just the rows with bOthers.
  const level = table.bIndRows ? 0 : detailLevel(table);
  const isShareOfTotal = level === 0 && sFormula.includes(')(+) ');
  return cells.filter(({ row }) => row.nLevel === level && (!isShareOfTotal || row.bOthers));
}

function showProgress(table: cJovrelTable, column: cJovrelTableColumn, details: readonly ColumnCell[]): void {
  const format = numberFormatter(column.sFormat);
  const formatShare = numberFormatter(table.PorcFormat);
  const values = details.map(({ cell }) => storedNumber(cell));
  const isFraction = column.bVCNoTotalFromMaxValue;
  // Starting from 0 keeps the highest value from being negative and the lowest from being
  // positive. A value other than 0 is thus divided by a number of its own sign that is not 0, and
  // a share is never negative: -20 with a lowest of -40 gives 0.5. That is why the minus sign is
  // added to the text by hand.
  const highest = isFraction ? 1 : values.reduce((most, value) => Math.max(most, value), 0);
  const lowest = isFraction ? -1 : values.reduce((least, value) => Math.min(least, value), 0);
  // All values must be looked at before the first bar is written: in a column with 40 and -20 the
  // bar of 40 already has to leave half the cell to the negative side.
  for (const value of values) column.iCompAling = sidesWith(column.iCompAling, value < 0);
  const images = { good: imagesOf(table, column, false), bad: imagesOf(table, column, true) };
  for (const { cell } of details) {
    const value = storedNumber(cell);
    const isBad = value < 0;
    const share = value === 0 ? 0 : value / (isBad ? lowest : highest);
    const shareText = (isBad ? '-' : '') + formatShare(share);
    // The percentage is not capped here; 1.5 on the fixed scale from -1 to 1 is passed on as 150.
    const bar: Bar = {
      isBad,
      percent: share * 100,
      allowance: table.bEAS ? 0 : 4,
      title: `${format(value)} (${shareText})`,
      images: isBad ? images.bad : images.good,
    };
    const text = barMarkup(bar, column.iCompAling);
    show(cell, value, column.bShowAdvanceValue ? withText(text, shareText) : text);
    cell.Alignment = column.bShowAdvanceValue ? 1 : barAlignment(column.iCompAling);
  }
}

/** The images that the server names for the column, or else the client's own. */
function imagesOf(table: cJovrelTable, column: cJovrelTableColumn, isBad: boolean): Bar['images'] {
  const { JovrelImages, RepImages } = table;
  const imageOr = (named: string, own: string) => (named ? RepImages + named : JovrelImages + own);
  // Without bShowBackAdvanceColor the named backgrounds are ignored, and the empty name leads to
  // the transparent image.
  const background = (named: string) => imageOr(column.bShowBackAdvanceColor ? named : '', 'transparent.gif');
  const good = background(column.urlImgAdvanceBack);
  const bad = background(column.urlImgAdvanceBackNeg);
  // The backgrounds belong to the sides, not to the bar: the rest of a negative bar has the
  // negative one and the side opposite has the positive one, and the other way round for a
  // positive bar.
  return isBad
    ? { bar: imageOr(column.urlImgAdvanceNeg, 'progress_red.gif'), rest: bad, otherSide: good }
    : { bar: imageOr(column.urlImgAdvance, 'progress_green.gif'), rest: good, otherSide: bad };
}

function withText(bar: string, text: string): string {
  // Only the text is escaped, since the bar is markup already.
  return `${bar}<b class="overBar">${escapeMarkup(text)}</b>`;
}
