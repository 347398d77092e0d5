/** What pages with charts offer by name to the server's pages. */
import { NoValue } from '../common/masks/formatNumber';
import { construction } from './construction/published';
import './data/tableChart';
import { definitionPieces } from './definition/defaults';
import { definitionParts } from './definition/published';
import { getValueForVariables } from './definition/variables';
import { oAlarm } from './gauges/alarmBand';
import { checkDinamicDiv } from './gauges/drawGauge';
import { oGauge } from './gauges/gauge';
import { oNeedle } from './gauges/needle';
import { sortNumber } from './gauges/queries';
import { prepareGradientColorsOnGaugeForSave } from './gauges/savedColours';
import { AjustaMaxMin } from './gauges/scaleBounds';
import './inCells/cellCharts';
import './model/textMethod';
import { drawnCharts } from './options/published';
import { get_JS_EAS } from './requests/companions';
import { checkHideLabels } from './requests/hidingLabels';
import { EASParamsJS, easdrop_chart } from './requests/requests';
import { exec_body_scripts, setChartJS } from './requests/serverDrawing';
import { applyChartWizardChanges, chartProperties_EASChartInc } from './requests/wizard';
import { showChartTooltipBox, showOnTopChartTooltipBox } from './tooltips/raising';

export const chart = {
  ...definitionParts,
  ...definitionPieces,
  ...construction,
  ...drawnCharts,
  EASParamsJS,
  easdrop_chart,
  checkDinamicDiv,
  checkHideLabels,
  exec_body_scripts,
  get_JS_EAS,
  setChartJS,
  showChartTooltipBox,
  applyChartWizardChanges,
  chartProperties_EASChartInc,
  getValueForVariables,
  AjustaMaxMin,
  NoValue,
  oAlarm,
  oGauge,
  oNeedle,
  prepareGradientColorsOnGaugeForSave,
  showOnTopChartTooltipBox,
  sortNumber,
};
