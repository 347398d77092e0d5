/*
 * Walks through the workspace around a saved analysis: changing period and view, applying
 * operands, editing column properties and saving under a new name. Each test starts its own
 * journey, and the hook closes it afterwards. The analysis sits in a frame of the page and its
 * properties in a further frame inside that one, so the helpers build nested locators. These are
 * resolved anew at each use, which lets them outlast a command that reloads a frame.
 */
import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const analysis = (page: Page) => page.frameLocator('#framebody');
const table = (page: Page) => analysis(page).locator('#DTDN0');
const chart = (page: Page) => analysis(page).locator('#TDN0_CHART');
/** The page in the panel that shows. */
const properties = (page: Page) => analysis(page).frameLocator('#winVP section:not([hidden]) iframe');

test('explorer, period, table and chart share a page, and the chosen view outlives the next command', async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  await table(page).getByText('Asturias').waitFor();
  await analysis(page).getByRole('treeitem', { name: 'Duplicate as Period' }).waitFor();
  await analysis(page).getByRole('button', { name: 'Table + Chart' }).click();
  await chart(page).locator('svg').first().waitFor();
  await analysis(page).getByRole('button', { name: 'Previous Period' }).click();
  // Waiting for the new month first shows that the command was answered; without it, the chart of
  // the previous month could satisfy the next wait.
  await analysis(page).getByRole('button', { name: 'Feb 2024' }).waitFor();
  await chart(page).locator('svg').first().waitFor();
  await table(page).getByText('Asturias').waitFor();
  await journey.screenshot('workspace-both');
  // The exact name is needed because "Chart" is also part of "Table + Chart".
  await analysis(page).getByRole('button', { name: 'Chart', exact: true }).click();
  await table(page).waitFor({ state: 'hidden' });
  await journey.screenshot('workspace-chart');
  expect(journey.errors).toEqual([]);
});

test('operands, a template and another language are applied from one menu', async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  // Opens the menu behind a button, then a submenu, then picks an entry. The last step looks in
  // visible menus, as the same text may also stand in a hidden one.
  const apply = async (button: string, menu: string, choice: string) => {
    await analysis(page).getByRole('button', { name: button }).click();
    await analysis(page).locator('.menuBody').getByText(menu, { exact: true }).click();
    await analysis(page).locator('.menuBody:visible').getByText(choice, { exact: true }).click();
  };
  await table(page).getByText('46,179').waitFor();
  await apply('Apply', 'Operand', '10 % more');
  // 46,179 and 10 % more make 50,796.9, shown rounded as 50,797.
  await table(page).getByText('50,797').waitFor();
  await apply('Apply', 'Divisor Operand', 'Thousands');
  // The divisor works on the raised amount: 50,797 / 1,000 is shown as 51. The match is exact, so
  // that a longer number containing 51 doesn't count.
  await table(page).getByText('51', { exact: true }).waitFor();
  await apply('Apply', 'Language', 'Español');
  // The menu itself is in Spanish by now, so the same helper needs the Spanish labels; its first
  // click waits until the renamed button is there.
  await apply('Aplicar', 'Plantilla', 'Cabecera oscura');
  // A count is taken without waiting, hence the polling until the header has its Spanish name.
  await expect.poll(() => analysis(page).locator('#HTDN0').getByText('Importe').count()).toBeGreaterThan(0);
  await journey.screenshot('workspace-applied');
  expect(journey.errors).toEqual([]);
});

test("a click on a column's head shows its properties, which follow its menu", async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  const head = analysis(page).locator('#HTDN0').getByText('Amount');
  // The index counts from 0 in the table's body, so row(1) is the second row.
  const row = (at: number) => table(page).locator('#BTTDN0 tr').nth(at).innerText();
  await table(page).getByText('Asturias').waitFor();
  await head.click();
  await analysis(page).locator('.menuBody').getByText('Order', { exact: true }).click();
  await analysis(page).locator('.menuBody:visible').getByText('Descendent', { exact: true }).first().click();
  await expect.poll(() => row(1)).toContain('36,977'); // the first one stays

  await analysis(page)
    .getByRole('button', { name: /^Properties/ })
    .click();
  await properties(page).locator('#ckShowTotal').waitFor();
  await head.click();
  // The order chosen in the column's menu arrives in the panel: 2 stands for Descendent, and 1
  // below for Ascendent.
  await expect.poll(() => properties(page).locator('#cmbOrder').inputValue()).toBe('2');
  await journey.screenshot('workspace-column');
  // Now the other way round: the panel's choice has to reorder the table, bringing La Rioja to the
  // top.
  await properties(page).locator('#cmbOrder').selectOption('Ascendent');
  await expect.poll(() => row(0)).toContain('La Rioja');
  await analysis(page).getByRole('button', { name: 'Previous Period' }).click();
  await analysis(page).getByRole('button', { name: 'Feb 2024' }).waitFor();
  await expect.poll(() => properties(page).locator('#cmbOrder').inputValue()).toBe('1'); // the panel stays open
  expect(journey.errors).toEqual([]);
});

test('an analysis is saved from its page, and opens again with the view that it had', async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  await table(page).getByText('Asturias').waitFor();
  await analysis(page).getByRole('button', { name: 'Table + Chart' }).click();
  await chart(page).locator('svg').first().waitFor();
  await page.frameLocator('#frametoolbar').getByRole('button', { name: 'Save' }).click();
  // The Save button belongs to the toolbar's frame, but the dialog that it opens appears in the
  // frame of the analysis.
  const dialog = analysis(page).getByRole('dialog', { name: 'Favourites' });
  await dialog.getByRole('textbox').fill('Sales+units');
  await dialog.getByRole('button', { name: 'Save' }).click();
  await journey.screenshot('workspace-refused-name'); // the dialog stays open
  await dialog.getByRole('textbox').fill('Sales and units');
  await journey.screenshot('workspace-save');
  // Listening starts before Enter is pressed, otherwise a quick answer could be missed. Waiting
  // for it also keeps the navigation below from cutting the saving short.
  await Promise.all([page.waitForResponse('**/saveas2.php'), dialog.getByRole('textbox').press('Enter')]);

  await page.setViewportSize({ width: 390, height: 700 });
  // The new analysis is opened under key 101, beside the original under 23. A chart that shows
  // without another click proves that the view was saved too.
  await page.goto(`${journey.server.address}/openfav.php?key=101`);
  await table(page).getByText('Asturias').waitFor();
  await chart(page).locator('svg').first().waitFor();
  await journey.screenshot('workspace-small');
  await analysis(page)
    .getByRole('button', { name: /^Properties/ })
    .click();
  await properties(page).locator('#ckShowTotal').waitFor();
  await journey.screenshot('workspace-small-properties');
  expect(journey.errors).toEqual([]);
});
