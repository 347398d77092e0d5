import { pageWith, type StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import type { cCellFill } from '../declaration/cell';
import type { CellList } from './clickCellFill';

/** The cell that each element shows. One that is declared again keeps its element, which must not answer twice. */
const shownCells = new WeakMap<HTMLElement, [place: number, list: CellList]>();

/** Lets the element answer to clicks and keys. Other components do so by themselves. */
export function setEvtCellFill(indexCell: number, cell: cCellFill, list: CellList): void {
  cell.bEventSet = true;
  const element = /^(?:CELL|GAU)/.test(cell.sId) ? GetElementWithId(cell.sId) : null;
  if (!element) return;
  if (!shownCells.has(element)) {
    element.style.cursor = 'pointer';
    Object.assign(element, { role: 'button', tabIndex: 0 });
    element.addEventListener('click', (event) => click(element, event));
  }
  shownCells.set(element, [indexCell, list]);
}

function click(element: HTMLElement, event: Event): void {
  const cell = shownCells.get(element);
  if (cell) pageWith<StagePage>(window, 'clickCellFill')?.clickCellFill(event, ...cell);
}
