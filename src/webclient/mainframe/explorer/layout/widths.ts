/** Fits the trees into the explorer's frame. */
import { page } from '../../../../page';
import { windowRoom } from '../../../common/windowRoom';
import { isSet } from '../../../data/stageState/tableSettings';
import { LINE_WIDTH } from '../../tree/around/splitter';
import '../../tree/widget/tree';
import { mainPage } from '../neighbours';
import '../settings';

const CONTAINERS = ['treeView', 'treeViewEXP', 'treeViewSCA', 'treeViewEAS', 'treeViewARS'];
const TOOLBARS = ['StgToolbar', 'CubesToolbar', 'ScorecardsToolbar'];

export function window_onresize(): void {
  if (page.mouseButtonPos === 'down') return; // the splitter sets all widths
  const main = mainPage();
  if (main?.CloseExplorer && !staysOpen()) {
    main.CloseExplorer();
    return;
  }
  fitTrees();
}

/** The size that the frame was opened with. */
let openedSize = '';

/** The main page has shown the explorer: that changes its frame too, and must not close it again. */
export function fitOpenedExplorer(): void {
  openedSize = frameSize();
  fitTrees();
}

export function isAsOpened(): boolean {
  return frameSize() === openedSize;
}

function frameSize(): string {
  return `${innerWidth} ${innerHeight}`;
}

function fitTrees(): void {
  if (document.readyState === 'loading') return; // they are fitted once they are there
  if (windowRoom().clientHeight > 26) for (const { div } of page.jovrelTrees) div.style.height = '100%';
  setWidths(Math.max(document.body.clientWidth, 1) - LINE_WIDTH);
}

/** Sets the width of the trees, and that of the explorer's frame. At rest, the splitter's line stands beside them. */
export function setWResize(treeWidth: number, frameWidth: number, barWidth: number): void {
  setWidths(treeWidth);
  mainPage()?.Redim_Tree?.(barWidth === LINE_WIDTH ? frameWidth + LINE_WIDTH : frameWidth);
}

function setWidths(width: number): void {
  for (const id of [...CONTAINERS, ...TOOLBARS]) {
    const element = document.getElementById(id);
    if (element) element.style.width = `${width}px`;
  }
  for (const { div } of page.jovrelTrees) div.style.width = `${width - page.nLeftTree}px`;
  const bar = document.getElementById('splitterBar');
  if (bar) bar.style.left = `${width}px`;
}

/** The explorer closes when its frame changes, unless it shows a tree that people keep beside the dashboard. */
function staysOpen(): boolean {
  const [dashboards, cubes, scorecards] = TOOLBARS.map((id) => document.getElementById(id)?.style.display);
  const showsDashboards = dashboards === '' || dashboards === 'inline';
  const showsOther = cubes === 'inline' || scorecards === 'inline' || !isSet(mainPage()?.bRefreshStgs ?? true);
  return showsOther || (showsDashboards && isSet(page.bShowMenuConf));
}
