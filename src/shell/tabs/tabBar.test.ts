import { expect, test } from 'vitest';
import { device } from '../device';
import { addCommands, doMenuAction, lastCommand } from './runCommands';
import { setTabBarVisibility, showTabs } from './tabBar';

const commands = () => device.tabBar.tabs.map((tab) => tab.command);
const settled = () => new Promise((resolve) => setTimeout(resolve, 10));
const tap = (command: string) => {
  const tab = device.tabBar.tabs.find((shown) => shown.command === command);
  tab?.reselect(tab);
};

test('the bar has the tabs of its moment and runs what is tapped, not what it selects by itself', async () => {
  const done: string[] = [];
  addCommands({ about: () => done.push('about'), back: () => done.push('back'), close_fs: () => done.push('close') });
  setTabBarVisibility(false);
  expect(commands()).toEqual(['about']);
  setTabBarVisibility(true);
  expect(commands()).toEqual(['default', 'explorer', 'refresh', 'moreoptions']);
  Object.assign(window, { isFiltersAndSkeletonSupported: () => true });
  setTabBarVisibility(true);
  expect(commands()).toContain('popupfilters');
  showTabs('moreOptions');
  await settled();
  expect(done).toEqual([]);

  tap('about');
  showTabs('fullScreen');
  await settled();
  tap('close_fs');
  expect(done).toEqual(['about', 'close']);
});

test('steps of a start that fail together sign out once, and the next sign-in can fail again', () => {
  let logouts = 0;
  addCommands({ logout: () => logouts++ });
  showTabs('signedOut'); // its own selection is still due, and must not swallow the app's commands
  doMenuAction('logout');
  doMenuAction('logout');
  expect(logouts).toBe(1);
  lastCommand.tabBarLastHit = 'refresh';
  doMenuAction({ command: 'logout' }); // a tab itself
  expect(logouts).toBe(2);
});
