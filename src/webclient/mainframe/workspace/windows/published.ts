import { doUnloadDialog, editAtt } from './attribute';
import { doExecuteURL, showImportExcelData, showModelManager, showModelProperties } from './modelManager';
import { filterStage, filterStageCallback, showMasterFilterWindow } from './stageFilters';

export const windows = {
  doExecuteURL,
  doUnloadDialog,
  editAtt,
  filterStage,
  filterStageCallback,
  showImportExcelData,
  showMasterFilterWindow,
  showModelManager,
  showModelProperties,
};
