/*
 * Goes through what people can change on a dashboard once the customization menu is enabled: typed
 * targets and notes, columns, rows and months of tables, and the looks of charts. Each test begins
 * with openWithButtons, which starts the journey, opens a dashboard by its name in the explorer
 * and returns the main frame to work in. Buttons come with the pointer, so the helpers that press
 * them hover over the component first. After each test the journey must have no errors, and is
 * then closed.
 */
import { afterEach, expect, test } from 'vitest';
import type { DrawnChart } from '../src/surroundings/drawing/surface';
import { acceptDialog, closeBy, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(async () => {
  expect(journey.errors).toEqual([]);
  await journey.close();
});

/** Has components show their buttons, and opens a dashboard, of the group that is open unless another one is named. */
async function openWithButtons(name: string, group?: string) {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.locator('#mainMenu').click();
  await dashboard.getByText('Configuration').hover();
  // The waiting has to begin before the click, or a quick answer could be over before anybody
  // listens. It is awaited after the click, so that the setting is saved before another dashboard
  // opens.
  const saved = page.waitForEvent('requestfinished', (request) => request.url().includes('update_data.php'));
  await dashboard.getByText('Enable Customization Menu').click();
  await saved;
  await page.locator('#menucollapse').click();
  const explorer = page.frameLocator('#treeFrame');
  await explorer.getByRole('button', { name: 'Dashboards' }).click();
  const nodes = explorer.locator('[id^=tree_0_]'); // the dashboards
  // Where a group is named, its entry is clicked first to bring up the dashboards in it. Exact
  // texts keep a name from matching a longer one that contains it.
  if (group) await nodes.getByText(group, { exact: true }).click();
  await nodes.getByText(name, { exact: true }).click();
  await expect.poll(() => page.title()).toBe(name); // it has started
  return dashboard;
}

test('people type what they expect: every value is saved, and what is no number is refused', async () => {
  const dashboard = await openWithButtons('Targets', 'Tables');
  const values = dashboard.locator('#BTTD1 input');
  const save = async () => {
    await values.nth(3).hover();
    await dashboard.getByTitle('Save').click(); // the one that comes with the pointer
  };
  // The comma makes this no number. The last value is fine, but is typed only this once: that it
  // is saved further down shows that a refusal doesn't lose the others.
  await values.first().fill('7,5');
  await values.last().fill('50000');
  await save();
  await expect.poll(() => values.first().getAttribute('aria-invalid')).toBe('true');
  await journey.screenshot('typed-values-refused');

  await values.first().fill('7.5');
  // An emptied field is no mistake: it is saved and then reads 0.
  await values.nth(1).fill('');
  await save();
  // The attribute oldValue takes on what was saved, so waiting for it tells that the answer has
  // come.
  await expect.poll(() => values.first().getAttribute('oldValue')).toBe('7.5');
  expect(await values.last().getAttribute('oldValue')).toBe('50000');
  await expect.poll(() => dashboard.locator('#BTTD2 tr').nth(-2).innerText()).toContain('56%'); // 27,967 of 50,000
  expect(await values.nth(1).inputValue()).toBe('0');
  await journey.screenshot('typed-values-saved');
});

test('values that were typed and not saved outlive a change of the month, unless people give them up', async () => {
  const dashboard = await openWithButtons('Targets', 'Tables');
  const first = dashboard.locator('#BTTD1 input').first();
  const shown = dashboard.locator('#DFI_1_LBL');
  const question = dashboard.getByRole('dialog');
  const month = await shown.innerText();
  const press = (name: string) => question.getByRole('button', { name, exact: true }).click();
  // Steps one month back and answers the question that unsaved values raise.
  const goBack = async (answer: string) => {
    await dashboard.locator('#DFI_1_LB').click();
    await press(answer);
  };
  await first.fill('6.5');
  await dashboard.locator('#DFI_1_LB').click();
  await question.waitFor();
  await journey.screenshot('typed-values-unsaved');
  await press('Cancel');
  // Cancel leaves both as they were, the typed value and the month.
  expect([await first.inputValue(), await shown.innerText()]).toEqual(['6.5', month]);

  // The first attempt to save fails, once. The message is closed with Ok, and the month must not
  // have changed, or the typed value would be lost.
  await journey.page.route('**/saveTC.php', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await goBack('Yes');
  await press('Ok');
  expect([await first.inputValue(), await shown.innerText()]).toEqual(['6.5', month]);

  // Now saving works and the month changes. Its value is another one, and 6.5 is back after the
  // step forward, so it was saved for the month it was typed in.
  await goBack('Yes');
  await expect.poll(() => shown.innerText()).not.toBe(month);
  await expect.poll(() => first.inputValue()).not.toBe('6.5');
  await dashboard.locator('#DFI_1_RB').click();
  await expect.poll(() => first.inputValue()).toBe('6.5');

  await first.fill('8.5');
  // Back is held up by the same question as a change of the month.
  await journey.page.evaluate('history.back()');
  await press('Cancel');
  const explorer = journey.page.frameLocator('#treeFrame');
  const next = explorer.getByText('Key figures', { exact: true });
  // Cancel comes first, since it keeps everything and the same entry can be clicked again; No
  // gives up the 8.5 and lets the next dashboard open.
  for (const answer of ['Cancel', 'No']) {
    await next.click();
    await question.waitFor();
    // An opacity that isn't set means that the open dashboard doesn't fade before people have
    // answered.
    expect(await journey.page.locator('#mainFrame').evaluate(({ style }) => style.opacity)).toBe('');
    expect(await first.inputValue()).toBe('8.5');
    await press(answer);
  }
  await dashboard.getByRole('heading', { name: 'Key figures' }).waitFor();
  await explorer.getByRole('treeitem', { name: 'Key figures', selected: true }).waitFor();
  expect(journey.errors).toEqual([]);
});

test('people set the target of all regions together, and note what they agreed, whatever signs they use', async () => {
  const dashboard = await openWithButtons('Targets', 'Tables');
  const { keyboard } = journey.page;
  const target = dashboard.locator('#CELL5');
  const note = dashboard.locator('#CELL6');
  // The text goes to whatever has the focus after the click, so the cell must have become a field
  // by then. Enter keeps the text, Escape drops it.
  const typeOver = async (value: typeof target, text: string, key: string) => {
    await value.click();
    await keyboard.type(text);
    await keyboard.press(key);
  };
  await typeOver(target, '500000', 'Enter');
  await expect.poll(() => target.innerText()).toBe('500,000');
  // Had Escape kept the 3, the field would no longer hold 500,000.
  await typeOver(target, '3', 'Escape');
  expect(await dashboard.locator('#CELL5_65').inputValue()).toBe('500,000');
  // Read as markup, this would show without its tags, as it's & 100 %. The comparison succeeds
  // only if each sign is shown as typed.
  const agreed = `<b onclick="alert(1)">it's</b> & 100 %`;
  await typeOver(note, agreed, 'Enter');
  await expect.poll(() => note.innerText()).toBe(agreed);
  await journey.screenshot('typed-over');
});

test('a table is changed, saved as it is, and restored by the buttons over it', async () => {
  const dashboard = await openWithButtons('Product detail');
  const heads = () => dashboard.locator('#HTD1 th').allInnerTexts();
  const press = async (name: string) => {
    const button = dashboard.getByRole('button', { name, exact: true }).last(); // the table has one to restore it, too
    const cells = dashboard.locator('#BTTD1 td');
    // The pointer goes to cells 5 and 6 by turns, so each attempt moves it and can bring the
    // buttons up again. A click that finds no button within a second counts as false, and the poll
    // goes on.
    let moves = 0;
    const isPressed = async () => {
      await cells.nth(5 + (moves++ % 2)).hover(); // the buttons from before the change go after a moment
      return button.click({ timeout: 1000 }).then(
        () => true,
        () => false,
      );
    };
    await expect.poll(isPressed).toBe(true);
  };
  const hide = async (column: string) => {
    await dashboard.locator('#HTD1 th', { hasText: column }).first().click();
    await dashboard.getByText('Hide', { exact: true }).click();
  };
  await hide('Units');
  await expect.poll(heads).toEqual(['Product', 'Amount', 'Target', 'Cost']);
  await press('Save');
  await dashboard.locator('#DTD1_Restore').waitFor({ state: 'hidden' }); // the answer brings the table anew
  await hide('Cost');
  await expect.poll(heads).toEqual(['Product', 'Amount', 'Target']);
  // Restore goes back to what was saved: Cost returns, while Units stays hidden, as it was hidden
  // before saving.
  await press('Restore');
  await expect.poll(heads).toEqual(['Product', 'Amount', 'Target', 'Cost']);
  // This one goes back beyond what was saved, so Units returns too, to its place between Target
  // and Cost. It has to be confirmed.
  await press('Restore Original');
  await dashboard.getByRole('button', { name: 'Yes' }).click();
  await expect.poll(heads).toEqual(['Product', 'Amount', 'Target', 'Units', 'Cost']);
});

test('a chart shows its buttons in its corner: it exchanges its dimension', async () => {
  const dashboard = await openWithButtons('Product detail');
  await dashboard.locator('#DTD2_CHART svg').first().waitFor();
  // The point is near the upper left corner of the chart, where the pointer brings up its buttons.
  await dashboard.locator('#DTD2_CHART').hover({ position: { x: 20, y: 12 } });
  await journey.screenshot('chart-buttons');
  await dashboard.getByRole('button', { name: 'Change attribute' }).click();
  await dashboard.getByText('Dimension 1').hover();
  await dashboard.locator('[id^=menuDiv_]').getByText('Region', { exact: true }).click();
  // Madrid is a region, so its name in the chart shows that the new dimension has been drawn.
  await dashboard.locator('#DTD2_CHART').getByText('Madrid').waitFor();
});

test('a period filter shows its calendar, and a goal that people set tells whether it is reached', async () => {
  const dashboard = await openWithButtons('Profit');
  await dashboard.locator('#DFI_1_LBL').hover();
  await journey.screenshot('period-buttons');
  await dashboard.getByRole('button', { name: 'Calendar' }).click();
  await dashboard.locator('.calendar').first().waitFor();
  await journey.page.keyboard.press('Escape');

  // Takes the computed colour, so it doesn't matter whether a class or a style sets it. The colour
  // before the goal is the one to compare with, which spares the test from naming either.
  const colour = () => dashboard.locator('#CELL3 td').evaluate((cell) => getComputedStyle(cell).color);
  const missed = await colour();
  await dashboard.locator('#CELL4').click();
  await journey.page.keyboard.type('80000');
  await journey.page.keyboard.press('Enter');
  await expect.poll(colour).not.toBe(missed);
  expect(await dashboard.locator('#CELL4').innerText()).toBe('80000');
  await journey.screenshot('goal-set');
});

test('a chart gets another kind of series, axis, grid and colour in its effects menu', async () => {
  const dashboard = await openWithButtons('Sales in pictures', 'Charts');
  const chart = dashboard.locator('#DTD1_CHART');
  const menus = dashboard.locator('[id^=menuDiv_]');
  // Hovers in the middle and then in the corner, so that the pointer enters the corner anew even
  // if it was there already.
  const press = async (button: string) => {
    await chart.hover({ position: { x: 400, y: 120 } });
    await chart.hover({ position: { x: 20, y: 12 } });
    await dashboard.getByRole('button', { name: button }).click();
  };
  // Takes a path through the menus: all names but the last are hovered over to open the next menu,
  // and the last is clicked. For Series, Cost, Gallery, Line that is three hovers and a click on
  // Line, each in the menu that came last.
  const choose = async (...names: string[]) => {
    await press('Effects');
    for (const name of names.slice(0, -1)) await menus.last().getByText(name, { exact: true }).hover();
    await journey.screenshot('chart-effects');
    await menus
      .last()
      .getByText(names.at(-1) ?? '', { exact: true })
      .click();
  };
  // Reads the chart's own state instead of its picture: the kinds of its series, whether the x
  // axis shows, and whether the grid has a colour. An axis without a setting counts as visible.
  const drawn = () =>
    chart.evaluate(() => {
      const { series, xAxis, yAxis } = Reflect.get(window, 'aChartsHC').DTD1_CHART as DrawnChart;
      const [axis] = yAxis;
      return [series.map(({ kind }) => kind), xAxis.spec.visible !== false, axis?.spec.gridLineColor !== 'transparent'];
    });
  await expect.poll(drawn).toEqual([['column', 'column'], true, true]);
  await choose('Series', 'Cost', 'Gallery', 'Line');
  await expect.poll(drawn).toEqual([['column', 'line'], true, true]);
  await choose('Grid', 'None');
  await expect.poll(drawn).toEqual([['column', 'line'], true, false]);
  await choose('Axis', 'X', 'Visible');
  await expect.poll(drawn).toEqual([['column', 'line'], false, false]);

  const wizard = await dialogFrom(journey.page, () => choose('Custom colours'));
  await wizard.locator('input[type=color]').first().fill('#cc0000');
  await acceptDialog(wizard);
  // The whole description of the series is searched as text, so the test needn't know in which
  // field the colour lies.
  const colour = () => chart.evaluate(() => JSON.stringify(Reflect.get(window, 'aChartsHC').DTD1_CHART.series[0].spec));
  await expect.poll(colour).toContain('#cc0000');
  await journey.screenshot('chart-changed');

  // The button opens a menu, and the entry in it does the saving.
  await press('Save');
  await menus.getByText('Save', { exact: true }).click();
  await expect.poll(() => dashboard.locator('#TD1Menu').inputValue()).toBe('Ro'); // the original can come back
});

test('people add rows and months to a table, as its menus offer them', async () => {
  const dashboard = await openWithButtons('Margin by month', 'Tables');
  const { page } = journey;
  const table = dashboard.locator('#BTTD101');
  const entry = (name: string) => dashboard.locator('[role=menu] tr').getByText(name, { exact: true });
  // Hovers over a cell to bring the buttons up, opens the menu of one of them, and then the given
  // submenus one after the other.
  const open = async (button: string, ...submenus: string[]) => {
    await table.locator('td').nth(5).hover();
    await dashboard.getByRole('button', { name: button, exact: true }).click();
    for (const name of submenus) await entry(name).hover();
  };
  await open('Add', 'Add');
  await journey.screenshot('table-menu-add');
  const model = await dialogFrom(page, () => entry('Attributes').click());
  // Next closes the first dialog and opens the second, so closing the one is the action from which
  // the other is awaited.
  const indicators = await dialogFrom(page, () => closeBy(model, model.getByRole('button', { name: 'Next' })));
  await indicators.getByText('Target').click();
  await closeBy(indicators, indicators.getByRole('button', { name: 'Next' }));
  await table.getByText('Target').waitFor();

  await open('Add', 'Add');
  const periods = await dialogFrom(page, () => entry('Periods').click());
  await periods.locator('#count').fill('3');
  await acceptDialog(periods);
  // The 3 periods and one further column make four heads.
  await expect.poll(() => dashboard.locator('#HTD101 th').allInnerTexts()).toHaveLength(4);
  await open('Properties', 'Format', 'Rows', 'Size');
  await journey.screenshot('table-menu-rows');
});

test('of columns that take turns, people choose the one that shows', async () => {
  const dashboard = await openWithButtons('Regions that open', 'Tables');
  // The column that takes turns is the last one, so its head tells which is shown.
  const shown = () => dashboard.locator('#HTD1 th').last().innerText();
  await expect.poll(shown).toBe('Units');
  await dashboard.locator('#BTTD1 td').nth(5).hover();
  await dashboard.getByRole('button', { name: 'Show Column' }).click();
  await dashboard.locator('[role=menu]').getByText('Cost').click();
  await expect.poll(shown).toBe('Cost');
});
