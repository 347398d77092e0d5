import type { cJovrelTableColumn } from '../../model/column';

type Column = cJovrelTableColumn;

/**
 * Puts every column behind those that its formula takes values from, however the columns are numbered. Columns that need
 * each other keep their order.
 */
export function inOrderOfNeed(columns: readonly Column[], operandsOf: (column: Column) => Column[]): Column[] {
  const places = new Map(columns.map((column, place) => [column, place]));
  const needs = new Map(columns.map((column) => [column, allNeeded(column)]));
  const ordered = new Set<Column>();
  for (const column of columns) add(column);
  return [...ordered];

  function add(column: Column): void {
    for (const needed of needs.get(column) ?? []) {
      if (!ordered.has(needed) && !needs.get(needed)?.includes(column)) add(needed);
    }
    ordered.add(column);
  }

  function allNeeded(column: Column): Column[] {
    const found = new Set(operandsOf(column));
    for (const operand of found) for (const other of operandsOf(operand)) found.add(other);
    return [...found]
      .filter((one) => places.has(one))
      .sort((one, other) => Number(places.get(one)) - Number(places.get(other)));
  }
}
