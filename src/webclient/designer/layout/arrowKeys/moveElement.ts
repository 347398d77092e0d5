/** The arrow keys move what is selected: on a dashboard by a step of the grid, in a report by a pixel. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { FT_GROUP, FT_SLIDE } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { moveSlider } from '../box/charts';
import { type Box, movedTogether, styleBox } from '../committing/boxes';
import { assignNewValsLine } from '../committing/commit';
import { setNewPosAllComponent } from '../committing/filterParts';
import { updateSizePositionInMD } from '../committing/metadata';
import { typeIn } from '../components';
import { membersOf } from '../containers/members';
import '../grid';
import { isDashboardLayout } from '../mode';
import type { MovingObject } from '../selectionFrame/movingObject';
import { CanMoveResizeComp } from '../selectionFrame/permission';

/** An element of a report, as its editor has it. */
interface ReportElement {
  element: { Rep_left: number; Rep_top: number; Rep_width: number; Rep_height: number };
  refreshPosition(): void;
}

interface Direction {
  start: 'left' | 'top';
  length: 'width' | 'height';
  way: 1 | -1;
}
const DIRECTIONS: Readonly<Record<number, Direction | undefined>> = {
  37: { start: 'left', length: 'width', way: -1 },
  38: { start: 'top', length: 'height', way: -1 },
  39: { start: 'left', length: 'width', way: 1 },
  40: { start: 'top', length: 'height', way: 1 },
};

/** `key` is a key code. On a dashboard everything selected moves, in a report only the element given. */
export function MoveElement(
  element: ReportElement | null | undefined,
  selected: MovingObject | null,
  key: number,
): void {
  const direction = DIRECTIONS[key];
  if (!direction || !selected) return;
  if (isDashboardLayout()) moveSelection(selected, direction);
  else if (element) moveInReport(element, selected, direction);
}

function moveSelection(main: MovingObject, direction: Direction): void {
  const others = Object.values(page.aMovingObject).filter((frame) => !frame?.compHint);
  const moved = [main, ...others].flatMap((frame) => (frame ? move(frame, direction) : []));
  if (moved.length === 0) return;
  const [components, boxes] = movedTogether(moved);
  call(window, { StgParams: [components, 'Move', boxes, 0] });
}

/** Answers with all that has moved: what a group or slide show holds goes along, and comes first. */
function move(frame: MovingObject, direction: Direction): { component: string; box: Box }[] {
  const { divOrig: element, divParent: container } = frame;
  if (!element || !container || !CanMoveResizeComp(element)) return [];
  const distance = distanceOf(styleBox(element), container, direction, page.nRangeMoveResize);
  if (distance === 0) return [];
  const component = getFT_Component(element.id);
  const members = [FT_GROUP, FT_SLIDE].includes(typeIn(component)) ? membersOf(element) : [];
  const moved = members.map((member) => {
    const box = shift(member, direction, distance);
    updateSizePositionInMD(box.left, box.top, box.width, box.height, getFT_Component(member.id));
    return { component: getFT_Component(member.id), box };
  });
  moved.push({ component, box: shift(element, direction, distance) });
  assignNewValsLine(element, true, false);
  frame.setDivBackPos();
  return moved;
}

function shift(element: HTMLElement, { start }: Direction, distance: number): Box {
  element.style[start] = `${styleBox(element)[start] + distance}px`;
  setNewPosAllComponent(element);
  moveSlider(getFT_Component(element.id), element);
  return styleBox(element);
}

function moveInReport(moved: ReportElement, selected: MovingObject, direction: Direction): void {
  const { element } = moved;
  const { Rep_left, Rep_top, Rep_width, Rep_height } = element;
  // Whoever draws the report may keep them as texts.
  const box = { left: Number(Rep_left), top: Number(Rep_top), width: Number(Rep_width), height: Number(Rep_height) };
  const distance = selected.divParent && distanceOf(box, selected.divParent, direction, 1);
  if (!distance) return;
  element[direction.start === 'left' ? 'Rep_left' : 'Rep_top'] = box[direction.start] + distance;
  moved.refreshPosition();
  selected.setDivBackPos();
}

/** Nothing begins before its container, but a last step may lead over the far edge. */
function distanceOf(box: Box, container: HTMLElement, { start, length, way }: Direction, step: number): number {
  if (way < 0) return -Math.min(Math.max(box[start], 0), step);
  const space = length === 'width' ? container.clientWidth : container.clientHeight;
  return box[start] + box[length] < space ? step : 0;
}
