import { showAlert } from '../../messages/alerts';
import { appText } from '../../messages/texts';
import { showPage } from '../../pages';
import { contactServer } from '../../reachability';
import { mainPageWith } from '../../stages/frames';
import { type GroupRow, groupRows, type StageRow } from './entries';
import { showMenu } from './panel';
import { isStageOnDevice, openStage } from './stages';

/** Shows the groups of dashboards, and then the dashboards of the one that is chosen. */
export function openExplorer(): void {
  const entries = mainPageWith('getDashboardsInfo')?.getDashboardsInfo();
  if (!entries) throw new Error('The main page has no explorer yet.');
  const groups = groupRows(entries, { isOnline: contactServer(), isOnDevice: isStageOnDevice });
  if (groups.length === 0) return;
  const rows = groups.map(({ textLabel, detailTextLabel }) => ({
    label: textLabel,
    detail: detailTextLabel,
    choose: () => showStages(textLabel, groups),
  }));
  showMenu('explorer', ['Close', () => showPage('xylarf')], [{ title: appText('dashboards'), rows }]);
}

/** Groups of one name show their dashboards together. */
function showStages(title: string, groups: readonly GroupRow[]): void {
  const stages = groups.filter(({ textLabel }) => textLabel === title).flatMap(({ items }) => items);
  if (stages.length === 0) showAlert("This explorer doesn't have any stages");
  else showMenu('stagelist', ['Back', () => showPage('explorer')], [{ title, rows: stages.map(rowOf) }]);
}

function rowOf({ textLabel, detailTextLabel, urlAssigned }: StageRow) {
  const action = detailTextLabel ? 'View' : 'Open';
  return { label: textLabel, detail: detailTextLabel, action, choose: () => openStage(urlAssigned) };
}
