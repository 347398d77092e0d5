/** How large the parts of a gauge are. */
import { page } from '../../../../page';
import { GetElementWithId } from '../../../common/elements';
import '../../../common/pageKind';
import { getGenericFontStyle } from '../../definition/fontStyles';
import '../../model/isBeingEdited';
import { FontWidthPixel } from '../../model/textSizes';
import { isHalfCircle, type oGauge } from '../gauge';

/** Lengths in pixels, for a gauge of its own width. */
export interface GaugeSizes {
  ringMargin: number;
  scaleMargin: number;
  tickLength: number;
  /** From the scale's line to its numbers, below 0 inwards. */
  labelDistance: number;
  pivotRadius: number;
  needleWidth: number;
}

/** What is larger than the last of these widths has no margins. */
const MARGINS: readonly (readonly [upToWidth: number, ring: number, scale: number])[] = [
  ...([
    [50, -4, 2],
    [75, -2, 3],
    [100, 0, 3],
    [125, 2, 3],
    [150, 4, 3],
    [175, 6, 4],
    [200, 8, 4],
  ] as const),
  ...([
    [225, 10, 5],
    [250, 11, 4],
    [275, 15, 6],
    [300, 17, 6],
    [325, 18, 6],
    [350, 20, 7],
  ] as const),
  ...([
    [375, 22, 8],
    [400, 25, 7],
    [425, 26, 7],
    [450, 28, 7],
    [475, 30, 8],
    [500, 32, 8],
  ] as const),
];

/** Of small gauges. */
const DETAILS: readonly (readonly [upToWidth: number, Partial<GaugeSizes>])[] = [
  [50, { tickLength: 4, labelDistance: -5, pivotRadius: 2, needleWidth: 2 }],
  [75, { tickLength: 4, labelDistance: -8, pivotRadius: 2, needleWidth: 2 }],
  [125, { tickLength: 4, labelDistance: -9, pivotRadius: 3, needleWidth: 3 }],
];

export function sizesOf(gauge: oGauge): GaugeSizes {
  const { width } = gauge;
  const [, ringMargin, scaleMargin] = MARGINS.find(([limit]) => width <= limit) ?? [0, 0, 0];
  const [, details] = DETAILS.find(([limit]) => width <= limit) ?? [];
  const sizes: GaugeSizes = {
    ringMargin,
    scaleMargin,
    tickLength: 6,
    labelDistance: page.bIsWDScs ? -15 : -12,
    pivotRadius: 5,
    needleWidth: 4,
    ...details,
  };
  const widen = (by: number) => {
    sizes.ringMargin += by;
    sizes.scaleMargin += by;
  };
  if (gauge.bShowLabels && String(gauge.step * gauge.numSep).length >= 3) widen(4);
  placeLabels(gauge, sizes, widen);
  if (width >= 250) Object.assign(sizes, { pivotRadius: 6, needleWidth: 6 });
  return sizes;
}

function placeLabels({ factorSize, font }: oGauge, sizes: GaugeSizes, widen: (by: number) => void): void {
  if (factorSize === null || factorSize === '' || factorSize === 'null') return;
  const style = getGenericFontStyle(font ?? '');
  const size = Number.parseFloat(style.fontSize ?? '');
  const width = FontWidthPixel('123', style) || Math.trunc(size * 0.6 * 3);
  if (factorSize === 'outside') {
    sizes.labelDistance = Math.trunc(width / 1.8);
    widen(Math.trunc(size / 1.5));
  } else if (factorSize === 'inside') {
    sizes.labelDistance = -(width * 0.85);
    widen(-8);
  } else sizes.labelDistance = Number.parseInt(String(factorSize), 10) || 0;
}

/** Around the scale there is room for what stands outside of it. The ring ends at the scale's line. */
const SCALE = 0.85;
const AROUND_RING = 10;
/** In percent of the ring: a larger hole would leave nothing of it. */
const LARGEST_HOLE = 95;
/** In pixels. */
const THINNEST_RING = 4;

export interface Circles {
  /** Margins in the layers that the charts fill, and the hole of the ring in percent. */
  scaleMargin: number;
  ringMargin: number;
  hole: number;
  /** In the cells of tables, layers are smaller than their gauge. */
  reduction: number;
}

/** @param largest what the numbers around the scale leave it, from its middle */
export function circlesOf(gauge: oGauge, { ringMargin, scaleMargin }: GaugeSizes, largest: number): Circles {
  const half = halfOf(gauge);
  const layer = Number.parseFloat(GetElementWithId(`gaugeScale_${gauge.index}`)?.style.width ?? '');
  const reduction = layer / gauge.width || 1;
  const { hole, outwards } = ringLook(gauge);
  const scale = Math.min(SCALE * (half - scaleMargin), largest);
  const ring = Math.min(Math.min(half - ringMargin - AROUND_RING, scale) + outwards * half, half);
  return {
    reduction,
    scaleMargin: (half - scale) * reduction,
    ringMargin: (half - ring) * reduction,
    hole: Math.min(hole, LARGEST_HOLE, Math.max(100 * (1 - THINNEST_RING / (ring * reduction)), 0)),
  };
}

/** From the middle of the gauge to its edge. */
export function halfOf(gauge: oGauge): number {
  return (isHalfCircle(gauge) ? gauge.width : Math.min(gauge.width, gauge.height)) / 2;
}

/** On dashboards of the designer for desktops, thin rings lie outside of the scale, and others are thinner. */
function ringLook({ factorAlarm }: oGauge): { hole: number; outwards: number } {
  const hole = Math.max(10 * factorAlarm, 0);
  if (page.bIsWDScs !== 0 || page.bWD) return { hole, outwards: 0 };
  if (factorAlarm === 10) return { hole: 95, outwards: 0.15 };
  if (factorAlarm === 9) return { hole: 100, outwards: 0.1 };
  return { hole: factorAlarm === 8 ? 100 : hole * 1.2, outwards: 0 };
}
