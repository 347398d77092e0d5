/*
 * Leaves dashboards by links, reloads, Back and Forward, and checks that month, amount and chosen
 * rows are the ones people left. The first test takes the same steps on a dashboard alone and on
 * one in a frame of the main page; its `dashboard` locator hides the difference. Each test sets
 * `journey`, and `afterEach` also fails a test whose journey has collected errors.
 */
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

const stage = (key: number) => `/projects/demo/JOVREL_STAGE_${key}.php`;

test.each(['alone in its window', 'on the main page'])(
  'a dashboard %s comes again as people left it: loaded anew, by Back and by Forward',
  async (place) => {
    const isAlone = place === 'alone in its window';
    journey = await startJourney(isAlone ? stage(60) : '/');
    const { page } = journey;
    const dashboard = isAlone ? page.locator('body') : page.frameLocator('#mainFrame').locator('body');
    // Compares month, amount and marked rows in one poll. Without `chosen` it demands that no row
    // is marked.
    const shows = (month: string, amount: string, ...chosen: string[]) =>
      expect
        .poll(async () => [
          await dashboard.locator('.period').innerText(),
          await dashboard.locator('#CELL1').innerText(),
          ...(await dashboard.locator('#BTTD1 tr[aria-current] td:first-child').allTextContents()),
        ])
        .toEqual([expect.stringContaining(month), amount, ...chosen]);
    const click = (name: string) => dashboard.locator('#BTTD1').getByText(name, { exact: true }).click();
    // The main page opens with a dashboard of its own; its amount is awaited before another one is
    // called up.
    if (!isAlone) {
      await dashboard.locator('#CELL1', { hasText: '246,549' }).waitFor();
      await page.evaluate(`Stage('JOVREL_STAGE_60.php')`);
    }
    await click('Asturias');
    await shows('Mar 2024', '6,983', 'Asturias');
    await page.reload();
    await shows('Mar 2024', '6,983', 'Asturias');
    await dashboard.locator('.period').getByText('‹').click();
    await shows('Feb 2024', '5,764', 'Asturias');

    await dashboard.getByText('One choice at a time').click();
    // The month goes along to the other dashboard, but the choice of Asturias does not: this is
    // the amount of all regions.
    await shows('Feb 2024', '296,030');
    await click('Madrid');
    await shows('Feb 2024', '42,774');
    await page.goBack();
    await shows('Feb 2024', '5,764', 'Asturias');
    await page.goForward();
    await shows('Feb 2024', '42,774');
    await page.goBack();
    await shows('Feb 2024', '5,764', 'Asturias');
    await click('Total');
    await shows('Feb 2024', '296,030');
    // A choice that was taken back must not return with the reload.
    await page.reload();
    await shows('Feb 2024', '296,030');
  },
);

test('alone in its window, a dashboard keeps the filter of the link that has opened it, until another link does', async () => {
  journey = await startJourney(stage(60));
  const { page } = journey;
  const madrid = page.locator('#CELL1', { hasText: '30,392' });
  await page.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.evaluate(`FilterStage('JOVREL_STAGE_12.php', '3_1_XWDim_13_XWDim_Madrid_XWDim_')`);
  await madrid.waitFor();
  // The marker goes with the old document, so its absence below proves that the amount for Madrid
  // was loaded anew.
  await page.evaluate('isLeft = true');
  await page.reload();
  await madrid.waitFor();
  expect(await page.evaluate(`'isLeft' in window`)).toBe(false);
  // The same dashboard by its plain address: the amount of all regions shows that the filter has
  // gone.
  await page.evaluate((address) => location.assign(address), stage(12));
  await page.locator('#CELL1', { hasText: '246,549' }).waitFor();
});

test('Back leads to the month before, where the dashboard loads itself again for another one', async () => {
  journey = await startJourney(stage(71));
  const { page } = journey;
  for (const month of ['Mar 2024', 'Feb 2024']) {
    // The arrow is looked for beside the expected month, so the second click waits until the first
    // has led to February.
    await page.locator('.period', { hasText: month }).getByText('‹').click();
  }
  await page.locator('.period', { hasText: 'Jan 2024' }).waitFor();
  await page.goBack();
  await page.locator('.period', { hasText: 'Feb 2024' }).waitFor();
});
