import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { DragEvent } from './dragEvent';
import { DropEvent } from './dropEvent';
import { takeByRestingFinger } from './restingFinger';

const label = () => document.getElementById('dragDiv');

/** Mouse events as a browser sends them: all of a press go to the document in which it began. */
function mouse(type: string, x: number, y: number, target: EventTarget = document): void {
  const view = (target as Node).ownerDocument?.defaultView ?? (target as Document).defaultView;
  target.dispatchEvent(new MouseEvent(type, { clientX: x, clientY: y, bubbles: true, cancelable: true, view }));
}

function drag(source: HTMLElement, from: [number, number], to: [number, number]): void {
  mouse('mousedown', ...from, source);
  mouse('mousemove', from[0] + 2, from[1], source.ownerDocument);
  mouse('mousemove', ...to, source.ownerDocument);
  mouse('mouseup', ...to, source.ownerDocument);
}

function box(id: string, left: number, top: number, size: number, parent: HTMLElement = document.body): HTMLElement {
  const element = parent.ownerDocument.createElement('div');
  element.id = id;
  element.style.cssText = `position:absolute;left:${left}px;top:${top}px;width:${size}px;height:${size}px`;
  parent.append(element);
  return element;
}

/** A frame of 100 by 100 within 2 px of padding and 3 px of border; returns the body of its page. */
function frame(left: number, top: number): HTMLElement {
  const element = document.createElement('iframe');
  element.style.cssText = `position:absolute;left:${left}px;top:${top}px;width:100px;height:100px;padding:2px;border:3px solid`;
  document.body.append(element);
  const body = element.contentDocument?.body;
  if (!body) throw new Error('The frame has no page.');
  return body;
}

beforeEach(() => {
  document.body.replaceChildren();
  document.body.style.margin = '0';
});

test('a press that hardly travels is a click; one that travels is a drag', () => {
  const source = box('source', 10, 10, 20);
  const click = vi.fn();
  new DragEvent('source', 'DIM,3,1', 'Region', [click, ['a']]);

  mouse('mousedown', 15, 15, source);
  mouse('mousemove', 16, 14);
  expect(label()).toBeNull();
  mouse('mouseup', 16, 14);
  expect(click).toHaveBeenCalledExactlyOnceWith(expect.any(MouseEvent), ['a']);

  mouse('mousedown', 15, 15, source);
  mouse('mousemove', 15, 17);
  expect(label()?.textContent).toBe('Region');
  mouse('mouseup', 15, 17);
  expect(label()).toBeNull();
  expect(click).toHaveBeenCalledOnce();
  expect(page.GlobalDrag).toMatchObject({ clickObject: null, dragObject: null });
});

test('a value dragged out of one frame is dropped in another', () => {
  const source = box('source', 0, 0, 20, frame(0, 0));
  const target = box('target', 20, 20, 50, frame(200, 100));
  const drop = vi.fn();
  new DragEvent('source', 'IND,3,11', null, null, source.ownerDocument);
  new DropEvent('target', [drop, [1, 2]], target.ownerDocument);

  drag(source, [5, 5], [221, 121]); // counted in the frame of the source, whose page begins at 5, 5
  expect(drop).toHaveBeenCalledExactlyOnceWith(expect.any(MouseEvent), [1, 2], 'IND,3,11');
  drag(source, [5, 5], [219, 121]); // in the other frame, but beside the zone
  expect(drop).toHaveBeenCalledOnce();
});

test('a zone says while something is over it what a drop would do, and what it refuses is not dropped', () => {
  const source = box('source', 0, 0, 20);
  box('target', 100, 100, 50);
  document.title = 'Sales';
  const dropped: string[] = [];
  const rules = (event: Event, phase: 'ask' | 'drop', value: string) => {
    if (phase === 'drop') dropped.push(value);
    else if (value === 'wrong') event.preventDefault();
    else document.title = 'Add it';
  };
  new DropEvent('target', [rules, 'drop', 'ask']);
  const over = (value: string) => {
    new DragEvent('source', value);
    mouse('mousedown', 5, 5, source);
    mouse('mousemove', 8, 5);
    mouse('mousemove', 120, 120);
    const shown = [label()?.textContent, label()?.className];
    mouse('mouseup', 120, 120);
    return shown;
  };
  expect(over('right')).toEqual(['rightAdd it', '']);
  expect(over('wrong')).toEqual(['wrong', 'refused']);
  expect([dropped, document.title, document.querySelector('.dropTarget')]).toEqual([['right'], 'Sales', null]);
});

test('the Escape key gives a drag up', () => {
  const source = box('source', 0, 0, 20, frame(0, 0));
  box('target', 200, 0, 50);
  const drop = vi.fn();
  new DragEvent('source', 'value', null, null, source.ownerDocument);
  new DropEvent('target', [drop, null]);
  mouse('mousedown', 5, 5, source);
  for (const x of [8, 220]) mouse('mousemove', x, 20, source.ownerDocument);
  expect(label()).not.toBeNull();
  source.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  expect(label()).toBeNull();
  mouse('mouseup', 220, 20, source.ownerDocument);
  expect(drop).not.toHaveBeenCalled();
});

test('on a tablet the finger drags, and its label stays clear of the hand', () => {
  page.bTouchEvt = true;
  const source = box('source', 0, 0, 20);
  box('target', 100, 100, 50);
  const drop = vi.fn();
  new DragEvent('source', 'value');
  new DropEvent('target', [drop, null]);
  const touch = (type: string, x: number, y: number) => {
    const finger = new Touch({ identifier: 1, target: source, clientX: x, clientY: y });
    const touches = { changedTouches: [finger], bubbles: true, cancelable: true, view: window };
    source.dispatchEvent(new TouchEvent(type, touches));
  };
  touch('touchstart', 5, 5);
  touch('touchmove', 50, 50);
  touch('touchmove', 145, 120);
  expect(label()?.style.left).toBe('105px'); // a box of 100 around the finger, and 10 to the right
  touch('touchend', 145, 120);
  expect(drop).toHaveBeenCalledOnce();
  page.bTouchEvt = false;
});

test('a source made while its page handles a press serves that press', () => {
  const source = box('source', 0, 0, 20);
  box('target', 100, 100, 50);
  const dropped: string[] = [];
  new DropEvent('target', [(_event, _arguments, value) => dropped.push(value), null]);
  let ticked = 'first';
  document.body.addEventListener('mousedown', () => new DragEvent('source', ticked));

  drag(source, [5, 5], [120, 120]);
  ticked = 'second';
  drag(source, [5, 5], [120, 120]);
  expect(dropped).toEqual(['first', 'second']);
});

test('the zone that takes a drop is the one that shows there', () => {
  const source = box('source', 300, 300, 20);
  new DragEvent('source', 'value');
  const taken: string[] = [];
  const zone = (id: string) => new DropEvent(id, [() => taken.push(id), null]);

  box('under', 0, 0, 100);
  box('over', 50, 0, 100);
  zone('under');
  zone('over');
  zone('under'); // painted again: keeps its place
  box('hidden', 0, 0, 200).style.visibility = 'hidden';
  zone('hidden');
  const scrolled = box('scrolled', 0, 200, 50);
  scrolled.style.overflow = 'hidden';
  box('column1', 0, 0, 50, scrolled);
  box('column2', 50, 0, 50, scrolled);
  zone('column1');
  zone('column2');
  scrolled.scrollLeft = 50;
  box('covered', 200, 0, 100);
  zone('covered');
  frame(200, 0);

  const drops: [x: number, y: number, zone: string | undefined][] = [
    [75, 50, 'over'],
    [25, 50, 'under'],
    [0, 50, undefined], // on the edge itself
    [25, 225, 'column2'],
    [75, 225, undefined], // where column 2 would be, had nobody scrolled
    [250, 50, undefined], // over a frame
  ];
  for (const [x, y, expected] of drops) {
    drag(source, [305, 305], [x, y]);
    expect({ x, y, zone: taken.pop() }).toEqual({ x, y, zone: expected });
  }
});

test('a finger that rests on something drags it, one that moves at once scrolls', () => {
  vi.useFakeTimers();
  const source = box('source', 0, 0, 20);
  box('target', 100, 100, 50);
  takeByRestingFinger(source);
  const drop = vi.fn();
  new DragEvent('source', 'value');
  new DropEvent('target', [drop, null]);
  /** Whether the page left the movement to the browser. */
  const touch = (type: string, x: number, y: number) => {
    const finger = new Touch({ identifier: 1, target: source, clientX: x, clientY: y });
    const init = { touches: [finger], changedTouches: [finger], bubbles: true, cancelable: true, view: window };
    return source.dispatchEvent(new TouchEvent(type, init));
  };
  const swipe = (rest: number) => {
    touch('touchstart', 5, 5);
    vi.advanceTimersByTime(rest);
    const isLeft = touch('touchmove', 50, 50);
    touch('touchmove', 120, 120);
    vi.advanceTimersByTime(1000);
    touch('touchend', 120, 120);
    return isLeft;
  };
  expect([swipe(100), drop.mock.calls.length]).toEqual([true, 0]);
  expect([swipe(500), drop.mock.calls.length]).toEqual([false, 1]);
  vi.useRealTimers();
});
