/** A press on a component selects it, adds it to what is selected or takes it out, and may begin a move. */
import { page } from '../../../../page';
import { runClickOf } from '../../../common/actions/painted';
import { call } from '../../../common/attempt';
import { FT_GROUP, FT_SLIDE } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import '../../../common/menus/settings';
import { isTable } from '../committing/metadata';
import { typeIn } from '../components';
import { isDashboardLayout } from '../mode';
import { consume, isRightPress, takeKeyboard } from '../pointer';
import { MovingObject } from '../selectionFrame/movingObject';
import { CanMoveResizeComp } from '../selectionFrame/permission';
import { selectionKey } from '../selectionState';
import { isColumnHead, isPassedThrough, pressedComponent } from './pressedComponent';
import {
  propertiesPanel,
  showProperties,
  showPropertiesOf,
  showPropertiesOfSeveral,
  showsColumnProperties,
} from './propertyPages';
import { isAMovingObjectEmpty, releaseaMovObjs } from './releasing';
import { setSelMultEfect } from './secondaryLook';

export function prepareMovingObject(event: MouseEvent | TouchEvent): void {
  const target = event.target as HTMLElement;
  const { scrollLeft } = document.body;
  page.bRightClick = isRightPress(event);
  if (!page.bRightClick) page.jovrelRootMenu?.close();
  page.bStopPropagation = !isPassedThrough(target, page.bRightClick);
  const component = pressedComponent(target);
  if (!component) return;
  page.bCtrlPressed ||= event.ctrlKey; // it may have gone down in another window
  const isWithCtrl = page.bCtrlPressed; // the panel takes the keyboard, and the page forgets its keys

  if (!page.bCtrlPressed && isAMovingObjectEmpty()) {
    page.oMovingObject?.releaseMovingObject();
    if (!page.bStopPropagation) page.oMovingObject = new MovingObject(component);
  }
  if (page.oMovingObject?.divOrig === component && !togglesSelection(component, component)) {
    pressMainSelection(page.oMovingObject, component, event);
  } else {
    const isOneOfSeveral = select(component);
    if (isDashboardLayout() && isOneOfSeveral) showPropertiesOfSeveral();
    else if (isDashboardLayout() && page.oDivOrigValid) showPropertiesOf(page.oDivOrigValid, target);
    document.body.scrollLeft = scrollLeft;
    if (CanMoveResizeComp() && !isWithCtrl) page.oMovingObject?.divOrig_mousedown(event);
    else consume(event);
    if (isWithCtrl) holdBackClick();
  }
  if (event.defaultPrevented) takeKeyboard();
}

/** What is selected stays so, and moves. */
function pressMainSelection(main: MovingObject, component: HTMLElement, event: MouseEvent | TouchEvent): void {
  main.divOrig_mousedown(event);
  if (!isDashboardLayout() || !isTable(typeIn(component.id)) || !propertiesPanel()) return;
  const target = event.target as HTMLElement;
  if (isColumnHead(target)) {
    runClickOf(target, event);
    consume(event);
    holdBackClick((click) => call(window, { PaintComponent: [click] })); // it still places what waits in the palette
    releaseaMovObjs(true);
  } else if (showsColumnProperties()) showProperties(getFT_Component(component.id));
}

/** The press has had its click already, or is for the selection alone. The next press or key has its own again. */
function holdBackClick(instead?: (click: Event) => void): void {
  const watch = new AbortController();
  const options = { capture: true, signal: watch.signal };
  const hold = (click: Event) => {
    consume(click);
    instead?.(click);
  };
  window.addEventListener('click', hold, { ...options, once: true });
  for (const next of ['pointerdown', 'mousedown', 'keydown'])
    window.addEventListener(next, () => watch.abort(), options);
}

/** Makes the component, or who takes its place, the main selection, and tells whether others are selected besides. */
function select(component: HTMLElement): boolean {
  const { oMovingObject: main, aMovingObject: others } = page;
  let chosen = component;
  let staySelected = true;
  if (main?.divOrig && togglesSelection(main.divOrig, component)) chosen = toggle(main, main.divOrig, component);
  else if (main?.divOrig && isDashboardLayout() && isSelectedBeside(component)) swap(main, main.divOrig, component);
  else staySelected = false;
  if (!staySelected) main?.releaseMovingObject();
  page.oMovingObject = null;
  page.oDivOrigValid = null;
  if (!staySelected && (!page.bCtrlPressed || isDashboardLayout())) releaseaMovObjs(true);
  setSelMultEfect();
  if (isDashboardLayout()) page.sEvtFrom = 'prepareMovingObject';
  frameAsMain(chosen);
  return staySelected && Object.values(others).some(Boolean);
}

/** With Ctrl components join the selection and leave it, but groups and slide shows are always selected alone. */
function togglesSelection(...elements: readonly Element[]): boolean {
  const isAlone = ({ id }: Element) => id.includes(`${FT_GROUP}_`) || id.includes(`${FT_SLIDE}_`);
  return isDashboardLayout() && page.bCtrlPressed && !elements.some(isAlone);
}

export function isSelectedBeside(component: HTMLElement): boolean {
  const frame = page.aMovingObject[selectionKey(component)];
  return Boolean(frame && !frame.compHint);
}

/** Answers with the element that is the main selection from now on. */
function toggle(main: MovingObject, mainElement: HTMLElement, component: HTMLElement): HTMLElement {
  main.releaseMovingObject();
  if (component === mainElement) {
    const [next] = Object.entries(page.aMovingObject).find(([, frame]) => frame) ?? [];
    return (next !== undefined && takeOut(next)) || component;
  }
  const key = selectionKey(component);
  if (!takeOut(key)) {
    page.aMovingObject[key] = new MovingObject(component);
    setSelMultEfect(true, false);
  }
  return mainElement;
}

/** Of what is selected together another one is pressed: the others will be aligned by that. */
function swap(main: MovingObject, mainElement: HTMLElement, component: HTMLElement): void {
  takeOut(selectionKey(component));
  page.aMovingObject[selectionKey(mainElement)] = main;
  setSelMultEfect(true, false);
}

/** Releases a frame beside the main one. Its place in the order stays. */
function takeOut(key: string): HTMLElement | null {
  const frame = page.aMovingObject[key];
  if (!frame) return null;
  const element = frame.divOrig;
  frame.releaseMovingObject(true);
  page.aMovingObject[key] = null;
  return element;
}

export function frameAsMain(element: HTMLElement): void {
  if (isDashboardLayout()) {
    page.oMovingObject = new MovingObject(element);
    return;
  }
  // In a report the main selection is one of the selected, and an element has one frame.
  const key = selectionKey(element);
  takeOut(key);
  page.oMovingObject = new MovingObject(element);
  page.aMovingObject[key] = page.oMovingObject;
}
