/** What pages call by name of how charts are described, and of those that are drawn. */
import { loggingFailures } from '../../common/attempt';
import { getEAS } from '../clicks/pointClick';
import { getChartMD } from '../definition/oneSeries';
import { prepareGradientColorsOnChartSorSave_ForComponent } from '../definition/tooltipTemplates';
import { pickUpThisChart } from '../inCells/pickUp';
import { axisX_CategoryLimit, masterChartHeight, maxCategoryLength } from '../model/drawingState';
import { prettyFloor, RedondeaNum } from '../model/readableNumbers';
import { get_aPosSize } from '../requests/placing';
import { set_ToolbarButton } from '../requests/wizard';
import { hideChartTooltip } from '../tooltips/hiding';
import { getTooltip } from '../tooltips/pointTooltip';
import { setAdvTextDataForChartTooltip } from '../tooltips/richText';
import { getAxisX } from './categoryAxis';
import { makeHighChart } from './chartOptions';
import { getDataFromHighChart } from './drawnSeries';
import { isEmpty } from './emptiness';
import { getAutoYadjust } from './labelPlaces';
import { getLegend } from './legend';
import { getPlotOptions } from './plotOptions';
import { getSeries } from './seriesOptions';
import * as stackGroups from './stackGroups';
import { getTitle } from './titles';
import { getAxis, getAxisY } from './valueAxis';
import { getChart, getColors } from './wholeChart';

export const drawnCharts = {
  ...stackGroups,
  RedondeaNum,
  axisX_CategoryLimit,
  masterChartHeight,
  maxCategoryLength,
  getAutoYadjust,
  ...loggingFailures({ getAxis, getAxisX, getAxisY, getLegend, getPlotOptions, getSeries, getTitle, getTooltip }),
  ...loggingFailures({ getChart, getEAS }),
  getChartMD,
  getColors,
  getDataFromHighChart,
  get_aPosSize,
  hideChartTooltip,
  isEmpty,
  makeHighChart,
  pickUpThisChart,
  prepareGradientColorsOnChartSorSave_ForComponent,
  prettyFloor,
  setAdvTextDataForChartTooltip,
  set_ToolbarButton,
};
