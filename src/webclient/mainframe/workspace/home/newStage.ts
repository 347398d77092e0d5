/** A new dashboard begins with a dialog about its model and look, and opens in the designer before it has a name. */
import { page } from '../../../../page';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import { showHideTree } from '../../mainPage/explorerPanel';
import { frameElement, valuesOf } from '../../mainPage/frames';
import { IsTreeVisible, showhideToolbarG9 } from '../../mainPage/layoutParts';
import '../../mainPage/sharedValues';
import { removeLayoutLeftBorder } from '../tabs/sizes';
import { doChangeTab } from '../tabs/switching';
import { closeOpenWindow, openStageDialog } from './designerDialog';
import { showGuestTabs } from './guestTabs';
import { asGroupShown, SEPARATOR } from './newStageValues';
import { editState, fillStage, leadStageTo, showStageBusy } from './stageFrame';

const DASHBOARDS = '2'; // in the explorer's list

export function addNewStage(dashsgroupkey: Key): void {
  openStageDialog({
    id: 'new_stage',
    action: page.ML[50],
    width: 550,
    height: 550,
    address: 'addstagewiz.php',
    group: dashsgroupkey,
  });
}

/** The dialog's answer. */
export function callbackAddNewStage(dashsgroupkey: Key, nCube: Key, idTemplate: Key, idLayout: Key): void {
  closeOpenWindow();
  if (!frameElement('mainFrame')) return;
  const before = editState();
  showStageBusy();
  if (IsTreeVisible()) showHideTree(true);
  showhideToolbarG9(true);
  Object.assign(page, { bDashSaved: true, bDashEditionMode: true });
  page.nGroupStageExpand = asGroupShown(dashsgroupkey);
  doChangeTab('design');
  showGuestTabs(false);
  removeLayoutLeftBorder();
  const idStageName = [dashsgroupkey, nCube, idTemplate, idLayout].join(SEPARATOR);
  fillStage({ idStageName, idCompOption: 'NEWTEMPLATE' });
  leadStageTo('loadeditstage.php', before);
  valuesOf('treeFrame')?.treeList?.select(DASHBOARDS);
}
