/** What a chart's shapes are filled with: the text of a colour, or a gradient. */
export type Paint = string | Gradient;

/** Runs along a line or outwards in a circle, in shares of the painted shape or in pixels of the chart. */
export interface Gradient {
  readonly line?: readonly [x1: number, y1: number, x2: number, y2: number];
  readonly circle?: readonly [x: number, y: number, radius: number];
  readonly pixels?: true;
  readonly stops: readonly GradientStop[];
}
export type GradientStop = readonly [offset: number, colour: string];

/** A colour as definitions and tables hold it: a number with red in its low byte, a text, or what is ready to paint. */
export type StoredColour = Paint | number | null | undefined;

export function isGradient(colour: unknown): colour is Gradient {
  return typeof colour === 'object' && colour !== null && 'stops' in colour;
}
