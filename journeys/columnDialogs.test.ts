import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { memberTerm, product, region } from '../sample/business/cube';
import { MONTHLY, periodAt } from '../sample/business/periods';
import { ask } from '../sample/business/query';
import { dialogFrom, type Journey, startJourney } from './browser';
import { chooseInColumn } from './columnMenu';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

async function open(dashboard: number, tableId: string): Promise<void> {
  journey = await startJourney(`/projects/demo/JOVREL_STAGE_${dashboard}.php`);
  await journey.page.locator(`#Table${tableId}`).waitFor();
}

const heads = () => journey.page.locator('#HTD1 th').allInnerTexts();
const cell = (row: string, column: number) =>
  journey.page.locator('#BTTD1 tr', { hasText: row }).first().locator('td').nth(column);

/** Opens a dialog from the menu of a column, fills it and answers. */
async function answer(column: string, names: readonly string[], fill: (dialog: Page) => Promise<unknown>) {
  const dialog = await dialogFrom(journey.page, () => chooseInColumn(journey.page, column, ...names));
  await fill(dialog);
  await dialog.locator('#okButton').click();
}

const amountOf = (name: string, date: string, filter = '') => {
  const results = ask({ dimensions: [product], filter, periods: [periodAt(MONTHLY, date)] });
  return results.find(({ members }) => members[0]?.name === name)?.totals.amount.toLocaleString('en-US');
};

test('each dialog in the menu of a column changes the table', async () => {
  await open(13, 'TD1');
  await answer('Amount', ['Edit'], async (dialog) => {
    await dialog.locator('#usesOwn').uncheck();
    await dialog.locator('#name').fill("Last month's");
  });
  await expect.poll(heads).toEqual(['Product', "Last month's", 'Units', 'Cost']);

  await answer("Last month's", ['Properties', 'Period'], (dialog) => dialog.locator('#moved').fill('-1'));
  await expect.poll(() => cell('Green tea', 1).innerText()).toBe(amountOf('Green tea', '2024-02-01'));

  await answer("Last month's", ['Filter'], async (dialog) => {
    await dialog.getByText('Region').click();
    await dialog.getByLabel('Madrid').check();
  });
  const madrid = memberTerm(region, 13);
  await expect.poll(() => cell('Green tea', 1).innerText()).toBe(amountOf('Green tea', '2024-02-01', madrid));

  await answer('Units', ['Properties', 'Colours'], (dialog) => dialog.locator('#background').fill('#e8effe'));
  await expect.poll(() => cell('Green tea', 2).evaluate(colourOf)).toBe('rgb(232, 239, 254)');

  await answer('Cost', ['Properties', 'Dynamic properties'], (dialog) => dialog.locator('.limit').fill('5000'));
  const marked = () =>
    journey.page.locator('#BTTD1 td[colid="4"]').evaluateAll((cells) => {
      return cells.map((each) => [Number(each.textContent?.replaceAll(',', '')) > 5000, getComputedStyle(each).color]);
    });
  await expect.poll(async () => (await marked()).some(([, colour]) => colour === 'rgb(180, 35, 24)')).toBe(true);
  await journey.screenshot('column-dialogs');
});

const colourOf = (element: Element) => getComputedStyle(element).backgroundColor;

test('the menu of a value groups the rows by ranges', async () => {
  await open(13, 'TD1');
  const { page } = journey;
  const dialog = await dialogFrom(page, async () => {
    await cell('Green tea', 1).click();
    await page.locator('[id^=menuDiv_]').getByText('Ranges', { exact: true }).click();
  });
  await dialog.locator('#bounds').fill('20000; 40000');
  await dialog.locator('#okButton').click();
  await expect.poll(() => page.locator('#BTTD1').innerText()).toContain('20,000');
  await journey.screenshot('ranges');
});

test('a table of months takes another number of them', async () => {
  await open(17, 'TD101');
  const { page } = journey;
  const [table, menus] = [page.locator('#TableTD101'), page.locator('[id^=menuDiv_]')];
  const months = () => table.locator('th', { hasText: '20' }).count();
  expect(await months()).toBe(12);
  const wizard = await dialogFrom(page, async () => {
    await table.locator('th', { hasText: '2024' }).last().click();
    await menus.getByText('Properties', { exact: true }).hover();
    await menus.getByText('Period', { exact: true }).click();
  });
  await wizard.locator('#count').fill('3');
  await wizard.locator('#okButton').click();
  await expect.poll(months).toBe(3);
  await journey.screenshot('months');
});

test('a calculated column takes another formula, put together from what the dialog offers', async () => {
  await open(40, 'TD1');
  await answer('Share', ['Edit'], async (dialog) => {
    await dialog.locator('#name').fill('Double');
    await dialog.locator('#formula').fill('2 * ');
    await dialog.locator('#operands').selectOption({ label: 'Amount' });
    await dialog.locator('#format').fill('#,##0');
  });
  await expect.poll(heads).toContain('Double');
  const [amount, double] = (await cell('Madrid', 1).locator('..').locator('td').allInnerTexts()).slice(1);
  expect(Number(double?.replaceAll(',', ''))).toBe(2 * Number(amount?.replaceAll(',', '')));
});
