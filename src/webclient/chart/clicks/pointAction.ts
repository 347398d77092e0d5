/** What a click on a point or a needle leads to, and what becomes of its tooltip. */
import { page } from '../../../page';
import type { DrawnPoint } from '../../../surroundings/drawing/surface';
import { executeDrillDown } from '../../common/actions/drillDown';
import '../../common/menus/settings';

/** In milliseconds. */
const READING = 2500;

/** The tooltip would cover the menu that opens; where none does, a finger has had no time yet to read it. */
export function runPointAction(action: string, { series }: DrawnPoint, event: MouseEvent): void {
  if (!action) return;
  executeDrillDown(action, event);
  const isFinger = event instanceof PointerEvent && event.pointerType === 'touch';
  series.chart.hideTooltip(isFinger && !page.jovrelRootMenu?.isOpen ? READING : 0);
}
