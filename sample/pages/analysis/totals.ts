/** What stands below a column. */
import * as codes from '../../../src/webclient/table/model/codes';
import type { ColumnSettings } from '../../dashboards/tableDefinition';

/** A person may have chosen how it is made of the rows. */
export function totalIn({ nTotalType }: ColumnSettings, values: readonly number[], own: number): number {
  if (values.length === 0) return own;
  const sum = values.reduce((total, value) => total + value, 0);
  const totals: Readonly<Record<number, number>> = {
    [codes.NFA_Average]: sum / values.length,
    [codes.NFA_Maximum]: Math.max(...values),
    [codes.NFA_Minimum]: Math.min(...values),
    [codes.NFA_Add]: sum,
  };
  return totals[nTotalType ?? 0] ?? own;
}

/** And not an average, say, which can't be set against the targets of all rows. */
export function isOfAllRows({ nTotalType = codes.NFA_Sum }: ColumnSettings): boolean {
  return nTotalType === codes.NFA_Sum || nTotalType === codes.NFA_Add;
}
