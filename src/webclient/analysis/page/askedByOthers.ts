/** What the frames around the page, the server's pages and shared code ask of the page of an analysis. */
import { page, type StagePage } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { call } from '../../common/attempt';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { readablePage } from '../../common/windows/otherPages';
import { windowName } from '../../common/windows/windowName';
import '../../menus/hoverToolbars/toolbar'; // tables call its actions here, too
import { frameSet } from './frameSet';
import './singlePageValues';
import './sharedValues';

/** The name under which the analysis is saved becomes the title of its window. */
export function setTitleDoc(): void {
  const name = getEASName();
  const around = frameSet();
  if (!name || !around) return;
  around.sNameFav = name;
  document.title = name;
  around.document.title = name;
  call(readablePage(around.parent), { setTitleEAS: [name] });
}

export function getEASName(): string {
  return fieldWithId('sNameFav')?.value ?? '';
}

/** Requests for reports carry the time, so that each is a new one. */
export function GetMyWindow(now = new Date()): string {
  return `${windowName(now)}=1`;
}

/** The chart shows the table as it is now, a moment after that was painted; a hidden one when it shows again. */
export function setEASParamsJS(): void {
  if (page.bNewEas && page.lastSplitMode === 0) {
    page.bChartPlotted = false;
    return;
  }
  const analysis = window as unknown as StagePage;
  setTimeout(() => analysis.EASParamsJS?.('ShowChart', 'NoMatter'), 250);
}

/** The person's choice to see the explorer beside an analysis: the server keeps it, and the frames for the next page. */
export function updateDIPEASExplorer(isShown: boolean | 0 | 1): void {
  const frames = frameSet();
  if (frames) frames.bInitTree = isShown ? 1 : 0;
  void fetch(`update_data.php?bShowDIP=${Number(isShown)}`).catch(() => undefined);
}

/** The reply's own element takes the place of one of this page. */
export function UpdateOuterHtmlElement(id: string, replacement: Element): void {
  GetElementWithId(id)?.replaceWith(replacement);
}

/** Dashboards do something here, and shared code asks for it. */
function nothing(): void {}

export const onlyOnDashboards = {
  StageMO: nothing,
  ShowTBTable: nothing,
  SetTimerRemoveChild_oDivTB: nothing,
  initializeGraphTrend: nothing,
  initializeTableFilterMD: nothing,
  removeChild_oDivTB: nothing,
  setParentFilesManifest: nothing,
  updateSliders: nothing,
};
const { ShowTBTable } = onlyOnDashboards;
addActions({ ShowTBTable });
