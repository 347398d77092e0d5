/** The icon on a view that takes back what was chosen in it. */
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import '../../../common/texts/table';
import type { Extent } from './filling';
import { addIcon, besideIcon } from './icon';

/** `action` is for `executeDrillDown`; empty: the view filters nothing, and has no icon. */
export function showClearFilter(drawing: SVGElement, action: string): void {
  if (!action || drawing.querySelector('image')) return;
  const icon = addIcon(drawing, 'map_clearfilter.png', (event) => executeDrillDown(action, event));
  icon.append('title').text(page.ML[333]);
}

/** Where the items of a view go: beside the icon, if it has one. */
export function roomFor(width: number, height: number, action: string): Extent {
  return action ? besideIcon(width, height) : { x: 0, y: 0, width, height };
}
