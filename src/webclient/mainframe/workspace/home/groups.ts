/** The way to the groups and their dashboards. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import type { Key } from '../../../data/catalogue/cubes';
import '../../mainPage/explorerPanel';
import '../../mainPage/sharedValues';
import { designerFrame, NEW_STAGE, stageNumber } from '../designedStage';
import { showModelManager } from '../windows/modelManager';
import { narrowPanel } from './designerDialog';
import { askToSave, leaveEditing } from './leaving';
import { type EditState, editState, fieldOfStage, leadStageTo, showStageBusy } from './stageFrame';

const GROUPS = 'loadgroupsandstages.php';
/** These are models, not groups of dashboards. */
const MODELS: readonly unknown[] = ['Models', 'Pardix'];

/** Whatever shows makes way at once: the explorer offers this where no dashboard is being edited. */
export function showGroupsStages(): void {
  showStageBusy();
  leadStageTo(GROUPS, editState());
}

/** Asks first whether to save what was changed. */
export function showStagesGroup(dashsgroupkey: Key): void {
  if (MODELS.includes(dashsgroupkey)) {
    showModelManager(String(dashsgroupkey));
    return;
  }
  showStageBusy();
  leaveEditing();
  const before = editState();
  const followUp = `GoStagesGroup,${dashsgroupkey}`;
  const goOn = () => continueTo(dashsgroupkey, before);
  const mustAnswer = { closable: false }; // the bars of the dashboard are gone
  if (stageNumber() === NEW_STAGE)
    askToSave(() => call(window, { saveNewStage: [page.nGroupStageExpand, followUp] }), goOn, mustAnswer);
  else if (page.bDashEditionMode && !page.bDashSaved)
    askToSave(() => designerFrame()?.StgParams(followUp, 'DB', 'Save', 0), goOn, mustAnswer);
  else goOn();
}

export function continueShowStagesGroup(dashsgroupkey: Key): void {
  leaveEditing(); // the first save of a dashboard has shown its bars again
  continueTo(dashsgroupkey, editState());
}

/** `before`: what holds again when the groups don't come. */
function continueTo(dashsgroupkey: Key, before: EditState): void {
  page.ly_properties?.expand();
  narrowPanel();
  Object.assign(page, { bDashEditionMode: true, bDashSaved: true });
  const field = fieldOfStage('dashsgroupkey');
  if (!field) {
    page.objMainLayout?.cells('b').progressOff();
    return;
  }
  field.value = String(dashsgroupkey);
  page.nGroupStageExpand = dashsgroupkey;
  leadStageTo(GROUPS, before);
}
