/** What the items of the explorer have in common. */
import { page } from '../../../page';
import '../../common/texts/table';
import '../page/singlePageValues';
import type { ExplorerItem } from '../workspace/explorerTree/explorerTree';

/** Stands for a comma in the ids of items that can be dragged. */
export const COMMA = '_XWCOMMA_';

/** `picture` is a file among the client's pictures. */
export function item(id: string, text: string, picture = 'transparent.gif', more: Partial<ExplorerItem> = {}) {
  return { id, text, ...pictures(picture), nocheckbox: '1', ...more } satisfies ExplorerItem;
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

/** The same picture with and without items below it. */
function pictures(file: string): Pick<ExplorerItem, 'im0' | 'im1' | 'im2'> {
  const address = `../../../images/${file}`;
  return { im0: address, im1: address, im2: address };
}
