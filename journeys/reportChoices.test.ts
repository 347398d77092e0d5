/*
 * Changes a report through its context menus and checks the result both while it is edited and
 * after the toolbar button has switched it to reading. Each test gets a journey of its own.
 * `choose` opens a menu with a right click and walks down its submenus, and `ask` wraps it for
 * entries that open a window, which the test fills in and accepts. `report()` looks the frame up
 * by name at each call, so the helpers share nothing but `journey`.
 */
import type { Frame, Locator, Page } from 'playwright';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
beforeEach(async () => {
  journey = await startJourney('/openfav.php?bRep=1&key=31&bEditMode=1');
  await report().locator('#body').waitFor();
});
afterEach(() => journey.close());

/**
 * Gives a real `Frame`, not a frame locator, because the `has` filter in `choose` needs an inner
 * locator of the same frame. It does not wait: without such a frame it throws at once.
 */
function report(): Frame {
  const frame = journey.page.frame('framebody');
  if (!frame) throw new Error('The report has no page.');
  return frame;
}

/** Opens the menu of what lies there, and chooses an entry of its submenus. */
async function choose(target: Locator, ...names: string[]): Promise<void> {
  await openMenu(target);
  // The depth of a name is also the index of its menu. With 'Section', 'Page setup', 'Size' and a
  // paper, menus 0 to 2 are hovered to unfold the next one, and the row in menu 3 is clicked.
  for (const [depth, name] of names.entries()) {
    const row = report()
      .locator('[role=menu]')
      .nth(depth)
      .locator('tr')
      .filter({ has: report().getByText(name, { exact: true }) });
    await (depth < names.length - 1 ? row.hover() : row.click());
  }
}

/** That of a band opens on its name, too. */
async function openMenu(target: Locator): Promise<void> {
  // A band is clicked 60 pixels left of its own edge and 8 below its top; other elements are
  // clicked in their middle.
  const isBand = await target.evaluate((node) => node.matches('.reportBand'));
  await target.click({ button: 'right', ...(isBand ? { position: { x: -60, y: 8 } } : {}) });
}

const ask = (target: Locator, ...names: string[]): Promise<Page> =>
  dialogFrom(journey.page, () => choose(target, ...names));

test('People give the values of a report names, formats, periods and formulas of their own', async () => {
  const { page, errors, screenshot } = journey;
  const header = report().locator('#header');
  const body = report().locator('#body');
  const amount = body.getByText('Amount', { exact: true });
  await amount.waitFor();
  await screenshot('report-choices-before');

  const format = await ask(amount, 'Edit', 'Format');
  await format.locator('#name').fill("This month's");
  await format.locator('#format').fill('0.0');
  await acceptDialog(format);
  // Locators search anew at each use, so the one for 'Amount' finds nothing after the renaming and
  // a new one takes over.
  const renamed = body.getByText("This month's");
  await renamed.waitFor();

  const period = await ask(renamed, 'Edit', 'Period');
  await period.locator('#usesTable').uncheck();
  await acceptDialog(period);
  // Without the table the caption gains a suffix, which shows that the answer has been applied.
  await body.getByText("This month's (Current 0)").waitFor();

  const label = await ask(header.getByText('Units'), 'Properties', 'Edit');
  await label.locator('input').first().fill('Pieces, sold');
  await acceptDialog(label);
  await header.getByText('Pieces, sold').waitFor();

  const formula = await ask(body, 'Add', 'Data', 'Calculated');
  await formula.locator('#name').fill('Price');
  await formula.locator('#operands').selectOption({ label: 'Units' });
  await formula.screenshot({ path: 'dist/screenshots/report-formula.png' });
  await acceptDialog(formula);
  await body.getByText('Price').waitFor();

  await choose(body.getByText('Units'), 'Order', 'Ascendent');
  await choose(body.getByText('Region'), 'Copy');
  await choose(body, 'Paste');
  await screenshot('report-choices');
  await choose(body, 'Section', 'Show Parameters');
  await report().getByText('Period: Mar 2024').waitFor();
  await report().getByRole('button', { name: 'Ok' }).click();

  await page.frameLocator('#frametoolbar').locator('#botmododeedicion').click();
  // A frame locator waits for its frame, while `report()` would throw if the frame were missing
  // for a moment.
  await page.frameLocator('#framebody').getByText('Pieces, sold').waitFor();
  await screenshot('report-chosen');
  expect(errors).toEqual([]);
}, 100_000);

test('People set up a section and its bands, and readers see it so', async () => {
  const { page, errors, screenshot } = journey;
  const header = report().locator('#header');
  const body = report().locator('#body');
  const foot = report().locator('#footer');
  await choose(body, 'Section', 'Page setup', 'Size', 'A4 (8.27" x 11.69")');
  // CSS counts 96 pixels to the inch: 8.27 × 96 is 793.9, and the band is 793 wide.
  expect((await body.boundingBox())?.width).toBe(793);
  await choose(header, 'Properties', 'Show / Hide');
  await choose(foot.getByText('Units'), 'Total', 'Average');
  await foot.getByText('Units (Average)').waitFor();
  const rule = await ask(body.getByText('Units'), 'Visibility', 'Customized');
  await rule.locator('input').first().fill('2000');
  await acceptDialog(rule);

  await choose(body, 'Edit XML');
  await report().getByRole('button', { name: 'Cancel' }).click();
  await choose(body, 'Add', 'Section', 'Model');
  await report().getByRole('button', { name: 'Ok' }).click();
  // Adding a section can make `#body` match more than once, and Playwright refuses to click an
  // ambiguous locator; `last()` takes the last one in the document.
  await choose(body.last(), 'Delete', 'Section');
  await report().getByRole('button', { name: 'Yes' }).click();
  await screenshot('report-set-up');

  await page.frameLocator('#frametoolbar').locator('#botmododeedicion').click();
  const read = page.frameLocator('#framebody').getByRole('main');
  // The checks below are for absent text, which an empty page would pass too. Waiting for a region
  // that must be there rules that out.
  await read.getByText('Andalucía').first().waitFor();
  await screenshot('report-set-up-read');
  // `innerText` leaves out what is not rendered, so hidden text counts as absent.
  const text = await read.innerText();
  expect(text).not.toContain('Vs last month');
  expect(text).not.toContain('La Rioja');
  expect(errors).toEqual([]);
}, 100_000);
