/** Laying the frame around its element, and taking it away. */
import { page } from '../../../../page';
import { FT_ENLAZADOR, FT_IMAGE, FT_LINE, FT_PANEL, FT_SLIDE } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import '../../../common/menus/settings';
import '../../../menus/hoverToolbars/sharedValues';
import { setZIndexAllComponent } from '../committing/filterParts';
import { settingsOf, typeIn } from '../components';
import { createCejillaIzquierda, removeTabOutline } from '../containers/tabOutline';
import { isDashboardLayout } from '../mode';
import '../selectionState';
import { PLACES } from '../../../common/components/componentSettings';
import { endPress, removeCopies as removeCopiesOf } from '../moving/takingUp';
import { removeCopies, removeCopy } from './copies';
import { HANDLE_CODES, HANDLES, type HandleField, placeAcross, placeDown } from './handles';
import type { MovingObject, SelectionFrame } from './movingObject';
import { reachCoveredHandles } from './overhang';

/** They lie behind the others: selected they come forward by one, and go back afterwards. */
const BACKGROUND_TYPES: readonly number[] = [FT_IMAGE, FT_LINE, FT_PANEL, FT_SLIDE];
/** The kind of link that is a tab on the dashboard's left edge. */
const LEFT_TAB = 39;

export const framing = {
  /** Only for an element that stands for a component; any other gets no frame. */
  frameElement(this: MovingObject): void {
    const { element, container } = this;
    if (!element || !container) return;
    page.oDivOrigValid = element;
    this.cursorBefore = element.style.cursor;
    this.unselectableBefore = container.getAttribute('unselectable');
    element.style.cursor = 'move';
    container.setAttribute('unselectable', 'on');

    const highest = highestLevelIn(container);
    const component = isDashboardLayout() ? getFT_Component(element.id) : '';
    if (isDashboardLayout() && !component) return;
    const isBehind = isDashboardLayout() && BACKGROUND_TYPES.includes(typeIn(component));
    const level = isBehind ? levelOf(element) || 1 : isDashboardLayout() ? highest || 1 : highest;
    const frame = makeFrame(this, level);
    element.style.zIndex = String(level + 1);
    if (isDashboardLayout()) {
      page.oComponentMenuSet = element;
      showPanelOfLeftTab(component, container);
      setZIndexAllComponent(element);
      page.jovrelMenuZIndex = level + 2;
    }
    container.append(frame);
    this.divOrig = element;
    this.divParent = container;
    this.divBack = frame;
    this.setDivBackPos();
    const { signal } = this.containerPresses;
    const area = isDashboardLayout() ? container : (container.closest('#DivReport') ?? container);
    area.addEventListener('mousedown', (event) => this.parent_mousedown(event), { signal });
    reachCoveredHandles(this);
  },

  /** Lays the frame around the element again, after others have moved or resized that. */
  setDivBackPos(this: MovingObject): void {
    if (this.divOrig && this.divBack) layFrame(this.divBack, this.divOrig);
  },

  /** Lets a frame that was released be released again. */
  setParentRelease(this: MovingObject): void {
    this.container = this.divParent;
  },

  /** What the pointer is about to do to the element doesn't happen. */
  giveUp(this: MovingObject): void {
    const { element, move, resize } = this;
    if (move) {
      endPress(move);
      removeCopiesOf(move);
      if (isDashboardLayout()) page.bShowTB = true; // off on the way
    }
    resize?.press.abort();
    if (element && resize) removeCopy(element, resize.copy);
    this.move = null;
    this.resize = null;
  },

  /**
   * Takes the frame away. The page has no main selection afterwards, whichever frame this was: who releases another one
   * keeps the main selection and puts it back. In a report frames stay while Ctrl is held, unless this is forced.
   */
  releaseMovingObject(this: MovingObject, isForced = false): void {
    this.containerPresses.abort();
    this.giveUp();
    if (!isDashboardLayout() && page.bCtrlPressed && !isForced) return; // it stays selected beside the next one
    removeTabOutline();
    page.sEvtFrom = '';
    if (this.element) this.element.style.cursor = this.cursorBefore;
    const component = isDashboardLayout() && this.element ? getFT_Component(this.element.id) : '';
    if (isDashboardLayout() && this.element && !component) return;
    if (this.element && BACKGROUND_TYPES.includes(typeIn(component)))
      this.element.style.zIndex = String(levelOf(this.element) - 1);
    this.divBack?.remove();
    if (this.unselectableBefore === null) this.container?.removeAttribute('unselectable');
    else this.container?.setAttribute('unselectable', this.unselectableBefore);
    removeCopies(this.container);
    this.element = null;
    this.container = null;
    this.divOrig = null;
    page.oMovingObject = null;
    page.oDivOrigValid = null;
  },
};

export function layFrame(frame: SelectionFrame, element: HTMLElement): void {
  const margin = page.nMovingBorderWidth;
  frame.style.left = `${element.offsetLeft - margin}px`;
  frame.style.top = `${element.offsetTop - margin}px`;
  frame.style.width = `${element.offsetWidth + 2 * margin}px`;
  frame.style.height = `${element.offsetHeight + 2 * margin}px`;
  placeAcross(frame);
  placeDown(frame);
}

function makeFrame(owner: MovingObject, level: number): SelectionFrame {
  const element = document.createElement('div');
  element.className = 'selectionFrame';
  element.setAttribute('unselectable', 'on');
  element.style.cssText = `position:absolute;box-sizing:content-box;background-color:transparent;z-index:${level}`;
  const handles = HANDLE_CODES.map((code) => [HANDLES[code].field, owner.getDivResize(code)] as const);
  element.append(...handles.map(([, handle]) => handle));
  return Object.assign(element, Object.fromEntries(handles) as Record<HandleField, HTMLElement>);
}

/** The highest stacking level in the container, 0 without any. On a dashboard who has none gets the lowest. */
function highestLevelIn(container: Element): number {
  let highest = 0;
  for (const child of container.children) {
    if (!(child instanceof HTMLElement) || child.classList.contains('ghost-select')) continue;
    if (child.style.zIndex) highest = Math.max(highest, levelOf(child));
    else if (isDashboardLayout()) child.style.zIndex = '1';
  }
  return highest;
}

function levelOf(element: HTMLElement): number {
  return Number.parseFloat(element.style.zIndex) || 0;
}

/** The panel that a tab on the left edge opens shows in outline while the tab is selected. */
function showPanelOfLeftTab(component: string, container: HTMLElement): void {
  if (typeIn(component) !== FT_ENLAZADOR) return;
  const { link: kind, target: size, font } = settingsOf(component, PLACES.text);
  if (Number(kind) !== LEFT_TAB || !size || !font) return;
  const [width = 0, top = 0] = String(size)
    .split('*')
    .map((length) => Number.parseInt(length, 10) || 0);
  createCejillaIzquierda(top, width, String(font).split('_')[5] ?? '', container);
}
