/** What the page of an analysis offers by name to the server's pages and to the frames around it. */
import { EASPag } from '../menus/reports/paging';
import {
  UpdateAttribute,
  UpdateCSSText,
  UpdateHtml,
  UpdateOuterHtml,
  UpdateValue,
  UpdateW_Div,
} from '../stage/updates/elementUpdates';
import { drillNavigation } from './drillNavigation/published';
import { analysisMenus } from './menus/published';
import {
  Chk,
  GetMyWindow,
  getEASName,
  onlyOnDashboards,
  setEASParamsJS,
  setTitleDoc,
  UpdateOuterHtmlElement,
  updateDIPEASExplorer,
} from './page/hooks';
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
import { hidePogressPage, showLoadingEAS } from './requests/busySign';
import { EASParamsNW, setNW } from './requests/newWindow';
import { EASParams, requestFailed } from './requests/sameWindow';
import { GetMarkedDims, gebid, SHBtnApplyFilter, schkm, UpdFilter } from './rows/tickedRows';
import { CheckCB, GetDialogValues } from './rows/tickingSeveral';
import { AddAllPeriods } from './scrolling/allPeriods';
import { window_resize } from './scrolling/resizing';
import { setEvesMouse } from './scrolling/rowHighlight';
import { EASScroll, setTableHeaderHeightsRows, setTableScroll } from './scrolling/scrolling';
import { FillJovrelTable } from './tableBuilding/buildTable';
import { ColorsCol } from './tableBuilding/colours';
import {
  generatingJovrelTable,
  initializeJovrelTable,
  refreshTableCharts,
  setJovrelTable,
  setJovrelTable2,
} from './tableBuilding/dataFrames';
import { setNewNav } from './tableBuilding/path';
import { checkPeriodList, DFExec, DFMenu, editTDPeriod, RangeDates } from './tableBuilding/periods';
import { toolbarButtons } from './toolbar/buttonState/published';

export const analysis = {
  ...analysisMenus,
  ...drillNavigation,
  ...toolbarButtons,
  ...onlyOnDashboards,
  AddAllPeriods,
  CheckCB,
  Chk,
  ColorsCol,
  EASPag,
  DFExec,
  DFMenu,
  EASParams,
  EASParamsNW,
  EASScroll,
  EASShowPropLay,
  FillJovrelTable,
  GetDialogValues,
  GetMarkedDims,
  GetMyWindow,
  RangeDates,
  SHBtnApplyFilter,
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
  editTDPeriod,
  endEASProgress,
  gebid,
  generatingJovrelTable,
  getEASName,
  hidePogressPage,
  initializeEASVars,
  initializeJovrelTable,
  onDuplicatedColumn,
  refreshTableCharts,
  requestFailed,
  schkm,
  setBackColorDivsNewEAS,
  setEASParamsJS,
  setEASView,
  setEvesMouse,
  setJovrelTable,
  setJovrelTable2,
  setNW,
  setNewNav,
  setTableHeaderHeightsRows,
  setTableScroll,
  setTitleDoc,
  showLoadingEAS,
  updateDIPEASExplorer,
  window_resize,
};
