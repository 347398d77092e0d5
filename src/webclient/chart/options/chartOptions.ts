/**
 * From a chart's model to what the drawing surface draws. The model rides along: what is done with a drawn chart finds
 * in its `spec` all that the record has no place for, such as the settings of its scales.
 */
import { page } from '../../../page';
import type { ChartSpec } from '../../../surroundings/drawing/surface';
import { logFailure } from '../../common/log';
import { getPointClick } from '../clicks/pointClick';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { constructChart } from '../construction/steps';
import type { ChartPacket } from '../data/packet';
import type { oChart } from '../model/chart';
import { isInTableRow } from '../requests/elementIds';
import { getTooltip } from '../tooltips/pointTooltip';
import { getAxisX } from './categoryAxis';
import { getLegend } from './legend';
import { getPlotOptions } from './plotOptions';
import { selectPoints } from './selection';
import { getSeries } from './seriesOptions';
import { getSideTitles, getTitle } from './titles';
import { getAxisY } from './valueAxis';
import { getChart, getColors } from './wholeChart';

declare module '../../../surroundings/drawing/surface' {
  interface ChartSpec {
    model?: oChart;
  }
}

/** What is to be drawn into that element. */
export function makeHighChart(packet: ChartPacket, indexDIV: string): ChartSpec {
  const { oJovrelTable: table } = page;
  packet.renderTo = indexDIV;
  const model = constructChart(packet, indexDIV);
  model.renderTo = indexDIV;
  model.bSyncToCompsWithJS = Boolean(table?.bSyncToCompsWithJS);
  colourTrend(model, table?.GraphTrendColor);
  page.myChartObj = model;
  return optionsOf(model);
}

/** Trends in the rows of a table, or on its cards, have the colour that the table says. */
function colourTrend({ renderTo, Series }: oChart, colour: string | null | undefined): void {
  const [first] = Series.oData;
  if (colour && first && isInTableRow(renderTo)) first.color = decimalColorToHTMLcolor_HC(colour);
}

/** A part that fails is logged, and the chart is drawn without it. */
const parts = { getTitle, getSideTitles, getPlotOptions, getLegend, getAxisX, getAxisY, getSeries, getTooltip };

export function optionsOf(model: oChart): ChartSpec {
  const part = <Name extends keyof typeof parts>(name: Name) => {
    try {
      return parts[name](model) as ReturnType<(typeof parts)[Name]>;
    } catch (error) {
      logFailure(name, error);
      return undefined;
    }
  };
  return {
    model,
    chart: getChart(model),
    title: part('getTitle'),
    sideTitles: part('getSideTitles'),
    plot: part('getPlotOptions'),
    colors: getColors(model),
    legend: part('getLegend'),
    xAxis: part('getAxisX'),
    yAxis: part('getAxisY'),
    series: part('getSeries'),
    tooltip: part('getTooltip'),
    on: { pointClick: getPointClick(model), select: selectPoints(model) },
  };
}
