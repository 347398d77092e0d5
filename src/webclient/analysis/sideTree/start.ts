/** The page of the tree: a bar above it, and the tree below. */
import { page } from '../../../page';
import { isInPhoneApp } from '../../common/pageContext';
import { formWithId } from '../../common/requests/forms';
import { windowRoom } from '../../common/windowRoom';
import { addToolbar, type Button } from '../../mainframe/tree/around/toolbar';
import { trees } from '../../mainframe/tree/published';
import { JovrelTree } from '../../mainframe/tree/widget/tree';
import { frames } from '../toolbar/pagesAround';
import { TreeClick } from './clicks';
import { initTree } from './contents';
import { takeDrops } from './toolbarDrops';
import { redim_onload } from './width';

const WIDTH = 151;
const BAR_HEIGHT = 27;

/** Of the page's height, this much isn't the tree's. */
const AROUND = 26;

/** Above the first node. */
const SPACE = 8;

/** Puts bar and tree where the script stands that is running. */
export function bodyTree(): void {
  const clear: Button = { image: 'img_checbox.PNG', title: 368, click: () => trees.UnCheck_All(0) };
  // The page loads again, with all branches closed.
  const collapse: Button = { image: 'img_plus.png', title: 216, click: () => frames?.loadTree(formWithId('ScenForm')) };
  const close: Button = { image: 'img_mostrarmenu.png', title: 67, click: () => frames?.showTree(true) };
  addToolbar('Toolbar', BAR_HEIGHT, isInPhoneApp() ? [clear, collapse] : [clear, collapse, close]);
  page.nAddTopTree = SPACE;
  const tree = new JovrelTree('eas', 0, 0, page.nWTree ?? WIDTH, 20, false, initTree, null, false);
  tree.div.style.position = 'relative'; // below its bar
  tree.div.classList.add('shortNames');
  Object.assign(tree, {
    doDrag: true,
    dragAndDropDocument: parent,
    clickFunction: TreeClick,
    displayLines: true,
    nodeBackgroundColor: '#ffffff',
    closedImage: 'images/img_arrowclose.gif',
    openedImage: 'images/img_arrowopen.gif',
    emptyImage: 'images/img_cross.gif',
    strClassName: isInPhoneApp() ? 'AppDash' : '',
  });
}

export function window_onload(): void {
  trees.drawTrees();
  window_onresize();
  redim_onload();
  takeDrops();
}

export function window_onresize(): void {
  const height = windowRoom().clientHeight - AROUND;
  const area = page.jovrelTrees[0]?.div;
  if (area && height > 0) area.style.height = `${height}px`;
}
