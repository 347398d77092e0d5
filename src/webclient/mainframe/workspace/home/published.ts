import { cancelNewStage, dcb_AMopenNewStg_stage, saveNewStage } from './firstSave';
import { continueShowStagesGroup, showGroupsStages, showStagesGroup } from './groups';
import { continueShowHome, showHome } from './home';
import { returnToEditing } from './leaving';
import { addNewStage, callbackAddNewStage } from './newStage';

export const home = {
  addNewStage,
  callbackAddNewStage,
  cancelNewStage,
  continueShowHome,
  continueShowStagesGroup,
  dcb_AMopenNewStg_stage,
  returnToEditing,
  saveNewStage,
  showGroupsStages,
  showHome,
  showStagesGroup,
};
