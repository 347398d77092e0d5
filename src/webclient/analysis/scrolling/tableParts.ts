/** The parts of the painted table. The two layouts of the page give them different ids. */
import { GetElementWithId } from '../../common/elements';

/** What holds the table. */
export function tableBox(): HTMLElement | null {
  return GetElementWithId('DTDN0') ?? GetElementWithId('TDN0');
}

/** The copy of the first columns, which lies over the table while that is scrolled sideways. */
export function frozenBox(): HTMLElement | null {
  const box = tableBox();
  return box && GetElementWithId(`${box.id}_FreezeDims`);
}

export function tableBoxes(): HTMLElement[] {
  return [tableBox(), frozenBox()].filter((box) => box !== null);
}

/** What scrolls both ways in the single-page layout; none in the classic one. */
export function scrollingArea(): HTMLElement | null {
  return GetElementWithId('divNewEASLay');
}
