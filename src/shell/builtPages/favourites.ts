/** Favourite analyses, which the server makes into pages for the app. */
import { appText } from '../messages/texts';
import { clearSteadyMobileMsg, coverWith } from '../messages/wait';
import { showPage } from '../pages';
import { beginMenu } from '../stages/opened';
import { setTabBarVisibility, showTabs } from '../tabs/tabBar';
import { askForInfo, fetchBuiltPage } from './builtPages';

/** What the page needs to show something when it comes to the front. */
const LOADING_MS = 300;

/** Answers with the address of the analysis on the device. */
export async function getFavFile(
  asked: { key: string | number; FILTERS?: string } | undefined,
  show?: (address: string) => void,
): Promise<void> {
  if (!asked) return;
  const fields = { key: String(asked.key), FILTERS: asked.FILTERS ?? '', info_type: 'openfav' };
  const address = await fetchBuiltPage(fields, () => getFavFile(asked, show));
  if (address) show?.(address);
}

/** Answers with the user's favourite dashboards and analyses, as the main page reads them. */
export async function getFavsList(take?: (favourites: object) => void): Promise<void> {
  const favourites = await askForInfo({ info_type: 'getfavs' }, () => getFavsList(take));
  if (!favourites) return;
  clearSteadyMobileMsg();
  take?.(favourites);
}

export function showFav(key: number | string): Promise<void> {
  coverWith(appText('loadingFav'));
  return getFavFile({ key, FILTERS: '' }, (address) => {
    const frame = document.createElement('iframe');
    frame.id = frame.name = 'framefav';
    frame.title = appText('loadingFav');
    frame.src = address;
    document.getElementById('favspage')?.replaceChildren(frame);
    const isWanted = beginMenu();
    setTimeout(() => {
      if (!isWanted()) return;
      showTabs('favourite');
      showPage('favspage');
      clearSteadyMobileMsg();
    }, LOADING_MS);
  });
}

export function closeFavWindow(): void {
  showPage('xylarf');
  setTabBarVisibility(true);
  document.getElementById('favspage')?.replaceChildren();
}
