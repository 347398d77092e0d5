/*
 * Follows two readers who change what a report shows and then return with its Restore button, one
 * in a table with a mouse and one in a chart on a phone. Each test puts a new journey into the
 * shared variable, and the locator helper reads its page from there, so it works only after the
 * start. The hook after a test checks the collected errors while the journey is still open, then
 * closes it.
 */
import { afterEach, expect, test } from 'vitest';
import { type Journey, phone, startJourney } from './browser';
import { chooseInColumn } from './columnMenu';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

const stage = (key: number) => `/projects/demo/JOVREL_STAGE_${key}.php`;
const restore = () => journey.page.getByRole('button', { name: 'Restore' });

test('a table leads back from what somebody hid and drilled into, also in another month', async () => {
  journey = await startJourney(stage(13));
  const { page } = journey;
  const table = page.locator('#DTD1');
  await chooseInColumn(page, 'Units', 'Hide');
  // The month changes between hiding and drilling, so Restore has to bring back column and rows
  // without going back to the first month.
  await page.locator('.period').getByText('‹').click();
  await table.getByText('296,030').waitFor();
  expect(await restore().count()).toBe(1);
  await table.getByText('Cocoa', { exact: true }).click();
  await page.getByRole('menuitem', { name: 'Region' }).click();
  await table.getByText('Madrid', { exact: true }).waitFor();
  await journey.screenshot('way-back-table');
  await restore().click();
  // The s flag lets the pattern run across the line breaks between cells and rows. Units proves
  // that the column is back, and 296,030 that the other month is kept.
  await expect.poll(() => table.innerText()).toMatch(/Units.*Almond biscuits.*296,030/s);
  expect(await restore().count()).toBe(0);
});

test('on a phone, a chart leads back from a bar, and its title stays in sight', async () => {
  journey = await startJourney(stage(14), phone);
  const { page } = journey;
  const chart = page.locator('#DTD1_CHART');
  await chart.locator('.chartSeries path').nth(2).tap();
  await page.getByRole('menuitem', { name: 'Product' }).tap();
  await chart.getByText('Asturias - Cocoa').waitFor();
  const title = await chart.locator('text', { hasText: 'Amount and cost by region' }).boundingBox();
  const button = await restore().boundingBox();
  // y grows downwards, so the title's top must lie below the button's lower edge: a button at 10
  // with a height of 30 needs a title beyond 40.
  expect(title?.y).toBeGreaterThan((button?.y ?? 0) + (button?.height ?? 0));
  await journey.screenshot('way-back-chart');
  await restore().tap();
  await chart.getByText('Madrid', { exact: true }).waitFor();
});
