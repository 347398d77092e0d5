/** The form tells the server what was selected last, and where. */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import '../../common/components/componentMarks';
import { fieldWithId, setFieldValue } from '../../common/elements';
import type { Key } from '../../data/catalogue/cubes';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import type { MasterFilterEntry } from '../../data/masterFilter/entries';
import { clickedChoices, endClickedChoice } from '../localRefill/clickedChoices';
import { dimensionsOfField, termsInField } from '../synchronisation/dimensionFilter';
import { recordFilters } from './choicesOfFilters';
import { takeOut } from './selection';

/**
 * The filter id names the field of the component's selection, "TD3_17_Filter"; a map has that of its dimensions. Where
 * each selection replaces the ones before, these are taken back everywhere.
 */
export function setCurrentMF(filterId: string, cube: Key, dimensions: Key, filter: string): void {
  const levels = String(dimensions);
  const field = fieldWithId(filterId.startsWith('MAP') ? `paramDim_${cube}_${levels.replaceAll(',', '_')}` : filterId);
  if (!field) return;
  setFieldValue('currentMF', filterId);
  const chosen = filter.split('_XWSep_').map((term) => (term === NO_FILTER ? '' : term));
  const inFilter = filterId.startsWith('MAP') ? termsInField(field.id) : []; // the field is that filter's, too
  const entries = levels
    .split(',')
    .flatMap((level, index) =>
      level ? [cube, level, chosen[index] || inFilter[index] || NO_FILTER].join('_XWSep2_') : [],
    );
  field.value = `${entries.join('_XWSep_')}_XWSep2_${filterId}`;
  const replacesAll = !page.bMasterFilter && page.bMasterFilterSyncAut && !filterId.includes('paramDim_');
  for (const other of document.querySelectorAll<HTMLInputElement>('input[id^="paramDim_"]')) {
    const { cube: itsCube, dimensions: itsLevels = [] } = dimensionsOfField(other.id) ?? {};
    const isSame = itsCube === String(cube) && itsLevels.some((level) => levels.split(',').includes(level));
    if (other !== field && (replacesAll || isSame)) giveBack(other);
  }
  if (replacesAll) forgetEarlierSelections(componentOf(filterId));
}

/** A map has written its choice into the field of a filter. Once it is replaced, the field is the filter's again. */
function giveBack(field: HTMLInputElement): void {
  if (/_XWSep2_MAP\d+$/.test(field.value)) field.value = termsInField(field.id).join('_XWSep_');
}

/** By cube and dimension, selections that others have replaced: data that were asked for before may still follow them. */
export const replacedSelections = new Map<string, MasterFilterEntry>();

/** What is chosen in dimension filters stays, and counts again where a selection has taken its place. */
function forgetEarlierSelections(chooser: string): void {
  // Also where a filter has the same member chosen, and so its entry stays.
  for (const [source, { choice, followers }] of clickedChoices()) {
    if (source === chooser) continue;
    endClickedChoice(source);
    const columns = followers.filter((id) => id.includes('Col')); // the master filter knows only whole tables
    takeOut(columns, { source, ...choice }, true);
  }
  const earlier = page.aMasterFilter;
  page.aMasterFilter = earlier.filter(isOfFilter);
  recordFilters();
  for (const entry of earlier) {
    const [cube, dimension, term, filterId] = entry;
    if (!filterId || isOfFilter(entry) || term === NO_FILTER) continue;
    replacedSelections.set(`${cube}_${dimension}`, [cube, dimension, NO_FILTER, filterId, '']);
    const source = componentOf(filterId);
    const others = Object.keys(page.aComponentList).filter((id) => id !== source);
    const names = getDimFName(cube, dimension) ?? '';
    const selection = { source, cube, levels: String(dimension), names, filter: term };
    takeOut(others, selection);
    if (chooser !== source) takeOut([chooser], selection, true); // the others show the new selection at once
  }
}

/** An entry keeps the field that it was made for: another component may have chosen since. */
function isOfFilter([, , term, field]: MasterFilterEntry): boolean {
  return field.includes('paramDim_') && (!fieldWithId(field) || termsInField(field).includes(term));
}
