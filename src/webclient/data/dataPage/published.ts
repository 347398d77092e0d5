/** What a data page offers by name: to the server's inline script, which builds its rows, and to the page around it. */
import { getDimensionName } from '../catalogue/dimensionNames';
import { UpdateLevels, UpdateMultLevels } from '../filterText/levels';
import { AddDimFilter, AddMultDimsFilter } from '../filterText/merging';
import { oJovrelData } from '../resultSet/cell';
import { JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { getsubData } from '../subResult/getsubData';
import { AddDCtoRow, returnToStage } from './building';
import { getColsInfoGJD } from './componentColumns';
import { getUniqueFilter } from './uniqueFilter';

export const dataPage = {
  AddDCtoRow,
  AddDimFilter,
  AddMultDimsFilter,
  JovrelResult,
  UpdateLevels,
  UpdateMultLevels,
  getColsInfoGJD,
  getDimensionName,
  getUniqueFilter,
  getsubData,
  oJovrelData,
  oJovrelDataRows,
  returnToStage,
};
