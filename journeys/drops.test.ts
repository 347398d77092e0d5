/*
 * Drags things from the explorer, the toolbar and the column heads onto tables, and checks both
 * the hint shown on the way and the change after the drop. With the mouse, dragOver goes as far as
 * the target and leaves the button down, so a test can read the hint before it lets go with
 * mouse.up. The finger test sends raw touch events instead. Drops in one test build on each other,
 * since each changes the table that the next one finds.
 */
import { devices, type FrameLocator, type Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, showOwnButtons, startJourney } from './browser';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

/**
 * The same name can occur in several branches, so only nodes in sight count, and of these the
 * first.
 */
const node = (tree: FrameLocator, name: string) =>
  tree.getByRole('treeitem', { name, exact: true }).filter({ visible: true }).first();

async function toggle(tree: FrameLocator, name: string): Promise<void> {
  const row = tree.locator('.treeRow', { has: node(tree, name) });
  // The expander is clicked and not the name, so the branch opens or closes without the node being
  // chosen.
  await row.first().locator('.treeExpander').click();
}

/** Drags until over the target, and says what people read there. */
async function dragOver(dragged: Locator, target: Locator): Promise<string> {
  const { mouse } = journey.page;
  await dragged.hover();
  await mouse.down();
  // Taken from the viewport of the whole page even when the target is in a frame, which is what
  // the mouse expects. So a drag can cross from one frame into another.
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  // Aims at the middle: a target at 100 that is 40 wide is met at 120. Moving in steps gives the
  // page several move events, as a real drag does.
  await mouse.move(x + width / 2, y + height / 2, { steps: 4 });
  return journey.page.locator('#dragDiv').innerText();
}

test("the explorer's cubes change a table of a dashboard, and people read how before they let go", async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const cubes = page.frameLocator('#treeFrame');
  const head = (name: string) => dashboard.locator('#HTD1').getByText(name).first();
  const body = dashboard.locator('#BTTD1 tr').first();
  await body.waitFor();
  const show = async (...path: string[]) => {
    await cubes.getByRole('button', { name: 'Dashboards' }).click();
    for (const name of path) await cubes.locator('[id^=tree_0_]').getByText(name, { exact: true }).last().click();
    // Node and dashboard share their name, so the page's title tells when the chosen dashboard has
    // taken over.
    await expect.poll(() => page.title()).toBe(path.at(-1)); // it has started
  };
  await page.locator('#menucollapse').click();
  await show('Charts', 'Charts that the server draws');
  await dashboard.locator('#CHART_Menu_TD1').click();
  await dashboard.getByText('EAS Explorer').click();
  await node(cubes, 'Dimensions').waitFor();
  await show('Sales overview');
  await body.waitFor();
  await cubes.getByRole('button', { name: 'EAS Explorer' }).click();

  await toggle(cubes, 'Dimensions');
  expect(await dragOver(node(cubes, 'Product'), body)).toMatch(/Product\s+Add Dimension/);
  await journey.screenshot('drop-of-dimension');
  await page.mouse.up();
  await head('Product').waitFor();

  await toggle(cubes, 'Dimensions');
  await toggle(cubes, 'Indicators');
  expect(await dragOver(node(cubes, 'Cost'), body)).toContain('Add Indicator');
  await page.mouse.up();
  await head('Cost').waitFor();

  await toggle(cubes, 'Indicators');
  await toggle(cubes, 'Periods');
  await toggle(cubes, 'Monthly');
  await toggle(cubes, '2024');
  expect(await dragOver(node(cubes, 'Feb 2024'), body)).toContain('Period Table');
  await page.mouse.up();
  await head('Feb 2024').waitFor();

  await toggle(cubes, 'Sales');
  await toggle(cubes, 'Show As');
  // A function suits a column of amounts but not one of a dimension, so over Region the hint has
  // to turn to refused.
  await dragOver(node(cubes, 'Average'), head('Region'));
  await expect.poll(() => page.locator('#dragDiv').getAttribute('class')).toContain('refused');
  await journey.screenshot('drop-refused');
  await page.mouse.up();
  // Read after the refused drop; the accepted one must change the table without changing the
  // title.
  const title = await page.title();
  expect(await dragOver(node(cubes, 'Average'), head('Amount'))).toContain('Function');
  await page.mouse.up();
  await dashboard.locator('#HTD1').getByText('Average').waitFor();
  expect(await page.title()).toBe(title);

  await toggle(cubes, 'Show As');
  await toggle(cubes, 'Operand');
  // Kept because the operand shows only in changed numbers, with no new head to wait for.
  const values = await body.innerText();
  expect(await dragOver(node(cubes, '10 % more'), body)).toContain('Apply Operand');
  await page.mouse.up();
  await expect.poll(() => body.innerText()).not.toBe(values);
  await toggle(cubes, 'Operand');
  await toggle(cubes, 'Template');
  await dragOver(node(cubes, 'Dark head'), body);
  await page.mouse.up();
  // The template alters only the look, so the test reads the computed colour, which browsers give
  // in rgb form; this one is white.
  const colour = () => head('Region').evaluate((element) => getComputedStyle(element).color);
  await expect.poll(colour).toBe('rgb(255, 255, 255)');
  await journey.screenshot('drops-on-dashboard');
});

test('buttons of the bar, and columns by their handles, are dropped on the columns of an analysis', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const head = (name: string) => page.frameLocator('#framebody').locator('#H0').getByText(name).first();
  const bar = page.frameLocator('#frameeastoolbar');
  await head('Amount').waitFor();
  await showOwnButtons(page);
  expect(await dragOver(bar.locator('#SEE_2'), head('Amount'))).toContain('Function');
  await journey.screenshot('drop-on-analysis');
  await page.mouse.up();
  await head('(Average)').waitFor();

  const heads = page.frameLocator('#framebody').locator('#H0');
  const handle = heads.locator('img[id^=cm]').last();
  // The last column is Target. Dropped on Units it lands directly before it, so the heads then
  // read Target, Units.
  expect(await dragOver(handle, head('Units'))).toMatch(/Column\s+Move/);
  await journey.screenshot('column-moved-by-handle');
  await page.mouse.up();
  await expect.poll(() => heads.innerText()).toMatch(/Target\s+Units/);
});

// Both cases have touch on a desktop screen; the second changes only the user agent, which a page
// may use to choose its way of dragging.
test.each([
  ['a finger', {}],
  ["a finger in a tablet's web view", { userAgent: devices['iPad (gen 11)'].userAgent }],
])('%s moves a column by its handle', async (_, device) => {
  journey = await startJourney('/openfav.php?key=21', { ...desktop, hasTouch: true, ...device });
  const { page } = journey;
  const heads = page.frameLocator('#framebody').locator('#H0');
  await heads.getByText('Amount').first().waitFor();
  // Both places are measured before the touch starts, as the heads may move during the drag.
  const from = await heads.locator('img[id^=cm]').last().boundingBox();
  const to = await heads.getByText('Units').first().boundingBox();
  if (!from || !to) throw new Error('The columns have no handles.');
  // Playwright's touchscreen can only tap, so the drag goes through the DevTools protocol, which
  // needs a Chromium browser.
  const fingers = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: from.x + from.width / 2, y: from.y + from.height / 2 });
  // Lets a frame pass, so the page can deal with the touch before the finger moves.
  await page.evaluate('new Promise(requestAnimationFrame)');
  // Shares of the way: from 300 to a middle at 100 the finger passes 240 and 180 and ends at 100.
  for (const share of [0.3, 0.6, 1])
    await touch('touchMove', { x: from.x + (to.x + to.width / 2 - from.x) * share, y: to.y + to.height / 2 });
  await touch('touchEnd');
  await expect.poll(() => heads.innerText()).toMatch(/Target\s+Units/);
});
