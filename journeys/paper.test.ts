import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/** In pixels, how far these stand out of their box while the page is printed, which has less room than the window. */
async function overhangOnPaper(dashboard: number, box: string, parts: string, frame: string): Promise<number> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${dashboard}.php`);
  const { page } = journey;
  const place = frame === 'window' ? page : page.frameLocator(`#${frame}`);
  await place.locator(`${box} ${parts}`).last().waitFor();
  await page.evaluate(`${frame}.matchMedia('print').addEventListener('change', ({ matches }) => {
    if (!matches) return;
    const box = ${frame}.document.querySelector('${box}');
    const room = box.getBoundingClientRect();
    const places = Array.from(box.querySelectorAll('${parts}'), (part) => part.getBoundingClientRect());
    overhang = Math.max(...places.flatMap(({ right, bottom }) => [right - room.right, bottom - room.bottom]));
  })`);
  await page.pdf();
  return page.evaluate<number>('overhang');
}

test.each([
  ['a chart has all its bars', 40, '#DTD9_CHART', '.chartSeries path', 'window'],
  ['a table has all its months', 17, '#DTD101', 'tr:first-child td', 'window'],
  ['a map has all its markers', 77, '.outlineMap', '.markerArea', 'MAP2'],
])('on paper, %s', async (_, dashboard, box, parts, frame) => {
  expect(await overhangOnPaper(dashboard, box, parts, frame)).toBeLessThan(1);
});
