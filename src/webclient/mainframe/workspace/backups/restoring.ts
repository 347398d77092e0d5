/** An earlier version of the dashboard takes the place of the open one. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { askYesNo } from '../../../common/dialogs/askYesNo';
import '../../../common/texts/table';
import '../../mainPage/sharedValues';
import { designerFrame, stageNumber } from '../designedStage';
import { saveStage } from '../saving';
import { backupsTab } from './list';

/** The dashboard needs about as long to come back. */
const MILLISECONDS_BEFORE_DESIGN = 1250;

/** When the versions show: what was changed since the last save would be lost with a restored one. */
export function restoreCheckDashSaved(): void {
  if (stageNumber() <= 0 || !page.bDashEditionMode || page.bDashSaved) return;
  askYesNo({ title: page.ML[141], message: page.ML[745], isWarning: true }, () => {
    backupsTab()?.progressOn();
    saveStage();
  });
}

/** The server's page names the version. */
export function confirmRestoreDash(backup: string): void {
  const { 141: title, restore_restore_dash: message } = page.ML;
  askYesNo({ title, message, isWarning: true }, () => continueRestoreDash(backup));
}

export function continueRestoreDash(backup: string): void {
  const designer = designerFrame();
  if (!designer) return;
  designer.StgParams('Stage', 'RestoreStage', backup);
  setTimeout(() => call(window, { doChangeTab: ['design'] }), MILLISECONDS_BEFORE_DESIGN);
}
