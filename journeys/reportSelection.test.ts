import type { Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';
import { chooseInReport } from './reportMenu';

let journey: Journey;
let body: Locator;
afterEach(() => journey.close());

async function openReport(): Promise<void> {
  journey = await startJourney('/report.php?editMode=1');
  body = journey.page.locator('#body');
  await body.getByText('Amount').waitFor();
}

/** The button stays down. */
async function dragFrom(handle: Locator, across: number): Promise<void> {
  const { mouse } = journey.page;
  const box = await handle.boundingBox();
  const [x, y] = [(box?.x ?? 0) + (box?.width ?? 0) / 2, (box?.y ?? 0) + (box?.height ?? 0) / 2];
  await mouse.move(x, y);
  await mouse.down();
  await mouse.move(x + across, y, { steps: 5 });
}

const choose = (on: Locator, ...names: string[]) => chooseInReport(journey.page, on, ...names);

const look = (element: Locator) =>
  element.evaluate((node) => {
    const { fontSize, fontWeight, textAlign, borderStyle, borderWidth, color } = getComputedStyle(node);
    return [fontSize, fontWeight, textAlign, borderStyle, borderWidth, color].join(' ');
  });

test('Several elements take what is chosen in the menu of one of them, and the report keeps it', async () => {
  await openReport();
  const { page, errors, screenshot } = journey;
  const [product, amount, units] = ['Product', 'Amount', 'Units'].map((name) => body.getByText(name));
  if (!product || !amount || !units) throw new Error('unreachable');
  await product.click();
  await dragFrom(page.locator('#mr'), 10);
  await page.mouse.up();
  await amount.click({ modifiers: ['ControlOrMeta'] });

  await choose(amount, 'Properties', 'Font', 'Size', '16');
  await choose(amount, 'Properties', 'Font', 'Style', 'Bold');
  await choose(amount, 'Properties', 'Alignment', 'Centred');
  await choose(amount, 'Properties', 'Border', 'Type', 'Normal');
  await choose(amount, 'Properties', 'Border', 'Width', '2');
  const colours = page.waitForEvent('popup');
  await choose(amount, 'Properties', 'Font', 'Colour');
  const chooser = await colours;
  await chooser.locator('input[type=color]').fill('#cc0000');
  await Promise.all([chooser.waitForEvent('close'), chooser.getByRole('button', { name: 'Ok' }).click()]);
  await choose(amount, 'Adjustment', 'Same width');
  await screenshot('report selection');

  const chosen = '16px 700 center solid 2px rgb(204, 0, 0)';
  await expect.poll(() => Promise.all([product, amount].map(look))).toEqual([chosen, chosen]);
  const widths = await Promise.all([product, amount].map(async (element) => (await element.boundingBox())?.width));
  expect(widths).toEqual([170, 170]);
  expect(await look(units)).not.toBe(chosen);
  expect(errors).toEqual([]);
});

test('An element that is dragged shows on its way; Escape puts it back, and a press anywhere beside ends the selection', async () => {
  await openReport();
  const { page, errors, screenshot } = journey;
  const amount = body.getByText('Amount');
  const before = await amount.boundingBox();
  await dragFrom(amount, 60);
  const copy = page.locator('.layoutCopy');
  expect(await copy.evaluate((node) => getComputedStyle(node).fontSize)).toBe('12px');
  await screenshot('report drag');
  await page.keyboard.press('Escape');
  await page.mouse.up();
  expect([await amount.boundingBox(), await copy.count()]).toEqual([before, 0]);

  const frames = page.locator('.selectionFrame');
  await body.getByText('Units').click({ modifiers: ['ControlOrMeta'] });
  await page.locator('#ReportFoot').click({ modifiers: ['ControlOrMeta'] });
  expect(await frames.count()).toBe(2);
  await page.locator('#ReportFoot').click();
  expect(await frames.count()).toBe(0);
  expect(errors).toEqual([]);
});
