/** The concepts that a report can show in place of cubes. */
import { page } from '../../page';
import { sameKey } from '../common/values/sameKey';
import type { Key } from '../data/catalogue/cubes';

declare module '../../page' {
  /** The server's page fills these, which run in parallel. */
  interface PageState {
    aConceptIds: Key[];
    aConceptName: string[];
    /** `CptNormal`, or what a query or a procedure of the database works out: `CptSQL` and `CptSP`. */
    aConceptTypes: Key[];
  }
}
page.aConceptIds ??= [];
page.aConceptName ??= [];
page.aConceptTypes ??= [];

export function getConceptType(concept: Key): Key | null {
  const place = page.aConceptIds.findIndex((id) => sameKey(id, concept));
  return page.aConceptTypes[place] ?? null;
}
