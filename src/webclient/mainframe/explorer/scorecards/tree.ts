/** The tree of scorecards, under one root. */

import { logFailure } from '../../../common/log';
import { isInPhoneApp } from '../../../common/session';
import { addToolbar } from '../../tree/around/toolbar';
import { nodeRow, type TreeNodeRow } from '../../tree/node/nodeRow';
import { addExplorerTree, labelMarkup } from '../explorerTree';
import { closeButton } from '../layout/toolbar';
import { TreeScorecardClick } from './menu';
import { ROOT_KEY } from './reopening';
import { askServer } from './requests';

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

export function bodyTreeScorecards(): void {
  addToolbar('ScorecardsToolbar', 0, [closeButton]);
  addExplorerTree('scorecards', { fill: initTreeScorecards, click: TreeScorecardClick, isDraggable: false });
}

/** Without a reply there are no scorecards. The phone app doesn't show them. */
export function getSCTreeJSON(): string | undefined {
  return isInPhoneApp() ? undefined : (askServer('sc_tree.php', { fc: '1' }) ?? '{}');
}

/** No rows where the reply can't be read; without a reply, the root alone. */
export function initTreeScorecards(): TreeNodeRow[] {
  const reply = getSCTreeJSON();
  if (reply === undefined) return [];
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
