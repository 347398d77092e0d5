/** How a saved table is written: lists of fields, each with its place, its kind and the value when it is absent. */

export interface Field<Value> {
  /** Position in the list, counted from 0. */
  readonly at: number;
  /** The value when the list ends before this position. One that is there but empty is read as empty. */
  readonly absent: Value;
  readonly read: (text: string) => Value;
  readonly write: (value: Value) => string;
  /** The separator may occur in the text and is written as the list's stand-in for it. */
  readonly escaped?: true;
}

// biome-ignore lint/suspicious/noExplicitAny: a list holds fields of many types, each checked where it is defined
type Fields = Readonly<Record<string, Field<any>>>;

export type FieldValues<List extends Fields> = {
  -readonly [Name in keyof List]: List[Name] extends Field<infer Value> ? Value : never;
};

/** What joins the fields of a list, and what stands for it inside an escaped text. */
export interface Joint {
  readonly separator: string;
  readonly standIn: string;
}
export const tableJoint: Joint = { separator: '|', standIn: '#TabS1#' };
export const columnJoint: Joint = { separator: '@', standIn: '#ColS1#' };

/** What each field is while nothing is saved: how a new object starts. */
export function absentValues<List extends Fields>(list: List): FieldValues<List> {
  return Object.fromEntries(Object.entries(list).map(([name, field]) => [name, field.absent])) as FieldValues<List>;
}

export function readFields<List extends Fields>(list: List, joint: Joint, saved: string): FieldValues<List> {
  const texts = saved === '' ? [] : saved.split(joint.separator);
  const values = Object.entries(list).map(([name, field]) => {
    const text = texts[field.at];
    if (text === undefined) return [name, field.absent];
    return [name, field.read(field.escaped ? unescaped(text, joint) : text)];
  });
  return Object.fromEntries(values) as FieldValues<List>;
}

/** Writes every field of the list behind what stands at its start; a value that is not given is the absent one. */
export function writeFields<List extends Fields>(
  list: List,
  joint: Joint,
  values: Partial<FieldValues<List>>,
  ...start: (string | number)[]
): string {
  const texts = start.map(String);
  for (const [name, field] of Object.entries(list)) {
    const text = field.write(values[name] ?? field.absent);
    texts[field.at] = field.escaped ? escapedText(text, joint) : text;
  }
  return texts.join(joint.separator);
}

export function escapedText(text: string, { separator, standIn }: Joint): string {
  return text.replaceAll(separator, standIn);
}

/** The server may write the stand-in in any letter case. */
export function unescaped(text: string, { separator, standIn }: Joint): string {
  return text.includes('#') ? text.replace(new RegExp(standIn, 'gi'), separator) : text;
}

export function flag(at: number, absent = false): Field<boolean> {
  return { at, absent, read: isOn, write: (value) => (value ? '1' : '0') };
}

/** A flag that the client keeps as 1 or 0. */
export function bit(at: number, absent: 0 | 1 = 0): Field<0 | 1> {
  return { at, absent, read: (text) => (isOn(text) ? 1 : 0), write: (value) => (value ? '1' : '0') };
}

export function integer(at: number, absent = 0): Field<number> {
  return { at, absent, read: (text) => numberOr(absent, Number.parseInt(text, 10)), write: String };
}

export function decimal(at: number, absent = 0): Field<number> {
  return { at, absent, read: (text) => numberOr(absent, Number.parseFloat(text)), write: String };
}

export function text(at: number, absent = ''): Field<string> {
  return { at, absent, read: (text) => text, write: (value) => value };
}

/** A text without the blanks around it. */
export function trimmed(at: number, absent = ''): Field<string> {
  return { at, absent, read: (text) => text.trim(), write: (value) => value };
}

/** A colour or a font. In styles it says no more: nothing in it ends a declaration or rule, or begins a comment. */
export function look(at: number, absent = ''): Field<string> {
  return { at, absent, read: (text) => text.replace(/[;{}*]/g, '').trim(), write: (value) => value };
}

/** A date or a relative period: "Actual, -1" may be saved with a stand-in for its blank. */
export function period(at: number): Field<string> {
  return { at, absent: '', read: (text) => text.replaceAll('_XWSP_', ' '), write: (value) => value };
}

export function optionalInteger(at: number): Field<number | ''> {
  return { at, absent: '', read: (text) => numberOr('', Number.parseInt(text, 10)), write: String };
}

/** Columns are numbered; only a pivot clone has a text, with a tab in it. */
export function columnId(at: number, absent: number): Field<number | string> {
  const read = (text: string) => (text.includes('\t') ? text : numberOr(absent, Number.parseInt(text, 10)));
  return { at, absent, read, write: String };
}

export function escaped<Value>(field: Field<Value>): Field<Value> {
  return { ...field, escaped: true };
}

/** Absent stays absent, so that the reader can tell it from an empty text. */
export function optional(field: Field<string>): Field<string | undefined> {
  return { ...field, absent: undefined, write: (value) => value ?? '' };
}

/** Whatever is no zero counts as on. */
function isOn(text: string): boolean {
  return Number(text) !== 0;
}

function numberOr<Other>(other: Other, value: number): number | Other {
  return Number.isNaN(value) ? other : value;
}
