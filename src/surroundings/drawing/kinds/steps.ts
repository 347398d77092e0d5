import { bars } from './bars';
import type { Kind } from './kind';

/** Bars that each begin where the one before ended. Sums stand on 0 again. */
export const steps: Kind = {
  ...bars,
  canStack: false,

  pile({ points }) {
    let level = 0;
    for (const point of points) {
      const { isSum } = point.record;
      point.from = isSum ? 0 : level;
      if (!isSum) level += point.y ?? 0;
      point.to = level;
    }
  },

  /** What is said of a step stands over it, also when it leads down. */
  arrange(series) {
    bars.arrange(series);
    const { frame, xAxis } = series.chart;
    const middle = series.slot.start + series.slot.width / 2;
    for (const point of series.points) {
      if (!point.spot || point.to >= point.from) continue;
      point.spot = frame.spot(xAxis.toPixels(point.x) + middle, series.yAxis.toPixels(point.from));
    }
  },

  colorOf({ series: { spec }, record, y }) {
    return record.isSum || (y ?? 0) < 0 ? undefined : spec.upColor;
  },
};
