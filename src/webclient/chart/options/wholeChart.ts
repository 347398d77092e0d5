/** What belongs to a chart as a whole: its kind, size and colours. */
import { page } from '../../../page';
import type { ChartSettings } from '../../../surroundings/drawing/surface';
import { isForExport } from '../../common/pageKind';
import type { Paint } from '../colours/paint';
import type { oChart } from '../model/chart';
import '../model/drawingState';
import type { ChartKind } from '../model/series';
import { heightOf, widthOf } from '../model/size';

export function getChart(model: oChart): ChartSettings {
  const { marginTop, marginRight, marginBottom, marginLeft, ZoomXY, MultiSelect } = model;
  const isFlat = !model.v3D_enabled || /^(pyramid|bubble|funnel)$/.test(model.type);
  const margin = [marginTop, marginRight, marginBottom, marginLeft] as const;
  page.sMargenes = margin.join('@');
  page.radiusBorder = radiusOf(model);
  return {
    renderTo: model.renderTo,
    type: model.type as ChartKind,
    margin,
    backgroundColor: model.backgroundColor,
    plotBackgroundColor: model.plotBackgroundColor,
    borderRadius: page.radiusBorder,
    polar: model.bPolar,
    view3D: isFlat ? undefined : { alpha: model.v3D_alpha, beta: model.v3D_beta, depth: model.v3D_depth },
    zoom: MultiSelect || (ZoomXY && !model.bPolar) ? 'xy' : undefined,
    panning: ZoomXY,
    isWhollyClickable: model.parentChart !== '', // that takes over all of its points
    animation: !isForExport() && model.animation,
  };
}

/** From which width and height on corners have this radius. */
const RADII = [
  [450, 20],
  [350, 17],
  [250, 15],
  [150, 12],
  [100, 10],
  [50, 5],
] as const;

function radiusOf(model: oChart): number {
  if (model.oPyramid?.roundedBorders === 0) return 0;
  const size = Math.min(widthOf(model), heightOf(model));
  return RADII.find(([smallest]) => size >= smallest)?.[1] ?? 3;
}

const COLOURS = [
  '#2f7ed8',
  '#0d233a',
  '#8bbc21',
  '#910000',
  '#1aadce',
  '#492970',
  '#f28f43',
  '#77a1e5',
  '#c42525',
  '#a6c96a',
  '#ffa500',
  '#794044',
  '#342619',
  '#ff8000',
  '#07056d',
  '#4c4c4c',
  '#56483b',
  '#59323c',
  '#f4e6dc',
  '#ff4444',
  '#6dc066',
  '#faebd7',
  '#20b2aa',
  '#333333',
  '#088da5',
  '#003366',
  '#ffa500',
  '#ffd700',
  '#ff7373',
  '#e21717',
  '#77b800',
  '#ff545f',
  '#c2d9f0',
  '#b2a2bf',
  '#f4f4f4',
  '#4240ff',
  '#2359ff',
  '#8080ff',
  '#00b200',
  '#ff7f00',
  '#ff9900',
  '#abcdef',
  '#0080ff',
  '#66b2ff',
  '#9fa861',
  '#441132',
  '#7c632b',
  '#e9ba90',
  '#0a079e',
];

export function getColors({ colors }: oChart): Paint[] {
  return [...colors, ...COLOURS];
}
