/*
 * Browser journeys that click or tap table rows and chart bars on sample dashboards and check how
 * the other tables are filtered by them. Each test puts its own journey into the shared `journey`,
 * which the helpers read and `afterEach` closes, so the page helpers work only once `startJourney`
 * has resolved. Expected sums are computed, not written down: `members` turns names into a filter,
 * `ask` sums the sample business under it, and `expectSum` polls until the page shows that sum.
 */
import { afterEach, expect, test } from 'vitest';
import { customerGroup, type Dimension, memberTerm, product, region } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { analysisFrom, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/**
 * The tests leave the period of the dashboards as it is, so the sums they open with must be those
 * of this month.
 */
const march = periodAt(MONTHLY, '2024-03-01');
const stage = (key: number) => `/projects/demo/JOVREL_STAGE_${key}.php`;

/** The value above the tables and the total of one of them are both the sum of the business in March. */
async function expectSum(filter: string, table: string): Promise<void> {
  // Without dimensions the query is not split up, so its first row is the sum. If no row came,
  // `expected` would be undefined, which no cell text equals, and the check would fail.
  const [sum] = ask({ dimensions: [], filter, periods: [march] });
  const expected = sum?.totals.amount.toLocaleString('en-US');
  const total = journey.page.locator(`#BT${table} tr:last-child td:nth-child(2)`);
  // The value can carry a currency sign that the table's total lacks; without it both compare with
  // one string.
  const value = async () => (await journey.page.locator('#CELL1').textContent())?.replace(' €', '');
  // Both texts are read in one polled step, so a moment in which only one of them is up to date
  // counts as not there yet.
  const shown = async () => [await value(), await total.textContent()];
  await expect.poll(shown).toEqual([expected, expected]);
}

/**
 * Builds the filter for some members of one dimension. The terms follow the order of
 * `dimension.members`, not that of `names`, and a name that the dimension lacks is left out
 * without an error.
 */
const members = (dimension: Dimension, ...names: string[]) =>
  dimension.members
    .filter(({ name }) => names.includes(name))
    .map(({ key }) => memberTerm(dimension, key))
    .join(' OR ');
/**
 * The match is exact, because a click on a locator fails when it finds two elements, as it would
 * where one name is part of another.
 */
const nameIn = (table: string, name: string) =>
  journey.page.locator(`#BT${table} td:first-child`).getByText(name, { exact: true });
/**
 * Reads the marked rows at once, without waiting, so it is called after `expectSum` has seen the
 * new figures.
 */
const markedRows = () => journey.page.locator('#BTTD1 tr[aria-current] td:first-child').allTextContents();

test('regions filter the products: one by a click, several on the chart, all by the total', async () => {
  journey = await startJourney(stage(60));
  const { page } = journey;
  await expectSum('', 'TD2');
  await nameIn('TD1', 'Asturias').click();
  await expectSum(members(region, 'Asturias'), 'TD2');
  expect(await markedRows()).toEqual(['Asturias']);

  const bars = page.locator('#DTD1_CHART .chartSeries path');
  // Counting starts at 0, so these are the third and the fifth bar; together with the one between
  // them they stand for the three regions expected below.
  const first = await bars.nth(2).boundingBox();
  const last = await bars.nth(4).boundingBox();
  if (!first || !last) throw new Error('The chart has no bars.');
  // The drag starts above the higher of the two bars, which has the smaller y: with tops at 100
  // and 140 it starts at 80. It ends just past the last bar and 2 pixels above its foot, so the
  // rectangle spans all three.
  await page.mouse.move(first.x - 2, Math.min(first.y, last.y) - 20);
  await page.mouse.down();
  await page.mouse.move(last.x + last.width + 2, last.y + last.height - 2, { steps: 4 });
  await page.mouse.up();
  await expectSum(members(region, 'Asturias', 'Baleares', 'Canarias'), 'TD2');
  expect(await markedRows()).toEqual(['Asturias', 'Baleares', 'Canarias']);
  await journey.screenshot('chosen-regions');

  await nameIn('TD1', 'Total').click();
  await expectSum('', 'TD2');
  expect(await markedRows()).toEqual([]);
  expect(journey.errors).toEqual([]);
});

test("a row is taken back by the total, and makes way for a filter's choice in its dimension", async () => {
  journey = await startJourney(stage(12), phone);
  const { page } = journey;
  const chosen = page.locator('#TXT2');
  await nameIn('TD3', 'Offices').tap();
  await expectSum(members(customerGroup, 'Offices'), 'TD1');
  expect([await chosen.innerText(), await chosen.isVisible()]).toEqual(['Offices', true]);
  await nameIn('TD3', 'Total').tap();
  await expectSum('', 'TD1');
  expect(await chosen.isVisible()).toBe(false);
  await nameIn('TD3', 'Hotels').tap();
  await expectSum(members(customerGroup, 'Hotels'), 'TD1');
  // The filter's button is inside a frame, but the list it opens and the OK button belong to the
  // page itself.
  await page.frameLocator('#DIM3').locator('#mybutton').click();
  await page.locator('#DataDiv3').getByText('Cafés', { exact: true }).click();
  await page.locator('#DIMOk3').click();
  await expectSum(members(customerGroup, 'Cafés'), 'TD1');
  // Polled, because the right sum in the table does not tell whether the text has gone yet.
  await expect.poll(() => chosen.isVisible()).toBe(false);
});

test('a row that is taken back leaves what the filter says', async () => {
  journey = await startJourney(stage(12));
  const { page } = journey;
  await page.frameLocator('#DIM3').locator('#mybutton').click();
  for (const name of ['Cafés', 'Hotels']) await page.locator('#DataDiv3').getByText(name, { exact: true }).click();
  await page.locator('#DIMOk3').click();
  await expectSum(members(customerGroup, 'Cafés', 'Hotels'), 'TD1');
  // The filter holds two groups and the row is one of them, so the sum narrows to that one.
  await nameIn('TD3', 'Cafés').click();
  await expectSum(members(customerGroup, 'Cafés'), 'TD1');
  // With regions in TD3 the row for Cafés is gone and its choice with it. The filter's own two
  // groups must still apply, so the sum grows back to both rather than to the whole business.
  await page.locator('#TTD3_1').first().click();
  for (const name of ['Change attribute', 'Region']) await page.getByRole('menuitem', { name }).click();
  await expectSum(members(customerGroup, 'Cafés', 'Hotels'), 'TD1');
});

test.each([60, 61])(
  'a table that shows another dimension filters by that one, and no more by the row chosen before (dashboard %i)',
  async (key) => {
    journey = await startJourney(stage(key));
    const { page } = journey;
    await nameIn('TD1', 'Madrid').click();
    await expectSum(members(region, 'Madrid'), 'TD2');
    await page.locator('#TTD1_1').first().click();
    for (const name of ['Change attribute', 'Customer group']) await page.getByRole('menuitem', { name }).click();
    // This row shows only once the table has changed to customer groups; the full sum after it
    // then proves that Madrid has stopped filtering.
    await nameIn('TD1', 'Hotels').waitFor();
    await expectSum('', 'TD2');
    await nameIn('TD1', 'Hotels').click();
    await expectSum(members(customerGroup, 'Hotels'), 'TD2');
  },
);

test('what was chosen in a dimension that the restored table lacks filters no more', async () => {
  journey = await startJourney(stage(61));
  const { page } = journey;
  const showCustomerGroups = async (table: string) => {
    await page.locator(`#T${table}_1`).first().click();
    for (const name of ['Change attribute', 'Customer group']) await page.getByRole('menuitem', { name }).click();
  };
  await showCustomerGroups('TD1');
  await nameIn('TD1', 'Hotels').click();
  await expectSum(members(customerGroup, 'Hotels'), 'TD2');
  // TD1 goes back to regions, where Hotels has no row. TD2 is then switched to customer groups,
  // and a leftover choice of Hotels would make its total smaller than the whole.
  await page.getByRole('button', { name: 'Restore' }).click();
  await nameIn('TD1', 'Madrid').waitFor();
  await showCustomerGroups('TD2');
  await nameIn('TD2', 'Hotels').waitFor();
  await expectSum('', 'TD2');
});

test('a table that drills in a fixed order opens the analysis of a value at once', async () => {
  journey = await startJourney(stage(60));
  const { page } = journey;
  await nameIn('TD1', 'Asturias').click();
  await expectSum(members(region, 'Asturias'), 'TD2');
  // The second cell holds the value; a click on the name in the first cell is what chooses a row
  // in the other tests.
  const value = page.locator('#BTTD2 tr', { hasText: 'Cocoa' }).locator('td').nth(1);
  const [analysis, asked] = await analysisFrom(page, () => value.click());
  const filter = `${members(region, 'Asturias')} AND ${members(product, 'Cocoa')}`;
  // The request is compared as one text, so the order of the terms counts: first the region chosen
  // before, then the product whose value was clicked.
  const expected = `2,3,DSSxDIM,3,11;0|2|4|2024-03-01|2024-03-01|-1|1|0_1|3|-1_XWSDSS_${filter}_XWSDSS__XWSDSS_`;
  expect(asked).toBe(expected);
  await analysis.screenshot({ path: 'dist/screenshots/asked-analysis.png' });
});

test('on the road each choice takes the place of the one before, and can be taken back', async () => {
  journey = await startJourney(stage(61), phone);
  const { page } = journey;
  const choice = page.locator('.masterFilterChoice');
  await expectSum('', 'TD2');
  await nameIn('TD1', 'Asturias').tap();
  await expectSum(members(region, 'Asturias'), 'TD2');
  // The marker lives on the old window only, so the wait below cannot be met by the page that is
  // about to leave.
  await page.evaluate('isOld = true; StageSubmit()');
  await page.waitForFunction('!window.isOld && window.bLoading'); // the page comes again, with the choice
  expect(await choice.innerText()).toContain('Region (Asturias)');
  await expectSum(members(region, 'Asturias'), 'TD2');
  // From here on the choices have to work without the server.
  await journey.server.close();
  await nameIn('TD2', 'Cocoa').tap();
  await expectSum(members(product, 'Cocoa'), 'TD1');
  expect((await choice.allTextContents()).map((text) => text.trim())).toEqual(['Product (Cocoa)']);
  await journey.screenshot('chosen-product-phone');
  await choice.getByRole('button').tap();
  await expectSum('', 'TD1');
  await journey.screenshot('no-choice-phone');
  expect(journey.errors).toEqual([]);
});

test('a table that was drilled into while a row filtered it comes back with that row, which people can take back', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  // The dashboard is in a frame here, so `nameIn` and `expectSum`, which search the page itself,
  // would find nothing.
  const row = (table: string, name: string) => dashboard.locator(`#BT${table} td`).getByText(name, { exact: true });
  const cocoa = dashboard.locator('#BTTD2 tr:last-child td:nth-child(3)');
  const sold = (filter: string) =>
    ask({ dimensions: [], filter, periods: [march] })[0]?.totals.amount.toLocaleString('en-US');
  // A row in the frame shows that the first dashboard has loaded, so `mainFrame.Stage` can be
  // called.
  await row('TD1', 'Madrid').waitFor();
  await page.evaluate("mainFrame.Stage('JOVREL_STAGE_60.php', 0)");
  await dashboard.getByRole('heading', { name: 'Regions filter products' }).waitFor();
  await row('TD1', 'Madrid').click();
  await row('TD2', 'Cocoa').click();
  const ofMadrid = sold(`${members(region, 'Madrid')} AND ${members(product, 'Cocoa')}`);
  await expect.poll(() => cocoa.textContent()).toBe(ofMadrid);
  await dashboard.getByText('One choice at a time').click();
  await dashboard.getByRole('heading', { name: 'One choice at a time' }).waitFor();
  await page.goBack();
  await dashboard.getByRole('heading', { name: 'Regions filter products' }).waitFor();
  await expect.poll(() => cocoa.textContent()).toBe(ofMadrid);
  // Total takes back Madrid but not the drill into Cocoa, so what remains is Cocoa in all regions.
  await row('TD1', 'Total').click();
  await expect.poll(() => cocoa.textContent()).toBe(sold(members(product, 'Cocoa')));
});
