/** Describes a gauge to the drawing surface: the ring of its alarms, and over it the scale with its needles. */
import { page } from '../../../../page';
import type { ChartSpec, DrawnPoint, Margin, SeriesSpec } from '../../../../surroundings/drawing/surface';
import { attempt } from '../../../common/attempt';
import { fingerScale } from '../../../common/device/fingerSize';
import { plainText } from '../../../common/markup';
import '../../../table/body/emptyRow';
import { runPointAction } from '../../clicks/pointAction';
import { decimalColorToHTMLcolor_HC } from '../../colours/storedColours';
import { getGenericFontStyle } from '../../definition/fontStyles';
import { isBeingEdited } from '../../model/isBeingEdited';
import { isInTableRow } from '../../requests/elementIds';
import { isHalfCircle, type oGauge } from '../gauge';
import { hasNoData } from '../queries';
import { type Dial, dialsOf } from './dials';
import { paintGround, showFrame } from './ground';
import { labelWriter } from './labels';
import { largestScale, numberStyle } from './numbersAround';
import { type RingPart, ringOf } from './ring';
import { type DialScale, scaleOf } from './scale';
import { type Circles, circlesOf, type GaugeSizes, sizesOf } from './sizes';

declare module '../../../../surroundings/drawing/surface' {
  interface PointRecord {
    /** The needle of a gauge: what is said of it, and what a click on it does. */
    needle?: { tooltip: string; onClick: string };
  }
}

export const picture = {
  /** Nothing when that fails. */
  getImage(this: oGauge): readonly [ring: ChartSpec, scale: ChartSpec] | undefined {
    let image: readonly [ring: ChartSpec, scale: ChartSpec] | undefined;
    attempt({ getImage: () => (image = draw(this)) });
    return image;
  },
};

function draw(gauge: oGauge): readonly [ring: ChartSpec, scale: ChartSpec] {
  showFrame(gauge);
  if (!Number(gauge.Style)) gauge.Style = 180;
  paintGround(gauge);
  if (!gauge.bIgnoreAjustMaxMin) gauge.PrepareMaxMinVals();
  const scale = scaleOf(gauge);
  const isEmpty = hasNoData(gauge) || lacksWhole(gauge);
  const dials = isEmpty ? [] : dialsOf(gauge, scale);
  const parts = ringOf(gauge, scale);
  const sizes = sizesOf(gauge);
  const [start, end] = arcOf(gauge);
  const write = labelWriter(gauge, scale, dials, end - start === 360);
  const circles = circlesOf(gauge, sizes, largestScale(gauge, scale, [start, end], write, sizes.labelDistance));
  return [ringSpec(gauge, parts, circles), dialSpec(gauge, { scale, dials, isEmpty, write }, sizes, circles)];
}

/** Whether the value that stands for 100 % has no data. One that also says where the scale ends is hidden, too. */
function lacksWhole({ bMedidor, aNeedles: [whole] }: oGauge): boolean {
  return !bMedidor && !whole?.visible && !Number(whole?.value);
}

/** Where scales begin and end, in degrees from the top. Others go all the way round. */
const ARCS: Readonly<Record<number, readonly [start: number, end: number]>> = {
  315: [-135, 180],
  270: [-135, 135],
  180: [-90, 90],
};

function arcOf({ Style }: oGauge): readonly [start: number, end: number] {
  return ARCS[Number(Style)] ?? [0, 360];
}

const WITHOUT_RING: readonly number[] = [361, 362];

function ringSpec(gauge: oGauge, parts: readonly RingPart[], { ringMargin, hole }: Circles): ChartSpec {
  if (WITHOUT_RING.includes(Number(gauge.Style))) return { chart: { renderTo: '' } };
  const isShown = gauge.bShowAlarms && !gauge.bHideAlarmsTmp;
  const bands = parts.map(({ width, color }) => ({ y: width, color: decimalColorToHTMLcolor_HC(color) }));
  return {
    chart: {
      renderTo: `gaugeAlarms_${gauge.index}`,
      type: 'pie',
      backgroundColor: 'transparent',
      margin: allRound(ringMargin),
      animation: gauge.doAnimation,
    },
    series: [
      {
        name: '',
        innerSize: `${hole}%`,
        startAngle: arcOf(gauge)[0],
        data: isShown ? bands : [],
        enableMouseTracking: false,
        dataLabels: { enabled: false },
      },
    ],
  };
}

interface Reading {
  scale: DialScale;
  dials: readonly Dial[];
  isEmpty: boolean;
  /** Writes the numbers of the scale. */
  write: ReturnType<typeof labelWriter>;
}

function dialSpec(
  gauge: oGauge,
  { scale, dials, isEmpty, write }: Reading,
  sizes: GaugeSizes,
  { scaleMargin, reduction }: Circles,
): ChartSpec {
  const { bShowLabels, numSep, iArcWidth, arcColor, bShowTick, bShowMinorTick, doAnimation } = gauge;
  const renderTo = `gaugeScale_${gauge.index}`;
  const [startAngle, endAngle] = arcOf(gauge);
  const font = gauge.font ?? '';
  const isInCell = isInTableRow(renderTo);
  const isSilent = isBeingEdited() || isInCell;
  const caption = isEmpty ? page.gsNoDataMsg : isInCell ? '' : scale.caption; // cells have no room for numbers
  return {
    chart: {
      renderTo,
      type: 'gauge',
      dial: { startAngle, endAngle },
      backgroundColor: 'transparent',
      margin: allRound(scaleMargin),
      animation: doAnimation,
      description: dials.map(({ tooltip }) => plainText(tooltip).replaceAll('\n', ' ')).join('; ') || caption,
    },
    title: {
      text: caption,
      style: getGenericFontStyle(font, null, 0),
      y: Math.trunc(gauge.height / captionShare(gauge)),
    },
    yAxis: [
      {
        min: scale.min,
        max: scale.max,
        tickInterval: scale.step,
        ticksFromMin: true,
        lineWidth: iArcWidth * reduction,
        lineColor: numSep === 0 ? 'transparent' : decimalColorToHTMLcolor_HC(arcColor),
        tickLength: bShowTick ? sizes.tickLength * reduction : 0,
        minorTickLength: bShowMinorTick ? (sizes.tickLength - 2) * reduction : 0,
        labels: {
          enabled: bShowLabels,
          x: sizes.labelDistance,
          style: numberStyle(gauge),
          text: ({ value, isLast, axis }) =>
            write({ value: Number(value), isLast, minorInterval: axis.minorTickInterval }),
        },
      },
    ],
    series: [needleSeries(numSep === 0 ? [] : dials, sizes)],
    tooltip: { text: (point) => (isSilent ? null : tooltipOf(point)), followPointer: true, scale: fingerScale },
    on: { pointClick: (point, event) => runPointAction(needleOf(point)?.onClick ?? '', point, event) },
  };
}

function allRound(margin: number): Margin {
  return [margin, margin, margin, margin];
}

/** How far down the caption stands, as a part of the height. */
function captionShare(gauge: oGauge): number {
  if (isHalfCircle(gauge)) return gauge.height < 100 ? 4 : 2.6;
  return page.bIsWDScs ? 1.8 : 1.7;
}

function needleSeries(dials: readonly Dial[], { needleWidth, pivotRadius }: GaugeSizes): SeriesSpec {
  return {
    name: '',
    needleWidth,
    cursor: isBeingEdited() ? 'default' : 'pointer',
    pivot: {
      radius: pivotRadius,
      borderColor: 'gray',
      color: {
        line: [0, 0, 1, 1],
        stops: [
          [0, 'white'],
          [1, 'gray'],
        ],
      },
    },
    data: dials.map(({ value, color, tooltip, onClick }) => ({
      y: value,
      color: decimalColorToHTMLcolor_HC(color, 'semiTrans'),
      needle: { tooltip, onClick },
    })),
  };
}

function needleOf({ data }: DrawnPoint) {
  return typeof data === 'object' && data !== null && 'needle' in data ? data.needle : undefined;
}

function tooltipOf(point: DrawnPoint): string | null {
  const text = needleOf(point)?.tooltip.replaceAll('<br><br>', '<br>');
  return text ? `<div class="MyChartTooltip GraphicsShadow">${text}</div>` : null;
}
