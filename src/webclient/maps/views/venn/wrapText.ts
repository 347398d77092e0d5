import { select } from 'd3-selection';
import { FontWidthPixel } from '../../../chart/model/textSizes';
import { nameText } from '../everyView/texts';
import type { VennCircle } from './circles';

export const NAME_FONT = { fontFamily: 'Calibri', fontSize: '9px', fontWeight: 'bold' };

/** Of the size of the letters. */
const LINE_HEIGHT = 1.1;

/** Writes the name of a circle in lines, so that it fits inside. */
export function wrapText(label: SVGTextElement): void {
  const text = select<SVGTextElement, VennCircle>(label);
  const circle = text.datum();
  const lines = linesOf(circle);
  const first = 0.35 - ((lines.length - 1) * LINE_HEIGHT) / 2;
  text
    .selectAll('tspan')
    .data(lines)
    .join('tspan')
    .attr('x', circle.labelX)
    .attr('y', circle.labelY)
    .attr('dy', (_line, place) => `${first + place * LINE_HEIGHT}em`)
    .text((line) => line);
}

/** About three lines: short ones go on, however narrow the circle is. */
function linesOf({ label, radius }: VennCircle): string[] {
  const words = label.split(/\s+/);
  const least = (label.length + words.length) / 3;
  const lines: string[] = [];
  for (const word of words.map(nameText)) {
    const joined = lines.length > 0 ? `${lines.at(-1)} ${word}` : word;
    const isFull = lines.length > 0 && joined.length > least && FontWidthPixel(joined, NAME_FONT) > radius;
    if (isFull) lines.push(word);
    else lines.splice(-1, 1, joined);
  }
  return lines;
}
