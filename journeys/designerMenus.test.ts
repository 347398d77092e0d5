import type { FrameLocator, Locator } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

async function openDesigner(screen = desktop): Promise<FrameLocator> {
  journey = await startJourney('/main.php', screen);
  const { page } = journey;
  await page.getByRole('link', { name: 'Design' }).click();
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#DTD1').getByText('Cocoa').waitFor();
  await dashboard.locator('[id="155_1"][multiselect]').waitFor(); // it takes presses
  return dashboard;
}

const component = (dashboard: FrameLocator, id: string): Locator => dashboard.locator(`[id="${id}"]`);
const entry = (dashboard: FrameLocator, name: string): Locator =>
  dashboard.locator('[role=menu] tr').getByText(name, { exact: true });

test('a right click opens the menu of the component under the pointer, and beside all of them that of the dashboard', async () => {
  const dashboard = await openDesigner();
  const menuOf = async (id: string, row: string) => {
    await component(dashboard, id).click({ button: 'right' });
    await entry(dashboard, row).waitFor();
    await journey.screenshot(`designer-menu-${id}`);
    await journey.page.keyboard.press('Escape');
  };
  await menuOf('115_2', 'Due date Period Filter'); // before the panel beside the dashboard has opened
  await menuOf('10_1', 'Text');
  await menuOf('120_1', 'Calendar');
  await menuOf('140_1', 'Search by description');
  await menuOf('155_1', 'Draw Table');
  await menuOf('170_1', 'Chart properties');

  await component(dashboard, '176_1').click(); // lies below the others, but the menu above them
  await journey.page.frameLocator('#winVP iframe').locator('#thickness').waitFor();
  await dashboard.locator('#DivDash').click({ button: 'right', position: { x: 490, y: 20 } });
  await entry(dashboard, 'Cache').hover();
  await entry(dashboard, 'Disable').waitFor();
  await journey.screenshot('designer-menu-dashboard');
  expect(journey.errors).toEqual([]);
});

test('border and lock take effect, and the menu shows them', async () => {
  const dashboard = await openDesigner();
  const { page } = journey;
  const value = component(dashboard, '115_1');
  await value.click({ button: 'right' });
  await entry(dashboard, 'Border').hover();
  await entry(dashboard, 'Raised').click();
  const border = () =>
    dashboard.locator('[id="115_1"] > .value').evaluate((element) => getComputedStyle(element).borderWidth);
  await expect.poll(border).toBe('1px 3px 3px 1px');

  await dashboard.locator('[id="115_1"][multiselect]').click({ button: 'right' });
  await entry(dashboard, 'Blocked').click();
  await expect
    .poll(async () => {
      await dashboard.locator('[id="115_1"][multiselect]').click({ button: 'right' });
      return dashboard.getByRole('menuitemcheckbox', { name: 'Blocked' }).count();
    })
    .toBe(1);
  await entry(dashboard, 'Border').hover();
  await entry(dashboard, 'Raised').waitFor();
  await journey.screenshot('designer-menu-border');
  await page.keyboard.press('Escape');

  const place = await value.boundingBox();
  const { x = 0, y = 0 } = place ?? {};
  await page.mouse.move(x + 100, y + 50);
  await page.mouse.down();
  await page.mouse.move(x + 160, y + 110, { steps: 5 });
  await page.mouse.up();
  expect(await value.boundingBox()).toEqual(place);

  await page.locator('#mainMenu').click();
  for (const name of ['Configuration', 'Language']) await entry(dashboard, name).hover();
  await entry(dashboard, 'Español').click();
  await page.getByRole('link', { name: 'Salir del diseñador' }).waitFor(); // the workspace comes along
  await dashboard.locator('#HTD1').getByText('Importe').waitFor();
  expect(await border(), 'what is not saved yet').toBe('1px 3px 3px 1px');
  expect(journey.errors).toEqual([]);
});

test('the dashboard takes another size, and its table goes while its chart stays', async () => {
  const dashboard = await openDesigner();
  const surface = dashboard.locator('#DivDash');
  const openMenu = () => surface.click({ button: 'right', position: { x: 490, y: 20 } });
  await openMenu();
  await entry(dashboard, 'Size').hover();
  await entry(dashboard, '1024 x 768').click();
  await expect.poll(() => surface.evaluate(({ offsetWidth }: HTMLElement) => offsetWidth)).toBe(1024);
  await dashboard.locator('[id="155_1"][multiselect]').waitFor();
  await openMenu();
  await entry(dashboard, 'Size').hover();
  await dashboard.getByRole('menuitemcheckbox', { name: '1024 x 768' }).waitFor();
  await journey.page.keyboard.press('Escape');

  await dashboard.locator('#DTD1').getByText('Cocoa').click({ button: 'right' });
  await dashboard.getByRole('menuitemcheckbox', { name: 'Show table' }).click();
  await dashboard.locator('#DTD1').waitFor({ state: 'hidden' });
  await dashboard.locator('#DTD1_CHART svg').first().waitFor();
  await journey.screenshot('designer-menu-table-hidden');
  expect(journey.errors).toEqual([]);
});

test('a finger that rests on a component opens its menu, and moves nothing then', async () => {
  const dashboard = await openDesigner({ viewport: { width: 1024, height: 768 }, hasTouch: true, isMobile: true });
  const { page } = journey;
  const value = component(dashboard, '115_1');
  const offset = () => value.evaluate(({ offsetLeft, offsetTop }: HTMLElement) => [offsetLeft, offsetTop]);
  const place = await value.boundingBox();
  if (!place) throw new Error('The value does not show.');
  const fingers = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints });
  const x = place.x + 100;
  const y = place.y + 50;
  const before = await offset();
  await touch('touchStart', { x, y });
  await entry(dashboard, 'Dynamic properties').waitFor();
  await touch('touchMove', { x: x + 60, y: y + 60 });
  await touch('touchEnd');
  expect(await offset()).toEqual(before);
  await journey.screenshot('designer-menu-finger');
  await entry(dashboard, 'Border').tap();
  await entry(dashboard, 'Raised').waitFor();
  expect(journey.errors).toEqual([]);
});
