/** The room around the plot, as wide as the texts there need it. */
import { type Construction, effectsOf } from '../construction/construction';
import { setLegendHeight, setSeriesHeight } from '../definition/legends';
import type { oChart } from '../model/chart';
import type { SeriesEntry } from '../model/series';
import { FontWidthPixel } from '../model/textSizes';
import { fitNames, fitTurnedNames } from './categoryNames';
import { hasText, isSliced, letterHeight, measureRooms, type Rooms, showsCategories, widestLabel } from './rooms';

export function fitMargins(construction: Construction): void {
  if (construction.chart.sSparklingType) return;
  const rooms = measureRooms(construction);
  fitValueLabels(construction);
  fitTurnedNames(construction, rooms);
  if (construction.chart.maximizar) tighten(construction, rooms);
  fitNames(construction, rooms);
  fitLegends(construction, rooms);
  fitTotals(construction);
  fitAxisTitles(construction);
}

/** The labels of values stand beside the plot, but those of lying bars on the first axis below it. */
function fitValueLabels(construction: Construction): void {
  if (isSliced(construction)) return;
  const { chart, bHasGantt } = construction;
  const { AxisY, AxisY2 } = chart;
  if (AxisY.enabled && !bHasGantt) chart.marginLeft = Math.max(chart.marginLeft, widestLabel(AxisY) + 10);
  if (AxisY2.enabled) chart.marginRight = Math.max(chart.marginRight, widestLabel(AxisY2) + 10);
}

/** A plot that is to be as large as possible has no more around it than it needs. */
function tighten(construction: Construction, { title, lowerAxis, categoryTitle }: Rooms): void {
  const { chart, bHasGantt } = construction;
  const { AxisY, AxisY2 } = chart;
  if (!bHasGantt) chart.marginLeft = Math.min(chart.marginLeft, widestLabel(AxisY) + 10);
  chart.marginRight = Math.min(chart.marginRight, widestLabel(AxisY2) + 10);
  chart.marginTop = title;
  if (isSliced(construction)) return;
  if (!bHasGantt && !AxisY.enabled && !hasText(AxisY.title)) chart.marginLeft = 10;
  if (!bHasGantt && !AxisY2.enabled && !hasText(AxisY2.title)) chart.marginRight = 10;
  chart.marginBottom = categoryTitle + (showsCategories(construction) ? lowerAxis : 0);
}

/** Unless the definition has left it already, legends take their own room beside that of the axes. */
function fitLegends({ chart, indexDIV }: Construction, { title, lowerAxis, leftAxis, categoryTitle }: Rooms): void {
  setLegendHeight(chart);
  setSeriesHeight(chart);
  const legends = [chart.Legend, chart.legendPoint].flatMap((legend) => (legend?.enabled ? [legend] : []));
  const isShort = (margin: number, needed: number) => chart.maximizar || margin < needed;
  let [above, below] = [0, 0];
  for (const { position, itemWidth, common } of legends) {
    const width = itemWidth * (common.nColsCalculated ?? 1);
    if (position === 'top') above += common.heightCalculated;
    if (position === 'bottom') below += common.heightCalculated;
    if (position === 'left' && isShort(chart.marginLeft, width + leftAxis)) chart.marginLeft += width;
    if (position === 'right' && isShort(chart.marginRight, width + widestLabel(chart.AxisY2)))
      chart.marginRight += width;
  }
  if (above > 0 && isShort(chart.marginTop, title + above)) chart.marginTop = title + above;
  if (below > 0 && isShort(chart.marginBottom, below + lowerAxis + categoryTitle)) chart.marginBottom += below;

  const isBare = legends.length === 0 && indexDIV === 'TDN0_CHART' && chart.AxisY.enabled;
  if (isBare && chart.marginLeft < leftAxis + 5) chart.marginLeft = leftAxis + 15;
}

const BARS = 1;
const AREAS = 2;

/** Stacks may show their totals. Where all are equally high, these stand outside the plot. */
function fitTotals(construction: Construction): void {
  const { chart, aEffects } = construction;
  const [gallery = ''] = aEffects;
  const isLying = gallery.includes('gantt');
  chart.iTotalStacked = Number.parseInt(effectsOf(construction).showTotalStacked, 10) || 0;
  if (chart.iTotalStacked === 0 || chart.stacking !== 'percent') {
    if (gallery.includes('areaStack100')) chart.marginTop += 12;
    else if (chart.iTotalStacked > 0 && isLying) chart.marginRight += 10;
    return;
  }
  const isBar = ({ type }: SeriesEntry) => type === 'column' || type === 'bar';
  const bars = chart.iTotalStacked & BARS ? chart.Series.oData.filter(isBar) : [];
  const area =
    chart.iTotalStacked & AREAS ? chart.Series.oData.find(({ type }) => type?.startsWith('area')) : undefined;
  if (bars.length > 0 && isLying) {
    const width = 1.05 * Math.max(...bars.map((entry) => totalWidth(entry, chart)));
    chart.tempValues.addStack100 = width;
    chart.marginRight += width + 5;
  } else if (bars.length > 0) {
    const turned = bars.find(({ dataLabels }) => dataLabels?.rotation);
    chart.marginTop += turned ? totalWidth(turned, chart) : Math.max(...bars.map(labelHeight));
  }
  if (area) {
    chart.tempValues.addStack100 = 2.2 * labelHeight(area);
    chart.marginTop += chart.tempValues.addStack100;
  }
}

function totalWidth({ yAxis, dataLabels }: SeriesEntry, { AxisY, AxisY2 }: oChart): number {
  return FontWidthPixel((yAxis === 1 ? AxisY2 : AxisY).maxFormated ?? '', dataLabels?.style);
}

function labelHeight({ dataLabels }: SeriesEntry): number {
  return FontWidthPixel('A', dataLabels?.style, true);
}

/** Titles of axes stand beyond the labels. */
function fitAxisTitles({ chart }: Construction): void {
  const { AxisY, AxisY2 } = chart;
  if (hasText(AxisY.title) && AxisY.maxData !== undefined) {
    const height = letterHeight(AxisY.title) + 5;
    if (chart.marginLeft < AxisY.maxData + height + 5) chart.marginLeft += height;
  }
  if (chart.type === 'bar' && AxisY2.enabled) chart.marginTop += 2 * letterHeight(AxisY2.title);
  if (hasText(AxisY2.title)) {
    const height = letterHeight(AxisY2.title) + 5;
    if (chart.marginRight < widestLabel(AxisY2) + height + 20) chart.marginRight += height;
  }
}
