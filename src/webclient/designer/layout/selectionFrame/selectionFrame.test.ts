/*
 * Frames elements on a bare 800 by 600 stage and checks the boxes, stacking levels, cursors and
 * copies that result. Each test starts with the stage and globals that beforeEach renews, places
 * its elements with component() and builds a MovingObject, whose constructor already lays the
 * frame. Sizes are measured after layout, so this needs an environment that really lays elements
 * out.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { MovingObject } from './movingObject';

let stage: HTMLElement;

/**
 * The given style comes last, so it overrides the default box and can add a level or a border.
 */
function component(id: string, style = ''): HTMLElement {
  const element = document.createElement('div');
  element.id = id;
  element.style.cssText = `position:absolute;left:100px;top:50px;width:20px;height:10px;${style}`;
  stage.append(element);
  return element;
}

beforeEach(() => {
  stage = document.createElement('div');
  stage.style.cssText = 'position:absolute;left:0;top:0;width:800px;height:600px';
  document.body.replaceChildren(stage);
  const Stage = ['800x600', 0, '-1', 6, 0, 0, ''];
  Object.assign(window, {
    sWhatSource: 'webdesigner',
    aMovingObject: {},
    aCompsInfo: { INFO: { Stage }, BLOCKED: {} },
  });
});

test('the frame stands out around its element, with handles on corners and edges', () => {
  const { divBack } = new MovingObject(component('115_1'));
  // With a border width of 7 the frame starts at 100 - 7 and 50 - 7, and measures 20 + 14 by 10 +
  // 14.
  expect([divBack?.offsetLeft, divBack?.offsetTop, divBack?.offsetWidth, divBack?.offsetHeight]).toEqual([
    93, 43, 34, 24,
  ]);
  const places = Array.from(divBack?.children ?? [], (handle) => {
    const { id, offsetLeft, offsetTop, offsetWidth, style } = handle as HTMLElement;
    return [id, offsetLeft, offsetTop, offsetWidth, style.cursor].join(' ');
  });
  // Across the width of 34 the middle is 13 and the end 27; down the height of 24 they are
  // trunc(12 - 3.5) = 8 and 17.
  expect(places).toEqual([
    'ul 0 0 7 nw-resize',
    'um 13 0 7 n-resize',
    'ur 27 0 7 ne-resize',
    'ml 0 8 7 e-resize',
    'mr 27 8 7 w-resize',
    'll 0 17 7 sw-resize',
    'lm 13 17 7 s-resize',
    'lr 27 17 7 se-resize',
  ]);
});

test('a selected component comes before all others; what lies behind them stays there', () => {
  const chart = component('170_1', 'z-index:3');
  const text = component('10_1');
  const panel = component('331_1', 'z-index:0');
  const frame = new MovingObject(text);
  const levels = [chart, text, panel].map(({ style }) => style.zIndex);
  // The chart's 3 is the highest level: the frame takes it, the text gets 4 and the menu 5.
  expect([...levels, frame.divBack?.style.zIndex, page.jovrelMenuZIndex]).toEqual(['3', '4', '0', '3', 5]);
  frame.releaseMovingObject();

  const ofPanel = new MovingObject(panel);
  // For a panel a level of 0 counts as 1, so its frame gets 1 and the panel 2. Release takes one
  // off again, which leaves 1.
  expect([panel.style.zIndex, ofPanel.divBack?.style.zIndex]).toEqual(['2', '1']);
  ofPanel.releaseMovingObject();
  expect(panel.style.zIndex).toBe('1');
});

test('a released element is as it was, and the page has no main selection', () => {
  const element = component('115_1', 'cursor:pointer');
  const frame = new MovingObject(element);
  // The constructor doesn't enter the frame here, so without this line the null expected at the
  // end would prove nothing.
  page.oMovingObject = frame;
  stage.append(frame.getTempMovingDiv(element));
  expect([element.style.cursor, stage.getAttribute('unselectable'), stage.childElementCount]).toEqual([
    'move',
    'on',
    3,
  ]);
  frame.releaseMovingObject();
  // Gives the frame its container again, so the second release also goes through the attribute and
  // the copies.
  frame.setParentRelease();
  frame.releaseMovingObject(); // once more does no harm
  expect([element.style.cursor, stage.getAttribute('unselectable'), stage.childElementCount]).toEqual([
    'pointer',
    null,
    1,
  ]);
  expect([page.oMovingObject, page.oDivOrigValid, frame.divOrig]).toEqual([null, null, null]);
});

test('a locked component shows its frame, but nothing to take it by', () => {
  // Has to come before the constructor, which asks about the lock while it makes the handles.
  Object.assign(window, { aCompsInfo: { BLOCKED: { '115_1': 1 } } });
  expect(new MovingObject(component('115_1')).divBack?.divUL.style.cursor).toBe('');
});

test('the copy that moves is as large as its element, and its border stands out from the dashboard', () => {
  const element = component('115_1', 'border:1px solid;width:198px;height:98px');
  const { INFO } = (window as unknown as { aCompsInfo: { INFO: { Stage: unknown[] } } }).aCompsInfo;
  const frame = new MovingObject(element);
  const borderOver = (colour: string, picture = '') => {
    // Changes the very array that the page holds, so one frame can make copies for several
    // backgrounds.
    Object.assign(INFO.Stage, { 2: colour, 6: picture });
    const copy = frame.getTempMovingDiv();
    stage.append(copy);
    expect([copy.offsetWidth, copy.clientWidth, copy.offsetHeight]).toEqual([200, 198, 100]);
    copy.remove();
    return copy.style.borderTopColor;
  };
  const black = 'rgb(0, 0, 0)';
  const white = 'rgb(255, 255, 255)';
  // The last two share the colour 000000, but the picture with FFFFFF in its name turns the border
  // black again: it outweighs the colour.
  expect([borderOver('-1'), borderOver('000000'), borderOver('000000', 'bg_sample_FFFFFF.png')]).toEqual([
    black,
    white,
    black,
  ]);
});

test('the copy shows its texts as they are, and of a long table the rows in view', async () => {
  const element = component('155_1', 'font-size:20px');
  const rows = ['', 'inView', ''].map((shown, row) => `<tr class="${shown}"><td>${row}</td></tr>`).join('');
  element.innerHTML = `<iframe name="list" srcdoc="Region&lt;script>&lt;/script>"></iframe><div>Sales</div><div><table class="longTable"><thead><tr><th>head</th></tr></thead><tbody>${rows}</tbody></table></div>`;
  // The frame's document loads asynchronously; a copy made earlier could miss its text.
  await new Promise((loaded) => element.querySelector('iframe')?.addEventListener('load', loaded));
  const copy = new MovingObject(element).getTempMovingDiv();
  stage.append(copy);
  // Only row 1 has the class inView, so rows 0 and 2 are left out, while the table's head stays.
  expect(copy.textContent).toBe('Saleshead1');
  expect(getComputedStyle(copy.children[1] as Element).fontSize).toBe('20px');
  const frame = copy.querySelector('iframe');
  expect([frame?.name, frame?.srcdoc]).toEqual(['', expect.stringMatching(/Region<\/body>/)]); // its script doesn't run again
});
