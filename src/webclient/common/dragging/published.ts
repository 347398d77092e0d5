/** What a page whose frames drag things to each other offers them by name. */
import { DragEvent } from './dragEvent';
import { DropEvent } from './dropEvent';

export const dragging = { DragEvent, DropEvent };
