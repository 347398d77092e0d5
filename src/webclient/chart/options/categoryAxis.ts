/** The axis of categories; under dots and some bubbles, one of values. */
import type { AxisSpec } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';
import { axisX_CategoryLimit } from '../model/drawingState';
import type { FontStyle } from '../model/labels';
import { widthOf } from '../model/size';
import { FontWidthPixel } from '../model/textSizes';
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
    lineColor: axis.lineColor,
    gridLineColor: axis.gridLineColor,
    gridLineDashStyle: axis.gridLineDashStyle,
    gridLineWidth: gridWidth,
    crosshair: axis.TickMark === 'crosshair' ? { color: AxisY.lineColor, width: gridWidth + 1 } : undefined,
    plotBands: axis.plotBands,
    plotLines: axis.plotLines,
    labels: {
      style: axis.labels.common.style,
      rotation,
      step: stepOf(model),
      width: isWrapped(model) ? roomForLabel(model) : undefined,
      text: hasValues ? valueTexts(axis.formatPer || axis.format, axis.scaleUnit) : nameTexts(model),
    },
  };
}

/** As many labels as fit, unless somebody has said which. */
function stepOf({ type, AxisX: { labelStep, bForceAutoStep } }: oChart): number | undefined {
  if (labelStep <= 1 || bForceAutoStep) return undefined;
  return type === 'bar' ? 1 : labelStep; // lying bars leave out labels themselves, counted from the last one
}

/** The names of the categories, or their numbers where a legend lists them. */
function nameTexts(model: oChart): TickText {
  const { AxisX, legendPoint, oPyramid, type } = model;
  const { categories, labelStep } = AxisX;
  const every = type === 'bar' ? labelStep : 1;
  const room = isCut(model) ? roomForLabel(model) : undefined;
  return ({ value, at, axis }) => {
    // a chart with a smaller one below it has labels once somebody has chosen a part
    if (oPyramid?.masterDetail === 1 && axis.min <= 1 && axis.max >= categories.length - 2) return '';
    if (every > 1 && (categories.length - at) % every !== 1) return '';
    if (legendPoint?.enabled) return String(at + 1);
    return room === undefined ? String(value) : fitted(String(value), room, AxisX.labels.common.style);
  };
}

/** Below upright charts, level names break into lines. */
function isWrapped({ AxisX, type, bPolar }: oChart): boolean {
  return Boolean(AxisX.bWordWrap) && !clockwise(AxisX.rotation) && type !== 'bar' && !bPolar;
}

/** Names that must stay on one level line end where the next one begins. */
function isCut({ AxisX, type }: oChart): boolean {
  const { bWordWrap, rotation, categories } = AxisX;
  return !bWordWrap && rotation === 0 && type !== 'bar' && categories.length < axisX_CategoryLimit;
}

function fitted(name: string, room: number, style: FontStyle): string {
  const [first = '', ...others] = name.split(' ');
  let line = first;
  for (const word of others) {
    const longer = `${line} ${word}`;
    if (FontWidthPixel(longer, style) > room) return `${line}...`;
    line = longer;
  }
  return line;
}

function roomForLabel(model: oChart): number {
  const { marginLeft, marginRight, AxisX } = model;
  const shown = AxisX.categories.length / Math.max(AxisX.labelStep, 1);
  return Math.floor((widthOf(model) - marginLeft - marginRight) / Math.max(shown, 1));
}
