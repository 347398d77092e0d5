import type { Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test('a person opens the tree beside an analysis and changes the analysis with it', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const [box, tree] = [page.frameLocator('#framebody').locator('#TDN0'), page.frameLocator('#frametree')];
  const head = page.frameLocator('#framebody').locator('#H0');
  const node = (name: string): Locator => tree.getByRole('treeitem', { name, exact: true }).first();
  const row = (name: string): Locator => tree.locator('.treeRow', { has: node(name) }).first();
  const open = async (name: string, child: string): Promise<void> => {
    await row(name).locator('.treeExpander').click();
    await node(child).waitFor();
  };

  await box.getByText('Asturias').waitFor();
  await page.frameLocator('#frametoolbar').getByTitle('EAS Explorer').click();
  await node('Dimensions').waitFor();
  await open('Dimensions', 'Product');
  await row('Product').getByRole('checkbox').check();
  await row('Dimensions').getByRole('button', { name: 'Add Dimension' }).click();
  await head.getByText('Product').waitFor();
  expect(await row('Product').getByRole('checkbox').isChecked()).toBe(false);

  await open('Indicators', 'Planning');
  await open('Planning', 'Cost');
  await row('Cost').getByRole('checkbox').check();
  await row('Indicators').getByRole('button', { name: 'Add Indicator' }).click();
  await head.getByText('Cost').waitFor();
  await journey.screenshot('analysis-tree');
  expect(journey.errors).toEqual([]);
});
