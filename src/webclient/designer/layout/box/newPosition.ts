/** What the pointer has moved or resized takes its new place. */

import { PLACES } from '../../../common/components/componentSettings';
import { FT_DIMENSION, FT_PANEL } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { wholePixels } from '../committing/boxes';
import { settingsOf, typeIn } from '../components';
import { snapSize, snapToGrid } from '../grid';
import { isDashboardLayout } from '../mode';
import { layFrame } from '../selectionFrame/framing';
import type { MovingObject, SelectionFrame } from '../selectionFrame/movingObject';
import { moveSlider } from './charts';
import { setOuterHeight, setOuterWidth } from './outerSize';
import { isHalfGauge, isRound } from './round';
import { tellServer } from './tellServer';

/** A report reads from its elements where they are. */
interface ReportElement extends HTMLElement {
  Rep_left?: number;
  Rep_top?: number;
  Rep_width?: number;
  Rep_height?: number;
}

const CELL = 2;

export const newPosition = {
  /**
   * Where a length is -1, it stays. On a dashboard the rest snaps to the grid, and unless several elements move, which
   * is told at once, the server learns of it.
   */
  setNewPos(
    this: MovingObject,
    left: number,
    top: number,
    width: number,
    height: number,
    another?: ReportElement | null,
    frameOfAnother?: SelectionFrame | null,
    isOneOfSeveral = false,
    movesFrame = true,
  ): void {
    const element: ReportElement | null = another ?? this.element;
    if (!element) return;
    const component = isDashboardLayout() ? getFT_Component(element.id) : '';
    const resizes = width >= 0 || height >= 0;
    const moves = left !== wholePixels(element.style.left) || top !== wholePixels(element.style.top);
    const isChange = isDashboardLayout() && (moves || resizes);
    const size = isRound(component) ? asSquare(element, width, height, isHalfGauge(component)) : { width, height };
    const box = isChange ? onGrid({ left, top, ...size }, component, element) : { left, top, ...size };

    if (box.left >= 0) element.style.left = `${box.left}px`;
    if (box.left >= 0) element.Rep_left = box.left;
    if (box.top >= 0) element.style.top = `${box.top}px`;
    if (box.top >= 0) element.Rep_top = box.top;
    if (box.width >= 0) setOuterWidth(element, box.width);
    if (box.width >= 0) element.Rep_width = box.width;
    if (box.height >= 0) setOuterHeight(element, box.height);
    if (box.height >= 0) element.Rep_height = box.height;
    if (isDashboardLayout()) moveSlider(component, element);
    if (isChange && !isOneOfSeveral) tellServer(this, element, component, box, resizes);
    const frame = frameOfAnother ?? this.divBack;
    if (movesFrame && frame) layFrame(frame, element);
  },
};

export interface NewBox {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

/** The side that was changed decides. Half a gauge is lower than wide, and is made as high again when it is laid out. */
function asSquare(
  { style }: HTMLElement,
  width: number,
  height: number,
  isHalf: boolean,
): { width: number; height: number } {
  const present = wholePixels(style.width);
  const asHigh = isHalf ? Math.round((height * present) / wholePixels(style.height)) : height;
  const side = width === present ? asHigh : width;
  return { width: side, height: side };
}

function onGrid({ left, top, width, height }: NewBox, component: string, { parentElement }: HTMLElement): NewBox {
  const x = left < 0 ? left : snapToGrid(left);
  const y = top < 0 ? top : snapToGrid(top);
  const { clientWidth: across = 0, clientHeight: down = 0 } = parentElement ?? {};
  const isPanel = typeIn(component) === FT_PANEL;
  const lengthOf = (start: number, length: number, available: number) =>
    isPanel ? withoutBorder(start, snapSize(length), borderOf(component), available) : snapSize(length);
  return {
    left: x,
    top: y,
    width: width < 0 ? width : lengthOf(x, width, across),
    height: height < 0 || keepsHeight(component) ? -1 : lengthOf(y, height, down),
  };
}

/** The border of a panel comes around its box, and must fit into the dashboard too. */
function withoutBorder(start: number, length: number, border: number, available: number): number {
  return (start + length + border >= available ? available - start : length) - 2 * border;
}

function borderOf(panel: string): number {
  const border = Number.parseInt(String(settingsOf(panel, PLACES.panel).border ?? ''), 10) || 0;
  return border === 1 ? 0 : border;
}

/** A filter that shows as one cell is as high as a line of text. */
function keepsHeight(component: string): boolean {
  const { shownAs, hierarchy } = settingsOf(component, PLACES.dimensionFilter);
  return typeIn(component) === FT_DIMENSION && Number(shownAs) === CELL && !hierarchy;
}
