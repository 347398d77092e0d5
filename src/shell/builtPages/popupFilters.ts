/** The app's own page of filters: the server builds it for the dashboard that shows, which then takes what was chosen. */
import { page } from '../../page';
import { stageNumber } from '../../webclient/common/device/deviceFiles';
import { device } from '../device';
import { showAlert } from '../messages/alerts';
import { appText } from '../messages/texts';
import { activePage, showPage } from '../pages';
import { showWait } from '../preparation/message';
import { letOthersGoFirst } from '../queue/turns';
import { contactServer } from '../reachability';
import { innerFrame, shownStageWith, stageFrame } from '../stages/frames';
import { beginMenu, isOnItsWay, opened, shownRequest, stageInfo } from '../stages/opened';
import { doMenuAction } from '../tabs/runCommands';
import { showTabs } from '../tabs/tabBar';
import { fetchBuiltPage } from './builtPages';

/** A dimension on the page of filters. */
interface FilterElement {
  cube: string | number;
  dim: string | number;
  /** What can be chosen; null for a filter that is a text of its own. */
  data: readonly { checked: string; key: string; value: string }[] | null;
  filterkey: string;
  filterdesc: string;
}

interface FiltersPage extends Window {
  elements?: Iterable<FilterElement> | Record<string, FilterElement>;
  nav?: { popToRoot?(): void };
}

const NO_FILTER = 'XWSREMOVE';

/** The number of the dashboard that the page was asked for. */
let filteredStage: number | null | undefined;

/** `tapped`: the dashboard's filter that was tapped, if it was one. */
export async function getPopupFiltersContent(tapped?: string | null): Promise<void> {
  const isWanted = beginMenu();
  const before = activePage();
  const isOnline = await contactServer();
  // Another dashboard may be on its way.
  await letOthersGoFirst(() => stageNumber(opened.XWstageName) === stageNumber(shownRequest()));
  await stageStarted();
  const isCovered = ![before, 'xylarf'].includes(activePage()); // by a menu that people have opened meanwhile
  if (!isWanted() || isCovered) return;
  const filterId = tapped ?? '';
  const refusal =
    (!isOnline && 'filtersUsedOnline') ||
    (!filterId && refusalOfStage()) || // who can tap a filter sees a dashboard that has them
    (!page.currentDimsFilters && 'unavailableFiltersStage');
  if (refusal) {
    await showAlert(appText(refusal));
    return;
  }
  shownStageWith('updateCurrentDimFilters')?.updateCurrentDimFilters(filterId !== '');
  filteredStage = shownStageNumber();
  resetPopUpFiltersFrame();
  chanceToFiltersPage();
  showWait();
  const { clientWidth = 0, clientHeight = 0 } = document.getElementById('popupfilterspage') ?? {};
  const fields = {
    info_type: 'filters',
    screen_width: String(clientWidth),
    screen_height: String(clientHeight),
    type: 'wiz6',
    params: page.currentDimsFilters,
    platform: device.platform === 'iOS' ? 'ios' : 'md',
    NA: '',
    defauldimid: filterId,
  };
  const address = await fetchBuiltPage(fields, () => getPopupFiltersContent(filterId));
  const frame = filtersFrame();
  if (frame && address) frame.src = address;
}

/** Why the dashboard that shows takes no filters from the app. */
function refusalOfStage() {
  if (stageInfo.bIsWDScs === 0) return 'filtersUsedWDStages';
  return stageInfo.bOffline === 1 && 'unavailableFiltersStage';
}

export function chanceToFiltersPage(): void {
  showPage('popupfilterspage');
  showTabs('filtersPage');
}

/** People may ask for filters while the next dashboard still loads: once that shows, they get its own. */
export function renewOtherFilters(): void {
  if (activePage() !== 'popupfilterspage' || shownStageNumber() === filteredStage) return;
  doMenuAction('cancelfilters');
  doMenuAction('popupfilters');
}

/** Hands the choices to the dashboard, which opens again with them. They mean nothing to another one. */
export async function applyStageFilters(): Promise<void> {
  const elements = filtersPage()?.elements;
  if (!elements) return;
  const each = Symbol.iterator in elements ? [...elements] : Object.values(elements);
  const choices = each.map(choiceText).join('_XWSep_');
  const isWanted = beginMenu();
  // The next page may begin in another month.
  await letOthersGoFirst(() => !isOnItsWay() && innerFrame()?.ariaBusy !== 'true');
  await stageStarted();
  if (isWanted() && shownStageNumber() === filteredStage)
    shownStageWith('setFiltersParamDims')?.setFiltersParamDims(choices);
}

/** The dashboard may just load, or load anew: until it is there, it can tell and take nothing. */
async function stageStarted(): Promise<void> {
  const stage = stageFrame();
  if (stage?.contentDocument?.readyState === 'complete') return;
  await new Promise((loaded) => (stage ?? innerFrame())?.addEventListener('load', loaded, { once: true }));
}

export function filtersPopToRoot(): void {
  filtersPage()?.nav?.popToRoot?.();
}

export function resetPopUpFiltersFrame(): void {
  filtersFrame()?.removeAttribute('src');
}

/** Such as "DIM_3_02_[Product].[ProductKey].[7]_XWFDesc_Cocoa". */
function choiceText({ cube, dim, data, filterkey, filterdesc }: FilterElement): string {
  const chosen = data?.filter(({ checked }) => checked) ?? [];
  const filter = data ? chosen.map(({ key }) => key).join(' OR ') || NO_FILTER : filterkey;
  const description = chosen.length > 1 ? appText('customized') : (chosen[0]?.value ?? '');
  return `DIM_${cube}_${String(Number.parseInt(String(dim), 10)).padStart(2, '0')}_${filter}_XWFDesc_${data ? description : filterdesc}`;
}

function shownStageNumber(): number | null | undefined {
  return shownStageWith('setFiltersParamDims')?.nAuxStage;
}

function filtersPage(): FiltersPage | null | undefined {
  return filtersFrame()?.contentWindow;
}

function filtersFrame(): HTMLIFrameElement | null {
  return document.querySelector<HTMLIFrameElement>('#popupfiltersframe');
}
