/**
 * Texts that are filled with the values of a table's row: "Sales: @[(12) Sales]@, {= @[(12) Sales]@ / 1000 } a day".
 * They are markup, written in an editor that may put elements around parts of an expression.
 */

import { withoutScripts } from '../../common/looks/withoutScripts';
import { plainText } from '../../common/markup';
import { readExpression } from '../../common/values/expressions';
import type { cJovrelTable } from '../model/table';
import { getInputVariables } from '../model/variables/inputVariables';
import { shownValue } from '../model/variables/substitution';

/** The column's id, which ends at a "_", and the label that the editor shows. */
const REFERENCE = /@\[\(([^)_\n]*)[^)\n]*\).*?\]@/g;
const EXPRESSION = /\{=([^}]*)\}/g;

/** Puts in the variables and what the cells of the row show. Expressions work with the cells' own values. */
export function fillTemplate(template: string, table: cJovrelTable, row: number): string {
  const variables = { ...table.aVariables, ...getInputVariables() }; // what was typed is newer
  const calculated = template.replace(EXPRESSION, (_, expression: string) =>
    resultOf(expression, table, row, variables),
  );
  const filled = table
    ._subsVars(calculated, true, true, variables)
    .replace(REFERENCE, (_, id: string) => table.Table._get_Textmatrix(row, gridColumn(table, id)));
  return withoutScripts(filled);
}

function resultOf(
  expression: string,
  table: cJovrelTable,
  row: number,
  variables: Readonly<Record<string, string>>,
): string {
  const withValues = table
    ._subsVars(expression, false, false, variables)
    .replace(REFERENCE, (_, id: string) => String(table.Table._get_KeyValue(row, gridColumn(table, id))));
  try {
    const formula = readExpression(plainText(withValues).replaceAll(',', ''));
    return shownValue(Number(formula()));
  } catch {
    return `#error(${expression})`;
  }
}

/** -1 where the table has no such column. */
function gridColumn({ aColumns }: cJovrelTable, id: string): number {
  return aColumns[id.replaceAll('#XWGb#', '_')]?.nColumn ?? -1;
}
