/** Maps write values into elements of the dashboard, which go by the names of their components. */
import { page } from '../../../page';
import '../../cells/declaration/elementOptions';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { logCaught } from '../../common/log';
import '../../stage/lifeCycle/thisStage';

/** Gives the field in which people type over the value, if there is one. An empty text empties the element. */
export function setMapCellInfo(value: string | number | null | undefined, name: string): HTMLElement | null {
  if (value === null || value === undefined) return null;
  try {
    const wanted = name.toLowerCase();
    const [id] = Object.entries(page.aCellCol).find(([, cell]) => cell?.componentName?.toLowerCase() === wanted) ?? [];
    const element = id ? GetElementWithId(id) : null;
    if (!id || !wanted || !element) return null;
    const places = id.startsWith('CELLP') ? element.querySelectorAll('td') : [element];
    for (const place of places) place.textContent = String(value);
    const field = id.startsWith('CELLP') ? null : fieldWithId(`${id}_${page.nAuxStage}`);
    if (field) field.value = field.dataset.written = String(value);
    return field;
  } catch (error) {
    logCaught('Error, function:setMapCellInfo,  ', error);
    return null;
  }
}
