/** A colour for every series, and for every point where these have their own. */
import { decimalColorToHTMLcolor, hexToRgb } from '../../common/colours/conversions';
import { makeGradientColor } from '../../common/colours/mixing';
import { defaultColours } from '../colours/defaultColours';
import type { Construction } from '../construction/construction';
import { EFFECT } from '../definition/effects';
import type { SeriesColour } from '../model/chart';

export function completeColours(construction: Construction): void {
  const { chart, aEffects, aSeries, oPyramid } = construction;
  const count = Math.max(chart.AxisX.categories.length, aSeries.length);
  const colours = Array.from(chart.aSerColor, (colour) => (Number(colour ?? -1) === -1 ? -1 : colour));
  if (fillColours(colours, count)) chart.bColorsUpdated = 1;
  if (!aEffects[EFFECT.gallery]?.includes('bubble')) {
    for (let at = 0; colours.length < aSeries.length; at++) colours.push(colours[at] ?? 0);
  }
  if (oPyramid.colorSerIni !== oPyramid.colorSerFin) {
    const range = colourRange(oPyramid.colorSerIni, oPyramid.colorSerFin, count);
    colours.splice(0, range.length, ...range);
  }
  chart.aSerColor = colours;
}

/** Gives the empty places (-1) colours that the list doesn't have yet, and adds more to its end. Tells of filled places. */
function fillColours(colours: SeriesColour[], count: number): boolean {
  const [first, others] = defaultColours();
  const taken = new Set(colours.map(String));
  const isFree = (colour: string): boolean => !taken.has(colour);
  const usual = new Set(first.slice(0, 2 * count).filter(isFree)).size;
  const free = [...new Set([...first, ...others].filter(isFree))];

  let next = 0;
  for (const [at, colour] of colours.entries()) {
    if (colour === -1) colours[at] = free[next++] ?? (first[at % first.length] as string);
  }
  const filled = next;
  const end = usual - colours.length;
  while (next < free.length && (next < end || colours.length < count)) colours.push(free[next++] as string);
  return filled > 0;
}

/** Colours that go evenly from one to the other. */
function colourRange(start: string, end: string, count: number): SeriesColour[] {
  const [from, to] = [start, end].map((colour) => hexToRgb(String(decimalColorToHTMLcolor(colour))));
  if (!from || !to || typeof from === 'string' || typeof to === 'string') return [start, end].slice(0, count);
  const last = count - 1;
  const step = Math.floor(100 / last) || 100 / last;
  return Array.from({ length: count }, (_, at) => {
    if (at === 0) return start;
    return at === last ? end : makeGradientColor(from, to, at * step).cssColor;
  });
}
