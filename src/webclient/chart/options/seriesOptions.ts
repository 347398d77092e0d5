/** The series of a chart, as they are drawn. */
import type { PointData, PointRecord, SeriesSpec } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';
import type { ChartPoint, PointData as ModelPoint, SeriesData, SeriesEntry } from '../model/series';
import { placeLabels } from './labelPlaces';

export function getSeries(model: oChart): SeriesSpec[] {
  const { Series, type, indName } = model;
  const { oData, name = '', color, upColor, borderWidth } = Series;
  if (type === 'pie') return [{ name: indName, data: oData.map((slice, at) => sliceOf(slice, at, model)) }];
  const [first] = oData;
  if (type === 'waterfall' && first) {
    return [{ name, color, upColor, borderWidth, data: oData.map(stepOf), dataLabels: placeLabels(first, model) }];
  }
  return oData.map((entry) => ({ ...entry, data: pointsOf(entry.data), dataLabels: placeLabels(entry, model) }));
}

function stepOf({ name, y, color, isSum }: SeriesEntry): PointRecord {
  return { name, y, color, isSum };
}

/** In definitions without a distance for them, only slices that are named there are pulled out. */
function sliceOf({ name, y, color, sliced, enableMouseTracking }: SeriesEntry, at: number, model: oChart): PointRecord {
  const { Exp, Layout } = model.PieInf;
  const isPulledOut = sliced && (Layout.length > 7 || at < Exp.length);
  return { name, y, color, sliced: isPulledOut, enableMouseTracking, showInLegend: name !== '__hidden' };
}

/** Points that raise an alarm show its picture. */
function pointsOf(data: SeriesData | undefined): PointData[] {
  const points = Array.isArray(data) ? data : [];
  return points.map((point) => (isAlarmed(point) ? { ...point, marker: point.imgAlarm } : point));
}

function isAlarmed(point: ModelPoint): point is ChartPoint {
  return typeof point === 'object' && point !== null && 'imgAlarm' in point;
}
