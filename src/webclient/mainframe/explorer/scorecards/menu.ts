/** What can be done with a scorecard: the menu of its icon, and a click on its name. */
import { page } from '../../../../page';
import { addActions } from '../../../common/actions/allowedCalls';
import { popUpQuickMenu } from '../../../common/menus/quickMenu';
import type { JovrelTreeNode } from '../../tree/node/node';
import { scorecardNodeAction } from './changingScorecards';

addActions({ TreeScorecardImgClick });

/** The node is selected, so that the tree opens there again after a change. */
export function TreeScorecardImgClick(event: MouseEvent, treeId: number, nodeId: number): void {
  const tree = page.jovrelTrees[treeId];
  const node = tree?.detectNode_withId(nodeId);
  if (!tree || !node) return;
  scorecardNodeMenu(event, node);
  tree.selectNode(node);
}

/** Shows a scorecard that has no others below it. The root has only its menu. */
export function TreeScorecardClick(node: JovrelTreeNode, event = window.event): void {
  const { kind, scorecards } = factsOf(node);
  if (kind === 'scmainnode') TreeScorecardClick_orig(node, event);
  else if (kind === 'sc' && scorecards === 0) scorecardNodeAction(`sc_${keyInAction(node)}_view`);
}

/** Opens the menu where the click was. */
export function TreeScorecardClick_orig(node: JovrelTreeNode, event = window.event): void {
  scorecardNodeMenu(event as MouseEvent, node);
}

export function scorecardNodeMenu(event: MouseEvent, node: JovrelTreeNode): void {
  const { kind, id, level, scorecards, groups } = factsOf(node);
  const key = keyInAction(node);
  const isRoot = kind === 'scmainnode';
  const entries: [action: string, text: number, isOffered: boolean][] = [
    [`sc_${key}_newsc_${level}`, 973, isRoot || groups === 0],
    [`sc_${key}_view`, 978, !isRoot && scorecards === 0],
    [`sc_${id}_edit`, 81, !isRoot],
    [`sc_${key}_del`, 193, !isRoot],
  ];
  const offered = entries.filter(([, , isOffered]) => isOffered);
  const labels = offered.map(([, text]) => page.ML[text] ?? '');
  popUpQuickMenu(
    event,
    scorecardNodeAction,
    offered.map(([action]) => action),
    [0, ...labels],
  );
}

function factsOf({ dragValue }: JovrelTreeNode) {
  const [kind, id, level, scorecards, groups] = (dragValue ?? '').split('_');
  return { kind, id, level, scorecards: Number(scorecards), groups: Number(groups ?? 0) };
}

/** In the text of an action, "_" stands between the parts. */
function keyInAction({ key }: JovrelTreeNode): string {
  return key.replaceAll('_', '|');
}
