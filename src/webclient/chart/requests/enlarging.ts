/** People can widen charts, and zoom into that of an analysis. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { EFFECT } from '../definition/effects';
import { cutDefinition } from '../definition/sections';
import '../model/drawingState';
import { ANALYSIS_CHART } from './elementIds';
import { placeIn } from './placing';

/** The definition is the one that was drawn, with what has just been chosen. */
export function enlarge(element: HTMLElement, definition: string): void {
  const [width, height] = factorsIn(definition);
  if (element.id === ANALYSIS_CHART) fitAnalysisChart(element, width, height);
  else if (width !== height) element.style.width = `${(placeIn(definition)[2] || page.easWidth) * width}px`;
}

/** In percent; below 0 only the width grows. 101 and 102 say what dragging over the chart does. */
function factorsIn(definition: string): [width: number, height: number] {
  const [{ effects }] = cutDefinition(definition);
  const zoom = Number.parseInt(effects.split(',')[EFFECT.Zoom] ?? '', 10) || 100;
  if (zoom < 0) return [zoom / -100, 1];
  return zoom === 101 || zoom === 102 ? [1, 1] : [zoom / 100, zoom / 100];
}

const GAP = 15;

/** It has the page's size for charts, times what was chosen, and stands below the filters. */
function fitAnalysisChart({ style }: HTMLElement, widening: number, heightening: number): void {
  style.width = `${page.easWidth * widening}px`;
  style.height = `${page.easHeight * heightening}px`;
  const above = GetElementWithId('DivFilter') ?? GetElementWithId('TDN0');
  if (above) style.top = `${(Number.parseInt(getComputedStyle(above).top, 10) || 0) + GAP}px`;
}
