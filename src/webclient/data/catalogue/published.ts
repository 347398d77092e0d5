/** What pages offer by name of the catalogue: their copy of what the server knows of cubes, users and dashboards. */
import { getAttributeName, getAttrName } from './attributes';
import { getCubeName, getCubeType } from './cubeList';
import { getDashInfo, getScsInf, getScsName, setDashName } from './dashboards';
import { getMenuDescAtts, getMenuDescToolBar } from './dimensionMenus/dimensionMenu';
import { OnlyDimsPresents, PopDimsPresents } from './dimensionMenus/offered';
import { getOrderAtts, getOrderDims, getOrderDimsOld } from './dimensionMenus/ordering';
import { getDimensionName } from './dimensionNames';
import { Search_Position, Search_Position_Attr } from './groups';
import { clsAlarm, clsIndicator } from './indicators';
import { getCatPeriodDesc, getPeriodName } from './periods';
import { getUserLongName } from './users';
import './columnFunctionLists';
import './reports';
import '../unreadValues';

/**
 * The property names are what callers look up, and the shorthand ties them to the imported names:
 * renaming a function at its source changes the published name too, unless the entry here is
 * written out. Loading this module also runs the imports without names; `reports`, for one, fills
 * in empty lists on `page` where none are set yet, and keeps those that are.
 */
export const catalogue = {
  OnlyDimsPresents,
  PopDimsPresents,
  Search_Position,
  Search_Position_Attr,
  clsAlarm,
  clsIndicator,
  getAttrName,
  getAttributeName,
  getCatPeriodDesc,
  getCubeName,
  getCubeType,
  getDashInfo,
  getDimensionName,
  getMenuDescAtts,
  getMenuDescToolBar,
  getOrderAtts,
  getOrderDims,
  getOrderDimsOld,
  getPeriodName,
  getScsInf,
  getScsName,
  getUserLongName,
  setDashName,
};
