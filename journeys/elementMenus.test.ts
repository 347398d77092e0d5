/*
 * Works on one report in edit mode and checks that its elements can be reached without a mouse.
 * Both tests use the browser and server started once in beforeAll; the keyboard test changes the
 * shared page, while the touch test opens a phone page of its own.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Journey, openPage, phone, startJourney } from './browser';

const REPORT = '/openfav.php?bRep=1&key=31&bEditMode=1';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney(REPORT);
});
afterAll(() => journey.close());

test('By keyboard people reach an element of a report, choose from its menu and move it on', async () => {
  const { page, errors, screenshot } = journey;
  const amount = page.frameLocator('#framebody').locator('#body').getByText('Amount', { exact: true });
  await amount.focus();
  const place = () => amount.evaluate((element: HTMLElement) => element.offsetLeft);
  const before = await place();
  // Going on and back again must return to the same element, whose menu Enter then opens.
  for (const key of ['Tab', 'Shift+Tab', 'Enter']) await page.keyboard.press(key);
  // Each letter moves to an entry that starts with it and Enter chooses it, down through the
  // submenus to bold.
  for (const entry of ['p', 'f', 's', 'b']) for (const key of [entry, 'Enter']) await page.keyboard.press(key);
  await expect.poll(() => amount.evaluate(({ style }) => style.fontWeight)).toBe('bold');
  await page.keyboard.press('ArrowRight');
  // One press of the arrow moves the element by exactly one pixel.
  expect(await place()).toBe(before + 1);
  await page.keyboard.press('ContextMenu');
  await screenshot('report-element-menu');
  expect(errors).toEqual([]);
});

test('A finger that rests on an element opens its menu', async () => {
  const page = await openPage(journey.browser, phone);
  await page.goto(journey.server.address + REPORT);
  const report = page.frameLocator('#framebody');
  const { x = 0, y = 0 } = (await report.locator('#body').getByText('Region').boundingBox()) ?? {};
  const fingers = await page.context().newCDPSession(page);
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 10, y: y + 5 }] });
  const properties = report.getByRole('menuitem', { name: 'Properties' });
  // The finger is lifted only after the menu is there, so resting alone has to open it.
  await properties.waitFor();
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await properties.tap();
  await report.getByRole('menuitem', { name: 'Font' }).waitFor();
  await page.context().close();
});
