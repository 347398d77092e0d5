import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('the explorer comes and goes, and a link leads to another dashboard with its filter (%s)', async (name, screen) => {
  journey = await startJourney('/', screen);
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const row = dashboard.locator('#BTTD1 tr', { hasText: 'Cold brew' }).first();
  await row.waitFor();
  await page.evaluate('mainFrame.isSame = true');
  const menu = page.locator('#menucollapse');
  const explorer = page.locator('#treeFrame');
  const widths = () => page.evaluate('[document.documentElement.scrollWidth, mainFrame.innerWidth]');
  expect(await explorer.isVisible()).toBe(false);
  expect(await widths()).toEqual([screen.viewport?.width, screen.viewport?.width]);
  await journey.screenshot(`main-${name}`);

  await menu.click();
  expect(await explorer.isVisible()).toBe(true);
  await journey.screenshot(`main-explorer-${name}`);
  await menu.click();
  expect(await explorer.isVisible()).toBe(false);
  expect(await page.evaluate('mainFrame.isSame'), 'the dashboard loaded again').toBe(true);

  await row.locator('td').last().click();
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();
  await dashboard.locator('#BTTD1 tr', { hasText: 'Cold brew' }).first().waitFor();
  await page.waitForTimeout(1000);
  await journey.screenshot(`main-link-${name}`);
  expect(await dashboard.locator('#BTTD1 tr').count()).toBe(1);
});
