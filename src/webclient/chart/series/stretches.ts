/** A line or area with alarms is drawn by its stretches, each in its colour. */
import type { Construction } from '../construction/construction';
import type { ChartPoint, PointData, SeriesEntry } from '../model/series';

const SUFFIX = /_AlarmPto(\d+)$/;

/** The series itself keeps its markers and leaves its place in the legend to the first of its stretches. */
export function drawStretches({ chart }: Construction): void {
  let whole: SeriesEntry | undefined;
  let lineWidth: number | undefined;
  for (const entry of chart.Series.oData) {
    const [, number] = SUFFIX.exec(entry.name) ?? [];
    if (!number) {
      whole = entry;
      lineWidth = entry.lineWidth;
      continue;
    }
    entry.lineWidth = lineWidth;
    entry.marker = { ...entry.marker, enabled: false };
    sayOnce(entry, Number(number) - 1);
    if (whole && number === '1') leaveLine(whole, entry);
  }
}

/** A point has its text and picture once, though two stretches meet there. Those of a line stay with the line itself. */
function sayOnce(stretch: SeriesEntry, start: number): void {
  const points = stretch.data as ChartPoint[];
  const silent = isLine(stretch) ? [start, start + 1] : start > 0 ? [start] : [];
  for (const at of silent) {
    const { imgAlarm, ...point } = points[at] ?? { y: null };
    points[at] = { ...point, dataLabels: { enabled: false } };
  }
}

function leaveLine(whole: SeriesEntry, first: SeriesEntry): void {
  whole.lineWidth = 0;
  if (isLine(first)) {
    whole.showInLegend = false;
    first.showInLegend = true;
  } else whole.data = (whole.data as PointData[]).map(withoutValue);
}

/** Curved or not. The word for a curved area has "line" in it, too. */
function isLine({ type }: SeriesEntry): boolean {
  return type === 'line' || type === 'spline';
}

function withoutValue(point: PointData): PointData {
  return { ...(point as ChartPoint), y: null };
}

/** Once nobody needs to tell them apart, stretches are called like their series. */
export function nameStretches({ chart }: Construction): void {
  for (const entry of chart.Series.oData) entry.name = entry.name.replace(SUFFIX, '');
}
