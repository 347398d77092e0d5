/**
 * A local date and time in milliseconds. Missing fields are those of now, so without any it is the current time.
 * Fields out of range carry over; years up to 100 are those from 1970 to 2069. No number gives false.
 */
export function mktime(...fields: (number | string | undefined)[]): number | false {
  const now = new Date();
  const current = [
    now.getHours(),
    now.getMinutes(),
    now.getSeconds(),
    now.getMonth() + 1,
    now.getDate(),
    now.getFullYear(),
  ];
  const [hour = 0, minute = 0, second = 0, month = 0, day = 0, year = 0] = current.map((value, index) =>
    fields[index] === undefined ? value : Number.parseInt(String(fields[index]), 10),
  );
  now.setFullYear(fullYear(year), month - 1, day);
  now.setHours(hour, minute, second);
  return Number.isNaN(now.getTime()) ? false : now.getTime();
}

function fullYear(year: number): number {
  if (year >= 0 && year <= 69) return year + 2000;
  return year >= 70 && year <= 100 ? year + 1900 : year;
}
