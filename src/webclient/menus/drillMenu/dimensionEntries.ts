/** The dimensions that a value or a row can be drilled into, as the menus offer them. */
import { page } from '../../../page';
import { choice, type MenuEntry } from '../../common/menus/entries';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { dimensionsByGroup } from '../../data/catalogue/dimensionMenus/dimensionMenu';
import { getOrderDims, getOrderDimsOld, SUGGESTION } from '../../data/catalogue/dimensionMenus/ordering';

/** Keys below it close an open row. */
const CLOSING = -100;

/** By group and name, or in the order of the catalogue. */
export function getMenuDesc(offered: readonly Key[], cube: Key, inCatalogueOrder = false): MenuEntry[] {
  const order = inCatalogueOrder ? getOrderDimsOld : getOrderDims;
  const [keys] = order([offered], cube);
  const first = Number(keys[0] ?? 0);
  if (first < CLOSING) return [choice(first, page.ML[236])];
  const suggestion = keys.some((key) => Number(key) === SUGGESTION) ? [choice(SUGGESTION, page.ML[556])] : [];
  return [...suggestion, ...dimensionsByGroup(keys, cube)];
}
