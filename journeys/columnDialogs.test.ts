/*
 * Opens the dialogs behind the menus of a table, fills them in and checks what the table makes of
 * the answers. `answer` joins the three steps: it opens a dialog through `chooseInColumn`, lets
 * the test fill it, and accepts it. The table changes some time later, so results are polled
 * through `heads`, `textIn` or a computed style and compared with figures from `ask` where needed.
 * Tests share `journey`, and steps within a test build on each other.
 */
import type { Locator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { memberTerm, product, region } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { acceptDialog, desktop, dialogFrom, type Journey, startJourney } from './browser';
import { chooseInColumn } from './columnMenu';

let journey: Journey;
// Errors are looked at after each test, so a test fails on them even when its own checks hold.
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

async function open(dashboard: number, tableId: string, locale = 'en-US'): Promise<void> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${dashboard}.php`, { ...desktop, locale });
  await journey.page.locator(`#Table${tableId}`).waitFor();
}

const heads = () => journey.page.locator('#HTD1 th').allInnerTexts();
/**
 * Compares the beginning only, because a function adds a second line to the head: "Target" also
 * finds "Target\n(Progress)".
 */
const columnOf = async (name: string) => (await heads()).findIndex((head) => head.startsWith(name));
/**
 * Looks the column up by its head at each call, so cells are still found after columns were
 * renamed or changed. The row is the first one that contains the text.
 */
async function cell(row: string, column: string): Promise<Locator> {
  const cells = journey.page.locator('#BTTD1 tr', { hasText: row }).first().locator('td');
  return cells.nth(await columnOf(column));
}
const textIn = async (row: string, column: string) => (await cell(row, column)).innerText();

/** Opens a dialog from the menu of a column, fills it and answers. */
async function answer(column: string, names: readonly string[], fill: (dialog: Page) => Promise<unknown>) {
  const dialog = await dialogFrom(journey.page, () => chooseInColumn(journey.page, column, ...names));
  await fill(dialog);
  await acceptDialog(dialog);
}

const amountOf = (name: string, date: string, filter = '') => {
  const results = ask({ dimensions: [product], filter, periods: [periodAt(MONTHLY, date)] });
  return results.find(({ members }) => members[0]?.name === name)?.totals.amount.toLocaleString('en-US');
};

test('a dashboard that goes takes its dialogs along', async () => {
  await open(13, 'TD1');
  const dialog = await dialogFrom(journey.page, () => chooseInColumn(journey.page, 'Amount', 'Edit'));
  // The wait for the closing has to be in place before the reload closes the dialog, so both start
  // together.
  await Promise.all([dialog.waitForEvent('close'), journey.page.reload()]);
});

test('each dialog in the menu of a column changes the table', async () => {
  await open(13, 'TD1');
  await answer('Amount', ['Edit'], async (dialog) => {
    await dialog.locator('#usesOwn').uncheck();
    // The apostrophe must come through to the head unharmed, as the next steps find the column by
    // this name.
    await dialog.locator('#name').fill("Last month's");
  });
  await expect.poll(heads).toContain("Last month's");

  // Moving by -1 goes one month back from March, so February's amount is expected.
  await answer("Last month's", ['Properties', 'Period'], (dialog) => dialog.locator('#moved').fill('-1'));
  await expect.poll(() => textIn('Green tea', "Last month's")).toBe(amountOf('Green tea', '2024-02-01'));

  await answer("Last month's", ['Filter'], async (dialog) => {
    await dialog.getByText('Region').click();
    await dialog.getByLabel('Madrid').check();
  });
  const madrid = memberTerm(region, 13);
  // The filter comes on top of the moved period: the figure has to be February's and Madrid's at
  // once.
  await expect.poll(() => textIn('Green tea', "Last month's")).toBe(amountOf('Green tea', '2024-02-01', madrid));

  await answer('Units', ['Properties', 'Colours'], (dialog) => dialog.locator('#background').fill('#e8effe'));
  const colourOf = async (name: string, column: string) =>
    (await cell(name, column)).evaluate((element) => getComputedStyle(element).backgroundColor);
  // Browsers report computed colours in decimal: e8, ef and fe are 232, 239 and 254.
  await expect.poll(() => colourOf('Green tea', 'Units')).toBe('rgb(232, 239, 254)');

  await answer('Cost', ['Properties', 'Dynamic properties'], (dialog) => dialog.locator('.limit').fill('5000'));
  await expect.poll(() => colourOf('Colombia', 'Cost')).toBe('rgb(254, 243, 242)'); // 16,559
  // This check does not wait, so it comes after the polled one: once Colombia is coloured, the
  // table has been painted with the limit of 5000, and 2,320 must stay plain.
  expect(await colourOf('Green tea', 'Cost')).not.toBe('rgb(254, 243, 242)'); // 2,320

  // The function comes first, since the entry "Configure (Progress)" used below is about it.
  await chooseInColumn(journey.page, 'Target', 'Function', 'Progress');
  await expect.poll(heads).toContain('Target\n(Progress)');
  const bar = ['Properties', 'Configure (Progress)', 'Positive Values'];
  await answer('Target', bar, (dialog) => dialog.locator('#colour').fill('#7c3aed'));
  await expect.poll(async () => (await cell('Green tea', 'Target')).innerHTML()).toContain('7c3aed');
  await journey.screenshot('column-dialogs');
});

test('the menu of a value groups the rows by ranges', async () => {
  await open(13, 'TD1');
  const { page } = journey;
  const dialog = await dialogFrom(page, async () => {
    await (await cell('Green tea', 'Amount')).click();
    await page.locator('[id^=menuDiv_]').getByText('Ranges', { exact: true }).click();
  });
  await dialog.locator('#bounds').fill('20000; 40000');
  await acceptDialog(dialog);
  await expect.poll(() => page.locator('#BTTD1').innerText()).toContain('20,000');
  await journey.screenshot('ranges');
});

test('dialogs read numbers as the page writes them, and refuse what may be two', async () => {
  await open(13, 'TD1', 'es-ES');
  const { page } = journey;
  const dialog = await dialogFrom(page, async () => {
    await (await cell('Green tea', 'Importe')).click();
    await page.locator('[id^=menuDiv_]').getByText('Rangos', { exact: true }).click();
  });
  // In Spanish a point groups thousands, but "10.000" could also be ten with three decimals, so
  // the field must turn invalid.
  await dialog.locator('#bounds').fill('10.000; 20000');
  // Clicks the button itself because the dialog is expected to refuse and stay open.
  await dialog.locator('#okButton').click();
  await dialog.locator('#bounds:invalid').waitFor();
  // Neither number is in doubt here: a comma marks decimals, and two points can only group. They
  // arrive as 20000.5 and 1040000.
  await dialog.locator('#bounds').fill('20000,5; 1.040.000');
  await acceptDialog(dialog);
  const ranges = () => page.evaluate('oEASJovrelTable.TD1.sRanges');
  await expect.poll(ranges).toContain('_XWSep_20000.5_1040000_XWSep_');
});

test('formulas have numbers as the page writes them', async () => {
  await open(40, 'TD1', 'es-ES');
  const edit = (fill: (dialog: Page) => Promise<unknown>) => answer('Parte', ['Editar'], fill);
  // Joins the formulas of all columns into one text, so the test need not know under which key the
  // column is kept.
  const formula = () =>
    journey.page.evaluate('Object.values(oEASJovrelTable.TD1.aColumns).map((each) => each.sFormula).join("")');
  await edit(async (dialog) => {
    await dialog.locator('#formula').fill('1.375 * ');
    await dialog.locator('#operands').selectOption({ label: 'Importe' });
    await dialog.locator('#okButton').click();
    await dialog.locator('#formula:invalid').waitFor(); // it may be 1375
    // Choosing the operand has added to the formula, so only the number is replaced and the rest
    // is kept as the dialog wrote it.
    const typed = await dialog.locator('#formula').inputValue();
    await dialog.locator('#formula').fill(typed.replace('1.375', '1,375'));
  });
  await expect.poll(formula).toMatch(/^1\.375 \* \{/);
  // Opens the dialog again and accepts it unchanged: the number is shown with a comma, yet stays
  // stored with a point, so repeated editing does not alter it.
  await edit(async (dialog) => expect(await dialog.locator('#formula').inputValue()).toContain('1,375'));
  await expect.poll(formula).toMatch(/^1\.375 \* \{/);
});

test('a table of months takes another number of them', async () => {
  await open(17, 'TD101');
  const { page } = journey;
  const table = page.locator('#TableTD101');
  const menus = page.locator('[id^=menuDiv_]');
  // Counts the heads that contain "20", as the years in the heads of the months do.
  const months = () => table.locator('th', { hasText: '20' }).count();
  expect(await months()).toBe(12);
  const wizard = await dialogFrom(page, async () => {
    await table.locator('th', { hasText: '2024' }).last().click();
    await menus.getByText('Properties', { exact: true }).hover();
    await menus.getByText('Period', { exact: true }).click();
  });
  await wizard.locator('#count').fill('3');
  await acceptDialog(wizard);
  await expect.poll(months).toBe(3);
  await journey.screenshot('months');
});

test('a calculated column takes another formula, put together from what the dialog offers', async () => {
  await open(40, 'TD1');
  await answer('Share', ['Edit'], async (dialog) => {
    // The dialog finds its callback in local storage under its own window name, so the entry has
    // to be there while it is open.
    expect(await dialog.evaluate('localStorage.getItem(name + "_dlgCallback")')).toBe('dcb_addCalColumnUtils');
    await dialog.locator('#name').fill('Double');
    await dialog.locator('#formula').fill('2 * ');
    await dialog.locator('#operands').selectOption({ label: 'Amount' });
    await dialog.locator('#format').fill('#,##0');
  });
  await expect.poll(heads).toContain('Double');
  const [amount, double] = await Promise.all([textIn('Madrid', 'Amount'), textIn('Madrid', 'Double')]);
  // Commas are taken out before the numbers are compared: "1,250" and "2,500" become 1250 and
  // 2500.
  expect(Number(double.replaceAll(',', ''))).toBe(2 * Number(amount.replaceAll(',', '')));
});
