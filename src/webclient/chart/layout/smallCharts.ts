/**
 * In a small chart, what stands around the plot gives way until that has a third of the width and of the height: first
 * the room that nothing needs, then legends, then the names of the categories.
 */
import { type Construction, MARGINS, type Margin } from '../construction/construction';
import { legendWidth, lowerLegend, narrowLegend } from '../definition/legends';
import type { oLegend } from '../model/legend';
import { neededAbove, neededBelow, neededBesideBars } from './margins';
import { lowerNames, narrowNames, widthOfShownNames } from './roomOfNames';
import { drawnHeight, drawnWidth, MOST_AROUND } from './rooms';

/** Even so, names can be told from each other. */
const LEAST_SHARE = 0.3;

export function leaveRoomForPlot(construction: Construction): void {
  const { chart, chosenMargins } = construction;
  if (chart.sSparklingType) return;
  narrowTexts(construction);
  lowerTexts(construction);
  for (const margin of MARGINS) chart[margin] = Math.max(chart[margin], chosenMargins[margin]);
}

/** Legends, and the names of lying bars, lose the same share of their widths. */
function narrowTexts(construction: Construction): void {
  const { chart, bHasGantt } = construction;
  const excess = () => excessOf(construction, 'marginLeft', 'marginRight', drawnWidth(construction));
  if (excess() === 0) return;
  if (bHasGantt) {
    const [left, right] = neededBesideBars(construction);
    takeSpare(construction, 'marginLeft', left, excess());
    takeSpare(construction, 'marginRight', right, excess());
  }
  const legends = shownLegends(construction, 'vertical');
  const ofNames = bHasGantt && isFilled(construction, 'marginLeft') ? widthOfShownNames(chart) : 0;
  const taken = legends.reduce((sum, legend) => sum + legendWidth(legend), ofNames);
  if (excess() === 0 || taken === 0) return;
  const share = Math.max(1 - excess() / taken, LEAST_SHARE);
  for (const legend of legends) {
    chart[marginOf(legend)] -= (1 - share) * legendWidth(legend);
    narrowLegend(legend, share);
  }
  if (ofNames === 0) return;
  narrowNames(chart, share * ofNames);
  chart.marginLeft -= (1 - share) * ofNames;
}

function lowerTexts(construction: Construction): void {
  const { chart } = construction;
  const excess = () => excessOf(construction, 'marginTop', 'marginBottom', drawnHeight(construction));
  if (excess() === 0) return;
  takeSpare(construction, 'marginTop', neededAbove(construction), excess());
  takeSpare(construction, 'marginBottom', neededBelow(construction), excess());
  for (const legend of shownLegends(construction, 'horizontal')) {
    if (excess() === 0) return;
    const former = legend.common.heightCalculated;
    lowerLegend(legend, former - excess(), chart);
    chart[marginOf(legend)] -= former - legend.common.heightCalculated;
  }
  if (excess() > 0 && isFilled(construction, 'marginBottom')) chart.marginBottom -= lowerNames(construction, excess());
}

/** By how much two margins are too wide together. */
function excessOf({ chart, chosenMargins }: Construction, one: Margin, other: Margin, size: number): number {
  const most = Math.max(MOST_AROUND * size, chosenMargins[one] + chosenMargins[other]);
  return Math.max(chart[one] + chart[other] - most, 0);
}

/** Takes room that neither the texts there need, nor somebody has chosen. */
function takeSpare({ chart, chosenMargins }: Construction, margin: Margin, needed: number, most: number): void {
  const spare = chart[margin] - Math.max(needed, chosenMargins[margin]);
  chart[margin] -= Math.min(Math.max(spare, 0), most);
}

/** Texts that leave some of a chosen margin free would give way for nothing. */
function isFilled({ chart, chosenMargins }: Construction, margin: Margin): boolean {
  return chart[margin] > chosenMargins[margin];
}

function shownLegends(construction: Construction, layout: oLegend['layout']): oLegend[] {
  const { Legend, legendPoint } = construction.chart;
  return [Legend, legendPoint].flatMap((legend) =>
    legend?.enabled && legend.layout === layout && isFilled(construction, marginOf(legend)) ? legend : [],
  );
}

function marginOf({ layout, position }: oLegend): Margin {
  if (layout === 'vertical') return position === 'left' ? 'marginLeft' : 'marginRight';
  return position === 'top' ? 'marginTop' : 'marginBottom';
}
