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

test('one finger scrolls the page over a map, and two move the map', async () => {
  journey = await startJourney(MAPS, phone);
  const { page } = journey;
  await canariesOn(page, '#MAP2').waitFor();
  const { x = 0, y = 0 } = (await page.locator('#MAP2').boundingBox()) ?? {};
  const touchScreen = await page.context().newCDPSession(page);
  const swipeUp = async (...fingers: number[]) => {
    const touch = (type: 'touchStart' | 'touchMove', up: number) => {
      const touchPoints = fingers.map((right, id) => ({ x: x + right, y: y + 200 - up, id }));
      return touchScreen.send('Input.dispatchTouchEvent', { type, touchPoints });
    };
    await touch('touchStart', 0);
    for (const up of [20, 60, 100]) await touch('touchMove', up);
    await touchScreen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  const latitude = () => page.evaluate('MAP2.map.center.lat');
  const before = await latitude();
  await swipeUp(100, 160);
  await expect.poll(latitude).toBeLessThan(Number(before));
  expect(await page.evaluate('scrollY')).toBe(0);
  const moved = await latitude();
  await swipeUp(100);
  await expect.poll(() => page.evaluate('scrollY')).toBeGreaterThan(50);
  expect(await latitude()).toBe(moved);
});

test('a marker leads to its dashboard', async () => {
  journey = await startJourney();
  const { page } = journey;
  await page.frameLocator('#mainFrame').getByRole('heading', { name: 'Sales overview' }).waitFor();
  await page.evaluate('Stage("JOVREL_STAGE_77.php")');
  const map = page.frameLocator('#mainFrame').frameLocator('#MAP3');
  const canaries = map.getByTitle(/^Canarias/).locator('.markerArea');
  await canaries.waitFor();
  await page.evaluate(`frames.mainFrame.MAP3.sScsKeyDefault = '1|68'`); // as its designer may choose
  await canaries.click();
  const [row] = ask({ dimensions: [], filter: CANARIES, periods: lastMonth ? [lastMonth] : [] });
  const needle = 'frames.mainFrame.oGauges?.GAU1?.aNeedles[0]?.value';
  await expect.poll(() => page.evaluate(needle)).toBe(row?.totals[amount.measure]);
  expect(journey.errors).toEqual([]);
});

test('without a map service, a picture stands for the map', async () => {
  journey = await startJourney('/images/googlemaps.jpg');
  const { page, server } = journey;
  await page.route('**/js/outlines.js', (route) => route.abort());
  await page.goto(server.address + MAPS);
  const picture = page.frameLocator('#MAP2').locator('#stillMap');
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await journey.screenshot('markerMaps-withoutService');
  expect(journey.errors).toEqual([]);
});

test('a map that the server could not give comes with the next month', async () => {
  journey = await startJourney('/images/googlemaps.jpg');
  const { page, server } = journey;
  const failed = page.waitForEvent('requestfailed');
  await page.route('**/gmXylar.php', (route) => route.abort(), { times: 2 });
  await page.goto(server.address + MAPS);
  await failed;
  await page
    .locator('#BTTD1')
    .getByText(amountText('', lastMonth, product))
    .first()
    .waitFor();
  await page.locator('#DFI_1_LB').click();
  await expect.poll(() => canariesOn(page, '#MAP2').getAttribute('title')).toContain(amountText(CANARIES, monthBefore));
});
