/** The formulas of calculated elements: "{(Element2) Amount} / {(Element2)(+) Total Amount}", "[Discount] * 2". */
import { type Expression, readExpression } from '../../../../src/webclient/common/values/expressions';
import { OF_BODY, type ReportElement } from './elements';

export interface Operand {
  /** Of the section that has the element, if not the formula's own. */
  readonly section?: string;
  readonly id: string;
  readonly name: string;
  readonly isTotal: boolean;
}

/** In braces, or in brackets where it is a variable. */
const REFERENCE = /\{[^}]*\}|\[([^\]]+)\]/g;
const OPERAND = /^\((?:\[([^\]]*)\]\.)?([^()]*)\)(\(\+\))? ?(.*)$/s;
const VARIABLE = '$';

/** Nothing when it can't be read. */
export function readFormula<Context>(
  formula: string,
  operand: (named: Operand) => Expression<Context>,
  variable: (name: string) => Expression<Context>,
): Expression<Context> | undefined {
  const marked = formula.replaceAll(REFERENCE, (whole, name?: string) =>
    name === undefined ? whole : `{${VARIABLE}${name}}`,
  );
  try {
    return readExpression<Context>(marked, (text) => {
      if (text.startsWith(VARIABLE)) return variable(text.slice(VARIABLE.length));
      const [, section, id = '', total, name = ''] = OPERAND.exec(text) ?? [];
      return operand({ id, name, isTotal: total !== undefined, ...(section && { section }) });
    });
  } catch {
    return undefined;
  }
}

/**
 * Ids are unique on a band only: "body.Element2" stands with the rows. Stored formulas of totals may lack this mark though
 * they have come from there: the name tells.
 */
export function namedElement(
  { id, name }: Operand,
  own: readonly ReportElement[],
  ofRows: readonly ReportElement[],
): ReportElement | undefined {
  if (id.startsWith(OF_BODY)) return ofRows.find(({ Rep_id }) => OF_BODY + Rep_id === id);
  const candidates = [...own, ...ofRows].filter(({ Rep_id }) => Rep_id === id);
  return candidates.find(({ Rep_name }) => Rep_name !== '' && name.endsWith(Rep_name)) ?? candidates[0];
}
