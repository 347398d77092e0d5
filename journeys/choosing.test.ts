import type { Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { memberTerm, region } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
let press: (element: Locator) => Promise<void>;
afterEach(() => journey.close());

async function open(stage: number, screen: typeof phone): Promise<void> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${stage}.php`, screen);
  press = (element) => (screen.hasTouch ? element.tap() : element.click());
}

/** The dashboard shows the sum of this month and filter, however the language writes it. */
async function expectAmount(date: string, filter: string): Promise<void> {
  const [row] = ask({ dimensions: [], filter, periods: [periodAt(MONTHLY, date)] });
  const shown = async () => (await journey.page.locator('#CELL1').innerText()).replace(/\D/g, '');
  await expect.poll(shown, { timeout: 10_000 }).toBe(String(row?.totals.amount));
}

/** How high it is on the screen. A finger needs 44 pixels. */
async function heightOf(element: Locator): Promise<number> {
  const { height } = (await element.boundingBox()) ?? { height: 0 };
  return Math.round(height * Number(await journey.page.evaluate('visualViewport.scale')));
}

test.each([
  ['with its data', 14, desktop],
  ['from the server', 13, desktop],
  ['on a phone', 14, phone],
] as const)('a person searches a filter and ticks what is found: %s', async (name, stage, screen) => {
  await open(stage, screen);
  const { page } = journey;
  const control = page.frameLocator('#DIM1');
  const members = page.locator('#InputDiv1 label');
  await press(control.locator('#myfilter'));
  await page.locator('#LikeInputDiv1').fill('CASTILLA');
  await page.keyboard.press('Enter');
  const found = ['All - Region', 'Castilla y León', 'Castilla-La Mancha'];
  await expect.poll(() => members.allInnerTexts()).toEqual(found);
  await press(members.nth(1));
  await press(members.nth(2));
  if (screen === phone) expect(await heightOf(members.nth(2))).toBe(44);
  await press(page.locator('#DIMOk1'));
  await expectAmount('2024-03-01', [7, 8].map((key) => memberTerm(region, key)).join(' OR '));

  await press(control.locator('#mybutton'));
  await expect.poll(() => members.count()).toBe(region.members.length + 1);
  expect(await page.locator('#InputDiv1 :checked').count()).toBe(2);
  await journey.screenshot(`filter ${name}`);
  expect(journey.errors).toEqual([]);
});

test.each([
  ['Calendar', 'Sun Mon Tue Wed Thu Fri Sat', { ...desktop, locale: 'en' }],
  ['Calendario', 'Lun Mar Mie Jue Vie Sab Dom', { ...phone, locale: 'es' }],
])('the %s leads to another month', async (entry, weekdays, screen) => {
  await open(14, screen);
  const { page } = journey;
  await press(page.locator('#DFI_1_LBL'));
  await press(page.getByRole('cell', { name: entry, exact: true }));
  const calendar = page.locator('#calendarDiv1');
  expect((await calendar.locator('tr').nth(1).innerText()).split(/\s+/).join(' ')).toBe(weekdays);
  await press(calendar.getByAltText('<', { exact: true }));
  await journey.screenshot(entry);
  const day = calendar.getByRole('button', { name: '14' });
  if ('hasTouch' in screen) expect(await heightOf(day)).toBe(44);
  await press(day);
  await expectAmount('2024-02-01', '');
  expect(await page.evaluate('document.documentElement.scrollWidth <= innerWidth'), 'nothing to scroll to').toBe(true);
  expect(journey.errors).toEqual([]);
});

test('the last day of a range becomes the current period, the first one a day', async () => {
  await open(14, desktop);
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
    range.getByRole('cell', { name: 'Current', exact: true }).click(),
  ]);
  await prompt.getByLabel('Value').fill('5');
  await prompt.getByRole('button', { name: 'Ok' }).click();
  await expect.poll(() => range.locator('#Date2').inputValue()).toBe('Current 5');
  await range.locator('#Date1').click();
  await range.getByRole('cell', { name: 'Calendar' }).click();
  await range.getByRole('button', { name: '20' }).click();
  await range.getByRole('button', { name: 'Ok' }).click();
  expect(await answer).toEqual(['20240320', 'Actual, 5']);
});
