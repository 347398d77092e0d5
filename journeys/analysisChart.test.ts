/*
 * The tests turn an analysis between table and chart and change its properties, all through menus
 * that the toolbar opens in another frame. A button is pressed in #frametoolbar, but its menu
 * appears in #framebody, so `choose` presses in the one and leaves the entries to `chooseIn`,
 * which looks in the other. Table and chart have an element each, and figures that appear in them
 * show that a choice has taken effect.
 */
import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, closeBy, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const analysis = (page: Page) => page.frameLocator('#framebody');
const table = (page: Page) => analysis(page).locator('#TDN0');
const chart = (page: Page) => analysis(page).locator('#TDN0_CHART');

/** Presses a button of the toolbar, and then one entry of its menu after the other. */
async function choose(page: Page, button: string, ...path: string[]): Promise<void> {
  await page.frameLocator('#frametoolbar').getByTitle(button, { exact: true }).click();
  await chooseIn(page, ...path);
}

/**
 * Also serves menus that were opened in another way than by the toolbar, such as the chart's own
 * Menu button.
 */
async function chooseIn(page: Page, ...path: string[]): Promise<void> {
  for (const entry of path) {
    // The last match is taken, since a text can occur in several menus that are in the page at
    // once.
    await analysis(page).locator('.menuBody').getByText(entry, { exact: true }).last().click();
  }
}

test('people turn the table into a chart, change it from toolbar and menu, and have it again after each answer', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  await table(page).getByText('Asturias').waitFor();
  await choose(page, 'Table/Graph', 'Bar');
  await chart(page).getByText('Asturias').waitFor();
  await choose(page, 'Series', 'Amount', 'Gallery', 'Line');
  await choose(page, 'Series', 'Units', 'Axis', 'Y2');
  await choose(page, 'Series', 'Units', 'Show point labels');
  // The figure shows in the chart once the point labels of Units are on.
  await chart(page).getByText('7,288').waitFor();
  await choose(page, 'Axis', 'Y2', 'Visible');
  await choose(page, 'Grid', 'Horizontal');
  await analysis(page).getByRole('button', { name: 'Menu' }).click();
  // Stops at an open menu, with no line type chosen. The next `chooseIn` picks its entry from the
  // menus left open here.
  await chooseIn(page, 'Series', 'Amount', 'Gallery');
  await journey.screenshot('analysis-chart');

  const colours = await dialogFrom(page, () => chooseIn(page, 'Custom colours'));
  await colours.getByRole('checkbox').first().check();
  await acceptDialog(colours);
  await chart(page).getByText('46,179').waitFor();
  await choose(page, 'Properties', 'Operand', '10 % more');
  // The operand raises 7,288 by a tenth to 8,016.8, which is shown as 8,017.
  await chart(page).getByText('8,017').waitFor();
  // Without a path only the button is pressed. The table that returns must carry the raised figure
  // too.
  await choose(page, 'Table/Graph');
  await table(page).getByText('8,017').waitFor();
  expect(journey.errors).toEqual([]);
});

test('the properties of an analysis are ticked as they are, and it opens once more in a window of its own', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  await table(page).getByText('Total').waitFor();
  await page.frameLocator('#frametoolbar').getByTitle('Total', { exact: true }).click();
  await table(page).getByText('Total').waitFor({ state: 'detached' });
  // The total is also missing while the frame is empty, so a row that stays is awaited as well.
  await table(page).getByText('Valencia').waitFor();
  // This dialog is left open on purpose, and then the analysis beneath it moves to another period.
  const unanswered = await dialogFrom(page, () => choose(page, 'Properties', 'Sort', 'Columns'));
  const earlier = page.frameLocator('#frametoolbar').getByTitle('Previous Period', { exact: true });
  await closeBy(unanswered, earlier); // it asked for the analysis that showed before
  // The next dialog must belong to the new analysis, so it is opened only after the new period
  // shows.
  await analysis(page).getByText('Feb 2024').first().waitFor();
  const order = await dialogFrom(page, () => choose(page, 'Properties', 'Sort', 'Columns'));
  await order.getByRole('button', { name: '↑ Units' }).click();
  await acceptDialog(order);
  await expect.poll(() => analysis(page).locator('#H0').innerText()).toMatch(/Region\s+Units\s+Amount/);
  await choose(page, 'Properties', 'Show');
  await journey.screenshot('analysis-properties');
  // The wait begins before the click, as a window that opens sooner would be missed.
  const opened = page.waitForEvent('popup');
  await choose(page, 'Properties', 'Duplicate');
  const copy = await opened;
  // The copy has Units before Amount, so it took over the order chosen above and not the one at
  // the start.
  await expect.poll(() => analysis(copy).locator('#H0').innerText()).toMatch(/Region\s+Units\s+Amount/);
  expect(journey.errors).toEqual([]);
});
