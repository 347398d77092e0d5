/** What the single-page layout offers by name. */
import { getPropertiesApplyDescMenu, getPropertiesApplyKeyMenu, PropertiesApply } from './commands/applyMenu';
import { showSaveDialog } from './commands/saveDialog';
import { SetARSEspExpXLSModalValues, setARSEspExpXLS } from './commands/spreadsheetGap';
import { selectItemsChecked } from './explorerTree/dragging';
import { initLayout } from './layout/building';
import { takeRoomForChart } from './layout/chartSize';
import { setEasLayout } from './layout/filling';
import { setEasPeriodo, shCellEasPeriodo } from './layout/periodBar';
import { finishResizeLayout, updateInputsSearchsEASExplorer } from './layout/resizing';
import { revealChart, setEditionModeSplit, showOnlyGraph, showOnlyTable, showTableGraph } from './layout/viewModes';
import { attachWinImgCollapse } from './propertiesPanel/folding';
import { hideEASColumn, updatePropValues } from './propertiesPanel/mirroring';
import { OpendhtmlDialog } from './propertiesPanel/pageDialog';
import { expandPropsLayout } from './propertiesPanel/sections';
import { showEasPropsLayout } from './propertiesPanel/showing';

export const workspace = {
  OpendhtmlDialog,
  PropertiesApply,
  SetARSEspExpXLSModalValues,
  attachWinImgCollapse,
  expandPropsLayout,
  getPropertiesApplyDescMenu,
  getPropertiesApplyKeyMenu,
  hideEASColumn,
  showEasPropsLayout,
  updatePropValues,
  finishResizeLayout,
  initLayout,
  revealChart,
  selectItemsChecked,
  setARSEspExpXLS,
  setEasLayout,
  setEasPeriodo,
  setEditionModeSplit,
  shCellEasPeriodo,
  showOnlyGraph,
  showOnlyTable,
  showSaveDialog,
  showTableGraph,
  takeRoomForChart,
  updateInputsSearchsEASExplorer,
};
