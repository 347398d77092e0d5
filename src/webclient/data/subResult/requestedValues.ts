import { page } from '../../../page';
import type { RequestedValue, RowLayout } from '../dataPage/rowLayout';
import { SUM } from '../dataPage/values';
import { Column } from '../resultSet/column';
import { addFormulaInds, evaluateFormulaInd } from './formulas';
import type { GroupedRows } from './groupedRows';
import { GroupedValue } from './groupedValue';

/** Works out the values that a component asks for, and after them those that only formulas need. */
export function groupValues(
  requested: readonly RequestedValue[],
  columns: readonly Column<number | null>[],
  layout: RowLayout,
  rowsOf: (date: string) => GroupedRows,
): GroupedValue[] {
  const { values, formulas } = addFormulaInds(requested, layout);
  const grouped = values.map(({ position, date }) => {
    const indicator = position - layout.firstIndicator;
    return new GroupedValue(columns[position] ?? new Column(), rowsOf(date), {
      type: page.aIndTypes[indicator] ?? SUM,
      alarms: page.aIndAlarms[indicator] ?? [],
      weights: columns[layout.weight]?.values ?? [],
    });
  });
  for (const [index, formula] of formulas) {
    grouped[index]?.showInstead((group) => {
      return evaluateFormulaInd(formula, (operand) => grouped[operand]?.valueAt(group) ?? 0);
    });
  }
  return grouped;
}
