/** What value cells offer by name: to the server's inline scripts, to replies and to data frames. */
import { initializeCellsWhatIf, updateInputVariables } from './calculated/variablesField';
import { MakeCellCharts } from './charts/cellCharts';
import { clickCellFill } from './clicks/clickCellFill';
import { AddCelltoFill } from './declaration/declaring';
import { AddCellCol } from './declaration/elementOptions';
import { cMultiFilter } from './declaration/multiFilter';
import { resetCalcCellFilled, resetCellFilled } from './filledState';
import { setCellFill_ForCalc } from './gauges/calculatedNeedles';
import { MakeCellGauge } from './gauges/waitingGauges';
import { GroupFillCells } from './grouping/groupCells';
import { getIndexCellByID } from './lookups';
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
  MakeCellCharts,
  MakeCellGauge,
  cMultiFilter,
  clickCellFill,
  getIndexCellByID,
  getKeysCellFill,
  initializeCellFill,
  initializeCellsWhatIf,
  onLoadedGJDGroupCell,
  resetCalcCellFilled,
  resetCellFilled,
  setCellFill,
  setCellFill_ForCalc,
  updateInputVariables,
};
