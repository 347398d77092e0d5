/** What value cells offer by name: to the server's inline scripts, to replies and to data frames. */
import { cBanner, setBannerData } from './banners/banner';
import { banner, bannerWithID } from './banners/marquee';
import { CalcCellFill } from './calculated/calculateAll';
import { setCalcCellFill, viewVarsSyncComps } from './calculated/calculatedCells';
import { evaluateCellExpression } from './calculated/expression';
import { initializeCellsWhatIf, updateInputVariables } from './calculated/variablesField';
import { getKeysCellFill } from './cellsFedByTables';
import { MakeCellCharts } from './charts/chartOfValues';
import { clickCellFill } from './clicks/clickCellFill';
import { setEvtCellFill } from './clicks/elementClicks';
import { cellComments } from './comments/commentMark';
import { hideComment, showCommentAutomatic } from './comments/popUp';
import { applyCellDynProp } from './conditionalLooks/conditionalLook';
import { EvaluateCellDynProps } from './conditionalLooks/conditions';
import { AddCelltoFill } from './declaration/declaring';
import { AddCellCol } from './declaration/elementOptions';
import { cMultiFilter } from './declaration/multiFilter';
import { isAllCellFilled, resetCalcCellFilled, resetCellFilled } from './filledState';
import { setCellFill_ForCalc } from './gauges/calculatedNeedles';
import { MakeCellGauge } from './gauges/waitingGauges';
import {
  get_CalCellForID,
  get_NeedleIdxOnGauge,
  getCELL_idx,
  getIndexCellByID,
  getIndicatorNameFromIndKeys,
} from './lookups';
import { deleteDuplicates, getDataLevel, isMultiDimensionChart } from './multiDimensionViews';
import { setCellFill } from './painting/setCellFill';
import { AddParamDateMove, cParamDate } from './periodControl/periodControl';
import { cPBar, setPBarData } from './progressBars/progressBar';
import { cPBarElement } from './progressBars/side';
import { removeCSSText } from './progressBars/styleText';
import { onLoadedGJDGroupCell } from './requests/arrival';
import { applyResDivisor, getResulset_fromCell } from './requests/cellData';
import { combinations, k_combinations } from './requests/combinations';
import { initializeCellFill, submitCellGJD } from './requests/requesting';
import { Table_setNDataFromGJD } from './requests/tablesFedByCells';
import { setAdvEnl } from './richTexts/richTexts';
import { genAdvTextData, setAdvTextData } from './richTexts/writing';
import { insertUniqueDims } from './sharedRequests/candidate';
import { GroupFillCells } from './sharedRequests/groupCells';
import { fContainsDims, getUniqueCellsDims, removeFilterSync } from './sharedRequests/singleSteps';
import { DrawImageWithReflection } from './startAnimations/reflection';
import { aniStartChart, aniStartGauge } from './startAnimations/steps';
import { paintCellsCharts, rePaintChart } from './trends/trendCharts';

export const cells = {
  AddCellCol,
  AddCelltoFill,
  AddParamDateMove,
  CalcCellFill,
  DrawImageWithReflection,
  EvaluateCellDynProps,
  GroupFillCells,
  MakeCellCharts,
  MakeCellGauge,
  Table_setNDataFromGJD,
  aniStartChart,
  aniStartGauge,
  applyCellDynProp,
  applyResDivisor,
  banner,
  bannerWithID,
  cBanner,
  cMultiFilter,
  cPBar,
  cPBarElement,
  cParamDate,
  cellComments,
  clickCellFill,
  combinations,
  deleteDuplicates,
  evaluateCellExpression,
  fContainsDims,
  genAdvTextData,
  getCELL_idx,
  getDataLevel,
  getIndexCellByID,
  getIndicatorNameFromIndKeys,
  getKeysCellFill,
  getResulset_fromCell,
  getUniqueCellsDims,
  get_CalCellForID,
  get_NeedleIdxOnGauge,
  hideComment,
  initializeCellFill,
  initializeCellsWhatIf,
  insertUniqueDims,
  isAllCellFilled,
  isMultiDimensionChart,
  k_combinations,
  onLoadedGJDGroupCell,
  paintCellsCharts,
  rePaintChart,
  removeCSSText,
  removeFilterSync,
  resetCalcCellFilled,
  resetCellFilled,
  setAdvEnl,
  setAdvTextData,
  setBannerData,
  setCalcCellFill,
  setCellFill,
  setCellFill_ForCalc,
  setEvtCellFill,
  setPBarData,
  showCommentAutomatic,
  submitCellGJD,
  updateInputVariables,
  viewVarsSyncComps,
};
