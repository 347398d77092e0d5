/** What stands in the braces of a column's formula: "{(3) Sales}", "{(3)(+) Total Sales}", "{(R1) Relative column}". */

export interface Reference {
  /** Of the column, or "R" and its place among the columns that show numbers. */
  id: string;
  /** It asks for the column's total, whatever the row. */
  isTotal: boolean;
  /** Members that pick one of the column's pivot clones, as its `_getCalcPivoteDesc`: "{(3) Sales [2024]}". */
  members?: string;
}

/** The column's name may have brackets, too: the last ones count. */
const REFERENCE = /^\(([^)]*)\)(\(\+\))?(?:.*\[(.*)\]$)?/s;
const REFERENCES = /\{(\([^}]*)\}/g;

/** Reads the text between the braces. */
export function readReference(text: string): Reference {
  const [found, id = '', total, members] = REFERENCE.exec(text) ?? [];
  if (found === undefined) throw new SyntaxError(`This is no column: {${text}}`);
  return { id: id.trim(), isTotal: total !== undefined, members: members?.trim() };
}

export function referencesIn(formula: string): Reference[] {
  return Array.from(formula.matchAll(REFERENCES), ([, text = '']) => text)
    .filter((text) => REFERENCE.test(text))
    .map(readReference);
}
