/** Shows by which region a map filters the dashboard: the others fade. */
import { GetElementWithId } from '../../common/elements';
import { getDimFName } from '../../data/filterText/dimensions';
import { isClickedChoice } from '../../stage/localRefill/clickedChoices';
import type { clsMapRegion } from '../model/map';

export function markChosenRegion({ index, oXMF }: clsMapRegion, paths: Iterable<Element> = drawnOn(index)): void {
  if (!oXMF) return;
  const dimension = getDimFName(oXMF.cubeKey, oXMF.dimKey);
  for (const path of paths) {
    const isChosen = isClickedChoice(`MAP${index}`, `${dimension}.[${oXMF.Rgns[Number(path.id)]?.id}]`);
    if (isChosen) path.setAttribute('aria-pressed', 'true');
    else path.removeAttribute('aria-pressed');
  }
}

function drawnOn(map: number): Iterable<Element> {
  return GetElementWithId(`MAP${map}_paint`)?.querySelectorAll('path.region') ?? [];
}
