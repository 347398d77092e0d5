import type { Alarm, Indicator } from './cube';
import type { Result } from './query';

/** What an alarm compares a value with, which may be another value of the same row. */
export function targetOf({ target }: Alarm, totals: Result['totals']): number {
  return typeof target === 'number' ? target : totals[target];
}

/** The first one that holds. */
export function ringingAlarm({ alarms }: Indicator, value: number, totals: Result['totals']): Alarm | undefined {
  return alarms.find((alarm) => {
    const target = targetOf(alarm, totals);
    return alarm.operator === '<' ? value < target : value >= target;
  });
}
