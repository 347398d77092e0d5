/** The choosers of components and values, by the names that menus, wizards and the server's pages call them by. */
import { dcb_SyncComps_wd_menucomponent, nix_SyncComps_wd_menucomponent, OpenOffLine, SyncComps } from './components';
import { dcb_ShowList_wd_menucomponent, ShowList } from './values';

export const synchronisation = {
  OpenOffLine,
  ShowList,
  SyncComps,
  dcb_ShowList_wd_menucomponent,
  dcb_SyncComps_wd_menucomponent,
  nix_SyncComps_wd_menucomponent,
};
