import { showAlert } from '../../messages/alerts';
import { appText } from '../../messages/texts';
import { clearSteadyMobileMsg, coverWith } from '../../messages/wait';
import { showPage } from '../../pages';
import { contactServer } from '../../reachability';
import { mainPageWith } from '../../stages/frames';
import { beginMenu } from '../../stages/opening/wanted';
import { bloatNatTblExplorer, type Group } from './entries';
import { isStageOnDevice, openStage } from './opening';
import { type MenuRow, showMenu } from './panel';

const NO_STAGES = "This explorer doesn't have any stages";

/** Shows the groups of dashboards, and then the dashboards of the one that is chosen. */
export async function openExplorer(): Promise<void> {
  const entries = mainPageWith('getDashboardsInfo')?.getDashboardsInfo();
  if (!entries) throw new Error('The main page has no explorer yet.');
  const isWanted = beginMenu();
  coverWith('Building menu structure');
  const isOnline = await contactServer();
  if (!isWanted()) return;
  clearSteadyMobileMsg();
  const groups = bloatNatTblExplorer(entries, { isOnline, isOnDevice: isStageOnDevice });
  if (groups.length === 0) {
    showAlert(isOnline ? NO_STAGES : 'Stage files are not available offline', '');
    return;
  }
  const rows = groups.map(({ textLabel, detailTextLabel }) => ({
    label: textLabel,
    detail: detailTextLabel,
    choose: () => showStages(textLabel, groups, isOnline),
  }));
  showMenu('explorer', ['Close', closeExplorer], [{ title: appText('dashboards'), rows }]);
}

function closeExplorer(): void {
  showPage('xylarf');
}

/** The groups are still there. */
function backStageExplorer(): void {
  showPage('explorer');
}

/** Groups of one name show their dashboards together. */
function showStages(title: string, groups: readonly Group[], isOnline: boolean): void {
  const stages = groups.filter(({ textLabel }) => textLabel === title).flatMap(({ items }) => items);
  if (stages.length === 0) {
    showAlert(NO_STAGES, '');
    return;
  }
  const rows = stages.map(
    ({ textLabel, urlAssigned }): MenuRow => ({
      label: textLabel,
      detail: isOnline ? '' : 'Offline Ready',
      action: isOnline ? 'Open' : 'View',
      choose: () => openStage(urlAssigned),
    }),
  );
  showMenu('stagelist', ['Back', backStageExplorer], [{ title, rows }]);
}
