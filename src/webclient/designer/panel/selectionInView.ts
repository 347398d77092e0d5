/** When the panel opens beside the dashboard, what was selected may lie where there is no room any more. */
import { page } from '../../../page';
import '../../common/menus/settings';
import '../layout/selectionFrame/movingObject';

export function keepSelectionInView(): void {
  let isPressed = false;
  let waits = false;
  const show = () => {
    waits = isPressed; // what people hold must not slip away
    if (!waits && !page.jovrelRootMenu?.isOpen)
      page.oMovingObject?.divOrig?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  };
  const press = (isDown: boolean) => () => {
    isPressed = isDown;
    if (!isDown && waits) setTimeout(show); // once it has been dropped
  };
  window.addEventListener('pointerdown', press(true), true);
  for (const end of ['pointerup', 'pointercancel']) window.addEventListener(end, press(false), true);
  window.addEventListener('resize', show);
}
