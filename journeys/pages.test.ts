import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney();
});
afterAll(() => journey.close());

test.each([
  ['main.php', 'Sales overview'], // the title of its dashboard
  ['stagetree.php', 'Explorer'],
  ['projects/demo/JOVREL_STAGE_12.php', 'Sales overview'],
  ['projects/demo/JOVREL_STAGE_13.php', 'Product detail'],
  ['dimension.htm', 'Filter'],
  ['charts.html', 'Charts'],
])('%s loads without an error', async (path, title) => {
  journey.errors.length = 0;
  await journey.page.goto(`${journey.server.address}/${path}`);
  await expect.poll(() => journey.page.title()).toBe(title);
  expect(journey.errors).toEqual([]);
});
