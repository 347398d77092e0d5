/** What pages with components offer by name of their data. */
import {
  GetRawData,
  getDimFName,
  getDimsFNames,
  getFDimKey,
  getLevelsFilter,
  removeFilterDims,
} from './filterText/dimensions';

export const data = { GetRawData, getDimFName, getDimsFNames, getFDimKey, getLevelsFilter, removeFilterDims };
