import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('on a %s the components of a slide show take turns', async (name, screen) => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_101.php', screen);
  const { page } = journey;
  const cost = page.locator('[id="115_3"]');
  const note = page.locator('[id="10_2"]');
  await cost.getByText(/\d/).waitFor();
  expect(await note.isVisible()).toBe(false);
  await page.locator('.swiper-pagination-bullet').last().click();
  await note.getByText('Targets change in January').waitFor();
  const isThere = async () => (await note.boundingBox())?.x === (await page.locator('.swiper').boundingBox())?.x;
  await expect.poll(isThere).toBe(true);
  await journey.screenshot(`slide-show-${name}`);
  expect(journey.errors).toEqual([]);
});
