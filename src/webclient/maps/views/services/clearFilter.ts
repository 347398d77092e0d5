/** The icon on a view that takes back what was chosen in it. */
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import '../../../common/texts/table';
import { addIcon } from './icon';

/** `action` is for `executeDrillDown`; empty: the view filters nothing, and has no icon. */
export function showClearFilter(drawing: SVGElement, action: string): void {
  if (!action || drawing.querySelector('image')) return;
  const icon = addIcon(drawing, 'map_clearfilter.png', (event) => executeDrillDown(action, event));
  icon.append('title').text(page.ML[333]);
}
