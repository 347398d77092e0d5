/** What a page whose frames drag things to each other offers them by name. */
import { DragEvent } from './dragEvent';
import { basicGetElementFromPoint, DropEvent, getElementFromPoint } from './dropEvent';
import { dragGo, dragStart, dragStop } from './moving';
import { doesElementContainsPoint, findIFrameForElement, getElementPosX, getElementPosY } from './places';
import {
  cancelHierarchyEvent,
  getDraggedElementFromEvent,
  getDraggedValueFromEvent,
  registerEvent,
  unregisterEvent,
} from './pointer';

export const dragging = {
  DragEvent,
  DropEvent,
  basicGetElementFromPoint,
  cancelHierarchyEvent,
  doesElementContainsPoint,
  dragGo,
  dragStart,
  dragStop,
  findIFrameForElement,
  getDraggedElementFromEvent,
  getDraggedValueFromEvent,
  getElementFromPoint,
  getElementPosX,
  getElementPosY,
  registerEvent,
  unregisterEvent,
};
