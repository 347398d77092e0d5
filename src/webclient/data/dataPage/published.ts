/** What a data page offers by name: to the server's inline script, which builds its rows, and to the page around it. */
import { getAlarmProperty } from '../alarmProperties';
import { getDimensionName } from '../catalogue/dimensionNames';
import { GetRawData, getFDimKey } from '../filterText/dimensions';
import { UpdateLevels, UpdateMultLevels } from '../filterText/levels';
import { AddDimFilter, AddMultDimsFilter } from '../filterText/merging';
import { FiltertoArray, JovrelFilter } from '../filterText/terms';
import { oJovrelData } from '../resultSet/cell';
import { deleteEmptyRows, JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { AlarmResultSet } from '../subResult/alarms';
import { addFormulaInds, evaluateFormulaInd, getIndsToFormula, setCalcIndicators } from '../subResult/formulas';
import { getsubData } from '../subResult/getsubData';
import { checkRowFilter, checksLikeDesc, getORDimMD, getsubDataDimKeys, OrderBR } from '../subResult/singleRows';
import { AddDCtoRow, returnToStage } from './building';
import { getColsInfoGJD } from './componentColumns';
import { setIndKeysIndex } from './indicatorPositions';
import { getUniqueFilter } from './uniqueFilter';

export const dataPage = {
  AddDCtoRow,
  AddDimFilter,
  AddMultDimsFilter,
  AlarmResultSet,
  FiltertoArray,
  GetRawData,
  JovrelFilter,
  JovrelResult,
  OrderBR,
  UpdateLevels,
  UpdateMultLevels,
  addFormulaInds,
  checkRowFilter,
  checksLikeDesc,
  deleteEmptyRows,
  evaluateFormulaInd,
  getAlarmProperty,
  getColsInfoGJD,
  getDimensionName,
  getFDimKey,
  getIndsToFormula,
  getORDimMD,
  getUniqueFilter,
  getsubData,
  getsubDataDimKeys,
  oJovrelData,
  oJovrelDataRows,
  returnToStage,
  setCalcIndicators,
  setIndKeysIndex,
};
