/*
 * Tests which dragged values the bar accepts, what a drop posts, and how the arrows scroll. Each
 * test starts from a fresh bar with one button, SEE_2, and stubs on the page around; OnLoad then
 * derives the bar's state from them. Form submissions are recorded as the joined values of the
 * three fields.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { english } from '../../common/texts/english';
import { frames } from '../toolbar/pagesAround';
import { DragEvent, hDD_EAS_TB } from './drops';
import { MoveTB } from './rows';
import { OnLoad } from './starting';

/** The test stands in a frame itself, so the page around it is the page of frames. */
const around = frames as unknown as Window & Record<string, unknown>;
let posts: string[];

beforeEach(() => {
  posts = [];
  Object.assign(around, { DragEvent: vi.fn(), setPos_newTB: vi.fn(), sLogginFrom: 'appDashboards', bAsReport: 0 });
  Object.assign(page, { ML: english, Cube: 3, aDKeys: [], NextSepID: 7, bMove: false, sMoveDate: '', stopMoveTB: 0 });
  document.body.innerHTML = `
    <div id="EASToolbar" style="height: 50px; overflow: hidden"><div id="SEE_2" style="height: 104px"></div></div>
    <img id="imgDownEAS">
    <form id="UpdateEasToolBar">
      <input id="value_dd" name="v"><input id="date_entered" name="d"><input id="insert_delete" name="i">
    </form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(Array.from(new FormData(this).values()).join(' '));
  });
  // OnLoad has to follow the setup: it reads sLogginFrom for the step of 28 and Cube 3 for
  // bFromEAS, which decides whose title shows the hint.
  OnLoad();
});
afterEach(() => {
  // A value left here would outrank any dragObject in the next test.
  page.GlobalDrag.dragValue = null;
  vi.restoreAllMocks();
});

/** Moves something over the bar; whether it can be dropped there. */
function accepts(value: string): boolean {
  page.GlobalDrag.dragValue = value;
  const over = new Event('dragover', { cancelable: true });
  // The handler reads window.event, which is set only while a listener runs, so it is called from
  // within a real dispatch. The event must be cancelable, or defaultPrevented would stay false.
  document.body.addEventListener('dragover', () => hDD_EAS_TB(0), { once: true });
  document.body.dispatchEvent(over);
  return over.defaultPrevented;
}

test.each([
  ['SEE,3', true],
  ['SEE,2', false], // it is there already
  ['VIS,4', true],
  ['VIS,6,1', false],
  ['IND,11', false],
  ['DimF_3', false],
  ['http://elsewhere', false],
  ['', false],
])('%s becomes a button: %s', (value, isTaken) => {
  expect(accepts(value)).toBe(isTaken);
  if (isTaken) expect(around.document.title).toBe(english[390]);
});

test('what is dropped becomes a button, and a button that is dropped moves', () => {
  // Only the first two are posted, the separator with NextSepID 7 added. The others are a link
  // mark, a button that is there already and a refused kind.
  for (const value of ['SEE,3', 'SPTR,', '#', 'SEE,2', 'IND,3,11']) {
    page.GlobalDrag.dragValue = value;
    hDD_EAS_TB(1);
  }
  // This sets bMove, so SEE,2 is now welcome although its button exists, and the drop posts
  // "update" instead of "insert".
  DragEvent('SEE_2', 'SEE,2');
  expect(around.DragEvent).toHaveBeenCalledExactlyOnceWith('SEE_2', 'SEE,2');
  expect(accepts('SEE,2')).toBe(true);
  hDD_EAS_TB(1);
  expect(posts).toEqual(['SEE,3  insert', 'SPTR,7  insert', 'SEE,2  update']);
});

test('at the top, the upper arrow brings the toolbar back', async () => {
  const frame = around.document.createElement('iframe');
  frame.id = 'frametoolbar';
  frame.style.cssText = 'border: 0; height: 0';
  around.document.body.append(frame);
  // The rows stand at 0, so going up grows the frame: 28 at first, then 56 cut to the limit of 50.
  MoveTB(-1);
  await expect.poll(() => frame.style.height).toBe('50px');
  MoveTB(1);
  // Rows of 104 pixels in a bar of 50 leave 54 to scroll, so the second step of 28 stops there and
  // the lower arrow hides.
  await expect.poll(() => document.getElementById('EASToolbar')?.scrollTop).toBe(54);
  await expect.poll(() => document.getElementById('imgDownEAS')?.style.visibility).toBe('hidden');
  frame.remove();
});
