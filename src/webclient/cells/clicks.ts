import { pageWith, type StagePage } from '../../page';
import { GetElementWithId } from '../common/elements';
import type { cCellFill } from './declaration/cell';

/** 0: the cell stands in the list of values from cubes; 1: in the list of calculated ones. */
type CellList = 0 | 1;

/** Lets the element answer to clicks. Other components do so by themselves. */
export function setEvtCellFill(indexCell: number, cell: cCellFill, list: CellList): void {
  cell.bEventSet = true;
  const element = /^(?:CELL|GAU)/.test(cell.sId) ? GetElementWithId(cell.sId) : null;
  if (!element) return;
  element.style.cursor = 'pointer';
  element.addEventListener('click', (event) => {
    pageWith<StagePage>(window, 'clickCellFill')?.clickCellFill?.(event, indexCell, list);
  });
}
