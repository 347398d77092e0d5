/** What the single-page layout offers by name. */
import { selectItemsChecked } from './explorerTree/dragging';
import { initLayout } from './layout/building';
import { setEasLayout } from './layout/filling';
import { setEasPeriodo, shCellEasPeriodo } from './layout/periodBar';
import { finishResizeLayout, updateInputsSearchsEASExplorer } from './layout/resizing';
import { setEditionModeSplit, showOnlyGraph, showOnlyTable, showTableGraph } from './layout/viewModes';

export const workspace = {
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
