import { call } from '../lifeCycle/attempt';

/** The dialog for the periods of a table's column was answered: tells the table. */
export function dcb_askRangeDates_stage(
  [start, end]: readonly string[],
  [command, prefix]: readonly [command: string, prefix: string],
): void {
  call(window, 'EASParams', command, `${prefix}${start}_${end}`);
}
