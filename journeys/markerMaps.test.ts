import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { amount, memberTerm, product, region } from '../sample/business/cube';
import { MONTHLY, type Period, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const MAPS = '/projects/demo/JOVREL_STAGE_77.php';
const CANARIES = memberTerm(region, 5);
const [lastMonth, monthBefore] = periodsOf(MONTHLY).toReversed();

const markersOn = (page: Page, map: string) => page.frameLocator(map).locator('.outlineMarker');
const canariesOn = (page: Page, map: string) =>
  markersOn(page, map).and(page.frameLocator(map).getByTitle(/^Canarias/));

function amountText(filter: string, month: Period | undefined, of = region): string {
  const [row] = ask({ dimensions: [of], filter, periods: month ? [month] : [] });
  return (row?.totals[amount.measure] ?? 0).toLocaleString('en', { maximumFractionDigits: 0 });
}

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('markers follow the month, and a click on one filters or shows its values (%s)', async (name, screen) => {
  journey = await startJourney(MAPS, screen);
  const { page } = journey;
  const productsShow = async (filter: string) =>
    expect.poll(() => page.locator('#BTTD1').textContent()).toContain(amountText(filter, monthBefore, product));

  await expect.poll(() => markersOn(page, '#MAP2').count()).toBe(region.members.length);
  await expect.poll(() => canariesOn(page, '#MAP2').getAttribute('title')).toContain(amountText(CANARIES, lastMonth));
  await journey.screenshot(`markerMaps-${name}`);
  await page.evaluate('MAP2.keptMap = MAP2.map');
  await page.locator('#DFI_1_LB').click();
  await expect.poll(() => canariesOn(page, '#MAP2').getAttribute('title')).toContain(amountText(CANARIES, monthBefore));
  expect(await page.evaluate('MAP2.keptMap === MAP2.map')).toBe(true);

  await productsShow('');
  await canariesOn(page, '#MAP2').locator('.markerArea').click();
  await productsShow(CANARIES);
  await journey.screenshot(`markerMaps-filtered-${name}`);
  await page.locator('#MAP2_imgClear').click();
  await productsShow('');

  await canariesOn(page, '#MAP3').locator('.markerArea').click();
  const values = page.frameLocator('#MAP3').locator('.markerWindow');
  await expect.poll(() => values.textContent()).toContain(amountText(CANARIES, monthBefore));
  await journey.screenshot(`markerMaps-window-${name}`);
  expect(journey.errors).toEqual([]);
});
