/** The menu with a table's settings, ticked as they are now. */
import { FT_ANF } from '../../../../common/components/componentTypes';
import { getID_Component } from '../../../../common/components/designedIds';
import { append } from '../entries';
import { chronologicalTableProperties } from './chronologicalTable';
import { pivotTableProperties } from './pivotTable';

/** Where the menu opens: in the designer, from the toolbar over a table, or from that over its chart. */
export type PropertiesOption = 'WDMenuTableProps' | 'MenuTableProps' | 'MenuTablePropsGrp';

export function getPropsMenu(
  keys: unknown[],
  labels: unknown[],
  count: number,
  type: number,
  component: string,
  option?: string,
): number {
  const tableId = getID_Component(component);
  const isPivotTable = Number(type) === FT_ANF;
  const entries = isPivotTable
    ? pivotTableProperties(tableId, option as PropertiesOption)
    : chronologicalTableProperties(tableId);
  return append(keys, labels, count, entries);
}
