import type { Locator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { analysisFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/** The table of an analysis, which may stand in a frame. */
async function tableIn(window: Page): Promise<Locator> {
  const tables = () => window.frames().map((frame) => frame.locator('#TDN0 table').first());
  const shown = async () => Promise.all(tables().map((table) => table.isVisible()));
  await expect.poll(shown).toContain(true);
  return tables()[(await shown()).indexOf(true)] as Locator;
}

test('a value of a dashboard opens as an analysis, which goes on by its rows', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_12.php');
  const { page } = journey;
  await page.locator('#BTTD1 td[id*="_XWId_"]:visible').first().click();
  const entry = page.locator('[id^=menuDiv_]').getByText('Product', { exact: true });
  const [window] = await analysisFrom(page, () => entry.click());
  const errors: string[] = [];
  window.on('pageerror', ({ message }) => errors.push(message));
  const table = await tableIn(window);
  expect(await table.innerText()).toMatch(/Product\s+Amount/);

  const groups = table.locator('xpath=ancestor::body').locator('[id^=menuDiv_]').getByText('Customer group');
  await table.getByText('Cocoa').click();
  await groups.click();
  await expect.poll(async () => (await tableIn(window)).innerText()).toMatch(/Cocoa\s+Cafés/);
  expect(await (await tableIn(window)).innerText()).not.toContain('Camomile');
  await window.screenshot({ path: 'dist/screenshots/analysis.png' });
  expect([...journey.errors, ...errors]).toEqual([]);
});
