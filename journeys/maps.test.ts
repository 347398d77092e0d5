/*
 * Checks that a region picked on a map filters the gauge, the progress bar and the table, in the
 * browser and in the phone app. In the browser the expected figures are worked out with ask from
 * the same sample data that the server uses, so they don't have to be written down here. The app's
 * test compares fixed percentages instead, before and after the server is closed.
 */
import { afterEach, expect, test } from 'vitest';
import { amount, memberTerm, product, region, target } from '../sample/business/cube';
import { MONTHLY, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { startSampleServer } from '../sample/server/server';
import { analysisFrom, desktop, type Journey, phone, signIn, startApp, startJourney } from './browser';

/**
 * Browser and app journeys differ, and closing is all that is needed of both here.
 */
let journey: Pick<Journey, 'close'>;
afterEach(() => journey.close());

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('a region filters what follows its map, and another one can be drilled into (%s)', async (name, screen) => {
  const opened = await startJourney('/projects/demo/JOVREL_STAGE_76.php', screen);
  journey = opened;
  const { page, errors, screenshot } = opened;
  // The last two months, the earlier one first.
  const [monthBefore, lastMonth] = periodsOf(MONTHLY).slice(-2);
  const shows = async (filter: string, month = lastMonth) => {
    const periods = month ? [month] : [];
    // Without dimensions there is a single row with the totals.
    const [row] = ask({ dimensions: [], filter, periods });
    const values = [amount, target].map(({ measure }) => row?.totals[measure]);
    await expect.poll(() => page.evaluate('oGauges.GAU1.aNeedles.map(({ value }) => value)')).toEqual(values);
    // An amount of 1,400 against a target of 1,500 gives 93.33 %.
    const percentage = `${((100 * (values[0] ?? 0)) / (values[1] ?? 1)).toFixed(2)} %`;
    await expect.poll(() => page.locator('#PGB1').textContent()).toContain(percentage);
    const [first] = ask({ dimensions: [product], filter, periods });
    const shown = first?.totals.amount.toLocaleString('en', { maximumFractionDigits: 0 });
    // The table is compared by the first product's amount, without decimals. Polling is needed, as
    // each component may take up the filter at its own time.
    await expect.poll(() => page.locator('#BTTD1').textContent()).toContain(shown);
  };
  const regionOn = (map: number) => page.locator(`#MAP${map} path[aria-label*="Valencia"]`).first();
  await shows('');
  await screenshot(`maps-${name}`);

  const valencia = memberTerm(region, 17);
  await regionOn(1).click();
  await shows(valencia);
  await page.getByText('‹').click();
  await shows(valencia, monthBefore); // what comes for another month follows the map as well
  // The region must still be marked as pressed after the change of month, and not only be part of
  // the filter.
  expect(await page.locator('#MAP1 [aria-pressed]').first().getAttribute('aria-label')).toContain('Valencia');
  await screenshot(`maps-filtered-${name}`);
  await page.getByText('›').click();
  await shows(valencia);
  await page.locator('#MAP1_imgClear').click();
  await shows('');

  await page.locator('#MAP3 path[aria-label*="Amount, Madrid"]').hover(); // scrolling there closes menus
  await expect.poll(() => page.locator('.d3Tooltip').innerText()).toContain('Madrid');
  await regionOn(3).click();
  const entry = page.locator('.menuBody').getByText('Product', { exact: true });
  await entry.waitFor();
  await screenshot(`maps-menu-${name}`);
  const [, asked] = await analysisFrom(page, () => entry.click());
  // The analysis that opens from the menu has to be asked for with the region that was clicked.
  expect(asked).toContain(`_XWSDSS_${valencia}_XWSDSS_`);
  expect(errors).toEqual([]);
});

test('in the phone app a finger on a region filters the rest, also without the server', async () => {
  const business = await startSampleServer({ port: 0 });
  const opened = await startApp(business.address);
  journey = opened;
  const { app, dashboard, tap, screenshot } = opened;
  await signIn(app);
  await dashboard().getByRole('heading', { name: 'Sales overview' }).waitFor();
  await tap('Explorer');
  await app.locator('#explorer').getByRole('button', { name: 'Maps' }).first().tap();
  await app.locator('#stagelist').getByRole('button', { name: 'Maps' }).first().tap();
  const bar = (percentage: string) => dashboard().locator('#PGB1').getByText(percentage).first().waitFor();
  await bar('93.33 %');
  // From here on, the figures can come only from what the phone already has.
  await business.close();
  await dashboard().locator('#MAP1 path[aria-label*="Valencia"]').first().tap();
  await bar('110.46 %');
  await screenshot('maps-app');
  // Clearing the map has to bring back the percentage from the beginning, again without the
  // server.
  await dashboard().locator('#MAP1_imgClear').tap();
  await bar('93.33 %');
});
