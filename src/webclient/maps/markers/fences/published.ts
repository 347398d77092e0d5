/*
 * Gathers what the neighbouring modules on geofences export, together with the colour dialogue,
 * into one object. Nothing is wrapped: a call through it runs the module's own function on the
 * state all of them share.
 */
import { fnShowChooseColorDlg } from '../../../common/colours/colourWindow';
import { OnChangeColor, selectColor, setSelectedShapeColor } from './colour';
import { checkUpdateFilterCercasPending, deleteCercas, deleteSelectedShape, filterCercas, saveMap } from './commands';
import { objFigureData } from './geofences';
import { checkRefreshCercasPending, getCercasFilter, refreshCercas } from './loading';
import { checkMarkersInPolygon, outCerca, overCerca, showCercaInfo } from './markersInside';
import { clearSelection, setSelection, ToogleDrawDelete, toogle_DrawManager } from './selection';

/**
 * The shorthand makes each import's name its key too, so renaming a function in its module also
 * changes what callers by name must ask for.
 */
export const fences = {
  OnChangeColor,
  ToogleDrawDelete,
  checkMarkersInPolygon,
  checkRefreshCercasPending,
  checkUpdateFilterCercasPending,
  clearSelection,
  deleteCercas,
  deleteSelectedShape,
  filterCercas,
  fnShowChooseColorDlg,
  getCercasFilter,
  objFigureData,
  outCerca,
  overCerca,
  refreshCercas,
  saveMap,
  selectColor,
  setSelectedShapeColor,
  setSelection,
  showCercaInfo,
  toogle_DrawManager,
};
