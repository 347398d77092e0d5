/** What surrounds the cells of the main page: bars above them, lines between them. */
import { page } from '../../../page';
import type { Cell } from '../../../surroundings/ui/cell';
import type { Tabs } from '../../../surroundings/ui/tabs';
import { isInWorkspace } from '../../common/pageKind';
import '../../common/windows/designerWindow';
import '../../common/pageContext';
import { showNameAgain } from './designedStageName';
import { frameElement } from './frames';

declare module '../../../page' {
  interface PageState {
    /** The tabs of the designer, which go by words such as "design". */
    objFormTabs: Tabs | null;
    /** Everything around the dashboard shows; false until it has been switched once. */
    bLayoutsVisibles: boolean;
  }
}
page.objFormTabs ??= null;
page.bLayoutsVisibles ??= false;

const DESIGNER_BARS = ['divDesignHeader', 'divDesignTBG9'];
const DESIGN = 'design';

export function forEachCell(run: (cell: Cell) => void): void {
  page.objMainLayout?.forEachCell(run);
}

/** Cells that lie around the dashboard's. */
function forEachOtherCell(run: (cell: Cell) => void): void {
  const stage = frameElement('mainFrame');
  forEachCell((cell) => !cell.element.contains(stage) && run(cell));
}

export const hideLayouts = (): void => forEachOtherCell((cell) => cell.hide());
export const showLayouts = (): void => forEachOtherCell((cell) => cell.show());
export const hideLayoutsBorder = (): void => forEachCell((cell) => Object.assign(cell, { border: false }));
export const showLayoutsBorder = (): void => forEachCell((cell) => Object.assign(cell, { border: true }));
export const hideLayoutsResizeSep = (): void => forEachCell((cell) => Object.assign(cell, { separator: false }));
export const showLayoutsResizeSep = (): void => forEachCell((cell) => Object.assign(cell, { separator: true }));
export const hideLayoutToolBar = (): void => forEachCell((cell) => setToolbar(cell, false));
export const showLayoutToolBar = (): void => forEachCell((cell) => setToolbar(cell, true));

/** The server's page hangs a toolbar on a cell. */
function setToolbar({ toolbar }: Cell & { toolbar?: { hidden: boolean } | null }, isShown: boolean): void {
  if (toolbar) toolbar.hidden = !isShown;
}

export function showLayoutDiv(id: string): void {
  const element = document.getElementById(id);
  if (element) element.style.display = 'block';
  if (id === 'divDesignHeader') showNameAgain();
}

/** Without the designer's header, its name goes too, and the dashboard gets its room. */
export function hideLayoutDiv(id: string): void {
  const element = document.getElementById(id);
  if (element) element.style.display = 'none';
  if (id !== 'divDesignHeader') return;
  const name = document.getElementById('divDesHeaderDashName');
  if (name) name.textContent = '\u00a0';
  const stage = frameElement('mainFrame');
  if (stage) stage.style.height = '100%';
}

/** Bars come and go when a dashboard is edited. */
export function showhideToolbarG9(isShown: boolean): void {
  showBars(isShown);
  if (isShown) showLayoutsBorder();
  else if (!IsTreeVisible()) hideLayoutsBorder();
  tellSizes();
}

/** The dashboard alone, or everything around it too. */
export function switchLayoust(): void {
  page.bLayoutsVisibles = !page.bLayoutsVisibles;
  const isShown = page.bLayoutsVisibles;
  showBars(isShown);
  if (isShown) {
    showLayoutsBorder();
    showLayoutsResizeSep();
    showLayouts();
  } else {
    hideLayoutsBorder();
    hideLayoutsResizeSep();
    hideLayouts();
  }
  tellSizes();
}

export function IsTreeVisible(): boolean {
  return Boolean(frameElement('treeFrame')?.offsetWidth);
}

function showBars(isShown: boolean): void {
  if (isInWorkspace()) {
    DESIGNER_BARS.forEach(isShown ? showLayoutDiv : hideLayoutDiv);
    if ((page.objFormTabs?.active ?? DESIGN) !== DESIGN) hideLayoutDiv('divDesignTBG9'); // it serves the design alone
  } else if (isShown) showLayoutToolBar();
  else hideLayoutToolBar();
}

/** Tells what lies in the cells that these may have another size. */
function tellSizes(): void {
  page.objMainLayout?.fit();
  if (isInWorkspace()) page.objFormTabs?.fit();
}
