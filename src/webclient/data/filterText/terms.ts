/**
 * Reads the text in which a choice of dimension members travels between controls, components and server:
 * `[Region].[RegionKey].[1] OR [Region].[RegionKey].[2] AND [EXCEPT] [Product].[ProductKey].[10]`
 */

/** The value of a filter that is taken away. */
export const NO_FILTER = 'XWSREMOVE';

/** A condition that rows must meet: a choice of members of one dimension, or a group of combinations. */
export interface JovrelFilter {
  /** The term as it stands in the text. */
  aFilter: string;
  /** A group's combinations of members of several dimensions, without their brackets. Empty for a single dimension. */
  aF: string[];
  /** The term excludes what it names. */
  bNot: boolean;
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
const BETWEEN_COMBINATIONS = /(?<=\])\) OR \((?=\[)/;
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
    terms.push(readTerm(end ? rest.slice(0, end.index) : rest));
    rest = end ? rest.slice(end.index + end[0].length) : '';
  }
  return terms;
}

function readTerm(text: string): JovrelFilter {
  const combinations = withoutExcept(text).slice(2, -2);
  return {
    aFilter: text,
    aF: isGroup(text) ? combinations.split(BETWEEN_COMBINATIONS) : [],
    bNot: isExcept(text),
  };
}

/** The members that a term of one dimension, or a combination, names. */
export function membersIn(text: string): FilterMember[] {
  return Array.from(withoutExcept(text).matchAll(MEMBER), ([, dimension = '', key = '']) => ({ dimension, key }));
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
