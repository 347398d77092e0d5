/*
 * The tests follow an analysis from its start to its end: opened from a dashboard or the explorer,
 * drilled into, exported, printed, saved, and recovered when the server fails. An analysis often
 * opens as a popup, so the helpers take the page they work on and do not use the page of the
 * journey. Rows are read from #BT0, and the buttons in #backtool stand for the steps that led to
 * the analysis. The failure test puts its own answers in place of those of eas.php and checks that
 * the analysis before is not lost.
 */
import { readFile } from 'node:fs/promises';
import type { Page, Route } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const analysis = (page: Page) => page.frameLocator('#framebody');
const rows = (page: Page) => analysis(page).locator('#BT0');
const toolbar = (page: Page) => page.frameLocator('#frametoolbar');
const path = (page: Page) => analysis(page).locator('#backtool button');

/** Opens the drill menu of the total and chooses there. */
async function drillInto(page: Page, dimension: string): Promise<void> {
  // The third cell of the total row, as `nth` counts from zero. A click there opens the menu in
  // which the dimension is chosen.
  await rows(page).locator('tr', { hasText: 'Total' }).locator('td').nth(2).click();
  await analysis(page).locator('.menuBody').getByText(dimension, { exact: true }).click();
}

test('a value of a dashboard opens as an analysis; drilling on extends the path, and a click on it leads back', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_12.php');
  await journey.page.locator('#BTTD1 td[id*="_XWId_"]:visible').first().click();
  // The wait is set up before the click that opens the window, and awaited after it; the other way
  // round the event could be missed.
  const opened = journey.page.waitForEvent('popup');
  await journey.page.locator('.menuBody').getByText('Product', { exact: true }).click();
  const page = await opened;
  await rows(page).getByText('Cocoa').waitFor();
  await page.reload(); // it still knows which value was clicked
  await rows(page).getByText('Cocoa').waitFor();
  // The period is changed before drilling, so that the way back can show whether it is kept.
  await toolbar(page).getByTitle('Previous Period', { exact: true }).click();
  await analysis(page).getByText('Feb 2024').first().waitFor();

  await drillInto(page, 'Customer group');
  await rows(page).getByText('Hotels').waitFor();
  await expect.poll(() => path(page).count()).toBe(2);
  // The analysis is a popup, so the picture is taken of that page itself.
  await page.screenshot({ path: 'dist/screenshots/analysis-path.png' });
  await path(page).first().click();
  await rows(page).getByText('Cocoa').waitFor();
  // The step back undoes the drilling but not the period chosen before it.
  await analysis(page).getByText('Feb 2024').first().waitFor();
  expect(await path(page).count()).toBe(1);
  expect(journey.errors).toEqual([]);
});

test('a saved analysis opens from the explorer, is exported for a spreadsheet, and printed with its period', async () => {
  journey = await startJourney();
  await journey.page.frameLocator('#mainFrame').getByRole('heading', { name: 'Sales overview' }).waitFor();
  await journey.page.locator('#menucollapse').click();
  const explorer = journey.page.frameLocator('#treeFrame');
  await explorer.getByRole('button', { name: 'Enterprise Analysis' }).click();
  const shown = journey.page.waitForEvent('popup');
  await explorer.getByRole('treeitem', { name: 'Margin by product' }).click();
  const page = await shown;
  await rows(page).getByText('Cocoa').waitFor();
  await toolbar(page).getByRole('button', { name: 'Export', exact: true }).click();
  // Two ways to the same file. The first is an entry of the menu opened just above, so it has to
  // be used before anything closes that menu. The locators are only resolved when they are
  // clicked.
  const files = [
    analysis(page).locator('.menuBody').getByText('Export'),
    toolbar(page).getByRole('button', { name: 'Export CSV' }),
  ];
  for (const button of files) {
    // The download comes from the popup and not from the analysis. Its wait is chained to the
    // popup's, and all of it starts before the click, so neither event can slip by.
    const writing = page.waitForEvent('popup').then((window) => window.waitForEvent('download'));
    await button.click();
    // With the `s` flag the dot also matches line breaks, so the pattern spans from the heads to a
    // later row. Names and figures are in quotes, since a figure like 12,345 contains the
    // separator itself.
    expect(await readFile(await (await writing).path(), 'utf8')).toMatch(/"Product",Amount.*"Cocoa","[\d,]+"/s);
  }

  // Other windows may open too, so only the one with this address is taken.
  const opened = page.waitForEvent('popup', (window) => window.url().endsWith('printtable.htm'));
  await toolbar(page).getByRole('button', { name: 'Print' }).click();
  const paper = await opened;
  await paper.getByText('Cocoa').waitFor();
  // Anchored at the start: the name comes first on the paper and the period directly after it.
  expect(await paper.locator('body').innerText()).toMatch(/^Margin by product\s+Mar 2024/);
  expect(journey.errors).toEqual([]);
});

test('an analysis is saved under a name, shows in the explorer, and opens again as it was', async () => {
  journey = await startJourney();
  const explorer = journey.page.frameLocator('#treeFrame');
  await journey.page.frameLocator('#mainFrame').getByRole('heading', { name: 'Sales overview' }).waitFor();
  await journey.page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Enterprise Analysis' }).click();
  // Returns the new window without waiting for its content; callers wait for a row or a period of
  // their own.
  const openFromExplorer = async (name: string) => {
    const opened = journey.page.waitForEvent('popup');
    await explorer.getByRole('treeitem', { name }).click();
    return opened;
  };
  const page = await openFromExplorer('Margin by product');
  await rows(page).getByText('Cocoa').waitFor();
  await toolbar(page).getByTitle('Change Period').click();
  await analysis(page).locator('.menuBody').getByText('Yearly').click();
  // The match is exact, as a month such as Mar 2024 contains the year too and would end the wait
  // early.
  await analysis(page).getByText('2024', { exact: true }).waitFor();
  await toolbar(page).getByTitle('Calendar').click();
  await page.screenshot({ path: 'dist/screenshots/analysis-toolbar.png' });

  const dialog = await dialogFrom(page, () => toolbar(page).getByRole('button', { name: 'Save' }).click());
  await dialog.locator('#name').fill('Sales by region and month');
  await dialog.locator('#okButton').click();
  // The name is taken, so the dialog stays open and asks. Another name can then be entered in the
  // same dialog, and nothing is replaced.
  await dialog.getByText('Do you want to replace it?').waitFor();
  // The ampersand has a meaning of its own in HTML. The name must come back unchanged in the tree,
  // in the window title and among the favorites.
  await dialog.locator('#name').fill('Margin & more');
  await acceptDialog(dialog);
  await explorer.getByRole('treeitem', { name: 'Margin by product' }).waitFor({ state: 'detached' }); // the explorer is new, and closed
  await explorer.getByRole('button', { name: 'Enterprise Analysis' }).click();
  await page.close();

  // The window with the changed analysis is closed by now, so the yearly period can only come from
  // what was saved.
  const again = await openFromExplorer('Margin & more');
  await analysis(again).getByText('2024', { exact: true }).waitFor();
  await rows(again).getByText('Cocoa').waitFor();
  expect(await again.title()).toBe('Margin & more');

  const row = explorer.locator('.treeRow', { hasText: 'Margin & more' });
  await row.getByRole('button', { name: 'Add to list of Favorites' }).click();
  await row.getByRole('button', { name: 'Remove from Favorites list' }).waitFor();
  await journey.page.reload();
  await journey.page.locator('#menucollapse').click();
  // After the reload the favorite is a button in the explorer, no longer reached through the tree.
  // This shows that the choice outlasts the page.
  await explorer.getByRole('button', { name: 'Margin & more' }).waitFor();
  await journey.screenshot('explorer-saved-analysis');
  expect(journey.errors).toEqual([]);
});

test('people choose the buttons of their toolbar', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  const configuration = toolbar(page).getByRole('button', { name: 'Configuration' });
  await rows(page).getByText('Asturias').waitFor();
  const dialog = await dialogFrom(page, () => configuration.click());
  // A click on a button that is shown takes it away; the others stay as they are.
  await dialog.getByText('Print').click();
  await acceptDialog(dialog);
  await toolbar(page).getByRole('button', { name: 'Print' }).waitFor({ state: 'detached' });
  await page.reload();
  await toolbar(page).getByRole('button', { name: 'Export', exact: true }).waitFor();
  // `count` does not wait and would also be 0 in a toolbar that is still empty. Export is awaited
  // first for that reason.
  expect(await toolbar(page).getByRole('button', { name: 'Print' }).count()).toBe(0);
  expect(journey.errors).toEqual([]);
});

const UNAVAILABLE = 'not available at this moment';

test('when the server fails, the person learns it and has the last analysis again', async () => {
  journey = await startJourney('/easmain.php');
  const { page } = journey;
  await rows(page).getByText('Asturias').waitFor();
  const question = page.getByRole('dialog');

  // Nothing comes, an error page, or only what a program can read: the analysis is still there.
  const refusal = { contentType: 'application/json', body: '{"error":"Cube is locked"}' };
  // Each case pairs a failure with the text the person must read. `as const` keeps the pairs as
  // tuples, so that both parts have their own type in the loop.
  for (const [fail, told] of [
    [(route: Route) => route.abort(), UNAVAILABLE],
    [(route: Route) => route.fulfill({ status: 500, body: 'No' }), UNAVAILABLE],
    [(route: Route) => route.fulfill(refusal), 'Cube is locked'],
  ] as const) {
    // The routes pile up, but Playwright asks the newest first, so each case overrides the one
    // before. The `unroute` after the loop removes them all.
    await page.route('**/eas.php', fail);
    await drillInto(page, 'Product');
    await question.getByText(told).waitFor();
    await question.getByRole('button', { name: 'OK' }).click();
    expect(await rows(page).getByText('Asturias').count()).toBe(1);
  }

  // A file comes instead: the analysis goes on.
  await page.unroute('**/eas.php');
  const file = { headers: { 'Content-Disposition': 'attachment; filename="a.csv"' }, body: 'a' };
  // Once only: the browser takes the attachment as a download and the frame keeps its document, so
  // the second click below reaches the server from the same analysis.
  await page.route('**/eas.php', (route) => route.fulfill(file), { times: 1 });
  const earlier = toolbar(page).getByTitle('Previous Period', { exact: true });
  await Promise.all([page.waitForEvent('download'), earlier.click()]);
  await earlier.click();
  await analysis(page).getByText('Feb 2024').first().waitFor();

  // The page to sign in has taken its place.
  const signIn = { contentType: 'text/html', body: '<input type="password">' };
  // This comes with status 200, so only its content, a password field, tells it from an analysis.
  await page.route('**/eas.php', (route) => route.fulfill(signIn));
  await drillInto(page, 'Product');
  await question.waitFor();
  await journey.screenshot('analysis-failed');
  // The route must go before Restore is pressed, or the request to restore would get the sign-in
  // page again.
  await page.unroute('**/eas.php');
  await question.getByRole('button', { name: 'Restore' }).click();
  await rows(page).getByText('Asturias').waitFor();
  await drillInto(page, 'Product');
  await rows(page).getByText('Cocoa').waitFor();
  // The four drills that failed have left no step in the path; the one that succeeded is its
  // second.
  expect(await path(page).count()).toBe(2);
});
