/** Charts, gauges and progress bars of a report, by the names that menus, dialogs and the server's answers call. */
import {
  dcb_editElementsGaugeMenuComp,
  dcb_GaugeProperties_menucomponent,
  EditElementsGauge,
  GaugeProperties,
} from './gauges';

export const charts = {
  EditElementsGauge,
  GaugeProperties,
  dcb_GaugeProperties_menucomponent,
  dcb_editElementsGaugeMenuComp,
};
