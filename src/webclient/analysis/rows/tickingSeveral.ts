/** Ticks all rows of the analysis, none, or some from the first or the last on. The total is never among them. */
import { page } from '../../../page';
import { askForValue } from '../../common/dialogs/askForValue';
import '../../common/texts/table';
import { tableBox, tableBoxes } from '../scrolling/tableParts';
import { boxesIn, isOfTotal, SHBtnApplyFilter } from './tickedRows';

type End = 'CheckFirst' | 'CheckLast';

const ALL = -1;

/** Pages that mean all rows or none say `false` in the place of the end. */
export function CheckCB(count?: number | string, from?: readonly [end?: End] | false): void {
  if (count !== undefined) {
    const rows = boxesIn(tableBox()).filter((box) => !isOfTotal(box));
    const wanted = Number(count) === ALL ? rows.length : Number(count);
    const chosen = (from && from[0] === 'CheckLast' ? rows.reverse() : rows).slice(0, Math.max(0, wanted));
    const ids = new Set(chosen.map(({ id }) => id));
    for (const box of tableBoxes().flatMap(boxesIn)) box.checked = ids.has(box.id);
  }
  SHBtnApplyFilter();
}

/** Asks how many; the text says from which end. */
export function GetDialogValues(text: 490 | 491, end: End): void {
  const label = page.ML[text];
  askForValue({ title: label, label, value: '0', isNumber: true }, (count) => CheckCB(count, [end]));
}
