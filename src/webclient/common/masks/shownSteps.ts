/** How close to each other the numbers may be that a mask still tells apart. */
import { exponentWriter } from './exponentForm';
import { indexOfChar, readMask } from './maskPieces';
import { hasPlaceholder, readNumberLayout, readSections } from './numberLayout';

/** The step from one number to the next, as the mask writes them; 0 when it shows every digit. */
export function shownStep(mask: string): number {
  if (mask.includes('Notation')) return 1;
  const [section] = readSections(mask);
  if (!hasPlaceholder(section) || exponentWriter(section)) return 0;
  const { decimalTexts, percentSigns, scalingCommas } = readNumberLayout(section);
  return 1000 ** scalingCommas / 10 ** (decimalTexts.length - 1 + 2 * percentSigns);
}

/** The mask with as many decimals as numbers need that follow each other at this distance. */
export function maskForSteps(mask: string, distance: number): string {
  if (!(distance > 0)) return mask;
  let decimals = 0;
  for (let step = shownStep(mask); step > distance / 10 && !isMultiple(distance, step); step /= 10) decimals++;
  if (decimals === 0) return mask;
  return readSections(mask.includes('Notation') ? '#,##0' : mask)
    .map((section = '') => (hasPlaceholder(section) ? withMoreDecimals(section, decimals) : section))
    .join(';');
}

function withMoreDecimals(section: string, more: number): string {
  const end = (readMask(section).findLast(({ text, literal }) => !literal && /[0#,]/.test(text))?.at ?? -1) + 1;
  const point = indexOfChar(section, '.') < 0 ? '.' : '';
  return section.slice(0, end) + point + '0'.repeat(more) + section.slice(end);
}

/** Forgives what is lost when fractions are divided. */
export function isMultiple(value: number, step: number): boolean {
  const times = Math.round(value / step);
  return times !== 0 && Math.abs(value / step - times) < 1e-6;
}
