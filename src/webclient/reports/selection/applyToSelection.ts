/** What is chosen in the menu of one element goes to all that are selected with it. */
import type { ElementNode } from '../../../surroundings/reportLayout/elements/reportElement';
import { ALIGNMENTS, SAME_SIZES } from '../../designer/layout/aligning/alignments';
import type { Box } from '../../designer/layout/committing/boxes';
import { isText, type LookValue, setLook } from './lookProperties';
import { type SelectedElement, selectedElements } from './selectedElements';

const ARRANGEMENTS: typeof ALIGNMENTS = { ...ALIGNMENTS, ...SAME_SIZES };
/** These work out a place, from whole pixels. The others take over what the first element has, as it is. */
const WORKED_OUT = ['alignm_vert', 'alignm_right', 'alignm_hor', 'alignm_down'];

const SIDES = { left: 'Rep_left', top: 'Rep_top', width: 'Rep_width', height: 'Rep_height' } as const;

/** Reaches whatever can take it. Alignments and equal sizes have no value: they follow the element selected first. */
export function SetOptionMultiple(value: LookValue | null, option: string): void {
  if (option in ARRANGEMENTS) arrange(selectedElements(), option);
  else if (value === null) return;
  else if (option === 'SHOWHIDE') for (const { element } of selectedElements()) showUnless(Boolean(value), element);
  else setLookOf(selectedElements(), value, option);
}

export function setLookOf(selected: readonly SelectedElement[], value: LookValue, option: string): void {
  for (const { element } of selected) if (isText(element)) setLook(element, option, value);
}

/** Updating turns it over and draws it. */
function showUnless(wasShown: boolean, element: SelectedElement['element']): void {
  element.element.Rep_visible = wasShown;
  element.UpdateVisible();
}

function arrange([first, ...others]: readonly SelectedElement[], option: string): void {
  const arrangement = ARRANGEMENTS[option];
  if (!first || !arrangement) return;
  const read = WORKED_OUT.includes(option) ? wholeBox : boxOf;
  const main = read(first.element.element);
  for (const { element, frame } of others) {
    place(element.element, arrangement(main, read(element.element)));
    frame.setDivBackPos();
  }
}

function place(node: ElementNode, changed: Partial<Box>): void {
  for (const [side, property] of Object.entries(SIDES) as [keyof Box, (typeof SIDES)[keyof Box]][]) {
    const length = changed[side];
    if (length === undefined) continue;
    node[property] = length;
    node.style[side] = `${length}px`;
  }
}

function boxOf({ Rep_left, Rep_top, Rep_width, Rep_height }: ElementNode): Box {
  return { left: Rep_left, top: Rep_top, width: Rep_width, height: Rep_height };
}

function wholeBox(node: ElementNode): Box {
  const { left, top, width, height } = boxOf(node);
  const [x = 0, y = 0, across = 0, down = 0] = [left, top, width, height].map((length) =>
    Number.parseInt(`${length}`, 10),
  );
  return { left: x, top: y, width: across, height: down };
}
