import { expect, test, vi } from 'vitest';
import { publish } from '../../../page';
import * as modalBox from './modalBox';

publish(modalBox);
const { jovrelModalWindow } = window as unknown as typeof modalBox; // as the server's pages have it

function newBox(): HTMLElement {
  const element = document.createElement('div');
  element.id = 'box';
  element.style.cssText = 'display:none;width:100px;height:50px';
  document.body.append(element);
  return element;
}

test('a box moves into the window that shows it, centred, and leaves nothing behind', async () => {
  const frame = document.createElement('iframe');
  frame.style.cssText = 'width:300px;height:250px;border:0';
  document.body.append(frame);
  const oParent = frame.contentWindow;
  if (!oParent) throw new Error('The frame has no page.');
  const { document: outer } = oParent;
  outer.body.style.cssText = 'margin:0';
  const callBackFn = vi.fn();
  const clicked = vi.fn();
  const element = newBox();
  element.addEventListener('click', clicked);

  jovrelModalWindow(element, { oParent, callBackFn });
  const shown = jovrelModalWindow.finalElemToShow;
  expect(shown?.ownerDocument).toBe(outer);
  expect(document.getElementById('box')).toBeNull();
  const holder = shown?.parentElement;
  holder?.style.setProperty('position', 'fixed'); // as the style sheet says
  jovrelModalWindow.showModal();
  expect(shown?.getBoundingClientRect()).toMatchObject({ x: 100, y: 100 });
  frame.style.width = '400px';
  await vi.waitFor(() => expect(shown?.getBoundingClientRect().x).toBe(150));

  shown?.click();
  expect(clicked).toHaveBeenCalledOnce();
  shown?.launchingElem?.close();
  expect(callBackFn).toHaveBeenCalledOnce();
  expect(outer.body.childElementCount).toBe(0);
});

test('a click beside the box closes it only where the caller allows that; it can be shown again', () => {
  const callBackFn = vi.fn();
  for (const completeModal of [true, false]) {
    const element = newBox();
    jovrelModalWindow(element, { completeModal, callBackFn });
    jovrelModalWindow.showModal();
    const cover = element.parentElement?.previousElementSibling as HTMLElement;
    cover.click();
    expect(cover.style.display).toBe(completeModal ? 'block' : 'none');
    jovrelModalWindow.showModal();
    expect(cover.style.display).toBe('block');
    jovrelModalWindow.close();
    expect(cover.isConnected).toBe(false);
  }
  expect(callBackFn).toHaveBeenCalledTimes(3);
});
