/** Between date objects and the texts of masks. Days and times are those of the device's clock. */
import { formatDateTime } from './formatDateTime';
import { unformatDate, unformatDateTime } from './readDateTime';

/** Local midnight of the day read; an invalid date when there is none. */
export function DateFromDateString(text: string, mask: string): Date {
  return new Date(`${unformatDate(text, mask)}T00:00:00`);
}

export function DateFromDateTimeString(text: string, mask: string): Date {
  return new Date(unformatDateTime(text, mask).replace(' ', 'T'));
}

export function DateAsDateString(date: Date, mask: string): string {
  return formatDateTime(storedDay(date), mask);
}

export function DateAsDateTimeString(date: Date, mask: string): string {
  return formatDateTime(`${storedDay(date)} ${date.getHours()}:${date.getMinutes()}:${date.getSeconds()}`, mask);
}

function storedDay(date: Date): string {
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
}
