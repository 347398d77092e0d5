/** What the items of the explorer have in common. */
import { page } from '../../../page';
import '../../common/texts/table';
import '../page/singlePageValues';
import type { ExplorerItem, ExplorerTree } from '../workspace/explorerTree/explorerTree';

/** Stands for a comma in the ids of items that can be dragged. */
export const COMMA = '_XWCOMMA_';

/** `picture` is a file among the client's pictures. */
export function item(id: string, text: string, picture = 'transparent.gif', more: Partial<ExplorerItem> = {}) {
  return { id, text, ...pictures(`../../../images/${picture}`), nocheckbox: '1', ...more } satisfies ExplorerItem;
}

/** It opens, and can't be dragged. */
export function folder(id: string, text: string, items: readonly ExplorerItem[], picture?: string): ExplorerItem {
  page.aNoDragElements[id] = id;
  return item(id, text, picture, { item: items });
}

/** Stands below an item until what belongs there has come. */
export function loadingItem(id: string): ExplorerItem {
  return item(id, page.ML[231], 'progressbar.gif');
}

/** A value of a dimension or something of periods: its id tells what dragging it is good for. */
export function listedItem(id: string, text: string, { opens = false, hasBox = false } = {}): ExplorerItem {
  const isPeriod = id.startsWith('PED') && !opens;
  return item(id, text, undefined, {
    nocheckbox: hasBox ? '' : '1',
    tooltip: id.startsWith('DimF_') ? page.ML.drag_dim_to_filt : isPeriod ? page.ML.drag_dup_to_add : '',
    ...(opens && { item: [loadingItem(`LOADPER_${id}`)] }),
  });
}

/** For pages that add to the explorer. `imageNewItem` is an address. */
export function insertNewItemTree(
  oTree: ExplorerTree,
  parentItemId: string,
  newItemId: string,
  sText: string,
  imageNewItem: string,
  bIncludeLoading: boolean,
  bshowItemCheckbox = false,
): void {
  const added = listedItem(newItemId, sText, { opens: bIncludeLoading, hasBox: bshowItemCheckbox });
  oTree.add(parentItemId, [{ ...added, ...pictures(imageNewItem) }]);
}

/** The same picture with and without items below it. */
function pictures(address: string): Pick<ExplorerItem, 'im0' | 'im1' | 'im2'> {
  return { im0: address, im1: address, im2: address };
}
