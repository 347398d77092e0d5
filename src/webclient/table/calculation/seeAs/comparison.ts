/*
 * Replaces the values of a column by their change since an earlier period, as a number,
 * percentage, bar, pie or arrow. One pass over the cells blanks them and collects a record for
 * each that can be compared; a second stores the numbers that sorting and charts read; the last
 * writes the text or image. Drawing has to come after collecting, because where a bar starts
 * depends on all changes of the column. Cells without a comparison stay blank.
 */
import { escapeMarkup } from '../../../common/markup';
import { numberFormatter } from '../../../common/masks/formatNumber';
import type { cBIFLXCell } from '../../grid/cell';
import { isEmptyCell, storedNumber } from '../../grid/readingCells';
import { NFT_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { alarmValue } from './alarmValues';
import { barAlignment, barMarkup, sidesWith } from './bars';
import { cellsOf, maskIn } from './columnCells';
import { IMAGE_HEIGHT, imageMarkup } from './images';

/** Every period at once: there is none before. */
const ALL_PERIODS = -99;

/** How a change is shown (`nTypeVar`); anything else is an arrow. */
const BAR = 1;
const PIE = 2;
const NUMBER = 3;
const PERCENTAGE = 4;

interface Change {
  cell: cBIFLXCell;
  value: number;
  earlier: number;
  difference: number;
  /**
   * Depends on which direction is good for the column, so a rise can be bad; false when nothing
   * changed.
   */
  isBad: boolean;
  /** The size of the difference, as a part of the earlier value. */
  share: number;
  mask: string;
}

export const comparison = {
  /** Shows how each value has changed since an earlier period. Charts draw the difference. */
  _SeeAsComparative(this: cJovrelTable, column: cJovrelTableColumn): void {
    // A column key of -1 leaves the choice to the table.
    const periodKey = column.nPeriodKey === -1 ? this.nPeriodKey : column.nPeriodKey;
    const isLowGood = isLowBetter(column);
    const changes: Change[] = [];
    for (const { row, cell } of cellsOf(this, column)) {
      const earlier = earlierValue(cell, periodKey);
      cell.Text = '';
      cell.MaskValueToChart = 0;
      if (earlier === undefined) cell.MaskValue = 0;
      else changes.push(changeOf(cell, earlier, isLowGood, maskIn(this, column, row)));
    }
    for (const { cell, earlier, difference } of changes) {
      // Sorting by subtotals subtracts MaskValue from the stored number for this mask, so the
      // earlier value kept here makes it sort by the change.
      if (periodKey !== ALL_PERIODS) cell.MaskValue = earlier;
      cell.MaskValueToChart = difference;
      cell.bMaskValue = false;
    }
    showChanges(this, column, changes);
  },
};

function isLowBetter({ nType, decrement, bTargetDesc }: cJovrelTableColumn): boolean {
  return nType === NFT_Indicator ? decrement : bTargetDesc;
}

/** In the first of the cell's periods. Where nothing is known, then or now, nothing has changed. */
function earlierValue(cell: cBIFLXCell, periodKey: number): number | undefined {
  // An earlier value of 0 makes the difference the whole value.
  if (periodKey === ALL_PERIODS) return isEmptyCell(cell) ? undefined : 0;
  const [period] = cell.aTrendDates.values();
  // An empty earlier value beside a filled cell becomes 0, so the value counts as new.
  return !period || (period.Value === '' && isEmptyCell(cell)) ? undefined : Number(period.Value);
}

function changeOf(cell: cBIFLXCell, earlier: number, isLowGood: boolean, mask: string): Change {
  const value = storedNumber(cell);
  const difference = withoutNoise(value - earlier);
  // Nothing can be divided by an earlier 0, so any change from it counts as 100 percent: 0 to 90
  // gives 1. The share has no sign; isBad carries the direction.
  const share = earlier === 0 ? Number(difference !== 0) : Math.abs(difference / earlier);
  return { cell, value, earlier, difference, isBad: isLowGood ? difference > 0 : difference < 0, share, mask };
}

/** Decimal numbers that are equal to a person may leave a rest. */
function withoutNoise(difference: number): number {
  // Without this, a rest such as 0.1 + 0.2 - 0.3 would count as a rise and get a coloured arrow
  // instead of the equal one.
  return Math.abs(difference) < 1e-8 ? 0 : difference;
}

function showChanges(table: cJovrelTable, column: cJovrelTableColumn, changes: readonly Change[]): void {
  const differenceText = ({ mask, difference }: Change) => numberFormatter(mask)(difference);
  const formatShare = numberFormatter(table.PorcFormat);
  // The minus means worse, not smaller: where low is good, 100 to 120 reads as -20 percent.
  const shareText = ({ isBad, share }: Change) => (isBad ? '-' : '') + formatShare(share);
  const inWords = (change: Change) => `${differenceText(change)} (${shareText(change)})`;
  switch (column.nTypeVar) {
    case NUMBER:
      for (const change of changes) change.cell.Text = escapeMarkup(differenceText(change));
      return;
    case PERCENTAGE:
      for (const change of changes) change.cell.Text = escapeMarkup(shareText(change));
      return;
    case BAR:
      showBars(table, column, changes, inWords);
      return;
    case PIE:
      // A bad change too small for a quarter gets the unchanged pie, so its title must not put a
      // minus before the share.
      showImages(table, changes, pie, (change) =>
        inWords(pie(change) === UNCHANGED ? { ...change, isBad: false } : change),
      );
      return;
    default:
      showImages(table, changes, (change) => arrow(column, change), differenceText);
  }
}

function showImages(
  { JovrelImages }: cJovrelTable,
  changes: readonly Change[],
  imageOf: (change: Change) => string,
  inWords: (change: Change) => string,
): void {
  for (const change of changes) {
    const source = `${JovrelImages}${imageOf(change)}.png`;
    change.cell.Text = imageMarkup({ source, title: inWords(change), height: IMAGE_HEIGHT });
    change.cell.Alignment = 1;
  }
}

/** Hollow when the value is on the wrong side of its target; blue when there was nothing before. */
function arrow(column: cJovrelTableColumn, { cell, value, earlier, difference, isBad }: Change) {
  // Comes first, so an earlier 0 gives blue even if the value is still 0.
  if (earlier === 0) return 'blueup';
  if (difference === 0) return 'equal';
  // A cell without the target alarm is measured against 0. Reaching the target exactly is no miss;
  // 80 against 100 is one where high is good.
  const aboveTarget = withoutNoise(value - Number(alarmValue(cell, column.target_alarm_key) ?? 0));
  const misses = isLowBetter(column) ? aboveTarget > 0 : aboveTarget < 0;
  return `${isBad ? 'red' : 'green'}${difference > 0 ? 'up' : 'down'}${misses ? 'hol' : ''}`;
}

const UNCHANGED = 'Zeropercent';

/** In quarters, upwards. */
function pie({ isBad, share }: Change): string {
  // Rounding to whole percents first keeps 25.3 in the first quarter, while 26 already fills two.
  // Anything above 100 percent stays at four, and less than half a percent gives none.
  const quarters = Math.min(4, Math.ceil(Math.round(share * 100) / 25));
  return quarters === 0 ? UNCHANGED : `${isBad ? 'red' : 'green'}${quarters * 25}percent`;
}

function showBars(
  { JovrelImages }: cJovrelTable,
  column: cJovrelTableColumn,
  changes: readonly Change[],
  inWords: (change: Change) => string,
): void {
  // The sides must be settled over all changes before the first bar is drawn: one bad change among
  // good ones moves every bar to the middle.
  for (const { isBad } of changes) column.iCompAling = sidesWith(column.iCompAling, isBad);
  const empty = `${JovrelImages}transparent.gif`;
  const badMargin = isLowBetter(column) ? 1 : 2;
  for (const change of changes) {
    const { cell, isBad, share } = change;
    const images = { bar: `${JovrelImages}progress_${isBad ? 'red' : 'green'}.gif`, rest: empty, otherSide: empty };
    // The allowance widens bars of 1 to 3 percent by 2. The margin matters only while all bars are
    // bad: at 30 percent it leaves 68 free, or 69 where low is good.
    const bar = { isBad, percent: share * 100, allowance: 2, title: inWords(change), badMargin, images };
    cell.Text = barMarkup(bar, column.iCompAling);
    cell.Alignment = barAlignment(column.iCompAling);
  }
}
