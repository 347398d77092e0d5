/** What gives colours depth: cylinders, glass, rings. */
import { type ColourRecord, hexToRgb } from '../../common/colours/conversions';
import { makeGradientColor } from '../../common/colours/mixing';
import type { oChart } from '../model/chart';
import { heightOf, widthOf } from '../model/size';
import type { Gradient, GradientStop, Paint } from './paint';

/** What the effects look at in a chart. */
export type ColouredChart = Pick<
  oChart,
  'width' | 'height' | 'usualWidth' | 'usualHeight' | 'bSemiTrans' | 'PieInf' | 'innerSize'
>;

/** How much lighter (up to 1) or darker (down to -1) the colour is along the gradient. */
type Shade = readonly [offset: number, light: number];
type Shape = Pick<Gradient, 'line' | 'circle' | 'pixels'>;

const DOWN: Shape = { line: [0, 0, 0, 1] };
const ACROSS: Shape = { line: [0, 0, 1, 0] };
const FROM_ABOVE: Shape = { circle: [0.5, 0.3, 0.7] };
const FROM_CENTRE: Shape = { circle: [0.5, 0.5, 0.5] };

const SHADES: Readonly<Record<string, readonly [shape: Shape, ...Shade[]]>> = {
  gradientVerticalAsc: [DOWN, [0, 0], [0.25, 0.1], [0.5, 0.2], [0.75, 0.3], [1, 0.4]],
  gradientVerticalDesc: [DOWN, [0, 0.5], [0.25, 0.4], [0.5, 0.3], [0.75, 0.15], [1, 0]],
  barEdge: [ACROSS, [0, -0.6], [0.25, 0.4], [0.5, 0.24], [0.75, -0.15], [0.88, 0.25], [1, -0.45]],
  darken: [FROM_ABOVE, [0, 0], [1, -0.35]],
  radial: [FROM_ABOVE, [0, 0], [1, -0.3]],
  brighten: [FROM_ABOVE, [0, 0], [1, 0.35]],
  brightenInv: [FROM_CENTRE, [0, -0.1], [1, 0.2]],
  brightenGra: [{ circle: [0.5, 0.7, 0.7] }, [0, -0.2], [1, 0.3]],
  pieInOutGrad: [
    FROM_CENTRE,
    ...tenths(0, -0.04, -0.08, -0.12, -0.16, -0.2, -0.24, -0.28, -0.32, -0.36),
    [0.92, -0.44],
    [0.94, -0.48],
    [0.96, -0.55],
    [0.99, -0.6],
  ],
  pieInOutGradDark: [
    FROM_CENTRE,
    ...tenths(-0.55, -0.5, -0.45, -0.35, -0.3, -0.25, -0.2, -0.15, -0.1, -0.05),
    [0.95, -0.03],
  ],
  pieInOutGradBrigten: [FROM_CENTRE, ...tenths(-0.3, -0.25, -0.2, -0.15, -0.1, -0.05, 0, 0.05, 0.1, 0.2), [0.95, 0.3]],
};

/** Two opacities of one colour. */
const VEILS: Readonly<Record<string, readonly [top: number, bottom: number]>> = {
  gradianteTrans: [0.95, 0.25],
  transparent: [0.35, 0],
};

/** Ends of gradients over the whole chart, in shares of its size. */
const DIRECTIONS: Readonly<Record<string, readonly [number, number, number, number]>> = {
  topLeft_to_bottomRight: [0, 0, 1, 1],
  topRight_to_bottomLeft: [1, 0, 0, 1],
  top_to_bottom: [0, 0, 0, 0.8],
  bottom_to_top: [0, 0.8, 0, 0],
  left_to_right: [0, 0, 0.6, 0],
  right_to_left: [0.75, 0, 0, 0],
};

/** A plain colour ("#" and six digits) with an effect. An effect that nobody knows leaves it plain. */
export function gradientOf(colour: string, effect: string, chart?: ColouredChart | null): Paint {
  const [shape, ...shades] = SHADES[effect] ?? [];
  if (shape) return shaded(colour, shape, ...shades);
  const veil = VEILS[effect];
  if (veil) return gradient(DOWN, [0, withOpacity(colour, veil[0], ', ')], [1, withOpacity(colour, veil[1], ', ')]);
  switch (effect) {
    case 'cil':
      return makeCilinder(colour);
    case 'cilGantt':
      return makeCilinder(colour, true);
    case 'cilCone':
      return makeCilinderCone(colour);
    case 'bubble':
      return gradient(FROM_ABOVE, [0, withOpacity(colour, 0.5, ', ')], [1, brightened(colour, 0)]);
  }
  if (!chart) return colour;
  if (effect === 'donaEffect') return shaded(colour, FROM_CENTRE, ...ringShades(chart));
  if (!effect.includes('_to_')) return colour;
  const width = widthOf(chart);
  const height = heightOf(chart);
  const [x1, y1, x2, y2] = DIRECTIONS[effect] ?? [0, 0, 0, 0];
  const line = [x1 * width, y1 * height, x2 * width, y2 * height] as const;
  return shaded(colour, { line, pixels: true }, [0, -0.1], [1, 0.5]);
}

/** "semiTrans" is half transparent. A number behind it, or else the chart's own setting, says how transparent. */
export function translucent(colour: string, effect: string, chart?: ColouredChart | null): string {
  return withOpacity(colour, chart && effect !== 'semiTrans' ? opacityOf(effect, chart) : 0.5, ',');
}

function opacityOf(effect: string, chart: ColouredChart): number {
  const percentage = Number(/semiTrans(\d+)/.exec(effect)?.[1]);
  if (percentage > 0) return 1 - percentage / 100;
  if (chart.bSemiTrans === 1) chart.bSemiTrans = 50; // older charts only say that they are transparent
  return 1 - chart.bSemiTrans / 100;
}

/** A lit pillar, upright or lying. */
export function makeCilinder(colour: Paint, lies = false): Paint {
  if (typeof colour !== 'string') return colour;
  const edge = colour.toLowerCase() === '#ffffff' ? '#D1D1D1' : colour;
  const channels = hexToRgb(edge);
  if (channels === null || typeof channels === 'string') return colour;
  const { cssColor } = makeGradientColor(channels, { r: 255, g: 255, b: 255 }, 65);
  return gradient(lies ? DOWN : ACROSS, [0, edge], [0.5, cssColor], [1, edge]);
}

export function makeCilinderCone(colour: string): Gradient {
  return gradient(ACROSS, [0, colour], [0.2, colour], [0.5, '#ffffff'], [0.8, colour], [1, colour]);
}

/** A ring is darkest at its edges. */
function ringShades({ PieInf, innerSize }: ColouredChart): Shade[] {
  const hole = Number.parseFloat(PieInf.Layout[6] ?? innerSize) || 0;
  const width = Math.max(0, 100 - hole);
  const step = Math.round(100 / width) / 100;
  const outer = Math.ceil(width / 2);
  return Array.from({ length: width }, (_, at) => [
    Math.round(hole + at) / 100,
    at < outer ? -0.5 + step * at : -step * (at - outer + 1),
  ]);
}

function tenths(...lights: number[]): Shade[] {
  return lights.map((light, at) => [at / 10, light]);
}

function gradient(shape: Shape, ...stops: GradientStop[]): Gradient {
  return { ...shape, stops };
}

function shaded(colour: string, shape: Shape, ...shades: Shade[]): Gradient {
  return gradient(shape, ...shades.map(([at, light]) => [at, light ? brightened(colour, light) : colour] as const));
}

/** Every channel moves by the same share of full light. */
function brightened(colour: string, light: number): string {
  const { r, g, b } = channelsOf(colour);
  const moved = [r, g, b].map((channel) => Math.min(255, Math.max(0, channel + Math.round(light * 255))));
  return `rgb(${moved.join(',')})`;
}

function withOpacity(colour: string, opacity: number, comma: string): string {
  const { r, g, b } = channelsOf(colour);
  return `rgba(${[r, g, b, opacity].join(comma)})`;
}

function channelsOf(colour: string): ColourRecord {
  return hexToRgb(colour) as ColourRecord; // only "#" and six digits come here
}
