/** What a dashboard's menus offer by name: what can be done with a cell, a row, a column, a table or the whole page. */
import { addActions } from '../common/actions/allowedCalls';
import { showWindowDialog } from '../common/dialogs/dialogInPage';
import { Chk } from '../common/menus/entries';
import { DDCell } from './cellClicks/cellClick';
import { animationControls, EASParamsAnimation, getUnikeID, showPopWinReturnValues } from './chartMenus/animation';
import { applyChartChanges, ChartMenu, chartPropertiesX } from './chartMenus/chartChoices';
import { ShowChartMenu, ShowChartSaveMenu } from './chartMenus/chartMenu';
import {
  ChartMenuForGalley,
  ChartMenuOfEAS,
  getGalleryFor,
  ShowChartMenuOfEAS,
  setProperties,
} from './chartMenus/effectsMenu';
import { columnDialogs } from './columnDialogs/published';
import { colActionGraph, colMenuGraph } from './columnMenus/chartColumnMenus';
import { colMenuTC } from './columnMenus/chronologicalColumnMenu';
import { colAction } from './columnMenus/columnActions';
import { colMenu, getColMenu } from './columnMenus/columnMenu';
import { SetHiddenPivsElems, SetHiddenPivsElemsModalValues } from './columnMenus/hiddenPivots';
import { rowIndTCMenu, rowMenuTC, TCIndDD } from './columnMenus/rowHeadMenus';
import { dcb_colAction_stage } from './columnMenus/seeAs';
import { getSeeDupMenu } from './columnMenus/seeAsMenu';
import { dcb_visCol_stage, VisCol } from './columnMenus/shownRows';
import { SetText, SetTextModalValues } from './columnMenus/textDialog';
import {
  dcb_openNewStg_stage,
  dcb_openWebDesigner,
  GoStageNotExported,
  OpenNewDashGroup,
  OpenNewStg,
  OpenPreviewStg,
  SetNewDashGroupModalValues,
  SetStageModalValues,
} from './dashboards/designing';
import { SetConfig, ShowHideChartMenu, ShowHideEASToolBar } from './dashboards/keepSettings';
import { copies } from './dashboards/published';
import { dcb_newEAS, SHOWEAS } from './drillChoices/analysisWindow';
import { EASNav } from './drillChoices/choices';
import { CPParams, ProcessComms, SetCommentModalValues } from './drillChoices/comments';
import { EASSoloNav } from './drillChoices/fixedChoice';
import { getBPMName, ProcessBPM } from './drillChoices/projectItems';
import { getFavRepName } from './drillChoices/savedNames';
import { drillMenu } from './drillMenu/published';
import { drops } from './drops/published';
import { ShowTGMenu } from './hoverToolbars/actions/chartActions';
import { Process_Action } from './hoverToolbars/actions/dispatcher';
import { Action_TB } from './hoverToolbars/actions/reportActions';
import { MenuTable } from './hoverToolbars/actions/tableMenus';
import { GetImgTB } from './hoverToolbars/buttons';
import { ShowTBGraph } from './hoverToolbars/charts';
import { ShowTBGauge, ShowTBMap } from './hoverToolbars/gaugesAndMaps';
import { getIDC, getObjectDivTable, getPOS } from './hoverToolbars/hovered';
import { ShowTBPeriod } from './hoverToolbars/periods';
import { ShowTB, ShowTBReport } from './hoverToolbars/reports';
import { ShowTBTable } from './hoverToolbars/tables';
import {
  makeDivTB,
  makeDivTBLeft,
  makeDivTBRight,
  removeChild_oDivTB,
  SetTimerRemoveChild_oDivTB,
} from './hoverToolbars/toolbar';
import { iconMenu } from './iconMenu/published';
import { linkedDashboards } from './linkedDashboards/published';
import { ShowEscMenu } from './mainMenu/classicMenu';
import { MainMenu } from './mainMenu/commands';
import { getCheckLang, SetCheckLang } from './mainMenu/languageMenu';
import { endSession, parent_unload } from './mainMenu/leaving';
import { showWindowSendMail } from './mainMenu/mailWindow';
import { hideMMCustDash, showFavouriteButton } from './mainMenu/ownDashboards';
import { ProcessFavs, ProcessReps } from './mainMenu/savedAnalyses';
import { AddLoadingReport, RemoveLoadingReport } from './reports/loadingSign';
import { OpenReport, OpenVadize } from './reports/openReport';
import { EASPag } from './reports/paging';
import { HavePrivileges } from './rights';
import { rowClicks } from './rowClicks/published';
import { GetPrintTable, ShowInPrintFormat } from './tableToolbar/printing';
import { TDEAS } from './tableToolbar/tableToolbar';

/** Links in tables and texts name these too. */
addActions({ GoStageNotExported, MainMenu, OpenReport, OpenVadize });

export const menus = {
  ...rowClicks,
  ...columnDialogs,
  ...drillMenu,
  ...drops,
  ...copies,
  ...iconMenu,
  ...linkedDashboards,
  Action_TB,
  AddLoadingReport,
  CPParams,
  Chk,
  ChartMenu,
  ChartMenuForGalley,
  ChartMenuOfEAS,
  DDCell,
  EASNav,
  EASPag,
  EASParamsAnimation,
  EASSoloNav,
  GetImgTB,
  GetMarkedDims: () => '', // only the rows of an analysis can be ticked
  GetPrintTable,
  GoStageNotExported,
  HavePrivileges,
  MainMenu,
  MenuTable,
  OpenNewDashGroup,
  OpenNewStg,
  OpenPreviewStg,
  OpenReport,
  OpenVadize,
  ProcessBPM,
  ProcessComms,
  ProcessFavs,
  ProcessReps,
  Process_Action,
  RemoveLoadingReport,
  SHOWEAS,
  SetCheckLang,
  SetCommentModalValues,
  SetConfig,
  SetHiddenPivsElems,
  SetHiddenPivsElemsModalValues,
  SetNewDashGroupModalValues,
  SetStageModalValues,
  SetText,
  SetTextModalValues,
  SetTimerRemoveChild_oDivTB,
  ShowChartMenu,
  ShowChartMenuOfEAS,
  ShowChartSaveMenu,
  ShowEscMenu,
  ShowHideChartMenu,
  ShowHideEASToolBar,
  ShowInPrintFormat,
  ShowTB,
  ShowTBGauge,
  ShowTBGraph,
  ShowTBMap,
  ShowTBPeriod,
  ShowTBReport,
  ShowTBTable,
  ShowTGMenu,
  TCIndDD,
  TDEAS,
  VisCol,
  animationControls,
  applyChartChanges,
  chartPropertiesX,
  getUnikeID,
  colAction,
  colActionGraph,
  colMenu,
  colMenuGraph,
  colMenuTC,
  dcb_colAction_stage,
  dcb_visCol_stage,
  dcb_newEAS,
  dcb_openNewStg_stage,
  dcb_openWebDesigner,
  endSession,
  getBPMName,
  getCheckLang,
  getColMenu,
  getFavRepName,
  getGalleryFor,
  getIDC,
  getObjectDivTable,
  getPOS,
  getSeeDupMenu,
  hideMMCustDash,
  makeDivTB,
  makeDivTBLeft,
  makeDivTBRight,
  parent_unload,
  removeChild_oDivTB,
  removeDivTB: removeChild_oDivTB,
  rowIndTCMenu,
  rowMenuTC,
  setProperties,
  showFavouriteButton,
  showPopWinReturnValues,
  showWindowDialog,
  showWindowSendMail,
};
