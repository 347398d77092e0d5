/** Adds up values as they are shown, and shows the sum like the first of them. */
import { stage } from '../settings/stagePage';

/** Nothing for values in different units. */
export function totalOf(values: readonly string[]): string | undefined {
  const hasDecimalComma = ['ES', 'IT'].includes(stage.lang ?? '');
  // Masks have "," between groups and "." before decimals in all languages.
  const plain = values.map((value) => (hasDecimalComma ? value.replace(/[.,]/g, exchanged) : value));
  const [first, ...others] = plain.map(readShown);
  if (!first) return '0';
  const known = [first, ...others].filter((each) => each !== undefined);
  if (known.some(({ before, after }) => before !== first.before || after !== first.after)) return undefined;
  const sum = known.reduce((total, { amount }) => total + amount, 0);
  const total = stage.formatNumber?.(Math.abs(sum), first.mask);
  return total ? (sum < 0 ? '-' : '') + first.before + total + first.after : '0';
}

function exchanged(symbol: string): string {
  return symbol === ',' ? '.' : ',';
}

interface Shown {
  amount: number;
  mask: string;
  /** What stands around the number, such as a currency. */
  before: string;
  after: string;
}

/** "-€ 1,234.50" holds -1234.5. The digits of a unit belong to no number: "m2", "CO2". */
function readShown(value: string): Shown | undefined {
  const { 0: digits, index = 0 } = /(?<![\p{L}\d])\d+(?:,\d+)*(?:\.\d+)?/u.exec(value) ?? {};
  if (digits === undefined) return undefined;
  const before = value.slice(0, index);
  const [whole = '', fraction] = digits.split('.');
  const mask = whole.replace(/\d/g, '#').replace(/#$/, '0') + (fraction ? `.${'0'.repeat(fraction.length)}` : '');
  const amount = Number(digits.replaceAll(',', '')) * (before.includes('-') ? -1 : 1);
  return { amount, mask, before: before.replace('-', ''), after: value.slice(index + digits.length) };
}
