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
import { periods } from './periods/published';

export const data = {
  ...catalogue,
  ...periods,
  GetRawData,
  getDimFName,
  getDimsFNames,
  getFDimKey,
  getLevelsFilter,
  removeFilterDims,
};
