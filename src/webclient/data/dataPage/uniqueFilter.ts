import { page } from '../../../page';
import { AddDimFilter } from '../filterText/merging';
import { NO_FILTER } from '../filterText/terms';
import './sharedValues';

/** The filter without the terms of dimensions that the page's rows lack. Keys, "1,2", and names run in parallel. */
export function getUniqueFilter(filter: string, dimensions: string, fullNames: readonly string[]): string {
  const present = new Set(page.aDims.map(String));
  const absent = fullNames.filter((_, index) => {
    const key = dimensions.split(',')[index]?.trim();
    return key && !present.has(key);
  });
  return absent.reduce((remaining, name) => AddDimFilter(remaining, name, NO_FILTER), filter);
}
