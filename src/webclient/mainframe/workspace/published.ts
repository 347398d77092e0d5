/** What the main page offers by name besides, where dashboards are designed. */
import { continuePreviewSaveNewStage, continuePreviewSaveStage, continuePreviewStageWithoutSave } from './preview';
import { refreshStage } from './refreshing';
import { exportStagePHP, exportStageWD, saveStage } from './saving';
import { doActionToolbarLy, hideAddPopUp } from './toolbar';

export const workspace = {
  continuePreviewSaveNewStage,
  continuePreviewSaveStage,
  continuePreviewStageWithoutSave,
  doActionToolbarLy,
  exportStagePHP,
  exportStageWD,
  hideAddPopUp,
  refreshStage,
  saveStage,
};
