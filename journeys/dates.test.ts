import type { Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { closeBy, desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
let press: (element: Locator) => Promise<void>;
afterEach(() => journey.close());

async function open(screen: typeof phone): Promise<void> {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_14.php', screen);
  press = (element) => (screen.hasTouch ? element.tap() : element.click());
}

/** The dashboard shows the sum of this month, however the language writes it. */
async function expectAmount(date: string): Promise<void> {
  const [row] = ask({ dimensions: [], filter: '', periods: [periodAt(MONTHLY, date)] });
  const shown = async () => (await journey.page.locator('#CELL1').innerText()).replace(/\D/g, '');
  await expect.poll(shown).toBe(String(row?.totals.amount));
}

/** How high it is on the screen. A finger needs 44 pixels. */
async function heightOf(element: Locator): Promise<number> {
  const { height } = (await element.boundingBox()) ?? { height: 0 };
  return Math.round(height * Number(await journey.page.evaluate('visualViewport.scale')));
}

async function expectToFitScreen(): Promise<void> {
  const isWide = await journey.page.evaluate('document.documentElement.scrollWidth > innerWidth');
  expect(isWide, 'there is something to scroll to').toBe(false);
}

test.each([
  ['phone', phone],
  ['turned-phone', { ...phone, viewport: { width: 740, height: 360 } }],
])('the list of a filter has room for a finger, and its buttons are in sight (%s)', async (name, screen) => {
  await open(screen);
  const { page } = journey;
  await press(page.frameLocator('#DIM2').locator('#mybutton'));
  expect(await heightOf(page.locator('#InputDiv2 label').nth(1))).toBe(44);
  const done = page.locator('#DIMOk2');
  expect(await heightOf(done)).toBe(44);
  const isInSight = (button: Element) => button.getBoundingClientRect().bottom <= innerHeight;
  expect(await done.evaluate(isInSight)).toBe(true);
  await expectToFitScreen();
  await journey.screenshot(`filter-${name}`);
});

test('a list that was open before fits a phone that has been turned since', async () => {
  await open(phone);
  const { page } = journey;
  const button = page.frameLocator('#DIM2').locator('#mybutton');
  await press(button);
  await press(page.locator('#DIMCa2'));
  await page.setViewportSize({ width: 740, height: 300 });
  await press(button);
  const isInSight = (element: Element) => element.getBoundingClientRect().bottom <= innerHeight;
  expect(await page.locator('#DIMOk2').evaluate(isInSight)).toBe(true);
});

test('the tap that closes a list, a menu or the calendar presses nothing else', async () => {
  await open(phone);
  const { page } = journey;
  const earlier = async () => {
    const { x = 0, y = 0, width = 0, height = 0 } = (await page.locator('#DFI_1_LB').boundingBox()) ?? {};
    await page.touchscreen.tap(x + width / 2, y + height / 2);
  };
  const month = page.locator('#DFI_1_LBL');
  const list = page.locator('#DataDiv2');
  const calendar = page.locator('#calendarDiv1');
  const entry = page.getByRole('menuitem', { name: 'Calendar', exact: true });

  await press(page.frameLocator('#DIM2').locator('#mybutton'));
  await list.waitFor();
  await earlier();
  await list.waitFor({ state: 'hidden' });
  await press(month);
  await entry.waitFor();
  await earlier();
  await entry.waitFor({ state: 'hidden' });
  await press(month);
  await press(entry);
  await calendar.waitFor();
  await earlier();
  await calendar.waitFor({ state: 'hidden' });
  await earlier();
  await expectAmount('2024-02-01');
});

test.each([
  ['Calendar', 'Sun Mon Tue Wed Thu Fri Sat', { ...desktop, locale: 'en' }],
  ['Calendario', 'Lun Mar Mie Jue Vie Sab Dom', { ...phone, locale: 'es' }],
])('the %s leads to another month', async (entry, weekdays, screen) => {
  await open(screen);
  const { page } = journey;
  await press(page.locator('#DFI_1_LBL'));
  await press(page.getByRole('menuitem', { name: entry, exact: true }));
  const calendar = page.locator('#calendarDiv1');
  expect((await calendar.locator('tr').nth(1).innerText()).split(/\s+/).join(' ')).toBe(weekdays);
  await press(calendar.getByAltText('<', { exact: true }));
  await journey.screenshot(entry);
  const day = calendar.getByRole('button', { name: '14' });
  if ('hasTouch' in screen) expect(await heightOf(day)).toBe(44);
  await expectToFitScreen();
  await press(day);
  await expectAmount('2024-02-01');
  expect(journey.errors).toEqual([]);
});

test('the last day of a range becomes the current period, the first one a day', async () => {
  await open(desktop);
  const { page } = journey;
  const opened = () => page.context().waitForEvent('page');
  const given = `['Range', '20240301', 'Actual, 2', 'dd/mm/yyyy', window, ML[69], ML[70], ML[71], ML[72], ML[73]]`;
  const answer = page.evaluate(
    `new Promise((answered) => openWindowDialog('../../rangedates.htm', ${given}, null, 555, 275, answered))`,
  );
  const range = await opened();
  await range.locator('#Date2').click();
  const [prompt] = await Promise.all([
    range.context().waitForEvent('page'),
    range.getByRole('menuitemcheckbox', { name: 'Current', exact: true }).click(),
  ]);
  await prompt.getByLabel('Value').fill('5');
  await closeBy(prompt, prompt.getByRole('button', { name: 'Ok' }));
  await expect.poll(() => range.locator('#Date2').inputValue()).toBe('Current 5');
  await range.locator('#Date1').click();
  await range.getByRole('menuitemcheckbox', { name: 'Calendar' }).click();
  await range.getByRole('button', { name: '20' }).click();
  await closeBy(range, range.getByRole('button', { name: 'Ok' }));
  expect(await answer).toEqual(['20240320', 'Actual, 5']);
});
