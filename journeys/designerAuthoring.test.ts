import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const dashboardOf = (page: Page) => page.frameLocator('#mainFrame');
const panelOf = (page: Page) => page.frameLocator('#winVP iframe');

async function openDesigner(screen = desktop): Promise<Page> {
  journey = await startJourney('/main.php', screen);
  const { page, server } = journey;
  await page.request.post(`${server.address}/loadeditstage.php`, { form: { CompOption: 'DB', CompNewValue: 'Load' } });
  await page.getByRole('link', { name: 'Design' }).click();
  await ready(page);
  return page;
}

async function ready(page: Page): Promise<void> {
  const designer = dashboardOf(page);
  await designer.locator('#DTD1').getByText('Cocoa').waitFor();
  await designer.locator('[id="155_1"][multiselect]').waitFor(); // it takes presses
}

test('what is selected shows its properties', async () => {
  const page = await openDesigner();
  await journey.screenshot('authoring-start');
  await dashboardOf(page).locator('[id="115_1"]').click();
  await panelOf(page).locator('#name').waitFor();
  await journey.screenshot('authoring-value');
  await panelOf(page).locator('#name').fill('Sold this month');
  await panelOf(page).locator('#name').press('Tab');
  await dashboardOf(page).getByText('Sold this month').waitFor();
  await journey.screenshot('authoring-renamed');
  await dashboardOf(page).locator('#DTD1').getByText('Cocoa').click();
  await panelOf(page).locator('#total').waitFor();
  await journey.screenshot('authoring-table');
  expect(journey.errors).toEqual([]);
});
