import { pageWith, type ShellPage } from '../../page';
import type { TabRecord } from '../../surroundings/device/device';
import { device } from '../device';
import { appWord, type Word } from '../messages/words';
import { type Command, doMenuAction } from './commands';

const TABS: Record<Command, { name: Word; picture: string }> = {
  default: { name: 'Default', picture: 'default' },
  previous: { name: 'Previous', picture: 'previous' },
  explorer: { name: 'Explorer', picture: 'explorer' },
  favorites: { name: 'Favorites', picture: 'favorites' },
  refresh: { name: 'Refresh', picture: 'refresh' },
  deletestagecache: { name: 'Delete Cache', picture: 'cache' },
  about: { name: 'About', picture: 'about' },
  logout: { name: 'Logout', picture: 'logout' },
  popupfilters: { name: 'Filters', picture: 'flotantes' },
  moreoptions: { name: 'More options', picture: 'more' },
  back: { name: 'Back', picture: 'back' },
  applyfilters: { name: 'Apply', picture: 'apply' },
  cancelfilters: { name: 'Cancel', picture: 'cancel' },
  close_fs: { name: 'Close', picture: 'cancel' },
  close_fav: { name: 'Close', picture: 'cancel' },
};

const SETS = {
  signedOut: ['about'],
  signedIn: ['default', 'explorer', 'popupfilters', 'refresh', 'moreoptions'],
  signedInWithoutFilters: ['default', 'explorer', 'refresh', 'moreoptions'],
  moreOptions: ['back', 'previous', 'favorites', 'deletestagecache', 'about', 'logout'],
  filtersPage: ['applyfilters', 'cancelfilters'],
  favourite: ['close_fav'],
  fullScreen: ['close_fs'],
} satisfies Record<string, Command[]>;

/** The sizes of the pictures by the device's pixel ratio; other ratios get the largest. */
const PICTURE_SIZES: Record<number, string> = { 0.75: '036', 1: '048', 1.5: '072', 2: '096', 3: '072' };

let shown: keyof typeof SETS | undefined;
let ownSelectionIsDue = false;
let tabBarVisible = false;

export function showTabBar(): Promise<void> {
  setTabBarVisibility(false);
  return new Promise((done) => device.tabBar.show(done));
}

/** Puts up the tabs that a signed-in user has above a dashboard, or those of a signed-out one; by itself, the last of the two. */
export function setTabBarVisibility(isSignedIn = tabBarVisible): void {
  tabBarVisible = isSignedIn;
  const app = pageWith<ShellPage>(window, 'isFiltersAndSkeletonSupported');
  const signedIn = app?.isFiltersAndSkeletonSupported?.() ? 'signedIn' : 'signedInWithoutFilters';
  showTabs(isSignedIn ? signedIn : 'signedOut');
}

export function showTabs(set: keyof typeof SETS): void {
  if (set === shown) return;
  shown = set;
  ownSelectionIsDue = true;
  device.tabBar.setTabs(SETS[set].map(tabOf));
}

function tabOf(command: Command): TabRecord {
  const { name, picture } = TABS[command];
  return {
    text: appWord(name),
    icon: `images/dash_${picture}_${PICTURE_SIZES[devicePixelRatio] ?? '144'}.png`,
    show: device.tabBar.SHOW_AS_ACTION_ALWAYS,
    command,
    select: () => selected(command),
    reselect: () => selected(command),
    unselect: () => {},
  };
}

/** After each change of its tabs the bar selects the first one by itself, which is no command of the user. */
function selected(command: Command): void {
  if (ownSelectionIsDue) ownSelectionIsDue = false;
  else doMenuAction(command);
}
