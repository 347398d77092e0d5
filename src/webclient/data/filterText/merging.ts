/** Puts a changed choice of members into the filter text of a component. */
import { FiltertoArray, isExcept, isGroup, membersIn, NO_FILTER } from './terms';

/** Stands in place of a dimension's name when the new term replaces the groups of combinations. */
const ALL_GROUPS = 'MULT';

/**
 * The filter with the dimension's terms replaced by the new one. An empty term or "XWSREMOVE" only takes them away.
 * The order is fixed: terms of one dimension, the new term, groups.
 */
export function AddDimFilter(filter: string, fullName: string, term: string): string {
  const terms = FiltertoArray(filter).map(({ text }) => text);
  const isNamed = fullName !== ALL_GROUPS && fullName !== ''; // a dimension that the catalogue lacks has no name
  const singles = terms.filter((text) => !isGroup(text) && !(isNamed && text.includes(fullName)));
  const goes = (group: string) => isNamed && group.includes(fullName) && joinsMembersOf(terms, group);
  const groups = terms.filter((text) => isGroup(text) && fullName !== ALL_GROUPS && !goes(text));
  const added = term === '' || term === NO_FILTER ? [] : [term];
  return [...singles, ...added, ...groups].join(' AND ');
}

/** Whether the group only says which members of other terms belong together (see `membersTogether`). It goes with them. */
function joinsMembersOf(terms: readonly string[], group: string): boolean {
  const named = new Map<string, Set<string>>();
  for (const { dimension, key } of isExcept(group) ? [] : membersIn(group)) {
    named.set(dimension, (named.get(dimension) ?? new Set()).add(`${dimension}.[${key}]`));
  }
  return named.size > 0 && [...named.values()].every((members) => members.size > 1 && terms.includes(anyOf(members)));
}

type Change = readonly [fullName: string, term: string];

/**
 * Merges a choice for several dimensions: one term for each full name, joined by "_XWSep_". A blank part, or a missing
 * one, takes the dimension's filter away. Where several rows were chosen, their dimensions come once a row.
 */
export function AddMultDimsFilter(filter: string, fullNames: readonly string[], terms: string): string {
  if (terms === '') return filter;
  const parts = terms.split('_XWSep_');
  const chosen = new Map<string, string[]>();
  for (const [index, name] of fullNames.entries()) {
    const part = parts[index]?.trim() ? `${parts[index]}` : NO_FILTER;
    const ofOtherRows = chosen.get(name);
    if (ofOtherRows) ofOtherRows.push(part);
    else chosen.set(name, [part]);
  }
  const changes = Array.from(chosen, ([name, terms]): Change => [name, anyOf(terms)]);
  const [group, ...others] = FiltertoArray(filter.trim());
  const onlyCombinations = group && group.aF.length > 0 && !group.bNot && others.length === 0;
  if (onlyCombinations) return mergeIntoCombinations(group.aF.map(withoutBrackets), changes);
  return [merge(filter, changes), ...membersTogether([...chosen.values()])].filter(Boolean).join(' AND ');
}

/**
 * North with tea and south with coffee is less than both regions with both products: of several chosen rows, a group says
 * which members belong together. None where any combination will do, or where a row stands for all members.
 */
function membersTogether(chosen: readonly (readonly string[])[]): string[] {
  const differing = chosen.filter((terms) => new Set(terms).size > 1);
  const [first, second] = differing;
  if (!first || !second || differing.some((terms) => terms.includes(NO_FILTER))) return [];
  const rows = new Set(first.map((_, row) => differing.map((terms) => terms[row]).join(' AND ')));
  const possible = differing.reduce((count, terms) => count * new Set(terms).size, 1);
  return rows.size < possible ? [`((${[...rows].join(') OR (')}))`] : [];
}

/** One term for several choices of a dimension. Where one of them is no filter, all members count. */
export function anyOf(terms: Iterable<string>): string {
  const distinct = new Set(terms);
  return distinct.has(NO_FILTER) ? NO_FILTER : [...distinct].join(' OR ');
}

function merge(filter: string, changes: readonly Change[]): string {
  return changes.reduce((merged, [name, term]) => AddDimFilter(merged, name, term), filter);
}

function withoutBrackets(combination: string): string {
  return combination.replace(/^\(+/, '').replace(/\]\)+$/, ']');
}

/** Combinations hold plain members only: a term that excludes, or a group, stands beside them. */
function mergeIntoCombinations(combinations: readonly string[], changes: readonly Change[]): string {
  const beside = changes.filter(([, term]) => isExcept(term) || isGroup(term));
  const inside = changes.map((change): Change => (beside.includes(change) ? [change[0], NO_FILTER] : change));
  const merged = new Set(combinations.map((combination) => merge(combination, inside)));
  // One combination without members lets every row pass, and so does the group.
  return merge(merged.has('') ? '' : `((${[...merged].join(') OR (')}))`, beside);
}
