import { afterEach, expect, test } from 'vitest';
import { acceptDialog, closeBy, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test('the menu of a designed table adds a dimension and an indicator and shows subtotals, and all is saved', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const table = dashboard.locator('[id="155_1"]');
  const heads = dashboard.locator('#HTD1 th');
  const entry = (name: string) => dashboard.locator('[role=menu] tr').getByText(name, { exact: true });
  const open = async (...submenus: string[]) => {
    await dashboard.locator('[id="155_1"][multiselect]').click({ button: 'right' });
    for (const name of submenus) await entry(name).hover();
  };
  await page.getByRole('link', { name: 'Design' }).click();
  await table.getByText('Cocoa').first().waitFor();

  await open('Add', 'Dimension');
  await journey.screenshot('designer-table-add');
  await entry('Region').click();
  await expect.poll(() => heads.allInnerTexts()).toEqual(['Product', 'Region', 'Amount', 'Target']);

  await open('Add');
  const indicators = await dialogFrom(page, () => entry('Indicators').click());
  await indicators.getByText('Units').click();
  await closeBy(indicators, indicators.getByRole('button', { name: 'Next' }));
  await expect.poll(() => heads.allInnerTexts()).toEqual(['Product', 'Region', 'Amount', 'Target', 'Units']);

  await open('Show');
  await journey.screenshot('designer-table-show');
  await entry('Show Row Subtotal').click();
  const subtotal = table.getByRole('row', { name: 'Total 9,030 10,501 1,806' });
  await subtotal.waitFor();

  await page.getByRole('toolbar').getByRole('button', { name: 'Save' }).click();
  await page.waitForFunction('bDashSaved && frames.mainFrame.bLoading'); // the server has it
  const giveUp = { CompOption: 'DB', CompNewValue: 'Load' }; // what isn't stored
  await page.request.post(`${journey.server.address}/loadeditstage.php`, { form: giveUp });
  await page.reload();
  await subtotal.waitFor();
  expect(await heads.allInnerTexts()).toEqual(['Product', 'Region', 'Amount', 'Target', 'Units']);

  await open('Add', 'Pivot dimension');
  const months = await dialogFrom(page, () => entry('Date Pivot').click());
  await months.locator('#first').fill('2024-02');
  await acceptDialog(months);
  await dashboard.locator('#HTD1').getByText('Feb 2024').waitFor();
  await table.getByText('17,328').first().waitFor();
  expect(journey.errors).toEqual([]);
});
