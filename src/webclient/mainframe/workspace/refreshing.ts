/** Loads the dashboard as it was saved. Changes that were not are saved first, or given up. */
import { page } from '../../../page';
import { askYesNo } from '../../common/dialogs/askYesNo';
import '../../common/texts/table';
import { MainMenu } from '../mainPage/stageRelays';
import '../mainPage/sharedValues';
import { NEW_STAGE, stageNumber } from './designedStage';
import { closePropsLayout } from './panel/showing';
import { resetObjFormTabs } from './panel/tabs';
import { saveStage } from './saving';

const LOAD_AGAIN = 43; // in the main menu

export function askBeforeRefresh(): void {
  const { bDashEditionMode, bDashSaved, ML } = page;
  if (bDashEditionMode && !bDashSaved)
    askYesNo({ title: ML[141], message: ML.savebefexit }, () => saveStage('Refresh'), loadAgain);
  else if (bDashSaved) loadAgain();
  for (const button of ['save', 'preview']) page.obj_ly_toolbar_mainFrame?.enableItem(button);
}

/** A save that was to be followed by this ends here. What people have changed since is saved too. */
export function refreshStage(): void {
  if (page.bDashEditionMode && !page.bDashSaved) saveStage('Refresh');
  else loadAgain();
}

function loadAgain(): void {
  closePropsLayout('Refresh');
  resetObjFormTabs(true);
  const number = stageNumber();
  if (number === NEW_STAGE) saveStage();
  else if (number) MainMenu(LOAD_AGAIN, number);
}
