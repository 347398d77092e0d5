/** A component leaves its slide show, and stands on the dashboard itself from then on. */
import { FT_CHART, FT_CHARTCELL } from '../../../common/components/componentTypes';
import { updateSizePositionInMD } from '../committing/metadata';
import { typeIn } from '../components';

/** In milliseconds. */
const MOVING_TIME = 350;

export function setCompInWorkArea(
  left: number,
  top: number,
  width: number,
  height: number,
  componentId: string,
  changesSize?: boolean,
): void {
  updateSizePositionInMD(left, top, width, height, componentId, changesSize);
  moveCompToWorkArea(left, top, width, height, componentId);
}

/** It keeps its height and how far down it is. */
export function moveCompToWorkArea(
  left: number,
  _top: number,
  width: number,
  _height: number,
  componentId: string,
): void {
  const element = document.getElementById(componentId);
  if (!element) return;
  delete element.dataset.slide;
  delete element.dataset.activeslide;
  element.style.visibility = '';
  const before = getComputedStyle(element);
  const from = { left: before.left, width: before.width };
  Object.assign(element.style, { left: `${left}px`, width: `${width}px` });
  element.animate([from, { left: `${left}px`, width: `${width}px` }], { duration: MOVING_TIME, easing: 'ease-in-out' });
  const isChart = typeIn(componentId) === FT_CHART || typeIn(componentId) === FT_CHARTCELL;
  const [drawing] = element.children;
  if (isChart && drawing instanceof HTMLElement) drawing.style.width = `${width}px`; // the chart follows by itself
}
