/** The measures of moving and resizing, in pixels. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** How far the selection frame stands out around its element; its handles are as large. */
    nMovingBorderWidth: number;
    /** The least width and height while somebody resizes. */
    nResizeMinSize: number;
    /** The step of the grid that components of dashboards snap to. */
    nRangeMoveResize: number;
  }
}
page.nMovingBorderWidth ??= 7;
page.nResizeMinSize ??= 3;
page.nRangeMoveResize ??= 10;

/** The grid line at or before a position. */
export function snapToGrid(position: number): number {
  return position - (position % page.nRangeMoveResize);
}

/** A size is never less than one step. */
export function snapSize(size: number): number {
  return Math.max(snapToGrid(size), page.nRangeMoveResize);
}
