/** What the single-page layout offers by name. */
import { selectItemsChecked } from './explorerTree/dragging';
import { initLayout } from './layout/building';
import { setEasLayout } from './layout/filling';
import { setEasPeriodo, shCellEasPeriodo } from './layout/periodBar';
import { finishResizeLayout, updateInputsSearchsEASExplorer } from './layout/resizing';
import { setEditionModeSplit, showOnlyGraph, showOnlyTable, showTableGraph } from './layout/viewModes';
import { attachWinImgCollapse } from './properties/folding';
import { hideEASColumn, updatePropValues } from './properties/mirroring';
import { OpendhtmlDialog } from './properties/pageDialog';
import { expandPropsLayout } from './properties/sections';
import { showEasPropsLayout } from './properties/showing';

export const workspace = {
  OpendhtmlDialog,
  attachWinImgCollapse,
  expandPropsLayout,
  hideEASColumn,
  showEasPropsLayout,
  updatePropValues,
  finishResizeLayout,
  initLayout,
  selectItemsChecked,
  setEasLayout,
  setEasPeriodo,
  setEditionModeSplit,
  shCellEasPeriodo,
  showOnlyGraph,
  showOnlyTable,
  showTableGraph,
  updateInputsSearchsEASExplorer,
};
