/**
 * Reads the text in which a choice of dimension members travels between controls, components and server:
 * `[Region].[RegionKey].[1] OR [Region].[RegionKey].[2] AND [EXCEPT] [Product].[ProductKey].[10]`
 */

/** The value of a filter that is taken away. */
export const NO_FILTER = 'XWSREMOVE';

/** A choice of members of one dimension; a group of combinations of several dimensions; one of these combinations. */
export const SINGLE = 0;
export const GROUP = 1;
export const COMBINATION = 2;

/** A condition that rows must meet. */
export class JovrelFilter {
  /** A group's combinations as they stand in its text: in their brackets, with those of the group around them. */
  readonly aF: string[];
  /** The term itself; for a group its combinations. */
  readonly aFilter: string | JovrelFilter[];
  /** The columns of a result set that the term tests, once it is bound to one. */
  cols: number[] = [];
  /** For each of these columns, the keys that the term names. */
  keys: ReadonlySet<string>[] = [];
  /** The term excludes what it names. */
  readonly bNot: boolean;

  constructor(
    readonly type: typeof SINGLE | typeof GROUP | typeof COMBINATION,
    /** The term as it stands in the text. */
    readonly text: string,
  ) {
    this.aF = type === GROUP ? withoutExcept(text).split(BETWEEN_COMBINATIONS) : [];
    this.aFilter = type === GROUP ? this.aF.map((combination) => new JovrelFilter(COMBINATION, combination)) : text;
    this.bNot = isExcept(text);
  }

  /** What is bound to columns: the combinations of a group, or the term itself. */
  get choices(): JovrelFilter[] {
    return typeof this.aFilter === 'string' ? [this] : this.aFilter;
  }
}

export interface FilterMember {
  /** The dimension's full name, "[Region].[RegionKey]". */
  dimension: string;
  key: string;
}

const EXCEPT = '[EXCEPT]';
/** Where a term ends and another one begins. */
const AFTER_SINGLE = /(?<=\]) AND (?=\[|\(\()/;
const AFTER_GROUP = /(?<=\)\)) AND (?=\[|\(\()/;
const BETWEEN_MEMBERS = / OR (?=\(?\[)/;
const BETWEEN_COMBINATIONS = /(?<=\]\)) OR (?=\(\[)/;
/** A key is written unescaped, "]" included: it ends with the text, or where another member follows. */
const MEMBER = /(\[[^\]]*\]\.\[[^\]]*\])\.\[(.*?)\](?=\)*(?:\s*$| (?:AND|OR) \(*\[))/gs;

/** The terms in text order. Parts joined by "_XWSep_" are conditions like all others. */
export function FiltertoArray(filter: string): JovrelFilter[] {
  return filter.split('_XWSep_').flatMap(termsOf);
}

function termsOf(part: string): JovrelFilter[] {
  const terms: JovrelFilter[] = [];
  for (let rest = part; rest !== ''; ) {
    const end = (isGroup(rest) ? AFTER_GROUP : AFTER_SINGLE).exec(rest);
    const text = end ? rest.slice(0, end.index) : rest;
    terms.push(new JovrelFilter(isGroup(text) ? GROUP : SINGLE, text));
    rest = end ? rest.slice(end.index + end[0].length) : '';
  }
  return terms;
}

/**
 * What a field of the form holds, a term for each dimension. A choice that waits in it carries a mark for the server, and
 * the master filter writes cube and dimension beside each term.
 */
export function termsInValue(value: string): string[] {
  const parts = value.replace(/^DIC /, '').trim().split('_XWSep_');
  return parts.map((part) => part.split('_XWSep2_')[2] ?? part);
}

/** The same as one filter text, empty where all members count. */
export function filterInValue(value: string): string {
  const chosen = termsInValue(value).filter((term) => term !== '' && term !== NO_FILTER);
  return chosen.join(' AND ');
}

/** The members that a term of one dimension, or a combination, names. */
export function membersIn(text: string): FilterMember[] {
  return Array.from(withoutExcept(text).matchAll(MEMBER), ([, dimension = '', key = '']) => ({ dimension, key }));
}

/** The same of one dimension as they stand there, "[Region].[Key].[1]". None when all of them count. */
export function membersNamed(term: string): string[] {
  return term === '' || term === NO_FILTER ? [] : withoutExcept(term).split(BETWEEN_MEMBERS);
}

export function isExcept(term: string): boolean {
  return term.startsWith(EXCEPT);
}

export function isGroup(term: string): boolean {
  return withoutExcept(term).startsWith('((');
}

function withoutExcept(term: string): string {
  return isExcept(term) ? term.slice(EXCEPT.length).trimStart() : term;
}
