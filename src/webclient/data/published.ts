/** What pages with components offer by name of their data. */
import { catalogue } from './catalogue/published';
import {
  GetRawData,
  getDimFName,
  getDimsFNames,
  getFDimKey,
  getLevelsFilter,
  removeFilterDims,
} from './filterText/dimensions';
import { masterFilter } from './masterFilter/published';
import { periods } from './periods/published';
import { stageState } from './stageState/published';

export const data = {
  ...catalogue,
  ...masterFilter,
  ...periods,
  ...stageState,
  GetRawData,
  getDimFName,
  getDimsFNames,
  getFDimKey,
  getLevelsFilter,
  removeFilterDims,
};
