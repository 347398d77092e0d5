/** What the single-page layout offers by name. */
import { selectItemsChecked } from './explorerTree/dragging';
import { initLayout } from './layout/building';
import { setEasLayout } from './layout/filling';
import { setEasPeriodo, shCellEasPeriodo } from './layout/periodBar';
import { finishResizeLayout, updateInputsSearchsEASExplorer } from './layout/resizing';
import { setEditionModeSplit, showOnlyGraph, showOnlyTable, showTableGraph } from './layout/viewModes';
import { attachWinImgCollapse } from './propertiesPanel/folding';
import { hideEASColumn, updatePropValues } from './propertiesPanel/mirroring';
import { OpendhtmlDialog } from './propertiesPanel/pageDialog';
import { expandPropsLayout } from './propertiesPanel/sections';
import { showEasPropsLayout } from './propertiesPanel/showing';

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
