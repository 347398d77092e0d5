/** What the page of an analysis offers by name to the server's pages and to the frames around it. */
import { Chk } from '../common/menus/entries';
import { EASPag } from '../menus/reports/paging';
import {
  UpdateAttribute,
  UpdateCSSText,
  UpdateHtml,
  UpdateOuterHtml,
  UpdateValue,
  UpdateW_Div,
} from '../stage/replies/elementUpdates';
import { ProcessComms, SetCommentModalValues } from './cellComments/comments';
import { ProcessBPM } from './cellComments/processItems';
import { chartMenus } from './chartMenus/published';
import { AddTask, New_Collab_Ana } from './collaboration/collaboration';
import { drillNavigation } from './drillNavigation/published';
import { explorerItems } from './explorer/published';
import { ExportCSV, ExportExcel, ExportPDF, ExportPPT, ExportXML } from './exports/exports';
import { dcb_exportSectionsEas, ExportSections } from './exports/sections';
import { ColorsCol } from './menus/coloursDialog';
import { analysisMenus } from './menus/published';
import {
  GetMyWindow,
  getEASName,
  onlyOnDashboards,
  setEASParamsJS,
  setTitleDoc,
  UpdateOuterHtmlElement,
  updateDIPEASExplorer,
} from './page/askedByOthers';
import { copy2 } from './page/frameSet';
import {
  activateEASProgress,
  chart_click,
  closeWDDialog,
  EASShowPropLay,
  endEASProgress,
  onDuplicatedColumn,
  setBackColorDivsNewEAS,
  setEASView,
} from './page/singlePageLayout';
import { Start } from './page/start';
import { initializeEASVars } from './page/tableVariables';
import { AddAllPeriods } from './periods/allPeriods';
import {
  Calendar,
  ChangePeriod,
  SetDataDate,
  setChangePeriod,
  setDataDate,
  setInputDate,
  updateVQFParamDate,
} from './periods/changingPeriod';
import { checkPeriodList, DFExec, DFMenu, editTDPeriod, RangeDates } from './periods/periodControls';
import { properties } from './properties/published';
import { reportLayout } from './reports/layout/published';
import { gotoRemoveLoadingARS, NewReport, OpenReport, ProcessLinkRep } from './reports/reports';
import { hidePogressPage, showLoadingEAS } from './requests/busySign';
import { EASParamsNW, setNW } from './requests/newWindow';
import { EASParams, requestFailed } from './requests/sameWindow';
import { GetMarkedDims, gebid, SHBtnApplyFilter, schkm, UpdFilter } from './rows/tickedRows';
import { CheckCB, GetDialogValues } from './rows/tickingSeveral';
import { SaveFav, saveFavModalValues, setEASName } from './saving/saving';
import { saveFavWOpen } from './saving/withoutConnection';
import { window_resize } from './scrolling/resizing';
import { setEvesMouse } from './scrolling/rowHighlight';
import { EASScroll, setTableHeaderHeightsRows, setTableScroll } from './scrolling/scrolling';
import { FillJovrelTable } from './tableBuilding/buildTable';
import {
  generatingJovrelTable,
  initializeJovrelTable,
  refreshTableCharts,
  setJovrelTable,
  setJovrelTable2,
} from './tableBuilding/dataFrames';
import { renewPathEntry, setNewNav } from './tableBuilding/pathEntry';
import { toolbarButtons } from './toolbar/buttonState/published';
import { workspace } from './workspace/published';

export const analysis = {
  ...analysisMenus,
  ...chartMenus,
  ...drillNavigation,
  ...properties,
  ...reportLayout,
  ...explorerItems,
  ...toolbarButtons,
  ...onlyOnDashboards,
  ...workspace,
  AddAllPeriods,
  CheckCB,
  AddTask,
  Calendar,
  ChangePeriod,
  Chk,
  ColorsCol,
  DFExec,
  DFMenu,
  EASPag,
  EASParams,
  EASParamsNW,
  EASScroll,
  EASShowPropLay,
  ExportCSV,
  ExportExcel,
  ExportPDF,
  ExportPPT,
  ExportSections,
  ExportXML,
  FillJovrelTable,
  GetDialogValues,
  GetMarkedDims,
  GetMyWindow,
  NewReport,
  New_Collab_Ana,
  OpenReport,
  ProcessBPM,
  ProcessComms,
  ProcessLinkRep,
  RangeDates,
  SHBtnApplyFilter,
  SaveFav,
  SetCommentModalValues,
  SetDataDate,
  Start,
  UpdFilter,
  UpdateAttribute,
  UpdateCSSText,
  UpdateHtml,
  UpdateOuterHtml,
  UpdateOuterHtmlElement,
  UpdateValue,
  UpdateW_Div,
  activateEASProgress,
  chart_click,
  checkPeriodList,
  closeWDDialog,
  copy2,
  dcb_exportSectionsEas,
  editTDPeriod,
  endEASProgress,
  gebid,
  generatingJovrelTable,
  getEASName,
  gotoRemoveLoadingARS,
  hidePogressPage,
  initializeEASVars,
  initializeJovrelTable,
  onDuplicatedColumn,
  refreshTableCharts,
  renewPathEntry,
  requestFailed,
  saveFavModalValues,
  saveFavWOpen,
  schkm,
  setBackColorDivsNewEAS,
  setChangePeriod,
  setDataDate,
  setEASName,
  setEASParamsJS,
  setEASView,
  setEvesMouse,
  setInputDate,
  setJovrelTable,
  setJovrelTable2,
  setNW,
  setNewNav,
  setTableHeaderHeightsRows,
  setTableScroll,
  setTitleDoc,
  showLoadingEAS,
  updateDIPEASExplorer,
  updateVQFParamDate,
  window_resize,
};
