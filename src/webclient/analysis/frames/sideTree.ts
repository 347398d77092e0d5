/** The tree of the cube beside the analysis. */
import { type AnalysisPage, type AnalysisTreePage, page, pageWith } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { isInApp } from '../../common/pageContext';
import { formWithId } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import { frameNamed } from '../../common/requests/hiddenFrames';
import { isSet, takeSwitchesAsTexts } from '../../common/values/flags';
import { readablePage } from '../../common/windows/otherPages';
import { styleFrame } from './frames';
import { window_onresize } from './sizes';

declare module '../../../page' {
  interface PageState {
    /** The tree shows. */
    bXShowTree: boolean;
    /** 1 once the tree's page has been asked for: it stays while it is hidden. */
    bTree: 0 | 1;
  }
}
page.bXShowTree ??= false;
page.bTree ??= 0;
page.nTreeWidth ??= 0;
takeSwitchesAsTexts('bXShowTree');

const WIDTH_IN_APP = 258;
const WIDTH = 152;

/** Shows the tree, or hides it. The server keeps what a person has chosen. */
export function showTree(isKept: unknown = true): void {
  const tree = frameNamed('frametree');
  if (!tree) {
    if (isSet(isKept)) toggleOwnExplorer();
    return;
  }
  page.bXShowTree = !page.bXShowTree;
  if (page.bXShowTree) page.nTreeWidth ||= isInApp() ? WIDTH_IN_APP : WIDTH;
  tree.style.visibility = page.bXShowTree ? 'visible' : 'hidden';
  makeRoom(page.bXShowTree ? page.nTreeWidth : 0);
  if (page.bXShowTree && !page.bTree) {
    page.bTree = 1;
    loadTree();
  }
  if (isSet(isKept))
    postIntoFrame(formWithId('ScenForm'), 'frameUpdate', `update_data.php?bShowDIP=${Number(page.bXShowTree)}`, {
      expects: 'anything',
    });
  window_onresize();
}

/** On a single page, the analysis itself has an explorer in the place of the tree, and keeps what was chosen. */
function toggleOwnExplorer(): void {
  const { cellEasExplorer } = pageWith<AnalysisPage>(frameNamed('framebody')?.contentWindow, 'setEasLayout') ?? {};
  if (cellEasExplorer?.isCollapsed()) cellEasExplorer.expand();
  else cellEasExplorer?.collapse();
}

/** Asks for the tree's page with the form that names the cube; a page that begins anew does so with its own. */
export function loadTree(form = formWithId('treeForm')): void {
  postIntoFrame(form, 'frametree', form.getAttribute('action') ?? '', { subject: 'tree', expects: 'page', failed });
}

/** The page that was there may still be. Without one, nothing shows, and the next showing asks again. */
function failed(message: string): void {
  tell(message);
  if (pageWith<AnalysisTreePage>(frameNamed('frametree')?.contentWindow, 'initTree')) return;
  page.bTree = 0;
  if (page.bXShowTree) showTree(false);
}

/** The edge between tree and analysis has been moved. */
export function Redim_Tree(width: number | string): void {
  page.nTreeWidth = Number(width);
  makeRoom(page.nTreeWidth);
  window_onresize();
}

/** Calendars of the analysis open this much further to the left. */
export function getMenuLeft(): number {
  return page.nTreeWidth;
}

function makeRoom(width: number): void {
  styleFrame('frametree', { width });
  styleFrame('framebody', { left: width });
  const analysis = readablePage(frameNamed('framebody')?.contentWindow);
  if (analysis) analysis.calendarLeftMinus = width;
}
