/** What the tree beside an analysis offers by name to the server's page and to the frames around it. */
import { GetDimsList } from './bubbleUp';
import { buttons } from './buttons';
import { TreeClick } from './clicks';
import { initTree } from './contents';
import { SetGroupBy } from './cube';
import { bodyTree, window_onload, window_onresize } from './start';
import { hDD_EAS_TB } from './toolbarDrops';
import { getPos, redim_onload, setPos, setWResize, unsetPos } from './width';

export const sideTree = {
  ...buttons,
  GetDimsList,
  SetGroupBy,
  TreeClick,
  bodyTree,
  getPos,
  hDD_EAS_TB,
  initTree,
  redim_onload,
  setPos,
  setWResize,
  unsetPos,
  window_onload,
  window_onresize,
};
