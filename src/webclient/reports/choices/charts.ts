/** Charts, gauges and progress bars. */
import { EditElements } from '../charts/chartElements';
import { GraphProperties, GraphPropertiesForUserColors } from '../charts/chartWizard';
import { EditElementsGauge, GaugeProperties } from '../charts/gauges';
import { SetPGB } from '../charts/progressBars';
import type { ElementChoice } from './target';

/**
 * The part of a key behind the "*" comes as the detail, so 'PGB,2' arrives here as '2' and is put
 * together again, because SetPGB takes the whole option.
 */
export const chartChoices: Readonly<Record<string, ElementChoice>> = {
  // The editors of elements need a band and are skipped without one, while the section may be null
  // and is handed on as it is.
  EDELEMSGAU: ({ element, band, section }) => band && EditElementsGauge(element, band, section),
  EDELEMSGRP: ({ element, band, section }) => band && EditElements(element, band, section),
  'PGB,*': ({ element }, detail) => SetPGB(element, `PGB,${detail}`),
  SHOWDEC: ({ element }) => SetPGB(element, 'SHOWDEC'),
  WIZGAU: ({ element }) => GaugeProperties(element),
  WIZGRP: ({ element }) => GraphProperties(element),
  chartColors: ({ element }) => GraphPropertiesForUserColors(element),
};
