/** Numbers as masks say: "#,##0.00 €", "0.0%", "#,##0;(#,##0)". */
import type { Language } from '../../../server/language';

/** Texts in quotes, the digits, or anything else. */
const PIECES = /"([^"]*)"|([#0][#0,.]*)|([^"#0]+)/g;

export function maskedNumber(value: number, mask: string, { locale }: Language): string {
  const [positive = '', negative] = mask.split(';');
  const section = value < 0 && negative ? negative : positive || '#,##0.##';
  const isShare = section.replace(/"[^"]*"/g, '').includes('%');
  const amount = (value < 0 && negative ? -value : value) * (isShare ? 100 : 1);
  return section.replaceAll(PIECES, (_, quoted?: string, digits?: string, other?: string) => {
    if (digits === undefined) return quoted ?? other ?? '';
    const [whole = '', decimals = ''] = digits.split('.');
    const written = amount.toLocaleString(locale, {
      useGrouping: whole.includes(',') ? 'always' : false,
      minimumIntegerDigits: Math.max(1, whole.replace(/[^0]/g, '').length),
      minimumFractionDigits: decimals.replace(/[^0]/g, '').length,
      maximumFractionDigits: decimals.length,
    });
    return /^-[0.,]*$/.test(written) ? written.slice(1) : written; // no "-0"
  });
}
