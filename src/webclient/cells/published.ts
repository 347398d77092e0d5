/** What value cells offer by name: to the server's inline scripts, to replies and to data frames. */
import { cBanner, setBannerData } from './banners/banner';
import { banner, bannerWithID } from './banners/marquee';
import { CalcCellFill } from './calculated/calculateAll';
import { setCalcCellFill, viewVarsSyncComps } from './calculated/calculatedCells';
import { evaluateCellExpression } from './calculated/expression';
import { initializeCellsWhatIf, updateInputVariables } from './calculated/variablesField';
import { MakeCellCharts } from './charts/cellCharts';
import { clickCellFill } from './clicks/clickCellFill';
import { setEvtCellFill } from './clicks/elementClicks';
import { cellComments } from './comments/cellIcons';
import { hideComment, showCommentAutomatic } from './comments/popUp';
import { AddCelltoFill } from './declaration/declaring';
import { AddCellCol } from './declaration/elementOptions';
import { cMultiFilter } from './declaration/multiFilter';
import { applyCellDynProp } from './dynamicProperties/conditionalLook';
import { EvaluateCellDynProps } from './dynamicProperties/conditions';
import { isAllCellFilled, resetCalcCellFilled, resetCellFilled } from './filledState';
import { setCellFill_ForCalc } from './gauges/calculatedNeedles';
import { MakeCellGauge } from './gauges/waitingGauges';
import { insertUniqueDims } from './grouping/candidate';
import { GroupFillCells } from './grouping/groupCells';
import { fContainsDims, getUniqueCellsDims, removeFilterSync } from './grouping/singleSteps';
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
import { Table_setNDataFromGJD } from './requests/tables';
import { setAdvEnl } from './richTexts/richTexts';
import { genAdvTextData, setAdvTextData } from './richTexts/writing';
import { DrawImageWithReflection } from './startAnimations/reflection';
import { aniStartChart, aniStartGauge } from './startAnimations/steps';
import { getKeysCellFill } from './tableData';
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
