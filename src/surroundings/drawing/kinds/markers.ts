/*
 * Gives points their markers in two passes. Arranging stores an outline on each point, empty where
 * no marker is shown, and painting turns these outlines into as few elements as the colours allow.
 * Spots, and the radius of bubbles, have to be set before the first pass. Bars use only the
 * pictures, which need a spot but no outline.
 */
import { isGradient } from '../paint';
import { element } from '../painting/markup';
import { markerOutline } from '../painting/outlines';
import type { Paints } from '../painting/paints';
import type { Point, Series } from '../series';

const RADIUS = 3;
const PICTURE_SIZE = 16;

/** Gives the points their markers, unless these would hide the line that they stand on. */
export function markPoints(series: Series): void {
  const { marker, lineWidth } = series.settings;
  // A radius of 0 falls back to 3 here, which is why 0 is checked again below to hide the markers.
  const radius = marker?.radius || RADIUS;
  // With the usual radius, categories less than 6 pixels apart are too crowded. Without a line
  // there is nothing to hide, so markers stay.
  const isCrowded = lineWidth !== 0 && series.chart.xAxis.band < 2 * radius;
  const areShown = series.style.family === 'dots' || (Boolean(marker?.enabled) && marker?.radius !== 0 && !isCrowded);
  for (const point of series.points) {
    const own = point.record.marker;
    // A point with a marker of its own shows it even where the series is crowded or has none,
    // unless that marker is turned off.
    const isShown = own ? own.enabled !== false : areShown;
    const symbol = own?.symbol ?? marker?.symbol;
    point.outline =
      point.spot && isShown ? markerOutline(symbol, point.spot, point.radius ?? (own?.radius || radius)) : '';
  }
}

/** Markers of a line are one shape in each colour. Dots stay apart: where many lie on each other it grows darker. */
export function paintMarkers(series: Series, paints: Paints): string {
  const { marker } = series.settings;
  const outlines = new Map<string, string>();
  let others = '';
  for (const point of series.points) {
    if (!point.spot || !point.outline) continue;
    const own = point.record.marker;
    const picture = pictureOf(own?.symbol ?? marker?.symbol);
    if (picture) others += paintPicture(picture, point, own?.width, own?.height);
    else {
      const paint = point.record.color ?? own?.fillColor ?? marker?.fillColor ?? series.color;
      const fill = paints.fill(paint);
      // A gradient runs over its whole element, so markers with one can't be joined, or it would
      // stretch from the first to the last.
      if (isGradient(paint) || series.style.family === 'dots') others += element('path', { d: point.outline, fill });
      else outlines.set(fill, (outlines.get(fill) ?? '') + point.outline);
    }
  }
  // Joined shapes come first, in the order in which their colours appeared; pictures and single
  // markers lie over them.
  return [...outlines].map(([fill, d]) => element('path', { d, fill })).join('') + others;
}

/** Pictures may also stand where a bar ends. */
export function paintPictures({ points }: Series): string {
  return points
    .map((point) => {
      const { symbol, width, height } = point.record.marker ?? {};
      const picture = pictureOf(symbol);
      return picture ? paintPicture(picture, point, width, height) : '';
    })
    .join('');
}

function pictureOf(symbol: string | null | undefined): string | undefined {
  // Takes off "url(" and the closing bracket: "url(a.png)" becomes "a.png".
  return symbol?.startsWith('url(') ? symbol.slice('url('.length, -1) : undefined;
}

function paintPicture(href: string, { spot }: Point, width = PICTURE_SIZE, height = PICTURE_SIZE): string {
  return spot ? element('image', { href, x: spot.x - width / 2, y: spot.y - height / 2, width, height }) : '';
}
