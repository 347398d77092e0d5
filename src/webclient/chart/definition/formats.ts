/** How values stand in a saved text: each description both reads and writes, so that the two never part. */

export interface Format<Value> {
  /** What is not in the text at all is read as its default. */
  read(text: string | undefined): Value;
  write(value: Value): string;
}

// biome-ignore lint/suspicious/noExplicitAny: a record holds values of many types, each checked where it is described
type Formats = Readonly<Record<string, Format<any>>>;
type Tagged = Readonly<Record<string, readonly [tag: string, format: Formats[string]]>>;

export type ValueOf<Described> = Described extends Format<infer Value> ? Value : never;
type Values<Members extends Formats> = { -readonly [Name in keyof Members]: ValueOf<Members[Name]> };
type TaggedValues<Members extends Tagged> = { -readonly [Name in keyof Members]: ValueOf<Members[Name][1]> };

export function text(absent = ''): Format<string> {
  return { read: (saved) => saved ?? absent, write: (value) => value };
}

/** A whole number; anything else reads as 0. */
export function integer(absent = 0): Format<number> {
  return { read: (saved) => (saved === undefined ? absent : Number.parseInt(saved, 10) || 0), write: String };
}

/** Values in a fixed order with a separator between them. */
export function joined<Members extends Formats>(separator: string, members: Members): Format<Values<Members>> {
  const entries = Object.entries(members);
  return {
    read(saved) {
      const texts = saved?.split(separator) ?? [];
      return Object.fromEntries(entries.map(([name, format], at) => [name, format.read(texts[at])])) as Values<Members>;
    },
    write: (values) => entries.map(([name, format]) => format.write(values[name])).join(separator),
  };
}

/** Any number of texts. */
export function texts(separator: string, absent = ''): Format<string[]> {
  return {
    read: (saved = absent) => (saved === '' ? [] : saved.split(separator)),
    write: (values) => values.join(separator),
  };
}

/** Any number of records. Empty ones are left out. */
export function listOf<Value>(separator: string, entry: Format<Value>): Format<Value[]> {
  return {
    read: (saved = '') => saved.split(separator).flatMap((piece) => (piece === '' ? [] : [entry.read(piece)])),
    write: (values) => values.map(entry.write).join(separator),
  };
}

/** Values in a fixed order, each with its tag behind it. */
export function tagged<Members extends Tagged>(members: Members): Format<TaggedValues<Members>> {
  return {
    read: (saved = '') => readTagged(members, saved)[0],
    write: (values) => writeTagged(members, values),
  };
}

/** Also tells what stands behind the last tag. A value whose tag is missing takes all that is left. */
export function readTagged<Members extends Tagged>(
  members: Members,
  saved: string,
): [values: TaggedValues<Members>, rest: string] {
  let rest = saved;
  const values = Object.entries(members).map(([name, [tag, format]]) => {
    const end = rest.indexOf(tag);
    const value = end < 0 ? rest : rest.slice(0, end);
    rest = end < 0 ? '' : rest.slice(end + tag.length);
    return [name, format.read(end < 0 && value.trim() === '' ? undefined : value)];
  });
  return [Object.fromEntries(values) as TaggedValues<Members>, rest];
}

export function writeTagged<Members extends Tagged>(members: Members, values: TaggedValues<Members>): string {
  return Object.entries(members)
    .map(([name, [tag, format]]) => format.write(values[name]) + tag)
    .join('');
}
