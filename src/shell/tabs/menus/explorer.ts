import { showAlert } from '../../messages/alerts';
import { appText } from '../../messages/texts';
import { clearSteadyMobileMsg, coverWith, waiting } from '../../messages/wait';
import { showPage } from '../../pages';
import { contactServer } from '../../reachability';
import { innerFrame, mainPageWith } from '../../stages/frames';
import { beginMenu } from '../../stages/opened';
import { groupsOf, menus } from './entries';
import { isStageOnDevice, openStage } from './opening';
import { type MenuRow, showMenu } from './panel';

const NEXT_LOOK_MS = 100;
const WAIT = 'Building menu structure';
const NO_STAGES = "This explorer doesn't have any stages";

/** Shows the groups of dashboards, and then the dashboards of the one that is chosen. */
export async function openExplorer(): Promise<void> {
  const isWanted = beginMenu();
  coverWith(WAIT);
  while (isWanted() && isExplorerOnItsWay()) {
    if (!waiting.mobileTxtMsg) coverWith(WAIT); // a dashboard that has appeared ends every wait
    await new Promise((resolve) => setTimeout(resolve, NEXT_LOOK_MS));
  }
  if (!isWanted()) return;
  const entries = mainPageWith('getDashboardsInfo')?.getDashboardsInfo();
  if (!entries?.length) throw new Error('The main page has no explorer.');
  menus.ifrmXWjsonInfo = entries;
  const isOnline = await bloatNatTblExplorer();
  if (!isWanted()) return;
  clearSteadyMobileMsg();
  const groups = menus.natTblExplorer;
  if (groups.length === 0) {
    showAlert(isOnline ? NO_STAGES : 'Stage files are not available offline', '');
    return;
  }
  const rows = groups.map(({ textLabel, detailTextLabel }) => ({
    label: textLabel,
    detail: detailTextLabel,
    choose: () => showStages(textLabel),
  }));
  showMenu('explorer', ['Close', closeExplorer], [{ id: 'exp', title: appText('dashboards'), rows }]);
}

/** The main page may still load, with the explorer in it. */
function isExplorerOnItsWay(): boolean {
  const main = innerFrame();
  if (!main?.getAttribute('src') || stateOf(main) === 'complete') return false;
  return stateOf(main.contentDocument?.querySelector('#treeFrame')) === 'loading';
}

/** The empty page in a frame gives way to the first one. What can't be read is the browser's own, about a failure. */
function stateOf(frame: HTMLIFrameElement | null | undefined): DocumentReadyState {
  const page = frame?.contentDocument;
  if (page === null) return 'complete';
  return page && page.URL !== 'about:blank' ? page.readyState : 'loading';
}

/** Makes the menu of what the main page has handed over. Answers with whether the server can be reached. */
export async function bloatNatTblExplorer(): Promise<boolean> {
  const isOnline = await contactServer();
  menus.natTblExplorer = groupsOf(menus.ifrmXWjsonInfo, { isOnline, isOnDevice: isStageOnDevice });
  return isOnline;
}

export function closeExplorer(): void {
  showPage('xylarf');
}

/** The groups are still there. */
export function backStageExplorer(): void {
  showPage('explorer');
}

/** Groups of one name show their dashboards together. */
export function showStages(title: string): void {
  const stages = menus.natTblExplorer.filter(({ textLabel }) => textLabel === title).flatMap(({ items }) => items);
  if (stages.length === 0) {
    showAlert(NO_STAGES, '');
    return;
  }
  const rows = stages.map(
    ({ textLabel, detailTextLabel, accessoryText, urlAssigned }): MenuRow => ({
      label: textLabel,
      detail: detailTextLabel,
      action: accessoryText || 'View',
      choose: () => openStage(urlAssigned),
    }),
  );
  showMenu('stagelist', ['Back', backStageExplorer], [{ id: 'stg', title, rows }]);
}
