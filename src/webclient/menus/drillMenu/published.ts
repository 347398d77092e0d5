/** The parts of the drill menu, for pages that put one together themselves. */
import { DDMenuDescs, DDMenuKeys, IsReportOptionEnable } from './advancedMenu';
import { ComponentMenu } from './componentLinks';
import { getMenuDesc } from './dimensionEntries';
import { EASMenu } from './drillMenu';
import { getDimsInfilter } from './filteredDimensions';
import { getHierarUserCube, getMDIndicator, getMDLevels, isInAggregation } from './levels';
import { CheckLlavesOnLineInd, GetOnLineInd } from './onlineIndicators';
import { DuplicateDescsToReport, DuplicateKeysToReport } from './reportMenu';
import { DelAnaTempAllPer } from './templates';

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
