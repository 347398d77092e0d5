/** What pages and the phone's native layer can call to open dashboards and analyses, and of what the device keeps of them. */
import { crc32 } from '../../webclient/common/values/checksum';
import { showPage } from '../pages';
import { deleteStageCache, deleteStageCacheConfirm, updateStageAfterDeleteCache } from './kept/deleteCache';
import { deleteDimFiltersFiles } from './kept/dimensionLists';
import { isStageExported } from './opening/isStageExported';
import { OC_summonXWeas, OC_summonXWstage } from './opening/nativeRequests';
import { summonXWeas } from './opening/openAnalysis';
import { summonXWstage } from './opening/openStage';
import { callBackFireURL } from './opening/prepare';
import { fireJovrelEAS, fireJovrelStage, fireLocalURL } from './opening/showing';
import {
  genSkeletonFrame,
  refreshSkeletonFrame,
  removeSkeletonFrame,
  setEmptySkeletonToXylarMain,
  switchToXWFrameVisibility,
} from './skeletons/display';
import { downloadSkeletonStage } from './skeletons/download';
import {
  getCurrentStageSkeleton,
  isFiltersAndSkeletonSupported,
  isOldStageLoad,
  resetSkeletonSettings,
  saveStageSkeleton,
} from './skeletons/known';
import { checkIfFileExists, checkSkeletonStageFile } from './skeletons/onDevice';

export const stages = {
  OC_summonXWeas,
  OC_summonXWstage,
  callBackFireURL,
  checkIfFileExists,
  checkSkeletonStageFile,
  crc32,
  deleteDimFiltersFiles,
  deleteStageCache,
  deleteStageCacheConfirm,
  downloadSkeletonStage,
  fireJovrelEAS,
  fireJovrelStage,
  fireLocalURL,
  genSkeletonFrame,
  getCurrentStageSkeleton,
  isFiltersAndSkeletonSupported,
  isOldStageLoad,
  isStageExported,
  refreshSkeletonFrame,
  resetSkeletonSettings() {
    removeSkeletonFrame();
    resetSkeletonSettings();
  },
  saveStageSkeleton,
  setEmptySkeletonToXylarMain,
  setSkeletonFrame() {
    showPage('xylarf');
    return genSkeletonFrame();
  },
  summonXWeas,
  summonXWstage,
  switchToXWFrameVisibility,
  updateStageAfterDeleteCache,
};
