/**
 * In a small chart, what stands around the plot gives way until that has a third of the width and of the height: first
 * the room that nothing needs, then legends, then the names of the categories.
 */
import type { Construction } from '../construction/construction';
import { legendWidth, lowerLegend, narrowLegend } from '../definition/legends';
import type { oLegend } from '../model/legend';
import { neededAbove, neededBelow, neededBeside } from './margins';
import { lowerNames, narrowNames, widthOfShownNames } from './roomOfNames';
import { drawnHeight, drawnWidth, MOST_AROUND, mostAround } from './rooms';

/** Even so, names can be told from each other. */
const LEAST_SHARE = 0.3;

export function leaveRoomForPlot(construction: Construction): void {
  if (construction.chart.sSparklingType) return;
  narrowTexts(construction);
  lowerTexts(construction);
}

/** Legends, and the names of lying bars, lose the same share of their widths. */
function narrowTexts(construction: Construction): void {
  const { chart, bHasGantt, chosenBeside } = construction;
  const width = drawnWidth(construction);
  if (chart.marginLeft + chart.marginRight <= MOST_AROUND * width) return;
  const [left, right] = neededBeside(construction);
  const most = mostWith(left + right, chosenBeside, width);
  const excess = () => Math.max(chart.marginLeft + chart.marginRight - most, 0);
  chart.marginLeft -= Math.min(Math.max(chart.marginLeft - left, 0), excess());
  chart.marginRight -= Math.min(Math.max(chart.marginRight - right, 0), excess());
  const legends = shownLegends(construction, 'vertical');
  const ofNames = bHasGantt ? widthOfShownNames(chart) : 0;
  const taken = legends.reduce((sum, legend) => sum + legendWidth(legend), ofNames);
  if (excess() === 0 || taken === 0) return;
  const share = Math.max(1 - excess() / taken, LEAST_SHARE);
  for (const legend of legends) {
    chart[legend.position === 'left' ? 'marginLeft' : 'marginRight'] -= (1 - share) * legendWidth(legend);
    narrowLegend(legend, share);
  }
  if (ofNames === 0) return;
  narrowNames(chart, share * ofNames);
  chart.marginLeft -= (1 - share) * ofNames;
}

function lowerTexts(construction: Construction): void {
  const { chart, chosenAboveAndBelow } = construction;
  const height = drawnHeight(construction);
  if (chart.marginTop + chart.marginBottom <= MOST_AROUND * height) return;
  const above = neededAbove(construction);
  const below = neededBelow(construction);
  const most = mostWith(above + below, chosenAboveAndBelow, height);
  const excess = () => Math.max(chart.marginTop + chart.marginBottom - most, 0);
  chart.marginTop -= Math.min(Math.max(chart.marginTop - above, 0), excess());
  chart.marginBottom -= Math.min(Math.max(chart.marginBottom - below, 0), excess());
  for (const legend of shownLegends(construction, 'horizontal')) {
    if (excess() === 0) return;
    const former = legend.common.heightCalculated;
    lowerLegend(legend, former - excess(), chart);
    chart[legend.position === 'top' ? 'marginTop' : 'marginBottom'] -= former - legend.common.heightCalculated;
  }
  if (excess() > 0) chart.marginBottom -= lowerNames(construction, excess());
}

/** Free room that somebody chose may leave the plot less than a third. Long texts may not: they are cut all the same. */
function mostWith(needed: number, chosen: number, size: number): number {
  return mostAround(needed > MOST_AROUND * size ? 0 : chosen, size);
}

function shownLegends({ chart }: Construction, layout: oLegend['layout']): oLegend[] {
  return [chart.Legend, chart.legendPoint].flatMap((legend) =>
    legend?.enabled && legend.layout === layout ? legend : [],
  );
}
