import { page } from '../../../page';
import { isSet } from '../../common/values/flags';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable } from '../../table/model/tablesOfPage';
import type { Paint } from '../colours/paint';
import type { ChartPacket } from '../data/packet';
import type { SerieData } from '../data/seriesData';
import { effects, type oCG_Effects } from '../definition/effects';
import { type oCG_Pyramid, readPyramid } from '../definition/formerAnimation';
import { cutDefinition, type DefinitionParts } from '../definition/sections';
import { chartUpdateCtrl } from '../definition/version';
import type { PlotLine } from '../model/axis';
import { oChart } from '../model/chart';
import type { ChartOverrides } from '../model/drawingState';
import '../model/drawingState';
import { trendDefinition } from './trendDefinition';

/** What the steps that put a chart together hand on to one another, beside the chart itself. */
export interface Construction {
  readonly chart: oChart;
  readonly packet: ChartPacket;
  readonly indexDIV: string; // id of the element that will hold the chart
  readonly table: cJovrelTable | null; // whose chart it is
  readonly isTrend: boolean; // it is a small one that shows a trend
  /** Count instead of the parts and effects of the definition. */
  readonly overrides: ChartOverrides;
  /** Set by a step that finds nothing more to do: the chart stays as it is. */
  isOver: boolean;

  /** The request. */
  EASOption: string; // what is asked of the chart
  EASNewValue: string;
  bIsCrono: boolean; // the table has its indicators in rows
  aPuntosID: string[]; // identities of the points, their rows and the series
  aPuntosIDRow: string[];
  aSeriesID: string[];

  /** The definition. */
  srcChartGUI: string; // as it stands after the steps so far
  srcChartGUI_Orig: string; // before any option changed it
  aMetaChart: DefinitionParts & { cmds: string }; // cut into its parts, with the commands that came with it
  source: string; // what stood behind its last tag
  bAnimatedThisChart: boolean; // the chart moves when it appears
  aEffects: string[]; // the list of effects, by position
  oPyramid: oCG_Pyramid; // the last of them, read
  aTit: string; // the parts that later steps read
  sStripe: string;
  sAxisFrmt: string;
  sGrid: string;
  sSerProps: string;

  /** The data. */
  aSeries: SerieData[]; // its series, or its points when the chart shows these as series
  aFmt: Record<ValueAxis, string>; // the mask with the most decimals on each axis
  bAlarmarGrafica: boolean; // points have the colours of their alarms
  bBackColorAlarm: boolean; // those behind the text instead of the text's own
  lDefaultColorAlarm: Paint;

  /** A bullet's colours by series, and its markers. */
  aBulletColors: string[];
  aPlotLines: PlotLine[];

  /** The series. */
  bHasGantt: boolean; // the bars lie

  /** Room around the plot that somebody chose, in pixels. None in a chart with the margins of a new one. */
  chosenBeside: number;
  chosenAboveAndBelow: number;
}

export type ValueAxis = 'AxisY' | 'AxisY2';

/** The version that the chart was made with. Later ones have changed how charts look. */
export function versionOf({ oPyramid }: Construction): number {
  return Number(oPyramid.chartUpdateCtrl);
}

/** The effects by their names. */
export function effectsOf({ aEffects }: Construction): oCG_Effects {
  return effects.read(aEffects.join(','));
}

/** The override of that name, or else the value given. */
export function overrideOr<Value>(
  { overrides }: Construction,
  name: string,
  otherwise: Value,
): string | number | Value {
  return overrides[name] ?? otherwise;
}

/** A new chart with nothing done yet. What the request has set on the page is read here, once. */
export function startConstruction(packet: ChartPacket, indexDIV: string): Construction {
  if (packet.sparklingType === 'trend' && !packet.srcChartGUI && analysisTable()?.bEAS) {
    packet.srcChartGUI = trendDefinition;
  }
  const { easWidth, easHeight, objOptions } = page;
  const { incScala } = objOptions;
  return {
    chart: Object.assign(new oChart(), {
      usualWidth: easWidth,
      usualHeight: easHeight,
      widerBy: typeof incScala === 'number' ? incScala : null,
    }),
    packet,
    indexDIV,
    table: page.oJovrelTable ?? null,
    isTrend: page.bSparkling,
    overrides: page.jsonChart,
    isOver: false,
    EASOption: packet.srcEASOption ?? '',
    EASNewValue: packet.srcEASNewValue ?? '',
    bIsCrono: isSet(packet.srcCrono),
    aPuntosID: packet.srcPointsID?.split('_XWSSep_') ?? [],
    aPuntosIDRow: packet.srcPointsIDRow?.split('_XWSSep_') ?? [],
    aSeriesID: packet.srcSerieID?.split('@XWSep@') ?? [],
    srcChartGUI: packet.srcChartGUI.replaceAll('/@/gi', '@'), // no pattern: definitions have this text for an "@"
    srcChartGUI_Orig: '',
    aMetaChart: { ...cutDefinition('')[0], cmds: '' },
    source: '',
    bAnimatedThisChart: false,
    aEffects: [],
    oPyramid: readPyramid('', chartUpdateCtrl),
    aTit: '',
    sStripe: '',
    sAxisFrmt: '',
    sGrid: '',
    sSerProps: '',
    aSeries: [],
    aFmt: { AxisY: '', AxisY2: '' },
    bAlarmarGrafica: false,
    bBackColorAlarm: false,
    lDefaultColorAlarm: '',
    aBulletColors: [],
    aPlotLines: [],
    bHasGantt: false,
    chosenBeside: 0,
    chosenAboveAndBelow: 0,
  };
}
