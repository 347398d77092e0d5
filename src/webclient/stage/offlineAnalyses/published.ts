/** The list of analyses and data sets on a device, as its page calls it by name. */
import {
  clearListEASOffline,
  deleteEASItemList,
  fillEASOfflineList,
  getEASOfflineSelected,
  getMDEASOffline,
  setListEASTmp,
} from './analyses';
import { appEAS_WaddCube, checkHaveMiniCubes, goMenuGenData, showMenuGenData } from './dataMenu';
import { fillMinicubeList, getMiniCubeSelected, setMiniCubeSel } from './dataSets';
import { showEASHTML } from './opening';
import { confirmDeleteEASItem, setEASAppInfo, setEASSel, setNewMiniCubeSel } from './selectingAnalyses';

export const offlineAnalyses = {
  appEAS_WaddCube,
  checkHaveMiniCubes,
  clearListEASOffline,
  confirmDeleteEASItem,
  deleteEASItemList,
  fillEASOfflineList,
  fillMinicubeList,
  getEASOfflineSelected,
  getMDEASOffline,
  getMiniCubeSelected,
  goMenuGenData,
  setEASAppInfo,
  setEASSel,
  setListEASTmp,
  setMiniCubeSel,
  setNewMiniCubeSel,
  showEASHTML,
  showMenuGenData,
};
