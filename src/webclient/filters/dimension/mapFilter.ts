/** A region of a map was clicked: it filters by its member. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import '../../common/valuesOfEveryPage';
import { addParamADims } from '../../stage/filterFrames/touchedParameters';
import '../../stage/lifeCycle/thisStage';
import { keepShownChoice } from '../../stage/localRefill/choicesToApply';
import { postPartialUpdate } from '../../stage/posts/partialUpdates';
import { ShowPogressPage } from '../../stage/posts/waitOverlay';
import { filterWithField } from '../../stage/synchronisation/dimensionFilter';
import { ApplyFilters } from './applyAllFilters';
import { showChosenElsewhere } from './applyTicked';

/**
 * Applies a filter text to the field of a dimension; "XWSREMOVE" takes the filter away. `kind` tells the server in the
 * address where it was chosen.
 */
export function setDimFilter(field: string, filter: string, description: string, region: string, kind = 'Map'): void {
  keepShownChoice(field, page.bApplyFilters !== 0);
  const control = filterWithField(field);
  if (control) showChosenElsewhere(control, filter, description);
  const values = { [field]: filter, [`Desc${field}`]: description, [`Map${field}`]: region, currentMF: field };
  for (const [id, value] of Object.entries(values)) setFieldValue(id, value);
  if (page.bApplyFilters !== 0) return;
  if (!page.bMaySincFilters) {
    ApplyFilters();
    return;
  }
  ShowPogressPage();
  if (!isInPhoneApp()) addParamADims(field, -1, -1);
  postPartialUpdate(kind + field);
}
