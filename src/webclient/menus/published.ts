/** What a dashboard's menus offer by name: what can be done with a cell, a row, a column, a table or the whole page. */
import { addActions } from '../common/actions/table';
import { colMenuGraph } from './columnMenus/chartColumnMenus';
import { colAction } from './columnMenus/columnActions';
import './columnMenus/columnMenu';
import { rowIndTCMenu, rowMenuTC } from './columnMenus/rowMenus';
import { SetText } from './columnMenus/textDialog';
import { CopyDash, CopyWait, processInfo } from './dashboards/copying';
import { GetStageAct } from './dashboards/currentStage';
import {
  GoStageNotExported,
  OpenNewDashGroup,
  OpenNewStg,
  SetNewDashGroupModalValues,
  SetStageModalValues,
} from './dashboards/designing';
import { SetConfig, ShowHideChartMenu, ShowHideEASToolBar } from './dashboards/settings';
import { SHOWEAS } from './drilling/analysisWindow';
import { DDCell } from './drilling/cellClick';
import { EASNav } from './drilling/choices';
import { CPParams, ProcessComms, SetCommentModalValues } from './drilling/comments';
import { ProcessFavs, ProcessReps } from './drilling/favourites';
import { ProcessBPM } from './drilling/projectItems';
import { IsReportOptionEnable } from './drillMenu/advancedMenu';
import { EASMenu } from './drillMenu/drillMenu';
import { ShowEscMenu } from './mainMenu/classicMenu';
import { MainMenu } from './mainMenu/commands';
import { endSession } from './mainMenu/leaving';
import { showWindowSendMail } from './mainMenu/numberedCommands';
import { HavePrivileges } from './mainMenu/rights';
import { AddLoadingReport, OpenReport, OpenVadize } from './reports/openReport';
import { DDRow } from './rowClicks/rowClick';
import { ComponentMenu } from './rowMenus/componentLinks';
import { TCClick, TCMenu } from './rowMenus/groupedRows';
import { TDOthers, TDOthersChart, TDRow, TDRowEAS, TDRowEASChart, TDRowGraph } from './rowMenus/rowMenu';
import { TDEAS } from './tableToolbar/tableToolbar';

/** Links in tables and texts name these too. */
addActions({ GoStageNotExported, MainMenu, OpenReport, OpenVadize });

export const menus = {
  AddLoadingReport,
  CopyDash,
  CopyWait,
  GetStageAct,
  GoStageNotExported,
  HavePrivileges,
  MainMenu,
  OpenNewDashGroup,
  OpenNewStg,
  OpenReport,
  OpenVadize,
  SetConfig,
  SetNewDashGroupModalValues,
  SetStageModalValues,
  ShowEscMenu,
  ShowHideChartMenu,
  ShowHideEASToolBar,
  endSession,
  processInfo,
  showWindowSendMail,
  CPParams,
  ComponentMenu,
  DDCell,
  DDRow,
  EASMenu,
  EASNav,
  IsReportOptionEnable,
  ProcessBPM,
  ProcessComms,
  ProcessFavs,
  ProcessReps,
  SHOWEAS,
  SetCommentModalValues,
  SetText,
  TCClick,
  TCMenu,
  TDEAS,
  TDOthers,
  TDOthersChart,
  TDRow,
  TDRowEAS,
  TDRowEASChart,
  TDRowGraph,
  colAction,
  colMenuGraph,
  rowIndTCMenu,
  rowMenuTC,
};
