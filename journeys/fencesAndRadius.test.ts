/*
 * Draws, colours, saves and deletes fences on the map of a dashboard, then lays a radius around
 * two places in turn, each once on a desktop screen and once on a phone. The map and its tools lie
 * in the frame MAP2, while the dialogs and the figures CELL5 to CELL7 are looked for outside it.
 * Each test puts its journey into the shared variable, from which it is closed afterwards, and
 * ends by expecting no errors.
 */
import type { Frame, Locator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, closeBy, desktop, dialogFrom, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const PLACE = '/projects/demo/JOVREL_STAGE_79.php';

const map = (page: Page) => page.frameLocator('#MAP2');
const fences = (page: Page) => map(page).locator('.leaflet-overlay-pane path.leaflet-interactive');

/** In milliseconds: what follows a tap sooner makes it a double tap, which zooms. */
const DOUBLE_TAP = 250;

/**
 * The position counts from the top left corner of the target. After a tap it waits, so that two
 * presses in a row stay two single taps; a click needs no such pause.
 */
async function press(target: Locator, screen: string, position?: { x: number; y: number }): Promise<void> {
  if (screen === 'desktop') return target.click({ position });
  await target.tap({ position });
  await target.page().waitForTimeout(DOUBLE_TAP);
}

/** A window of the dashboard has its page posted into it, so no element names the address. */
async function frameWith(page: Page, url: RegExp): Promise<Frame> {
  // The frame is null until its address matches, so the cast below holds only after this poll.
  await expect.poll(() => page.frame({ url })).not.toBeNull();
  return page.frame({ url }) as Frame;
}

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)(
  'a fence is drawn, coloured, saved and deleted, and one that others need stays (%s)',
  async (name, screen) => {
    journey = await startJourney(PLACE, screen);
    const { page } = journey;
    const questions: string[] = [];
    // Once a listener is there, Playwright leaves the answer to it, and an unanswered dialog would
    // block the page. The texts are kept for the check at the end.
    page.on('dialog', (dialog) => {
      questions.push(dialog.message());
      void dialog.accept();
    });
    await expect.poll(() => fences(page).count()).toBe(1);
    const canvas = map(page).locator('#map_canvas');
    const { width = 0, height = 0 } = (await canvas.boundingBox()) ?? {};
    // Points are given as fractions of the canvas, since the two screens differ in size: 0.15 of a
    // width of 1000 is 150.
    const at = async (x: number, y: number) => {
      const position = { x: x * width, y: y * height };
      await (name === 'phone' ? canvas.tap({ position }) : canvas.click({ position }));
    };
    await press(map(page).locator('.mapDrawingTool'), name);
    await at(0.15, 0.3);
    await at(0.35, 0.3);
    await at(0.35, 0.5);
    // The fourth point repeats the first and so closes the triangle, after which the map has a
    // second path.
    await at(0.15, 0.3);
    await expect.poll(() => fences(page).count()).toBe(2);

    const colours = await dialogFrom(page, () => press(map(page).locator('#color'), name));
    await colours.locator('[type=color]').fill('#db2777');
    await closeBy(colours, colours.getByRole('button', { name: 'Ok' }));
    const dialog = await dialogFrom(page, () => press(map(page).locator('#save'), name));
    await dialog.locator('[name=pCerca]').fill(`West ${name}`);
    await acceptDialog(dialog);
    const saved = 'MAP2.geometricFigureArrayData.at(-1).cercaName';
    await expect.poll(() => page.evaluate(saved)).toBe(`West ${name}`);
    await journey.screenshot(`fences-${name}`);

    // After loading again, the fence and its colour can't come from what the page still
    // remembered.
    await page.reload();
    await expect.poll(() => fences(page).count()).toBe(2);
    expect(await fences(page).last().getAttribute('fill')).toBe('#db2777');
    await press(fences(page).last(), name);
    await press(map(page).locator('#delete'), name);
    await expect.poll(() => fences(page).count()).toBe(1);
    const box = await fences(page).first().boundingBox();
    // A tenth from the left and three quarters down: in a box of 200 by 100 that is the point 20,
    // 75.
    const withoutMarkers = { x: (box?.width ?? 0) * 0.1, y: (box?.height ?? 0) * 0.75 };
    await press(fences(page).first(), name, withoutMarkers);
    await press(map(page).locator('#delete'), name);
    // The question is accepted by the listener above, and yet the fence has to stay, so the count
    // is still 1.
    await expect.poll(() => questions.at(-1)).toContain('everybody');
    expect(await fences(page).count()).toBe(1);
    await press(fences(page).first(), name, withoutMarkers);
    await expect.poll(() => map(page).locator('.markerWindow').textContent()).toContain('Total');
    await journey.screenshot(`fences-window-${name}`);
    expect(journey.errors).toEqual([]);
  },
);

test.each([
  ['desktop', desktop],
  ['phone', phone],
] as const)('a radius shows what lies around a place, and the next one counts anew (%s)', async (name, screen) => {
  journey = await startJourney(PLACE, screen);
  const { page } = journey;
  const around = async (place: string, kilometres: number) => {
    await press(map(page).locator('#radioInfluencia'), name);
    const dialog = await frameWith(page, /gmRadioInfluencia/);
    await dialog.locator('#place').selectOption({ label: place });
    await dialog.locator('[name=nRadio]').fill(String(kilometres));
    await press(dialog.locator('#okButton'), name);
  };
  const values = () =>
    page.evaluate(`['CELL5', 'CELL6', 'CELL7'].map((id) => document.getElementById(id).textContent)`);
  await map(page).locator('.outlineMarker').first().waitFor();
  await around('Madrid', 200);
  await expect.poll(values).toEqual(['200', '3', 'Madrid']);
  await expect.poll(() => page.locator('#BTTD1').textContent()).not.toContain('Galicia');
  await journey.screenshot(`radius-${name}`);
  await around('Galicia', 300);
  // The second radius is larger but finds 2 places, not 5, so the 3 from around Madrid were not
  // carried over.
  await expect.poll(values).toEqual(['300', '2', 'Galicia']);
  await expect.poll(() => page.locator('#BTTD1').textContent()).toContain('Galicia');
  await journey.screenshot(`radius-second-${name}`);

  const markers = () =>
    map(page)
      .getByTitle(/Feb 2024/)
      .count();
  // Another month brings other markers, while the radius and its count remain as they were.
  await press(page.locator('#DFI_1_LB'), name);
  await expect.poll(markers).toBe(2);
  await expect.poll(values).toEqual(['300', '2', 'Galicia']);
  expect(journey.errors).toEqual([]);
});
