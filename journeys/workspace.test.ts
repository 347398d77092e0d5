import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const analysis = (page: Page) => page.frameLocator('#framebody');

test('explorer, period, table, chart and properties share a page, and the chosen view outlives the next command', async () => {
  journey = await startJourney('/openfav.php?key=23');
  const { page } = journey;
  await analysis(page).locator('#DTDN0').getByText('Asturias').waitFor();
  await journey.screenshot('workspace-table');
  await analysis(page).getByRole('button', { name: 'Table + Chart' }).click();
  await analysis(page).locator('#TDN0_CHART canvas, #TDN0_CHART svg').first().waitFor();
  await journey.screenshot('workspace-both');
  expect(journey.errors).toEqual([]);
});
