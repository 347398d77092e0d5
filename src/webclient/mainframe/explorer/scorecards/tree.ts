/** The tree of scorecards, under one root. */
import { addToolbar } from '../../tree/around/toolbar';
import { addExplorerTree } from '../explorerTree';
import { closeButton } from '../layout/toolbar';
import { scorecardRows } from './filling';
import { TreeScorecardClick } from './menu';

export function bodyTreeScorecards(): void {
  addToolbar('ScorecardsToolbar', 0, [closeButton]);
  addExplorerTree('scorecards', { fill: scorecardRows, click: TreeScorecardClick, isDraggable: false });
}
