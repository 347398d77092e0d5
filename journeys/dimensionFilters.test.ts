/*
 * Drives dashboards in a browser and compares the amount they show with the one that the sample
 * cube yields for the same filter. A test starts its session in journey, which the helpers read,
 * so nothing else works before that. Its steps then change filters in the page, termsOf words the
 * same choice as a filter text, and expectAmount waits until page and cube agree. The tests over
 * SCREENS take the same steps with a running server and without one, so filtering is covered both
 * as a request and as work done in the page.
 */
import { afterEach, expect, test } from 'vitest';
import { memberTerm, product, region } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { acceptDialog, desktop, dialogFrom, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(async () => {
  await journey.close();
  expect(journey.errors).toEqual([]);
});

/**
 * Keys come out in the order of the dimension's members, not in that of the names given. A name
 * that matches no member is dropped without an error, so a misspelt one silently leaves its term
 * out of the expected filter.
 */
const termsOf = (dimension: typeof region, ...names: string[]) =>
  dimension.members
    .filter(({ name }) => names.includes(name))
    .map(({ key }) => memberTerm(dimension, key))
    .join(' OR ');

/** The dashboard shows what was sold in March of what is chosen. */
async function expectAmount(filter: string): Promise<void> {
  // With no dimensions to split by, the first row is the total over what the filter lets through.
  const [row] = ask({ dimensions: [], filter, periods: [periodAt(MONTHLY, '2024-03-01')] });
  const shown = journey.page.locator('#CELL1');
  // Polled, because the page redraws some time after a click. The text is compared with its
  // separators, so 32047 has to read 32,047. Without a row the expected value is undefined, which
  // no text equals, so the check fails instead of passing.
  await expect.poll(() => shown.textContent()).toBe(row?.totals.amount.toLocaleString('en-US'));
}

/** Without the server: it closes once the dashboard has its data. */
async function open(dashboard: number, screen: typeof desktop, isLocal: boolean): Promise<void> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${dashboard}.php`, screen);
  await expectAmount('');
  if (!isLocal) return;
  // The server may go only when each filter frame has reported its data; a frame still loading
  // would never get it. The condition is a string because it reads a global of the frames that
  // TypeScript doesn't know.
  await journey.page.waitForFunction(
    '[...document.querySelectorAll("iframe[id^=DIM]")].every((frame) => frame.contentWindow.nDataFromGJD === 1)',
  );
  await journey.server.close();
}

/** Online, changes go to the server. Locally it is stopped once the dashboard is there. */
const SCREENS = [
  ['desktop-online', desktop, false],
  ['phone-online', phone, false],
  ['desktop-local', desktop, true],
  ['phone-local', phone, true],
] as const;

test.each(SCREENS)(
  'members are chosen, left out, searched and cleared in lists that drop down (%s)',
  async (name, screen, isLocal) => {
    await open(isLocal ? 14 : 13, screen, isLocal);
    const { page } = journey;
    const press = (id: string) => page.locator(`#${id}`).click();
    const frame = (filter: number) => page.frameLocator(`#DIM${filter}`);
    const caption = (filter: number) => frame(filter).locator('#myselect').textContent();
    const openList = async (filter: number) => {
      // The field is in the filter's own frame, but its list is drawn in the outer page. Waiting
      // for a label keeps a tick from coming before the list is filled.
      await frame(filter).locator('#myselect').click();
      await page.locator(`#DataDiv${filter} label`).first().waitFor();
    };
    const tick = (filter: number, each: string) =>
      page.locator(`#DataDiv${filter}`).getByText(each, { exact: true }).click();

    // Kept for the comparison at the end: choosing in filters must not add entries to the
    // browser's history.
    const steps = await page.evaluate('history.length');
    await openList(2);
    await page.keyboard.press('Escape');
    await page.locator('#DataDiv2').waitFor({ state: 'hidden' });

    await openList(1);
    await tick(1, 'La Rioja');
    await tick(1, 'Navarra');
    await journey.screenshot(`list-${name}`);
    // Ticks in this list are gathered and take effect together with this press.
    await press('DIMOk1');
    const regions = termsOf(region, 'La Rioja', 'Navarra');
    await expectAmount(regions);
    expect(await caption(1)).toContain('(Customized)');

    // The second list offers only what fits the chosen regions: Green tea stays, Travel mug goes.
    await openList(2);
    const offered = await page.locator('#DataDiv2 label').allTextContents();
    expect([offered.includes('Green tea'), offered.includes('Travel mug')]).toEqual([true, false]);
    await tick(2, 'Green tea');
    // Turns the choice round, so the expected filter has [EXCEPT] before the product.
    await press('DIMEXCN2');
    await press('DIMOk2');
    await expectAmount(`${regions} AND [EXCEPT] ${termsOf(product, 'Green tea')}`);

    await openList(1);
    // Clearing the region has to clear the product filter that depends on it too. If the exclusion
    // of Green tea stayed, the amount would not get back to the unfiltered total.
    await tick(1, 'All - Region');
    await press('DIMOk1');
    await expectAmount('');
    await expect.poll(() => caption(2), { message: 'it depends on the region' }).toContain('All - Product');

    await frame(2).locator('#myfilter').click();
    await page.keyboard.type('coffee');
    await page.keyboard.press('Enter');
    // The entry for all members stays in the list although it doesn't contain the searched word.
    await expect
      .poll(() => page.locator('#DataDiv2 label').allTextContents())
      .toEqual(['All - Product', 'Decaf coffee', 'House coffee']);
    await tick(2, 'House coffee');
    await press('DIMOk2');
    await expectAmount(termsOf(product, 'House coffee'));
    expect(await page.evaluate('history.length'), 'Back leads out of the dashboard').toBe(steps);
    await journey.screenshot(`searched-${name}`);
  },
);

test.each(SCREENS)(
  'lists that stand on the dashboard follow every click and narrow each other (%s)',
  async (name, screen, isLocal) => {
    await open(isLocal ? 42 : 41, screen, isLocal);
    const { page } = journey;
    const list = (filter: number) => page.locator(`#DDFD_${filter}`);
    // Members that don't fit may still be in the page but hidden, so only visible labels count.
    // This reads once without waiting, so call it when the amount has settled.
    const shown = () => list(2).locator('label:visible').allTextContents();
    const click = (filter: number, each: string) => list(filter).getByText(each, { exact: true }).click();

    const clicked = ['Asturias', 'La Rioja', 'Navarra'];
    // One script in the page makes the clicks, so no answer can come between them. The amount must
    // end up with all three regions, even if answers to the earlier clicks arrive late. The names
    // are passed as an argument because the function runs in the page and can't see clicked.
    await list(1)
      .locator('label')
      .evaluateAll((labels: HTMLElement[], names) => {
        for (const label of labels) if (names.includes(label.textContent ?? '')) label.click();
      }, clicked); // faster than the server answers
    await expectAmount(termsOf(region, ...clicked));
    // A second click on a chosen member takes it out again, which leaves La Rioja and Navarra.
    await click(1, 'Asturias');
    const regions = termsOf(region, 'La Rioja', 'Navarra');
    await expectAmount(regions);
    expect((await shown()).includes('Travel mug')).toBe(false);

    await page.locator('#ILFD_2').click();
    // The search ignores case, takes effect while typing and, unlike the list that drops down,
    // hides the entry for all members as well.
    await page.keyboard.type('TEA');
    expect(await shown()).toEqual(['Green tea', 'Iced tea, lemon']);
    await page.locator('#IckNOT2').click();
    await click(2, 'Green tea');
    await journey.screenshot(`side-by-side-${name}`);
    await expectAmount(`${regions} AND [EXCEPT] ${termsOf(product, 'Green tea')}`);

    // The search has hidden All - Product, so it must end before that entry can be clicked.
    // Afterwards the regions no longer count either: the amount is the unfiltered one, and Travel
    // mug is back.
    await page.locator('#LikeInputDiv2').press('Escape');
    await click(2, 'All - Product');
    await expectAmount('');
    expect(await shown()).toContain('Travel mug');
  },
);

test('a dashboard is filtered by what its author offers there without a filter in sight', async () => {
  journey = await startJourney('/main.php');
  const { page, server } = journey;
  // Each request is awaited, so the setting reaches the server before the Save. They go through
  // page.request, which shares the cookies of the page, and therefore belong to the same session
  // as the dashboard opened next.
  for (const [CompOption, CompNewValue] of [
    ['save_globaldims', '3_2'],
    ['DB', 'Save'],
  ] as const)
    await page.request.post(`${server.address}/loadeditstage.php`, {
      form: { CompId: 'Stage', CompOption, CompNewValue, bReload: 0 },
    });
  await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_101.php`);
  await expectAmount('');
  const choose = async (isChosen: boolean) => {
    await page.locator('#mainmenu').click();
    const dialog = await dialogFrom(page, () => page.getByTitle('Filter by dimension').click());
    // Sets the state instead of toggling it, so the result doesn't depend on how the dialog comes
    // up.
    await dialog.getByLabel('Cocoa').setChecked(isChosen);
    await acceptDialog(dialog);
  };
  await choose(true);
  await expectAmount(termsOf(product, 'Cocoa'));
  await page.getByText('Product: Cocoa').waitFor();
  await choose(false);
  await expectAmount('');
  await page.getByText('Product: Cocoa').waitFor({ state: 'detached' });
});
