/** Filters that people choose for a whole dashboard, in one dialog. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { getDimFName } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import { ApplyFilters } from '../../stage/choices/applyAllFilters';
import { applyChoice } from '../../stage/choices/applyChoice';
import { tellChoice } from '../../stage/localRefill/tellChoice';
import { select } from '../../stage/masterFilter/selecting';
import { dimensionsOfField, filterWithField } from '../../stage/synchronisation/dimensionFilter';

interface GlobalFilter {
  field: string;
  filter: string;
  description: string;
}

/** Levels, "3_5" for dimension 5 of cube 3, and their filters stand in the same order; the first place has none. */
export function applyGlobalFilters(levels: string, filters: string): void {
  const texts = filters.split('_XWDim_');
  const chosen = levels.split(',').flatMap((level, place): GlobalFilter | [] => {
    const [filter, description = ''] = (texts[place] ?? '').split('_XWDesc_');
    const field = `paramDim_${level}`;
    return place > 0 && fieldWithId(field) ? { field, filter: filter || NO_FILTER, description } : [];
  });
  applyChoice({
    change: 'GDims',
    field: chosen[0]?.field ?? '',
    applies: 'anew',
    write() {
      for (const { field, filter, description } of chosen) {
        setFieldValue(field, filter);
        setFieldValue(`Desc${field}`, description);
      }
    },
    refill: page.bOffline ? () => refill(chosen) : undefined,
  });
}

/** Without a server, what follows the filters takes them over here. */
function refill(chosen: readonly GlobalFilter[]): true {
  for (const { field, filter, description } of chosen) {
    const { cube, dimensions = [] } = dimensionsOfField(field) ?? {};
    const [levels, ...more] = dimensions;
    if (!cube || !levels || more.length > 0) continue;
    const names = getDimFName(cube, levels) ?? '';
    const choice = { filter, names, levels, cube };
    if (hasMasterFilter()) select({ ...choice, source: field }, [description]);
    else tellChoice(filterWithField(field) ?? field, choice, { description });
  }
  ApplyFilters();
  return true;
}
