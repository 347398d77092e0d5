/** Whoever opens an item of the explorer for the first time sees what stands below it. */
import { page } from '../../../page';
import { getDimDataTree } from './dimensionValues';
import { updateModelAttrsStructTree } from './modelAttributes';
import { updatePeriodStructTree } from './periods';

/** The item of the model's attributes. */
const ATTRIBUTES = '-1';

export function updateStructTree(itemId: string): void {
  const root = rootOf(itemId);
  if (root.startsWith('PED')) updatePeriodStructTree(itemId);
  else if (root === ATTRIBUTES && itemId.startsWith('DIM')) getDimDataTree(itemId, 0, 'FillDimDataTree');
  else if (itemId === ATTRIBUTES) updateModelAttrsStructTree(itemId);
}

function rootOf(itemId: string): string {
  const parent = page.tree?.parentOf(itemId);
  return parent === undefined ? itemId : rootOf(parent);
}
