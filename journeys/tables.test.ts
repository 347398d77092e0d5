import { afterEach, expect, test } from 'vitest';
import { amount, cost, type Dimension, memberTerm, product, region, sales, units } from '../sample/business/cube';
import { MONTHLY, periodAt, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';
import { chooseInColumn } from './columnMenu';

const SCREENS = [
  ['desktop', desktop],
  ['phone', phone],
] as const;
const march = periodAt(MONTHLY, '2024-03-01');

let journey: Journey;
afterEach(() => journey.close());

async function open(key: number, screen = desktop): Promise<void> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${key}.php`, screen);
  await journey.page.locator('[id^=TableTD]').first().waitFor();
}

/** The texts of the painted rows. A merged cell stands in its first row only. */
const rows = () =>
  journey.page
    .locator('[id^=BTTD]:not([id$=_FreezeDims]) tr')
    .evaluateAll((painted) => painted.map((row) => [...row.children].map((cell) => cell.textContent?.trim())));

function totals(dimensions: readonly Dimension[], indicators = [amount, units, cost]) {
  return ask({ dimensions, filter: '', periods: [march] }).map(({ members, totals }) => [
    ...members.map(({ name }) => name),
    ...indicators.map(({ measure }) => totals[measure].toLocaleString('en-US')),
  ]);
}

test.each(SCREENS)('regions and products, with subtotals and a total (%s)', async (name, screen) => {
  await open(15, screen);
  await journey.screenshot(`table-${name}`);
  const painted = await rows();
  const shown = screen === phone ? [amount, units] : [amount, units, cost];
  for (const [, ...values] of [...totals([region, product], shown), ...totals([region], shown)])
    expect(painted).toContainEqual(expect.arrayContaining(values));
  expect(painted.at(-1)).toEqual(expect.arrayContaining(['Total', ...(totals([], shown)[0] ?? [])]));
});

test('another month and product fill the table from the data in the page', async () => {
  await open(15);
  await journey.server.close();
  const total = async () => (await rows()).at(-1);
  const expected = (date: string, filter = '') => {
    const [sum] = ask({ dimensions: [], filter, periods: [periodAt(MONTHLY, date)] });
    const values = [amount, units, cost].map(({ measure }) => sum?.totals[measure].toLocaleString('en-US'));
    return expect.arrayContaining(['Total', ...values]);
  };
  await journey.page.locator('#DFI_1_LB').click();
  await expect.poll(total).toEqual(expected('2024-02-01'));
  const greenTea = memberTerm(product, 1);
  const choice = [greenTea, product.fullName, null, product.key, 'Green tea', true, false, sales.key];
  await journey.page.evaluate(`fillBISyncTo('DIM1', ...${JSON.stringify(choice)})`);
  await expect.poll(total).toEqual(expected('2024-02-01', greenTea));
  await journey.page.locator('#DFI_1_RB').click();
  await expect.poll(total).toEqual(expected('2024-03-01', greenTea));
});

test('indicators by month, with rows worked out from them', async () => {
  await open(17);
  const months = periodsOf(MONTHLY).slice(-12).toReversed(); // the newest one first
  const sums = ask({ dimensions: [], filter: '', periods: months }).map(({ totals }) => totals);
  const margins = sums.map((sum) => (sum.amount - sum.cost).toLocaleString('en-US'));
  const prices = sums.map((sum) => (sum.amount / sum.units).toFixed(2));
  expect((await rows()).slice(-2)).toEqual([
    ['Margin', ...margins],
    ['Price', ...prices],
  ]);
});

test('regions below an indicator are sorted by the month whose head was clicked', async () => {
  await open(17);
  await chooseInColumn(journey.page, 'Jan 2024', 'Order', 'Descendent');
  const best = ask({ dimensions: [region], filter: '', periods: [periodAt(MONTHLY, '2024-01-01')] })
    .sort((one, other) => other.totals.amount - one.totals.amount)
    .map(({ members }) => members[0]?.name);
  await expect.poll(async () => (await rows()).slice(1, 1 + best.length).map(([name]) => name)).toEqual(best);
});

test('what people change in a table stays when the period changes', async () => {
  await open(15);
  await journey.page.evaluate(`
    oEASJovrelTable.TD1._easdrop('DuplicateAs', '3,1');
    oEASJovrelTable.TD1._easdrop('CalcCol', '0_XWSep_0_XWSep_Price_XWSep_{(3) Amount}/{(4) Units}_XWSep_#,##0.00_XWSep_0');
  `);
  await journey.page.getByText('‹').first().click();
  await journey.page.getByText('Feb 2024').first().waitFor();
  await journey.page.locator('[id^=TableTD]').first().waitFor();
  const february = periodAt(MONTHLY, '2024-02-01');
  const [{ totals } = { totals: undefined }] = ask({ dimensions: [], filter: '', periods: [february] });
  const price = ((totals?.amount ?? 0) / (totals?.units ?? 0)).toFixed(2);
  const [sum, sold, spent] = [totals?.amount, totals?.units, totals?.cost].map((total) =>
    total?.toLocaleString('en-US'),
  );
  expect((await rows()).at(-1)).toEqual(['Total', '', sum, '100.00%', sold, spent, price]);
});

test('the exported file has the months and numbers of the table', async () => {
  await open(16);
  const [download] = await Promise.all([
    journey.page.waitForEvent('download'),
    journey.page.evaluate('oEASJovrelTable.TD1._ExportCSV()'),
  ]);
  const chunks: Buffer[] = [];
  for await (const chunk of await download.createReadStream()) chunks.push(chunk as Buffer);
  const [header, first] = Buffer.concat(chunks).toString('utf8').split('\n');
  const months = periodsOf(MONTHLY).slice(-12);
  const sold = ask({ dimensions: [region, product], filter: '', periods: months }).filter(
    ({ members }) => members[0]?.name === 'Andalucía' && members[1]?.name === 'Almond biscuits',
  );
  const numbers = sold.map(({ totals }) => totals.amount);
  const all = numbers.reduce((sum, number) => sum + number, 0);
  expect(header).toMatch(/^\uFEFF="Region",="Product",Amount Total,Amount Mar 2024,.*,Amount Apr 2023$/);
  expect(first).toBe(
    [
      '="Andalucía"',
      '="Almond biscuits"',
      ...[all, ...numbers.toReversed()].map((number) => `"${number.toLocaleString('en-US')}"`),
    ].join(),
  );
});

test.each(SCREENS)('head and first columns stay in view while the months scroll (%s)', async (name, screen) => {
  await open(16, screen);
  const { right, top } = await journey.page.locator('#DTD1').evaluate((box) => box.getBoundingClientRect());
  const lastColumn = Math.min(right, screen.viewport?.width ?? right) - 40;
  const headEnd = (await journey.page.locator('#HTD1').evaluate((head) => head.getBoundingClientRect().bottom)) - top;
  const at = (x: number, down: number, what: string) =>
    journey.page.evaluate(`document.elementFromPoint(${x}, ${top + down}).closest('th, td').${what}`);
  const rowAt = (x: number) => at(x, 190, `parentElement.getAttribute('trNoF')`);
  const first = await rowAt(180);
  await journey.page.evaluate(`DivScrollHTD1.scrollBy(0, 1000); DTD1.scrollBy(5000, 0)`);
  await expect
    .poll(() => at(lastColumn, headEnd - 10, 'textContent.trim()'))
    .toBe(screen === phone ? 'Jan 2024' : 'Apr 2023');
  await journey.screenshot(`scrolled-${name}`);
  expect(await at(60, 20, 'textContent')).toBe('Region');
  if (name === 'desktop') expect(await at(180, 20, 'textContent')).toBe('Product');
  expect(await rowAt(180)).toBe(await rowAt(lastColumn));
  expect(await rowAt(180)).not.toBe(first);
});

test('the total and the region stay in view while its products scroll', async () => {
  await open(15);
  await journey.page.evaluate('DivScrollHTD1.scrollBy(0, 2000)');
  const at = (y: number) => journey.page.evaluate(`document.elementFromPoint(60, ${y}).textContent.trim()`);
  await expect.poll(() => at(125)).toBe('Region');
  expect([await at(156), await at(760)]).toEqual(['Asturias', 'Total']);
  await journey.screenshot('scrolled-regions');
});

test('the bar over a table prints it whole', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_13.php');
  const { page } = journey;
  await page.locator('#TableTD1').waitFor();
  await page.context().addInitScript(() => Object.assign(window, { print: () => {} })); // which waits for a person
  const [printed] = await Promise.all([page.waitForEvent('popup'), page.getByTitle('Print').click()]);
  await printed.getByText('Travel mug').waitFor();
  const firstCell = printed.locator('td').first();
  expect(await firstCell.evaluate((cell) => getComputedStyle(cell).borderWidth)).toContain('1px'); // it keeps its look
});
