/*
 * Reshapes one product table through the menus of its columns, and checks order, percentages,
 * hidden columns and filtered rows against March 2024 figures. `sales` and `total` are worked out
 * once from `ask` and only read afterwards, while each test opens its own page in `journey`. Menu
 * choices take effect with a delay, so each is polled before the next one is made.
 */
import { afterEach, expect, test } from 'vitest';
import { amount, product, region } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { acceptDialog, desktop, dialogFrom, type Journey, phone, startJourney } from './browser';
import { chooseInColumn } from './columnMenu';

const march = periodAt(MONTHLY, '2024-03-01');
/**
 * Sorted from the highest amount, so the first entry is what the table must show on top after
 * ordering.
 */
const sales = ask({ dimensions: [product], filter: '', periods: [march] })
  .map(({ members, totals }) => ({ name: members[0]?.name ?? '', amount: totals.amount }))
  .toSorted((a, b) => b.amount - a.amount);
const total = sales.reduce((sum, each) => sum + each.amount, 0);

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

async function open(screen = desktop): Promise<void> {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_13.php', screen);
  await journey.page.locator('#TableTD1').waitFor();
}

const heads = () => journey.page.locator('#HTD1 th').allInnerTexts();
const cells = (row: number) => journey.page.locator('#BTTD1 tr').nth(row).locator('td').allInnerTexts();

const choose = (column: string, ...names: string[]) => chooseInColumn(journey.page, column, ...names);

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('a person shapes a table by the menus of its columns (%s)', async (name, screen) => {
  await open(screen);
  await choose('Amount', 'Order', 'Descendent');
  const [best] = sales;
  await expect.poll(() => cells(0)).toContain(best?.name);

  await choose('Amount', 'Function', 'Percentage');
  // The share of the whole table, with two decimals: 30,000 of 120,000 gives "25.00".
  const share = (((best?.amount ?? 0) / total) * 100).toFixed(2);
  await expect.poll(() => cells(0)).toContain(`${share}%`);
  // Takes the percentage off again before the next steps change the table further.
  await choose('Amount', 'Function', 'None');

  const names = (await heads()).filter((each) => each !== 'Units'); // a phone has room for fewer
  await choose('Units', 'Hide');
  await expect.poll(heads).toEqual(names);
  // `pop` names the last column and at the same time takes it out of the list, so `names` is
  // already what the next line expects.
  await choose(names.pop() ?? '', 'Remove');
  await expect.poll(heads).toEqual(names);
  await choose('Product', 'Change attribute', 'Region');
  const [largest] = ask({ dimensions: [region], filter: '', periods: [march] }).toSorted(
    (a, b) => b.totals[amount.measure] - a.totals[amount.measure],
  );
  // The order by amount chosen earlier must outlast the change of attribute, so the region that
  // sold most comes first.
  await expect.poll(() => cells(0)).toContain(largest?.members[0]?.name);
  await choose('Amount', 'Edition Mode');
  await expect.poll(() => journey.page.locator('#HTD1 img[src*=colmove]').count()).toBe(names.length);
  await journey.screenshot(`column-menus-${name}`);
});

test('rows are filtered by the values of a column, which a dialog asks for', async () => {
  await open();
  const dialog = await dialogFrom(journey.page, () => choose('Amount', 'Visibility', 'Customized'));
  await dialog.locator('#value').fill('20000');
  await acceptDialog(dialog);
  const shown = sales.filter((each) => each.amount >= 20000);
  // One row more than the products shown, for the total.
  await expect.poll(() => journey.page.locator('#BTTD1 tr').count()).toBe(shown.length + 1);
  // The total still covers all products, also those the filter hides.
  expect(await cells(shown.length)).toContain(total.toLocaleString('en-US'));
});

test('a menu at the edge of a small window stays whole', async () => {
  await open({ viewport: { width: 760, height: 420 } });
  await choose('Cost', 'Properties', 'Draw Column');
  const boxes = await journey.page.locator('[id^=menuDiv_]').evaluateAll((menus) => {
    // The values of a DOMRect are getters on its prototype, so `toJSON` copies them into a plain
    // object for the way out of the browser.
    return menus.map((menu) => menu.getBoundingClientRect().toJSON() as DOMRect);
  });
  // At least one submenu must be open too, as those reach furthest towards the edge.
  expect(boxes.length).toBeGreaterThan(1);
  for (const { left, right, top, bottom } of boxes) {
    expect(Math.min(left, top)).toBeGreaterThanOrEqual(0);
    // One pixel more than the window of 760 by 420 is allowed, which leaves room for fractions in
    // the boxes.
    expect(right).toBeLessThanOrEqual(761);
    expect(bottom).toBeLessThanOrEqual(421);
  }
});
