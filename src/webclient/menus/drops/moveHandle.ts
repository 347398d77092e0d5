/** What a page lets people drag lies in a frame: the page around it does the dragging, as it knows all frames. */
import { type MainPage, page, pageWith } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { takeByRestingFinger } from '../../common/dragging/restingFinger';
import '../../common/texts/table';

addActions({ HanDrSt });

const served = new WeakSet<Element>();

/** A finger drags a handle at once. Each painting makes new ones, so they are served at their first touch. */
function serveFinger({ target }: Event): void {
  const handle = target instanceof HTMLElement ? target.closest<HTMLElement>('[data-onmousedown^="HanDrSt("]') : null;
  if (!handle) return;
  // Where drags follow touches, the handle only has to learn of the press: the touch goes on to what it makes then.
  if (page.bTouchEvt)
    handle.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, cancelable: true, view: window }));
  else if (!served.has(handle)) takeByRestingFinger(handle, 0);
  served.add(handle);
}
document.addEventListener('touchstart', serveFinger, { capture: true, passive: true });

type Source = ConstructorParameters<MainPage['DragEvent']>;

export function DragEvent(...source: Source): void {
  const around = pageWith<MainPage>(parent, 'DropEvent');
  if (around) new around.DragEvent(...source);
}

/** The handle beside the name of a column, by which that is moved, was pressed. */
export function HanDrSt(value: string, elementId: string): void {
  DragEvent(elementId, value, page.ML[276], null, document);
}
