/** The form tells the server what was selected last, and where. */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import '../../common/components/componentMarks';
import { fieldWithId, setFieldValue } from '../../common/elements';
import type { Key } from '../../data/catalogue/cubes';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import '../../data/masterFilter/entries';
import { takeBack } from './refillFollowers';

/**
 * The filter id names the field of the component's selection, "TD3_17_Filter"; a map has that of its dimensions. Where
 * each selection replaces the ones before, these are taken back everywhere.
 */
export function setCurrentMF(filterId: string, cube: Key, dimensions: Key, filter: string): void {
  const levels = String(dimensions);
  const field = fieldWithId(filterId.startsWith('MAP') ? `paramDim_${cube}_${levels.replaceAll(',', '_')}` : filterId);
  if (!field) return;
  setFieldValue('currentMF', filterId);
  const terms = filter.split('_XWSep_');
  const entries = levels
    .split(',')
    .flatMap((level, index) => (level ? [cube, level, terms[index] || NO_FILTER].join('_XWSep2_') : []));
  field.value = `${entries.join('_XWSep_')}_XWSep2_${filterId}`;
  if (!page.bMasterFilter && page.bMasterFilterSyncAut && !isOfFilter(filterId)) forgetEarlierSelections();
}

/** What was chosen in dimension filters stays. */
function forgetEarlierSelections(): void {
  for (const [cube, dimension, term, filterId] of page.aMasterFilter) {
    if (!filterId || isOfFilter(filterId) || term === NO_FILTER) continue;
    const source = componentOf(filterId);
    const others = Object.keys(page.aComponentList).filter((id) => id !== source);
    const names = getDimFName(cube, dimension) ?? '';
    takeBack(others, { source, cube, levels: String(dimension), names, filter: term });
  }
  page.aMasterFilter = page.aMasterFilter.filter(([, , , filterId]) => filterId && isOfFilter(filterId));
}

function isOfFilter(filterId: string): boolean {
  return filterId.includes('paramDim_');
}
