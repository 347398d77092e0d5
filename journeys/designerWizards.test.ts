import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, closeBy, dialogFrom, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const design = (page: Page) => page.frameLocator('#mainFrame');
const component = (page: Page, id: string) => design(page).locator(`[id="${id}"]`);
const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
const press = (page: Page, name: string) => page.getByRole('toolbar').getByRole('button', { name }).click();

async function openDesigner(): Promise<Page> {
  journey = await startJourney();
  const { page } = journey;
  await page.getByRole('link', { name: 'Design' }).click();
  await component(page, '115_1').getByText('246,549').waitFor();
  return page;
}

/** Goes through a component's menu to its last entry, and presses that. */
async function choose(page: Page, id: string, ...entries: string[]): Promise<void> {
  await page.waitForFunction('frames.mainFrame.bLoading'); // no menu opens before
  await component(page, id).and(design(page).locator('[multiselect]')).click({ button: 'right' });
  const last = entries.pop() ?? '';
  const entry = (name: string) => design(page).locator('[role=menu] tr').getByText(name, { exact: true }).last();
  for (const name of entries) await entry(name).hover();
  await entry(last).click();
}

async function save(page: Page): Promise<void> {
  await press(page, 'Save');
  await page.waitForFunction('bDashSaved && frames.mainFrame.bLoading'); // the server has it
}

test('a link button gets a target and a picture, and leads there for readers', async () => {
  const page = await openDesigner();
  const targets = await dialogFrom(page, () => choose(page, '110_1', 'Link', 'Dashboard'));
  await targets.getByRole('combobox').selectOption('Sales overview');
  await targets.screenshot({ path: 'dist/screenshots/designer-link-target.png' });
  await Promise.all([page.waitForResponse('**/loadeditstage.php?update=1'), acceptDialog(targets)]);
  const pictures = await dialogFrom(page, () => choose(page, '110_1', 'Image', 'Selection'));
  await pictures.getByRole('img', { name: 'palette_value' }).click();
  await pictures.screenshot({ path: 'dist/screenshots/designer-pictures.png' });
  await acceptDialog(pictures);
  const button = component(page, '110_1').getByRole('button');
  await expect.poll(() => button.getAttribute('style')).toContain('palette_value');
  await save(page);

  await page.getByRole('link', { name: 'Leave the designer' }).click();
  const reader = page.frameLocator('#mainFrame');
  await reader.getByRole('heading', { name: 'Sales overview' }).waitFor();
  await page.evaluate(`Stage('JOVREL_STAGE_101.php')`);
  await reader.getByRole('heading', { name: 'My dashboard' }).waitFor();
  await reader.getByText('246,549').first().waitFor();
  await journey.screenshot('designer-link-button');
  await reader.getByRole('button', { name: 'Sales overview' }).click();
  await reader.getByRole('heading', { name: 'Sales overview' }).waitFor();
  expect(journey.errors).toEqual([]);
});

test('a web page stands on the dashboard, and a button leads to another one', async () => {
  const page = await openDesigner();
  await press(page, 'Add');
  const frame = await dialogFrom(page, () => page.getByRole('button', { name: 'Internet Address' }).click());
  const { address } = journey.server;
  await frame.locator('#address').fill(`${address}/gallery.html?a=1,2`);
  await frame.getByRole('checkbox', { name: 'Scroll' }).uncheck();
  await frame.screenshot({ path: 'dist/screenshots/designer-web-page.png' });
  await acceptDialog(frame);
  await component(page, '320_1').locator(`iframe[src="${address}/gallery.html?a=1%2C2"]`).waitFor();
  const again = await dialogFrom(page, () => choose(page, '320_1', 'Properties'));
  expect(await again.getByRole('checkbox', { name: 'Scroll' }).isChecked()).toBe(false);
  await closeBy(again, again.getByRole('button', { name: 'Cancel' }));

  const target = await dialogFrom(page, () => choose(page, '110_1', 'Link', 'Link', 'Link'));
  await target.locator('#address').fill(`${address}/charts.html`);
  await target.getByLabel('Text').fill(`"Charts" & <b>more</b>`);
  await target.screenshot({ path: 'dist/screenshots/designer-link-address.png' });
  await acceptDialog(target);
  await component(page, '110_1').getByText('"Charts" & <b>more</b>').waitFor();
  await save(page);
  await journey.screenshot('designer-with-web-page');

  await page.getByRole('link', { name: 'Leave the designer' }).click();
  const reader = page.frameLocator('#mainFrame');
  await reader.getByRole('heading', { name: 'Sales overview' }).waitFor();
  await page.evaluate(`Stage('JOVREL_STAGE_101.php')`);
  const button = reader.getByRole('button', { name: '"Charts" & <b>more</b>' });
  const opened = await dialogFrom(page, () => button.click());
  expect(opened.url()).toBe(`${address}/charts.html`);
  expect(journey.errors).toEqual([]);
});

test('the dashboard gets another background', async () => {
  const page = await openDesigner();
  const dashboard = design(page).locator('#DivDash');
  await dashboard.click({ button: 'right', position: { x: 490, y: 20 } });
  const colours = await dialogFrom(page, () => design(page).getByText('Background colour', { exact: true }).click());
  await colours.locator('input').fill('#ffeedd');
  await colours.screenshot({ path: 'dist/screenshots/designer-colour.png' });
  await closeBy(colours, colours.getByRole('button', { name: 'Ok' }));
  await expect
    .poll(() => dashboard.evaluate((element) => getComputedStyle(element).backgroundColor))
    .toBe('rgb(255, 238, 221)');
  expect(journey.errors).toEqual([]);
});

test('who deletes a slide show says what becomes of its components', async () => {
  const page = await openDesigner();
  const remove = async () => {
    await component(page, '335_1').click({ position: { x: 300, y: 108 } }); // below its components
    await press(page, 'Delete');
  };
  await remove();
  await journey.screenshot('designer-delete-slides');
  await answer(page, 'Keep components');
  await component(page, '335_1').waitFor({ state: 'detached' });
  expect(await component(page, '10_2').isVisible()).toBe(true);
  await press(page, 'Refresh');
  await answer(page, 'No');
  await component(page, '335_1').waitFor();
  await remove();
  await answer(page, 'Delete everything');
  await component(page, '115_3').waitFor({ state: 'detached' });
  expect(journey.errors).toEqual([]);
});

test("a map's properties are a gallery to look at", async () => {
  const page = await openDesigner();
  await choose(page, '180_1', 'Properties');
  const gallery = design(page).getByRole('dialog', { name: 'Galleria' });
  await gallery.getByRole('img', { name: 'Burbujas Z' }).waitFor();
  await journey.screenshot('designer-gallery');
  for (const name of ['Galeria Velocimetros', 'Galeria Mapas', 'Galeria Jerarquicos']) {
    await gallery.getByRole('tab', { name }).click();
    await gallery.getByRole('tabpanel', { name }).getByRole('img').last().waitFor();
    await journey.screenshot(`designer-${name.toLowerCase().replace(' ', '-')}`);
  }
  await gallery.getByRole('img', { name: 'Venn' }).click();
  await gallery.getByRole('button', { name: 'Accept' }).click();
  await gallery.getByRole('button', { name: 'Close' }).click();
  await gallery.waitFor({ state: 'detached' });
  expect(await page.evaluate('bDashSaved')).toBe(true);
  expect(journey.errors).toEqual([]);
});

test('a new table can be made from a template', async () => {
  const page = await openDesigner();
  const chooser = await dialogFrom(page, () =>
    page.evaluate(
      `frames.mainFrame.getCompTemplate(155, 3, '2', '11', true, [(answer) => { window.chosen = answer; }])`,
    ),
  );
  await chooser.getByText('Grey head').click();
  await chooser.screenshot({ path: 'dist/screenshots/designer-templates.png' });
  await closeBy(chooser, chooser.getByRole('button', { name: 'Ok' }));
  await expect.poll(() => page.evaluate('window.chosen')).toBe('9');
  expect(journey.errors).toEqual([]);
});

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

test("the dashboard's own filters are there again after saving, and so is an earlier version", async () => {
  const page = await openDesigner();
  const openFilters = async () => {
    await page.getByRole('button', { name: 'Dashboard details' }).click();
    await tab(page, 'Pop-up Filters').click();
  };
  const offered = page.locator('#grdListMain');
  const chosen = page.locator('#grdListAssoc');
  await openFilters();
  await offered.getByText('Region').click();
  await page.getByRole('button', { name: 'Pop-up Filters' }).click();
  await chosen.getByText('Region - Sales').waitFor();
  await journey.screenshot('designer-popup-filters');
  await page.locator('#btnSave').click();
  await expect.poll(() => page.evaluate('bDashSaved')).toBe(false);

  await tab(page, 'Restore').click();
  await answer(page, 'Yes'); // saves first
  const versions = page.getByRole('tabpanel', { name: 'Restore' }).frameLocator('iframe');
  await versions.getByRole('button', { name: 'Restore' }).waitFor();
  await journey.screenshot('designer-backups');
  await page.reload();
  await component(page, '115_1').getByText('246,549').waitFor();
  await openFilters();
  await chosen.getByText('Region - Sales').waitFor();

  await tab(page, 'Restore').click();
  await versions.getByRole('button', { name: 'Restore' }).click();
  await answer(page, 'Yes');
  await expect.poll(() => page.evaluate('frames.mainFrame.aCompsInfo?.INFO.Stage[17]')).toBe('');
  await component(page, '115_1').getByText('246,549').waitFor(); // the design shows again
  await openFilters();
  await offered.getByText('Region').waitFor();
  expect(await chosen.getByRole('option').count()).toBe(0);
  expect(journey.errors).toEqual([]);
});
