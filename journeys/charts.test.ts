/*
 * Charts are compared with sums from the sample's business data, and tried out: months, print,
 * drilling and ranges. `drawn` reads the points from the page, `sums` works out the same from the
 * data, and both sort their values, so that the direction in which a chart counts its points does
 * not matter. `open` sets the `journey` that the other helpers read, so each test begins with it.
 */
import { afterEach, expect, test } from 'vitest';
import {
  amount,
  cost,
  customerGroup,
  type Dimension,
  type Indicator,
  memberTerm,
  product,
  region,
  units,
} from '../sample/business/cube';
import { MONTHLY, type Period, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { inputOf } from '../sample/dashboards/view';
import { acceptDialog, desktop, dialogFrom, type Journey, phone, startJourney } from './browser';
import { chooseInColumn } from './columnMenu';

let journey: Journey;
afterEach(() => journey.close());

const open = async (key: number, screen = desktop) => {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${key}.php`, screen);
};

/** What is drawn in an element, series by series. Charts may count their points from the other end. */
const drawn = (id: string) =>
  journey.page.evaluate(
    `aChartsHC.${id}?.series.map(({ points }) => points.map(({ y }) => y).sort((one, other) => one - other))`,
  );

/**
 * Gives one list for each indicator, in the order given, with one number for each row of the
 * answer. The comparison by subtraction is needed because a plain sort goes by text and would put
 * 10 before 9.
 */
function sums(
  indicators: readonly Indicator[],
  dimensions: readonly Dimension[],
  periods: readonly Period[],
  filter = '',
) {
  const rows = ask({ dimensions, filter, periods });
  return indicators.map(({ measure }) => rows.map(({ totals }) => totals[measure]).sort((one, other) => one - other));
}

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('charts go with their tables through the months (%s)', async (name, screen) => {
  await open(50, screen);
  const months = periodsOf(MONTHLY);
  // `last` is the end of a slice and not itself included. With 24 months, the first round takes
  // month 23, counted from 0, and the twelve from 12 to 23; the second takes month 22 and those
  // from 11 to 22.
  for (const last of [months.length, months.length - 1]) {
    const month = months.slice(last - 1, last);
    await expect.poll(() => drawn('DTD1_CHART')).toEqual(sums([amount, cost], [region], month));
    await expect.poll(() => drawn('DTD2_CHART')).toEqual(sums([units], [customerGroup], month));
    await expect.poll(() => drawn('DTD103_CHART')).toEqual(sums([amount, cost], [], months.slice(last - 12, last)));
    await journey.screenshot(`charts-${name}`);
    // This also runs in the second round, so the page is two months back when the loop ends.
    await journey.page.locator('#DFI_1_LB').click();
  }
  const field = inputOf(product);
  const greenTea = memberTerm(product, 1);
  await journey.page.evaluate(`UpdStageSync('${field}', '${field}', '${greenTea}')`);
  // Two months back, the twelve months end before the last two: with 24 months, these are 10 to
  // 21, counted from 0.
  await expect.poll(() => drawn('DTD103_CHART')).toEqual(sums([amount, cost], [], months.slice(-14, -2), greenTea));
  await journey.page.emulateMedia({ forcedColors: 'active', colorScheme: 'dark' });
  const texts = journey.page.locator('#DTD1_CHART svg text');
  // The axes may add texts of their own, so the names of the regions need only be among them.
  expect(await texts.allTextContents()).toEqual(expect.arrayContaining(region.members.map(({ name }) => name)));
  const colours = await texts.evaluateAll((all) => [...new Set(all.map((text) => getComputedStyle(text).fill))]);
  // The set holds each colour once. A single white entry means that no text kept a colour of its
  // own.
  expect(colours, 'in high contrast').toEqual(['rgb(255, 255, 255)']);
  expect(journey.errors).toEqual([]);
});

test('on paper, which is lower and narrower than the window, charts are whole', async () => {
  await open(53);
  const { page } = journey;
  await expect.poll(() => drawn('DTD1_CHART')).toHaveLength(2);
  // The sizes have to be taken at the moment the print layout applies, as the page is back on the
  // screen once the PDF is done. The listener must therefore be in place before `pdf`.
  await page.evaluate(`matchMedia('print').addEventListener('change', ({ matches }) => {
    if (matches) cut = Object.values(aChartsHC).filter(({ element, height, width }) =>
      height > element.clientHeight || width > element.clientWidth).length;
  })`);
  await page.pdf();
  // `cut` is first set by the listener. Had that not run, reading it would throw, so the test
  // cannot pass without a measurement.
  expect(await page.evaluate('cut')).toBe(0);
});

test('a click on a region drills into it, dragging over regions into all of them', async () => {
  await open(53);
  const { page } = journey;
  // Puts a recorder in place of the page's function, so that clicks leave a note and open nothing.
  // `chartMultiSelect` is read at each call, since its value belongs to that moment.
  await page.evaluate(`drills = []; DDRow = (_, ...values) => drills.push([...values, chartMultiSelect])`);
  const bars = page.locator('#DTD2_CHART .chartSeries path');
  await bars.nth(4).click();
  const first = await bars.nth(2).boundingBox();
  const last = await bars.nth(4).boundingBox();
  if (!first || !last) throw new Error('The chart has no bars.');
  // The drag starts left of the first bar and 20 pixels above the higher of the two, beside the
  // bars and not on one.
  await page.mouse.move(first.x - 2, Math.min(first.y, last.y) - 20);
  await page.mouse.down();
  await page.mouse.move(last.x + last.width + 2, last.y + last.height - 2, { steps: 4 });
  await page.mouse.up();
  await journey.screenshot('selected-regions');
  // Bars count from 0 here and from 1 in the page: the click on bar 4 gives 5, and the drag over
  // bars 2 to 4 gives 3 and the list 3,4,5.
  expect(await page.evaluate('drills')).toEqual([
    ['TD2', 5, 1, ''],
    ['TD2', 3, 1, '3,4,5'],
  ]);
});

test('people go on from the point that they clicked, with all its members', async () => {
  await open(14);
  const { page } = journey;
  const bars = page.locator('#DTD1_CHART .chartSeries').first().locator('path');
  const menu = page.locator('.menuBody:visible');
  await bars.nth(12).click(); // Madrid
  await menu.getByText('Customer group', { exact: true }).click();
  await expect.poll(() => bars.count()).toBe(6);
  await bars.first().click(); // its cafés
  // What the chart is already divided by is not offered again.
  expect(await menu.innerText()).not.toContain('Customer group');
  await menu.getByText('Product', { exact: true }).click();
  // The six customer groups have to give way to the products before the chart is read, or the old
  // bars would be compared.
  await expect.poll(() => bars.count()).toBeGreaterThan(6);
  await journey.screenshot('products-of-a-point');
  // Both clicked points count together: bar 12, counted from 0, is the region with key 13, and the
  // first bar is the customer group with key 1.
  const filter = [memberTerm(region, 13), memberTerm(customerGroup, 1)].join(' AND ');
  expect(await drawn('DTD1_CHART')).toEqual(sums([amount, cost], [product], periodsOf(MONTHLY).slice(-1), filter));
});

test('the months of a chart are chosen in the small one below it', async () => {
  await open(53);
  const { page } = journey;
  const months = () => page.evaluate('aChartsHC.DTD103_CHART.xAxis.ticks.map(({ text }) => text)');
  const bars = page.locator('#DTD103_CHART_master .chartSeries').first().locator('path');
  await bars.first().waitFor();
  // Before a choice the large chart has no month labels, so those found below come from the drag.
  expect(await months()).toEqual([]);
  // The drag goes from right to left, from bar 5 to bar 2. Both ends are included, which gives
  // four months.
  const from = await bars.nth(5).boundingBox();
  const to = await bars.nth(2).boundingBox();
  if (!from || !to) throw new Error('The chart has no bars.');
  await page.mouse.move(from.x + 2, from.y + 5);
  await page.mouse.down();
  await page.mouse.move(to.x + 2, to.y + 5, { steps: 4 });
  await page.mouse.up();
  await journey.screenshot('chosen-months');
  expect(await months()).toEqual(['Apr 2022', 'May 2022', 'Jun 2022', 'Jul 2022']);
});

test('each row shows how its value went', async () => {
  await open(51);
  const charts = journey.page.locator('.cellChart svg');
  // Two charts for each product and two for one more row: 10 products would give 22.
  await expect.poll(() => charts.count()).toBe(2 * (product.members.length + 1));
  await journey.screenshot('trends');

  // While the chart is not there, `?.` gives undefined, and the poll simply tries again.
  const months = () => journey.page.evaluate('aChartsHC.TD1_R2_C4?.series[0].points.length');
  await expect.poll(months).toBe(12);
  const { page } = journey;
  const dialog = await dialogFrom(page, () =>
    chooseInColumn(page, 'Twelve months before', 'Properties', 'Configure (Chart)'),
  );
  await dialog.locator('#count').fill('6');
  await acceptDialog(dialog);
  // The dialog's count decides how many months the small charts draw, so 12 points become 6.
  await expect.poll(months).toBe(6);
});
