/** What the main page offers by name besides, where dashboards are designed. */
import { reloadDetailsRestoreTab } from './backups/list';
import { confirmRestoreDash, continueRestoreDash, restoreCheckDashSaved } from './backups/restoring';
import { genDashThumbnail, retrieveDashThumbnail } from './backups/thumbnail';
import { getWDCompName } from './componentName';
import { dashboardActions } from './dashboardActions/published';
import { details } from './details/published';
import { guests } from './guests/published';
import { home } from './home/published';
import { attachWinImgCollapse } from './panel/folding';
import { holdDashboardRoom } from './panel/heldRoom';
import { closePropsLayout, showPropsLayout } from './panel/showing';
import { resetObjFormTabs } from './panel/tabs';
import { attachFilterForm, filterFillGrid } from './popupFilters/form';
import { continuePreviewSaveNewStage, continuePreviewSaveStage, continuePreviewStageWithoutSave } from './preview';
import { refreshStage } from './refreshing';
import { exportStagePHP, exportStageWD, saveStage } from './saving';
import { removeSlide, removeSlideComp } from './slides/deletionQuestion';
import { updateWDialogSlidesMD } from './slides/propertiesPage';
import { tabs } from './tabs/published';
import { doActionToolbarLy, hideAddPopUp } from './toolbar';
import { windows } from './windows/published';

export const workspace = {
  ...dashboardActions,
  ...details,
  ...guests,
  ...home,
  ...tabs,
  ...windows,
  attachFilterForm,
  attachWinImgCollapse,
  closePropsLayout,
  confirmRestoreDash,
  continuePreviewSaveNewStage,
  continuePreviewSaveStage,
  continuePreviewStageWithoutSave,
  continueRestoreDash,
  doActionToolbarLy,
  exportStagePHP,
  exportStageWD,
  filterFillGrid,
  genDashThumbnail,
  getWDCompName,
  hideAddPopUp,
  holdDashboardRoom,
  refreshStage,
  reloadDetailsRestoreTab,
  removeSlide,
  removeSlideComp,
  resetObjFormTabs,
  restoreCheckDashSaved,
  retrieveDashThumbnail,
  saveStage,
  showPropsLayout,
  updateWDialogSlidesMD,
};
