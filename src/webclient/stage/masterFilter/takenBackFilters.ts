/** A choice in one dimension filter can take back those of others. The master filter then forgets them, too. */
import { page } from '../../../page';
import '../../common/texts/table';
import { getDimsFNames } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import { AddMasterFilter } from '../../data/masterFilter/recording';
import { dimensionsOfField, termsInField } from '../synchronisation/dimensionFilter';
import { reachedByMasterFilter, refill } from './selection';

/** `write` puts "all members" into the filter's field. */
export function takeBackChoice(field: string, write: () => void): void {
  const wasChosen = termsInField(field).some((term) => term !== '' && term !== NO_FILTER);
  write();
  const { cube, dimensions } = dimensionsOfField(field) ?? {};
  if (!wasChosen || !cube || !dimensions || !hasMasterFilter()) return;
  const levels = dimensions.join();
  const description = page.ML[333];
  AddMasterFilter(cube, levels, NO_FILTER, description, field);
  const names = getDimsFNames(cube, levels).map((name) => name ?? '');
  // It reaches others than those that follow the filter.
  const selection = { source: field, cube, levels, names, filter: NO_FILTER };
  refill(reachedByMasterFilter(field), selection, { description, isShown: true, isMasterFilter: true });
}
