/*
 * Works the tree beside an analysis, where ticks, buttons and drags change the table, its filter,
 * its period or its chart. Tree, analysis and toolbars sit in separate frames, so the locators
 * start from the page and enter the frame they need. `openTree` sets the shared `journey` and
 * waits for the tree; `open` then unfolds a path, after which `row` and `node` reach what is in
 * it. `drag` needs `journey` as well, for its screenshot.
 */
import type { Locator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, showOwnButtons, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const table = (page: Page) => page.frameLocator('#framebody').locator('#TDN0');
const heads = (page: Page) => page.frameLocator('#framebody').locator('#H0');
/**
 * A name may stand in more than one branch; the first one in the page is taken.
 */
const node = (page: Page, name: string) =>
  page.frameLocator('#frametree').getByRole('treeitem', { name, exact: true }).first();
/**
 * The whole line around a node, with its expander, checkbox and buttons.
 */
const row = (page: Page, name: string) =>
  page
    .frameLocator('#frametree')
    .locator('.treeRow', { has: node(page, name) })
    .first();

/** Opens one branch in the other, down to the last one, which shows then. */
async function open(page: Page, ...path: string[]): Promise<void> {
  // `slice(1)` shifts the names by one, so `place` is the index of the parent in `path`: for
  // Dimensions, Region, Madrid, the name Region comes with place 0, which is Dimensions.
  for (const [place, name] of path.slice(1).entries()) {
    const above = row(page, path[place] ?? '').locator('.treeExpander');
    // The expander also closes a branch, so it is left alone when the child already shows.
    if (!(await node(page, name).isVisible())) await above.click();
    await node(page, name).waitFor();
  }
}

async function drag(page: Page, from: Locator, to: Locator): Promise<void> {
  // Boxes are measured from the page's viewport even for elements in frames, so one mouse can
  // carry something from frame to frame. An element that is not visible has no box.
  const start = await from.boundingBox();
  const end = await to.boundingBox();
  if (!start || !end) throw new Error('What is dragged, or where it goes, does not show.');
  await page.mouse.move(start.x + 5, start.y + 5);
  await page.mouse.down();
  // A short move with the button down starts the drag before the way to the target begins.
  await page.mouse.move(start.x + 20, start.y + 10);
  await page.mouse.move(end.x + end.width / 2, end.y + end.height / 2, { steps: 4 });
  // Taken before the button is released, to show the drag itself.
  await journey.screenshot('analysis-tree-drag');
  await page.mouse.up();
}

async function openTree(): Promise<Page> {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  await table(page).getByText('Asturias').waitFor();
  await page.frameLocator('#frametoolbar').getByTitle('EAS Explorer').click();
  await node(page, 'Dimensions').waitFor();
  return page;
}

test('dimensions and indicators come from the tree to the analysis, ticked or dragged', async () => {
  const page = await openTree();
  await open(page, 'Dimensions', 'Product');
  await row(page, 'Product').getByRole('checkbox').check();
  await row(page, 'Dimensions').getByRole('button', { name: 'Add Dimension' }).click();
  await heads(page).getByText('Product').waitFor();
  // Adding clears the tick, so the next addition starts from an empty selection.
  expect(await row(page, 'Product').getByRole('checkbox').isChecked()).toBe(false);
  await open(page, 'Indicators', 'Planning', 'Cost');
  await row(page, 'Cost').getByRole('checkbox').check();
  await row(page, 'Indicators').getByRole('button', { name: 'Add Indicator' }).click();
  await heads(page).getByText('Cost').waitFor();

  await drag(page, node(page, 'Customer group'), table(page).getByText('Earl Grey').first());
  await heads(page).getByText('Customer group').waitFor();
  // Target is in the table once already, so only the count, going from 1 to 2, can show that the
  // drop has added it.
  expect(await heads(page).getByText('Target').count()).toBe(1);
  await drag(page, node(page, 'Target'), heads(page).getByText('Units'));
  await expect.poll(() => heads(page).getByText('Target').count()).toBe(2);

  await page.mouse.move(150, 400);
  await page.mouse.down();
  await page.mouse.move(260, 400); // too quick for the edge to stay below the pointer
  await page.mouse.up();
  // The edge follows to where the pointer stopped: the table starts at 261, one pixel right of
  // 260.
  await expect.poll(async () => (await table(page).boundingBox())?.x).toBe(261);
  await journey.screenshot('analysis-tree');
  await page.reload(); // the server keeps that the tree is open
  await node(page, 'Dimensions').waitFor();
  expect(journey.errors).toEqual([]);
});

test('the tree filters the analysis, sets its period and draws it', async () => {
  const page = await openTree();
  await open(page, 'Dimensions', 'Region', 'Madrid');
  await row(page, 'Madrid').getByRole('checkbox').check();
  await row(page, 'Region').getByRole('button', { name: 'Apply' }).click();
  // The rows of other regions must go first; Madrid was in the table before, so seeing it alone
  // would prove nothing.
  await table(page).getByText('Asturias').waitFor({ state: 'detached' });
  await table(page).getByText('Madrid').waitFor();
  await row(page, 'Dimensions').locator('.treeExpander').click();

  await open(page, 'Periods', 'Monthly', '2023', 'Nov 2023');
  await row(page, 'Nov 2023').getByRole('checkbox').check();
  await journey.screenshot('analysis-tree-period');
  await row(page, 'Monthly').getByRole('button', { name: 'Period Table' }).click();
  await page.frameLocator('#framebody').locator('#DivFilter').getByText('Nov 2023').waitFor();
  // `check` leaves a ticked box as it is, so both months are ticked now, whether or not the button
  // before has cleared November.
  await row(page, 'Nov 2023').getByRole('checkbox').check();
  await row(page, 'Oct 2023').getByRole('checkbox').check();
  await row(page, 'Monthly').getByRole('button', { name: 'Date Pivot' }).click();
  await heads(page).getByText('Oct 2023').first().waitFor();
  await journey.screenshot('analysis-tree-pivot');
  await row(page, 'Periods').locator('.treeExpander').click();

  await open(page, 'Charts', 'Bar');
  await row(page, 'Bar').getByRole('button', { name: 'Apply' }).click();
  await page.frameLocator('#framebody').locator('svg').first().waitFor();
  await journey.screenshot('analysis-tree-chart');
  expect(journey.errors).toEqual([]);
});

test("a person's own button goes when it is dropped on the tree", async () => {
  const page = await openTree();
  await showOwnButtons(page);
  const button = page.frameLocator('#frameeastoolbar').getByTitle('Average', { exact: true });
  await drag(page, button, node(page, 'Charts'));
  await button.waitFor({ state: 'detached' });
  expect(journey.errors).toEqual([]);
});

test('when the server fails, the tree says so, and comes the next time', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  await table(page).getByText('Asturias').waitFor();
  const opener = page.frameLocator('#frametoolbar').getByTitle('EAS Explorer');
  // Only the first request fails; the second click on the opener reaches the server. The route has
  // to be set before the first click.
  await page.route('**/eastree.php', (route) => route.fulfill({ status: 500, body: 'Out of order' }), { times: 1 });
  await opener.click();
  await page.getByRole('dialog').getByRole('button').click();
  await opener.click();
  await open(page, 'Dimensions', 'Product');

  const toggle = row(page, 'Product').locator('.treeExpander');
  // Here no answer comes at all, unlike the status 500 above. The branch must not count as opened
  // after that, or the second click would close it instead of asking again.
  await page.route('**/treedims.php', (route) => route.abort(), { times: 1 });
  await toggle.click();
  await page.getByRole('dialog').getByRole('button').click();
  await toggle.click();
  await node(page, 'Honey').waitFor();
  expect(journey.errors).toEqual([]);
});
