/** The properties of an analysis, by the names that its toolbar and the server's pages call them by. */
import { askRangeDates, askRangeDatesModalValues } from './dateRange';
import { setMenuArrays } from './lists';
import { getPropertiesDescMenu, getPropertiesKeyMenu, Properties } from './menu';
import { GetCompURL } from './ownWindows';
import { setProperties } from './setProperties';

export const properties = {
  GetCompURL,
  Properties,
  askRangeDates,
  askRangeDatesModalValues,
  getPropertiesDescMenu,
  getPropertiesKeyMenu,
  setMenuArrays,
  setProperties,
};
