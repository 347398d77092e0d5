import type { Key } from '../../../webclient/data/catalogue/cubes';
import type { ExplorerMenuEntry } from '../../../webclient/mainframe/mainPage/appBridge';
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
import { beginMenu } from '../../stages/opening/wanted';
import { openable } from './entries';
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
  const entries = mainPageWith('getFavsInfo')?.getFavsInfo(favourites) ?? [];
  const isOnline = await contactServer();
  if (!isWanted()) return;
  const sections = bloatNatTblFavs(entries, isOnline);
  if (sections.every(({ rows }) => rows.length === 0)) showAlert('There are no favorites in the list.', '');
  else showMenu('favorites', ['Close', closeFavorites], sections);
}

function closeFavorites(): void {
  showPage('xylarf');
}

function bloatNatTblFavs(entries: readonly ExplorerMenuEntry[], isOnline: boolean): MenuSection[] {
  const rowsOf = (type: 1 | 2, isOnDevice: (key: Key) => boolean, open: (key: Key) => void) =>
    openable(
      entries.filter((entry) => entry.type === type),
      { isOnline, isOnDevice },
    ).map(
      ({ textLabel, urlAssigned }): MenuRow => ({
        label: textLabel,
        detail: isOnline ? '' : 'Offline Ready',
        choose: () => open(urlAssigned),
      }),
    );
  return [
    { title: appText('dashboards'), rows: rowsOf(1, isStageOnDevice, openStage) },
    { title: 'EAS', rows: rowsOf(2, isAnalysisOnDevice, (key) => showFav(Number(key))) },
  ];
}

function isAnalysisOnDevice(key: Key): boolean {
  return device.files.exists(analysisAddress(Number(key)));
}
