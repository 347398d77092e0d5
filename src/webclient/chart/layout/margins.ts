/** The room around the plot, as wide as the texts there need it. */
import { type Construction, effectsOf } from '../construction/construction';
import { EFFECT } from '../definition/effects';
import { fitLegends } from '../definition/legends';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import type { SeriesEntry } from '../model/series';
import { FontWidthPixel } from '../model/textSizes';
import { lastBelowDots } from './axisNumbers';
import { bandOf, heightOfNames, type RoomOfNames, unusedBesideNames, widthOfNames } from './roomOfNames';
import { drawnHeight, hasText, isSliced, letterHeight, letterWidth, showsCategories, widestLabel } from './rooms';

/** What is below the plot depends on how wide its sides leave it. */
export function fitMargins(construction: Construction): void {
  const { chart } = construction;
  if (chart.sSparklingType) return;
  fitLegends(chart, drawnHeight(construction));
  fitSides(construction);
  fitTop(construction);
  fitBottom(construction);
  fitTotals(construction);
}

function fitSides(construction: Construction): void {
  const { chart } = construction;
  const [left, right] = besideAxes(construction);
  const least = chart.maximizar && !isSliced(construction) ? 10 : 0;
  chart.marginLeft = withLegends(Math.max(chart.marginLeft, left, least), left, 'left', chart);
  chart.marginRight = withLegends(Math.max(chart.marginRight, right, least), right, 'right', chart);
}

/** The labels and titles of the axes. Lying bars have their names there, and the values of the first axis below. */
function besideAxes(construction: Construction): [left: number, right: number] {
  if (isSliced(construction)) return [0, 0];
  const { chart, bHasGantt } = construction;
  const { AxisX, AxisY, AxisY2 } = chart;
  const ofLabels = (axis: oAxis) => (axis.enabled ? widestLabel(axis) + 10 : 0);
  const ofTitle = ({ title }: oAxis) => (hasText(title) ? letterHeight(title) + 5 : 0);
  const right = ofLabels(AxisY2) + ofTitle(AxisY2);
  const isCloud = chart.bScatter || chart.bBubbleXYZ;
  // the middle of the last number is below the end of the plot
  if (!bHasGantt)
    return [ofLabels(AxisY) + ofTitle(AxisY), isCloud ? Math.max(right, lastBelowDots(chart) / 2) : right];
  const ofNames = AxisX.enabled ? widthOfNames(construction) + (hasText(AxisY.title) ? 0 : 5) : 0;
  const value = widestLabel(AxisY) - FontWidthPixel(' ', AxisY.labels.common.style);
  const lastValue = AxisY.enabled ? value / 2 : 0; // its middle is below the end of the plot
  return [ofNames + ofTitle(AxisY), Math.max(right, lastValue)];
}

/** The least that the texts beside the plot can do with. */
export function neededBeside(construction: Construction): [left: number, right: number] {
  const { chart, bHasGantt } = construction;
  const [left, right] = besideAxes(construction);
  const unused = bHasGantt ? unusedBesideNames(construction) : 0;
  const totals = bHasGantt ? (chart.tempValues.addStack100 ?? 0) : 0;
  return [left - unused + roomOfLegends('left', chart), right + totals + roomOfLegends('right', chart)];
}

function fitTop(construction: Construction): void {
  const { chart } = construction;
  const { Title } = chart;
  const title = roomOfMainTitle(construction);
  const legends = roomOfLegends('top', chart);
  const hasTwo = [chart.Legend, chart.legendPoint].every((legend) => legend?.enabled && legend.position === 'top');
  if (chart.maximizar) chart.marginTop = title + legends;
  else if (legends > 0 && chart.marginTop < legends + (Title.enabled || hasTwo ? title : 0))
    chart.marginTop = legends + (hasTwo ? chart.marginTop : title);
  chart.marginTop += roomOfUpperAxis(chart);
}

/** Lying bars have their second axis there. */
function roomOfUpperAxis({ type, AxisY2 }: oChart): number {
  return type === 'bar' && AxisY2.enabled ? 2 * letterHeight(AxisY2.title) : 0;
}

function roomOfMainTitle(construction: Construction): number {
  const { Title } = construction.chart;
  return Title.enabled ? letterWidth(Title) * 1.3 + 10 + (isSliced(construction) ? 10 : 0) : 10;
}

/** The least that the texts above the plot can do with. */
export function neededAbove(construction: Construction): number {
  const { chart } = construction;
  const totals = chart.type === 'bar' ? 0 : (chart.tempValues.addStack100 ?? 0);
  return roomOfMainTitle(construction) + roomOfLegends('top', chart) + roomOfUpperAxis(chart) + totals;
}

function fitBottom(construction: Construction): void {
  const { chart } = construction;
  const { needed, given } = belowPlot(construction);
  const usual = withLegends(Math.max(chart.marginBottom, given), needed, 'bottom', chart);
  const legends = roomOfLegends('bottom', chart);
  const isShort = legends > 0 && usual > drawnHeight(construction) / 2;
  const ofNames = isSliced(construction) ? 0 : needed; // slices leave room for theirs within the plot
  chart.marginBottom = isShort ? Math.min(usual, Math.max(chart.marginBottom, ofNames + legends)) : usual;
}

/** The least that the texts below the plot can do with. */
export function neededBelow(construction: Construction): number {
  return belowPlot(construction).needed + roomOfLegends('bottom', construction.chart);
}

function belowPlot(construction: Construction): RoomOfNames {
  return isSliced(construction) ? belowSlices(construction) : belowAxis(construction);
}

const NO_ROOM: RoomOfNames = { needed: 0, given: 0 };

/** Their names may stand between them and a legend. */
function belowSlices({ chart }: Construction): RoomOfNames {
  return { needed: 1.5 * letterHeight(chart.AxisX.labels), given: 0 };
}

function belowAxis(construction: Construction): RoomOfNames {
  const { chart, bHasGantt } = construction;
  const title = roomOfTitle(chart);
  const { AxisY } = chart;
  const ofValues = letterWidth(AxisY.labels) * (AxisY.enabled ? 4 : 1);
  if (bHasGantt) return { needed: title + ofValues, given: title + ofValues };
  const { needed, given } = showsCategories(construction) ? heightOfNames(construction) : NO_ROOM;
  return { needed: title + needed, given: title + given };
}

function roomOfTitle({ AxisX: { title } }: oChart): number {
  return hasText(title) ? letterWidth(title) * 1.2 + 5 : 0;
}

/** What stands between the names of the categories and the lower edge. */
export function roomBelowNames(chart: oChart): number {
  return roomOfTitle(chart) + roomOfLegends('bottom', chart);
}

type Side = 'top' | 'right' | 'bottom' | 'left';

/** Legends take their own room beside that of the axis, unless the definition has left it already. */
function withLegends(margin: number, axis: number, side: Side, chart: oChart): number {
  const legends = roomOfLegends(side, chart);
  return chart.maximizar || margin < axis + legends ? margin + legends : margin;
}

function roomOfLegends(side: Side, { Legend, legendPoint }: oChart): number {
  return [Legend, legendPoint].reduce((room, legend) => {
    if (!legend?.enabled || legend.position !== side) return room;
    const { itemWidth, common } = legend;
    const isBeside = side === 'left' || side === 'right';
    return room + (isBeside ? itemWidth * (common.nColsCalculated ?? 1) : common.heightCalculated);
  }, 0);
}

const BARS = 1;
const AREAS = 2;

/** Stacks may show their totals. Where all are equally high, these stand outside the plot. */
function fitTotals(construction: Construction): void {
  const { chart, aEffects } = construction;
  const gallery = aEffects[EFFECT.gallery] ?? '';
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
    const turned = bars.find((entry) => entry.dataLabels?.rotation || totalWidth(entry, chart) > bandOf(chart));
    addRoomAbove(chart, turned ? totalWidth(turned, chart) : Math.max(...bars.map(labelHeight)));
  }
  if (area) addRoomAbove(chart, 2.2 * labelHeight(area));
}

function addRoomAbove(chart: oChart, height: number): void {
  chart.tempValues.addStack100 = (chart.tempValues.addStack100 ?? 0) + height;
  chart.marginTop += height;
}

function totalWidth({ yAxis, dataLabels }: SeriesEntry, { AxisY, AxisY2 }: oChart): number {
  return FontWidthPixel((yAxis === 1 ? AxisY2 : AxisY).maxFormated ?? '', dataLabels?.style);
}

function labelHeight({ dataLabels }: SeriesEntry): number {
  return FontWidthPixel('A', dataLabels?.style, true);
}
