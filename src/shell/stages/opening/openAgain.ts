import { pageWith, type ShellPage } from '../../../page';
import { mainPageWith } from '../frames';
import { opened } from '../opened';

/** Opens what the main page shows once more: an analysis, or else the dashboard. */
export function openAgain(isRefresh = false): void {
  const app = pageWith<ShellPage>(window, 'summonXWstage');
  if (mainPageWith('appEASframeVisible')?.appEASframeVisible()) app?.summonXWeas(opened.XWcurrentEAS, isRefresh);
  else app?.summonXWstage(opened.XWcurrentStage, isRefresh);
}
