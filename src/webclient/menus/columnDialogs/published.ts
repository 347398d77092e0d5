/** The dialogs for columns, by the names that menus, the designer and the server's pages call them by. */
import { EditColFormat, SetColMinWidth, SetColMinWidthModalValues, SetEditColFormatModalValues } from './askedSettings';
import { BubbleUp, dcb_BubbleUp_utils } from './bubbleUp';
import { EditColorCol, SetEditColorColModalValues } from './colours';
import { addDynProp, dlgCallBack_addDynPropEas } from './conditionalFormats';
import { dcb_GetPeriodDrop_utils, GetPeriodDrop, nix_GetPeriodDrop_utils } from './droppedPeriod';
import { dlgCallBackFilter, SetFilter } from './filter';
import { addCalColumn, dcb_addCalColumnUtils } from './formula';
import { editInd, editIndModalValues, SetEditModalValues } from './indicator';
import { AdvOrder, ColsOrder, dcb_AdvOrder_utils, dcb_ColsOrder_utils } from './order';
import { ColPerDialog, dcb_ColPerDialog_utils } from './period';
import { dcb_OrdColDPiv_utils, dcb_OrdColPiv_utils, OrdColDPiv, OrdColPiv, setArrDimsPivs } from './pivotOrder';
import { dcb_PivotDate_utils, GetStrColPiv, PivotDate, SetPivotDate } from './pivotPeriods';
import { dcb_SetConfigAdvance_utils, SetConfigAdvance } from './progressBars';
import { dcb_Ranges_utils, IsDimensionDesc, Ranges } from './ranges';
import { ColFilter, dcb_ColFilter_utils } from './unfilteredDimensions';
import { AddVisibility, dcb_AddVisibility_utils, getCalcFormula } from './visibilityRule';

/**
 * Each key is the function's own name, written in shorthand. Renaming a function in its module
 * therefore changes the published name too, and callers that use the name as text are not found by
 * the type checker; to keep the old name, write it out as a key before the new function. Many
 * dialogs have two entries, one that opens them and one that takes the answer, such as PivotDate
 * and dcb_PivotDate_utils, and these belong together. The order of the keys has no effect.
 * GetStrColPiv reads only the settings, while pivotPeriods, which also serves an analysis, has no
 * key here and is reached by import.
 */
export const columnDialogs = {
  AddVisibility,
  AdvOrder,
  BubbleUp,
  ColFilter,
  ColPerDialog,
  ColsOrder,
  EditColFormat,
  EditColorCol,
  GetPeriodDrop,
  GetStrColPiv,
  IsDimensionDesc,
  OrdColDPiv,
  OrdColPiv,
  PivotDate,
  Ranges,
  SetColMinWidth,
  SetColMinWidthModalValues,
  SetConfigAdvance,
  SetEditColFormatModalValues,
  SetEditColorColModalValues,
  SetEditModalValues,
  SetFilter,
  SetPivotDate,
  addCalColumn,
  addDynProp,
  dcb_AddVisibility_utils,
  dcb_AdvOrder_utils,
  dcb_BubbleUp_utils,
  dcb_ColFilter_utils,
  dcb_ColPerDialog_utils,
  dcb_ColsOrder_utils,
  dcb_GetPeriodDrop_utils,
  dcb_OrdColDPiv_utils,
  dcb_OrdColPiv_utils,
  dcb_PivotDate_utils,
  dcb_Ranges_utils,
  dcb_SetConfigAdvance_utils,
  dcb_addCalColumnUtils,
  dlgCallBackFilter,
  dlgCallBack_addDynPropEas,
  editInd,
  editIndModalValues,
  getCalcFormula,
  nix_GetPeriodDrop_utils,
  setArrDimsPivs,
};
