/*
 * These tests drive an analysis page in a real browser and judge it by the text it then shows.
 * Each one starts its own journey, keeps it in the shared variable `journey` and works on the page
 * it offers; the hook closes it afterwards. The analysis is drawn inside the iframe #framebody,
 * which the helpers look up from the page, with #H0 holding the column heads and #TDN0 the table.
 * Clicks are answered later, so a test waits for text that tells the new state from the old one
 * before it reads or clicks further.
 */
import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, phone, startJourney } from './browser';

/**
 * Each test sets this in its first statement, so the hook below can close the browser side even
 * when an expectation fails halfway.
 */
let journey: Journey;
afterEach(() => journey.close());

/**
 * A frame locator is resolved afresh at each action, so it keeps working after the frame has
 * loaded another document.
 */
const analysis = (page: Page) => page.frameLocator('#framebody');
/** Opens the menu of a column, and there one entry after the other. */
async function choose(page: Page, column: string, ...path: string[]): Promise<void> {
  // `first` is needed because a name can stand in the heads more than once, and Playwright refuses
  // to click an ambiguous match.
  await analysis(page).locator('#H0').getByText(column, { exact: true }).first().click();
  for (const entry of path) {
    // Only visible menus are searched, so an entry of the same name in a closed menu is not taken.
    // The click waits until the entry shows, which gives a submenu time to open.
    await analysis(page).locator('.menuBody:visible').getByText(entry, { exact: true }).first().click();
  }
}
const box = (page: Page) => analysis(page).locator('#TDN0');

test('an analysis goes on by its rows, and by those that are ticked', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  await box(page).getByText('Asturias').click();
  await analysis(page).locator('.menuBody').getByText('Product', { exact: true }).click();
  await box(page).getByText('Cocoa').waitFor();
  // This reads the text once, without waiting. It counts only because Cocoa has been awaited just
  // before: earlier, the table with the regions could still be there.
  expect(await box(page).innerText()).not.toContain('Madrid');

  for (const name of ['Cocoa', 'Honey']) {
    await box(page).locator('tr', { hasText: name }).getByRole('checkbox').check();
  }
  await box(page).getByTitle('Apply Filters').click();
  // Colombia was not ticked, so its going tells that the filtered table has come. Cocoa and Honey
  // stand in both tables and would prove nothing.
  await box(page).getByText('Colombia').waitFor({ state: 'detached' });
  // `[\s\S]*` also runs over line breaks, which a plain dot does not, so the pattern checks the
  // order of the rows down to the total.
  await expect.poll(() => box(page).innerText()).toMatch(/Cocoa[\s\S]*Honey[\s\S]*Total/);
  await journey.screenshot('analysis-of-ticked-rows');
  expect(journey.errors).toEqual([]);
});

test("a column's menu sorts, copies, hides and deletes, and each entry counts for the column that was clicked", async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  // Gives the words of the heads, not the heads: a head of two words counts twice. The filter
  // drops the empty strings that leading or trailing space leaves behind.
  const heads = async () => (await analysis(page).locator('#H0').innerText()).split(/\s+/).filter(Boolean);
  const firstRow = () => box(page).locator('#BT0 tr').first().innerText();
  await box(page).getByText('Asturias').waitFor();
  expect(await heads()).toEqual(['Region', 'Amount', 'Units', 'Target']);

  await choose(page, 'Region', 'Order', 'Descendent');
  await expect.poll(firstRow).toContain('Valencia');
  await choose(page, 'Amount', 'Duplicate As', 'Percentage');
  // Six words, not six columns: the four names checked above, and two more words that the
  // duplicate brings.
  await expect.poll(heads).toHaveLength(6);

  await choose(page, 'Units', 'Hide');
  await expect.poll(heads).not.toContain('Units');
  // Units is hidden by now, so Target has another place among the visible heads than at the start.
  // The entry must still reach the column that was clicked.
  await choose(page, 'Target', 'Delete');
  await expect.poll(heads).not.toContain('Target');
  await choose(page, 'Region', 'Change attribute', 'Product');
  await box(page).getByText('Cocoa').waitFor();
  await choose(page, 'Amount', 'Visibility');
  await journey.screenshot('analysis-column-menu');
  expect(journey.errors).toEqual([]);
});

test('a column of an analysis gets another name, and its first rows are ticked', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  await box(page).getByText('Asturias').waitFor();
  const editor = await dialogFrom(page, () => choose(page, 'Amount', 'Edit'));
  await editor.locator('#usesOwn').uncheck();
  await editor.locator('#name').fill('Turnover');
  await acceptDialog(editor);
  await analysis(page).locator('#H0').getByText('Turnover').waitFor();

  // `choose` finds a head by its text. This one is found by the call in its data-onclick
  // attribute, the one with -1 as second argument.
  await analysis(page).locator('#H0 [data-onclick*="colMenu(event,-1"]').first().click();
  const count = await dialogFrom(page, () => analysis(page).locator('.menuBody').getByText('Select first n').click());
  await count.getByRole('textbox').fill('2');
  await acceptDialog(count);
  // `count` answers at once, so it is polled until the 2 entered in the dialog has become two
  // ticked rows.
  await expect.poll(() => box(page).locator('#BT0 input:checked').count()).toBe(2);
  expect(journey.errors).toEqual([]);
});

test('a dimension is added to an analysis from its toolbar', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  await box(page).getByText('Asturias').waitFor();
  await page.frameLocator('#frametoolbar').getByRole('button', { name: 'Add' }).click();
  await analysis(page).locator('.menuBody').getByText('Attribute', { exact: true }).click();
  await journey.screenshot('analysis-add-menu');
  await analysis(page).locator('.menuBody:visible').getByText('Product', { exact: true }).first().click();
  await box(page).getByText('Cocoa').first().waitFor();
  // The order matters here: the new dimension comes after Region, which was there, and before the
  // first value.
  expect(await analysis(page).locator('#H0').innerText()).toMatch(/Region\s+Product\s+Amount/);

  await choose(page, 'Region', 'Properties', 'Subtotal');
  // A name given as a string matches a part of the row's name, so further figures may follow. The
  // amount is what singles out this subtotal from other rows that begin with Total.
  await box(page).getByRole('row', { name: 'Total 46,179' }).waitFor(); // of Andalucía
  expect(journey.errors).toEqual([]);
});

test('in a small window, head and first columns of an analysis stay in view, and its window may change its size', async () => {
  journey = await startJourney('/openfav.php?key=21');
  const { page } = journey;
  // The window is made small before the table is awaited, so that there is something to scroll in
  // both directions.
  await page.setViewportSize({ width: 340, height: 400 });
  await box(page).getByText('Asturias').waitFor();
  await box(page).evaluate((element) => element.scrollTo(20, 200));
  const head = analysis(page).locator('[id$=FreezeDims_headerTable]');
  const name = analysis(page).locator('#BT0_FreezeDims');
  await head.getByText('Region').waitFor();
  await name.getByText('Madrid').waitFor();
  const top = await box(page).boundingBox();
  const corner = await head.boundingBox();
  // The frozen head must lie exactly on the corner of the scrolled box, whose position may be
  // fractional and is rounded. A missing head gives NaN and a missing box gives -1, so two missing
  // elements do not pass as equal.
  expect([corner?.x, corner?.y].map(Number)).toEqual([top?.x, top?.y].map((side) => Math.round(side ?? -1)));
  // Runs inside the page, so it may use nothing but its argument. Equal heights mean that the
  // element has nothing to scroll vertically.
  const isWhole = ({ scrollHeight, clientHeight }: Element) => scrollHeight === clientHeight;
  expect(await analysis(page).locator('html').evaluate(isWhole)).toBe(true); // only the table scrolls
  await journey.screenshot('analysis-scrolled');
  await page.setViewportSize({ width: 900, height: 900 });
  await head.waitFor({ state: 'hidden' });
  expect(journey.errors).toEqual([]);
});

test("on a phone, the arrows of the toolbar lead to the person's own buttons and back", async () => {
  journey = await startJourney('/openfav.php?key=21', phone);
  const { page } = journey;
  await box(page).getByText('Asturias').waitFor();
  const toolbar = page.frameLocator('#frametoolbar');
  const own = page.frameLocator('#frameeastoolbar');
  await toolbar.locator('#imgDown').tap();
  // The frame of the toolbar stays in the page and only shrinks to no height, so its height is
  // polled rather than its removal.
  await expect.poll(() => page.locator('#frametoolbar').evaluate(({ clientHeight }) => clientHeight)).toBe(0);
  await own.locator('#imgUpEAS').tap();
  // The menu that this tap opens is the proof that the toolbar is back and works.
  await toolbar.locator('#botAdd').tap();
  await analysis(page).locator('.menuBody').getByText('Attribute', { exact: true }).waitFor();
});

test('without the server, an analysis is filled from the data on the device, and changed there', async () => {
  journey = await startJourney('/deviceanalysis.html');
  // Here the analysis lies one frame deeper, in a frame named analysis that holds #framebody. The
  // helpers above start from the page itself, so the steps of `choose` are written out below.
  const frames = journey.page.frameLocator('[name=analysis]');
  const table = frames.frameLocator('#framebody').locator('#TDN0');
  await table.getByText('Asturias').waitFor();
  await frames.frameLocator('#framebody').locator('#H0').getByText('Amount', { exact: true }).click();
  for (const entry of ['Duplicate As', 'Percentage']) {
    await frames
      .frameLocator('#framebody')
      .locator('.menuBody:visible')
      .getByText(entry, { exact: true })
      .first()
      .click();
  }
  // The total keeps its amount, and its share in the duplicated column is the whole, 100.00%.
  await expect.poll(() => table.innerText()).toMatch(/Total\s+246,549\s+100\.00%/);
  expect(journey.errors).toEqual([]);
});
