/** What is chosen in the menu of one element goes to all that are selected with it. */
import type { ElementNode } from '../../../surroundings/reportLayout/elements/reportElement';
import { ALIGNMENTS, SAME_SIZES } from '../../designer/layout/aligning/alignments';
import type { Box } from '../../designer/layout/committing/boxes';
import { isText, type LookValue, setLook } from './looks';
import { type SelectedElement, selectedElements } from './selectedElements';

const ARRANGEMENTS: typeof ALIGNMENTS = { ...ALIGNMENTS, ...SAME_SIZES };

/** Reaches whatever can take it. Alignments and equal sizes have no value: they follow the element selected first. */
export function SetOptionMultiple(value: LookValue | null, option: string): void {
  if (value === null) arrange(selectedElements(), option);
  else if (option === 'SHOWHIDE') for (const { element } of selectedElements()) showAs(!value, element);
  else setLookOf(selectedElements(), value, option);
}

export function setLookOf(selected: readonly SelectedElement[], value: LookValue, option: string): void {
  for (const { element } of selected) if (isText(element)) setLook(element, option, value);
}

function showAs(isShown: boolean, element: SelectedElement['element']): void {
  if (element.element.Rep_visible !== isShown) element.UpdateVisible();
}

function arrange([first, ...others]: readonly SelectedElement[], option: string): void {
  const arrangement = ARRANGEMENTS[option];
  if (!first || !arrangement) return;
  const box = boxOf(first.element.element);
  for (const { element, frame } of others) {
    const { left, top, width, height } = { ...boxOf(element.element), ...arrangement(box, boxOf(element.element)) };
    Object.assign(element.element, { Rep_left: left, Rep_top: top, Rep_width: width, Rep_height: height });
    element.refreshPosition();
    frame.setDivBackPos();
  }
}

function boxOf({ Rep_left, Rep_top, Rep_width, Rep_height }: ElementNode): Box {
  return { left: Rep_left, top: Rep_top, width: Rep_width, height: Rep_height };
}
