/**
 * Ids for what is added to a report. None is given twice: the order of rows, formulas, charts and links may still name
 * what was deleted, and would mean what is new.
 */
const NONE = { Element: 0, Section: 0 };
type Kind = keyof typeof NONE;

const last = { ...NONE };

/** The saved text of the report that is opened may name what was deleted before. */
export function keepIdsOf(report: string): void {
  Object.assign(last, NONE);
  keepIdsIn(report);
}

export function keepIdsIn(text: string): void {
  for (const [, kind, number] of text.matchAll(/(Element|Section)(\d+)/g))
    last[kind as Kind] = Math.max(last[kind as Kind], Number(number));
}

export function newId(kind: Kind): string {
  return `${kind}${++last[kind]}`;
}
