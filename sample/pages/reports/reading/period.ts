/** Which months a report shows, and its sections and elements where they have their own. */
import type { SectionSettings } from '../../../../src/surroundings/reportLayout/definition/sections';
import { type Period, periodAt, startOf } from '../../../business/periods';
import type { ReportElement } from './elements';

/** Where the parameters of a report have its period. */
export const PERIOD = 2;
/**
 * The last date may be empty, and `between` then takes the first one for both ends.
 */
export const FIRST = 3;
export const LAST = 4;

export function reportPeriod(parameters: readonly string[]): Period {
  return between(parameters[PERIOD] ?? '', parameters[FIRST] ?? '', parameters[LAST] ?? '');
}

/**
 * With `bUseFF` the section shows no more than the unit in which the report ends: by months, a
 * report from January to March leaves March.
 */
export function sectionPeriod({ bUseFF }: Pick<SectionSettings, 'bUseFF'>, report: Period): Period {
  return bUseFF ? periodAt(report.key, startOf({ ...report, from: report.to })) : report;
}

/**
 * Dates of its own count only when the element does not follow the report and has an initial date.
 * Otherwise it gets `around` itself, unchanged.
 */
export function elementPeriod(element: ReportElement, around: Period): Period {
  const { Rep_bUseReportDate, Rep_Periodkey, Rep_InitialDate, Rep_FinalDate } = element;
  return Rep_bUseReportDate || !Rep_InitialDate ? around : between(Rep_Periodkey, Rep_InitialDate, Rep_FinalDate);
}

function between(key: string, first: string, last: string): Period {
  const [from, to] = [first, last || first].map((date) => periodAt(Number(key), withHyphens(date))) as [Period, Period];
  // The end cannot fall before the first unit's own end: by months, "20240501" with "20240301"
  // gives May alone.
  return { ...from, to: Math.max(from.to, to.to) };
}

/** "20240301" */
function withHyphens(date: string): string {
  // Text that does not begin with eight digits passes unchanged, the empty string included.
  return date.replace(/^(\d{4})(\d\d)(\d\d)/, '$1-$2-$3');
}
