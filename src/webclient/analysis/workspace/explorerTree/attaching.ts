/** Puts the tree into the explorer's cell. */
import { page } from '../../../../page';
import type { Cell } from '../../../../surroundings/ui/cell';
import { call } from '../../../common/attempt';
import '../../../common/texts/table';
import { frameSet } from '../../page/frameSet';
import '../../page/singlePageValues';
import '../../page/values';
import { valueOfDrag } from './dragging';
import { type ExplorerItem, ExplorerTree, idOf } from './explorerTree';

declare module '../../../../page' {
  interface PageState {
    /** What the explorer shows at first, as the server's page tells it. The periods come behind it. */
    treeAttr?: { item?: readonly ExplorerItem[] };
  }
}

export function attachExplorerTree(cell: Cell): void {
  const tree = new ExplorerTree(page.treeAttr ? [...(page.treeAttr.item ?? []), periods()] : []);
  page.tree = tree;
  const { widget } = tree;
  widget.doDrag = true;
  widget.dragAndDropDocument = frameSet() ?? window;
  widget.clickFunction = (node) => call(window, { treeSetFocusInpSearch: [idOf(node)] });
  widget.openFunction = (node) => call(window, { updateStructTree: [idOf(node), node.state] });
  widget.dragFunction = (node) => valueOfDrag(idOf(node));
  cell.mount(widget.div);
}

function periods(): ExplorerItem {
  const { ML, nCube } = page;
  const loading = { id: 'LOADPER', text: ML[231], im0: '../../../images/progressbar.gif', nocheckbox: '1' };
  return { id: `PED${nCube}`, text: ML.dupl_as_period, nocheckbox: '1', item: [loading] };
}
