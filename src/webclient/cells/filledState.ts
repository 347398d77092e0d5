/** Whether the values of the dashboard are shown: what is calculated from them waits for all. */
import { page } from '../../page';
import { componentOf } from '../common/components/componentIds';
import { CalcCellFill } from './calculated/calculateAll';
import { updateInputVariables } from './calculated/variablesField';
import './declaration/declaring';
import { shownCell } from './lookups';

/** Parts of an element don't count: values for other steps of a period control, points of its chart, a comparison. */
const OWN_VALUE = /^CELL(?!.*(?:_paramDate_|Trend|_C))/;

export function isAllCellFilled(): boolean {
  return page.aCells.every((cell) => shownCell(cell).bFilled || !OWN_VALUE.test(cell.sId));
}

/** A filter has changed: the values of these components, or else all, have to be shown anew. */
export function resetCellFilled(components?: readonly string[]): void {
  const following = components && new Set(components.map(componentOf));
  for (const cell of page.aCells) if (!following || following.has(componentOf(cell.sId))) cell.bFilled = false;
}

export function resetCalcCellFilled(): void {
  for (const cell of page.aCalcCells) cell.bFilled = false;
}

/** How many loops are filling cells just now, and whether there is something to calculate behind them. */
let loops = 0;
let isDue = false;

/** Fills several cells. What is calculated from them is worked out once, behind the last. */
export function fillTogether<Result>(fill: () => Result): Result {
  loops++;
  try {
    return fill();
  } finally {
    loops--;
    if (isDue) calculateWhenFilled();
  }
}

/** Brings the calculated values up to date, and what the page posts of them, unless values are still missing. */
export function calculateWhenFilled(): void {
  isDue = loops > 0;
  if (isDue || !isAllCellFilled()) return;
  CalcCellFill();
  updateInputVariables();
}
