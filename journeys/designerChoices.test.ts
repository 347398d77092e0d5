/*
 * Changes a saved dashboard with the mouse, by dragging from the cube and through the menus of
 * components, then checks what the designer or the readers' page shows. `openDesigner` starts each
 * test from the state that the server loads and returns the frame in which the components live.
 * Many choices make the server send the dashboard anew, so the tests wait for the new document
 * before they touch it again. Two tests go on to save and open the readers' page, where the
 * effects of the choices are read.
 */
import type { Frame, Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/** The dashboard as it was saved, in the designer and with its data. */
async function openDesigner(): Promise<Frame> {
  journey = await startJourney('/main.php');
  const { page, server } = journey;
  // Loading comes before the designer is opened, so that the frame shows the loaded state from its
  // first answer.
  await page.request.post(`${server.address}/loadeditstage.php`, { form: { CompOption: 'DB', CompNewValue: 'Load' } });
  await page.getByRole('link', { name: 'Design' }).click();
  const designer = page.frameLocator('#mainFrame');
  await designer.locator('#DTD1').getByText('Cocoa').waitFor();
  await designer.locator('[id="155_1"][multiselect]').waitFor(); // it takes presses
  // A `Frame` is needed besides the locator, because callers run `waitForFunction` in it;
  // `page.frame` gives null if there is none of that name.
  const frame = page.frame('mainFrame');
  if (!frame) throw new Error('The designer has no dashboard.');
  return frame;
}

/** Drags a part of the cube until it is over a component, and says what people read there. */
async function dragOver(name: string, target: Locator): Promise<string> {
  const { page } = journey;
  // The button is still held down when this function returns. The caller can so look at the label
  // or take a picture first, and must call `mouse.up()` to drop.
  await page.frameLocator('#dataFrame').getByRole('treeitem', { name, exact: true }).first().hover();
  await page.mouse.down();
  // The box is measured in the page's coordinates even for a target inside a frame, so the mouse
  // can use it directly. A target at x 100 that is 60 wide is met at 130. Without a visible target
  // there is no box, and the pointer goes to 0, 0.
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  await page.mouse.move(x + width / 2, y + height / 2, { steps: 4 });
  return page.locator('#dragDiv').innerText();
}

test('what is dragged from the cube onto a component changes what that shows', async () => {
  const dashboard = await openDesigner();
  const { page } = journey;
  await page.getByRole('button', { name: 'Data' }).click();
  await journey.screenshot('designer-data');
  // `hasText` matches a part of the text, so the first row containing the name is taken. The loops
  // below open the branches from the outside in.
  const branch = (name: string) => page.frameLocator('#dataFrame').locator('.treeRow', { hasText: name }).first();
  for (const name of ['Sales', 'Indicators']) await branch(name).locator('.treeExpander').click();
  const [value, filter] = ['115_1', '140_1'].map((id) => dashboard.locator(`[id="${id}"]`)) as [Locator, Locator];
  expect(await value.innerText()).toContain('Amount');
  for (const name of ['Units', 'Cost']) await branch(name).getByRole('checkbox').check(); // a table would get both

  // The filter comes first and gets a picture only. The same indicator is then dragged again to
  // the value, where the label has to offer to add it.
  await dragOver('Cost', filter);
  await journey.screenshot('designer-drop-refused');
  await page.mouse.up();
  expect(await dragOver('Cost', value)).toMatch(/Cost\s+Add Indicator/);
  await journey.screenshot('designer-drop');
  await page.mouse.up();
  await value.getByText('Cost').waitFor();
  // The ticks set before the drag have to be gone after the drop, including that of Units, which
  // was not the part dragged.
  await expect.poll(() => page.frameLocator('#dataFrame').locator(':checked').count()).toBe(0);
  await journey.screenshot('designer-dropped');

  for (const name of ['Periods', 'Monthly', '2023']) await branch(name).locator('.treeExpander').click();
  const amount = dashboard.locator('#CELL1');
  // A digit has to be there before the amount is remembered, or an empty cell could become the
  // text to compare with.
  await expect.poll(() => amount.innerText()).toMatch(/\d/);
  const now = await amount.innerText();
  expect(await dragOver('Mar 2023', value)).toMatch(/Mar 2023\s+Date/);
  await page.mouse.up();
  // The cell can be empty while its number is fetched, so an empty text counts as "not yet", just
  // like the old amount.
  await expect.poll(async () => ['', now].includes(await amount.innerText())).toBe(false);

  await branch('Dimensions').locator('.treeExpander').click();
  await dragOver('Product', filter);
  await page.mouse.up();
  // Being in the document is enough here; by default `waitFor` would also demand that the element
  // is visible.
  await dashboard.locator('#DIM1_MD_N', { hasText: 'Product' }).waitFor({ state: 'attached' });

  const row = dashboard.locator('#DTD1').getByText('Cocoa');
  const oneDimension = page.frameLocator('#winVP iframe').locator('#Dimension');
  await row.click();
  await oneDimension.waitFor();
  await dragOver('Region', row);
  await page.mouse.up();
  await oneDimension.waitFor({ state: 'detached' }); // the table has two now
  expect(journey.errors).toEqual([]);
});

test('what people choose in the menus of components is there for readers', async () => {
  const dashboard = await openDesigner();
  const { page } = journey;
  const menu = dashboard.locator('[role=menu]');
  // Works its way through nested menus by depth: for Add, Dimension, Region it hovers in menu 0,
  // hovers in menu 1 and clicks in menu 2. Matching the exact text inside the menu of that depth
  // keeps equal names in other menus apart.
  const choose = async (id: string, ...names: string[]) => {
    await dashboard.locator(`[id="${id}"][multiselect]`).click({ button: 'right' });
    for (const [depth, name] of names.entries()) {
      const row = menu
        .nth(depth)
        .locator('tr')
        .filter({ has: dashboard.getByText(name, { exact: true }) });
      await (depth < names.length - 1 ? row.hover() : row.click());
    }
  };
  /** The server answers with the whole dashboard. */
  const renewed = async (change: () => Promise<unknown>) => {
    // The mark sits on the present body and is lost when a new document replaces it. A body
    // without the mark therefore proves that the answer has come, where the component alone could
    // still be the old one.
    await dashboard.locator('body').evaluate((body) => body.setAttribute('data-before', ''));
    await change();
    await dashboard.locator('body:not([data-before]) [id="155_1"][multiselect]').waitFor();
  };
  const head = (name: string) => dashboard.locator('#HTD1').getByText(name, { exact: true }).first();
  const total = dashboard.locator('#DTD1').getByText('Total', { exact: true });
  await renewed(() => choose('155_1', 'Add', 'Dimension', 'Region'));
  await head('Region').waitFor();
  await total.waitFor();
  await renewed(() => choose('155_1', 'Show', 'Total'));
  // The heading is awaited first, because a table that is not drawn yet has no total either and
  // would pass the next line too early.
  await head('Region').waitFor();
  await total.waitFor({ state: 'detached' });

  const name = await dialogFrom(page, () => choose('115_1', 'Name'));
  await name.locator('textarea').fill('Sold');
  await dashboard.locator('[id="115_2"]').click(); // the answer is for the other one all the same
  await renewed(() => acceptDialog(name));
  await dashboard.getByText('Sold', { exact: true }).waitFor();
  const unanswered = await dialogFrom(page, () => choose('115_2', 'Name'));
  // Listening begins before the change that closes the window; a listener added afterwards could
  // miss the event.
  const closed = unanswered.waitForEvent('close'); // nobody would take its answer any more
  await renewed(() => choose('115_1', 'Border', 'Raised'));
  await closed;

  const reach = await dialogFrom(page, () => choose('140_1', 'Synchronize'));
  await reach.getByLabel('Units').waitFor();
  await reach.screenshot({ path: 'dist/screenshots/designer-choice-reach.png' });
  // This takes the value Units out of the filter's reach; the readers' page below has to show its
  // number unchanged.
  await reach.getByLabel('Units').uncheck();
  await renewed(() => acceptDialog(reach));
  await choose('115_3', 'Delete');
  await dashboard.locator('[id="115_3"]').waitFor({ state: 'detached' });
  await journey.screenshot('designer-choices');

  await page.getByRole('toolbar').getByRole('button', { name: 'Save' }).click();
  await page.waitForFunction('bDashSaved && frames.mainFrame.bLoading'); // the server has it
  await page.goto(`${journey.server.address}/projects/demo/JOVREL_STAGE_101.php`);
  await page.getByText('Sold', { exact: true }).waitFor();
  await page.locator('#HTD1').getByText('Region').waitFor();
  const [sold, units] = ['#CELL1', '#CELL2'].map((id) => page.locator(id)) as [Locator, Locator];
  await expect.poll(() => units.innerText()).toMatch(/\d/);
  // Both numbers are kept before filtering: the first has to differ afterwards, the second has to
  // stay.
  const before = [await sold.innerText(), await units.innerText()];
  await page.frameLocator('#DIM1').locator('#mybutton').click();
  await page.locator('#DataDiv1').getByText('Asturias', { exact: true }).click();
  await page.locator('#DIMOk1').click();
  await expect.poll(() => sold.innerText()).not.toBe(before[0]);
  await page.locator('#DTD1').getByText('Andalucía').first().waitFor({ state: 'detached' });
  // Read last and once, after the other value and the table have reacted, so the filter has had
  // its time to take effect.
  expect(await units.innerText(), 'the filter no longer reaches them').toBe(before[1]);
  await journey.screenshot('designer-choices-read');
  expect(journey.errors).toEqual([]);
});

test('texts, values, filters and buttons look and behave as their menus say', async () => {
  const dashboard = await openDesigner();
  const { page, server } = journey;
  // Does not wait for a new document, since some entries open a window instead. `last()` picks the
  // latest match in the document when a name occurs in several menus. `pop` shortens the rest
  // array, which belongs to this call, so the caller's arguments are untouched.
  const press = async (id: string, ...names: string[]) => {
    await dashboard.locator(`[id="${id}"][multiselect]`).click({ button: 'right' });
    const entry = (name: string) => dashboard.locator('[role=menu] tr').getByText(name, { exact: true }).last();
    const last = names.pop() ?? '';
    for (const name of names) await entry(name).hover();
    await entry(last).click();
  };
  // For entries that make the server send the dashboard again; the next right click then meets the
  // new component and not one about to vanish.
  const choose = async (...chosen: Parameters<typeof press>) => {
    await dashboard.locator('body').evaluate((body) => body.setAttribute('data-before', ''));
    await press(...chosen);
    await dashboard.locator('body:not([data-before]) [id="155_1"][multiselect]').waitFor();
  };
  await choose('10_1', 'Transparent');
  await choose('115_1', 'Show Alert formatting');
  await choose('140_1', 'Search by description');
  await choose('140_1', 'Restore', 'Last element');
  await choose('120_1', 'Range');
  await choose('115_2', 'Due date Period Filter');
  const tables = await dialogFrom(page, () => press('110_1', 'Link', 'Dynamic Table', 'Change Dimension'));
  await tables.getByLabel('Table 1').check();
  // Accepting the first window is what opens the second, so the acceptance itself is passed as the
  // action to watch.
  const dimensions = await dialogFrom(page, () => acceptDialog(tables));
  await dimensions.getByLabel('Customer group').check();
  await Promise.all([page.waitForResponse('**/loadeditstage.php?update=1'), acceptDialog(dimensions)]);
  await dashboard.waitForFunction('bLoading'); // no menu opens before
  await dashboard.locator('[id="140_1"][multiselect]').click({ button: 'right' });
  // `count()` does not wait. Seeing another entry first proves that the menu is open, or zero
  // would be found before it had opened.
  await dashboard.getByRole('menuitemcheckbox', { name: 'Show (All)' }).waitFor();
  expect(await dashboard.getByRole('menuitemcheckbox', { name: 'Search by description' }).count()).toBe(0);
  await page.keyboard.press('Escape');
  const analyses = await dialogFrom(page, () => press('115_2', 'Link', 'Favorite'));
  await acceptDialog(analyses);

  await page.getByRole('toolbar').getByRole('button', { name: 'Save' }).click();
  await page.waitForFunction('bDashSaved && frames.mainFrame.bLoading'); // the server has it
  await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_101.php`);
  const filter = page.frameLocator('#DIM1');
  await filter.getByText('Valencia').waitFor();
  // `isVisible()` answers at once, so it is asked after the filter has shown one of its elements.
  expect(await filter.locator('#myfilter').isVisible()).toBe(false);
  const colourOf = (selector: string) => page.locator(selector).evaluate((shown) => getComputedStyle(shown).color);
  await expect.poll(() => page.locator('#CELL1').innerText()).toMatch(/\d/);
  await expect.poll(() => colourOf('#CELL1')).not.toBe(await colourOf('#CELL2'));
  await journey.screenshot('designer-menus-read');

  const [amount, unitsOfLast] = ['#CELL1', '#CELL2'].map((id) => page.locator(id)) as [Locator, Locator];
  const before = await amount.innerText();
  const units = await unitsOfLast.innerText();
  await page.locator('#DFI_1_LB').click(); // the range begins a month earlier
  // The two values part here: the amount follows the longer range, while the units, set to go by
  // their due date period filter, keep their number.
  await expect.poll(async () => ['', before].includes(await amount.innerText())).toBe(false);
  await expect.poll(() => unitsOfLast.innerText()).toBe(units);
  const analysis = await dialogFrom(page, () => unitsOfLast.click());
  expect(analysis.url()).toContain('/openfav.php?key=');
  await page.getByRole('button', { name: 'Sales overview' }).click();
  await page.locator('#DTD1').getByText('Cafés').waitFor();
  expect(journey.errors).toEqual([]);
});
