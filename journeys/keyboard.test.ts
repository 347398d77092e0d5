/*
 * Uses the dashboard by keyboard alone and checks along the way where the focus has gone. tabTo
 * moves to a control by its name, press sends keys in order, and focusOn checks the result. Steps
 * start from the focus that the ones before them left, so their order matters.
 */
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';
import { focusOn, press, tabTo } from './keys';

let journey: Journey;
afterEach(() => journey.close());

test('a person without a mouse filters, goes back in time, sorts, follows a link and opens a dashboard', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const regions = dashboard.locator('#BTTD1 td:first-child');
  await regions.getByText('Madrid').waitFor();

  await tabTo(page, 'All - Region');
  await press(page, 'Enter');
  await dashboard.locator('#DataDiv1 input:focus').waitFor();
  // A letter goes to the entry that begins with it and the space bar ticks it, so these four keys
  // pick Madrid and Valencia.
  await press(page, 'm', ' ', 'v', ' ');
  await journey.screenshot('keyboard-filter');
  await press(page, 'Enter');
  await expect.poll(() => regions.allTextContents()).toEqual(['Madrid', 'Valencia', 'Total']);
  await focusOn(page, '(Customized)');

  await tabTo(page, 'Mar 2024');
  // From Mar 2024 to Oct 2023 is five months back: one for ArrowLeft and four for ArrowUp.
  await press(page, 'Enter', 'ArrowLeft', 'ArrowUp');
  await focusOn(page, 'Oct 2023');
  await journey.screenshot('keyboard-period');
  await press(page, 'Enter');
  await dashboard.locator('#DFI_1_LBL').getByText('Oct 2023').waitFor();
  await focusOn(page, 'Oct 2023');

  await tabTo(page, 'Region');
  await press(page, 'ArrowRight', 'Enter');
  await focusOn(page, 'Edit');
  await press(page, 'o', 'ArrowRight');
  await journey.screenshot('keyboard-column-menu');
  await press(page, 'Enter');
  // The new order turns the two regions round but leaves Total at the end.
  await expect.poll(() => regions.allTextContents()).toEqual(['Valencia', 'Madrid', 'Total']);
  await focusOn(page, 'Amount, €');
  await press(page, 'ArrowDown', 'ArrowLeft');
  await focusOn(page, 'Valencia');
  await journey.screenshot('keyboard-link');
  await press(page, 'Enter');
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();

  await tabTo(page, 'Explorer');
  await press(page, 'Enter');
  await tabTo(page, 'Dashboards');
  await press(page, 'Enter');
  await tabTo(page, 'Product detail');
  await press(page, 'ArrowDown');
  await focusOn(page, 'Key figures');
  await journey.screenshot('keyboard-explorer');
  await press(page, 'Enter');
  await dashboard.getByRole('heading', { name: 'Key figures' }).waitFor();
  expect(journey.errors).toEqual([]);
});

test('a menu opens below its button, and gives the focus back', async () => {
  journey = await startJourney();
  const { page } = journey;
  await page.frameLocator('#mainFrame').locator('#BTTD1').getByText('Madrid').waitFor();
  await tabTo(page, 'demo');
  await press(page, 'Enter');
  await focusOn(page, 'Refresh');
  const button = await page.locator('#mainMenu').boundingBox();
  const menu = await page.frameLocator('#mainFrame').getByRole('menu').boundingBox();
  // Both boxes are measured from the page's main frame, so they can be compared although the menu
  // lies in another frame. A button at y 10, 30 high, with a menu at y 45 gives a gap of 5, within
  // the 20 allowed.
  expect(Math.abs((menu?.y ?? 0) - (button?.y ?? 0) - (button?.height ?? 0))).toBeLessThan(20);
  expect((menu?.x ?? 0) + (menu?.width ?? 0)).toBeGreaterThan(button?.x ?? 0);
  await press(page, 'Escape');
  await focusOn(page, 'demo');

  await tabTo(page, '246,549 €');
  await press(page, 'Enter');
  await focusOn(page, 'Trend');
  await press(page, 'Escape');
  await focusOn(page, '246,549 €');
});
