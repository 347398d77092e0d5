/*
 * Compares the gauges, the chart and the scales of a dashboard with what the sample's own query
 * gives for the same month and filter, on a desktop and on a phone. The check is repeated after a
 * step back in time and after a filter, and then a needle is pressed to drill into its value.
 */
import { afterEach, expect, test } from 'vitest';
import { amount, memberTerm, product, target } from '../sample/business/cube';
import { MONTHLY, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { inputOf } from '../sample/dashboards/view';
import { analysisFrom, desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)(
  'gauges follow months and filters, and a needle opens the menu to drill into its value (%s)',
  async (name, screen) => {
    journey = await startJourney('/projects/demo/JOVREL_STAGE_68.php', screen);
    const { page } = journey;
    // The list is taken to run from old to new; toReversed makes a copy, so the original keeps its
    // order.
    const [lastMonth, monthBefore] = periodsOf(MONTHLY).toReversed();
    const shows = async (month: typeof lastMonth, filter = '') => {
      const [row] = ask({ dimensions: [], filter, periods: month ? [month] : [] });
      const values = [amount, target].map(({ measure }) => row?.totals[measure]);
      // The needles must hold the amount and the target, in this order; the chart next to them
      // plots the amount and the cost.
      await expect.poll(() => page.evaluate('oGauges.GAU1.aNeedles.map(({ value }) => value)')).toEqual(values);
      const plotted = 'aChartsHC.divChartCELL1.series.map(({ points }) => points[0].y)';
      await expect.poll(() => page.evaluate(plotted)).toEqual([row?.totals.amount, row?.totals.cost]);
      await expect.poll(() => page.locator('[id^="gaugeScale_R"] svg').count()).toBe(17); // one in each row
    };
    await shows(lastMonth);
    await journey.screenshot(`gauges-${name}`);
    await page.locator('#DFI_1_LB').click();
    await shows(monthBefore);
    const field = inputOf(product);
    const cocoa = memberTerm(product, 18);
    await page.evaluate(`UpdStageSync('${field}', '${field}', '${cocoa}')`);
    // The month is still the one before, so the filter must not have reset it.
    await shows(monthBefore, cocoa);

    await page.locator('#gaugeScale_1 path[fill^="rgba"]').first().click({ force: true }); // another may lie over it
    const region = page.locator('.menuBody').getByText('Region', { exact: true });
    await region.waitFor();
    await journey.screenshot(`gauge-menu-${name}`);
    const [, asked] = await analysisFrom(page, () => region.click());
    // The analysis is asked for with both, February 2024 and the term for cocoa.
    expect(asked).toContain(`${amount.key};0||4|2024-02-01|2024-02-01|-1|1|1_1||-1_XWSDSS_${cocoa}_XWSDSS_`);
    expect(journey.errors).toEqual([]);
  },
);
