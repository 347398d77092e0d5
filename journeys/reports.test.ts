/*
 * Follows reports through their whole life: reading, exporting, creating, saving, surviving a
 * failing server, and use on dashboards. Each test starts its own journey, and the helpers take a
 * page as argument because a test may have several report windows, each with one frame for the
 * report and one for the toolbar. Commands go to the toolbar frame and their effect is checked in
 * the report frame. The functions at the end drag the value 'Amount' and try to close a window,
 * which shows whether editing is on and whether changes are pending.
 */
import { readFile } from 'node:fs/promises';
import type { Page, Route } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, closeBy, desktop, dialogFrom, type Journey, phone, startJourney } from './browser';
import { chooseInReport } from './reportMenu';

let journey: Journey;
afterEach(() => journey.close());

/**
 * Report windows get the same size, so that positions measured in two of them can be compared.
 */
const SIZE = { width: 1280, height: 800 };
const reportOn = (page: Page) => page.frameLocator('#framebody');
const toolbarOn = (page: Page) => page.frameLocator('#frametoolbar');
/** In the body of a report that is edited. */
const amountOn = (page: Page) => reportOn(page).locator('#body').getByText('Amount').first();
const shot = (page: Page, name: string) => page.screenshot({ path: `dist/screenshots/${name}.png` });

test('The toolbar takes a report to another month, paper size and language, and makes files and pages of it', async () => {
  journey = await startJourney('/openfav.php?bRep=1&key=31');
  const { page, errors } = journey;
  await reportOn(page).getByText('Mar 2024').waitFor();
  await toolbarOn(page).locator('#botBackPer').click();
  await reportOn(page).getByText('Feb 2024').waitFor();
  // The wait stands before the click in the array, so it is already listening when the download
  // starts.
  const [file] = await Promise.all([page.waitForEvent('download'), toolbarOn(page).locator('#botExcel').click()]);
  expect(await readFile(await file.path(), 'utf8')).toContain('"Madrid","4,276"');
  const [paper] = await Promise.all([page.waitForEvent('popup'), toolbarOn(page).locator('#botPDFHTML').click()]);
  await paper.getByText('All customers').waitFor();
  await shot(page, 'report-read');

  // Hovers over the names but the last to unfold their submenus, then clicks the last. That one
  // may be just part of an entry, as 'A3 (' is, while the others must match exactly.
  const choose = async (...names: string[]) => {
    await toolbarOn(page).locator('#botEASProp').click();
    for (const name of names.slice(0, -1)) await reportOn(page).getByText(name, { exact: true }).hover();
    await reportOn(page)
      .getByText(names.at(-1) ?? '')
      .click();
  };
  await choose('Page setup', 'A3 (');
  // A3 is 297 mm wide, which is 1122.5 pixels at 96 to the inch; the report measures 1122.
  await expect.poll(async () => (await reportOn(page).locator('#DivReport').boundingBox())?.width).toBe(1122);
  await choose('Language', 'Español');
  await reportOn(page).getByText('Ventas mensuales').waitFor();
  // The toolbar is a frame of its own, and it has to change its language as well.
  await toolbarOn(page).getByRole('button', { name: 'Guardar' }).waitFor();
  expect(errors).toEqual([]);
});

test('A report is put together, changed, saved, and found in the explorer as it was left', async () => {
  journey = await startJourney();
  const { page, errors } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await dashboard.getByRole('button', { name: 'Menu', exact: true }).click();
  const wizard = await dialogFrom(page, () => dashboard.getByRole('button', { name: 'Reports Designer' }).click());
  await wizard.setViewportSize({ width: 700, height: 580 });
  // The locator finds the frame anew at each use, so it serves for all steps of the wizard.
  const step = wizard.frameLocator('#step');
  const press = (name: string) => step.getByRole('button', { name, exact: true }).click();
  await step.locator('#sReportType').waitFor();
  await shot(wizard, 'report-wizard');
  await press('Next');
  // Steps share the name of their button 'Next'. Without waiting for the heading, the second press
  // could land on the step that is just leaving.
  await step.getByRole('heading', { name: 'Select Model' }).waitFor();
  await press('Next');
  await step.getByRole('heading', { name: 'Select Period' }).waitFor();
  await press('Next');
  await press('Customer group');
  await press('Next');
  await press('Amount');
  // The report opens as a popup of the first page, not of the wizard, so the wait is set on
  // `page`, and before 'Ok' is pressed.
  const opened = page.waitForEvent('popup');
  await press('Ok');
  const report = await opened;
  await report.setViewportSize(SIZE);
  await reportOn(report).getByText('Hotels').waitFor();
  await shot(report, 'report-new');

  // Measured while the report is read, before editing, to compare with the saved report at the
  // end.
  const before = await reportOn(report).getByText('71,646').boundingBox();

  await toolbarOn(report).locator('#botmododeedicion').click();
  await moveAmount(report, 100);
  await shot(report, 'report-edited');
  // The move is not saved yet, so the window must ask before it closes; once saved, the same
  // attempt closes it.
  expect(await closeOrStay(report)).toBe('stayed');
  const naming = await dialogFrom(report, () => toolbarOn(report).locator('#botSaveANF').click());
  await naming.locator('#name').fill('Groups of customers');
  await closeBy(naming, naming.locator('#okButton'));
  await expect.poll(() => report.title()).toBe('Groups of customers');
  expect(await closeOrStay(report)).toBe('closed');

  await page.locator('#menucollapse').click();
  const explorer = page.frameLocator('#treeFrame');
  await explorer.getByRole('button', { name: 'Reports' }).click();
  const saved = page.waitForEvent('popup');
  await explorer.getByRole('treeitem', { name: 'Groups of customers' }).click();
  const again = await saved;
  await again.setViewportSize(SIZE);
  const after = await reportOn(again).getByText('71,646').boundingBox();
  // The 100 pixels by which the caption was dragged in editing must reappear in the figure of the
  // reopened report.
  expect(after?.x).toBe((before?.x ?? 0) + 100);
  expect(await again.title()).toBe('Groups of customers');
  expect(errors).toEqual([]);
});

test('When the server fails, the report is still there with its last changes', async () => {
  journey = await startJourney('/openfav.php?bRep=1&key=32&bEditMode=1');
  const { page, errors } = journey;
  const amount = () => amountOn(page).boundingBox();
  await moveAmount(page, 50);
  const moved = await amount();

  // Fetches the real answer but passes on just the part before the first form, as if the
  // connection had broken off halfway.
  await page.route('**/report.php', async (route) => {
    const [half] = (await (await route.fetch()).text()).split('<form');
    await route.fulfill({ contentType: 'text/html', body: half ?? '' });
  });
  await toolbarOn(page).locator('#botmododeedicion').click();
  await page.getByRole('dialog').getByRole('button').last().click();
  // After the message is answered, the element is still where it was dragged.
  expect(await amount()).toEqual(moved);

  await page.unroute('**/report.php');
  // Now the server answers again, and the moved element has to survive the change of month.
  await Promise.all([page.waitForResponse('**/report.php'), toolbarOn(page).locator('#botBackPer').click()]);
  await expect.poll(amount).toEqual(moved); // still in edition
  const refuse = (route: Route) => route.fulfill({ contentType: 'text/html', body: 'Out of memory' });
  // Two requests are refused: the switch to reading and the first 'Restore'. The second 'Restore'
  // gets through to the server.
  await page.route('**/report.php', refuse, { times: 2 });
  await toolbarOn(page).locator('#botmododeedicion').click();
  await reportOn(page).getByText('Out of memory').waitFor();
  await shot(page, 'report-failed');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Restore' }).click(); // in vain
  await page.getByRole('button', { name: 'Restore' }).click();
  await expect.poll(amount).toEqual(moved);
  // Restored changes are still unsaved, so closing the window has to raise the question again.
  expect(await closeOrStay(page)).toBe('stayed');
  expect(errors).toEqual([]);
});

test('Nothing is changed, answered or asked for that would be lost when the next page of the report comes', async () => {
  journey = await startJourney('/openfav.php?bRep=1&key=32&bEditMode=1');
  const { page, errors } = journey;
  await amountOn(page).waitFor();
  // This window stays unanswered, so that it is open when the next page of the report is asked
  // for.
  const filter = await dialogFrom(page, () => chooseInReport(reportOn(page), amountOn(page), 'Filter'));
  let answer = () => {};
  // The route below waits for this promise, which keeps the report's answer back until the test
  // calls `answer`. Once resolved it stays so, and later requests pass without delay.
  const held = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/report.php', async (route) => {
    await held;
    await route.continue();
  });
  // Asking for another month closes the filter window, as its answer would be lost.
  await Promise.all([filter.waitForEvent('close'), toolbarOn(page).locator('#botBackPer').click()]);
  const amount = await dragAmount(page, 50);
  // While the answer is pending, a drag must leave the element alone: its box equals the one from
  // before the drag.
  expect(await amountOn(page).boundingBox()).toEqual(amount);
  // This press comes while the report is busy and must be ignored; the move at the end proves that
  // editing is still on.
  await toolbarOn(page).locator('#botmododeedicion').click();
  answer();
  // `aria-busy` disappears once the page is ready for commands again.
  await expect.poll(() => page.locator('#framebody').getAttribute('aria-busy')).toBeNull();
  await Promise.all([page.waitForResponse('**/report.php'), toolbarOn(page).locator('#botBackPer').click()]);
  await moveAmount(page, 50); // still in edition
  expect(errors).toEqual([]);
});

test('Sections come in the order that people choose, and a file has those that they tick', async () => {
  journey = await startJourney('/openfav.php?bRep=1&key=32&bEditMode=1');
  const { page, errors } = journey;
  await amountOn(page).waitFor();
  await toolbarOn(page).locator('#botEASProp').click();
  const order = await dialogFrom(page, () => reportOn(page).getByText('Section Arrangement').click());
  await order.getByRole('button', { name: '↑ All products' }).click();
  await acceptDialog(order);
  // Polled, because the sections change places after the window is accepted.
  await expect.poll(() => reportOn(page).getByRole('heading').first().innerText()).toBe('All products');
  await page.locator('#framebody:not([aria-busy])').waitFor(); // the order shows before the server has answered
  await toolbarOn(page).locator('#botmododeedicion').click();
  await reportOn(page).getByText('Green tea').waitFor();
  const parts = await dialogFrom(page, () => toolbarOn(page).locator('#botExcel').click());
  await parts.getByLabel('Best products').uncheck();
  const [file] = await Promise.all([page.waitForEvent('download'), acceptDialog(parts)]);
  const text = await readFile(await file.path(), 'utf8');
  // The file is read back to see that it has text of a ticked section and lacks that of the
  // unticked one.
  expect([text.includes('Green tea'), text.includes('Products that make')]).toEqual([true, false]);
  expect(errors).toEqual([]);
});

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('On a dashboard a report follows what people choose (%s)', async (name, screen) => {
  // The same steps run for both screens, and the dashboard holds the report in a frame within a
  // frame.
  journey = await startJourney('/projects/demo/JOVREL_STAGE_74.php', screen);
  const { page, errors } = journey;
  const report = page.frameLocator('#ENL1').frameLocator('#framebody');
  await report.getByText('Mar 2024').waitFor();
  await page.locator('#DFI_1_LB').click();
  await report.getByText('Feb 2024').waitFor();
  await page.frameLocator('#DIM1').locator('#mybutton').click();
  await page.locator('#DataDiv1').getByText('Honey', { exact: true }).click();
  await page.locator('#DIMOk1').click();
  // The caption must join both choices, the earlier month and the product, so the second has not
  // undone the first.
  await report.getByText('Feb 2024 · Honey').waitFor();
  await shot(page, `report-on-dashboard-${name}`);
  // Compares by identity with the imported object; editing and exporting from the dashboard are
  // tried on the desktop screen alone.
  if (screen === desktop) {
    await report.locator('body').hover({ position: { x: 60, y: 40 } });
    const edited = page.waitForEvent('popup');
    await report.getByRole('button', { name: 'Edit' }).click();
    await amountOn(await edited).waitFor();
    const file = page.waitForEvent('download');
    await report.getByRole('button', { name: 'Export to a spreadsheet' }).click();
    expect(await readFile(await (await file).path(), 'utf8')).toContain('"All customers","15,312"');
  }
  expect(errors).toEqual([]);
});

test('A value of a dashboard opens as a report by a dimension, and in saved reports', async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_12.php');
  const { page, errors } = journey;
  // The cell is found by a part of its id, within the row of Madrid.
  const value = page.locator('#BTTD1').getByRole('row', { name: 'Madrid' }).locator('td[id*="_XWId_"]').first();
  // Clicks the value and follows the path through the menus; the last entry opens the window that
  // is returned. An empty path leaves the loop without a click on an entry and ends in the error.
  const open = async (...path: string[]) => {
    await value.click();
    for (const [depth, entry] of path.entries()) {
      // Hidden menus are left out, so that the index among the visible ones equals the depth.
      const found = page.locator('.menuBody:visible').nth(depth).getByText(entry, { exact: true });
      if (depth < path.length - 1) await found.hover();
      else return dialogFrom(page, () => found.click());
    }
    throw new Error('No menu entry was named.');
  };
  const byProduct = await open('Advanced', 'Report', 'Product');
  await reportOn(byProduct).getByText('Mar 2024 · Madrid').waitFor();
  await reportOn(byProduct).getByText('Green tea').waitFor();
  const saved = await open('Advanced', 'ARS', 'Orders of hotels');
  await reportOn(saved)
    .getByText(/Mar 2024.*Madrid/)
    .waitFor();
  expect(errors).toEqual([]);
});

/**
 * Drags and then waits until the element has arrived exactly `distance` to the right, so it also
 * proves that the report can be edited.
 */
async function moveAmount(report: Page, distance: number): Promise<void> {
  const before = await dragAmount(report, distance);
  await expect.poll(async () => (await amountOn(report).boundingBox())?.x).toBe((before?.x ?? 0) + distance);
}

/** Where it was before. */
async function dragAmount(report: Page, distance: number) {
  // The locator is resolved at each call and the box is taken before the mouse goes down, so what
  // is returned is the old place even when the drag succeeds. Callers compare it with a fresh
  // measurement.
  const amount = amountOn(report);
  await amount.waitFor();
  const before = await amount.boundingBox();
  const { x = 0, y = 0, width = 0, height = 0 } = before ?? {};
  const middle = x + width / 2;
  const line = y + height / 2;
  await report.mouse.move(middle, line);
  await report.mouse.down();
  await report.mouse.move(middle + distance, line, { steps: 5 });
  await report.mouse.up();
  return before;
}

/** The browser asks when there is something to lose, and people stay then. */
async function closeOrStay(window: Page): Promise<'closed' | 'stayed'> {
  // Both waits begin before the attempt to close, since either event may follow at once.
  const closed = window.waitForEvent('close').then(() => 'closed' as const);
  const stayed = window.waitForEvent('dialog').then(async (question) => {
    await question.dismiss();
    return 'stayed' as const;
  });
  // With this option the browser runs the page's `beforeunload` handlers, and the call does not
  // wait for the window to be gone; the race below finds out what happened.
  await window.close({ runBeforeUnload: true });
  // The wait that loses is rejected later, when it times out or its window closes. Those
  // rejections are caught here so that they do not surface as unhandled errors in a test.
  return Promise.race([closed, stayed]).finally(() => {
    closed.catch(() => undefined);
    stayed.catch(() => undefined);
  });
}
