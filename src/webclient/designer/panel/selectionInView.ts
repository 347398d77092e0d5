/** When the panel opens beside the dashboard, what was selected may lie where there is no room any more. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import '../../common/menus/settings';
import { parentPage } from '../../common/windows/parentPage';
import '../layout/selectionFrame/movingObject';
import { isRightPress } from '../layout/pointer';

const ENDS = ['pointerup', 'pointercancel'] as const;

export function keepSelectionInView(): void {
  let isHeld = false;
  const hold = (isPressed: boolean) => {
    if (isHeld !== isPressed) call(parentPage(), { holdDashboardRoom: [isPressed] });
    isHeld = isPressed;
  };
  let isRight = false;
  const letGoLater = () => setTimeout(hold, 0, false);
  window.addEventListener(
    'pointerdown',
    (event) => {
      isRight = isRightPress(event);
      hold(true);
    },
    true,
  );
  for (const end of ENDS) window.addEventListener(end, letGoLater, true); // once it has been dropped
  // Where a menu opens, the page may never hear that the button came up. A right press never opens the panel: the menu
  // is for what lies under the pointer, so that stays there until it is open. Else it must know how much room there is.
  window.addEventListener('contextmenu', () => (isRight ? letGoLater() : hold(false)), true);
  window.addEventListener('pagehide', () => hold(false));
  window.addEventListener('resize', () => {
    if (!isHeld && !page.jovrelRootMenu?.isOpen)
      page.oMovingObject?.divOrig?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  });
}
