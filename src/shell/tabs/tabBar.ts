import { pageWith, type ShellPage } from '../../page';
import type { TabRecord } from '../../surroundings/device/device';
import { device } from '../device';
import { type Command, doMenuAction } from './commands';

const PICTURES: Record<Command, string> = {
  default: 'default',
  previous: 'previous',
  explorer: 'explorer',
  favorites: 'favorites',
  refresh: 'refresh',
  deletestagecache: 'cache',
  about: 'about',
  logout: 'logout',
  popupfilters: 'flotantes',
  moreoptions: 'more',
  back: 'back',
  applyfilters: 'apply',
  cancelfilters: 'cancel',
  close_fs: 'cancel',
  close_fav: 'cancel',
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

export function showTabBar(): Promise<void> {
  setTabBarVisibility(false);
  return new Promise((done) => device.tabBar.show(done));
}

/** Puts up the tabs that a signed-in user has above a dashboard, or those of a signed-out one. */
export function setTabBarVisibility(isSignedIn: boolean): void {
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
  const size = PICTURE_SIZES[devicePixelRatio] ?? '144';
  return {
    text: '',
    icon: `images/dash_${PICTURES[command]}_${size}.png`,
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
