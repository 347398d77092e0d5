/** What the tabs do that need no room of their own. */
import { addCommands } from './commands';
import { openExplorer } from './menus/explorer';
import { setTabBarVisibility, showTabs } from './tabBar';

export function provideTabCommands(): void {
  addCommands({
    explorer: openExplorer,
    moreoptions: () => showTabs('moreOptions'),
    back: () => setTabBarVisibility(true),
  });
}
