import { afterEach, expect, test } from 'vitest';
import { amount, memberTerm, product, sales, units } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { analysisFrom, desktop, type Journey, phone, startJourney } from './browser';
import { chooseInColumn } from './columnMenu';

const FIELD = `paramDim_${sales.key}_${product.key}`;
const GREEN_TEA = memberTerm(product, 1);
const SCREENS = [
  ['desktop', desktop],
  ['phone', phone],
] as const;

let journey: Journey;
afterEach(() => journey.close());

const stage = (key: number) => `/projects/demo/JOVREL_STAGE_${key}.php`;
const run = (operation: string, ...values: unknown[]) =>
  journey.page.evaluate(`${operation}(${values.map((value) => JSON.stringify(value)).join()})`);
const stepBack = () => journey.page.locator('#DFI_1_LB').click();

/** The values of the dashboard are the sums of the business for this month and filter. */
async function expectValues(date: string, filter: string): Promise<void> {
  const [row] = ask({ dimensions: [], filter, periods: [periodAt(MONTHLY, date)] });
  const expected = [amount, units].map(({ measure }) => row?.totals[measure].toLocaleString('en-US'));
  const values = journey.page.locator('#CELL1, #CELL2');
  const shown = async () => (await values.allTextContents()).map((text) => text.replace(' €', ''));
  await expect.poll(shown).toEqual(expected);
}

test('another month: the whole dashboard loads again', async () => {
  journey = await startJourney(stage(71));
  const { page } = journey;
  await page.getByText('Mar 2024').first().waitFor();
  await Promise.all([page.waitForEvent('load'), stepBack()]);
  await page.getByText('Feb 2024').first().waitFor();
});

test.each(SCREENS)('the overview stays while another month and product fill it (%s)', async (name, screen) => {
  journey = await startJourney(stage(12), screen);
  const { page } = journey;
  await expectValues('2024-03-01', '');
  await journey.screenshot(`values-${name}`);
  await page.evaluate('isSamePage = true');
  await stepBack();
  await expectValues('2024-02-01', '');
  await run('UpdStageSync', FIELD, FIELD, GREEN_TEA);
  await expectValues('2024-02-01', GREEN_TEA);
  const before = ask({ dimensions: [], filter: GREEN_TEA, periods: [periodAt(MONTHLY, '2024-01-01')] })[0]?.totals
    .amount;
  await expect.poll(() => page.locator('#CELL40').textContent()).toBe(`${before?.toLocaleString('en-US')} €`);
  expect(await page.locator('#CELL40_name').textContent()).toBe('Jan 2024');
  expect(await page.evaluate('isSamePage')).toBe(true);
  expect(journey.errors).toEqual([]);
});

test('on a phone, filters and rows are high enough for a finger, and a filter leaves no gap between two tables', async () => {
  journey = await startJourney(stage(12), phone);
  const { page } = journey;
  await page.locator('#BTTD2 tr').first().waitFor();
  const boxOf = (selector: string) =>
    page
      .locator(selector)
      .first()
      .evaluate((part) => part.getBoundingClientRect());
  for (const part of ['#DFI_1', '#DIM1', '#BTTD1 tr']) expect((await boxOf(part)).height).toBeGreaterThanOrEqual(40);
  expect(await page.evaluate('document.documentElement.scrollWidth')).toBe(phone.viewport?.width);

  await page.frameLocator('#DIM1').locator('#mybutton').click();
  await page.locator('#DataDiv1').getByText('Asturias', { exact: true }).click();
  await page.locator('#DIMOk1').click();
  await expect.poll(() => page.locator('#BTTD1 tr').count()).toBe(2); // with the total
  const gap = (await boxOf('#DTD2')).top - (await boxOf('#BTTD1')).bottom;
  expect(gap).toBeGreaterThan(0);
  expect(gap).toBeLessThan(30);
});

test('another month and product: a reply brings the values', async () => {
  journey = await startJourney(stage(14));
  await expectValues('2024-03-01', '');
  await run('SetDataDate', '2022-05-17', 'paramDate_1');
  await expectValues('2022-05-01', '');
  await stepBack();
  await expectValues('2022-04-01', '');
  await run('UpdStageSync', FIELD, FIELD, GREEN_TEA);
  await expectValues('2022-04-01', GREEN_TEA);
  await journey.page.locator('#DFI_1_RB').click();
  await expectValues('2022-05-01', GREEN_TEA);
});

test.each(SCREENS)(
  'another month and product: the page has the values, the server is gone (%s)',
  async (name, screen) => {
    journey = await startJourney(stage(14), screen);
    await expectValues('2024-03-01', '');
    await journey.page.waitForFunction('frames.frameAppCacheDIM1?.oResult && frames.frameAppCacheDIM2?.oResult');
    await journey.server.close();
    await stepBack();
    await stepBack();
    await expectValues('2024-01-01', '');
    const choice = [GREEN_TEA, product.fullName, null, product.key, 'Green tea', true, false, sales.key];
    expect(await run('fillBISyncTo', 'DIM2', ...choice)).toBe(true);
    await expectValues('2024-01-01', GREEN_TEA);
    await journey.screenshot(`refilled-${name}`);
    await journey.page.locator('#DFI_1_RB').click();
    await expectValues('2024-02-01', GREEN_TEA);
  },
);

test('what a changed table shows, and what is opened from it, is of the month that the dashboard names', async () => {
  journey = await startJourney(stage(15));
  const { page } = journey;
  const total = page.locator('#DTD1 tr', { hasText: 'Total' }).last();
  const expectTotal = (date: string) => {
    const [row] = ask({ dimensions: [], filter: '', periods: [periodAt(MONTHLY, date)] });
    return expect.poll(() => total.innerText()).toContain(String(row?.totals.amount.toLocaleString('en-US')));
  };
  await stepBack();
  await expectTotal('2024-02-01');
  await Promise.all([
    page.waitForResponse('**/data.php'),
    chooseInColumn(page, 'Region', 'Change attribute', 'Customer group'),
  ]);
  await page.getByText('Cafés').first().waitFor();
  await stepBack();
  await expectTotal('2024-01-01');
  const [analysis, asked] = await analysisFrom(page, async () => {
    await page.locator('#DTD1 td[data-onclick*="DDCell"]').first().click();
    await page.getByText('Region', { exact: true }).last().click();
  });
  expect(asked.match(/\d{4}-\d\d-\d\d/g)).toEqual(['2024-01-01', '2024-01-01']);
  await analysis.close();
});

test.each([15, 71])('a step to another month keeps what a table was told just before (%s)', async (key) => {
  journey = await startJourney(stage(key));
  const { page } = journey;
  await page.getByText('Asturias').first().waitFor();
  await page.route('**/eassolo.php', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 800));
    await route.continue();
  });
  await chooseInColumn(page, 'Region', 'Change attribute', 'Customer group');
  await stepBack();
  await page.locator('#DFI_1_LBL', { hasText: 'Feb 2024' }).waitFor();
  const [row] = ask({ dimensions: [], filter: '', periods: [periodAt(MONTHLY, '2024-02-01')] });
  const table = page.locator('#DTD1');
  await expect.poll(() => table.innerText()).toContain(String(row?.totals.amount.toLocaleString('en-US')));
  expect(await table.innerText()).toContain('Cafés');
});

/** The server is asked, but answers only after the choice. */
async function chooseBeforeAnswer(ask: () => Promise<unknown>, choose: () => Promise<unknown>): Promise<void> {
  let release = () => {};
  const isChosen = new Promise<void>((resolve) => (release = resolve));
  await journey.page.route(/eassolo|_paramDate_/, async (route) => {
    await isChosen;
    await route.continue();
  });
  await ask();
  await choose();
  release();
}

test('a filter that is chosen before a table has its other dimension holds there, too', async () => {
  journey = await startJourney(stage(15));
  const { page } = journey;
  const table = page.locator('#BTTD1');
  await table.getByText('Cocoa').first().waitFor();
  await chooseBeforeAnswer(
    () => chooseInColumn(page, 'Product', 'Change attribute', 'Customer group'),
    async () => {
      await page.frameLocator('#DIM2').locator('#mybutton').click();
      await page.locator('#DataDiv2').getByText('Online', { exact: true }).click();
      await page.locator('#DIMOk2').click();
    },
  );
  await expect.poll(() => table.getByText('Cocoa').count()).toBe(0);
  await expect.poll(() => table.getByText('Shops').count()).toBe(0);
  expect(await table.getByText('Online').count()).toBeGreaterThan(1);
  expect(journey.errors).toEqual([]);
});

test('a row that is clicked before another table has its other dimension filters that, too', async () => {
  journey = await startJourney(stage(61));
  const { page } = journey;
  const cocoa = page.locator('#BTTD2').getByText('Cocoa');
  await cocoa.waitFor();
  await page.locator('#BTTD1').getByText('Madrid').waitFor();
  await chooseBeforeAnswer(
    () => chooseInColumn(page, 'Region', 'Change attribute', 'Customer group'),
    () => cocoa.click(),
  );
  await page.locator('#BTTD1').getByText('Shops').waitFor();
  const sum = await page.locator('#CELL1').textContent();
  await expect.poll(() => page.locator('#BTTD1 tr').last().textContent()).toBe(`Total${sum}`);
  expect(journey.errors).toEqual([]);
});

test('a table that is sorted before another month is there stays sorted in it', async () => {
  journey = await startJourney(stage(12));
  const { page } = journey;
  const first = page.locator('#BTTD1 tr').first();
  await first.getByText('Madrid').waitFor();
  await chooseBeforeAnswer(stepBack, () => chooseInColumn(page, 'Region', 'Order', 'Descendent'));
  await expectValues('2024-02-01', '');
  await first.getByText('Valencia').waitFor();
  expect(journey.errors).toEqual([]);
});
