import { getFavsList, showFav } from '../../builtPages/favourites';
import { device } from '../../device';
import { showAlert, tellNoAnswer } from '../../messages/alerts';
import { appText } from '../../messages/texts';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { showPage } from '../../pages';
import { showWait } from '../../preparation/message';
import { contactServer } from '../../reachability';
import { mainPageWith } from '../../stages/frames';
import { analysisAddress } from '../../stages/kept/cacheAddresses';
import { beginMenu } from '../../stages/opened';
import { type Favourite, favouritesOf, type Key, menus } from './entries';
import { isStageOnDevice, openStage } from './opening';
import { type MenuRow, type MenuSection, showMenu } from './panel';

/** Shows the dashboards and analyses that the user has chosen as favourites. */
export async function openFavourites(): Promise<void> {
  const isWanted = beginMenu();
  showWait();
  const isOnline = await contactServer();
  if (!isWanted()) return;
  if (isOnline) {
    await getFavsList((favourites) => showFavourites(favourites, isWanted));
    return;
  }
  clearSteadyMobileMsg(); // nobody waits for the list as long as the server may work on it
  tellNoAnswer();
}

async function showFavourites(favourites: object, isWanted: () => boolean): Promise<void> {
  menus.ifrmXWjsonInfo = mainPageWith('getFavsInfo')?.getFavsInfo(favourites) ?? [];
  await bloatNatTblFavs();
  if (!isWanted()) return;
  const sections: MenuSection[] = [
    { id: 'favdash', around: 'dashboardsfav', title: appText('dashboards'), rows: rowsOf(1, openStage) },
    { id: 'faveas', around: 'easfav', title: 'EAS', rows: rowsOf(2, (key) => showFav(Number(key))) },
  ];
  if (menus.natTblFavs.length === 0) showAlert('There are no favorites in the list.', '');
  else showMenu('favorites', ['Close', closeFavorites], sections);
}

/** Makes the menu of what the main page has handed over. */
export async function bloatNatTblFavs(): Promise<void> {
  const isOnline = await contactServer();
  menus.natTblFavs = favouritesOf(menus.ifrmXWjsonInfo, isOnline, isOnDevice);
}

function rowsOf(type: Favourite['type'], open: (key: Key) => void): MenuRow[] {
  const favourites = menus.natTblFavs.filter((favourite) => favourite.type === type);
  return favourites.map(({ textLabel, detailTextLabel, urlAssigned }) => ({
    label: textLabel,
    detail: detailTextLabel,
    choose: () => open(urlAssigned),
  }));
}

export function closeFavorites(): void {
  showPage('xylarf');
}

function isOnDevice(type: number, key: Key): boolean {
  return type === 1 ? isStageOnDevice(key) : device.files.exists(analysisAddress(Number(key)));
}
