/** A component leaves its slide show, and stands on the dashboard itself from then on. */
import { FT_CHART, FT_CHARTCELL } from '../../../common/components/componentTypes';
import { elementOf, getFT_Component } from '../../../common/components/designedIds';
import { waitingCommands } from '../../channel/queue';
import { updateSizePositionInMD } from '../committing/metadata';
import { typeIn } from '../components';
import { BETWEEN_IDS } from '../selectionState';

/** In milliseconds. */
const MOVING_TIME = 350;
/** The commands that tell the server where a component is. */
const PLACING = ['Move', 'MoveChart', 'multiselwizaction'];

/** `componentId`: the component's, or that of its element, by which slide shows list it. */
export function setCompInWorkArea(
  left: number,
  top: number,
  width: number,
  height: number,
  componentId: string,
  changesSize?: boolean,
): void {
  const component = getFT_Component(componentId);
  if (hasMovedOn(component)) {
    leaveSlide(elementOf(component));
    return;
  }
  updateSizePositionInMD(left, top, width, height, component, changesSize);
  moveCompToWorkArea(left, top, width, height, component);
}

/** People have moved it again before this answer came, and the server is still to learn where to. */
function hasMovedOn(componentId: string): boolean {
  return waitingCommands().some(
    ([target, option]) => PLACING.includes(option) && target.split(BETWEEN_IDS).includes(componentId),
  );
}

function leaveSlide(element: HTMLElement | null): void {
  if (!element) return;
  delete element.dataset.slide;
  delete element.dataset.activeslide;
  element.style.visibility = '';
}

/** It keeps its height and how far down it is. */
export function moveCompToWorkArea(
  left: number,
  _top: number,
  width: number,
  _height: number,
  componentId: string,
): void {
  const element = elementOf(componentId);
  if (!element) return;
  leaveSlide(element);
  const before = getComputedStyle(element);
  const from = { left: before.left, width: before.width };
  const to = { left: `${left}px`, width: `${width}px` };
  Object.assign(element.style, to);
  // Mostly it is there already, and while it is animated, it doesn't follow the arrow keys.
  if (from.left !== to.left || from.width !== to.width)
    element.animate([from, to], { duration: MOVING_TIME, easing: 'ease-in-out' });
  const isChart = typeIn(componentId) === FT_CHART || typeIn(componentId) === FT_CHARTCELL;
  const [drawing] = element.children;
  if (isChart && drawing instanceof HTMLElement) drawing.style.width = `${width}px`; // the chart follows by itself
}
