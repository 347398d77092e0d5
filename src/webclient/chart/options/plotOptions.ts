/** What the series of a chart have in common, and what those of a kind have. */
import type { ChartSpec, SeriesSettings } from '../../../surroundings/drawing/surface';
import { hasDesignerScripts } from '../../common/pageKind';
import type { oChart } from '../model/chart';
import { axisX_CategoryLimit } from '../model/drawingState';
import { isBeingEdited } from '../model/isBeingEdited';
import { heightOf, widthOf } from '../model/size';
import { pointTexts } from './pointLabels';

/** From this version on definitions say how transparent areas are, and whether shapes have shadows. */
const VERSION_WITH_LOOK = 20190510;
const GAPS: Readonly<Record<string, number>> = { none: 0, small: 0.075, normal: 0.125 };

export function getPlotOptions(model: oChart): ChartSpec['plot'] {
  const area = { fillOpacity: opacityOf(model) };
  const beside = { dataLabels: labelsBeside(model) };
  const funnel = { ...beside, width: model.funnelWidth, neckWidth: model.neckWidth, neckHeight: model.neckHeight };
  const { style } = model.Series.oData[0]?.dataLabels ?? {};
  return {
    all: {
      stacking: model.stacking,
      groupPadding: GAPS[model.gapPoint] ?? 0.2,
      enableMouseTracking: !hasDesignerScripts() && !isBeingEdited(),
      cursor: model.bSyncToCompsWithJS ? 'default' : 'pointer',
      shadow: hasShadow(model),
      dataLabels: { style, text: pointTexts(model), ...(model.bBarInc && { verticalAlign: 'top' }) },
    },
    area,
    areaspline: area,
    bar: { grouping: model.grouping },
    column: { grouping: model.grouping },
    pie: { ...beside, ...pieSettings(model) },
    funnel,
    pyramid: funnel,
    bubble: bubbleSizes(model.BubbleSizeFactor),
  };
}

function versionOf({ oPyramid }: oChart): number {
  return oPyramid?.chartUpdateCtrl ?? 0;
}

function opacityOf(model: oChart): number {
  const { bSemiTrans, PieInf } = model;
  if (versionOf(model) < VERSION_WITH_LOOK) return bSemiTrans ? 0.5 : PieInf.Style === 'normal' ? 1 : 0.75;
  return bSemiTrans === 1 ? 0.5 : 1 - bSemiTrans / 100;
}

function hasShadow(model: oChart): boolean {
  const { type, AxisX, sSparklingType, oPyramid } = model;
  const isSmall = sSparklingType !== '' || AxisX.categories.length > 2 * axisX_CategoryLimit;
  if (isSmall || /^(bubble|scatter|pie)$/.test(type) || versionOf(model) < VERSION_WITH_LOOK) return false;
  return Number(oPyramid?.shadow) === 1;
}

/** The labels of slices, with lines to them where the definition asks for these. */
function labelsBeside(model: oChart): SeriesSettings['dataLabels'] {
  const { PieInf, type, oPyramid } = model;
  const [look = ''] = PieInf.Layout;
  const [, , distance] = look.split('!');
  const away = distance === undefined ? 8 : Number.parseInt(distance, 10) || 0;
  const isFar = type === 'funnel' && widthOf(model) > 150;
  const side = oPyramid?.labels;
  return {
    enabled: true,
    align: side === 'left' || side === 'center' ? side : undefined,
    distance: isFar ? 2.5 * away : away,
    connectorWidth: type !== 'pie' || look.includes('line') ? 1 : 0,
  };
}

function pieSettings(model: oChart): SeriesSettings {
  const { PieInf, innerSize } = model;
  const hole = Number.parseInt(PieInf.Layout[6] ?? '', 10);
  const usualHole = innerSize === '0%' ? innerSize : '35%'; // older definitions of donuts say none
  return {
    innerSize: hole >= 0 ? `${hole}%` : usualHole,
    startAngle: Number.parseInt(String(PieInf.StartAngle), 10) || 0,
    slicedOffset: distanceOfSlices(model),
  };
}

/** How far slices are pulled out. */
function distanceOfSlices(model: oChart): number {
  const { PieInf, v3D_enabled, iChartG8, marginTop, marginRight, marginBottom, marginLeft } = model;
  const { Layout, Exp } = PieInf;
  const stored = Layout.length > 7 && !v3D_enabled ? Layout[7] : model.slicedOffset;
  const isPulledOut = Layout.length <= 7 && Exp.some((slice) => Number(slice) !== 0);
  const distance = isPulledOut ? 5 : Math.abs(Number.parseInt(String(stored), 10) || 0);
  if (iChartG8 === 3 && distance === 0) {
    const width = widthOf(model) - marginLeft - marginRight;
    const height = heightOf(model) - marginTop - marginBottom;
    return Math.floor(0.08 * Math.min(width, height));
  }
  return distance === 1 ? 0 : distance;
}

/** Below 0 a factor makes bubbles larger, from 1 on smaller. */
function bubbleSizes(factor: number): SeriesSettings {
  let minSize = 15;
  let maxSize = 50;
  if (factor < 0) {
    const larger = Math.max(factor, -9);
    minSize *= 1 - larger;
    maxSize *= 1 - larger / 15;
  } else if (factor >= 1) {
    const smaller = 1 - Math.min(4 * factor, 9) / 10;
    minSize = Math.max(minSize * smaller, 5);
    maxSize *= smaller;
    if (maxSize < minSize) maxSize = 2 * minSize;
  }
  return { minSize, maxSize };
}
