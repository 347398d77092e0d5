/** Dates are written with midnight or without. */
const MIDNIGHT = ' 00:00:00';

export function withoutMidnight(date: string): string {
  return date.replace(MIDNIGHT, '');
}

/** With midnight what is written without it, and the other way round. */
export function otherFormOf(date: string): string {
  return date.includes(MIDNIGHT) ? withoutMidnight(date) : date + MIDNIGHT;
}
