/** New dashboards and groups, and dashboards opened to be edited. The designer's page takes the place of this one. */
import { page } from '../../../page';
import { getckIdparam, rootDir } from '../../common/addresses';
import { call } from '../../common/attempt';
import { askForValue } from '../../common/dialogs/askForValue';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { openWindowDialog } from '../../common/dialogs/opening';
import { setFieldValue } from '../../common/elements';
import { formWithId, submitForm } from '../../common/forms';
import { postIntoFrame } from '../../common/framePosts';
import { parentPage } from '../../common/parentPage';
import '../../common/texts/table';
import { GetTargetName } from '../../stage/posts/updateFrame';
import { hidePogressPage, ShowPogressPage } from '../../stage/posts/waitOverlay';
import { dcb_openNewStg_stage } from '../../stage/updates/designerAnswers';

/** Between the name, the group and the picture of a new dashboard. */
const SEPARATOR = '_XWSNewStg_';

export function OpenNewStg(): void {
  whenSaved('OpenNewStg', () => {
    const address = `${rootDir()}new_stage.php${getckIdparam('?')}`;
    openWindowDialog(address, [window], null, 405, 255, dcb_openNewStg_stage);
  });
}

/** Makes the dashboard that the dialog has described. */
export function SetStageModalValues(newStage: string): void {
  const [idStageName = '', idGroupKey = '', idImage = ''] = newStage.split(SEPARATOR);
  postDesignForm('addnewstage.php', { idStageName, idGroupKey, idImage });
}

/** Opens a dashboard in the designer. */
export function GoStageNotExported(stage: number | string): void {
  whenSaved(`GoStageNotExported,${stage}`, () => {
    const main = parentPage();
    if (main) main.bDashEditionMode = true;
    postDesignForm('loadeditstage.php', { idnStage: `${stage}`, idCompOption: 'DB', idCompNewValue: 'Load' });
  });
}

export function OpenNewDashGroup(): void {
  askForValue({ title: page.ML[851], label: page.ML[74], value: '' }, SetNewDashGroupModalValues);
}

export function SetNewDashGroupModalValues(name: string): void {
  ShowPogressPage();
  const fields = { idStageName: name, idGroupKey: '-1', idImage: '' };
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  const form = formWithId('idNewStgForm');
  postIntoFrame(form, GetTargetName(), `${page.jsDir}addnewdashgroup.php`, { onReply: hidePogressPage });
  for (const id of Object.keys(fields)) setFieldValue(id, '');
}

/** The designer may hold a dashboard with changes. Who wants them saved comes back here after that. */
function whenSaved(nextStep: string, run: () => void): void {
  const main = parentPage();
  if (!main?.bDashEditionMode) call(main, 'showhideToolbarG9', true);
  if (!main?.bDashEditionMode || main.bDashSaved) {
    run();
    return;
  }
  const answered = (next: () => void) => () => {
    main.bDashSaved = true;
    next();
  };
  const save = () => call(window, 'StgParams', nextStep, 'DB', 'Save', false);
  askYesNo({ title: page.ML.Stage, message: page.ML[745] }, answered(save), answered(run));
}

function postDesignForm(address: string, fields: Readonly<Record<string, string>>): void {
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  submitForm(formWithId('idNewStgForm'), '_self', page.jsDir + address);
}
