/** The parts of the drill menu, for pages that put one together themselves. */
import { DDMenuDescs, DDMenuKeys, IsReportOptionEnable } from './advancedMenu';
import { DelAnaTempAllPer } from './analysisTemplates';
import { ComponentMenu } from './componentLinks';
import { EASMenu } from './drillMenu';
import { getDimsInfilter } from './furtherDimensions';
import { getMenuDesc } from './groupedDimensions';
import { getHierarUserCube, getMDIndicator, getMDLevels, isInAggregation } from './levels';
import { CheckLlavesOnLineInd, GetOnLineInd } from './onlineIndicators';
import { DuplicateDescsToReport, DuplicateKeysToReport } from './reportMenu';

/**
 * Shorthand properties make the name of each import the key that callers use, so renaming an
 * export in its module changes this object as well. DuplicateKeysToReport and
 * DuplicateDescsToReport belong together: the first copies the keys of a menu, the second its
 * labels.
 */
export const drillMenu = {
  CheckLlavesOnLineInd,
  ComponentMenu,
  DDMenuDescs,
  DDMenuKeys,
  DelAnaTempAllPer,
  DuplicateDescsToReport,
  DuplicateKeysToReport,
  EASMenu,
  GetOnLineInd,
  IsReportOptionEnable,
  getDimsInfilter,
  getHierarUserCube,
  getMDIndicator,
  getMDLevels,
  getMenuDesc,
  isInAggregation,
};
