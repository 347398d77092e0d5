/** The two legends of a chart: where they stand, and how much room their items need. */
import { fullHeight, MOST_OF_HEIGHT } from '../../../surroundings/drawing/texts/legend';
import type { oChart } from '../model/chart';
import type { oLegend } from '../model/legend';
import { heightOf, widthOf } from '../model/size';
import { FontWidthPixel } from '../model/textSizes';
import { legendBox } from './effects';
import { getGenericFontBackColor, getGenericFontStyle } from './fontStyles';

/** Longer names end early: the chart is there for its plot. */
const MOST_OF_WIDTH = 0.4;

/** Sets a legend up from its part of the effects. */
export function setSerieLegend(legend: oLegend, definition: string, chart: oChart, mayShow: boolean): void {
  const { objFont, pos, border, centrarEtiq } = legendBox.read(definition);
  const font = Object.values(objFont);
  legend.itemStyle = getGenericFontStyle(font);
  legend.backgroundColor = getGenericFontBackColor(font);
  legend.borderWidth = ['', '0', 'none'].includes(border) ? 0 : 1;
  legend.borderRadius = 0;
  legend.position = pos;
  legend.enabled = mayShow && pos !== 'none';
  if (!legend.enabled) return;

  const isLying = pos === 'top' || pos === 'bottom';
  legend.layout = isLying ? 'horizontal' : 'vertical';
  legend.common.align = isLying ? 'center' : pos;
  legend.common.bCenter = Number(centrarEtiq) === 1;
  legend.common.verticalAlign = pos === 'bottom' ? 'bottom' : 'top';
  legend.common.x = pos === 'left' ? -10 : 0;
  legend.common.y = 0;
  setItemWidths(legend, chart);
}

function setItemWidths(legend: oLegend, chart: oChart): void {
  const { common, id, position } = legend;
  const items = itemsOf(legend, chart);
  const widest = Math.max(0, ...items.map((text) => itemWidth(text, legend)));
  const room = widthOf(chart) - 2;
  let width = widest;
  if (id === 'legendBox' && common.align === 'center') {
    const row = Math.floor(widest + 12) * items.length;
    width = row < room ? Math.floor((room / items.length) * 0.95) : widest + 5;
    legend.itemWidthMax = row + widest / 2 < room ? row : 0;
  } else if (position === 'right' && widest > 250 && isUpperCase(items.at(-1))) width += 12;
  if (legend.layout === 'vertical') width = Math.min(width, MOST_OF_WIDTH * widthOf(chart));

  const [gallery = ''] = chart.type.split('#');
  if (!common.bCenter && common.align === 'center') {
    legend.width = room - 2;
    width = Math.floor(width);
  } else if (/^(funnel|pyramid|dona|pie)$/.test(gallery)) legend.width = 0;
  legend.itemWidth = width;
  if (chart.bLegendFromLegendPoint && /^(funnel|pyramid)$/.test(gallery)) {
    legend.itemWidthBack = width;
    legend.itemWidth = 0.87 * width;
  }
}

function listsSeries({ id }: oLegend, chart: oChart): boolean {
  return id === 'seriesBox' && !chart.bLegendFromLegendPoint;
}

function itemsOf(legend: oLegend, chart: oChart): string[] {
  return listsSeries(legend, chart) ? namesInLegend(chart) : chart.AxisX.categories;
}

/** Each item has its symbol or number in front. */
function itemWidth(text: string, { common, itemStyle }: oLegend): number {
  return FontWidthPixel((common.bCenter ? '00000:' : '0000:') + text, itemStyle);
}

function isUpperCase(text = ''): boolean {
  return text === text.toUpperCase();
}

/** Steps between two series stand there as one. The stretches of a line with alarms are called like it, with a number. */
export function namesInLegend({ Series }: Pick<oChart, 'Series'>): string[] {
  if (Series.upColor) return [Series.name ?? ''];
  const listed = Series.oData.filter(({ showInLegend = true }) => showInLegend);
  return listed.map(({ name }) => name.replace(/_AlarmPto\d+$/, ''));
}

/** The series without the stretches that those with alarms are drawn by. */
export function chart_Series_oData_length({ Series }: Pick<oChart, 'Series'>): number {
  return Series.oData.filter(({ name }) => !name.includes('_AlarmPto')).length;
}

/**
 * Above and below the plot, legends take half of the chart's height at most. Each may use what the other one leaves. The
 * one of the series ends in how many more there are, the list of categories can be scrolled.
 */
export function fitLegends(chart: oChart, chartHeight: number): void {
  const { Legend: ofSeries, legendPoint: ofCategories } = chart;
  const room = MOST_OF_HEIGHT * chartHeight;
  if (ofSeries) ofSeries.height = isLying(ofSeries) ? room : 0;
  setLegendHeight(chart);
  const isShared = ofSeries && ofCategories && isLying(ofSeries) && isLying(ofCategories);
  if (isShared) ofSeries.height -= Math.min(ofCategories.common.heightCalculated, room / 2);
  setSeriesHeight(chart);
  if (!isShared) return;
  const left = Math.max(0, room - ofSeries.common.heightCalculated);
  ofCategories.common.heightCalculated = Math.min(ofCategories.common.heightCalculated, left);
}

function isLying({ enabled, layout }: oLegend): boolean {
  return enabled && layout === 'horizontal';
}

/** How many columns and rows the legend of the categories has, and how high it is. */
export function setLegendHeight(chart: oChart): void {
  const { legendPoint: legend } = chart;
  if (!legend) return;
  const { common, itemWidth, layout } = legend;
  const width = widthOf(chart);
  const count = chart.AxisX.categories.length;
  const lineHeight = 1.05 * FontWidthPixel('A', legend.itemStyle, true);
  if (layout === 'vertical') {
    const columns = Math.ceil((count * lineHeight) / heightBeside(chart));
    common.nColsCalculated = leavingHalf(columns, legend, chart);
    return;
  }
  let columns = Math.max(1, Math.round((width - 2) / (itemWidth + 1)));
  const isTooWide = columns * itemWidth > width;
  const extraRow = isTooWide && columns === 1 ? 1 : 0;
  if (isTooWide && columns > 1) columns--;
  const rows = Math.ceil(count / columns) + extraRow;
  common.nColsCalculated = columns;
  common.nRowsCalculated = rows;
  common.heightCalculated = Math.ceil(Math.min(rows * lineHeight, MOST_OF_HEIGHT * heightOf(chart)));
}

/** However many names there are, the plot keeps half of the width. */
function leavingHalf(columns: number, { itemWidth }: oLegend, chart: oChart): number {
  return Math.max(1, Math.min(columns, Math.floor(widthOf(chart) / 2 / itemWidth)));
}

/** Between its items and its edges, on both sides together. */
const AROUND_ITEMS = 8;

/** A legend beside a plot that needs room keeps this share of its width. */
export function narrowLegend(legend: oLegend, share: number): void {
  legend.width = share * legendWidth(legend);
  legend.itemWidth = share * legend.itemWidth - AROUND_ITEMS;
}

export function legendWidth({ itemWidth, common }: oLegend): number {
  return itemWidth * (common.nColsCalculated ?? 1);
}

/** One above or below it gets lower, but keeps a row. */
export function lowerLegend(legend: oLegend, height: number, chart: oChart): void {
  const { common, id, itemStyle } = legend;
  if (id === 'legendBox') {
    common.heightCalculated = Math.min(common.heightCalculated, Math.max(height, FontWidthPixel('A', itemStyle, true)));
  } else {
    legend.height = Math.max(height - aroundPoints(legend, chart), 1);
    setSeriesHeight(chart);
  }
}

/** What the legend of the series leaves to the other one when that stands at a side. */
function heightBeside(chart: oChart): number {
  const { Legend } = chart;
  if (!Legend?.enabled || Legend.layout !== 'horizontal') return heightOf(chart);
  setSeriesHeight(chart);
  return heightOf(chart) - Legend.common.heightCalculated;
}

/** Around the rows of a legend beside the plot, and between them, in pixels. */
const AROUND_ROWS = 24;
const BETWEEN_ROWS = 4;

/** How high a legend of the series is that lies above or below the plot, or its columns beside it. */
export function setSeriesHeight(chart: oChart): void {
  const { Legend: legend } = chart;
  if (!legend) return;
  const line = FontWidthPixel('A', legend.itemStyle, true);
  if (legend.layout === 'vertical') {
    const count = listsPoints(chart) ? chart.AxisX.categories.length : namesInLegend(chart).length;
    const rows = Math.max(1, Math.floor((heightOf(chart) - AROUND_ROWS) / (line + BETWEEN_ROWS)));
    legend.common.nColsCalculated = leavingHalf(Math.ceil(count / rows), legend, chart);
    return;
  }
  const needed = rowsOf(legend, chart) * 1.1 * line;
  const height = legend.height > 0 ? Math.min(needed, fullHeight(legend.height, legend.itemStyle ?? {})) : needed;
  legend.common.widthCalculated = Math.ceil(legend.itemWidth * itemsOf(legend, chart).length);
  legend.common.heightCalculated = height + aroundPoints(legend, chart);
}

function listsPoints({ type }: oChart): boolean {
  return /^(funnel|pyramid|pie|dona)/.test(type);
}

/** Between slices and the legend below them. */
function aroundPoints({ common }: oLegend, chart: oChart): number {
  return listsPoints(chart) && common.verticalAlign !== 'top' ? 10 : 0;
}

/** As many items follow one another as have room. Unless they are centred, they stand in columns. */
function rowsOf(legend: oLegend, chart: oChart): number {
  let rows = 1;
  let taken = 0;
  for (const item of itemsOf(legend, chart)) {
    const width = itemWidth(item, legend);
    if (taken > 0 && taken + width > widthOf(chart) - 20) {
      rows++;
      taken = 0;
    }
    taken += legend.common.bCenter ? width : legend.itemWidth;
  }
  return rows;
}
