import { addOperations } from '../../../common/operations';
import type { Joined } from '../../../table/model/joined';
import { newPosition } from '../box/newPosition';
import { autoScrolling } from '../moving/autoScrolling';
import { dropping } from '../moving/dropping';
import { following } from '../moving/following';
import { pressBeside } from '../moving/pressBeside';
import { type Move, takingUp } from '../moving/takingUp';
import { type Resize, resizing } from '../resizing/resizing';
import { copies } from './copies';
import { framing } from './framing';
import { type HandleField, handles } from './handles';

/** What a frame can do: one record of operations for each behaviour. */
const operations = [
  framing, // around its element, and off again
  handles, // on its corners and edges
  copies, // that follow the pointer while their elements wait
  takingUp, // the element with what moves along, when it is pressed
  following, // the pointer
  autoScrolling, // where that nears an edge
  dropping, // the elements where their copies are
  pressBeside, // ends the selection
  resizing, // by a handle
  newPosition, // on the grid, and told to the server
] as const;

/** The transparent box around a selected element. Its eight handles are kept by name. */
export type SelectionFrame = HTMLElement & Record<HandleField, HTMLElement>;

/** The frame of a selected element, by which people move and resize it. */
export interface MovingObject extends Joined<typeof operations> {}
export class MovingObject {
  /** The framed element; none once the frame is gone, or where an element stands for no component. */
  divOrig: HTMLElement | null = null;
  /** What the element stands in. */
  divParent: HTMLElement | null = null;
  divBack: SelectionFrame | null = null;
  /** It only points at its element: commands leave that out. */
  compHint?: boolean;

  /** What is framed and what that stands in, as long as the frame is there. */
  element: HTMLElement | null;
  container: HTMLElement | null;
  /** How these two were before. */
  cursorBefore = '';
  unselectableBefore: string | null = null;
  /** Ends listening to presses in the container. */
  containerPresses = new AbortController();
  /** What the pointer does with the element right now. */
  move: Move | null = null;
  resize: Resize | null = null;

  constructor(element: HTMLElement) {
    this.element = element;
    this.container = element.parentElement;
    this.frameElement();
  }
}
addOperations(MovingObject, ...operations);
