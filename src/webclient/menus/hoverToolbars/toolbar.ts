/** The bar of buttons that comes when the pointer is over a component. A page has one at a time. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/table';
import { call } from '../../common/attempt';
import '../../common/menus/settings';
import '../../data/stageState/userValues';

declare module '../../../page' {
  interface PageState {
    /** The bar that shows, and its rounded ends where it has them. */
    oDivTB: HTMLElement | null;
    oDivTBLeft: HTMLElement | null;
    oDivTBRight: HTMLElement | null;
    /** The component whose bar was made last, by its id; of tables that is "TD" and a number. */
    LastMenuShowed: string;
    /** The table to which the last command from a bar went; empty after any other button. */
    LastTableEASTree: string;
    /** The types of periods that the filter with the bar offers, "4,5"; empty for all. */
    sValidPKsTB: string;
    /** Bars may come. While somebody moves a component in the designer they don't. */
    bShowTB: boolean;
    /** The stacking order of bars. */
    zIndexTB: number;
    /** The component that the designer's menus open for, and the one that a choice in them changes. */
    oComponentMenu: Element | null;
    oComponentMenuSet: Element | null;
  }
}
page.oDivTB ??= null;
page.oDivTBLeft ??= null;
page.oDivTBRight ??= null;
page.LastMenuShowed ??= '';
page.LastTableEASTree ??= '';
page.sValidPKsTB ??= '';
page.bShowTB ??= true;
page.zIndexTB ??= 98;
page.oComponentMenu ??= null;
page.oComponentMenuSet ??= null;

/** What tables do when the pointer leaves them. */
addActions({
  SetTimerRemoveChild_oDivTB,
  removeChild_oDivTB: () => isOnToolbar(window.event) || removeChild_oDivTB(),
  hideComment: () => call(window, { hideComment: [] }),
});

/** Of the buttons in a bar, in pixels. */
export const MARGIN = 5;
/** How long the pointer may take from the component to its bar, in milliseconds. */
const PATIENCE = 550;

/** Where the next button stands in the bar, within its margin. */
export const nextButton = { left: 0, top: MARGIN };

/** Makes the bar, without a place on the page yet. */
export function makeDivTB(firstButton: { left: number; top?: number }, height = 50): HTMLElement {
  removeChild_oDivTB();
  Object.assign(nextButton, { top: MARGIN, ...firstButton });
  page.oDivTB = block(200, height);
  page.oDivTB.className = 'hoverToolbar';
  page.oDivTB.role = 'toolbar';
  return page.oDivTB;
}

/** The bar's left or right end. */
export function makeEnd(picture: string): HTMLElement {
  const end = block(6, 32);
  end.style.background = `url("${page.jsDir}images/${picture}") 0 0 / 100% no-repeat`;
  return end;
}

function block(width: number, height: number): HTMLElement {
  const element = document.createElement('div');
  element.style.cssText = `position:absolute;width:${width}px;height:${height}px;z-index:${page.zIndexTB};user-select:none`;
  return element;
}

let removal: number | undefined;

export function SetTimerRemoveChild_oDivTB(): void {
  keepToolbar();
  removal = window.setTimeout(removeChild_oDivTB, PATIENCE);
}

/** The pointer has reached the bar in time. */
export function keepToolbar(): void {
  window.clearTimeout(removal);
}

/** The pointer may go straight from the component to its bar, which may lie over it. */
function isOnToolbar(event: Event | undefined): boolean {
  const { relatedTarget } = event as MouseEvent;
  return relatedTarget instanceof Node && page.oDivTB?.contains(relatedTarget) === true;
}

export function removeChild_oDivTB(): void {
  keepToolbar();
  for (const part of [page.oDivTB, page.oDivTBLeft, page.oDivTBRight]) part?.remove();
  Object.assign(page, { oDivTB: null, oDivTBLeft: null, oDivTBRight: null });
}

/** Whether any component may show its buttons now: the person wants them, and the page has started. */
export function mayShowToolbars(): boolean {
  return Boolean(page.bLoading && page.bShowTB && page.ucfFLOATING_MENUS);
}
