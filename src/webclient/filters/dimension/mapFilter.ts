/** A region of a map was clicked: it filters by its member. */
import { setFieldValue } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { applyChoice } from '../../stage/choices/applyChoice';
import { addParamADims } from '../../stage/filterFrames/touchedParameters';

/**
 * Applies a filter text to the field of a dimension; "XWSREMOVE" takes the filter away. `kind` tells the server in the
 * address where it was chosen.
 */
export function setDimFilter(field: string, filter: string, description: string, region: string, kind = 'Map'): void {
  applyChoice({
    change: kind + field,
    field,
    write() {
      const values = { [field]: filter, [`Desc${field}`]: description, [`Map${field}`]: region, currentMF: field };
      for (const [id, value] of Object.entries(values)) setFieldValue(id, value);
    },
    askServer({ send }) {
      if (!isInPhoneApp()) addParamADims(field, -1, -1);
      send();
    },
  });
}
