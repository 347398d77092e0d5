/** Places of a day in its week and year. Counted in calendar days, so no change of the clock shifts them. */
export interface CalendarDay {
  /** 0 is Sunday. */
  readonly weekday: number;
  readonly dayOfYear: number;
  /** Weeks run from Sunday; the first holds 1 January and the days before the next Sunday. */
  readonly week: number;
}

const DAY = 86_400_000;

/** None for what is no date, such as month 0. */
export function calendarDay(year: number, month: number, day: number): CalendarDay | undefined {
  if (!(month >= 1 && day >= 1)) return undefined;
  const time = Date.UTC(year, month - 1, day);
  const newYear = Date.UTC(year, 0, 1);
  const dayOfYear = (time - newYear) / DAY + 1;
  const firstWeekday = new Date(newYear).getUTCDay();
  return {
    weekday: new Date(time).getUTCDay(),
    dayOfYear,
    week: Math.floor((dayOfYear - 1 + firstWeekday) / 7) + 1,
  };
}
