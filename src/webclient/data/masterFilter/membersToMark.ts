/** The members that the master filter names, so that tables find out fast which rows to mark. */
import { page } from '../../../page';
import { memberKeysIn } from '../filterText/dimensions';
import { effectiveEntries } from './entries';

declare module '../../../page' {
  interface PageState {
    /** By member key, cube key and dimension key, joined by "|". */
    aUniqueMasterFilter: Record<string, true | undefined>;
  }
}
page.aUniqueMasterFilter ??= {};

/** Reads the entries anew. Members that a term excludes count like the others. */
export function setUniqueMasterFilter(): void {
  page.aUniqueMasterFilter = {};
  for (const [cube, dimension, term] of effectiveEntries()) {
    const members = term.includes('].[') ? memberKeysIn(term) : [term];
    for (const member of members) page.aUniqueMasterFilter[`${member}|${cube}|${dimension}`] = true;
  }
}

export function haveUniqueMasterFilter(): boolean {
  return Object.keys(page.aUniqueMasterFilter).length > 0;
}
