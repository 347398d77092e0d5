import { page } from '../../../../page';
import '../../../common/menus/settings';
import { getFT_Component } from '../../../common/components/designedIds';
import { isLocked } from '../components';
import { isDashboardLayout } from '../mode';
import { getLength } from '../selection/releasing';
import '../selectionState';

/** Whether a component may be moved and resized; without one, whether what is selected may be, as a whole. */
export function CanMoveResizeComp(element?: Element | null): boolean {
  if (element) return !isLocked(getFT_Component(element.id));
  if (isDashboardLayout()) return !page.oDivOrigValid || !isLocked(getFT_Component(page.oDivOrigValid.id));
  return Boolean(page.bLoading) && getLength(page.aMovingObject) <= 1;
}
