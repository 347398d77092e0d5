/** The search box above the values of a dimension. The server finds those that have the text in their descriptions. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { fieldWithId } from '../../common/elements';
import { codeOf, ENTER } from '../../common/inputs/keys';
import { updateInputsSearchsEASExplorer } from '../workspace/layout/resizing';
import { getDimDataTree } from './dimensionValues';
import { loadingItem } from './items';
import { allItem, SEARCH_BOX, searchBoxItem, searchFieldOf } from './valueItems';

addActions({ FillDimLikeDataTree, SearchDim, keyupDimSearch });

export function FillDimLikeDataTree(event: Event | null, itemId: string, _boxId: string, inpSearchId: string): void {
  event?.preventDefault();
  event?.stopPropagation();
  const { tree } = page;
  const node = tree?.nodeWith(itemId);
  const text = fieldWithId(inpSearchId)?.value;
  if (!tree || !node || text === undefined) return;
  node.label?.focus(); // the enter key may be told twice, as a search and as a key: the field shall not get the second
  node.searchText = text;
  tree.setFilled(itemId, false);
  const loading = loadingItem(`LOAD_${itemId}`);
  tree.replaceChildren(itemId, [searchBoxItem(itemId, text), allItem(itemId), loading]);
  updateInputsSearchsEASExplorer();
  getDimDataTree(itemId, 1, 'FillDimDataTree');
}

/** The field was emptied by its cross, or the enter key was pressed in it. */
export function SearchDim(event: Event | null, itemId: string, boxId: string, inpSearchId: string): void {
  FillDimLikeDataTree(event, itemId, boxId, inpSearchId);
}

/** Not every browser tells of a search. */
export function keyupDimSearch(event: KeyboardEvent, itemId: string, boxId: string, inpSearchId: string): void {
  if (codeOf(event) === ENTER) FillDimLikeDataTree(event, itemId, boxId, inpSearchId);
}

/** A click beside the field leads into it, too. */
export function treeSetFocusInpSearch(itemId: string): void {
  if (itemId.startsWith(SEARCH_BOX)) document.getElementById(searchFieldOf(itemId))?.focus();
}
