/** What value cells offer by name: to the server's inline scripts, to replies and to data frames. */
import { initializeCellsWhatIf, updateInputVariables } from './calculated/variablesField';
import { clickCellFill } from './clicks/clickCellFill';
import { AddCelltoFill } from './declaration/declaring';
import { AddCellCol } from './declaration/elementOptions';
import { cMultiFilter } from './declaration/multiFilter';
import { resetCalcCellFilled, resetCellFilled } from './filledState';
import { GroupFillCells } from './grouping/groupCells';
import { setCellFill } from './painting/setCellFill';
import { AddParamDateMove } from './periodControl/periodControl';
import { onLoadedGJDGroupCell } from './requests/arrival';
import { initializeCellFill } from './requests/requesting';
import { getKeysCellFill } from './tableData';

export const cells = {
  AddCellCol,
  AddCelltoFill,
  AddParamDateMove,
  GroupFillCells,
  cMultiFilter,
  clickCellFill,
  getKeysCellFill,
  initializeCellFill,
  initializeCellsWhatIf,
  onLoadedGJDGroupCell,
  resetCalcCellFilled,
  resetCellFilled,
  setCellFill,
  updateInputVariables,
};
