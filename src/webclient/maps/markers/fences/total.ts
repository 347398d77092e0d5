/** Adds up values as they are shown, and shows the sum like the first of them. */
import { stage } from '../settings/stagePage';

export function totalOf(values: readonly string[]): string {
  const hasDecimalComma = ['ES', 'IT'].includes(stage.lang ?? '');
  // Masks have "," between groups and "." before decimals in all languages.
  const plain = values.map((value) => (hasDecimalComma ? value.replace(/[.,]/g, exchanged) : value));
  const [first = ''] = plain;
  const sum = plain.reduce((total, value) => total + numberIn(value), 0);
  const mask = first
    .replace('-', '')
    .replace(/\d/g, '#')
    .replace(/#\.#+/, (decimals) => decimals.replaceAll('#', '0'));
  const isShare = first.indexOf('%') > 0; // whose mask multiplies it
  const text = first && stage.formatNumber?.(isShare ? sum / 100 : sum, mask);
  return !text || text === ',' || text === '.' ? '0' : text;
}

function exchanged(symbol: string): string {
  return symbol === ',' ? '.' : ',';
}

/** "€ 1,234.50" holds 1234.5. */
function numberIn(value: string): number {
  return Number(/-?\d+(?:\.\d+)?/.exec(value.replaceAll(',', ''))?.[0] ?? 0);
}
