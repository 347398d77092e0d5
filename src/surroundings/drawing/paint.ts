/** What shapes are filled with: the text of a colour, or a gradient. */
export type Paint = string | Gradient;

/** Runs along a line or outwards in a circle, in shares of the painted shape or in pixels of the chart. */
export interface Gradient {
  readonly line?: readonly [x1: number, y1: number, x2: number, y2: number];
  readonly circle?: readonly [x: number, y: number, radius: number];
  readonly pixels?: true;
  readonly stops: readonly GradientStop[];
}
export type GradientStop = readonly [offset: number, colour: string];

export function isGradient(colour: unknown): colour is Gradient {
  return typeof colour === 'object' && colour !== null && 'stops' in colour;
}

/** One colour, for what can't have a gradient. */
export function plain(paint: Paint): string {
  return isGradient(paint) ? (paint.stops[0]?.[1] ?? 'none') : paint;
}

export function isSeen(paint: Paint | null | undefined): paint is Paint {
  return Boolean(paint) && paint !== 'transparent' && paint !== 'none';
}
