/** The panel of the explorer beside the dashboard. The phone app has lists of its own instead. */
import { page } from '../../../page';
import type { Cell } from '../../../surroundings/ui/cell';
import { call } from '../../common/attempt';
import { isInPhoneApp } from '../../common/pageContext';
import { isInWorkspace } from '../../common/pageKind';
import { closeWDDialog_ } from '../../common/windows/designerWindow';
import { coversDashboard } from '../explorer/layout/covering';
import { TREES } from '../explorer/treePlaces';
import { explorerWith, frameElement, valuesOf } from './frames';
import { forEachCell, hideLayoutsBorder, IsTreeVisible, showLayoutsBorder } from './layoutParts';
import { refreshTree } from './stageRelays';
import './sharedValues';

/** Its buttons go by words such as "save". */
interface DesignerToolbar {
  isEnabled(button: string): boolean;
  enableItem(button: string): void;
  disableItem(button: string): void;
}

declare module '../../../page' {
  interface PageState {
    /** Width of the panel in pixels, 0 until it is known. */
    nTreeWidth: number;
    /** The properties beside the dashboard in the designer. */
    ly_properties: Cell | null;
    /** The designer's toolbar over the dashboard. */
    obj_ly_toolbar_mainFrame?: DesignerToolbar | null;
  }
}
page.nTreeWidth ??= 0;
page.ly_properties ??= null;

/** What the explorer shows: the dashboards, the cubes, or the scorecards. Pages also write it as a text. */
type View = boolean | 3 | '3';
const SCORECARDS = 3;

const VIEWER_WIDTH = 230;
const DESIGNER_WIDTH = 100;
/** Narrower, the names of dashboards can't be read. */
const LEAST_VIEWER_WIDTH = 145;
/** How long the explorer takes to lay itself out. */
const LAYOUT_TIME = 250;

/** Shows the panel with this view. Where that shows already, the panel goes. */
export function showHideTree(view: View): void {
  if (isInPhoneApp() || page.obj_ly_toolbar_mainFrame?.isEnabled('save') === false) return; // or it is being saved
  if (page.objWDDialog?.close) {
    if (page.ly_properties) page.ly_properties.width = 0;
    closeWDDialog_();
  }
  if (isShowing(view)) hidePanel();
  else showPanel(view);
  const stage = valuesOf('mainFrame');
  const isOpen = (stage?.nAuxStage ?? null) !== null;
  if (isInWorkspace() && isOpen) call(window, { showStagesGroup: [page.nGroupStageExpand] });
  call(window, { hideAddPopUp: [] });
}

export function load_tree(view: View): void {
  if (IsTreeVisible()) ShowExplorer(view);
  else showHideTree(view);
}

/** Only the scorecards have a place of their own to open; the other trees stay as they are. */
export function ShowExplorer(view: View): void {
  if (isInPhoneApp() || isInWorkspace() || Number(view) !== SCORECARDS) return;
  const sections = valuesOf('treeFrame')?.objAccordionMenu;
  if (sections) sections.cells('scorecards')?.open();
  else frameElement('treeFrame')?.addEventListener('load', () => ShowExplorer(view), { once: true });
}

let isClosing = false;

/** In the app the explorer fits itself to the dashboard's height, and may ask to be closed once more. */
export function CloseExplorer(): void {
  if (isClosing) return;
  isClosing = true;
  try {
    hidePanel();
    if (isInPhoneApp()) {
      const tree = frameElement('treeFrame');
      const stage = frameElement('mainFrame');
      if (tree && stage) tree.style.height = `${stage.offsetHeight}px`;
      explorerWith('window_onresize')?.window_onresize();
    }
  } finally {
    isClosing = false;
  }
}

/** Its own button closes it by itself, and what it asks in a dialog belongs to it. */
const OF_EXPLORER = '#menucollapse, dialog, [role=dialog]';

/**
 * Where it covers the dashboard, a press, a swipe or the wheel beside it closes it. The dashboard takes none until then: see
 * explorer.css.
 */
for (const beside of ['click', 'touchmove', 'wheel']) {
  document.addEventListener(beside, closeFromBeside, { capture: true, passive: beside !== 'touchmove' });
}

function closeFromBeside(event: Event): void {
  if (isInWorkspace() || !coversDashboard(window) || !IsTreeVisible()) return;
  if ((event.target as Element).closest(OF_EXPLORER)) return;
  if (event.type === 'touchmove') event.preventDefault(); // a finger that moves a little as it taps presses nothing below
  CloseExplorer();
}

export function Redim_Tree(width: number): void {
  page.nTreeWidth = width;
  const tree = frameElement('treeFrame');
  if (tree) tree.style.width = `${width}px`;
}

/** Shows or hides the cell that holds a frame. The page's header makes room for the explorer's. */
export function showHideLayout(frameId: string, isShown: boolean, width: number): void {
  const frame = document.getElementById(frameId);
  forEachCell((cell) => {
    if (!cell.element.contains(frame)) return;
    if (isShown) showCell(cell);
    else hideCell(cell);
    const explorerCell = page.objMainLayout?.cells('a');
    if (explorerCell) explorerCell.width = width;
    if (isShown && !isInWorkspace()) finishExplorer();
  });
  if (isInWorkspace() && frameId === 'treeFrame') page.objFormTabs?.fit();
}

/** The part of the explorer that greets the user. */
export function setHeightInfoLay(): void {
  const layout = valuesOf('treeFrame')?.objTreeLayout;
  if (layout) layout.cells('a').height = 80;
}

function isShowing(view: View): boolean {
  const tree = frameElement('treeFrame');
  if (!tree || !IsTreeVisible() || getComputedStyle(tree).visibility === 'hidden') return false;
  const areaOf = (place: number) => tree.contentDocument?.getElementById(`jovrel_tree_div_${place}`);
  if (Number(view) === SCORECARDS) return areaOf(TREES.scorecards)?.checkVisibility() ?? true; // their section may be closed
  return areaOf(view ? TREES.dashboards : TREES.cubes)?.style.display !== 'none';
}

/** When the main page opened, an error or a strange page may have come in its place, or nothing. */
function bringMissingExplorer(): void {
  const tree = frameElement('treeFrame');
  if (!tree?.getAttribute('src') || explorerWith('updateTreeNode')) return;
  if (tree.contentDocument?.readyState !== 'loading') refreshTree();
}

function showPanel(view: View): void {
  bringMissingExplorer();
  page.nTreeWidth ||= isInWorkspace() ? DESIGNER_WIDTH : VIEWER_WIDTH;
  setFrame('visible', page.nTreeWidth);
  showHideLayout('treeFrame', true, page.nTreeWidth);
  ShowExplorer(view);
  const cell = page.objMainLayout?.cells('a');
  if (cell && !isInWorkspace()) cell.leastWidth = LEAST_VIEWER_WIDTH;
  explorerWith('fitOpenedExplorer')?.fitOpenedExplorer();
}

function hidePanel(): void {
  setFrame('hidden', 0);
  showHideLayout('treeFrame', false, 0);
}

function setFrame(visibility: 'visible' | 'hidden', width: number): void {
  const tree = frameElement('treeFrame');
  if (tree) Object.assign(tree.style, { visibility, width: `${width}px` });
}

function showCell(cell: Cell): void {
  const layout = page.objMainLayout;
  cell.show();
  if (layout) layout.cells('a').separator = true;
  showLayoutsBorder();
  placeHeader({ left: 34, top: 13, size: '30px', picture: 'Menu_Desplegable.png', logoLeft: 130 });
  if (layout && layout.cells('a').width <= 1) layout.cells('b').element.classList.remove('no-left-border');
}

function hideCell(cell: Cell): void {
  cell.hide();
  if (page.objMainLayout) page.objMainLayout.cells('a').separator = false;
  if (!page.bDashEditionMode) hideLayoutsBorder();
  placeHeader({ left: 10, top: 18, size: '', picture: 'menubars2.png', logoLeft: 45 });
}

interface HeaderLook {
  left: number;
  top: number;
  /** Empty for the picture's own. */
  size: string;
  picture: string;
  logoLeft: number;
}

function placeHeader({ left, top, size, picture, logoLeft }: HeaderLook): void {
  const menu = document.getElementById('menucollapse');
  if (menu instanceof HTMLImageElement) {
    Object.assign(menu.style, { left: `${left}px`, top: `${top}px`, width: size, height: size });
    menu.src = `images/${picture}`;
  }
  const logo = document.getElementById('logoXylar');
  if (logo) logo.style.marginLeft = `${logoLeft}px`;
}

/** The explorer can make its view of groups and favourites only once it shows. */
function finishExplorer(): void {
  if (!page.bAttachGroupsDashCell) explorerWith('attachGroupsDashCell')?.attachGroupsDashCell?.();
  if (valuesOf('treeFrame')?.objTreeLayout) setTimeout(setHeightInfoLay, LAYOUT_TIME);
}
