/** How every view begins. */
import { type Selection, select } from 'd3-selection';
import { type Colour, decimalColorToHTMLcolor } from '../../../common/colours/conversions';
import { GetElementWithId } from '../../../common/elements';
import { newDrawing, showNoData } from './drawing';

export type Drawing = Selection<SVGSVGElement, unknown, null, undefined>;

/** After the first of a double click, another item may have moved under the pointer, or the item take its choice back. */
function ignoreFurtherClicks(event: MouseEvent): void {
  if (event.detail > 1) event.stopPropagation();
}

/** An empty drawing on its ground, -1 for none. Without data it says so, and the view has nothing more to draw. */
export function startView(
  containerId: string,
  width: number,
  height: number,
  background: Colour,
  hasData: boolean,
): Drawing | undefined {
  const container = GetElementWithId(containerId);
  if (container && Number(background) !== -1) container.style.background = String(decimalColorToHTMLcolor(background));
  const drawing = newDrawing(containerId, width, height);
  container?.addEventListener('click', ignoreFurtherClicks, true);
  if (hasData) return select(drawing);
  showNoData(drawing, width, height, background);
  return undefined;
}
