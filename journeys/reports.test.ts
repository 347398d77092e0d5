import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney('/openfav.php?bRep=1&key=31&bEditMode=1');
});
afterAll(() => journey.close());

test('A saved report opens in its frames to be edited', async () => {
  const { page, errors } = journey;
  await page.frameLocator('#framebody').locator('#body').getByText('Amount').waitFor();
  expect(await page.title()).toBe('Report');
  expect(errors).toEqual([]);
});
