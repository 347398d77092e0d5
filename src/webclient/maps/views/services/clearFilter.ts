/** The icon on a view that takes back what was chosen in it. */
import { select } from 'd3-selection';
import { page } from '../../../../page';
import { executeDrillDown } from '../../../common/actions/drillDown';
import { FINGER, fingerScale, isForFinger } from '../../../common/fingerSize';
import '../../../common/menus/settings';
import '../../../common/texts/table';

const ICON = 20;
const AROUND = 6;

/** `action` is for `executeDrillDown`; empty: the view filters nothing, and has no icon. */
export function showClearFilter(drawing: SVGElement, action: string): void {
  if (!action || drawing.querySelector('image')) return;
  const size = isForFinger ? FINGER * fingerScale() : ICON + 2 * AROUND;
  const button = select(drawing)
    .append('g')
    .attr('class', 'viewClearFilter')
    .attr('role', 'button')
    .attr('tabindex', 0);
  button.append('title').text(page.ML[333]);
  button.append('rect').attr('width', size).attr('height', size).attr('rx', AROUND);
  const icon = button.append('image').attr('href', `${page.jsDir}images/map_clearfilter.png`);
  icon
    .attr('x', AROUND)
    .attr('y', AROUND)
    .attr('width', size - 2 * AROUND)
    .attr('height', size - 2 * AROUND);
  button.on('click', (event: MouseEvent) => executeDrillDown(action, event));
}
