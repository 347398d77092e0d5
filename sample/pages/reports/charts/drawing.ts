/** Charts, gauges and progress bars on the page of a report. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import type { Language } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { ReportElement } from '../reading/elements';
import type { Drawing, PlottedData } from './plottedData';
import { progressBar } from './progressBar';

/** `element.type` tells which of the three it is. The markup fills the element. */
export function drawing(element: ReportElement, data: PlottedData, language: Language): Finished {
  const { RepChart, RepPBar } = ELEMENT_TYPES;
  if (element.type === RepPBar) return progressBar(element, data, language);
  const { names, series } = data;
  const [kind, settings] =
    element.type === RepChart ? (['chart', element.Rep_ChartWizard] as const) : (['gauge', element.Rep_Gauge] as const);
  const described: Drawing = { kind, settings, names, series };
  return html`<div class="drawing" style="position:relative;width:100%;height:100%" data-drawing="${JSON.stringify(described)}"></div>`;
}
