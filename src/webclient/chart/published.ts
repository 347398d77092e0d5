/** What pages with charts offer by name to the server's pages. */
import './data/tableChart';
import { definitionPieces } from './definition/defaults';
import { getValueForVariables } from './definition/variables';
import './inCells/cellCharts';
import { EASParamsJS, easdrop_chart } from './requests/requests';
import { applyChartWizardChanges, chartProperties_EASChartInc } from './requests/wizard';

export const chart = {
  ...definitionPieces,
  EASParamsJS,
  easdrop_chart,
  applyChartWizardChanges,
  chartProperties_EASChartInc,
  getValueForVariables,
};
