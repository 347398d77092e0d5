/** Shows the dashboard in a window of its own, as its readers see it: as it was saved. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { stagePage } from '../../common/requests/stagePages';
import '../../common/texts/table';
import { valuesOf } from '../mainPage/frames';
import '../mainPage/sharedValues';
import { PLACES } from '../../common/components/componentSettings';
import { designerFrame, NEW_STAGE, stageNumber } from './designedStage';

const CENTRED_WINDOW = 5;
const FOLLOW_UP = 'OpenPreviewStg';

export function previewStage(): void {
  const number = stageNumber();
  if (number === NEW_STAGE) askToSave(continuePreviewSaveNewStage);
  else if (number <= 0) return;
  else if (page.bDashEditionMode && !page.bDashSaved) askToSave(continuePreviewSaveStage);
  else continuePreviewStageWithoutSave(number);
}

function askToSave(save: () => void): void {
  askYesNo({ title: page.ML[141], message: page.ML.savepreview }, save);
}

export function continuePreviewSaveStage(): void {
  page.bDashSaved = true;
  designerFrame()?.StgParams(FOLLOW_UP, 'DB', 'Save', 0);
}

export function continuePreviewSaveNewStage(): void {
  call(window, { saveNewStage: [page.nGroupStageExpand, FOLLOW_UP] });
}

export function continuePreviewStageWithoutSave(stage: number): void {
  const designer = valuesOf('mainFrame');
  const size = designer?.aCompsInfo?.INFO.Stage?.[PLACES.stage.size] || '1200x1000';
  call(designer, { Stage: [stagePage(stage), CENTRED_WINDOW, undefined, String(size)] });
}
