/** Menus that the buttons of the toolbar open: at the top of the analysis, which begins below it. */
import { page } from '../../../page';
import type { MenuAction } from '../../common/menus/menu';
import { type MenuKeys, type MenuLabels, popUpQuickMenu } from '../../common/menus/quickMenu';
import '../../common/menus/settings';
import { frameSet } from '../page/frameSet';

/** Below the button. The toolbar is as wide as the window, but the analysis begins behind the tree when that is open. */
export function openBelowToolbar(
  press: MouseEvent | null | undefined,
  choose: MenuAction,
  keys: MenuKeys,
  labels: MenuLabels,
): void {
  const { bXShowTree, nTreeWidth = 0 } = frameSet() ?? {};
  const treeWidth = bXShowTree ? nTreeWidth : 0;
  page.jovrelMenuLeftMinus = -treeWidth;
  popUpQuickMenu(press, choose, keys, labels, (press?.clientX ?? 0) < treeWidth ? 0 : undefined, 0);
  page.jovrelMenuLeftMinus = 0;
}

/** At the button, or at the edge when the tree is open or nothing was pressed. */
export function placeOf(press?: MouseEvent | null): [x: number, y: number] {
  return [frameSet()?.bXShowTree ? 0 : (press?.clientX ?? 0), 0];
}
