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

  colorOf({ series: { spec }, record, y }) {
    return record.isSum || (y ?? 0) < 0 ? undefined : spec.upColor;
  },
};
