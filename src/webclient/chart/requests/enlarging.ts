/** People can widen charts, and zoom into that of an analysis. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import type { oChart } from '../model/chart';
import '../model/drawingState';
import { ANALYSIS_CHART } from './elementIds';
import { placeIn } from './placing';

export function enlarge(element: HTMLElement, { expand, zoom }: oChart, definition: string): void {
  if (element.id === ANALYSIS_CHART) fitAnalysisChart(element, expand || zoom || 1, zoom || 1);
  else if (expand) element.style.width = `${(placeIn(definition)[2] || page.easWidth) * expand}px`;
}

const GAP = 15;

/** It has the page's size for charts, times what was chosen, and stands below the filters. */
function fitAnalysisChart({ style }: HTMLElement, widening: number, heightening: number): void {
  style.width = `${page.easWidth * widening}px`;
  style.height = `${page.easHeight * heightening}px`;
  const above = GetElementWithId('DivFilter') ?? GetElementWithId('TDN0');
  if (above) style.top = `${(Number.parseInt(getComputedStyle(above).top, 10) || 0) + GAP}px`;
}
