import { afterEach, expect, test } from 'vitest';
import { memberTerm, product } from '../sample/business/cube';
import { inputOf } from '../sample/dashboards/view';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { type AppJourney, desktop, type Journey, phone, signIn, startApp, startJourney } from './browser';

const NO_DATA = 'No data available';
/** A Venn diagram has five circles at most. */
const GROUPS = ['Cafés', 'Hotels', 'Offices', 'Online', 'Restaurants'];

let opened: Journey | AppJourney;
let server: SampleServer | undefined;
afterEach(async () => {
  await opened.close();
  await server?.close();
  server = undefined;
});

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)(
  'views show what their tables hold, follow months and filters, and say when there is nothing (%s)',
  async (name, screen) => {
    const journey = await startJourney('/projects/demo/JOVREL_STAGE_69.php', screen);
    opened = journey;
    const { page } = journey;
    const months = page.locator('#MAP2 .colLabel');
    await expect.poll(() => months.allTextContents()).toHaveLength(12);
    await expect.poll(() => page.locator('#MAP3 text').allTextContents()).toEqual(GROUPS);
    await expect.poll(() => page.evaluate('Object.values(aComponentList).every(Boolean)')).toBe(true);
    await journey.screenshot(`views-${name}`);
    const beyondCard = () =>
      page.locator('#MAP1').evaluate((view) => view.clientWidth - (view.parentElement?.clientWidth ?? 0));
    await page.setViewportSize({ width: 844, height: 390 });
    await expect.poll(beyondCard).toBe(0);
    await expect.poll(() => page.locator('#MAP2').evaluate((view) => view.scrollWidth - view.clientWidth)).toBe(0);

    await page.locator('#DFI_1_LB').click();
    await expect.poll(() => months.last().textContent()).toBe('Feb 2024');
    const field = inputOf(product);
    const filterBy = (key: number) =>
      page.evaluate(`UpdStageSync('${field}', '${field}', '${memberTerm(product, key)}')`);
    await filterBy(99);
    await expect.poll(() => page.getByText(NO_DATA).count()).toBe(9);
    await filterBy(1);
    await expect.poll(() => page.getByText(NO_DATA).count()).toBe(0);
    expect(journey.errors).toEqual([]);
  },
);

test('a click on a word or a bubble filters what follows it, and an icon takes that back', async () => {
  const journey = await startJourney('/projects/demo/JOVREL_STAGE_69.php');
  opened = journey;
  const { page } = journey;
  const regions = () => page.locator('#MAP4 text').filter({ hasText: /\d{2}/ }).allTextContents();
  const choose = (view: string, member: string) =>
    page.locator(`${view} text`).filter({ hasText: member }).click({ force: true }); // bubbles may still move
  const madrid = 'Madrid 30,392';
  await expect.poll(regions).toHaveLength(17);
  await choose('#MAP9', 'Madrid');
  await expect.poll(regions).toEqual([madrid]);
  await journey.screenshot('views-word');
  await page.locator('#MAP9 .viewIcon').click();
  await expect.poll(regions).toHaveLength(17);
  await choose('#MAP7', 'Honey');
  await expect.poll(regions).not.toContain(madrid);
  await page.locator('#MAP7 .viewIcon').click();
  await expect.poll(regions).toContain(madrid);
  expect(journey.errors).toEqual([]);
});

test('a heat map tells its values, sorts them, and drills into them', async () => {
  const journey = await startJourney('/projects/demo/JOVREL_STAGE_69.php');
  opened = journey;
  const { page } = journey;
  const hotelsInMay = page.locator('#MAP2 .cr1.cc1');
  await hotelsInMay.hover();
  const tooltip = page.locator('.d3Tooltip');
  await expect.poll(() => tooltip.innerText()).toMatch(/^May 2023\nHotels\n[\d,]+$/);
  await journey.screenshot('heatMap-tooltip');
  const before = await hotelsInMay.boundingBox();
  await page.locator('#MAP2').getByText('May 2023').click();
  await expect.poll(async () => (await hotelsInMay.boundingBox())?.y).toBeGreaterThan((before?.y ?? 0) + 20);
  await page.locator('#MAP2 .cr0.cc0').click();
  await page.locator('.menuBody').getByText('Region', { exact: true }).waitFor();
  await journey.screenshot('heatMap-menu');
  expect(journey.errors).toEqual([]);
});

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('views lead into their members and back, and filter or drill by them (%s)', async (name, screen) => {
  const journey = await startJourney('/projects/demo/JOVREL_STAGE_69.php', screen);
  opened = journey;
  const { page } = journey;
  const press = (selector: string, text?: string) => {
    const found = page.locator(selector, text ? { hasText: text } : {}).first();
    return screen === phone ? found.tap() : found.click();
  };
  const textsOf = (selector: string) => page.locator(`${selector} >> visible=true`).allTextContents();

  const groups = ['Cafés', 'Shops', 'Restaurants', 'Hotels', 'Offices', 'Online'];
  await press('#MAP1 .parent', 'Madrid');
  await expect.poll(async () => (await textsOf('#MAP1 .child .treeMapLabel')).toSorted()).toEqual(groups.toSorted());
  await journey.screenshot(`treeMap-${name}`);
  await press('#MAP1 .parent', 'Madrid');
  await expect.poll(() => textsOf('#MAP1 .child .treeMapLabel')).toEqual([]);

  await press('#MAP4 .node', 'Madrid');
  await expect.poll(() => textsOf('#MAP4 .node text')).toHaveLength(1 + 17 + groups.length);
  await journey.screenshot(`tree-${name}`);
  await press('#MAP4 .node', 'Madrid');
  await expect.poll(() => textsOf('#MAP4 .node text')).toHaveLength(1 + 17);

  await press('#MAP5 text', 'Madrid');
  await expect.poll(async () => (await textsOf('#MAP5 text')).toSorted()).toEqual(['Madrid', ...groups].toSorted());
  await journey.screenshot(`wheel-${name}`);
  await page.keyboard.press('Escape');
  await press('#MAP5 path');
  await expect.poll(() => textsOf('#MAP5 text')).toHaveLength(17);

  await press('#MAP9 .wordCloud text', 'Madrid');
  await expect.poll(() => textsOf('#MAP4 .node text')).toHaveLength(2);
  await journey.screenshot(`words-${name}`);
  await press('#MAP9 .viewIcon');
  await expect.poll(() => textsOf('#MAP4 .node text')).toHaveLength(1 + 17);

  await page.locator('#MAP8').scrollIntoViewIfNeeded();
  await press('#MAP8 .g-label');
  await page.locator('.menuBody').getByText('Region', { exact: true }).waitFor();
  const title = page.locator('.d3Tooltip');
  if (screen === phone) await expect.poll(() => title.innerText()).toMatch(/^Amount\n.+\nMar 2024\n[\d,]+$/);
  await journey.screenshot(`bubbles-${name}`);
  if (screen === phone) {
    for (const [item, text] of [
      ['#MAP2 .cr1.cc1', /^May 2023\nHotels\n[\d,]+$/],
      ['#MAP1 .child', /^Amount\nAndalucía\nCafés\n[\d,]+$/],
    ] as const) {
      await page.keyboard.press('Escape');
      await press(item);
      await expect.poll(() => title.innerText()).toMatch(text);
      await page.locator('.menuBody').getByText('Product', { exact: true }).waitFor();
      expect(await title.isVisible()).toBe(true);
    }
  }
  expect(journey.errors).toEqual([]);
});

test('views show in the phone app', async () => {
  server = await startSampleServer({ port: 0 });
  const journey = await startApp(server.address);
  opened = journey;
  const { app, dashboard, tap } = journey;
  await signIn(app);
  await dashboard().getByRole('heading', { name: 'Sales overview' }).waitFor();
  await tap('Explorer');
  await app.locator('#explorer').getByRole('button', { name: 'Charts' }).tap();
  await app.locator('#stagelist').getByRole('button', { name: 'Views' }).tap();
  await expect.poll(() => dashboard().locator('#MAP3 text').allTextContents()).toEqual(GROUPS);
  await expect.poll(() => dashboard().locator('#MAP2 .cell').count()).toBe(72);
  await journey.screenshot('views-app');
});
