/** Dates as keys: the periods that a table pivots by. */
export type Periods = Readonly<Record<string, unknown>>;

const MIDNIGHT = ' 00:00:00';

export function hasDates(periods: Periods): boolean {
  return Object.keys(periods).some((date) => date !== '');
}

/** Dates are written with midnight or without. */
export function includesDate(periods: Periods, date: string): boolean {
  const otherForm = date.includes(MIDNIGHT) ? date.replace(MIDNIGHT, '') : date + MIDNIGHT;
  return Object.hasOwn(periods, date) || Object.hasOwn(periods, otherForm);
}
