/** Charts, gauges and progress bars on the page of a report. */

import type { Language } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { ReportElement } from '../reading/elements';

export interface Series {
  /** As the element's definition names it: "Element2", or "body.Element2" from another band. */
  readonly id: string;
  readonly name: string;
  readonly format: string;
  /** One for each name of the data; nothing where nothing was sold. */
  readonly values: readonly (number | undefined)[];
}

export interface PlottedData {
  /** Of the rows, or of the group that a band stands for. */
  readonly names: readonly string[];
  /** The elements that a chart or a gauge shows, in their order. Of a progress bar, its own value. */
  readonly series: readonly Series[];
  /** The highest value that a progress bar has in any row. */
  readonly highest: number;
}

/** `element.type` tells which of the three it is. The markup fills the element. */
export function drawing(_element: ReportElement, { names, series }: PlottedData, _language: Language): Finished {
  return html`<small>${series.map(({ name }) => name).join(', ')} (${names.length})</small>`;
}
