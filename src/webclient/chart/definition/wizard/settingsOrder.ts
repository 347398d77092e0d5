/** The text that charts and the server's chart wizard exchange: the settings of a definition in another order. */
import { EFFECT } from '../effects';
import { tagged, text } from '../formats';

const plain = text();

export const wizardSections = tagged({
  general: ['|GENERAL|', plain], // titles and effects
  series: ['|SERIES|', plain], // joined by "*SerSEP*"
  axes: ['|EJES|', plain], // joined by "*"
  params: ['|PARAMS|', plain], // joined by "|@|"
} as const);

export const wizardTitles = tagged({
  top: ['_TitSup_', plain],
  right: ['_TitDer_', plain],
  bottom: ['_TitInf_', plain],
  left: ['_TitIzq_', plain],
} as const);

/** For each field its place among the settings of the definition, or a name when it is made of several or of none. */
type Order = readonly (number | string)[];

/** The chart as a whole, from its effects. A legend is one field, with its font. */
export const GENERAL: Order = [
  EFFECT.Chart3D,
  'stack',
  'grid',
  'backColour',
  'boxColour',
  EFFECT.Depth,
  EFFECT.gapPoint,
  EFFECT.gapSerie,
  EFFECT.HideAllZeros,
  EFFECT.AlarmChart,
  EFFECT.BackColorAlarm,
  EFFECT.DefaultColorAlarm,
  EFFECT.objMargenes,
  EFFECT.InvertAxis,
  EFFECT.Cuadrantes,
  EFFECT.DrawDetail,
  EFFECT.DrawTotal,
  EFFECT.InvertGantt,
  EFFECT.NoPlott,
  EFFECT.BubbleSizeFactor,
  EFFECT.SemiTransparentColors,
  'gallery',
  EFFECT.NavScsFav,
  EFFECT.objSeriesBox,
  EFFECT.objLegendBox,
  EFFECT.Zoom,
  'style',
  EFFECT.CenterLabelVert,
  'pie',
  EFFECT.ChartSubtotal,
  EFFECT.HideAllNulls,
  EFFECT.chart3Gen,
  EFFECT.chart3GenY2,
  EFFECT.chart3GenYGal,
  EFFECT.doAnimation,
  EFFECT.areaGradiante,
  EFFECT.objPyramid,
  EFFECT.maximizar,
  'template',
  EFFECT.iChartG8,
  EFFECT.sIncDecWW,
  EFFECT.HideLastZeros,
];

/** A series; its first setting is the font of its labels. */
export const SERIES: Order = ['key', 'colour', 1, 7, 'kind', 0, 3, 4, 'rotation', 5, 6, 8, 9, 10, 11, 12, 13];

/** An axis, from its settings behind the font. */
export const AXIS: Order = [
  'key',
  1,
  2,
  'rotation',
  3,
  4,
  5,
  6,
  7,
  8,
  0,
  9,
  11,
  12,
  14,
  13,
  10,
  15,
  16,
  17,
  18,
  'font',
];

/** What stands in the fields, by place or name. */
export type Fields = Record<number | string, string | undefined>;

/** Settings go where the order says. What is made for a field wins. */
export function writeFields(order: Order, settings: readonly string[], made: Fields): string {
  return order.map((place) => made[place] ?? settings[Number(place)] ?? '').join('_');
}

/** Fields that are missing stay so. */
export function readFields(order: Order, saved: string): Fields {
  const fields = saved.split(/(?<!_F)_(?!F_)/); // "_F_" stands between a font and what belongs to it
  return Object.fromEntries(order.map((place, at) => [place, fields[at]]));
}
