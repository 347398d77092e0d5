import type { Frame, Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/** The dashboard as it was saved, in the designer and with its data. */
async function openDesigner(): Promise<Frame> {
  journey = await startJourney('/main.php');
  const { page, server } = journey;
  await page.request.post(`${server.address}/loadeditstage.php`, { form: { CompOption: 'DB', CompNewValue: 'Load' } });
  await page.getByRole('link', { name: 'Design' }).click();
  const designer = page.frameLocator('#mainFrame');
  await designer.locator('#DTD1').getByText('Cocoa').waitFor();
  await designer.locator('[id="155_1"][multiselect]').waitFor(); // it takes presses
  const frame = page.frame('mainFrame');
  if (!frame) throw new Error('The designer has no dashboard.');
  return frame;
}

/** Drags a part of the cube until it is over a component, and says what people read there. */
async function dragOver(name: string, target: Locator): Promise<string> {
  const { page } = journey;
  await page.frameLocator('#dataFrame').getByRole('treeitem', { name, exact: true }).first().hover();
  await page.mouse.down();
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  await page.mouse.move(x + width / 2, y + height / 2, { steps: 4 });
  return page.locator('#dragDiv').innerText();
}

test('what is dragged from the cube onto a component changes what that shows', async () => {
  const dashboard = await openDesigner();
  const { page } = journey;
  await page.getByRole('button', { name: 'Data' }).click();
  await journey.screenshot('designer-data');
  const branch = (name: string) => page.frameLocator('#dataFrame').locator('.treeRow', { hasText: name }).first();
  for (const name of ['Sales', 'Indicators']) await branch(name).locator('.treeExpander').click();
  const [value, filter] = ['115_1', '140_1'].map((id) => dashboard.locator(`[id="${id}"]`)) as [Locator, Locator];
  expect(await value.innerText()).toContain('Amount');

  await dragOver('Cost', filter);
  await journey.screenshot('designer-drop-refused');
  await page.mouse.up();
  expect(await dragOver('Cost', value)).toMatch(/Cost\s+Add Indicator/);
  await journey.screenshot('designer-drop');
  await page.mouse.up();
  await value.getByText('Cost').waitFor();
  await journey.screenshot('designer-dropped');

  await branch('Dimensions').locator('.treeExpander').click();
  await dragOver('Product', filter);
  await page.mouse.up();
  await dashboard.locator('#DIM1_MD_N', { hasText: 'Product' }).waitFor({ state: 'attached' });
  expect(journey.errors).toEqual([]);
});
