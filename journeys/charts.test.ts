import { afterEach, expect, test } from 'vitest';
import {
  amount,
  cost,
  customerGroup,
  type Dimension,
  type Indicator,
  product,
  region,
  units,
} from '../sample/business/cube';
import { MONTHLY, type Period, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { desktop, type Journey, phone, startJourney } from './browser';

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

function sums(indicators: readonly Indicator[], dimensions: readonly Dimension[], periods: readonly Period[]) {
  const rows = ask({ dimensions, filter: '', periods });
  return indicators.map(({ measure }) => rows.map(({ totals }) => totals[measure]).sort((one, other) => one - other));
}

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('charts go with their tables through the months (%s)', async (name, screen) => {
  await open(50, screen);
  const months = periodsOf(MONTHLY);
  for (const last of [months.length, months.length - 1]) {
    const month = months.slice(last - 1, last);
    await expect.poll(() => drawn('DTD1_CHART')).toEqual(sums([amount, cost], [region], month));
    await expect.poll(() => drawn('DTD2_CHART')).toEqual(sums([units], [customerGroup], month));
    await expect.poll(() => drawn('DTD103_CHART')).toEqual(sums([amount, cost], [], months.slice(last - 12, last)));
    await journey.screenshot(`charts-${name}`);
    await journey.page.locator('#DFI_1_LB').click();
  }
  expect(journey.errors).toEqual([]);
});

test('each row shows how its value went', async () => {
  await open(51);
  const charts = journey.page.locator('.cellChart svg');
  await expect.poll(() => charts.count()).toBe(2 * (product.members.length + 1));
  await journey.screenshot('trends');
});
