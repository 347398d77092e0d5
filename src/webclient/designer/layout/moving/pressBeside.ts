/** A press beside the main selection ends it. */
import { page } from '../../../../page';
import { getObjectHaveGoParent, goToParentObject } from '../../../common/components/componentElement';
import { isDashboardLayout } from '../mode';
import { releaseaMovObjs } from '../selection/releasing';
import type { MovingObject } from '../selectionFrame/movingObject';

export const pressBeside = {
  /** Each frame listens to the presses in what holds its element. */
  parent_mousedown(this: MovingObject, { target }: Event): void {
    if (isDashboardLayout()) {
      if (page.sEvtFrom !== 'prepareMovingObject') page.sEvtFrom = 'parent_mousedown';
      const component = goToParentObject(getObjectHaveGoParent(target as Element));
      if (component && component === page.oMovingObject?.divOrig) return;
    }
    // In a report what is selected stays framed with Ctrl, until a press beside it without.
    const staySelected = !isDashboardLayout() && page.bCtrlPressed;
    if (!staySelected) page.oMovingObject?.releaseMovingObject();
    page.oMovingObject = null;
    page.oDivOrigValid = null;
    if (staySelected) return;
    releaseaMovObjs(isDashboardLayout());
    page.aMovingObject = {};
  },
};
