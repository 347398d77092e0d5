/** What the tree of scorecards shows: the server tells it, once somebody is about to look at it. */
import { page } from '../../../../page';
import { logFailure } from '../../../common/log';
import { isInPhoneApp } from '../../../common/pageContext';
import '../../../common/texts/table';
import { nodeRow, type TreeNodeRow } from '../../tree/node/nodeRow';
import { labelMarkup } from '../explorerTree';
import { TREES } from '../treePlaces';
import { askServer, askServerAndWait } from './requests';

/** A scorecard as the server tells it. */
interface Scorecard {
  id: number | string;
  /** The keys of all above it and its own, joined by "_". */
  cid: string;
  lvl: number | string;
  name: string;
  scorecard?: Scorecard[] | null;
  group?: unknown[] | null;
}

const ICON = 'images/scorecards22.gif||TreeScorecardImgClick|';

export const ROOT_KEY = 'sc_0_0_0_0_0';
const TREE_REQUEST = ['sc_tree.php', { fc: '1' }] as const;

let rows: readonly TreeNodeRow[] | undefined;
/** Whoever shows the scorecards has asked for them. */
let asked: Promise<void> | undefined;

/** Until the answer is there, the tree says that it loads. The phone app doesn't show it. */
export function scorecardRows(): readonly TreeNodeRow[] {
  return rows ?? (isInPhoneApp() ? [] : [nodeRow({ name: page.ML[231], image: 'images/progressbar.gif' })]);
}

/**
 * Fills the tree when somebody is about to look at it: a server may take long to gather the scorecards, and most people
 * never open them. What failed is asked for again the next time.
 */
export function fillScorecards(): Promise<void> {
  asked ??= isInPhoneApp() ? Promise.resolve() : askForRows();
  return asked;
}

async function askForRows(): Promise<void> {
  const reply = await askServer(...TREE_REQUEST);
  if (reply === undefined) asked = undefined;
  rows = rowsOf(reply ?? '{}');
  const tree = page.jovrelTrees[TREES.scorecards];
  if (!tree) return;
  tree.hideNodes(tree.nodes);
  tree.allNodes.length = 0; // nobody finds what went
  tree.drawTree();
}

/** For pages that need them at once. Without a reply there are none. */
export function getSCTreeJSON(): string | undefined {
  return isInPhoneApp() ? undefined : (askServerAndWait(...TREE_REQUEST) ?? '{}');
}

export function initTreeScorecards(): TreeNodeRow[] {
  const reply = getSCTreeJSON();
  return reply === undefined ? [] : rowsOf(reply);
}

/** No rows where the reply can't be read; without a reply, the root alone. */
function rowsOf(reply: string): TreeNodeRow[] {
  try {
    const children = getSCTreeChildren(JSON.parse(reply));
    const root = { name: 'Scorecards', dragValue: 'scmainnode_0_0_0', image: ICON, key: ROOT_KEY };
    return [nodeRow({ ...root, ...(children && { children }) })];
  } catch (error) {
    logFailure('initTreeScorecards', error);
    return [];
  }
}

/** Nothing where there are none. */
export function getSCTreeChildren(scorecards?: readonly Scorecard[] | null): TreeNodeRow[] | undefined {
  if (!Array.isArray(scorecards) || scorecards.length === 0) return undefined;
  return scorecards.map(({ id, cid, lvl, name, scorecard, group }: Scorecard) => {
    const children = getSCTreeChildren(scorecard);
    return nodeRow({
      name: labelMarkup(String(name)),
      dragValue: ['sc', id, lvl, children?.length ?? 0, group?.length ?? 0].join('_'),
      image: ICON,
      ...(children && { children }),
      key: String(cid),
    });
  });
}
