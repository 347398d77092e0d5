/** The two axes of values. */
import type { AxisSpec } from '../../../surroundings/drawing/surface';
import type { oAxis } from '../model/axis';
import type { oChart } from '../model/chart';
import { valueScale } from '../scales/valueScale';
import { stackTotals } from './stackTotals';
import { maskOf, shortTexts, type TickText, unitOf, valueTexts } from './valueTexts';

/** Between an axis and its labels. */
const GAP = 4;

export function getAxisY(model: oChart): AxisSpec[] {
  return [getAxis(model.AxisY, model), getAxis(model.AxisY2, model)];
}

export function getAxis(axis: oAxis, model: oChart): AxisSpec {
  const isFirst = axis === model.AxisY;
  return {
    visible: axis.enabled,
    opposite: axis.opposite,
    lineColor: axis.lineColor,
    gridLineColor: axis.gridLineColor,
    gridLineDashStyle: axis.gridLineDashStyle,
    gridLineWidth: isFirst && !model.bOnlyChart ? Number.parseInt(String(axis.gridLineWidth), 10) || 0 : 0,
    startOnTick: true,
    endOnTick: true,
    maxPadding: 0.1,
    scaleFor: valueScale(axis, model),
    plotBands: axis.plotBands,
    plotLines: axis.plotLines,
    labels: {
      style: axis.labels.common.style,
      x: model.type === 'bar' ? undefined : isFirst ? -GAP : GAP,
      rotation: clockwise(axis.rotation),
      text: textsOf(axis, model),
    },
    totals: stackTotals(axis, model),
  };
}

function textsOf(axis: oAxis, model: oChart): TickText {
  const mask = maskOf(axis);
  if (mask.split(';')[0] === 'Notation') return shortTexts(axis.scaleUnit);
  return valueTexts(mask, unitOf(axis, model));
}

/** Definitions count angles the other way round. */
export function clockwise(rotation: number | '' | undefined): number {
  return Number(rotation) > 0 ? 360 - Number(rotation) : 0;
}
