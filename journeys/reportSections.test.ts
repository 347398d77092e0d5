/*
 * Names a section, turns the header of one report into a template, opens it in another report, and
 * finally opens a band's menu by keyboard. Both tests share one journey and run in order, so the
 * second finds the page as the first left it, on the report with key 32. `choose` right-clicks a
 * part at a given distance from its left edge and follows the submenus; `dialogFrom` goes around
 * it where a window opens.
 */
import type { Locator } from 'playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';

/**
 * The key stands last so that a report's number can simply be appended.
 */
const REPORT = '/openfav.php?bRep=1&bEditMode=1&key=';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney(`${REPORT}31`);
});
afterAll(() => journey.close());

/** Through submenus to a choice, from a place that no element covers. */
async function choose(part: Locator, left: number, ...names: string[]): Promise<void> {
  await part.click({ button: 'right', position: { x: left, y: 3 } });
  const report = journey.page.frameLocator('#framebody');
  for (const [depth, name] of names.entries()) {
    const row = report.locator('[id^=menuDiv_]').nth(depth).getByText(name, { exact: true });
    await (depth < names.length - 1 ? row.hover() : row.click());
  }
}

test('People name a section, and what is above one report becomes a template for others', async () => {
  const { page, errors, server, screenshot } = journey;
  const report = page.frameLocator('#framebody');
  const header = report.locator('#ReportHeader');
  const heading = report.locator('h2');

  const naming = await dialogFrom(page, () => choose(heading, 9, 'Name'));
  await naming.locator('textarea').fill('Shops\nand hotels');
  await acceptDialog(naming);
  // The line break typed into the name shows as a space in the heading.
  await expect.poll(() => heading.textContent()).toBe('Shops and hotels');
  const titling = await dialogFrom(page, () => choose(heading, 9, 'Title for total row'));
  await titling.locator('input').fill('Sum, of all');
  await acceptDialog(titling);

  await choose(header, 300, 'Add', 'Label');
  await header.getByText('Label').waitFor();
  const saving = await dialogFrom(page, () => choose(header, 9, 'Template', 'Save'));
  await saving.locator('#name').fill('With a label');
  await acceptDialog(saving);
  // Reads the last entry of the template menu from a variable of the page. The frame is looked up
  // at each poll, and while there is none the result is undefined and polling goes on.
  const lastEntry = () => page.frame('framebody')?.evaluate('aNamsREPSTmp_0.at(-1)');
  await expect.poll(lastEntry).toEqual(['Delete', 'With a label']);

  await page.frameLocator('#frametoolbar').locator('#botmododeedicion').click();
  // The title for the total row is checked in the report as it is read, with its comma intact.
  await report.getByRole('main').getByText('Sum, of all').waitFor();

  // A full page load of another report: the template has to come from what was saved, not from the
  // state of the page.
  await page.goto(`${server.address}${REPORT}32`);
  await choose(header, 9, 'Template', 'Open', 'With a label');
  await header.getByText('Label').waitFor();
  await screenshot('report with template');
  await choose(header, 9, 'Template', 'Delete', 'With a label');
  await report.getByRole('button', { name: 'Yes' }).click();
  // With its one template gone, the menu has no 'Delete' submenu any more and ends with 'Save'.
  await expect.poll(lastEntry).toBe('Save');
  expect(errors).toEqual([]);
});

test('The menus of bands open by keyboard, too', async () => {
  const { page } = journey;
  const report = page.frameLocator('#framebody');
  // Focus is put on the heading so that a single Tab reaches the band below it, whose menu Enter
  // opens.
  await report.locator('h2').first().focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await report.getByRole('menuitem', { name: 'Section' }).waitFor();
  await journey.screenshot('report band by keyboard');
  await page.keyboard.press('Escape');
  // Escape has to give the focus back to the band, or keyboard users would lose their place.
  await report.locator('#header:focus').waitFor();
});
