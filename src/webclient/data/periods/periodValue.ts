/**
 * A period value is the text by which a period is chosen: a date, "20240305", at the period's grain; with its hour,
 * "20240305 07"; or "Actual, 0" and "ActRel, 0", the server's current periods with a number. Only the server knows
 * which dates these are.
 */
import { page } from '../../../page';
import { periodDateFormatter } from '../../common/masks/periodDates';
import './settings';

/** Shows a period value: a date in the page's format, a current period in words. */
export function formatDate(value = ''): string {
  if (!value) return '';
  if (value.includes('ActRel')) return `${page.sActRel} ${numberIn(value)}`;
  if (value.includes('Actual')) return `${page.sActual} ${numberIn(value)}`;
  const date = `${value.slice(0, 4)}-${value.slice(4, 6)}-${value.slice(6)}`;
  return periodDateFormatter(page.theFormat)(date);
}

function numberIn(value: string): number {
  return Number.parseInt(value.split(',')[1] ?? '', 10) || 0;
}
