import { page } from '../../../page';
import '../../cells/declaration/multiFilter';
import type { Key } from '../../data/catalogue/cubes';
import { NO_FILTER } from '../../data/filterText/terms';
import type { Choice } from './choiceInFilters';

/** Before the component takes the next choice of the master filter, this one has to go. */
export function noteRemoval(componentId: string, cube: Key, { levels }: Choice): void {
  const filter = page.aMultiFilter[componentId];
  if (filter) filter.sRemove = [cube, levels, NO_FILTER].join('_XWSep2_');
}
