/** A dashboard in the designer with some components, for tests of what people do to them. */
import { vi } from 'vitest';
import { page } from '../../../page';
import { MovingObject } from './selectionFrame/movingObject';
import { selectionKey } from './selectionState';

type Place = readonly [left: number, top: number, width: number, height: number];

interface Known {
  BLOCKED?: Record<string, 0 | 1>;
  INFO?: Record<string, unknown>;
}

/** Places components by their ids, and selects them in this order. What is sent comes back as a list of commands. */
export function layOut(places: Readonly<Record<string, Place>>, { BLOCKED = {}, INFO = {} }: Known = {}) {
  const stage = document.createElement('div');
  stage.id = 'DivDash';
  stage.style.cssText = 'position:absolute;left:0;top:0;width:800px;height:600px';
  document.body.replaceChildren(stage);
  document.body.style.margin = '0';
  const StgParams = vi.fn();
  const aCompsInfo = { INFO: { Stage: ['800x600', 0, '-1'], ...INFO }, BLOCKED };
  Object.assign(window, { sWhatSource: 'webdesigner', aCompsInfo, StgParams, bLoading: 1, nRangeMoveResize: 10 });
  Object.assign(window, { oMovingObject: null, aMovingObject: {}, oXylarMaps: {}, bRightClick: false });
  for (const [id, [left, top, width, height]] of Object.entries(places)) {
    const element = document.createElement('div');
    element.id = id;
    element.setAttribute('sGoPar', '0');
    element.setAttribute('multiselect', '1');
    element.style.cssText = `position:absolute;left:${left}px;top:${top}px;width:${width}px;height:${height}px`;
    stage.append(element);
  }
  return { stage, commands: StgParams.mock.calls, INFO: aCompsInfo.INFO as Record<string, unknown> };
}

/** The first becomes the main selection, which a press takes up. */
export function select(...ids: string[]): MovingObject {
  const [main, ...others] = ids.map((id) => document.getElementById(id)).filter((element) => element !== null);
  page.aMovingObject = Object.fromEntries(others.map((element) => [selectionKey(element), new MovingObject(element)]));
  const record = new MovingObject(main as HTMLElement);
  for (const press of ['mousedown', 'touchstart'] as const)
    main?.addEventListener(press, (event) => record.divOrig_mousedown(event));
  page.oMovingObject = record;
  return record;
}

export function boxOf(id: string): Place {
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = document.getElementById(id) as HTMLElement;
  return [offsetLeft, offsetTop, offsetWidth, offsetHeight];
}

/** From the middle of an element, with the mouse or a finger, by so many pixels at each step. */
export function drag(
  from: HTMLElement,
  steps: readonly (readonly [x: number, y: number])[],
  by: 'mouse' | 'finger' = 'mouse',
) {
  const { left, top, width, height } = from.getBoundingClientRect();
  let clientX = left + width / 2;
  let clientY = top + height / 2;
  const send = (mouse: string, touch: string) => {
    const options = { clientX, clientY, bubbles: true, cancelable: true };
    if (by === 'mouse') from.dispatchEvent(new MouseEvent(mouse, options));
    const changedTouches = [new Touch({ identifier: 1, target: from, clientX, clientY })];
    if (by === 'finger') from.dispatchEvent(new TouchEvent(touch, { ...options, changedTouches }));
  };
  send('mousedown', 'touchstart');
  for (const [x, y] of steps) {
    clientX += x;
    clientY += y;
    send('mousemove', 'touchmove');
  }
  send('mouseup', 'touchend');
}
