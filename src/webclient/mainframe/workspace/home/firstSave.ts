/** A new dashboard gets its name, group and picture when it is saved for the first time. */
import { type DesignerPage, page, pageWith } from '../../../../page';
import { tell } from '../../../common/dialogs/tell';
import { isInWorkspace } from '../../../common/pageKind';
import { copyOfForm } from '../../../common/requests/forms';
import { postIntoFrame } from '../../../common/requests/framePosts';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import '../../mainPage/explorerPanel';
import { frameElement, valuesOf } from '../../mainPage/frames';
import { showhideToolbarG9 } from '../../mainPage/layoutParts';
import '../../mainPage/sharedValues';
import { openStageDialog } from './designerDialog';
import { continueShowStagesGroup, showStagesGroup } from './groups';
import { showGuestTabs } from './guestTabs';
import { continueShowHome, showHome } from './home';
import { returnToEditing } from './leaving';
import { asGroupShown, groupKeyOf, SEPARATOR } from './newStageValues';
import { editState, fieldOfStage, fillStage, formOfStage, leadStageTo, showStageBusy } from './stageFrame';

const SAVING_BUTTONS = ['save', 'preview'];
/** A hidden frame of the designer's page, or of this one. */
const ANSWERS = 'frameUpdateSave';

/** `sCompId`: the step that follows, such as "gohome". It waits in the dashboard's page while people think of a name. */
export function saveNewStage(dashsgroupkey: Key, sCompId?: string): void {
  const opened = openStageDialog({
    id: 'save_new_stage',
    action: page.ML[157],
    width: 400,
    height: 205,
    closable: false,
    address: 'new_stage.php',
    group: groupKeyOf(dashsgroupkey),
  });
  opened._dlgCallbackCancel = cancelNewStage;
  if (sCompId) fillStage({ idCompOption: sCompId });
  page._dlgCallback = dcb_AMopenNewStg_stage;
}

export function dcb_AMopenNewStg_stage(sNewValues: string | undefined): void {
  if (!sNewValues || !frameElement('mainFrame')) return;
  if (isInWorkspace() && !formOfStage('idNewStgForm')) {
    tell(page.ML[1000]); // it comes anew, as after many changes
    return;
  }
  const before = editState();
  showStageBusy();
  showhideToolbarG9(true);
  Object.assign(page, { bDashSaved: true, bDashEditionMode: true });
  const [idStageName = '', idGroupKey = '', idImage = ''] = sNewValues.split(SEPARATOR);
  page.nGroupStageExpand = asGroupShown(idGroupKey);
  fillStage({ idStageName, idGroupKey, idImage });
  for (const button of SAVING_BUTTONS) page.obj_ly_toolbar_mainFrame?.disableItem(button);
  if (isInWorkspace()) store();
  else leadStageTo('addnewstage.php', before);
  fillStage({ idCompOption: '' });
}

/** The server's answer numbers the dashboard, and takes the step that waits. All changes reach the server before. */
function store(): void {
  const form = formOfStage('idNewStgForm');
  if (!form) return;
  const ofStage = form.ownerDocument.querySelector<HTMLIFrameElement>(`iframe:is(#${ANSWERS}, [name=${ANSWERS}])`);
  const filled = copyOfForm(form);
  const finish = () => {
    for (const button of SAVING_BUTTONS) page.obj_ly_toolbar_mainFrame?.enableItem(button);
    page.objMainLayout?.cells('b').progressOff();
  };
  const designer = pageWith<DesignerPage>(frameElement('mainFrame')?.contentWindow, 'queueLeaving');
  const stayUnsaved = () => {
    designer?.callOffLeaving();
    page.bDashSaved = false;
    returnToEditing(true);
    finish();
  };
  const post = (end: () => void) => {
    postIntoFrame(filled, ofStage ?? ANSWERS, 'addnewstage.php', {
      expects: 'confirmation',
      answered() {
        showGuestTabs(true);
        finish();
        end();
      },
      failed(message) {
        stayUnsaved();
        end();
        tell(message);
      },
      replaced() {
        finish();
        end();
      },
    });
  };
  const refuse = () => {
    stayUnsaved();
    tell(page.ML[1000]);
  };
  if (designer) designer.queueLeaving(true, post, refuse);
  else post(() => {});
}

/** Runs whenever the dialog closes. After an answer no step waits any more. */
export function cancelNewStage(): void {
  const step = fieldOfStage('idCompOption')?.value ?? '';
  fillStage({ idCompOption: '' });
  if (page.objWDDialog) page.objWDDialog._dlgCallbackCancel = null;
  const hasChanges = page.bDashEditionMode && !page.bDashSaved; // as they would be lost, people are asked again
  if (step.includes('GoStagesGroup')) {
    const [, group = ''] = step.split(',');
    if (hasChanges) showStagesGroup(group);
    else giveUpFor(group);
  } else if (step.includes('gohome')) {
    if (hasChanges) showHome();
    else continueShowHome();
  } else if (hasChanges) returnToEditing(true); // the dashboard has come anew, without the step that had hidden its bars
}

/** Nobody is asked for the name again: the dashboard isn't a new one any more. */
function giveUpFor(group: Key): void {
  const stage = valuesOf('mainFrame');
  if (stage) stage.nAuxStage = 0;
  continueShowStagesGroup(group);
}
