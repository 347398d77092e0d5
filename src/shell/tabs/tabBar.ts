import { pageWith, type ShellPage, shareValues } from '../../page';
import type { TabRecord } from '../../surroundings/device/device';
import { device } from '../device';
import { appWord, type Word } from '../messages/words';
import { type Command, doMenuAction } from './runCommands';

const TABS = {
  tabDefault: { command: 'default', name: 'Default', picture: 'default' },
  tabPrevious: { command: 'previous', name: 'Previous', picture: 'previous' },
  tabExplorer: { command: 'explorer', name: 'Explorer', picture: 'explorer' },
  tabFavorites: { command: 'favorites', name: 'Favorites', picture: 'favorites' },
  tabRefresh: { command: 'refresh', name: 'Refresh', picture: 'refresh' },
  tabDeleteStageCache: { command: 'deletestagecache', name: 'Delete Cache', picture: 'cache' },
  tabAbout: { command: 'about', name: 'About', picture: 'about' },
  tabLogout: { command: 'logout', name: 'Logout', picture: 'logout' },
  tabFilters: { command: 'popupfilters', name: 'Filters', picture: 'flotantes' },
  tabMoreOptions: { command: 'moreoptions', name: 'More options', picture: 'more' },
  tabBack: { command: 'back', name: 'Back', picture: 'back' },
  tabApplyFilters: { command: 'applyfilters', name: 'Apply', picture: 'apply' },
  tabOrderFilters: { command: 'orderfilters', name: 'Order', picture: 'sort' },
  tabCancelFilters: { command: 'cancelfilters', name: 'Cancel', picture: 'cancel' },
  tabCloseFS: { command: 'close_fs', name: 'Close', picture: 'cancel' },
  tabCloseFav: { command: 'close_fav', name: 'Close', picture: 'cancel' },
} satisfies Record<string, { command: Command; name: Word; picture: string }>;

type TabName = keyof typeof TABS;

const SETS = {
  signedOut: ['tabAbout'],
  signedIn: ['tabDefault', 'tabExplorer', 'tabFilters', 'tabRefresh', 'tabMoreOptions'],
  signedInWithoutFilters: ['tabDefault', 'tabExplorer', 'tabRefresh', 'tabMoreOptions'],
  moreOptions: ['tabBack', 'tabPrevious', 'tabFavorites', 'tabDeleteStageCache', 'tabAbout', 'tabLogout'],
  secondIcons: ['tabBack', 'tabPrevious', 'tabDeleteStageCache', 'tabAbout', 'tabLogout'],
  filtersPage: ['tabApplyFilters', 'tabCancelFilters'],
  favourite: ['tabCloseFav'],
  fullScreen: ['tabCloseFS'],
} satisfies Record<string, TabName[]>;

/** The sizes of the pictures by the device's pixel ratio; other ratios get the largest. */
const PICTURE_SIZES: Record<number, string> = { 0.75: '036', 1: '048', 1.5: '072', 2: '096', 3: '072' };

/** The tabs as the bar gets them, in the language of the account. */
const tabs = {} as Record<TabName, TabRecord>;
shareValues(tabs, ...(Object.keys(TABS) as TabName[]));

export const bar = {
  /** Whether the tabs are those of a signed-in user, unless others stand there for a while. */
  tabBarVisible: false,
};
shareValues(bar, 'tabBarVisible');

let shown: keyof typeof SETS | undefined;
let ownSelectionIsDue = false;

export function showTabBar(): Promise<void> {
  setTabBarVisibility(false);
  return new Promise((done) => device.tabBar.show(done));
}

/** Puts up the tabs that a signed-in user has above a dashboard, or those of a signed-out one; by itself, the last of the two. */
export function setTabBarVisibility(isSignedIn = bar.tabBarVisible): void {
  bar.tabBarVisible = isSignedIn;
  const app = pageWith<ShellPage>(window, 'isFiltersAndSkeletonSupported');
  const signedIn = app?.isFiltersAndSkeletonSupported?.() ? 'signedIn' : 'signedInWithoutFilters';
  showTabs(isSignedIn ? signedIn : 'signedOut');
}

export function showSecondIconSetInToolbar(): void {
  showTabs('secondIcons');
}

export function showTabs(set: keyof typeof SETS): void {
  if (set === shown) return;
  shown = set;
  ownSelectionIsDue = true;
  setTabBarContents();
  device.tabBar.setTabs(SETS[set].map((name) => tabs[name]));
}

export function setTabBarContents(): void {
  for (const name of Object.keys(TABS) as TabName[]) tabs[name] = tabOf(name);
}

function tabOf(tab: TabName): TabRecord {
  const { command, name, picture } = TABS[tab];
  return {
    text: '',
    icon: `images/dash_${picture}_${PICTURE_SIZES[devicePixelRatio] ?? '144'}.png`,
    show: device.tabBar.SHOW_AS_ACTION_ALWAYS,
    command,
    select: () => selected(command),
    reselect: () => selected(command),
    unselect: emptyFunction,
    name: appWord(name),
  };
}

/** The commands need to know nothing of the tab that was left. */
export function emptyFunction(): void {}

/** After each change of its tabs the bar selects the first one by itself, which is no command of the user. */
function selected(command: Command): void {
  if (ownSelectionIsDue) ownSelectionIsDue = false;
  else doMenuAction(command);
}
