/** Charts, gauges and progress bars of a report, by the names that menus, dialogs and the server's answers call. */
import { dcb_editElementsMenuComp, EditElements } from './chartElements';
import {
  applyChartWizardChanges,
  applyChartWizardUserColors,
  GraphProperties,
  GraphPropertiesForUserColors,
} from './chartWizard';
import {
  dcb_editElementsGaugeMenuComp,
  dcb_GaugeProperties_menucomponent,
  EditElementsGauge,
  GaugeProperties,
} from './gauges';
import { SetPivColNames } from './pivotColumns';
import { SetPGB } from './progressBars';

export const charts = {
  EditElements,
  EditElementsGauge,
  GaugeProperties,
  GraphProperties,
  GraphPropertiesForUserColors,
  SetPGB,
  SetPivColNames,
  applyChartWizardChanges,
  applyChartWizardUserColors,
  dcb_GaugeProperties_menucomponent,
  dcb_editElementsGaugeMenuComp,
  dcb_editElementsMenuComp,
};
