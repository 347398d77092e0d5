import { page } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import { NO_FILTER } from '../../data/filterText/terms';
import '../../data/masterFilter/entries';
import { AddMasterFilter } from '../../data/masterFilter/recording';
import { byDimension, choicesInFields } from '../localRefill/choicesBehind';

/** Where a selection was taken back, the master filter has again what the dashboard's filters say. */
export function recordFilters(): void {
  for (const { choice, description, field } of choicesInFields()) {
    for (const { filter, levels, cube } of byDimension(choice)) {
      if (!isRecorded(cube, levels)) AddMasterFilter(cube, levels, filter, description, field);
    }
  }
}

function isRecorded(cube: Key, dimension: string): boolean {
  return page.aMasterFilter.some(([itsCube, itsDimension, term]) => {
    return sameKey(itsCube, cube) && sameKey(itsDimension, dimension) && term !== NO_FILTER;
  });
}
