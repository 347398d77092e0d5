/** What the main page offers by name besides, where dashboards are designed. */
import { getWDCompName } from './componentName';
import { attachWinImgCollapse } from './panel/folding';
import { closePropsLayout, showPropsLayout } from './panel/showing';
import { resetObjFormTabs } from './panel/tabs';
import { continuePreviewSaveNewStage, continuePreviewSaveStage, continuePreviewStageWithoutSave } from './preview';
import { refreshStage } from './refreshing';
import { exportStagePHP, exportStageWD, saveStage } from './saving';
import { doActionToolbarLy, hideAddPopUp } from './toolbar';

export const workspace = {
  attachWinImgCollapse,
  closePropsLayout,
  continuePreviewSaveNewStage,
  continuePreviewSaveStage,
  continuePreviewStageWithoutSave,
  doActionToolbarLy,
  exportStagePHP,
  exportStageWD,
  getWDCompName,
  hideAddPopUp,
  refreshStage,
  resetObjFormTabs,
  saveStage,
  showPropsLayout,
};
