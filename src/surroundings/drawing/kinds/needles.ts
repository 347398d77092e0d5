/*
 * Draws each value of a dial as a thin triangle from behind the pivot to its tip, and one pivot
 * for the whole series. Positions go through the frame, where frame.length is the pivot itself and
 * smaller distances lie further out.
 */
import { element, short } from '../painting/markup';
import { markerOutline } from '../painting/outlines';
import type { Kind } from './kind';

/** Of the dial's radius: how far needles reach, and how far back beyond their pivot. */
const REACH = 0.68;
const BACK = 0.12;
const WIDTH = 5;
const PIVOT = 5;
const PIVOT_COLOUR = '#64748b';

/** The needles of a dial. */
export const needles: Kind = {
  family: 'dots',

  arrange({ chart: { frame }, yAxis, points, settings }) {
    const half = (settings.needleWidth ?? WIDTH) / 2;
    for (const point of points) {
      point.spot = undefined;
      if (point.y === null) continue;
      const angle = yAxis.toPixels(point.y);
      // With a length of 100 the tip is at 32, which is 68 from the pivot, and the back at 112,
      // which is 12 beyond it.
      const tip = frame.spot(frame.length * (1 - REACH), angle);
      const back = frame.spot(frame.length * (1 + BACK), angle);
      const length = Math.hypot(tip.x - back.x, tip.y - back.y) || 1;
      // A step of half the width at right angles to the needle: its direction, turned by a quarter
      // and brought to length 1 first. The two ends of the foot lie this far to either side.
      const aside = { x: ((tip.y - back.y) / length) * half, y: ((back.x - tip.x) / length) * half };
      const foot = [
        [back.x + aside.x, back.y + aside.y],
        [back.x - aside.x, back.y - aside.y],
      ];
      point.outline = `M${short(tip.x)} ${short(tip.y)}L${foot.map((corner) => corner.map(short).join(' ')).join('L')}Z`;
      // The tip serves as the spot, so what stands at the point, such as its tooltip, is at the
      // end of the needle.
      point.spot = tip;
    }
  },

  /** The pivot lies over them all. */
  paint({ points, settings, chart }, paints) {
    const shapes = points.map(({ spot, outline, color }) =>
      spot ? element('path', { d: outline, fill: paints.fill(color) }) : '',
    );
    const { radius = PIVOT, color = PIVOT_COLOUR, borderColor = PIVOT_COLOUR } = settings.pivot ?? {};
    const pivot = markerOutline('circle', chart.frame.spot(chart.frame.length, 0), radius);
    return shapes.join('') + element('path', { d: pivot, fill: paints.fill(color), stroke: paints.fill(borderColor) });
  },
};
