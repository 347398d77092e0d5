/** How a template writes down one of its columns. */
import type { OwnPeriod } from './template';

const JOINT = '¬';
export const CALCULATED = '-1';
export const STATISTICAL = '202';
/** The period choice for a period of the column's own. */
export const OWN_PERIOD = '-1';
/** What can be seen in several ways names one behind its key. */
const WITH_VARIANTS = new Set(['11', STATISTICAL, '568']);

export function hasVariants(key: string): boolean {
  return WITH_VARIANTS.has(key);
}

export interface TemplateColumn {
  /** What its values are seen as, as the list of these has it: "2", or "11¬0_1". */
  seenAs: string;
  isCharted: boolean;
  /** All but calculated columns have a period. */
  period?: string | undefined;
  ownPeriod?: OwnPeriod | undefined;
  /** How many earlier periods a statistical function takes. */
  count?: string | undefined;
  /** Of a calculated column: kind, name, formula and format. */
  formula?: string[] | undefined;
}

export function functionOf(seenAs: string): string {
  return seenAs.split(JOINT, 1)[0] ?? '';
}

export function variantOf(seenAs: string): string {
  return seenAs.split(JOINT)[1] ?? '';
}

export function withVariant(key: string, variant: string): string {
  return hasVariants(key) ? `${key}${JOINT}${variant}` : key;
}

export function writeColumn({
  seenAs,
  isCharted,
  period = '',
  ownPeriod = [],
  count,
  formula,
}: TemplateColumn): string {
  const [kind = '', name = '', text = '', format = ''] = formula ?? [];
  const ofPeriod = period === OWN_PERIOD ? [period, ...ownPeriod] : [period];
  const ofFunction = functionOf(seenAs) === STATISTICAL ? [...ofPeriod, count ?? ''] : ofPeriod;
  const details = seenAs === CALCULATED ? [name, kind, text, format] : ofFunction;
  return [seenAs, ...details, isCharted ? '1' : '0'].join(JOINT);
}

export function readColumn(entry: string): TemplateColumn {
  const parts = entry.split(JOINT);
  const [key = '', variant = ''] = parts;
  const isCharted = parts.at(-1) === '1';
  if (key === CALCULATED) {
    const [, name = '', kind = '', text = '', format = ''] = parts;
    return { seenAs: key, isCharted, formula: [kind, name, text, format] };
  }
  const [period, ...others] = parts.slice(hasVariants(key) ? 2 : 1);
  return {
    seenAs: withVariant(key, variant),
    isCharted,
    period,
    ...(period === OWN_PERIOD && { ownPeriod: others.slice(0, 6) }),
    ...(key === STATISTICAL && { count: parts.at(-2) }),
  };
}
