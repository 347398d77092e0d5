/** The formula of a calculated value as it is for a total. */
import { page } from '../../../page';

/** In front of the id of an element that stands with the rows, where another band names it. */
const OF_ROWS = 'body.';

/** A column on the same band: "{(Element2) Amount}". Its total reads "{(body.Element2)(+) Total Amount}". */
const COLUMN = /\{\(([^()[\]]+)\)(\(\+\))? ([^{}]*)\}/g;

/**
 * The total lies on a band of its own, where the same ids may belong to other elements: it names those of the rows.
 * Members of dimensions have no total: they stay members.
 */
export function totalFormula(formula: string, hasTotal: (id: string) => boolean): string {
  return formula.replaceAll(COLUMN, (_, id: string, isTotal: string | undefined, name: string) => {
    const own = id.startsWith(OF_ROWS) ? id : OF_ROWS + id;
    if (isTotal) return `{(${own})(+) ${name}}`;
    return hasTotal(id) ? `{(${own})(+) ${page.ML?.[106] ?? ''} ${name}}` : `{(${own}) ${name}}`;
  });
}
