/** What value cells offer by name: to the server's inline scripts, to replies and to data frames. */
import { cBanner, setBannerData } from './banners/banner';
import { banner, bannerWithID } from './banners/marquee';
import { initializeCellsWhatIf, updateInputVariables } from './calculated/variablesField';
import { MakeCellCharts } from './charts/cellCharts';
import { clickCellFill } from './clicks/clickCellFill';
import { cellComments } from './comments/cellIcons';
import { hideComment, showCommentAutomatic } from './comments/popUp';
import { AddCelltoFill } from './declaration/declaring';
import { AddCellCol } from './declaration/elementOptions';
import { cMultiFilter } from './declaration/multiFilter';
import { resetCalcCellFilled, resetCellFilled } from './filledState';
import { setCellFill_ForCalc } from './gauges/calculatedNeedles';
import { MakeCellGauge } from './gauges/waitingGauges';
import { GroupFillCells } from './grouping/groupCells';
import { getIndexCellByID } from './lookups';
import { setCellFill } from './painting/setCellFill';
import { AddParamDateMove } from './periodControl/periodControl';
import { cPBar, setPBarData } from './progressBars/progressBar';
import { cPBarElement } from './progressBars/side';
import { removeCSSText } from './progressBars/styleText';
import { onLoadedGJDGroupCell } from './requests/arrival';
import { initializeCellFill } from './requests/requesting';
import { DrawImageWithReflection } from './startAnimations/reflection';
import { aniStartChart, aniStartGauge } from './startAnimations/steps';
import { getKeysCellFill } from './tableData';
import { paintCellsCharts, rePaintChart } from './trends/trendCharts';

export const cells = {
  AddCellCol,
  AddCelltoFill,
  AddParamDateMove,
  DrawImageWithReflection,
  GroupFillCells,
  MakeCellCharts,
  MakeCellGauge,
  aniStartChart,
  aniStartGauge,
  banner,
  bannerWithID,
  cBanner,
  cMultiFilter,
  cPBar,
  cPBarElement,
  cellComments,
  clickCellFill,
  getIndexCellByID,
  getKeysCellFill,
  hideComment,
  initializeCellFill,
  initializeCellsWhatIf,
  onLoadedGJDGroupCell,
  paintCellsCharts,
  rePaintChart,
  removeCSSText,
  resetCalcCellFilled,
  resetCellFilled,
  setBannerData,
  setCellFill,
  setCellFill_ForCalc,
  setPBarData,
  showCommentAutomatic,
  updateInputVariables,
};
