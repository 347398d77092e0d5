import { expect, test } from 'vitest';
import { startJourney } from './browser';

test('the main page loads', async () => {
  const journey = await startJourney();
  expect(await journey.page.title()).toBe('Web client');
  expect(journey.errors).toEqual([]);
  await journey.close();
});
