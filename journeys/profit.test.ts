import { afterEach, expect, test } from 'vitest';
import { customerGroup, memberTerm, product, region, sales } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';

const GOAL = 100_000;
const RED = 'rgb(180, 35, 24)';
const GREEN = 'rgb(6, 118, 71)';

let journey: Journey;
afterEach(() => journey.close());

const inText = (value: number) => value.toLocaleString('en-US');
const textsOf = (selector: string) => journey.page.locator(selector).allTextContents();

/** Everything on the dashboard says the same about this month. */
async function expectMonth(date: string, filter = ''): Promise<void> {
  const totalsBy = (dimension: typeof region) =>
    ask({ dimensions: [dimension], filter, periods: [periodAt(MONTHLY, date)] });
  const [all] = ask({ dimensions: [], filter, periods: [periodAt(MONTHLY, date)] });
  if (!all) throw new Error(`There are no sales for ${date}.`);
  const { amount, cost } = all.totals;
  const profit = journey.page.locator('#CELL3');
  await expect.poll(() => profit.textContent()).toBe(inText(amount - cost));
  const colour = await profit.locator('td').evaluate((cell) => getComputedStyle(cell).color);
  expect(colour).toBe(amount - cost < GOAL ? RED : GREEN);

  const shares = totalsBy(region).map(({ totals }) => `${((totals.amount / amount) * 100).toFixed(1)}%`);
  const shown = async () => (await textsOf('#BTTD1 tr:not(:last-child) td:nth-child(3)')).sort();
  await expect.poll(shown).toEqual(shares.sort());
  const customers = totalsBy(customerGroup).map(({ members, totals }) => {
    const share = ((totals.amount / amount) * 100).toFixed(2);
    return `${members[0]?.name} ${inText(totals.amount)}${share} % of all sales, `;
  });
  const paragraphs = (await textsOf('#ENL1_td p')).map((text) => text.replace(/[\d.]+ each$/, ''));
  expect(paragraphs).toEqual(customers.sort());
}

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('a month below the goal is red, one above it green, and back (%s)', async (name, screen) => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_40.php', screen);
  await expectMonth('2024-03-01');
  await journey.screenshot(`profit-${name}`);
  await journey.page.locator('#DFI_1_LB').click();
  await expectMonth('2024-02-01');
  await journey.page.locator('#DFI_1_RB').click();
  await expectMonth('2024-03-01');
});

test('a month that the page lacks comes from the server, as does another product', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_40.php');
  await expectMonth('2024-03-01');
  await journey.page.evaluate(`SetDataDate('2022-11-01', 'paramDate_1')`);
  await expectMonth('2022-11-01');
  const greenTea = memberTerm(product, 1);
  const field = `paramDim_${sales.key}_${product.key}`;
  await journey.page.evaluate(`UpdStageSync(...${JSON.stringify([field, field, greenTea])})`);
  await expectMonth('2022-11-01', greenTea);
});
