import { EASParams } from '../tableCommands/commands';

/** The dialog for the periods of a table's column was answered: tells the table. */
export function dcb_askRangeDates_stage(
  [start, end]: readonly string[],
  [command, prefix]: readonly [command: string, prefix: string],
): void {
  EASParams(command, `${prefix}${start}_${end}`);
}
