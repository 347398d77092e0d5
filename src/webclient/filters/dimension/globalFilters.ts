/** Filters that people choose for a whole dashboard, in one dialog. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import { ApplyFilters } from '../../stage/choices/applyAllFilters';
import { applyChoice } from '../../stage/choices/applyChoice';
import { choicesInFields } from '../../stage/localRefill/choicesBehind';
import { tellChoice } from '../../stage/localRefill/tellChoice';
import { select } from '../../stage/masterFilter/selecting';
import { filterWithField } from '../../stage/synchronisation/dimensionFilter';

/** Levels, "3_5" for dimension 5 of cube 3, and their filters stand in the same order; the first place has none. */
export function applyGlobalFilters(levels: string, filters: string): void {
  const fields = levels.split(',').map((level) => `paramDim_${level}`);
  const texts = filters.split('_XWDim_');
  const chosen = [...fields.entries()].filter(([place, field]) => place > 0 && fieldWithId(field));
  applyChoice({
    change: 'GDims',
    field: chosen[0]?.[1] ?? '',
    applies: page.bOffline ? 'now' : 'anew',
    write() {
      for (const [place, field] of chosen) {
        const [filter, description = ''] = (texts[place] ?? '').split('_XWDesc_');
        setFieldValue(field, filter || NO_FILTER);
        setFieldValue(`Desc${field}`, description);
      }
    },
    refill: () => refill(fields),
  });
}

/** Without a server, what follows the filters takes them over here. */
function refill(fields: readonly string[]): true {
  for (const { field, choice, description } of choicesInFields()) {
    if (!fields.includes(field)) continue;
    if (hasMasterFilter()) select({ ...choice, source: field }, [description]);
    else tellChoice(filterWithField(field) ?? field, choice, { description });
  }
  ApplyFilters();
  return true;
}
