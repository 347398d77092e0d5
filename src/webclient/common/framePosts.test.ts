import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { postIntoFrame } from './framePosts';
import { hiddenFrame } from './hiddenFrames';

const sent: string[] = [];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  document.body.innerHTML = '<form id="ScenForm"><input name="period" value="0"></form>';
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    sent.push(`${this.getAttribute('action')} ${new URLSearchParams(new FormData(this) as never)}`);
  });
});
afterEach(() => {
  sent.length = 0;
  vi.restoreAllMocks();
  vi.useRealTimers();
});

function post(frameName: string, period: string): void {
  const form = document.forms[0] as HTMLFormElement;
  (form.elements[0] as HTMLInputElement).value = period;
  postIntoFrame(form, frameName, `${period}.php`);
}

function answer(frame: HTMLIFrameElement): Promise<Event> {
  const loaded = new Promise<Event>((resolve) => frame.addEventListener('load', resolve, { once: true }));
  frame.srcdoc = '<p>A reply';
  return loaded;
}

test('each post waits for the reply to the one before, and keeps the values of its moment', async () => {
  const frame = hiddenFrame('updates');
  for (const period of ['1', '2', '3']) post('updates', period);
  post('otherFrame', '9');
  expect(sent).toEqual(['1.php period=1', '9.php period=9']);
  frame.dispatchEvent(new Event('load')); // the empty page of a new frame
  expect(sent).toHaveLength(2);
  await answer(frame);
  expect(sent.slice(2)).toEqual(['2.php period=2']);
  vi.advanceTimersByTime(30_000); // a file to save
  expect(sent.slice(3)).toEqual(['3.php period=3']);
  await answer(frame);
  post('updates', '4');
  expect(sent.slice(4)).toEqual(['4.php period=4']);
});
