/** The way to the start page of the workspace. */
import { type DesignerPage, page, pageWith } from '../../../../page';
import { call } from '../../../common/attempt';
import { load_tree } from '../../mainPage/explorerPanel';
import { valuesOf } from '../../mainPage/frames';
import '../../mainPage/sharedValues';
import { designerFrame, NEW_STAGE, stageNumber } from '../designedStage';
import { hideAddPopUp } from '../toolbar';
import { closeOpenWindow, narrowPanel } from './designerDialog';
import { askToSave, closeSettingsAndPanel, leaveEditing } from './leaving';
import { editState, formOfStage, leadStageTo, showStageBusy } from './stageFrame';

const FOLLOW_UP = 'gohome';

/** Asks first whether to save what was changed. A new dashboard that is just being saved stays until that has ended. */
export function showHome(): void {
  const designer = pageWith<DesignerPage>(valuesOf('mainFrame'), 'isSavingDesign');
  if (stageNumber() === NEW_STAGE && designer?.isSavingDesign()) return;
  if (page.objWDDialog?.close) narrowPanel();
  closeOpenWindow();
  hideAddPopUp();
  if (stageNumber() === NEW_STAGE) askToSave(saveNew, continueShowHome);
  else if (page.bDashEditionMode && !page.bDashSaved) askToSave(saveAndShowHome, continueShowHome);
  else continueShowHome();
}

function saveNew(): void {
  if (page.bDashEditionMode) closeSettingsAndPanel();
  call(window, { saveNewStage: [page.nGroupStageExpand, FOLLOW_UP] });
}

function saveAndShowHome(): void {
  leaveEditing();
  const designer = designerFrame();
  if (!designer) return;
  Object.assign(page, { bDashSaved: true, bDashEditionMode: false });
  designer.StgParams(FOLLOW_UP, 'DB', 'Save', 0);
}

export function continueShowHome(): void {
  closeOpenWindow();
  page.ly_properties?.expand();
  narrowPanel();
  showStageBusy();
  leaveEditing();
  const stage = valuesOf('mainFrame');
  if (!stage || !formOfStage()) return;
  const before = editState();
  leadStageTo('home.php', before);
  stage.nAuxStage = null; // or the explorer would lead to its group
  Object.assign(page, { bDashSaved: true, bDashEditionMode: false });
  page.obj_ly_toolbar_mainFrame?.enableItem('save'); // the explorer doesn't come during a save, which may lead here
  load_tree(true);
  valuesOf('treeFrame')?.treeList?.unselect();
}
