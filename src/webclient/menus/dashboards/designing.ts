/** New dashboards and groups, and dashboards opened to be edited. The designer's page takes the place of this one. */

import { page, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { askForValue } from '../../common/dialogs/askForValue';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { openWindowDialog } from '../../common/dialogs/opening';
import { setFieldValue } from '../../common/elements';
import { getckIdparam, rootDir } from '../../common/requests/addresses';
import { formWithId, sendWith } from '../../common/requests/forms';
import { stagePage } from '../../common/requests/stagePages';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { PLACES } from '../../common/components/componentSettings';
import { Stage } from '../../stage/opening/stages';
import { postForNextPage } from '../../stage/posts/nextPage';
import { postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { hidePogressPage, ShowPogressPage } from '../../stage/posts/waitOverlay';

/** Between the name, the group and the picture of a new dashboard. */
const SEPARATOR = '_XWSNewStg_';
const FLOATING_WINDOW = 5;

export function OpenNewStg(): void {
  whenSaved('OpenNewStg', () => {
    const address = `${rootDir()}new_stage.php${getckIdparam('?')}`;
    openWindowDialog(address, [window], null, 405, 255, dcb_openNewStg_stage);
  });
}

export function dcb_openNewStg_stage(answer: string): void {
  const main = parentPage();
  if (main && !main.bDashEditionMode) call(main, { showhideToolbarG9: [true] });
  if (main) main.bDashEditionMode = true;
  SetStageModalValues(answer);
}

/** The answer is the number of a dashboard to edit, or -1 with the name and group of a new one. */
export function dcb_openWebDesigner(answer: string): void {
  const [stage = '', name = '', group = ''] = answer.split(SEPARATOR);
  if (stage === '-1') SetStageModalValues(name + SEPARATOR + group + SEPARATOR);
  else editStage(stage);
}

export function editStage(stage: string): void {
  const main = parentPage();
  call(main, { GoStageNotExported: [Number(stage)] });
  if (main) main.nStageExpand = Number(stage);
  call(main, { MainMarkStage: [] });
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
    const wasEdited = main?.bDashEditionMode ?? false;
    if (main) main.bDashEditionMode = true;
    const fields = { idnStage: `${stage}`, idCompOption: 'DB', idCompNewValue: 'Load' };
    postDesignForm('loadeditstage.php', fields, () => {
      if (main) main.bDashEditionMode = wasEdited;
    });
  });
}

/** The dashboard was saved in the designer: shows it as its users will see it. */
export function OpenPreviewStg(): void {
  if (!page.nAuxStage || page.nAuxStage < 0) return;
  const size = (window as unknown as StagePage).aCompsInfo?.INFO?.Stage?.[PLACES.stage.size] ?? '1024x768';
  Stage(stagePage(page.nAuxStage), FLOATING_WINDOW, undefined, String(size));
}

export function OpenNewDashGroup(): void {
  askForValue({ title: page.ML[851], label: page.ML[74], value: '' }, SetNewDashGroupModalValues);
}

export function SetNewDashGroupModalValues(answer: string | null | undefined): void {
  const name = answer?.split('\n', 1)[0]?.trim();
  if (!name) return;
  const fields = { idStageName: name, idGroupKey: '-1', idImage: '' };
  sendWith(fields, () =>
    postIntoUpdateFrame(`${page.jsDir}addnewdashgroup.php`, { expects: 'confirmation' }, formWithId('idNewStgForm')),
  );
}

/** The designer may hold a dashboard with changes. Who wants them saved comes back here after that. */
function whenSaved(nextStep: string, run: () => void): void {
  const main = parentPage();
  if (!main?.bDashEditionMode) call(main, { showhideToolbarG9: [true] });
  if (!main?.bDashEditionMode || main.bDashSaved) {
    run();
    return;
  }
  const save = () => call(window, { StgParams: [nextStep, 'DB', 'Save', 0] });
  askYesNo({ title: page.ML.Stage, message: page.ML[745] }, save, run);
}

function postDesignForm(address: string, fields: Readonly<Record<string, string>>, stayed?: () => void): void {
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  ShowPogressPage();
  const main = parentPage();
  const wasSaved = main?.bDashSaved ?? true;
  if (main) main.bDashSaved = true; // as the next one is
  const stays = () => {
    if (main) main.bDashSaved = wasSaved;
    hidePogressPage();
    stayed?.();
  };
  postForNextPage(window as unknown as StagePage, page.jsDir + address, stays, formWithId('idNewStgForm'));
}
