/** What pages call by name of how charts are described, and of those that are drawn. */
import { getEAS } from '../clicks/pointClick';
import { getChartMD } from '../definition/oneSeries';
import { prepareGradientColorsOnChartSorSave_ForComponent } from '../definition/tooltipTemplates';
import { pickUpThisChart } from '../inCells/pickUp';
import { prettyFloor, RedondeaNum } from '../model/readableNumbers';
import { get_aPosSize } from '../requests/placing';
import { set_ToolbarButton } from '../requests/wizard';
import { hideChartTooltip } from '../tooltips/hiding';
import { setAdvTextDataForChartTooltip } from '../tooltips/richText';
import { makeHighChart } from './chartOptions';
import { getAutoYadjust } from './labelPlaces';
import { getDataFromHighChart } from './seriesInLegend';
import * as stackGroups from './stackGroups';

export const drawnCharts = {
  ...stackGroups,
  RedondeaNum,
  getAutoYadjust,
  getChartMD,
  getDataFromHighChart,
  getEAS,
  get_aPosSize,
  hideChartTooltip,
  makeHighChart,
  pickUpThisChart,
  prepareGradientColorsOnChartSorSave_ForComponent,
  prettyFloor,
  setAdvTextDataForChartTooltip,
  set_ToolbarButton,
};
