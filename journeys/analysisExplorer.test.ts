import type { Locator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const analysis = (page: Page) => page.frameLocator('#framebody');
const head = (page: Page, name: string) => analysis(page).locator('#HTDN0').getByText(name, { exact: true }).first();
const item = (page: Page, name: string) => analysis(page).getByRole('treeitem', { name, exact: true });
const row = (page: Page, name: string) => analysis(page).locator('.treeRow', { has: item(page, name) });

/** Opens one item below the other. */
async function open(page: Page, ...names: string[]): Promise<void> {
  for (const name of names) await row(page, name).locator('.treeExpander').click();
}

async function drag(page: Page, name: string, target: Locator): Promise<void> {
  await item(page, name).hover();
  await page.mouse.down();
  const { x, y, width, height } = (await target.boundingBox()) as {
    x: number;
    y: number;
    width: number;
    height: number;
  };
  await page.mouse.move(x + width / 2, y + height / 2, { steps: 3 });
  await page.mouse.up();
}

test('values, functions and periods are dropped on an analysis from the explorer beside it', async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  const table = analysis(page).locator('#BTTDN0');
  await table.getByText('Asturias').waitFor();

  await open(page, 'Sales', 'Region');
  await item(page, 'Asturias').waitFor();
  await journey.screenshot('analysis-explorer');
  const search = analysis(page).getByRole('searchbox', { name: 'Search' });
  await search.fill('an');
  await search.press('Enter');
  await item(page, 'Asturias').waitFor({ state: 'detached' });
  for (const name of ['Andalucía', 'Canarias']) await row(page, name).getByRole('checkbox').check();
  await journey.screenshot('analysis-explorer-search');
  await drag(page, 'Canarias', table.getByText('Madrid'));
  await table.getByText('Asturias').waitFor({ state: 'detached' });
  expect(await table.innerText()).toMatch(/Andalucía[\s\S]*Canarias[\s\S]*Total/);

  await open(page, 'Duplicate as Function');
  await drag(page, 'Percentage', head(page, 'Amount'));
  await table.getByText('75.49%').waitFor();
  await open(page, 'Duplicate as Period');
  await drag(page, 'Previous', head(page, 'Units'));
  await analysis(page).locator('#HTDN0').getByText('Feb').waitFor();
  await journey.screenshot('analysis-explorer-compared');
  await open(page, 'Duplicate as Period', 'Yearly', 'Monthly', '2023');
  await drag(page, 'Mar 2023', head(page, 'Units'));
  await analysis(page).locator('#HTDN0').getByText('2023').waitFor();
  await journey.screenshot('analysis-explorer-dropped');
  expect(journey.errors).toEqual([]);
});
