/** The axis of categories; under dots and some bubbles, one of values. */
import type { AxisLabels, AxisSpec, DrawnAxis } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';
import { axisX_CategoryLimit } from '../model/drawingState';
import { dotScale } from '../scales/dotScale';
import { clockwise } from './valueAxis';
import { type TickText, valueTexts } from './valueTexts';

export function getAxisX(model: oChart): AxisSpec {
  const { AxisX: axis, AxisY } = model;
  const hasValues = model.bScatter || model.bBubbleXYZ;
  const gridWidth = model.bOnlyChart ? 0 : Number.parseInt(String(axis.gridLineWidth), 10) || 0;
  const rotation = clockwise(axis.rotation);
  return {
    categories: hasValues ? undefined : axis.categories,
    visible: axis.enabled,
    scaleFor: hasValues ? dotScale(model) : undefined,
    lineColor: axis.lineColor,
    gridLineColor: axis.gridLineColor,
    gridLineDashStyle: axis.gridLineDashStyle,
    gridLineWidth: gridWidth,
    crosshair: axis.TickMark === 'crosshair' ? { color: AxisY.lineColor, width: gridWidth + 1 } : undefined,
    plotBands: axis.plotBands,
    plotLines: axis.plotLines,
    labels: {
      style: axis.labels.common.style,
      backgroundColor: axis.labels.common.style['background-color'],
      rotation,
      step: stepOf(model),
      whenTooWide: whenTooWide(model),
      text: hasValues ? valueTexts(axis.formatPer || axis.format, axis.scaleUnit) : nameTexts(model),
    },
  };
}

/** As many labels as fit, unless somebody has said which. */
function stepOf({ type, bBubbleXYZ, AxisX: { labelStep, bForceAutoStep } }: oChart): number | undefined {
  if (labelStep <= 1 || bForceAutoStep || bBubbleXYZ) return undefined;
  return type === 'bar' ? 1 : labelStep; // lying bars leave out labels themselves, counted from the last one
}

/** The names of the categories, or their numbers where a legend lists them. */
function nameTexts(model: oChart): TickText {
  const { AxisX, legendPoint, type } = model;
  const { categories, labelStep } = AxisX;
  const every = type === 'bar' ? labelStep : 1;
  return ({ value, at, axis }) => {
    if (isWhole(axis, model)) return '';
    if (every > 1 && (categories.length - at) % every !== 1) return '';
    return String(legendPoint?.enabled ? at + 1 : value);
  };
}

/** A chart with a smaller one below it has no room for labels until somebody has chosen a part there. */
export function isWhole({ min, max }: DrawnAxis, { oPyramid, AxisX }: oChart): boolean {
  return oPyramid?.masterDetail === 1 && min <= 1 && max >= AxisX.categories.length - 2;
}

/** Level names below a chart break into lines, unless they have to stay on one. */
function whenTooWide({ AxisX, type, bPolar }: oChart): AxisLabels['whenTooWide'] {
  const { bWordWrap, rotation, categories } = AxisX;
  if (type === 'bar' || bPolar) return undefined;
  if (bWordWrap) return 'break';
  return rotation === 0 && categories.length < axisX_CategoryLimit ? 'cut' : undefined;
}
