import { page } from '../../../page';
import { layoutFor } from '../dataPage/rowLayout';
import { SUM } from '../dataPage/sharedValues';
import { Column } from '../resultSet/column';
import { addFormulaInds, readFormula } from './formulas';
import type { GroupedRows } from './groupedRows';
import { GroupedValue } from './groupedValue';

/** Works out the values that a component asks for, "3,4", and after them those that only formulas need. */
export function groupValues(
  valueColumns: string,
  dates: readonly string[],
  columns: readonly Column<number | null>[],
  combination: string,
  rowsOf: (date: string) => GroupedRows,
): GroupedValue[] {
  const { firstIndicator, weight } = layoutFor(combination);
  const [positions, allDates, formulas, types] = addFormulaInds(valueColumns, [...dates], 0, combination);
  const grouped = positionsIn(positions).map((position, place) => {
    return new GroupedValue(columns[position] ?? new Column(), rowsOf(allDates[place] ?? ''), {
      type: types[place] ?? SUM,
      alarms: page.aIndAlarms[position - firstIndicator] ?? [],
      weights: columns[weight]?.values,
    });
  });
  for (const [place, record] of Object.entries(formulas)) {
    const resultOf = readFormula(record);
    grouped[Number(place)]?.showInstead((group) => resultOf((operand) => grouped[operand]?.valueAt(group) ?? 0));
  }
  return grouped;
}

/** Columns or cells as callers give them, "1,2" or a list. */
export function positionsIn(positions: string | readonly number[]): number[] {
  return String(positions).split(',').filter(Boolean).map(Number);
}
