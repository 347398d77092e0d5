/** What is selected in the layout, and how the last press was taken. */
import { page } from '../../../page';
import '../../common/dragging/pointer';
import type { MovingObject } from './selectionFrame/movingObject';

/**
 * Frames by the id of the element's parent, "_XWSep_" and its own id. One that was taken out leaves null behind, so that
 * its place in the order is kept.
 */
export type SelectedFrames = Record<string, MovingObject | null>;

declare module '../../../page' {
  interface PageState {
    /** The frame of the main selection, by which the others are aligned. */
    oMovingObject: MovingObject | null;
    /** The other selected components of a dashboard; of a report all selected elements, the main one too. */
    aMovingObject: SelectedFrames;
    /** The element that was framed last; none once a frame has gone. */
    oDivOrigValid: HTMLElement | null;
    bCtrlPressed: boolean;
    /** The last press was one of the right button: what the pointer does then moves nothing. */
    bRightClick: boolean;
    /** The press under way is for the selection alone; otherwise what was pressed also gets it. */
    bStopPropagation: boolean;
    /** Who took the last press: a component's handler, or that of what holds the selected one. */
    sEvtFrom: '' | 'prepareMovingObject' | 'parent_mousedown';
  }
}
page.oMovingObject ??= null;
page.aMovingObject ??= {};
page.oDivOrigValid ??= null;
page.bCtrlPressed ??= false;
page.bRightClick ??= false;
page.bStopPropagation ??= true;
page.sEvtFrom ??= '';

export const BETWEEN_IDS = '_XWSep_';

/** Under which an element's frame stands among the selected ones. */
export function selectionKey(element: Element): string {
  return `${element.parentElement?.id ?? ''}${BETWEEN_IDS}${element.id}`;
}
