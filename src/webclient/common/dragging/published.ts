/** What a page whose frames drag things to each other offers them by name. */
import { DragEvent } from './drag-event';
import { DropEvent } from './drop-event';

export const dragging = { DragEvent, DropEvent };
