/*
 * Moves, widens and nudges an element with raw mouse events, then resizes a band, and compares
 * boxes in pixels as it goes. The steps build on one another: places are reckoned from the first
 * measurement plus what has been done since, so a changed distance has to be carried into the
 * later steps. The definition is taken from the page's own script, not from the server.
 */
import type { Locator } from 'playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney('/report.php?editMode=1');
});
afterAll(() => journey.close());

test('People lay out a report: they move an element, make it wider and nudge it, and its definition follows', async () => {
  const { page, errors, screenshot } = journey;
  const body = page.locator('#body');
  const amount = body.getByText('Amount');
  await amount.waitFor();
  await screenshot('report layout');
  const before = await amount.boundingBox();
  if (!before) throw new Error('The element has no place.');
  const x = before.x + before.width / 2;
  const y = before.y + before.height / 2;

  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + 20, y, { steps: 4 });
  // Both moves count from the start, so the element ends 40 to the right and 2 up.
  await page.mouse.move(x + 40, y - 2, { steps: 4 });
  await page.mouse.up();
  await expect.poll(async () => (await amount.boundingBox())?.x).toBe(before.x + 40);
  // The element is still selected after the drag, and the key takes it back one pixel, from 40 to
  // 39.
  await page.keyboard.press('ArrowLeft');
  await expect.poll(async () => (await amount.boundingBox())?.x).toBe(before.x + 39);

  // Aims 3 pixels beyond the right edge as it is now. For a box that began at 100 and is 80 wide,
  // that is 100 + 39 + 80 + 3 = 222.
  const edge = [before.x + 39 + before.width + 3, before.y - 2 + before.height / 2] as const;
  await page.mouse.move(...edge);
  await page.mouse.down();
  await page.mouse.move(edge[0] + 30, edge[1], { steps: 4 });
  await page.mouse.up();
  await expect.poll(async () => (await amount.boundingBox())?.width).toBe(before.width + 30);

  const saved = await page.evaluate(() => {
    const { arrSections } = window as unknown as { arrSections: { save(): string }[] };
    // Without a section this is undefined, and the check below fails.
    return arrSections[0]?.save();
  });
  expect(saved).toContain('_#XWProps#_409,6,190,18,');

  const header = page.locator('#header');
  const { x: start, y: top, height } = (await header.boundingBox()) ?? { x: 0, y: 0, height: 0 };
  // The lower edge is gripped one pixel inside the band; from −1 to +29 makes it 30 higher.
  await page.mouse.move(start + 100, top + height - 1);
  await page.mouse.down();
  await page.mouse.move(start + 100, top + height + 29, { steps: 4 });
  await page.mouse.up();
  // Moving on after the release must not stretch the band further.
  await page.mouse.move(start + 100, top + height + 60);
  expect((await header.boundingBox())?.height).toBe(height + 30);

  const lowest = await lowestElement(header);
  await page.mouse.move(start + 100, top + height + 29);
  await page.mouse.down();
  // Tries to push the edge up to 2 pixels below the top, past the elements on the band.
  await page.mouse.move(start + 100, top + 2, { steps: 4 });
  await page.mouse.up();
  const lower = await header.boundingBox();
  expect(lower && lower.y + lower.height, 'what lies on the band stays on it').toBeCloseTo(lowest, 0);
  expect(errors).toEqual([]);
});

/**
 * The bottoms are relative to the viewport, as is `boundingBox()` for a band in the main page, so
 * the two can be compared. A band without elements gives -Infinity.
 */
async function lowestElement(band: Locator): Promise<number> {
  const bottoms = await band
    .locator('.reportElement')
    .evaluateAll((elements) => elements.map((element) => element.getBoundingClientRect().bottom));
  return Math.max(...bottoms);
}
