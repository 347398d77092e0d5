/** After a change the explorer loads again, and the tree of scorecards opens where it was. */
import { page } from '../../../../page';
import type { JovrelTreeNode } from '../../tree/node/node';
import { nodeOf } from '../../tree/widget/elementNodes';
import { mainPage, stageValues } from '../neighbours';
import { TREES } from '../treePlaces';
import '../sections/sections';
import { isSet } from '../../../common/values/flags';
import { fillScorecards, ROOT_KEY } from './filling';

declare module '../../../../page' {
  interface PageState {
    /** In the main page: the key of the scorecard to which the explorer opens its tree when it has loaded. */
    sc_expand_to_node?: string;
  }
}

/** Loads the explorer again. The tree opens at the selected scorecard, or at the one above it. */
export function refreshSCTree(usesParent?: boolean): void {
  const main = mainPage();
  if (main) main.sc_expand_to_node = keyToReopen(usesParent);
  location.reload();
}

/** Shows the scorecards, opened down to this one. */
export async function expandToNode(key: string): Promise<void> {
  if (window.frameElement?.clientWidth === 0) mainPage()?.showHideTree?.(3);
  page.objAccordionMenu?.cells('scorecards')?.open();
  await fillScorecards();
  const tree = page.jovrelTrees[TREES.scorecards];
  const node = tree?.allNodes.find((node) => node?.key === key);
  if (node) expandTreeRec(node);
}

function keyToReopen(usesParent = false): string {
  const tree = page.jovrelTrees[TREES.scorecards];
  const selected = tree?.selectedElement && nodeOf(tree, tree.selectedElement);
  if (!selected || isSet(stageValues()?.bJustRequestedAnAction)) return ROOT_KEY;
  return ((usesParent && selected.parent) || selected).key;
}

/** Opens all branches from the top down to the node's own. */
export function expandTreeRec(node: JovrelTreeNode): void {
  if (node.parent) expandTreeRec(node.parent);
  if (node.nodes.length > 0 && node.state === 0) page.jovrelTrees[TREES.scorecards]?.updateTree(node.id);
}
