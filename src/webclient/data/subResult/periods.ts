/** Pages whose rows start with their period, for trends and comparisons. */
import { otherFormOf } from '../../common/values/midnight';
import { hasPeriods } from '../dataPage/rowLayout';
import type { Column } from '../resultSet/column';
import type { FullNames } from './boundTerms';
import { memberTest } from './filterTests';
import type { GroupedRows } from './groupedRows';
import type { RowTest } from './rowTests';

/** Dates as keys: the periods that a table pivots by. */
export type Periods = Readonly<Record<string, unknown>>;

/** Where a table pivots by period, it shows no others. */
export function pivotTests([period]: readonly Column<unknown>[], fullNames: FullNames, periods: Periods): RowTest[] {
  const isPivoted = hasPeriods() && !fullNames[0] && Object.keys(periods).some((date) => date !== '');
  return period && isPivoted ? [memberTest(period, ({ Key }) => includesDate(periods, Key))] : [];
}

/** Gives the rows that count for the values of a date. In rows that are grouped by period first, all do. */
export function datedRows(
  rows: GroupedRows,
  [period]: readonly Column<unknown>[],
  [firstGrouping]: readonly Column<unknown>[],
  periods: Periods,
): (date: string) => GroupedRows {
  if (!period || !hasPeriods() || firstGrouping === period) return () => rows;
  const known = new Map([['', rows]]);
  return (date) => {
    const isDated = ({ Key }: { Key: string }) => Key.includes(date) || includesDate(periods, Key);
    const dated = known.get(date) ?? rows.keep(memberTest(period, isDated));
    known.set(date, dated);
    return dated;
  };
}

export function includesDate(periods: Periods, date: string): boolean {
  return Object.hasOwn(periods, date) || Object.hasOwn(periods, otherFormOf(date));
}
