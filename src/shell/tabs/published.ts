/** What pages and the phone's native layer find by name of the tab bar and its menus. */
import { device } from '../device';
import { dashboardsAbout, tabAboutTapped } from './about';
import { backStageExplorer, bloatNatTblExplorer, closeExplorer, showStages } from './menus/explorer';
import { bloatNatTblFavs, closeFavorites } from './menus/favourites';
import { doMenuAction } from './runCommands';
import { emptyFunction, setTabBarContents, setTabBarVisibility, showSecondIconSetInToolbar } from './tabBar';
import { refreshStage } from './tabCommands';

export const tabBar = {
  backStageExplorer,
  bloatNatTblExplorer,
  bloatNatTblFavs,
  closeExplorer,
  closeFavorites,
  dashboardsAbout,
  doMenuAction,
  emptyFunction,
  refreshStage,
  setTabBarContents,
  setTabBarVisibility,
  showSecondIconSetInToolbar,
  showStages,
  tabAboutTapped,
  tabBarMenu: device.tabBar,
};
