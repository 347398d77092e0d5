/*
 * Opens the menus of values, rows and charts on dashboards and follows where their entries lead:
 * to an analysis, another dashboard, a table opened by a dimension, or a dialog for comments. The
 * helpers read the current page from journey, so a test has to start its session before it uses
 * them. Their locators look the elements up anew at each use, which lets them outlast redrawn
 * tables and reopened menus. The hook at the end of a test only closes the session, so the tests
 * check the collected errors themselves as their last step.
 */
import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, analysisFrom, dialogFrom, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const stage = (key: number) => `/projects/demo/JOVREL_STAGE_${key}.php`;
const menus = () => journey.page.locator('[id^=menuDiv_]');
const entry = (name: string) => menus().getByText(name, { exact: true });
const values = () => journey.page.locator('#BTTD1 td[id*="_XWId_"]:visible');

/** Every open menu lies in what the screen shows. */
async function expectInSight(): Promise<void> {
  // Without a viewport both sizes are 0, so an open menu fails the check instead of passing it.
  const { width = 0, height = 0 } = journey.page.viewportSize() ?? {};
  for (const menu of await menus().all()) {
    const box = await menu.boundingBox();
    if (!box) throw new Error('A menu is hidden.');
    expect(Math.min(box.x, box.y)).toBeGreaterThanOrEqual(0);
    // The far edges count as well: in a width of 1280, a menu at 1100 that is 200 wide ends at
    // 1300 and fails.
    expect([box.x + box.width <= width, box.y + box.height <= height]).toEqual([true, true]);
  }
}

test('a value opens as an analysis by the chosen dimension, from a table, a value cell and a chart', async () => {
  journey = await startJourney(stage(12));
  const { page } = journey;
  const bar = page.locator('.chartSeries path').first();
  for (const [place, filter] of [
    [values().first(), '[Region]'],
    [page.locator('#CELL1'), ''],
    [bar, ''],
  ] as const) {
    await place.click();
    await expectInSight();
    // The analysis opens as a page of its own, so the dashboard stays as it is for the next place
    // once that page is closed.
    const [analysis, value] = await analysisFrom(page, () => entry('Product').click());
    expect(value).toMatch(/^2,\d+,DSSxDIM,\d+,11;0\|/);
    expect(value).toContain(filter);
    await analysis.close();
  }
  expect(journey.errors).toEqual([]);
});

test("a value's link leads where a script of the server's page says", async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await page.locator('#menucollapse').click();
  const explorer = page.frameLocator('#treeFrame');
  await explorer.getByRole('button', { name: 'Dashboards' }).click();
  await explorer.getByRole('treeitem', { name: 'Key figures' }).click();
  await dashboard.getByRole('heading', { name: 'Key figures' }).waitFor();
  // Waiting for a digit keeps the click from landing on the cell before its value is drawn.
  await dashboard.locator('#CELL3').getByText(/\d/).click();
  await dashboard.getByRole('heading', { name: 'Profit' }).waitFor();
  expect(journey.errors).toEqual([]);
});

test('menus close by Escape or a press beside them; a row opens by the chosen dimension', async () => {
  journey = await startJourney(stage(15));
  const { page } = journey;
  await values().nth(4).click();
  await entry('Advanced').hover();
  await entry('Report').hover();
  await expectInSight();
  await journey.screenshot('drill-menu');
  await page.keyboard.press('Escape');
  // Three levels are open by now, the value's menu, Advanced and Report, and a single Escape has
  // to close them all.
  await expect.poll(() => menus().count()).toBe(0);
  await page.locator('#BTTD1').getByText('Cocoa').first().click();
  // Reading the text demands exactly one match, so this also fails if an earlier menu is still
  // open.
  expect(await menus().innerText()).toContain('Customer group');
  await page.mouse.click(700, 30);
  await expect.poll(() => menus().count()).toBe(0);

  await page.locator('#BTTD1').getByText('Cocoa').first().click();
  await entry('Customer group').click();
  const table = page.locator('#BTTD1');
  // Once Hotels is there the table has been redrawn, so the next two checks can read it without
  // polling. Only the clicked row is opened: Cocoa stays and Camomile is gone.
  await expect.poll(() => table.innerText()).toContain('Hotels');
  expect(await table.innerText()).toContain('Cocoa');
  expect(await table.innerText()).not.toContain('Camomile');
  expect(journey.errors).toEqual([]);
});

test('on a phone, rows open by a tap, and the menu of a value at the edge stays in reach', async () => {
  journey = await startJourney(stage(62), phone);
  const { page } = journey;
  const rows = page.locator('#BTTD1 tr:visible');
  const arrow = rows.filter({ hasText: 'Andalucía' }).locator('img');
  await expect.poll(() => rows.count()).toBeGreaterThan(0);
  // Counted with the region open; the first tap on the arrow must lower the number and the second
  // restore exactly this one.
  const all = await rows.count();
  await arrow.tap();
  await expect.poll(() => rows.count()).toBeLessThan(all);
  await journey.screenshot('closed-region-phone');
  await arrow.tap();
  await expect.poll(() => rows.count()).toBe(all);

  await values().nth(9).tap();
  // A phone has no hovering pointer, so submenus have to open by a tap.
  await entry('Advanced').tap();
  await entry('Report').tap();
  await expectInSight();
  await journey.screenshot('drill-menu-phone');
  await page.touchscreen.tap(20, 800);
  await expect.poll(() => menus().count()).toBe(0);
  await page.locator('#BTTD1').getByText('Cocoa').first().tap();
  await expectInSight();
  await journey.screenshot('row-menu-phone');
  expect(journey.errors).toEqual([]);
});

test('people write about a value, change what they wrote, and read it when they point at the value', async () => {
  journey = await startJourney(stage(63));
  const { page } = journey;
  const value = page.locator('#CELLP1_VId');
  const choose = (...path: string[]) =>
    dialogFrom(page, async () => {
      await value.click();
      for (const name of path) await entry(name).hover();
      // Hovering along the path opens one menu after another, and the last one belongs to the last
      // name. Its first row is clicked whatever its text, so the order of the entries matters
      // here.
      await menus().last().locator('tr').first().click();
    });
  const write = async (dialog: Page, text: string) => {
    await dialog.getByRole('textbox').fill(text);
    await acceptDialog(dialog);
    // Looks for the text as typed, tags included, so a comment with markup has to appear as plain
    // characters and not as bold type.
    await page.locator('#DCELLP1').getByText(text).waitFor();
  };
  const text = 'Easter came <b>early</b>.';
  // Makes saving fail. The person is told so in a dialog, and the next comment dialog must still
  // hold what was typed.
  await page.route('**/eas_comm.php*', (route) => route.abort());
  const refused = await choose('Advanced', 'Comments');
  await refused.getByRole('textbox').fill(text);
  await acceptDialog(refused);
  await page.getByRole('dialog').getByRole('button', { name: 'Ok' }).click();
  await page.unroute('**/eas_comm.php*');
  const again = await choose('Advanced', 'Comments');
  expect(await again.getByRole('textbox').inputValue()).toBe(text);
  await write(again, text);
  // After a successful save the kept text is gone, and a new comment starts empty.
  const next = await choose('Advanced', 'Comments');
  expect(await next.getByRole('textbox').inputValue()).toBe('');
  await next.close();
  const dialog = await choose('Advanced', 'Comments', 'Edit');
  expect(await dialog.getByRole('textbox').inputValue()).toBe('Easter came <b>early</b>.');
  await write(dialog, 'Easter');
  // Takes the pointer off the value first, so that the comment read below comes from the new hover
  // and shows the changed text.
  await page.mouse.move(0, 0);
  const said = page.locator('#DivComment');
  await expect.poll(() => said.count()).toBe(0);
  await value.hover();
  // The pattern ends right after Easter, so it fails if the rest of the first wording is still
  // there.
  await expect
    .poll(() => said.innerText())
    .toMatch(/ana: 14\/03\/2024\s+Month 01\/03\/2024\s+Madrid .*\s.*\s+.*\s+Easter$/);
  await journey.screenshot('comment');
  // After a reload the comment can only come from the server, which proves that it was stored.
  await page.reload();
  await page.locator('#DCELLP1').getByText('Easter').waitFor();
  expect(journey.errors).toEqual([]);
});

test('on a phone, a tap on the mark beside a value shows what people have written about it', async () => {
  journey = await startJourney(stage(63), phone);
  const { page } = journey;
  await page.locator('#CELLP1_comments').tap();
  await page.locator('#DivComment').getByText('Madrid').waitFor();
  await journey.screenshot('comment-phone');
  await page.touchscreen.tap(20, 820);
  await expect.poll(() => page.locator('#DivComment').count()).toBe(0);
  expect(journey.errors).toEqual([]);
});
