/** What follows when a dialog about dashboards or analyses has been answered. */
import { page, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { parentPage } from '../../common/parentPage';
import { stagePage } from '../../common/stagePages';
import '../lifeCycle/thisStage';

/** Between the name, the group and the picture of a new dashboard. */
const SEPARATOR = '_XWSNewStg_';
const FLOATING_WINDOW = 5;

/** The dashboard was saved in the designer: shows it as its users will see it. */
export function OpenPreviewStg(): void {
  if (!page.nAuxStage || page.nAuxStage < 0) return;
  const size = (window as unknown as StagePage).aCompsInfo?.INFO?.Stage?.[0] ?? '1024x768';
  call(window, 'Stage', stagePage(page.nAuxStage), FLOATING_WINDOW, undefined, String(size));
}

/** The answer is the number of a dashboard to edit, or -1 with the name and group of a new one. */
export function dcb_openWebDesigner(answer: string): void {
  const [stage = '', name = '', group = ''] = answer.split(SEPARATOR);
  if (stage === '-1') call(window, 'SetStageModalValues', name + SEPARATOR + group + SEPARATOR);
  else call(window, 'MainMenu', `EST,${stage}`);
}

export function dcb_openNewStg_stage(answer: string): void {
  const main = parentPage();
  if (main && !main.bDashEditionMode) call(main, 'showhideToolbarG9', true);
  if (main) main.bDashEditionMode = true;
  call(window, 'SetStageModalValues', answer);
}

export function dcb_newEAS(answer: string): void {
  call(window, 'SHOWEAS', `2,${answer}`);
}
