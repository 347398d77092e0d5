/*
 * One test makes an analysis template and then uses it twice, from a value on the dashboard and
 * from a value inside the resulting analysis. The windows open from each other: the list of
 * templates from the page, the wizard from the list, the formula from the wizard, and each is
 * passed on as a page. Every step of the wizard is awaited by its heading before it is filled in,
 * and what is entered there has to show in the analysis at the end.
 */
import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, analysisFrom, closeBy, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/**
 * The name must match exactly, as a longer name that contains it would match as well.
 */
const press = (wizard: Page, name: string) => wizard.getByRole('button', { name, exact: true }).click();
const stepTo = (wizard: Page, title: string) => wizard.getByRole('heading', { name: title }).waitFor();

/**
 * For windows that the test has opened itself.
 */
async function shot(page: Page, name: string): Promise<void> {
  await page.screenshot({ path: `dist/screenshots/${name}.png` });
}

test('a template made in five steps is offered in the menu of a value, and lays out the analysis', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  // Given as a string, the expression runs in the page's global scope and can reach the frame by
  // its name.
  const templates = await dialogFrom(page, () => page.evaluate('frames.mainFrame.MainMenu(23)'));
  const wizard = await dialogFrom(templates, () => press(templates, 'New'));

  await wizard.getByLabel('Name').fill('Against last year');
  await shot(wizard, 'template-name');
  await press(wizard, 'Next');
  await stepTo(wizard, 'Select number of Dimensions');
  await wizard.getByLabel('Dimensions').fill('2');
  await press(wizard, 'Next');
  await stepTo(wizard, 'Charts');
  await shot(wizard, 'template-charts');
  await press(wizard, 'Next');
  await stepTo(wizard, 'Select the Columns');
  await press(wizard, 'Add');
  await wizard.locator('#period').selectOption('Previous year');
  await press(wizard, 'Add');
  await wizard.locator('#see_as').selectOption('Calculated Column');
  const formula = await dialogFrom(wizard, () => press(wizard, 'Formula'));
  await formula.locator('#name').fill('More');
  await formula.locator('#formula').fill('{(3) None} - {(4) None}');
  await acceptDialog(formula);
  // The formula's result has to arrive in the wizard before Add is pressed, so the length of
  // `Params_ret` is polled until it is four.
  await expect.poll(() => wizard.evaluate('Params_ret.length')).toBe(4);
  await press(wizard, 'Add');
  await wizard.locator('#col_2').click();
  await shot(wizard, 'template-columns');
  await press(wizard, 'Next');
  await stepTo(wizard, 'Publish Analysis Template');
  await shot(wizard, 'template-receivers');
  // The route is set on the list and not on the wizard, because the list's window sends the
  // request. It fails once, so the Save in the alert gets through.
  await templates.route('**/ana_templates.php', (route) => route.abort(), { times: 1 });
  await closeBy(wizard, wizard.getByRole('button', { name: 'Ok', exact: true }));
  await templates.getByRole('alert').getByRole('button', { name: 'Save' }).click(); // the server was away
  await templates.getByText('Against last year').waitFor();
  await shot(templates, 'templates');
  await templates.close();

  await dashboard.locator('#BTTD1 td[id*="_XWId_"]:visible').first().click();
  // Submenus open under the pointer, so the way to the template is hovered and only the last entry
  // is clicked.
  await dashboard.getByText('Advanced', { exact: true }).hover();
  await dashboard.getByText('Analysis Templates', { exact: true }).hover();
  await journey.screenshot('template-in-menu');
  const [analysis] = await analysisFrom(page, () => dashboard.getByText('Against last year', { exact: true }).click());
  const table = analysis.frameLocator('#framebody').locator('#TDN0');
  // More is the name given to the calculated column, so the table is laid out by the template.
  await table.getByText('More').first().waitFor();
  await shot(analysis, 'template-analysis');

  const inside = analysis.frameLocator('#framebody');
  await table.locator('td[id*="_XWId_"]:visible').first().click();
  await inside.getByText('Advanced', { exact: true }).hover();
  await inside.getByText('Analysis Templates', { exact: true }).hover();
  // Inside an analysis the template first asks for a dimension in a dialog, while from the
  // dashboard it opened the analysis directly.
  const dimension = await dialogFrom(analysis, () => inside.getByText('Against last year', { exact: true }).click());
  await dimension.locator('#dimension').selectOption('Region');
  await acceptDialog(dimension);
  await table.getByText('Region').first().waitFor();
  await shot(analysis, 'template-analysis-further');
  expect(journey.errors).toEqual([]);
});
