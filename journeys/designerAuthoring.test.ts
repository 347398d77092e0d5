import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, desktop, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const dashboardOf = (page: Page) => page.frameLocator('#mainFrame');
const panelOf = (page: Page) => page.frameLocator('#winVP iframe');

async function openDesigner(screen = desktop): Promise<Page> {
  journey = await startJourney('/main.php', screen);
  const { page, server } = journey;
  await page.request.post(`${server.address}/loadeditstage.php`, { form: { CompOption: 'DB', CompNewValue: 'Load' } });
  await page.getByRole('link', { name: 'Design' }).click();
  await ready(page);
  return page;
}

async function ready(page: Page): Promise<void> {
  const designer = dashboardOf(page);
  await designer.locator('#DTD1').getByText('Cocoa').waitFor();
  await designer.locator('[id="155_1"][multiselect]').waitFor(); // it takes presses
}

/** Chooses what the list of the toolbar offers. */
async function add(page: Page, name: string): Promise<void> {
  await page.getByRole('toolbar').getByRole('button', { name: 'Add' }).click();
  await page.locator('.ui-popup').getByRole('button', { name }).click();
}

const press = (page: Page, name: string) => page.getByRole('toolbar').getByRole('button', { name }).click();

/** The dashboard as its readers see it, once it shows this. */
async function preview(page: Page): Promise<Page> {
  const [readers] = await Promise.all([page.waitForEvent('popup'), press(page, 'Preview')]);
  return readers;
}

test('an author adds a line, a value and a table, names them, and readers get the result', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  await page.getByRole('toolbar').getByRole('button', { name: 'Add' }).click();
  await journey.screenshot('authoring-palette');
  await page.locator('.ui-popup').getByRole('button', { name: 'Line' }).click();
  await designer.locator('[id="176_2"]').waitFor();
  await panelOf(page).locator('#thickness').waitFor();
  await journey.screenshot('authoring-line');

  await add(page, 'Value');
  const wizard = designer.frameLocator('.ui-window iframe');
  await wizard.locator('select').selectOption('Units');
  await journey.screenshot('authoring-value-wizard');
  await wizard.locator('#okButton').click();
  await designer.locator('[id="115_5"]').getByText('42,398').waitFor();
  const name = panelOf(page).locator('#name');
  await name.fill('Packets & boxes');
  await name.press('Tab');
  await designer.getByText('Packets & boxes').waitFor();
  await page.getByText('Cell 5: Packets & boxes').waitFor();
  await journey.screenshot('authoring-named');

  await add(page, 'Table');
  await wizard.locator('select').selectOption('Region');
  await journey.screenshot('authoring-table-wizard');
  await wizard.locator('#okButton').click();
  await designer.locator('#BTTD2').getByText('Asturias').waitFor();
  await journey.screenshot('authoring-table');

  await press(page, 'Save');
  await expect.poll(() => page.evaluate('bDashSaved')).toBe(true);
  const readers = await preview(page);
  await readers.getByText('Packets & boxes').waitFor();
  await readers.locator('#BTTD2').getByText('Asturias').waitFor();
  await readers.screenshot({ path: 'dist/screenshots/authoring-preview.png' });
  expect(journey.errors).toEqual([]);
});

test('a value shows although the page with it got lost on its way', async () => {
  const page = await openDesigner();
  await page.route('**/loadeditstage.php', (route) => route.abort(), { times: 1 });
  await add(page, 'Value');
  await dashboardOf(page).frameLocator('.ui-window iframe').locator('#okButton').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Ok', exact: true }).click();
  await dashboardOf(page).locator('[id="115_5"]').getByText('246,549').waitFor();
  await press(page, 'Save');
  await expect.poll(() => page.evaluate('bDashSaved')).toBe(true);
  expect(journey.errors).toEqual([]);
});

test('a chart, a gauge and a map show real data at once, and readers see them as they were laid out', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  const wizard = designer.frameLocator('.ui-window iframe');
  const chart = (place: typeof designer | Page) => place.locator('#DTD2_CHART svg').getByText('Andalucía');
  await add(page, 'Chart');
  await wizard.getByLabel('Target').check();
  await journey.screenshot('authoring-chart-wizard');
  await wizard.locator('#okButton').click();
  await chart(designer).waitFor();
  await add(page, 'Speedometer');
  await wizard.locator('#okButton').click();
  await designer.locator('#gaugeScale_1 svg').getByText('x1K').waitFor();
  const takesClicksBelow = await designer.locator('[id="175_1"]').evaluate((gauge) => {
    const { left, bottom } = gauge.getBoundingClientRect();
    return gauge.contains(document.elementFromPoint(left + 20, bottom + 20));
  });
  expect(takesClicksBelow).toBe(false); // its lower half is empty

  await add(page, 'Map');
  await wizard.locator('#okButton').click();
  const region = designer.locator('#MAP2 [aria-label*="Madrid"]');
  await region.waitFor();
  const large = (await region.boundingBox())?.width ?? 0;
  await panelOf(page).locator('[name=bWidth]').fill('260');
  await panelOf(page).locator('[name=bWidth]').press('Tab');
  await expect.poll(async () => (await region.boundingBox())?.width).toBeLessThan(large * 0.7);
  await journey.screenshot('authoring-pictures');

  await press(page, 'Save');
  await expect.poll(() => page.evaluate('bDashSaved')).toBe(true);
  const readers = await preview(page);
  await chart(readers).waitFor();
  await readers.locator('#gaugeScale_1 svg').getByText('x1K').waitFor();
  await expect.poll(async () => (await readers.locator('#MAP2').boundingBox())?.width).toBe(236);
  await readers.locator('#MAP2 [aria-label*="Madrid"]').waitFor();
  await readers.screenshot({ path: 'dist/screenshots/authoring-pictures-preview.png' });
  expect(journey.errors).toEqual([]);
});

test('a period filter, a progress bar, a banner and a report are added, and follow what readers choose', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  const okButton = designer.frameLocator('.ui-window iframe').locator('#okButton');
  await designer.locator('[id="120_1"]').click();
  await press(page, 'Delete');
  await designer.locator('#DFI_1').waitFor({ state: 'detached' });
  const putAt = async (field: string, length: number) => {
    await panelOf(page).locator(`[name=${field}]`).fill(String(length));
    await panelOf(page).locator(`[name=${field}]`).press('Tab');
  };
  for (const [name, shown, top] of [
    ['Period', '#DFI_1', 10],
    ['Progress Bar', '#PGB1 [title]', 620],
    ['Banner', '[id="104_1"] .bannerBody', 90],
  ] as const) {
    await add(page, name);
    await okButton.click();
    await designer.locator(shown).first().waitFor();
    await page.getByText(`${name === 'Period' ? 'Period Filter' : name} 1`).waitFor();
    await putAt('bTop', top);
  }
  await putAt('bWidth', 700); // each field changes the dashboard at once
  await page.waitForFunction('frames.mainFrame.bLoading'); // no menu opens before
  await designer.locator('#DFI_1').click({ button: 'right' });
  await designer.getByText('Show As').click();
  await designer.locator('[id^=menuDiv_]').last().getByText('Table').click();
  await designer.locator('#DFI_1').getByText('Feb 2024').waitFor();
  const givenUp = await dialogFrom(page, () => add(page, 'Report'));
  const closed = givenUp.waitForEvent('close');
  await Promise.allSettled([givenUp.keyboard.press('Escape')]);
  await closed;
  const reportDialog = await dialogFrom(page, () => add(page, 'Report'));
  await acceptDialog(reportDialog);
  const monthIn = (place: typeof designer | Page, month: string) =>
    place.frameLocator('#ENL1').frameLocator('[name=framebody]').getByText(month).first().waitFor();
  await monthIn(designer, 'Mar 2024');
  await journey.screenshot('authoring-followers');

  await press(page, 'Save');
  await expect.poll(() => page.evaluate('bDashSaved')).toBe(true);
  const readers = await preview(page);
  await readers.locator('#PGB1').getByText('93.33 %').waitFor();
  await readers.locator('#DFI_1').getByText('Feb 2024').click();
  await readers.locator('#PGB1').getByText('102.78 %').waitFor();
  await monthIn(readers, 'Feb 2024');
  const { y, width } = (await readers.locator('.bannerBody').boundingBox()) ?? {};
  expect([y, width]).toEqual([90, 700]);
  expect(journey.errors).toEqual([]);
});

test('on a tablet a value is duplicated and deleted, and comes back with the stored dashboard', async () => {
  const page = await openDesigner({ viewport: { width: 1024, height: 768 }, hasTouch: true, isMobile: true });
  const designer = dashboardOf(page);
  await designer.locator('[id="115_1"]').tap();
  await panelOf(page).locator('#name').waitFor();
  await press(page, 'Duplicate');
  await designer.locator('[id="115_5"]').getByText('246,549').waitFor();
  await page.getByRole('toolbar').getByRole('button', { name: 'Add' }).tap();
  await journey.screenshot('authoring-tablet');
  await page.getByRole('toolbar').getByRole('button', { name: 'Add' }).tap();
  await expect.poll(() => page.locator('.ui-popup').isVisible()).toBe(false);

  await press(page, 'Delete');
  await designer.locator('[id="115_5"]').waitFor({ state: 'detached' });
  await designer.locator('[id="115_2"]').tap();
  await press(page, 'Delete');
  await designer.locator('[id="115_2"]').waitFor({ state: 'detached' });
  await press(page, 'Refresh');
  await page.getByRole('dialog').getByRole('button', { name: 'No', exact: true }).click();
  await designer.locator('[id="115_2"]').getByText('42,398').waitFor();
  await expect.poll(() => page.evaluate('ly_properties.isCollapsed()')).toBe(true);
  expect(journey.errors).toEqual([]);
});

test('a column of a table has its own properties, and a folded panel stays folded', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  const panel = panelOf(page);
  await designer.locator('#DTD1').getByText('Cocoa').click();
  await panel.locator('#total').waitFor();
  await designer.locator('#DTD1').getByText('Target', { exact: true }).first().click();
  await page.getByText('Column - Target').waitFor();
  await panel.locator('#name').fill('Planned');
  await panel.locator('#name').press('Tab');
  await designer.locator('#DTD1').getByText('Planned').first().waitFor();
  await journey.screenshot('authoring-column');

  await page.locator('#img_collapse').click();
  await designer.locator('[id="115_2"]').click();
  await page.getByText('Properties - Cell 2: Units').waitFor();
  await journey.screenshot('authoring-folded');
  await page.getByRole('button', { name: 'Properties - Cell 2: Units' }).click();
  await panel.locator('#Indicator').waitFor();
  expect(journey.errors).toEqual([]);
});

test('the panel has the formula of a column, and how a chart looks', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  const panel = panelOf(page);
  const choose = (name: string) => designer.locator('[role=menu] tr').getByText(name, { exact: true });
  await designer.locator('#DTD1').click({ button: 'right' });
  await choose('Add').hover();
  const dialog = await dialogFrom(page, () => choose('Calculated Column').click());
  await dialog.locator('#name').fill('Reached');
  await dialog.locator('#operands').selectOption({ label: 'Amount' });
  await dialog.locator('#formula').pressSequentially(' / 7');
  await acceptDialog(dialog);
  const biscuits = designer.locator('#DTD1').getByRole('row', { name: 'Almond biscuits' });
  await biscuits.getByText('1,290.00').waitFor();

  await designer.locator('#HTD1').getByText('Reached').click();
  await panel.locator('#formula').fill('{(2) Amount} / {(3) Target}');
  await panel.locator('#formula').press('Tab');
  await biscuits.getByText('0.86').waitFor();

  await designer.locator('[id="170_1"]').click({ button: 'right' });
  await choose('Chart properties').click();
  await panel.getByLabel('Legend position').selectOption('Left');
  await panel.getByRole('group', { name: 'Target' }).getByLabel('Gallery').selectOption('Line');
  const look = () => page.evaluate<string>('frames.mainFrame.oEASJovrelTable?.TD1?.GraphMD ?? ""');
  await expect.poll(look).toMatch(/barSide#barSide@line@.*_F_left/s);
  await journey.screenshot('authoring-chart');

  const chart = designer.locator('[id="170_1"]');
  await panel.getByLabel('Gallery').first().selectOption('Pie');
  await chart.getByText('Travel mug').waitFor(); // beside its slice
  expect(await panel.getByLabel('Legend position').inputValue()).toBe('none');
  await panel.getByLabel('Legend position').selectOption('Right');
  await chart.getByText('Camomile').waitFor(); // whose slice is too small for a name
  await journey.screenshot('authoring-pie');
  expect(journey.errors).toEqual([]);
});

test('a page that does not come is told, and asked for again', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  const failed = /not available at this moment/;
  await page.route('**/addtdwiz.php*', (route) => route.abort());
  await add(page, 'Table');
  const told = designer.getByRole('dialog').filter({ hasText: failed });
  await told.waitFor();
  await journey.screenshot('authoring-no-wizard');
  await told.getByRole('button').click();
  await designer.getByRole('dialog').waitFor({ state: 'detached' });

  await page.route('**/editlinewiz.php*', (route) => route.fulfill({ status: 500, body: '' }), { times: 1 });
  const line = designer.locator('[id="176_1"]');
  await line.click();
  const inPanel = page.getByRole('dialog').filter({ hasText: failed });
  await journey.screenshot('authoring-no-properties');
  await inPanel.getByRole('button').click();
  await line.click();
  await panelOf(page).locator('#thickness').waitFor();
  expect(journey.errors).toEqual([]);
});

test('the panel shows what menus have changed, and what holds after a refused change', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  const choose = (name: string) => designer.locator('[role=menu] tr').getByText(name, { exact: true });
  await add(page, 'Banner');
  await designer.frameLocator('.ui-window iframe').locator('#okButton').click();
  const banner = designer.locator('[id="104_1"][multiselect]');
  const tick = (name: string) => panelOf(page).getByRole('checkbox', { name });
  await tick('Units').check();
  await page.waitForFunction('frames.mainFrame.bLoading'); // no menu opens before
  await expect
    .poll(async () => {
      await banner.click({ button: 'right' });
      await choose('Indicators').hover();
      await choose('Delete').last().hover();
      return choose('Units').count();
    })
    .toBe(1);
  await choose('Amount').click();
  await expect.poll(() => tick('Amount').isChecked()).toBe(false);

  await page.route('**/loadeditstage.php*', (route) => route.fulfill({ status: 500, body: '' }), { times: 1 });
  await tick('Cost').check();
  await page.getByRole('dialog').getByRole('button', { name: 'Ok' }).click();
  await expect.poll(() => tick('Cost').isChecked()).toBe(false);
  expect(await tick('Units').isChecked()).toBe(true);
  expect(journey.errors).toEqual([]);
});

test('what is pressed in the frame of a palette comes with the next click on the dashboard', async () => {
  const page = await openDesigner();
  const designer = dashboardOf(page);
  await page.getByRole('button', { name: 'Components' }).click();
  const palette = page.frameLocator('[name=framedesignertoolbar]');
  await palette.getByRole('button', { name: 'Line' }).click();
  await palette.locator('[src$="_press.png"]').waitFor();
  await journey.screenshot('authoring-palette-frame');
  await designer.locator('#DivDash').click({ position: { x: 490, y: 20 } });
  await designer.locator('[id="176_2"]').waitFor();
  await palette.locator('[src$="palette_line.png"]').waitFor();
  expect(journey.errors).toEqual([]);
});
