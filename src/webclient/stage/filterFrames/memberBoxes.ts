/*
 * Clears the ticks of one filter's list, finding its boxes by ids that count from 1 up to the
 * number written in the page.
 */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../lifeCycle/thisStage';

/** Unticks the members in the list of a dimension filter. */
export function setDataDivInfo(filter: number, isList: boolean): void {
  // A missing or unreadable count becomes 0, so nothing is touched.
  const count = Number(GetElementWithId(`DIM${filter}_count`)?.textContent) || 0;
  for (let member = 1; member <= count; member++) {
    const box = GetElementWithId(`Data${filter}_${member}`);
    if (box instanceof HTMLInputElement) box.checked = false;
    const picture = isList && GetElementWithId(`IData${filter}_${member}`);
    if (picture instanceof HTMLImageElement) picture.src = `${page.jsDir}images/unchecked.png`;
  }
}
