/** Lines are pictures of a gradient. */
import type { ElementProperties } from '../definition/elements';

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

export function lineAddress({ Rep_FontName, Rep_BackColor, Rep_ForeColor }: ElementProperties): string {
  const [style = '', direction] = Rep_FontName.split('@');
  const colours = { first: Rep_BackColor, last: Rep_ForeColor };
  const stops = (GRADIENTS[style] ?? PLAIN).map(([colour, at]) => {
    const digits = /^[\da-f]{6}$/i.exec(colours[colour])?.[0];
    return `<stop offset="${at}" ${digits ? `stop-color="#${digits}"` : 'stop-opacity="0"'}/>`;
  });
  const end = direction === 'Ver' ? 'x2="0" y2="1"' : 'x2="1" y2="0"';
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" preserveAspectRatio="none" viewBox="0 0 1 1"><linearGradient id="colours" ${end}>${stops.join('')}</linearGradient><rect width="1" height="1" fill="url(#colours)"/></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(markup)}`;
}
