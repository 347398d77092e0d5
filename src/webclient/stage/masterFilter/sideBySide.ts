/** Components that filter the dashboard side by side each hold a filter of their own. */
import { page } from '../../../page';
import type { cMultiFilter } from '../../cells/declaration/multiFilter';
import { getDimsFNames } from '../../data/filterText/dimensions';
import { NO_FILTER } from '../../data/filterText/terms';
import { refill, type Selection, takeOut } from './selection';

/** What a component took over from an earlier selection goes before it takes the next one. */
export function takeBackEarlier(selection: Selection): void {
  for (const [id, filter] of Object.entries(page.aMultiFilter)) {
    if (!filter?.sRemove) continue;
    const isShown = id === selection.source; // the others show the new selection at once
    refill([id], earlierSelection(selection.source, filter), { isShown });
    if (selection.filter !== NO_FILTER) takeOut([id], { ...selection, cube: 0 }, isShown);
  }
}

function earlierSelection(source: string, { sRemove, nCube, nDim }: cMultiFilter): Selection {
  const [cube = '', levels = '', filter = ''] =
    sRemove === NO_FILTER ? [nCube, String(nDim), NO_FILTER] : sRemove.split('_XWSep2_');
  const names = getDimsFNames(cube, levels).flatMap((name) => name ?? []);
  return { source, cube, levels, names: names.length > 1 ? names : (names[0] ?? ''), filter };
}
