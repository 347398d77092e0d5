import { page } from '../../../page';
import { type MenuEntry, openMenu } from '../../common/menus/entries';
import type { MenuAction } from '../../common/menus/menu';
import '../../common/menus/settings';

const ABOVE_TOOLBAR = 102;

/** Menus that a chart's toolbar opens stand just above it. */
export function openAboveToolbar(event: MouseEvent, entries: readonly MenuEntry[], choose: MenuAction): void {
  const usual = page.jovrelMenuZIndex;
  page.jovrelMenuZIndex = ABOVE_TOOLBAR;
  openMenu(event, entries, choose);
  page.jovrelMenuZIndex = usual;
}
