/*
 * Checks choices that replace or recalculate what a component shows, and that choosing the same
 * entry again brings the former display back. Components are opened by their ids in the designer's
 * frame, while formulas and lists of cells are filled in through windows caught with `dialogFrom`.
 * The second test repeats the formulas in Spanish, where names, decimal comma and thousands point
 * differ. Expected numbers follow from the sample's amount of 246,549.
 */
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, desktop, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test('menus draw a table as a view, chart values together and work one out, and each choice can be taken back', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const entry = (name: string) => dashboard.locator('[role=menu] tr').getByText(name, { exact: true });
  // Leaves the menu open with the last submenu unfolded; the caller clicks the final entry, which
  // may open a window.
  const open = async (component: string, ...submenus: string[]) => {
    await dashboard.locator(`[id="${component}"][multiselect]`).click({ button: 'right' });
    for (const name of submenus) await entry(name).hover();
  };
  await page.getByRole('link', { name: 'Design' }).click();

  const view = dashboard.locator('[id="180_2"]');
  await open('155_1', 'Draw Table');
  await entry('Tree Map').click();
  await view.getByText('Travel mug').waitFor();
  await journey.screenshot('designer-table-as-view');
  // The same two choices as above now act as a switch and remove the view.
  await open('155_1', 'Draw Table');
  await entry('Tree Map').click();
  await view.waitFor({ state: 'detached' });
  await dashboard.locator('[id="170_1"]').getByText('Amount and target', { exact: true }).waitFor(); // its chart stands there again

  const chart = dashboard.locator('[id="171_1"]');
  await open('115_1');
  await entry('Chart').click();
  await chart.getByText('246,549').waitFor();
  await open('115_1');
  const others = await dialogFrom(page, () => entry('Add Cell...').click());
  await others.getByText('Units').click();
  await acceptDialog(others);
  await chart.getByText('42,398').waitFor();
  await journey.screenshot('designer-chart-of-values');
  await open('115_1');
  await entry('Chart').click();
  await chart.waitFor({ state: 'detached' });

  const units = dashboard.locator('#CELL2');
  await open('115_2');
  const formula = await dialogFrom(page, () => entry('Calculated Indicator').click());
  await formula.locator('#formula').fill('2 * [Turnover]');
  await formula.locator('#okButton').click();
  // The reason for a refusal is read from the field's own validation message, which has to name
  // the unknown operand. The window stays open for the next attempt.
  const wrong = () => formula.locator('#formula').evaluate((field: HTMLTextAreaElement) => field.validationMessage);
  await expect.poll(wrong).toContain('[Turnover]');
  await formula.locator('#formula').fill('2 * ');
  // Choosing from the list completes the formula begun above to 2 * [Amount], and 2 × 246,549
  // gives the 493,098 awaited below.
  await formula.locator('#operands').selectOption('[Amount]');
  await acceptDialog(formula);
  await units.getByText('493,098').waitFor();
  await open('115_2');
  await entry('Calculated Indicator').click();
  // Choosing the entry a second time drops the formula, so the units show their own 42,398 again.
  await units.getByText('42,398').waitFor();
  expect(journey.errors).toEqual([]);
});

test('in Spanish, formulas take the names that the dashboard shows', async () => {
  journey = await startJourney('/main.php?nStage=101', { ...desktop, locale: 'es-ES' });
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await page.getByRole('link', { name: 'Diseño' }).click();
  await dashboard.locator('[id="115_2"][multiselect]').click({ button: 'right' });
  const formula = await dialogFrom(page, () => dashboard.getByText('Indicador calculado', { exact: true }).click());
  // The name is typed in lower case and the factor with a decimal comma: 1,5 × 246.549 is
  // 369.823,50.
  await formula.locator('#formula').fill('1,5 * [importe]');
  await acceptDialog(formula);
  await dashboard.locator('[id="115_2"]').getByText('369.823,50').waitFor();

  const table = dashboard.locator('[id="155_1"]');
  await table.and(dashboard.locator('[multiselect]')).click({ button: 'right' });
  await dashboard.getByText('Agregar', { exact: true }).hover();
  const column = await dialogFrom(page, () => dashboard.getByText('Columna calculada', { exact: true }).click());
  await column.locator('#name').fill('Parte');
  // Divides the number in the table's row by the whole amount: a row of about 9.024 out of 246.549
  // gives 3,66.
  await column.locator('#formula').fill('100 * {(2) Importe} / [importe]');
  await acceptDialog(column);
  await table.getByText('3,66', { exact: true }).waitFor(); // of 246.549
  await table.getByText('Parte', { exact: true }).click();
  const inPanel = page.frameLocator('#winVP iframe').locator('#formula');
  // The formula comes back with the name as the dashboard writes it, [Importe], although [importe]
  // was typed.
  await expect.poll(() => inPanel.inputValue()).toBe('100 * {(2) Importe} / [Importe]');
});
