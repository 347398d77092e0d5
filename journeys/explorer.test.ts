import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('dashboards open from the explorer, which marks the open one and keeps favourites (%s)', async (name, screen) => {
  journey = await startJourney('/', screen);
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const explorer = page.frameLocator('#treeFrame');
  await dashboard.getByRole('heading', { name: 'Sales overview' }).waitFor();
  await page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Sales overview' }).waitFor();
  await journey.screenshot(`explorer-${name}-favourites`);

  await explorer.getByRole('button', { name: 'Dashboards' }).click();
  await explorer.getByRole('treeitem', { name: 'Sales overview', selected: true }).waitFor();
  await explorer.getByRole('treeitem', { name: 'Product detail' }).click();
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();
  if (screen === phone) await page.locator('#menucollapse').click(); // the explorer has made room
  await explorer.getByRole('treeitem', { name: 'Product detail', selected: true }).waitFor();
  await journey.screenshot(`explorer-${name}-dashboards`);

  const row = explorer.locator('.treeRow', { hasText: 'Product detail' });
  await row.getByRole('button', { name: 'Add to list of Favorites' }).click();
  await row.getByRole('button', { name: 'Remove from Favorites list' }).waitFor();
  await page.reload();
  await page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Product detail' }).waitFor();
  for (const section of ['Enterprise Analysis', 'Reports', 'Scorecard explorer']) {
    await explorer.getByRole('button', { name: section }).click();
    await journey.screenshot(`explorer-${name}-${section.split(' ')[0]}`);
  }
  expect(journey.errors).toEqual([]);
});
