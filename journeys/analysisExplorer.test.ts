/*
 * The test works on an analysis with a tree beside it, both in #framebody, and drags items from
 * the tree onto the table and its heads. It is one long path in which each step builds on the
 * state before: ticked items decide what a drag carries, and compared columns add up in the heads.
 * `row` finds the line of a tree item, which also holds its expander and its checkbox.
 */
import type { Page } from 'playwright';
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
  // One after the other, because an inner item can only be found once the outer one is open.
  for (const name of names) await row(page, name).locator('.treeExpander').click();
}

test('values, functions and periods are dropped on an analysis from the explorer beside it', async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  const table = analysis(page).locator('#BTTDN0');
  await table.getByText('Asturias').waitFor();

  // Only the first request fails. The same item is opened again below and then gets its real
  // answer, so a failure must not leave it marked as loaded.
  await page.route('**/treedims.php', (route) => route.abort(), { times: 1 });
  await item(page, 'Sales').dblclick();
  await open(page, 'Region');
  await page.getByText('The service is not available').waitFor();
  await journey.screenshot('analysis-explorer-failed');
  await page.keyboard.press('Escape');
  await open(page, 'Region');
  await item(page, 'Asturias').waitFor();
  await journey.screenshot('analysis-explorer');
  const search = analysis(page).getByRole('searchbox', { name: 'Search' });
  await search.fill('an');
  await search.press('Enter');
  // Asturias does not contain "an", while Andalucía and Canarias do. Its going shows that the
  // search has been answered.
  await item(page, 'Asturias').waitFor({ state: 'detached' });
  for (const name of ['Andalucía', 'Canarias']) await row(page, name).getByRole('checkbox').check();
  await journey.screenshot('analysis-explorer-search');
  // Only Canarias is dragged, yet the ticked Andalucía must come along, hence three rows and not
  // two.
  await item(page, 'Canarias').dragTo(table.getByText('Madrid'));
  await expect.poll(() => table.locator('tr').count()).toBe(3); // the two, and the total
  expect(await search.inputValue()).toBe('an'); // the explorer is as it was
  await item(page, 'Canarias').waitFor();

  await open(page, 'Duplicate as Function');
  await item(page, 'Percentage').dragTo(head(page, 'Amount'));
  await table.getByText('75.49%').waitFor();
  await open(page, 'Duplicate as Period');
  // Dropped on a head, a period adds a column to compare with; the heads then name the month.
  await item(page, 'Previous').dragTo(head(page, 'Units'));
  await analysis(page).locator('#HTDN0').getByText('Feb').waitFor();
  await journey.screenshot('analysis-explorer-compared');
  await open(page, 'Monthly', '2023');
  await item(page, 'Mar 2023').dragTo(head(page, 'Units'));
  await analysis(page).locator('#HTDN0').getByText('2023').waitFor();
  await journey.screenshot('analysis-explorer-dropped');
  await page.frameLocator('#frametoolbar').getByTitle('EAS Explorer').click();
  await item(page, 'Sales').waitFor({ state: 'hidden' });
  await analysis(page).getByRole('button', { name: 'Previous Period' }).click();
  await analysis(page).getByRole('button', { name: 'Feb 2024' }).waitFor();
  await journey.screenshot('analysis-explorer-hidden');
  // `isVisible` does not wait, so the new period is awaited first. The explorer has to stay hidden
  // after the analysis has been loaded again.
  expect(await item(page, 'Sales').isVisible()).toBe(false);
  expect(journey.errors).toEqual([]);
});
