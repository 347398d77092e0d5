/*
 * Drives the choices a person makes on dashboard pages and compares the table they then see with
 * figures that `ask` computes for March 2024. `open` starts the page and stores it in the shared
 * `journey`, which `rows` reads and the hook closes, so a test opens its page before it reads.
 * `sold` shapes its results like painted rows, names first and then the formatted total, so both
 * sides compare directly. `rows` reads once without retrying, hence the waits on a chart, or the
 * polling, wherever the page changes with a delay.
 */
import { afterEach, expect, test } from 'vitest';
import { amount, type Dimension, memberTerm, product, region, units } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';

const SCREENS = [
  ['desktop', desktop],
  ['phone', phone],
] as const;
const march = periodAt(MONTHLY, '2024-03-01');

let journey: Journey;
afterEach(() => journey.close());

async function open(key: number, screen = desktop): Promise<void> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${key}.php`, screen);
  await journey.page.locator('#TableTD1').waitFor();
}

/** What a person sees of the table below its head. */
const rows = () =>
  journey.page.locator('#BTTD1').evaluate((body) => {
    // Hidden rows and cells stay in the document, so both are filtered by visibility; otherwise
    // unticked members and columns would still be counted.
    const shown = [...body.children].filter((row) => row.checkVisibility());
    return shown.map((row) =>
      [...row.children].filter((cell) => cell.checkVisibility()).map((cell) => cell.textContent),
    );
  });

/**
 * Gives one array per result. Without dimensions there are no names, so each array holds the total
 * alone, which is what `amountOfHotels` picks out.
 */
function sold(dimensions: readonly Dimension[], measure = amount.measure, filter = '') {
  const results = ask({ dimensions, filter, periods: [march] });
  return results.map(({ members, totals }) => [
    ...members.map(({ name }) => name),
    totals[measure].toLocaleString('en-US'),
  ]);
}

test.each(SCREENS)('ticking members, a rule and columns leaves what was chosen (%s)', async (name, screen) => {
  await open(70, screen);
  const { page } = journey;
  for (const label of ['Madrid', 'La Rioja', 'Hotels']) await page.getByLabel(label).check();
  // On either screen three cells per row must be left: region, Hotels and amount. The phone
  // reaches that by unticking Units alone.
  const others = screen === phone ? ['Units'] : ['Units', 'Cost'];
  for (const label of others) await page.getByLabel(label, { exact: true }).uncheck();
  // La Rioja is expected first although Madrid was ticked first: the order of ticking does not
  // decide the order of rows.
  const [rioja, madrid] = ['La Rioja', 'Madrid'].map((region) => [region, 'Hotels', amountOfHotels(region)]);
  expect(await rows()).toEqual([rioja, madrid]);
  await journey.screenshot(`choosing-rows-${name}`);
  // The rule works on units although that column was unticked above, so it does not depend on what
  // is shown.
  await page.getByLabel('Fewer than 100 units').check();
  expect(await rows()).toEqual([rioja]);
  expect(journey.errors).toEqual([]);
});

function amountOfHotels(name: string): string | undefined {
  const member = region.members.find((each) => each.name === name);
  const filter = `${memberTerm(region, member?.key ?? 0)} AND [CustomerGroup].[CustomerGroupKey].[2]`;
  return sold([], amount.measure, filter)[0]?.[0];
}

test.each(SCREENS)('a table and its chart show another dimension and indicator (%s)', async (name, screen) => {
  await open(71, screen);
  const { page } = journey;
  const inChart = (text: string) => page.locator('#DTD1_CHART').getByText(text, { exact: true }).first().waitFor();
  // The results of `ask` are put in order of name, as the table lists them.
  const byName = (one: readonly unknown[], other: readonly unknown[]) => String(one[0]).localeCompare(String(other[0]));
  await page.getByRole('button', { name: 'Product' }).click();
  await inChart('Travel mug');
  // The last row is cut off because `sold` gives rows for products only and has no counterpart for
  // it.
  expect((await rows()).slice(0, -1)).toEqual(sold([product]).sort(byName));
  await page.getByRole('button', { name: 'Units' }).click();
  await inChart('Travel mug');
  await journey.screenshot(`another-dimension-${name}`);
  expect((await rows()).slice(0, -1)).toEqual(sold([product], units.measure).sort(byName));
  await page.getByText('‹').first().click();
  await page.getByText('Feb 2024').first().waitFor();
  await inChart('Travel mug'); // the choice stays when the dashboard loads again
  expect(journey.errors).toEqual([]);
});

test('the server paints what a table shows instead, once', async () => {
  await open(72, phone);
  const { page } = journey;
  const requests: string[] = [];
  // Listening begins after `open`, so requests of the first load are not counted.
  page.on('request', (request) => request.url().endsWith('eassolo.php') && requests.push(request.url()));
  const firstRow = () => page.locator('tbody:visible tr').first().innerText();
  // `innerText` separates the cells of a row by tabs, so the expected cells are joined the same
  // way.
  const [andalucia, greenTea] = [sold([region])[0], sold([product])[0]].map((row) => row?.join('\t'));
  expect(await firstRow()).toBe(andalucia);
  for (const [name, row] of [
    ['Product', greenTea],
    ['Region', andalucia],
    ['Product', greenTea],
  ] as const) {
    await page.getByRole('button', { name }).click();
    await expect.poll(firstRow).toBe(row);
  }
  await journey.screenshot('painted-by-the-server');
  // Three clicks may cost two requests only: the last click asks for Product again, which has been
  // painted before.
  expect(requests.length).toBe(2);
  expect(journey.errors).toEqual([]);
});

test('members of several dimensions filter the dashboard, and the lists offer what goes together', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_73.php');
  const { page } = journey;
  await page.locator('#TableTD1').waitFor();
  for (const member of ['Madrid', 'Rooibos']) await page.getByLabel(member).check();
  // The keys 13 and 6 are those of Madrid and Rooibos, ticked above.
  const filter = `${memberTerm(region, 13)} AND ${memberTerm(product, 6)}`;
  await expect
    .poll(rows)
    .toContainEqual([
      'Madrid',
      'Rooibos',
      ...(sold([], amount.measure, filter)[0] ?? []),
      ...(sold([], units.measure, filter)[0] ?? []),
    ]);
  await page.getByLabel('Galicia').waitFor({ state: 'hidden' });
  // Galicia left the list while the two members were ticked. Going back to all members is needed
  // before the search, or it could not turn up for "gal".
  for (const all of ['All Product', 'All Region']) await page.getByLabel(all).check();
  await page.getByTitle('Search').first().click();
  await page.keyboard.type('gal');
  await journey.screenshot('members-that-go-together');
  await page.getByLabel('Galicia').waitFor({ state: 'visible' });
  await page.getByLabel('Madrid').waitFor({ state: 'hidden' });
  await page.getByTitle('Cancel').click();
  await page.getByLabel('Madrid').waitFor({ state: 'visible' });
  expect(journey.errors).toEqual([]);
});
