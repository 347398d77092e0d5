/** The bar of buttons that comes when the pointer is over a component. A page has one at a time. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import '../../common/menus/settings';
import '../../data/stageState/userValues';
import './sharedValues';

/** What tables do when the pointer leaves them. */
addActions({
  SetTimerRemoveChild_oDivTB,
  removeChild_oDivTB: () => isOnToolbar(window.event) || removeChild_oDivTB(),
});

/** How long the pointer may take from the component to its bar, in milliseconds. */
const PATIENCE = 550;

/** Makes the bar, without a place on the page yet. */
export function makeDivTB(tag = 'div', width = 200, height = 50): HTMLElement {
  page.oDivTB = block(tag, width, height);
  page.oDivTB.className = 'hoverToolbar';
  page.oDivTB.role = 'toolbar';
  return page.oDivTB;
}

export function makeDivTBLeft(tag = 'div', width = 6, height = 32): HTMLElement {
  page.oDivTBLeft = end('bg_icons_l.png', tag, width, height);
  return page.oDivTBLeft;
}

export function makeDivTBRight(tag = 'div', width = 6, height = 32): HTMLElement {
  page.oDivTBRight = end('bg_icons_r.png', tag, width, height);
  return page.oDivTBRight;
}

function end(picture: string, ...size: Parameters<typeof block>): HTMLElement {
  const element = block(...size);
  element.className = 'hoverToolbarEnd';
  element.style.background = `url("${page.jsDir}images/${picture}") 0 0 / 100% no-repeat`;
  return element;
}

function block(tag: string, width: number, height: number): HTMLElement {
  const element = document.createElement(tag);
  element.style.cssText = `position:absolute;width:${width}px;height:${height}px;z-index:${page.zIndexTB};user-select:none`;
  return element;
}

export function SetTimerRemoveChild_oDivTB(): void {
  keepToolbar();
  if (page.oDivTB) page.temporComp = window.setTimeout(removeChild_oDivTB, PATIENCE);
}

/** The pointer has reached the bar in time. */
export function keepToolbar(): void {
  window.clearTimeout(page.temporComp ?? undefined);
  page.temporComp = null;
}

/** The pointer may go straight from the component to its bar, which may lie over it. */
function isOnToolbar(event: Event | undefined): boolean {
  const { relatedTarget } = event as MouseEvent;
  return relatedTarget instanceof Node && page.oDivTB?.contains(relatedTarget) === true;
}

export function removeChild_oDivTB(): void {
  keepToolbar();
  for (const part of [page.oDivTB, page.oDivTBLeft, page.oDivTBRight]) part?.remove();
  Object.assign(page, { oDivTB: null, oDivTBLeft: null, oDivTBRight: null, oDivAppChild: null });
}

/** Whether any component may show its buttons now: the person wants them, and the page has started. */
export function mayShowToolbars(): boolean {
  return Boolean(page.bLoading && page.bShowTB && page.ucfFLOATING_MENUS);
}
