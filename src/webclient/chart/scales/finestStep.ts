import type { Range } from '../../../surroundings/drawing/surface';
import { isMultiple, shownStep } from '../../common/masks/shownSteps';

/** Ticks that are closer to each other would have the same number. Where all values are, numbers get more decimals. */
export function finestStep({ min, max }: Range, mask: string, scaleUnit: number): number {
  const unit = scaleUnit || 1;
  const size = Math.max(Math.abs(min), Math.abs(max)) / unit;
  // shortened numbers have one decimal, of thousands, millions and so on
  const isShort = mask.includes('Notation') && size >= 1000;
  let step = isShort ? 1000 ** Math.floor(Math.log10(size) / 3) / 10 : shownStep(mask);
  while (size > 0 && size < step) step /= 10;
  return step * unit;
}

/** The next step that labels show as it is. */
export function shownFrom(step: number, finest: number): number {
  return finest === 0 ? step : Math.ceil(step / finest - 1e-6) * finest;
}

export function isShown(step: number, finest: number): boolean {
  return finest === 0 || isMultiple(step, finest);
}
