/** The small page in the frame of a dimension filter, or the one that the server has put in its place. */
import { type ComboPage, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';

/** The page in the frame, when it offers this operation. */
export function frameWith(filterId: string, operation: keyof ComboPage & string): ComboPage | undefined {
  const frame = GetElementWithId(filterId);
  return frame instanceof HTMLIFrameElement ? pageWith<ComboPage>(frame.contentWindow, operation) : undefined;
}

/** The colour of the caption, as six digits. */
export function colourFrame(filterId: string, colour: string): void {
  frameWith(filterId, 'setColor')?.setColor(colour || '000000');
}

/** Shows the filter as it is now. With `isSamePage` the frame keeps its address. */
export function reloadFrame(filterId: string, isSamePage = false): void {
  const frame = GetElementWithId(filterId);
  if (!(frame instanceof HTMLIFrameElement)) return;
  const combo = frameWith(filterId, 'Reload');
  if (!isSamePage && !combo) return;
  frame.inert = true; // until the new page is there, the button would open the old list
  frame.addEventListener('load', () => (frame.inert = false), { once: true });
  if (isSamePage) frame.contentWindow?.location.replace(frame.src);
  else combo?.Reload();
}
