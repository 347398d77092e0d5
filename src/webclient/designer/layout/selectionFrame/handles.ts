/** The small squares on the corners and edges of a selection frame, by which its element is resized. */
import { page } from '../../../../page';
import '../grid';
import type { MovingObject, SelectionFrame } from './movingObject';
import { CanMoveResizeComp } from './permission';

/** Where a handle sits on the frame: at its start, in its middle or at its end. */
type Place = 'start' | 'middle' | 'end';
interface Handle {
  field: HandleField;
  x: Place;
  y: Place;
  cursor: string;
}
export type HandleField = 'divUL' | 'divUM' | 'divUR' | 'divML' | 'divMR' | 'divLL' | 'divLM' | 'divLR';
export type HandleCode = 'ul' | 'um' | 'ur' | 'ml' | 'mr' | 'll' | 'lm' | 'lr';

/** By their codes, which are also the ids of their elements. */
export const HANDLES: Readonly<Record<HandleCode, Handle>> = {
  ul: { field: 'divUL', x: 'start', y: 'start', cursor: 'nw-resize' },
  um: { field: 'divUM', x: 'middle', y: 'start', cursor: 'n-resize' },
  ur: { field: 'divUR', x: 'end', y: 'start', cursor: 'ne-resize' },
  ml: { field: 'divML', x: 'start', y: 'middle', cursor: 'e-resize' },
  mr: { field: 'divMR', x: 'end', y: 'middle', cursor: 'w-resize' },
  ll: { field: 'divLL', x: 'start', y: 'end', cursor: 'sw-resize' },
  lm: { field: 'divLM', x: 'middle', y: 'end', cursor: 's-resize' },
  lr: { field: 'divLR', x: 'end', y: 'end', cursor: 'se-resize' },
};
/**
 * Object.keys keeps the order written above, so makeFrame appends the handles row by row, from
 * upper left to lower right.
 */
export const HANDLE_CODES = Object.keys(HANDLES) as HandleCode[];

export const handles = {
  getDivResize(this: MovingObject, code: HandleCode): HTMLElement {
    const handle = document.createElement('div');
    // The 1px border on either side is added to this: a border width of 7 gives 5 + 2 = 7, so a
    // handle fills the frame's margin exactly.
    const inside = page.nMovingBorderWidth - 2;
    handle.id = code;
    handle.className = 'selectionHandle';
    handle.style.cssText = `position:absolute;width:${inside}px;height:${inside}px;font-size:1px;background-color:#ffffff;border:1px solid #000000`;
    // Asked without an element, this judges page.oDivOrigValid on a dashboard, which frameElement
    // has to set before the handles are made. A refused handle is still drawn, but without cursor
    // and listeners.
    if (!CanMoveResizeComp()) return handle;
    handle.style.cursor = HANDLES[code].cursor;
    for (const press of ['mousedown', 'touchstart'] as const)
      handle.addEventListener(press, (event) => this.divResize_mousedown(event), true);
    return handle;
  },

  /** Places the handles along the frame's present width. */
  setHorizontalResizeDivsPos(this: MovingObject): void {
    if (this.divBack) placeAcross(this.divBack);
  },

  setVerticalResizeDivsPos(this: MovingObject): void {
    if (this.divBack) placeDown(this.divBack);
  },
};

/**
 * Reads the inline width, not the measured one: layFrame has to set it in pixels first, or
 * parseInt gives NaN and the handles get no valid place.
 */
export function placeAcross(frame: SelectionFrame): void {
  const width = Number.parseInt(frame.style.width, 10);
  for (const { field, x } of Object.values(HANDLES)) frame[field].style.left = `${placeOn(width, x)}px`;
}

export function placeDown(frame: SelectionFrame): void {
  const height = Number.parseInt(frame.style.height, 10);
  for (const { field, y } of Object.values(HANDLES)) frame[field].style.top = `${placeOn(height, y)}px`;
}

/**
 * With a size of 7, a length of 34 gives 0 for the start, trunc(17 - 3.5) = 13 for the middle and
 * 34 - 7 = 27 for the end.
 */
function placeOn(length: number, place: Place): number {
  const size = page.nMovingBorderWidth;
  return { start: 0, middle: Math.trunc(length / 2 - size / 2), end: length - size }[place];
}
