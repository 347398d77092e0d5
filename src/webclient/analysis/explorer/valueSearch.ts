/** The search box above the values of a dimension. The server finds those that have the text in their descriptions. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/table';
import { getDimDataTree, typeInto } from './dimensionValues';
import { loadingItem } from './items';
import { allItem, SEARCH_BOX, searchBoxItem } from './valueItems';

addActions({ FillDimLikeDataTree, SearchDim, keyupDimSearch });

export function FillDimLikeDataTree(event: Event, itemId: string, _boxId: string, inpSearchId: string): void {
  event.preventDefault();
  event.stopPropagation();
  const { tree } = page;
  const node = tree?.nodeWith(itemId);
  const field = document.getElementById(inpSearchId);
  if (!tree || !node || !(field instanceof HTMLInputElement)) return;
  // The enter key is told twice, as a search and as a key: from the second on the field has lost the focus.
  field.blur();
  node.searchText = field.value;
  tree.setFilled(itemId, false);
  const loading = loadingItem(`LOAD_${itemId}`);
  tree.replaceChildren(itemId, [searchBoxItem(itemId, field.value), allItem(itemId), loading]);
  getDimDataTree(itemId, 1, 'FillDimDataTree');
}

/** The field was emptied by its cross, or the enter key was pressed in it. */
export function SearchDim(event: Event, itemId: string, boxId: string, inpSearchId: string): void {
  FillDimLikeDataTree(event, itemId, boxId, inpSearchId);
}

/** Not every browser tells of a search. */
export function keyupDimSearch(event: KeyboardEvent, itemId: string, boxId: string, inpSearchId: string): void {
  if (event.key === 'Enter') FillDimLikeDataTree(event, itemId, boxId, inpSearchId);
}

/** A click beside the field leads into it, too. */
export function treeSetFocusInpSearch(itemId: string): void {
  if (!itemId.startsWith(SEARCH_BOX)) return;
  typeInto(document.querySelector(`input[id="${CSS.escape(itemId.replace(SEARCH_BOX, 'search_'))}"]`));
}
