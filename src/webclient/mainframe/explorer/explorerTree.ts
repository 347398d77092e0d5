/** What the trees of the explorer have in common. */
import { page } from '../../../page';
import { specialhtmltochars } from '../../common/markup';
import { isInPhoneApp } from '../../common/pageContext';
import type { JovrelTreeNode } from '../tree/node/node';
import type { TreeNodeRow } from '../tree/node/nodeRow';
import { JovrelTree } from '../tree/widget/tree';
import './settings';

interface TreeUse {
  fill: () => readonly TreeNodeRow[];
  click: (node: JovrelTreeNode, event: UIEvent) => unknown;
  /** Names can be dragged onto the dashboard. */
  isDraggable?: boolean;
}

/** Puts the tree where the script stands that is running. */
export function addExplorerTree(name: string, { fill, click, isDraggable = true }: TreeUse): JovrelTree {
  page.nAddTopTree = 0;
  const { nLeftTree, nWTree = 0, nLeftTreeItem } = page;
  const tree = new JovrelTree(name, nLeftTree, 0, nWTree, 20, false, fill, null, false, nLeftTreeItem);
  tree.div.style.position = 'relative'; // below its toolbar
  return Object.assign(tree, {
    clickFunction: click,
    doDrag: isDraggable,
    dragAndDropDocument: parent,
    displayLines: true,
    porc100: true,
    strClassName: isInPhoneApp() ? 'AppDash' : '',
    closedImage: `images/img_arrowclose${page.nTempt}.png`,
    openedImage: `images/img_arrowopen${page.nTempt}.png`,
    emptyImage: `images/img_cross${page.nTempt}.png`,
    middleImage: 'images/transparent.png',
    lastImage: 'images/transparent.png',
    verticalImage: 'images/noImage.gif',
    nodeBackgroundColor: page.backgroundColorExplorer,
    nodeColor: page.colorNodeTree,
    nodeOverBackgroundColor: page.backgroundColorNodeSel,
    nodeSelectionBackColor: page.backgroundColorNodeSel,
    nodeOverColor: page.colorNodeSel,
    nodeSelectionColor: page.colorNodeSel,
  });
}

/** A name from the data as markup; names may hold character references. */
export { specialhtmltochars as labelMarkup } from '../../common/markup';

/** The same with the room that what can be opened has around its name. */
export function spacedLabel(name: string): string {
  return page.sSpaceNode + specialhtmltochars(name) + page.sSpaceNode;
}
