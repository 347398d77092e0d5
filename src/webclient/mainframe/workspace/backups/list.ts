/** The server keeps earlier versions of a dashboard. Its page lists them in a tab of the dashboard's details. */
import { page } from '../../../../page';
import type { Cell } from '../../../../surroundings/ui/cell';
import { stageNumber } from '../designedStage';
import '../detailTabs';

export function backupsTab(): Cell | undefined {
  return page.detailTabbar?.cells('details_restore');
}

/** A dashboard that was never saved has none. */
export function reloadDetailsRestoreTab(): void {
  const tab = backupsTab();
  const stage = stageNumber();
  if (!tab || stage <= 0) return;
  const stop = tab.on('contentLoaded', () => {
    stop();
    tab.progressOff();
  });
  tab.load('restorestagewiz.php', { nAuxStage: stage });
}
