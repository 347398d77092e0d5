/** What a dashboard offers by name to the server's pages, to its replies and to other frames. */

import { onServer } from '../common/requests/onServer';
import { setCSSProps } from './automaticCells/cellStyle';
import { checkAutomaticCells, modifyCellAutomatic, modifyCellTotAutomatic } from './automaticCells/clicks';
import { getFilterKey } from './automaticCells/memberKey';
import { changeCellsAutomatic, initializeCellsAutomatic, retrieveDataCellsAuto } from './automaticCells/request';
import { initializeGraphTrend, receiveGraphTrend } from './cellPictures/asking';
import { SetPivColValues } from './cellPictures/pivotMembers';
import { DisableOnClick, loadGraphTrend } from './cellPictures/placing';
import { fSyncCompJS } from './chartRows/chosenRow';
import { myLog } from './chartRows/log';
import { genImageSlider } from './chartRows/rowRange';
import { GetXMLHTTP, getChartMap, upDateHotPoints } from './chartRows/serverPictures';
import { HideTableTooltip, SHTableTooltip, SHTableTooltipMap } from './chartRows/tableTooltip';
import { chartSliders } from './chartSliders/published';
import { UpdStage } from './choices/chosenField';
import { ExecTDShowColOffline } from './columnChoice/choiceInData';
import { ExecTDShowCol } from './columnChoice/showChosenColumns';
import { appDashboardsBackfireSignal, appDashboardsFileList, getChangedDimensions } from './dataFrames/appQuestions';
import { checkLoadingComp, stateOfData, updateLoadingComponent } from './dataFrames/awaitedData';
import { getFrmTable } from './dataFrames/filterDataFrame';
import { getFrameAppCacheId } from './dataFrames/requestedFrames';
import { submitGJD } from './dataFrames/requests';
import { setFiltersParamDims } from './filterFrames/appChoices';
import { onLoadedGJDDim } from './filterFrames/listArrival';
import { askForFilterList, setIFramesSRC } from './filterFrames/loadingFrames';
import { setDataDivInfo } from './filterFrames/memberBoxes';
import { Load_Dims_Filters } from './filterFrames/memberDialog';
import { SetFilterDimMenu, ShowFilterDimMenu } from './filterFrames/menu';
import { clickDIVFDim, createDIVFDim } from './filterFrames/tapLayer';
import { SetFDimTemplateModalValues } from './filterFrames/templates';
import { addParamADims } from './filterFrames/touchedParameters';
import { fitStageToDeviceScreen, onChangeDeviceOrientation, restoreScnScroll } from './fitting/fitting';
import { getParentDeviceScreen, getScrollbarWidth, getStageSize } from './fitting/sizes';
import { ZoomTouch } from './fullScreen/pinch';
import { addSwiperBulletsCustomStyle } from './fullScreen/slideShowBullets';
import { deleteFullScreenContainers, viewComponentInFullScreen } from './fullScreen/view';
import { addFullScreenDiv, addFullScreenIcon, attachZoomEventToFullScreen } from './fullScreen/waysIn';
import { getListDimsAppDash, resubmitMaps } from './insideApp/appRefresh';
import { isAppOnline, setDivAppCloseWindow, updateOnlineStatus } from './insideApp/connection';
import { closeAppEAS, setIFrameAppDash } from './insideApp/coveringFrame';
import { getGlobalDimsFilters, updateCurrentDimFilters } from './insideApp/currentFilters';
import { urlencode } from './insideApp/formEncoding';
import { googleMaps_autoLocation } from './insideApp/location';
import { submitAppCache } from './insideApp/navigation';
import { leaveToNextPage } from './insideApp/nextPageOfStage';
import { setServicesCube } from './insideApp/replaceLoadingSign';
import { StageMO } from './lifeCycle/browserTitle';
import { clicksHere } from './lifeCycle/clicks';
import { setjsDir } from './lifeCycle/clientFolder';
import { LoadVarsStage, setParentDashVars } from './lifeCycle/inheritedValues';
import { Initialize } from './lifeCycle/initialize';
import { GoColAna, ShowImg_New_Colab_Analysis } from './lifeCycle/newMessages';
import { fitTableContent, InitializeAppEAS } from './lifeCycle/offlineListStart';
import { arePaintedAllComponents, setComponentList } from './lifeCycle/paintedComponents';
import { GetStageAct, GetStageKey } from './lifeCycle/stageNumber';
import { linkButtons } from './linkButtons/published';
import './printing/columnsOnPaper';
import './printing/rowsOnPaper';
import { fillBISyncTo } from './localRefill/fillBISyncTo';
import { setCurrentMF } from './masterFilter/latestSelection';
import { setMF } from './masterFilter/selecting';
import { HideNewMainMenu, hidePageConfigMM, hidePageToolsMM } from './menusInView/hidingIconMenu';
import { StageScroll } from './menusInView/scrolling';
import { offlineAnalyses } from './offlineAnalyses/published';
import { FilterStage, OpenFav } from './opening/links';
import { cleanInput, NewPageLink, StageSQL } from './opening/otherPages';
import { haveDashAccess, Stage } from './opening/stages';
import { resetCurrentParamDate, SetDataDate } from './periods/changingPeriod';
import { askRangeDates, dcb_askRangeDates_stage } from './periods/columnRange';
import { updateParentParamDate } from './periods/copyingControls';
import { showPeriodPicker, simulateMouseClick } from './periods/devicePicker';
import { DFExec, DFRange, DFShowCalendar } from './periods/menuChoices';
import { DFSetValues } from './periods/menuOccasion';
import { checkPeriodList } from './periods/periodList';
import { DFChangePeriod, DFMenu } from './periods/periodMenu';
import { ChangePKType } from './periods/periodTypes';
import { MiniOpAction, SetMiniOpAction } from './posts/explorerOption';
import { saveRDI } from './posts/mapRadius';
import { StageNW, StageNW_Opt, StageNWParams } from './posts/newWindows';
import { execOperand } from './posts/operands';
import { postPartialUpdate, settleChoices } from './posts/partialUpdates';
import { GetTargetName, postIntoUpdateFrame } from './posts/updateFrame';
import { hidePogressPage, ShowPogressPage } from './posts/waitOverlay';
import { StageSubmit } from './posts/wholeStage';
import { EASParamsAnimationMain, refreshTableRI } from './replies/commandsToTables';
import {
  ShowHide,
  UpdateAttribute,
  UpdateCSSText,
  UpdateHtml,
  UpdateOuterHtml,
  UpdateOuterHtmlJQuery,
  UpdateTitle,
  UpdateValue,
  UpdateW_Div,
} from './replies/elementUpdates';
import { DoCellExecute, fillCompsInfo, resetPBars } from './replies/valueComponents';
import { UpdStageSync } from './rowFilters/clickedRow';
import { MayUpdSyncF, UpdSyncF } from './rowFilters/tickedRows';
import { getKeysWhoSync } from './synchronisation/filteringDimensions';
import { addBISyncTo, setBIWhoSync } from './synchronisation/followers';
import { EASParamsNW } from './tableCommands/analysisPage';
import { EASParams, frameEASParams } from './tableCommands/commandsForServer';
import { setTBDragDrop } from './tableCommands/dropContext';
import { RestoreEAS, Save_Delete_Esc } from './tableCommands/savedVersion';
import { getVisibleTable } from './tableCommands/shownCopy';
import { refreshTableCharts } from './tables/charts';
import { generatingJovrelTable, initializeJovrelTable, reStartSetTableCells, setJovrelTable } from './tables/creating';
import { isTableFillWithGJD, setJovrelTable2 } from './tables/dataArrival';
import { gotoTDRF } from './tables/rowCopies';
import { SHTableSlider } from './tables/sliderRows';
import { tableVariants } from './tableVariants/published';
import { tabs } from './tabs/published';
import { ExecWhatIfUlvrComment, ExecWhatIfUpdateCube } from './typedValues/commentsAndCubeValues';
import { CreateForm, CreateInput, checkCapturableTables } from './typedValues/tableValues';
import { askToSaveTyped, hasTypedValues } from './typedValues/unsaved';
import { ExecWhatIf } from './typedValues/whatIf';

export const stage = {
  ...tabs,
  ...linkButtons,
  ...tableVariants,
  ...offlineAnalyses,
  ...chartSliders,
  askForFilterList,
  ExecTDShowCol,
  ExecTDShowColOffline,
  ChangePKType,
  CreateForm,
  CreateInput,
  DFChangePeriod,
  DFExec,
  DFMenu,
  DFRange,
  DFSetValues,
  DFShowCalendar,
  DisableOnClick,
  DoCellExecute,
  EASParams,
  EASParamsAnimationMain,
  EASParamsNW,
  ExecWhatIf,
  ExecWhatIfUlvrComment,
  ExecWhatIfUpdateCube,
  FilterStage,
  GetStageAct,
  GetStageKey,
  GetTargetName,
  GetXMLHTTP,
  GoColAna,
  HideNewMainMenu,
  HideTableTooltip,
  HideProgressPage: hidePogressPage,
  Initialize,
  InitializeAppEAS,
  LoadVarsStage,
  Load_Dims_Filters,
  MayUpdSyncF,
  MiniOpAction,
  NewPageLink,
  OpenFav,
  RestoreEAS,
  SHTableSlider,
  SHTableTooltip,
  SHTableTooltipMap,
  Save_Delete_Esc,
  SetDataDate,
  SetFDimTemplateModalValues,
  SetMiniOpAction,
  SetPivColValues,
  ShowFilterDimMenu,
  ShowHide,
  ShowImg_New_Colab_Analysis,
  ShowPogressPage,
  Stage,
  StageMO,
  StageNW,
  StageNWParams,
  StageNW_Opt,
  StageSQL,
  StageScroll,
  StageSubmit,
  UpdStage,
  UpdStageSync,
  UpdSyncF,
  UpdateAttribute,
  UpdateCSSText,
  UpdateHtml,
  UpdateOuterHtml,
  UpdateOuterHtmlJQuery,
  UpdateTitle,
  UpdateValue,
  UpdateW_Div,
  addBISyncTo,
  addFullScreenDiv,
  addFullScreenIcon,
  addParamADims,
  appDashboardsBackfireSignal,
  appDashboardsFileList,
  arePaintedAllComponents,
  askRangeDates,
  askToSaveTyped,
  attachZoomEventToFullScreen,
  changeCellsAutomatic,
  checkAutomaticCells,
  checkCapturableTables,
  checkLoadingComp,
  checkPeriodList,
  clicksHere,
  cleanInput,
  closeAppEAS,
  dcb_askRangeDates_stage,
  deleteFullScreenContainers,
  execOperand,
  fillBISyncTo,
  fitTableContent,
  fillCompsInfo,
  fitStageToDeviceScreen,
  fSyncCompJS,
  frameEASParams,
  genImageSlider,
  getChartMap,
  getChangedDimensions,
  getFilterKey,
  getFrameAppCacheId,
  getFrmTable,
  getGlobalDimsFilters,
  getKeysWhoSync,
  getListDimsAppDash,
  getParentDeviceScreen,
  getScrollbarWidth,
  getStageSize,
  getVisibleTable,
  googleMaps_autoLocation,
  gotoTDRF,
  hasTypedValues,
  haveDashAccess,
  hidePageConfigMM,
  hidePageToolsMM,
  hidePogressPage,
  initializeCellsAutomatic,
  initializeGraphTrend,
  initializeJovrelTable,
  isAppOnline,
  isTableFillWithGJD,
  leaveToNextPage,
  loadGraphTrend,
  modifyCellAutomatic,
  modifyCellTotAutomatic,
  onLoadedGJDDim,
  postIntoUpdateFrame,
  postPartialUpdate,
  settleChoices,
  reStartSetTableCells,
  receiveGraphTrend,
  refreshTableCharts,
  refreshTableRI,
  resetCurrentParamDate,
  resetPBars,
  restoreScnScroll,
  resubmitMaps,
  retrieveDataCellsAuto,
  onServer,
  saveRDI,
  setBIWhoSync,
  setCSSProps,
  setComponentList,
  setCurrentMF,
  setDataDivInfo,
  setJovrelTable2,
  setFiltersParamDims,
  setIFrameAppDash,
  setIFramesSRC,
  setMF,
  setParentDashVars,
  setTBDragDrop,
  setjsDir,
  showPeriodPicker,
  simulateMouseClick,
  submitAppCache,
  submitGJD,
  updateCurrentDimFilters,
  stateOfData,
  updateLoadingComponent,
  updateParentParamDate,
  viewComponentInFullScreen,
  myLog,
  upDateHotPoints,
  generatingJovrelTable,
  setJovrelTable,
  setDivAppCloseWindow,
  updateOnlineStatus,
  setServicesCube,
  urlencode,
  onChangeDeviceOrientation,
  ZoomTouch,
  addSwiperBulletsCustomStyle,
  createDIVFDim,
  clickDIVFDim,
  SetFilterDimMenu,
  setJovrelTableCrono: setJovrelTable,
};
