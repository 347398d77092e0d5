/*
 * Selects, restyles, drags and pivots elements of a report and checks what editors and readers
 * see. Each test calls `openReport` first, since it fills the `journey`, `report` and `body` that
 * the other helpers use and the hook closes. `dragFrom` leaves the mouse button down, so the test
 * decides whether to release it or to do something in mid-drag. `look` condenses an element's
 * computed style into one string, which makes an edited element comparable with a table cell.
 */
import type { FrameLocator, Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, dialogFrom, type Journey, startJourney } from './browser';
import { chooseInReport } from './reportMenu';

let journey: Journey;
let report: FrameLocator;
let body: Locator;
afterEach(() => journey.close());

async function openReport(): Promise<void> {
  journey = await startJourney('/openfav.php?bRep=1&key=31&bEditMode=1');
  report = journey.page.frameLocator('#framebody');
  body = report.locator('#body');
  await body.getByText('Units').waitFor();
}

/** The button stays down. */
async function dragFrom(handle: Locator, across: number): Promise<void> {
  const { mouse } = journey.page;
  const box = await handle.boundingBox();
  const x = (box?.x ?? 0) + (box?.width ?? 0) / 2;
  const y = (box?.y ?? 0) + (box?.height ?? 0) / 2;
  await mouse.move(x, y);
  await mouse.down();
  // Intermediate steps send several mouse moves, as a hand would, instead of one jump.
  await mouse.move(x + across, y, { steps: 5 });
}

async function read(): Promise<void> {
  await journey.page.frameLocator('#frametoolbar').locator('#botmododeedicion').click();
  // Waiting for a region's name keeps the caller from looking at cells before the rows are there.
  await report.getByText('Andalucía').first().waitFor();
}

/**
 * Computed values are normalised by the browser: bold comes out as 700, and #cc0000 as rgb(204, 0,
 * 0).
 */
const look = (element: Locator) =>
  element.evaluate((node) => {
    const { fontSize, fontWeight, textAlign, borderStyle, borderWidth, color, width } = getComputedStyle(node);
    return [fontSize, fontWeight, textAlign, borderStyle, borderWidth, color, width].join(' ');
  });

test('Several elements take what is chosen in the menu of one of them, and readers see it', async () => {
  await openReport();
  const { page, errors, screenshot } = journey;
  const region = body.getByText('Region');
  const units = body.getByText('Units');
  await region.click();
  await dragFrom(report.locator('#lr'), -58);
  await page.mouse.up();
  // Ctrl, or Cmd on a Mac, adds Units to the selection that holds Region.
  await units.click({ modifiers: ['ControlOrMeta'] });

  const choose = (...names: string[]) => chooseInReport(report, units, ...names);
  await choose('Properties', 'Font', 'Size', '13');
  await choose('Properties', 'Font', 'Style', 'Bold');
  await choose('Properties', 'Alignment', 'Centred');
  await choose('Properties', 'Border', 'Type', 'Normal');
  await choose('Properties', 'Border', 'Width', '2');
  // The wait begins before the click that opens the window; begun afterwards, it could miss the
  // event.
  const colours = page.waitForEvent('popup');
  await choose('Properties', 'Font', 'Colour');
  const chooser = await colours;
  await chooser.locator('input[type=color]').fill('#cc0000');
  await Promise.all([chooser.waitForEvent('close'), chooser.getByRole('button', { name: 'Ok' }).click()]);
  // Region was resized by hand above; this brings both elements to one width, 170px in the
  // expected string.
  await choose('Adjustment', 'Same width');
  await screenshot('report selection');

  const chosen = '13px 700 center solid 2px rgb(204, 0, 0) 170px';
  await expect.poll(() => Promise.all([region, units].map(look))).toEqual([chosen, chosen]);
  await read();
  await screenshot('report selection read');
  const cells = report.getByRole('row').filter({ hasText: 'Andalucía' }).first().getByRole('cell');
  // Cells 0 and 5 belong to the two restyled elements. Cell 1 is the counterexample: its look must
  // differ, or the style would have spread to the whole row.
  const [first, second, ...others] = await Promise.all([0, 5, 1].map((place) => look(cells.nth(place))));
  expect([first, second]).toEqual([chosen, chosen]);
  expect(others).not.toContain(chosen);
  expect(errors).toEqual([]);
});

test('An element that is dragged shows on its way; Escape puts it back, and a press anywhere beside ends the selection', async () => {
  await openReport();
  const { page, errors } = journey;
  const region = body.getByText('Region');
  const before = await region.boundingBox();
  await dragFrom(region, 60);
  const copy = report.locator('.layoutCopy');
  // The copy that follows the pointer must keep the font size, wherever in the document it is
  // attached.
  expect(await copy.evaluate((node) => getComputedStyle(node).fontSize)).toBe('14px');
  await page.keyboard.press('Escape');
  // The button is released after Escape, and this late release must not drop the element at the
  // new place.
  await page.mouse.up();
  expect([await region.boundingBox(), await copy.count()]).toEqual([before, 0]);

  await dragFrom(region, 150);
  await page.mouse.up();
  // Ends the selection. Playwright clicks 'Amount' below only if nothing else would catch the
  // click, so the dragged element must no longer lie on top.
  await report.getByRole('heading').click();
  await body.getByText('Amount', { exact: true }).click(); // it lies over the one that was selected before

  const frames = report.locator('.selectionFrame');
  await body.getByText('Units').click({ modifiers: ['ControlOrMeta'] });
  // With the modifier held, a press beside the elements leaves both frames in place; the plain
  // click below removes them.
  await report.getByRole('heading').click({ modifiers: ['ControlOrMeta'] });
  expect(await frames.count()).toBe(2);
  await report.getByRole('heading').click();
  expect(await frames.count()).toBe(0);
  expect(errors).toEqual([]);
});

test('The members of a dimension make columns, in the order that people choose', async () => {
  await openReport();
  const { page, errors, screenshot } = journey;
  await chooseInReport(report, body, 'Section', 'Pivot dimension', 'Apply', 'Product');
  // The expression runs in the report's frame and counts the members over all sections, two levels
  // of nesting flattened.
  const members = () => page.frame('framebody')?.evaluate('Object.values(aDimsPivsNSections).flat(2).length');
  await expect.poll(members).toBe(24);
  const dialog = await dialogFrom(page, () => chooseInReport(report, body, 'Section', 'Pivot dimension', 'Order'));
  await dialog.getByRole('button', { name: '↑ Earl Grey' }).click();
  await acceptDialog(dialog);
  const order = () => page.frame('framebody')?.evaluate('arrSections[0].divSection.sPivOrderKeys');
  // The keys form one string joined by `_XWSep_`; a single step up has put Earl Grey before Green
  // tea.
  await expect.poll(order).toMatch(/^Earl Grey_XWSep_Green tea/);
  await read();
  await screenshot('report pivots');
  const cells = report.getByRole('row').filter({ hasText: 'Andalucía' }).first().getByRole('cell');
  // The name of the region comes first, followed by the first two figures in the chosen order.
  expect((await cells.allInnerTexts()).slice(0, 3)).toEqual(['Andalucía', '280', '276']);
  expect(errors).toEqual([]);
});
