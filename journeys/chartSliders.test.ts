/*
 * Sliders are moved by mouse, keyboard and finger, and table rows are clicked; `shown` then reads
 * from the page which categories a chart has left. `open` comes first in each test and waits for
 * 12 and 7 categories, so that a later, smaller number is the effect of a step and not of a chart
 * still loading. After each test, script errors of the page make it fail.
 */
import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

const open = async (screen = desktop) => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_54.php', screen);
  await expect.poll(() => shown('DTD101_CHART')).toHaveLength(12);
  await expect.poll(() => shown('DTD1_CHART')).toHaveLength(7);
};

/** The names of the categories that a chart shows. */
const shown = (chart: string) =>
  journey.page.evaluate(
    `(({ spec, min, max } = {}) => spec?.categories.slice(min, max + 1))(aChartsHC.${chart}?.xAxis)`,
  );

/**
 * Goes 8 pixels in from the thumb's top left corner. A thumb that is not visible has no box, which
 * gives 8, 8.
 */
const middleOf = async (thumb: string) => {
  const { x = 0, y = 0 } = (await journey.page.locator(thumb).boundingBox()) ?? {};
  return { x: x + 8, y: y + 8 };
};

test('the thumbs below a chart choose its months, by mouse and keyboard', async () => {
  await open();
  const { mouse, keyboard } = journey.page;
  const start = await middleOf('#img_select_iniTD101');
  const end = await middleOf('#img_select_finTD101');
  await mouse.move(start.x, start.y);
  await mouse.down();
  // Twelve months are 11 steps apart; 0.55 of that is about 6, so the thumb lands on the seventh
  // month, Oct 2023, and 6 months remain. The pointer ends 30 pixels lower, off the thumb, and the
  // drag has to go on regardless.
  await mouse.move(start.x + 0.55 * (end.x - start.x), end.y + 30, { steps: 5 });
  // Read before the button is released, as the title belongs to the drag.
  expect(await journey.page.locator('#idSliderTitle').innerText()).toBe('Oct 2023');
  await journey.screenshot('chart-slider');
  await mouse.up();
  await expect.poll(() => shown('DTD101_CHART')).toHaveLength(6);

  await journey.page.locator('#img_select_finTD101').focus();
  await keyboard.press('ArrowLeft');
  await expect.poll(() => shown('DTD101_CHART')).toHaveLength(5);
  await keyboard.press('ArrowLeft'); // the thumb is still in hand
  await expect.poll(() => shown('DTD101_CHART')).toHaveLength(4);
});

test('a finger moves along the rows of a chart', async () => {
  await open(phone);
  const { x, y } = await middleOf('#img_select_iniTD1');
  // Playwright's touchscreen can only tap, so the drag goes through Chromium's DevTools protocol.
  const fingers = await journey.page.context().newCDPSession(journey.page);
  // `touchEnd` is sent without places, since the protocol wants an empty list once the finger is
  // lifted.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: { x: number; y: number }[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints: places });
  await touch('touchStart', { x, y: y + 14 }); // a little beside the thumb
  // 500 pixels are more than the phone's width of 390, so the finger goes past the end of the
  // slider. The last rows have to stay and the first to go.
  await touch('touchMove', { x: x + 500, y });
  await touch('touchEnd');
  await expect.poll(() => shown('DTD1_CHART')).toContain('Valencia');
  expect(await shown('DTD1_CHART')).not.toContain('Andalucía');
  await journey.screenshot('chart-slider-phone');
});

test('a chart shows the row of its table that was clicked, and with the total all rows again', async () => {
  await open();
  const rows = journey.page.locator('#BTTD2 tr');
  await rows.getByText('Hotels').click();
  await expect.poll(() => shown('DTD2_CHART')).toEqual(['Hotels']);
  await rows.getByText('Total').click();
  await journey.screenshot('chart-total');
  // Six categories after the single one show that the total has lifted the choice.
  await expect.poll(() => shown('DTD2_CHART')).toHaveLength(6);
});
