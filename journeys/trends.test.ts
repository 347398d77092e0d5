import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

const DASHBOARD = '/projects/demo/JOVREL_STAGE_66.php';

/** How many points the trend beside a value has. */
const points = (value: number) =>
  journey.page.evaluate(`aChartsHC.divCELLP${value}_Trend?.series[0]?.points.length ?? 0`);

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('values show how they came about, month by month: %s', async (name, screen) => {
  journey = await startJourney(DASHBOARD, screen);
  const { page } = journey;
  for (const value of [1, 2, 3]) await expect.poll(() => points(value)).toBe(13);
  for (const picture of await page.locator('#BTTD1 img').all())
    await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await journey.screenshot(`trends-${name}`);
  const trend = page.locator('#divCELLP1_Trend');
  const { width = 0 } = (await trend.boundingBox()) ?? {};
  await trend.hover({ position: { x: width * 0.5, y: 30 } });
  await expect.poll(() => page.locator('.chartTooltip').innerText()).toMatch(/Amount\s+Sep 2023\s+[\d,]+/);
  await journey.screenshot(`trend-tooltip-${name}`);
});

test('the small pictures of a table follow the month; when the server has none, the table says so', async () => {
  journey = await startJourney(DASHBOARD);
  const { page } = journey;
  const picture = page.locator('#TD1_R1_C3');
  await expect.poll(() => picture.getAttribute('src')).toMatch(/^temp/);
  const march = await picture.getAttribute('src');
  const before = page.locator('.period').getByText('‹');
  await before.click();
  await page.locator(`#TD1_R1_C3[src^="temp/"]:not([src="${march}"])`).waitFor();

  await page.route(/createimagecharttrend|_R\d+C\d+\.png/, (route) => route.fulfill({ status: 500 }));
  await before.click();
  await page.locator('#DTD1[data-failed]').waitFor();
  await expect.poll(() => page.locator('#BTTD1').innerText()).toMatch(/Hotels\s+[\d,]+/);
  await journey.screenshot('trends-failed');
});

test('a table that the server paints goes back to all members with the values above it', async () => {
  journey = await startJourney(DASHBOARD);
  const { page } = journey;
  const choose = async (member: string) => {
    await page.frameLocator('#DIM1').locator('#mybutton').click();
    await page.locator('#DataDiv1').getByText(member, { exact: true }).click();
    await page.locator('#DataDiv1').getByText('OK').click();
  };
  const cafes = () => page.locator('#BTTD1 tr').first().innerText();
  await choose('House coffee');
  await expect.poll(cafes).toMatch(/Cafés\s+6,948/);
  await choose('All - Product');
  await expect.poll(cafes).toMatch(/Cafés\s+71,646/);
});

test('the lines on cards stay whole when the cards get narrower with the window', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_52.php', { viewport: { width: 900, height: 800 } });
  const { page } = journey;
  await page.locator('.tableCard svg').last().waitFor();
  await page.setViewportSize(desktop.viewport ?? { width: 1280, height: 800 });
  const cut = () =>
    page.locator('.tableCard svg').evaluateAll((lines) => {
      const edge = (element: Element | null) => element?.getBoundingClientRect().right ?? 0;
      return lines.filter((line) => edge(line) > edge(line.closest('.tableCard'))).length;
    });
  await expect.poll(cut).toBe(0);
});
