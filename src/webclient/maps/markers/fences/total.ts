/** Adds up values as they are shown, and shows the sum like the first of them. */
import { stage } from '../settings/stagePage';

/** Nothing for values in different units. */
export function totalOf(values: readonly string[]): string | undefined {
  const hasDecimalComma = ['ES', 'IT'].includes(stage.lang ?? '');
  // Masks have "," between groups and "." before decimals in all languages.
  const plain = values.map((value) => (hasDecimalComma ? value.replace(/[.,]/g, exchanged) : value));
  const known = plain.map(readShown).filter((each) => each !== undefined);
  const [first] = known;
  if (!first) return '0';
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

const NUMBER = /\d+(?:,\d+)*(?:\.\d+)?/;
/** ".5" is a number, too, unless the point ends a currency: "S/.5". */
const FREE_NUMBER = /(?<![\p{L}\d][.,]?)\d+(?:,\d+)*(?:\.\d+)?|(?<![^\s\p{Sc}-])\.\d+/u;

/** "-€ 1,234.50" holds -1234.5. The digits of a unit belong to no number, "CO2 10", but a currency may touch it: "Q1,234". */
function readShown(value: string): Shown | undefined {
  const { 0: digits, index = 0 } = FREE_NUMBER.exec(value) ?? NUMBER.exec(value) ?? {};
  if (digits === undefined) return undefined;
  const before = value.slice(0, index);
  const [whole = '', fraction] = digits.split('.');
  const mask =
    (whole.replace(/\d/g, '#').replace(/#$/, '0') || '#') + (fraction ? `.${'0'.repeat(fraction.length)}` : '');
  const amount = Number(digits.replaceAll(',', '')) * (before.includes('-') ? -1 : 1);
  return { amount, mask, before: before.replace('-', ''), after: value.slice(index + digits.length) };
}
