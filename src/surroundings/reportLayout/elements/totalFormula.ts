/** The formula of a calculated value as it is for a total. */
import { page } from '../../../page';

/** A column on the same band: "{(Element2) Amount}". Its total reads "{(Element2)(+) Total Amount}". */
const COLUMN = /\{\(([^()[\]]+)\) ([^{}]*)\}/g;

/** Members of dimensions have no total: they stay as they are. */
export function totalFormula(formula: string, hasTotal: (id: string) => boolean): string {
  return formula.replaceAll(COLUMN, (column, id: string, name: string) =>
    hasTotal(id) ? `{(${id})(+) ${page.ML?.[106] ?? ''} ${name}}` : column,
  );
}
