/*
 * Checks full-screen views, the pinch gesture and the colour of slide show bullets in a laid-out
 * page. The setup lets the parent window play the phone app, with a device element, toolbar
 * functions and a switchable connection, and then scales the dashboard to that device. Tests open
 * views through the same calls as the dashboard and read the result from the document and the root
 * element's style. The parent window, the root element and the variables below outlive a test, so
 * the teardown has to undo what was set there.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { FT_ANF, FT_CHART } from '../../common/components/componentTypes';
import { parentPage } from '../../common/windows/parentPage';
import { fitStageToDeviceScreen } from '../fitting/fitting';
import { ZoomTouch } from './pinch';
import { addSwiperBulletsCustomStyle } from './slideShowBullets';
import { deleteFullScreenContainers, viewComponentInFullScreen } from './view';
import { addFullScreenDiv } from './waysIn';

/** The page around the tests stands for the phone app's own page. */
const app = parentPage() as Window & Record<string, unknown>;
const root = document.documentElement;
let shownId = '';
let isOnline = true;

beforeEach(() => {
  app.document.body.insertAdjacentHTML(
    'beforeend',
    '<div id="xylarf"><div style="width: 480px; height: 700px"></div></div>',
  );
  // The function is looked up at the moment of the call, under the id that the toolbar was last
  // given.
  const close = () => (app.close_fs_functions as Record<string, () => void>)[shownId]?.();
  Object.assign(app, {
    showCloseFSToolbar: (id: string) => {
      shownId = id;
    },
    closeCurrentFS: close,
    checkServerConnection: () => ({ is_online: isOnline }),
  });
  page.sLogginFrom = 'appDashboards';
  // The 900px margin, the clipping and the inline handlers are there so that the copy can be seen
  // to lose them.
  document.body.innerHTML = `<div id="stage_size" style="left: 960px; top: 640px"></div>
    <div id="DTD1" style="position: absolute; left: 50px; margin: 900px 0 0">
      <div id="DivScrollHTD1" style="clip-path: inset(0 0 0 40px)"><table id="VQTD1">
      <tr data-onmouseover="SetSelectedRow(this)"><td onclick="alert()">North</td></tr></table></div></div>
    <div id="DTD1_CHART"></div>`;
  // The device is 480px wide and the design 960px, which gives the scale 0.5.
  fitStageToDeviceScreen();
});
afterEach(() => {
  // Views close first, because a cover still registered would keep the next test's scale from
  // reaching the page.
  deleteFullScreenContainers(window);
  app.document.querySelector('#xylarf')?.remove();
  for (const name of ['showCloseFSToolbar', 'closeCurrentFS', 'checkServerConnection', 'close_fs_functions']) {
    Reflect.deleteProperty(app, name);
  }
  page.sLogginFrom = 'XYLAR';
  root.style.cssText = '';
});

const view = () => document.querySelector<HTMLElement>('.fullScreenView');

test('a table in full screen is a copy to look at, as the table is now, at the size of the device', () => {
  expect(root.style.transform).toBe('scale(0.5)');
  viewComponentInFullScreen(FT_ANF, ['TD1']);
  expect([shownId, root.style.transform]).toEqual(['contfs_TD1', '']);
  const cell = view()?.querySelector('td');
  // The suffix keeps the copy's id apart from that of the original, which stays in the document.
  expect([cell?.onclick, cell?.closest('table')?.id]).toEqual([null, 'VQTD1_fs']);
  expect(cell?.closest('div')?.style.clipPath).toBe('');
  expect(view()?.querySelector('[data-onmouseover]')).toBeNull();
  expect(cell?.getBoundingClientRect().top, 'in sight').toBeLessThan(50);

  Object.assign(document.querySelector('td') ?? {}, { textContent: 'South' });
  addFullScreenDiv(FT_ANF, 'TD1');
  expect(view()?.textContent?.trim()).toBe('South');
  deleteFullScreenContainers(window);
  expect([view(), root.style.transform]).toEqual([null, 'scale(0.5)']);
});

test('a chart is drawn for the screen, and again when the device was turned', () => {
  const EASParamsJS = vi.fn();
  Object.assign(window, { EASParamsJS });
  viewComponentInFullScreen(FT_CHART, ['DTD1_CHART']);
  const drawing = ['ShowChart', '', null, { indexDIV: 'graphCont_DTD1_CHART', indexCHART: 'DTD1_CHART' }];
  expect(EASParamsJS.mock.calls).toEqual([drawing]);
  app.document.querySelector('#xylarf > div')?.setAttribute('style', 'width: 720px; height: 400px');
  fitStageToDeviceScreen(true);
  // Fitting with true renews the chart, so the same drawing is asked for a second time.
  expect(EASParamsJS.mock.calls).toEqual([drawing, drawing]);
  // The new scale, 720 / 960 = 0.75, is only stored while something covers the dashboard; closing
  // the view applies it.
  expect(root.style.transform, 'the dashboard waits behind it').toBe('');
  deleteFullScreenContainers(window);
  expect(root.style.transform).toBe('scale(0.75)');
});

test('an analysis opens when it is on the device, if its view is still there; not without a connection', () => {
  // Keeping the callbacks lets the test decide when each address arrives.
  const answers: ((address: string) => void)[] = [];
  const requestEasFile = (_asked: unknown, answer: (address: string) => void) => answers.push(answer);
  const favourite = { key: 5, FILTERS: '', requestEasFile };
  isOnline = false;
  viewComponentInFullScreen('FAVEAS', ['FAVEAS', favourite]);
  expect(view()).toBeNull();
  isOnline = true;
  viewComponentInFullScreen('FAVEAS', ['FAVEAS', favourite]);
  viewComponentInFullScreen('FAVEAS', ['FAVEAS', favourite]);
  // This answer belongs to the view that the second opening replaced, so it must not fill the new
  // one.
  answers[0]?.('about:blank#first');
  expect(view()?.querySelector('iframe')).toBeNull();
  answers[1]?.('about:blank#second');
  expect(view()?.querySelector('iframe')?.src).toBe('about:blank#second');
});

test('where no button could close it, nothing opens', () => {
  Reflect.deleteProperty(app, 'showCloseFSToolbar');
  viewComponentInFullScreen(FT_ANF, ['TD1']);
  expect(view()).toBeNull();
});

// Direction counts from the fifth move on: 90 to 100 is spreading, and the end at 110 exceeds 50.
// The third case spreads too but ends at 45, and the last has only two moves.
test.each([
  { fingers: 'spread', distances: [60, 70, 80, 90, 100, 110], opens: 1 },
  { fingers: 'close', distances: [200, 180, 160, 140, 120, 100], opens: 0 },
  { fingers: 'hardly spread', distances: [20, 25, 30, 35, 40, 45], opens: 0 },
  { fingers: 'tremble', distances: [100, 101], opens: 0 },
])('fingers that $fingers open $opens views, each time', ({ distances, opens }) => {
  vi.useFakeTimers();
  const open = vi.fn();
  const element = document.querySelector('#DTD1');
  // One instance serves both rounds, so the second shows that a new primary finger resets the
  // state. Where the browser has gestureend, init ignores pointer events.
  new ZoomTouch('DTD1', open).init();
  // The first finger stays at 0, so the second one's clientY is the distance between them.
  const send = (type: string, pointerId: number, clientY = 0) =>
    element?.dispatchEvent(new PointerEvent(type, { pointerId, clientY, isPrimary: pointerId === 1 }));
  for (const time of [1, 2]) {
    send('pointerdown', 1);
    send('pointerdown', 2, distances[0]);
    for (const distance of distances) send('pointermove', 2, distance);
    send('pointerup', 2);
    send('pointerup', 1);
    // The callback waits 100 ms after the finger lifts.
    vi.runAllTimers();
    expect(open).toHaveBeenCalledTimes(opens * time);
  }
  expect(document.body.style.touchAction).toBe('');
  vi.useRealTimers();
});

// Light backgrounds call for black bullets; dark ones, other pictures and no background call for
// white.
test.each([
  ['background-image: url(bg_sample_F0F0F0.png)', '#000000'],
  ['background-image: url(bg_sample_1A1A1A.png)', '#FFFFFF'],
  ['background-image: url(sea.png)', '#FFFFFF'],
  ['background-color: #fff', '#000000'],
  ['', '#FFFFFF'],
])('over %s bullets are %s', (style, colour) => {
  document.body.innerHTML = `<div id="backimgstg" style="${style}"></div>`;
  addSwiperBulletsCustomStyle();
  expect(document.body.style.getPropertyValue('--swiper-pagination-bullet-inactive-color')).toBe(colour);
});
