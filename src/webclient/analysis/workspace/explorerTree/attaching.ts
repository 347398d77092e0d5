/** Puts the tree into the explorer's cell. */
import { page } from '../../../../page';
import type { Cell } from '../../../../surroundings/ui/cell';
import { attempt } from '../../../common/attempt';
import '../../../common/texts/table';
import { updateStructTree } from '../../explorer/opening';
import { treeSetFocusInpSearch } from '../../explorer/valueSearch';
import { frameSet } from '../../page/frameSet';
import '../../page/singlePageValues';
import '../../page/sharedValues';
import { restoreExplorer } from './asItWas';
import { tickAgain, valueOfDrag } from './dragging';
import { type ExplorerItem, ExplorerTree, idOf } from './explorerTree';

declare module '../../../../page' {
  interface PageState {
    /** What the explorer shows at first, as the server's page tells it. The periods come behind it. */
    treeAttr?: { item?: readonly ExplorerItem[] };
  }
}

/**
 * page.tree has to be set before restoreExplorer, which reads the tree from there and does nothing
 * without it. Restoring comes after mounting too, since a scroll position only holds on an element
 * that is laid out.
 */
export function attachExplorerTree(cell: Cell): void {
  // Without treeAttr the tree is empty and lacks the periods as well.
  const tree = new ExplorerTree(page.treeAttr ? [...(page.treeAttr.item ?? []), periods()] : []);
  page.tree = tree;
  const { widget } = tree;
  widget.doDrag = true;
  // The page of frames, if there is one, lets a drag reach beyond this frame.
  widget.dragAndDropDocument = frameSet() ?? window;
  widget.clickFunction = (node, event) => {
    // detail is 2 at the second click of a double click, which goes to updateTree only for a node
    // with children. Every click also goes on to the search field.
    if (event.detail === 2 && node.nodes.length > 0) widget.updateTree(node.id);
    treeSetFocusInpSearch(idOf(node));
  };
  widget.openFunction = (node) => attempt({ updateStructTree: () => updateStructTree(idOf(node)) });
  widget.dragFunction = (node) => valueOfDrag(idOf(node));
  widget.dropMissedFunction = tickAgain;
  cell.mount(widget.div);
  restoreExplorer();
}

/**
 * The child LOADPER holds the place of the periods until they are there. With nCube 3 the id is
 * "PED3".
 */
function periods(): ExplorerItem {
  const { ML, nCube } = page;
  const loading = { id: 'LOADPER', text: ML[231], im0: '../../../images/progressbar.gif', nocheckbox: '1' };
  return { id: `PED${nCube}`, text: ML.dupl_as_period, nocheckbox: '1', item: [loading] };
}
