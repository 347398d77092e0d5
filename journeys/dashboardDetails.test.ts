import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const tablet = { viewport: { width: 1024, height: 768 }, hasTouch: true, isMobile: true };
const designOf = (page: Page) => page.frameLocator('#mainFrame');
const header = (page: Page, name: string) => page.locator('#divDesignHeader').getByRole('button', { name });

async function openDesigner(screen = desktop): Promise<Page> {
  journey = await startJourney('/main.php', screen);
  const { page } = journey;
  await page.getByRole('link', { name: 'Design' }).click();
  await designOf(page).locator('#DTD1').getByText('Cocoa').waitFor();
  return page;
}

test('an author changes the size, the name and the grid of a dashboard among its details', async () => {
  const page = await openDesigner();
  const stage = designOf(page).locator('#DivDash');
  const value = stage.locator('[id="115_1"]');
  await stage.locator('[id="155_1"][multiselect]').waitFor();
  await value.click();
  await page.frameLocator('#winVP iframe').locator('#name').waitFor();
  await header(page, 'Dashboard details').click();
  await page.keyboard.press('Delete'); // what was selected is out of sight
  await journey.screenshot('details-size');
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.locator('#idCustomW4').fill('0');
  await page.getByRole('button', { name: 'Apply' }).click();
  await page.locator('#idCustomW4:focus').fill('1000');
  await page.locator('#idCustomH4').fill('700');
  await journey.screenshot('details-own-size');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect.poll(() => stage.evaluate(({ style }) => [style.width, style.height])).toEqual(['1000px', '700px']);

  await page.getByRole('tab', { name: 'Cache' }).click();
  await journey.screenshot('details-cache');
  await page.getByRole('tab', { name: 'Properties' }).click();
  await page.getByRole('checkbox', { name: 'Sync components with each other' }).check();
  await page.getByRole('textbox', { name: 'Name' }).fill('Sales <b>& more</b>');
  await expect.poll(() => page.evaluate('frames.mainFrame.aCompsInfo?.INFO.Stage[9]')).toBe(1); // it came anew
  await stage.locator('[id="155_1"][multiselect]').waitFor({ state: 'attached' });
  await page.getByRole('textbox', { name: 'Name' }).press('Tab');
  await page.locator('#divDesHeaderDashName').getByText('Sales <b>& more</b>', { exact: true }).waitFor();
  await page.getByRole('slider', { name: 'Snap to grid' }).fill('25');
  await page.getByText('Snap to grid(25px)').waitFor();
  await expect.poll(() => page.evaluate('frames.mainFrame.nRangeMoveResize')).toBe(25);
  await journey.screenshot('details-properties');

  await page.getByRole('tab', { name: 'Templates' }).click();
  await page.getByRole('tabpanel', { name: 'Templates' }).frameLocator('iframe').getByText('Sand').click();
  await expect.poll(() => stage.evaluate(({ style }) => style.background)).toBe('rgb(251, 246, 236)');
  await journey.screenshot('details-templates');
  await header(page, 'Design').click();
  await designOf(page).locator('#DTD1').getByText('Cocoa').waitFor();
  await value.waitFor();
  await journey.screenshot('details-design');
  expect(journey.errors).toEqual([]);
});

test('a setting that the server did not get goes back, and one that it only notes goes with the next change', async () => {
  const page = await openDesigner();
  await designOf(page).locator('[id="155_1"][multiselect]').waitFor();
  await header(page, 'Dashboard details').click();
  await page.getByRole('tab', { name: 'Properties' }).click();
  const synchronised = page.getByRole('checkbox', { name: 'Sync components with each other' });
  const name = page.getByRole('textbox', { name: 'Name' });
  const failed = page.getByRole('dialog').filter({ hasText: 'The service is not available' });
  await page.route('**/loadeditstage.php*', (route) => route.fulfill({ status: 500 }));
  await name.fill('Sales & more');
  await name.press('Tab');
  await failed.getByRole('button').click();
  await synchronised.click();
  await failed.getByRole('button').click();
  await expect.poll(() => synchronised.isChecked()).toBe(false);
  expect(await name.inputValue()).toBe('Sales & more');
  await journey.screenshot('details-failed');

  await page.unroute('**/loadeditstage.php*');
  await synchronised.click();
  await expect.poll(() => page.evaluate('frames.mainFrame.aCompsInfo?.INFO.Stage[9]')).toBe(1);
  expect(await page.evaluate('frames.mainFrame.aCompsInfo?.INFO.Stage[15]')).toBe('Sales & more');
  expect(journey.errors).toEqual([]);
});

test('on a tablet people and groups are invited, and are still there when the dashboard opens again', async () => {
  const page = await openDesigner(tablet);
  const available = page.locator('#grdAvailUsers');
  const invited = page.locator('#grdAssocUsers');
  await header(page, 'Invite users').tap();
  await expect.poll(() => available.getByRole('option').allTextContents()).toEqual(['Ana', 'Luis', 'Mia', 'Noor']);
  await available.getByText('Luis').tap();
  await available.getByText('Noor').tap();
  await page.locator('#btnAssocUser').tap();
  await available.getByText('Ana').dragTo(invited);
  await invited.getByText('Luis').dblclick();
  await journey.screenshot('guests-tablet');
  await header(page, 'Invite groups').tap();
  await page.locator('#grdAvailGroups').getByText('R&D <lab>').dblclick();
  await journey.screenshot('guests-groups');
  await expect.poll(() => page.evaluate('Object.keys(aAssocGroups ?? {}).length')).toBe(1); // the last answer is here

  await page.reload();
  await designOf(page).locator('#DTD1').getByText('Cocoa').waitFor();
  await header(page, 'Invite users').tap();
  await expect.poll(() => invited.getByRole('option').allTextContents()).toEqual(['Ana', 'Noor']);
  await header(page, 'Invite groups').tap();
  await page.locator('#grdAssocGroups').getByText('R&D <lab>').waitFor();
  expect(journey.errors).toEqual([]);
});

test('the filters in force show in a window, and the models take the place of the dashboard', async () => {
  const page = await openDesigner();
  await page.evaluate(`showMasterFilterWindow('3_XWDim_2_XWDim_5_XWDim_f_XWDim_Region [<b>Asturias</b>]', { 3: 0 })`);
  await page.frameLocator('.ui-window iframe').getByText('Region [<b>Asturias</b>]', { exact: true }).waitFor();
  await journey.screenshot('master-filter');
  await page.getByRole('dialog', { name: 'Filters applied' }).getByRole('button', { name: 'Close' }).click();
  await page.evaluate(`showModelManager('Settings')`);
  await designOf(page).getByText('What it was asked for').click();
  await designOf(page).getByText('CatalogSectionCollection').waitFor();
  expect(journey.errors).toEqual([]);
});
