import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const analysis = (page: Page) => page.frameLocator('#framebody');
const table = (page: Page) => analysis(page).locator('#DTDN0');
const item = (page: Page, name: string) => analysis(page).getByRole('treeitem', { name, exact: true });
const row = (page: Page, name: string) => analysis(page).locator('.treeRow', { has: item(page, name) });

/** Opens one item below the other. */
async function open(page: Page, ...names: string[]): Promise<void> {
  for (const name of names) await row(page, name).locator('.treeExpander').click();
}

test('the explorer beside an analysis finds values, functions and periods', async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  await table(page).getByText('Asturias').waitFor();
  await open(page, 'Sales', 'Region');
  await item(page, 'Asturias').waitFor();
  await journey.screenshot('analysis-explorer');
  const search = analysis(page).getByRole('searchbox', { name: 'Search' });
  await search.fill('an');
  await search.press('Enter');
  await item(page, 'Asturias').waitFor({ state: 'detached' });
  await item(page, 'Andalucía').waitFor();
  await journey.screenshot('analysis-explorer-search');
  await open(page, 'Region', 'Duplicate as Function', 'Variation', 'Duplicate as Period', 'Monthly');
  await journey.screenshot('analysis-explorer-functions');
  expect(journey.errors).toEqual([]);
});
