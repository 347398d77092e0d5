import type { Paint } from '../../../surroundings/drawing/paint';

export { type Gradient, type GradientStop, isGradient, type Paint } from '../../../surroundings/drawing/paint';

/** A colour as definitions and tables hold it: a number with red in its low byte, a text, or what is ready to paint. */
export type StoredColour = Paint | number | null | undefined;
