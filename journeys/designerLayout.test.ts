import type { Frame, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/** Left, top, width and height on the dashboard. */
type Box = [left: number, top: number, width: number, height: number];

/** The dashboard as it was saved, in the designer and with its data. */
async function openDesigner(screen = desktop): Promise<Frame> {
  journey = await startJourney('/main.php', screen);
  const { page, server } = journey;
  await page.request.post(`${server.address}/loadeditstage.php`, { form: { CompOption: 'DB', CompNewValue: 'Load' } });
  await page.getByRole('link', { name: 'Design' }).click();
  const designer = page.frameLocator('#mainFrame');
  await designer.locator('#DTD1').getByText('Cocoa').waitFor();
  await designer.locator('#DTD1_CHART svg').waitFor();
  await designer.locator('[id="155_1"][multiselect]').waitFor(); // it takes presses
  const frame = page.frame('mainFrame');
  if (!frame) throw new Error('The designer has no dashboard.');
  return frame;
}

async function boxOf(dashboard: Frame, id: string): Promise<Box> {
  return dashboard
    .locator(`[id="${id}"]`)
    .evaluate(({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement) => [
      offsetLeft,
      offsetTop,
      offsetWidth,
      offsetHeight,
    ]);
}

/** Presses in the middle of what is found, and lets go so many pixels further. */
async function drag(
  page: Page,
  dashboard: Frame,
  found: string,
  [x, y]: [number, number],
  name?: string,
): Promise<void> {
  const { x: left = 0, y: top = 0, width = 0, height = 0 } = (await dashboard.locator(found).boundingBox()) ?? {};
  const from = [left + width / 2, top + height / 2] as const;
  await page.mouse.move(...from);
  await page.mouse.down();
  await page.mouse.move(from[0] + x, from[1] + y, { steps: 5 });
  if (name) await journey.screenshot(name);
  await page.mouse.up();
}

test('a dragged component snaps to the grid, a table fits its new size, and both stay so', async () => {
  const dashboard = await openDesigner();
  const { page } = journey;
  await drag(page, dashboard, '[id="115_1"]', [-3, 17], 'designer-moving');
  await expect.poll(() => boxOf(dashboard, '115_1')).toEqual([490, 140, 210, 90]);

  await dashboard.locator('#DTD1').getByText('Cocoa').click({ button: 'right' });
  await dashboard.getByRole('menu').waitFor();
  await page.keyboard.press('Escape');
  await drag(page, dashboard, '#lr', [-103, -96], 'designer-resizing');
  await expect.poll(() => boxOf(dashboard, '155_1')).toEqual([20, 130, 350, 230]);
  expect(await boxOf(dashboard, 'DTD1')).toEqual([0, 0, 350, 230]);
  await journey.screenshot('designer-resized');

  await page.reload();
  await page.frameLocator('#mainFrame').locator('#DTD1').getByText('Cocoa').waitFor();
  const again = page.frame('mainFrame') as Frame;
  expect([await boxOf(again, '115_1'), await boxOf(again, 'DTD1')]).toEqual([
    [490, 140, 210, 90],
    [0, 0, 350, 230],
  ]);
  expect(journey.errors).toEqual([]);
});

test('the picture of a map goes with it when it is dragged', async () => {
  const dashboard = await openDesigner();
  const bubble = dashboard.locator('[id="180_1"] svg').getByText('Madrid');
  const offset = async () => {
    const map = await dashboard.locator('[id="180_1"]').boundingBox();
    const inside = await bubble.boundingBox();
    return map && inside && [Math.round(inside.x - map.x), Math.round(inside.y - map.y)];
  };
  await dashboard.locator('[id="180_1"]').scrollIntoViewIfNeeded();
  await bubble.waitFor();
  const before = await offset();
  await drag(journey.page, dashboard, '[id="180_1"]', [0, -40]);
  await expect.poll(() => boxOf(dashboard, '180_1')).toEqual([20, 580, 920, 200]);
  await expect.poll(offset).toEqual(before);
  expect(journey.errors).toEqual([]);
});

test('in a small window the first drag moves a component, and a rubber band selects, whatever the panel does beside them', async () => {
  const dashboard = await openDesigner({ viewport: { width: 1024, height: 768 } });
  const { page } = journey;
  await drag(page, dashboard, '[id="115_2"]', [-100, 330]);
  await expect.poll(() => boxOf(dashboard, '115_2')).toEqual([630, 460, 210, 90]);
  await page.locator('#winVP iframe').waitFor();
  const { x = 0, y = 0 } = (await dashboard.locator('[id="115_1"]').boundingBox()) ?? {};
  await page.mouse.move(x - 5, y - 5);
  await page.mouse.down();
  await page.mouse.move(x + 40, y + 130, { steps: 3 });
  await page.mouse.up();
  const selected = () => dashboard.evaluate(() => Object.keys(Reflect.get(window, 'aMovingObject') as object).length);
  await expect.poll(selected).toBeGreaterThan(0);

  await page.locator('#winVP iframe').waitFor();
  await dashboard.evaluate(() => scrollTo(25, 0));
  await dashboard.locator('[id="120_1"]').getByText('‹').click({ button: 'right' }); // closes the panel
  await dashboard.getByRole('menu').getByText('Calendar').waitFor();
  await journey.screenshot('designer-menu-beside-panel');
  expect(journey.errors).toEqual([]);
});

test('several components move together, line up and take the same size', async () => {
  const dashboard = await openDesigner();
  const { page } = journey;
  await dashboard.locator('[id="115_1"]').click();
  for (const other of ['115_2', '170_1']) await dashboard.locator(`[id="${other}"]`).click({ modifiers: ['Control'] });
  await drag(page, dashboard, '[id="115_1"]', [0, 35], 'designer-several');
  await expect.poll(() => boxOf(dashboard, '170_1')).toEqual([500, 270, 440, 220]);
  expect(await boxOf(dashboard, '115_2')).toEqual([730, 160, 210, 90]);

  const panel = page.frameLocator('#winVP iframe');
  const change = async (name: string, id: string, box: Box) => {
    await panel.getByRole('button', { name }).click();
    await expect.poll(() => boxOf(dashboard, id)).toEqual(box);
  };
  await change('Align to the left', '115_2', [500, 160, 210, 90]);
  await change('Same size', '170_1', [500, 270, 210, 90]);
  await drag(page, dashboard, '[id="115_2"]', [0, 250]);
  await change('Distribute vertically', '115_2', [500, 410, 210, 90]);
  await journey.screenshot('designer-aligned');
  expect(journey.errors).toEqual([]);
});

test('on a tablet a finger moves and resizes components', async () => {
  const dashboard = await openDesigner({ viewport: { width: 1024, height: 768 }, hasTouch: true, isMobile: true });
  const { page } = journey;
  const fingers = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints });
  const dragFrom = async (found: string, [x, y]: [number, number]) => {
    const box = (await dashboard.locator(found).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    const from = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    await touch('touchStart', from);
    for (const part of [0.5, 1]) await touch('touchMove', { x: from.x + x * part, y: from.y + y * part });
    await touch('touchEnd');
  };
  await dragFrom('[id="115_1"]', [-43, 28]);
  await expect.poll(() => boxOf(dashboard, '115_1')).toEqual([450, 150, 210, 90]);
  const left = page.frameLocator('#winVP iframe').locator('[name=bLeft]');
  await expect.poll(() => left.inputValue()).toBe('450'); // it came before the properties did
  await dragFrom('#mr', [50, 0]);
  await expect.poll(() => boxOf(dashboard, '115_1')).toEqual([450, 150, 260, 90]);
  await journey.screenshot('designer-tablet');
  expect(journey.errors).toEqual([]);
});

test('the rubber band selects what it touches, arrow keys move it and Delete removes it, but not from a field', async () => {
  const dashboard = await openDesigner();
  const { page } = journey;
  const { x: left = 0, y: top = 0 } = (await dashboard.locator('#DivDash').boundingBox()) ?? {};
  await page.mouse.move(left + 490, top + 125);
  await page.mouse.down();
  await page.mouse.move(left + 900, top + 300, { steps: 3 });
  await journey.screenshot('designer-rubber-band');
  await page.mouse.up();
  await page.keyboard.press('ArrowDown');
  const places = () => Promise.all(['115_1', '115_2', '170_1'].map((id) => boxOf(dashboard, id)));
  expect((await places()).map(([, y]) => y)).toEqual([140, 140, 250]);

  await dashboard.evaluate(() => document.body.append(Object.assign(document.createElement('input'), { id: 'field' })));
  const field = dashboard.locator('#field');
  await field.fill('12');
  for (const key of ['Home', 'Delete', 'ArrowRight']) await field.press(key);
  expect([await field.inputValue(), (await places()).length]).toEqual(['2', 3]);

  await dashboard.locator('[id="115_1"]').click();
  const deleted = page.waitForRequest((request) => request.postData()?.includes('Delete') ?? false);
  await page.keyboard.press('Delete');
  const fields = new URLSearchParams((await deleted).postData() ?? '');
  expect(fields.get('CompId')).toBe('115_1_XWSep_115_2_XWSep_170_1');
  expect(await dashboard.locator('[id="115_1"], [id="115_2"], [id="170_1"]').count()).toBe(0);
  await journey.screenshot('designer-deleted');
  expect(journey.errors).toEqual([]);
});
