import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { countIndicators } from '../model/table/columns';
import { type Group, indicatorColumns, isInGroup } from './valuedColumns';

/** Indicators, all or those of a group: what one data request brings. */
export const indicators = {
  nInds: countIndicators,

  /** Their keys: ",11,12,". */
  sInds(table: cJovrelTable, group?: Group): string {
    return keysOf(table, group).reduce((keys, key) => `${keys}${key},`, ',');
  },

  /** Their keys, each once, and those of the indicators that the user may put in their place. */
  sUniqueInds(table: cJovrelTable, group?: Group): string {
    return [...new Set([...keysOf(table, group).map(String), ...keysIn(table.sIndsChange)])].join();
  },

  /** Whether one of them has a period of its own. */
  colwithperiod(table: cJovrelTable): boolean {
    return indicatorColumns(table).some(({ nPeriodKey }) => nPeriodKey !== -1);
  },
};

function keysOf(table: cJovrelTable, group: Group): number[] {
  return indicatorColumns(table)
    .filter((column) => isInGroup(column, group))
    .map(({ nKey }) => nKey);
}
