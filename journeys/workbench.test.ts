/*
 * Drives the workbench page through dragging, menus, a dialog and a change of language. The first
 * three tests run in order on one page that is opened once, so each begins with what the one
 * before left there; the phone test opens a page of its own in the same browser. Columns and table
 * live in separate frames, and the helpers reach into them and read the first row back as the
 * result.
 */
import type { Frame, Page } from 'playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { closeBy, dialogFrom, type Journey, openPage, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney('/workbench.php');
});
afterAll(() => journey.close());

/**
 * Takes the frame by its name as it is at this moment. A missing frame throws here with a clear
 * message instead of failing later on null.
 */
function tableOf(page: Page): Frame {
  const table = page.frame('table');
  if (!table) throw new Error('The page has no table.');
  return table;
}

/**
 * Reads the cells at once without waiting for them, so the table must already have its rows when
 * this is called.
 */
const firstRow = (page: Page) => tableOf(page).locator('#drop tbody tr').first().locator('td').allTextContents();

async function dragIntoTable(page: Page, column: string): Promise<void> {
  // Hovering waits for the column and leaves the pointer on it; the press below happens wherever
  // the pointer is, so nothing in between may move it.
  await page.frameLocator('#columns').getByText(column).hover();
  await page.frameLocator('#table').locator('#drop tbody td').first().waitFor(); // a page just loaded may have one of both
  await page.mouse.down();
  await page.mouse.move(300, 200);
  await journey.screenshot('workbench-dragging');
  // The coordinates are pixels of the whole page, not of a frame, and the release must fall on the
  // table. A change of the frames' layout can therefore break the drag.
  await page.mouse.move(700, 400);
  await page.mouse.up();
}

test('a column is dragged from one frame into the table of another, and written as its menu says', async () => {
  const { page } = journey;
  await dragIntoTable(page, 'Last visit');
  expect(await firstRow(page)).toEqual(['Andalucía', expect.stringMatching(/^\d\d,\d{3}$/), '14/03/2024']);

  const table = tableOf(page);
  await table.getByText('Last visit').click();
  await table.getByText('Format').hover();
  await journey.screenshot('workbench-menu');
  await table.getByText('Thursday, 14 March').click();
  expect(await firstRow(page)).toEqual(['Andalucía', expect.stringMatching(/^\d\d,\d{3}$/), 'Thursday, 14 March']);
});

test('a dialog asks for a name and hands it back', async () => {
  const { page } = journey;
  const dialog = await dialogFrom(page, () => page.getByRole('button', { name: 'Rename' }).click());
  // A single blank counts as no name: the dialog stays open with its message, and the same dialog
  // then takes the valid one.
  await dialog.getByLabel('Name').fill(' ');
  await dialog.getByRole('button', { name: 'Ok' }).click();
  expect(await dialog.getByRole('alert').textContent()).toBe('Invalid Argument');
  await dialog.screenshot({ path: 'dist/screenshots/dialog.png' });
  await dialog.getByLabel('Name').fill('Tea, coffee');
  await closeBy(dialog, dialog.getByRole('button', { name: 'Ok' }));
  await page.getByRole('heading', { name: 'Tea, coffee' }).waitFor();
});

test('in Spanish, names, numbers and dates are Spanish', async () => {
  const { page } = journey;
  await page.getByRole('button', { name: 'Español' }).click();
  await dragIntoTable(page, 'Última visita');
  const table = tableOf(page);
  await table.getByText('Última visita').click();
  await table.getByText('Formato').hover();
  await table.getByText('Jueves, 14 Marzo').click();
  // Spanish groups thousands with a point, so 46.179 fits here where the English tests expect
  // 46,179.
  expect(await firstRow(page)).toEqual(['Andalucía', expect.stringMatching(/^\d\d[.]\d{3}$/), 'Jueves, 14 Marzo']);
});

test('on a phone a menu works by taps and stays in its small frame', async () => {
  // Touch and mobile behaviour are fixed when a page is opened, so the desktop page of the journey
  // can't be switched over for this.
  const phone = await openPage(journey.browser, {
    viewport: { width: 390, height: 640 },
    hasTouch: true,
    isMobile: true,
  });
  await phone.goto(`${journey.server.address}/workbench.php`);
  const table = tableOf(phone);
  await table.getByText('Amount').tap();
  await table.getByText('Format').tap();
  await phone.screenshot({ path: 'dist/screenshots/workbench-phone.png' });
  expect(await firstRow(phone)).toEqual(['Andalucía', expect.stringMatching(/^\d\d,\d{3}$/)]); // the tap chose nothing that came under the finger
  // The choice in the menu is labelled with a number in the short form, such as 46k. The anchors
  // keep a full amount such as 46,179 from matching.
  await table.getByText(/^\d\dk$/).tap();
  expect(await firstRow(phone)).toEqual(['Andalucía', expect.stringMatching(/^\d\dk$/)]);
  expect(journey.errors).toEqual([]);
});
