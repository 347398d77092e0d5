/** Small charts for tests: their data as it arrives, and what becomes of it. */
import { type Construction, startConstruction } from '../construction/construction';
import { chooseDefinition, cutIntoParts } from '../construction/definitionAndSize';
import type { ChartPacket } from '../data/packet';
import { type SerieData, writeSeriesData } from '../data/seriesData';
import type { oChart } from '../model/chart';
import { buildSeries } from './buildSeries';
import { readDisplaySettings } from './displaySettings';
import { limitSeries } from './limits';
import { readSeries } from './readSeries';
import { completeColours } from './seriesColours';

/** Values are joined by "@", and shown with a "$". */
export function serieOf(name: string, values: string, more: Partial<SerieData> = {}): SerieData {
  const dataValues = values.split('@');
  const forEach = (write: (value: string, at: number) => string) => dataValues.map(write);
  return {
    name,
    format: '0.0',
    dataValues,
    dataAlarmColor: '',
    dataAlarmImages: '',
    dataTooltip: forEach((value) => `$${value}`),
    dataFormat: forEach(() => '0.0'),
    dataFormatOper: forEach(() => ''),
    dataRC: forEach((_, at) => `${at + 1},2`),
    dataOnClick: forEach((_, at) => `DD(${at})`),
    ...more,
  };
}

/** A chart whose definition was read. Effects have their places in the definition, points are joined by "@". */
export function chartOf(
  gallery: string,
  points: string,
  series: readonly SerieData[],
  effects: Readonly<Record<number, string>> = {},
  packet: Partial<ChartPacket> = {},
): Construction {
  const srcPoints = points.replaceAll('@', '_XWSSep_');
  const srcChartData = writeSeriesData(series);
  const construction = startConstruction({ srcChartGUI: '', srcChartData, srcPoints, ...packet }, 'DTD1_CHART');
  chooseDefinition(construction);
  cutIntoParts(construction);
  const { effects: defaults, tit, stripes, axis, grid, ser } = construction.aMetaChart;
  const aEffects = Object.assign(defaults.split(','), { 0: gallery }, effects);
  construction.chart.aSerColor = [255, 65280, 16711680];
  const parts = { aTit: tit, sStripe: stripes, sAxisFrmt: axis, sGrid: grid, sSerProps: ser };
  return Object.assign(construction, { aEffects, ...parts });
}

/** The chart with its points. */
export function built(construction: Construction): oChart {
  const steps = [readSeries, completeColours, limitSeries, readDisplaySettings, buildSeries];
  for (const step of steps) step(construction);
  return construction.chart;
}
