/** Lines show a gradient. */
import type { ElementProperties } from '../definition/elements';
import { cssColour } from './colours';

/** Where the colours of a line stand, from its beginning to its end. */
const GRADIENTS: Readonly<Record<string, readonly (readonly [colour: 'first' | 'last', at: number])[] | undefined>> = {
  CilBar: [
    ['first', 0],
    ['last', 0.5],
    ['first', 1],
  ],
  GlassBar: [
    ['last', 0],
    ['first', 0.5],
    ['last', 0.5],
    ['first', 1],
  ],
  SoftBar: [
    ['last', 0],
    ['first', 0.3],
    ['first', 0.7],
    ['last', 1],
  ],
};
const PLAIN = [
  ['first', 0],
  ['last', 1],
] as const;

/** For the style of what shows the line. */
export function lineGradient({ Rep_FontName, Rep_BackColor, Rep_ForeColor }: ElementProperties): string {
  const [style = '', direction] = Rep_FontName.split('@');
  const colours = { first: cssColour(Rep_BackColor), last: cssColour(Rep_ForeColor) };
  const stops = (GRADIENTS[style] ?? PLAIN).map(([colour, at]) => `${colours[colour]} ${at * 100}%`);
  return `linear-gradient(to ${direction === 'Ver' ? 'bottom' : 'right'}, ${stops.join(', ')})`;
}
