/** Filters that hold for a whole dashboard. Without a server, what follows them takes them over here. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { getDimsFNames } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import '../../data/stageState/components';
import { filterWithField } from '../../stage/synchronisation/dimensionFilter';

/** Levels, "3_5" for dimension 5 of cube 3, and their filters stand in the same order; the first place has none. */
export function applyGlobalFilters(levels: string, filters: string): void {
  if (page.bOffline) call(window, { ShowPogressPage: [] });
  const filterTexts = filters.split('_XWDim_');
  for (const [place, level] of levels.split(',').entries()) {
    if (place > 0) applyFilter(level, filterTexts[place] ?? '');
  }
  if (page.bOffline) call(window, { hidePogressPage: [] });
  call(window, { ApplyFilters: [] });
}

function applyFilter(level: string, text: string): void {
  const id = `paramDim_${level}`;
  if (!fieldWithId(id)) return;
  const [filter, description = ''] = text.split('_XWDesc_');
  const applied = filter || NO_FILTER;
  const control = page.bOffline ? filterWithField(id) : undefined; // online the whole dashboard loads again
  if (control) call(window, { showChosenElsewhere: [control, applied, description] });
  setFieldValue(id, applied);
  setFieldValue(`Desc${id}`, description);
  const [cube = '', dimensions, ...more] = level.split('_');
  if (!page.bOffline || dimensions === undefined || more.length > 0) return;
  const [name = ''] = getDimsFNames(cube, dimensions);
  if (hasMasterFilter()) call(window, { setMF: [id, applied, name, null, dimensions, [description], cube] });
  else call(window, { fillBISyncTo: [control ?? id, applied, name, null, dimensions, description, true, false, cube] });
}
