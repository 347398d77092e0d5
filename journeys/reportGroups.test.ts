/*
 * Groups, filters and links a report by its context menus, then checks the figures and links that
 * a reader gets. Each test starts with its own journey, which fills the `journey` and `report`
 * that the short helpers close over. `choose` picks a menu entry, `asked` does so where a window
 * opens, and `read` presses the toolbar button that ends editing.
 */
import type { FrameLocator, Locator } from 'playwright';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';
import { chooseInReport } from './reportMenu';

let journey: Journey;
let report: FrameLocator;
beforeEach(async () => {
  journey = await startJourney('/easmain.php?bRep=1&bEditMode=1');
  report = journey.page.frameLocator('#framebody');
});
afterEach(() => journey.close());

const choose = (on: Locator, ...names: string[]) => chooseInReport(report, on, ...names);
const column = (name: string) => report.locator('#body').getByText(name, { exact: true });
const asked = (on: Locator, ...names: string[]) => dialogFrom(journey.page, () => choose(on, ...names));
const read = () => journey.page.frameLocator('#frametoolbar').locator('#botmododeedicion').click();

test('People group a report by customer group and region, and totals stand below the groups and at the end', async () => {
  const { errors, screenshot } = journey;
  const grouping = await asked(report.locator('#footer'), 'Add', 'Section', 'Cut');
  await grouping.getByLabel('Dimension').selectOption('Customer group');
  await acceptDialog(grouping);
  // The band of the new group must be there before the next cut is added beside it.
  await report.getByRole('group', { name: '▼ Customer group' }).waitFor();
  await choose(column('Region'), 'Add Cut');
  await choose(column('Amount'), 'Add Total', 'Cut : Region', 'After');
  await choose(column('Amount'), 'Add Total', 'Cut : Customer group', 'After');
  await choose(column('Amount'), 'Add Total', 'Summary');
  await screenshot('report groups');

  await read();
  await report.getByText('Cafés').first().waitFor();
  await screenshot('report groups read');
  const texts = await report.locator('.band.end').allInnerTexts();
  // The figure is the last line of a band's text: one that ends in "1,234" gives 1234 once the
  // comma is gone.
  const totals = texts.map((text) => Number(text.split('\n').at(-1)?.replaceAll(',', '')));
  // `splice` also takes the grand total out of `totals`, which leaves the totals of regions and
  // groups. With no bands at all the default 0 fails the next check.
  const [all = 0] = totals.splice(-1);
  // A report full of zeros would pass the comparison below, since 0 is 2 × 0.
  expect(all).toBeGreaterThan(0);
  expect(totals.reduce((sum, total) => sum + total)).toBe(2 * all); // once by region, once by group
  expect(errors).toEqual([]);
});

test('Functions, filters and links of elements show when the report is read; copies come and go', async () => {
  const { page, errors, screenshot } = journey;
  await choose(column('Units'), 'Function', 'Percentage', 'First level');
  await choose(column('Amount'), 'Duplicate As', 'Average');
  // The copy is told from its original by the suffix in its caption; `column` matches exactly, so
  // 'Amount' does not find it.
  const copy = column('Amount (Average)');
  await screenshot('report functions');
  await choose(copy, 'Delete');
  expect(await copy.count()).toBe(0);

  const ofSection = await asked(report.locator('#footer'), 'Section', 'Set Filter');
  await ofSection.getByText('Region').click();
  await ofSection.getByLabel('Madrid').check();
  await acceptDialog(ofSection);
  const ofAmount = await asked(column('Amount'), 'Filter');
  await ofAmount.getByText('Customer group').click();
  await ofAmount.getByLabel('Hotels').check();
  await acceptDialog(ofAmount);
  const link = await asked(column('Product'), 'Link Reports');
  await link.getByLabel('Orders of hotels').check();
  await acceptDialog(link);
  // This window is left open on purpose: switching to reading has to close it. The wait for the
  // closing starts along with the switch, so the event cannot be missed.
  const unanswered = await asked(column('Amount'), 'Filter');
  await Promise.all([unanswered.waitForEvent('close'), read()]);
  await report.getByText('Madrid').first().waitFor();
  await screenshot('report filtered');
  // Units appear as a share, 2.2%, because of the function chosen at the start.
  expect(await report.getByRole('row', { name: /Madrid Barista/ }).innerText()).toBe("Madrid\nBarista's blend\n2.2%");
  await report.getByText('Green tea').click();
  await screenshot('report linked');
  const linked = await dialogFrom(page, () => report.getByText('Orders of hotels').click());
  await linked
    .frameLocator('#framebody')
    .getByText(/Mar 2024.*Madrid.*Green tea/)
    .waitFor(); // about what was clicked
  expect(errors).toEqual([]);
});
