import type { Frame, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/** What a screen reader would say of the element with the focus, in whichever frame. */
async function focused(page: Page): Promise<string> {
  let frame: Frame | null = page.mainFrame();
  let name = '';
  while (frame) {
    const element = (await frame.evaluateHandle(() => document.activeElement as Node)).asElement();
    name = (await element?.evaluate(nameOf).catch(() => '')) ?? '';
    frame = (await element?.contentFrame()) ?? null;
  }
  return name;
}

function nameOf(node: Node): string {
  const element = node as HTMLElement;
  const named = document.getElementById(element.getAttribute('aria-labelledby') ?? '');
  const label = element.ariaLabel ?? (element as HTMLInputElement).labels?.[0]?.textContent;
  return (named?.textContent ?? label ?? (element as HTMLImageElement).alt ?? element.textContent).trim();
}

/** Goes on with the Tab key until it comes to what has this name. */
async function tabTo(page: Page, name: string): Promise<void> {
  const passed: string[] = [];
  while (passed.at(-1) !== name) {
    expect(passed.length, `${name} among ${passed.join(', ')}`).toBeLessThan(40);
    await page.keyboard.press('Tab');
    passed.push(await focused(page));
  }
}

async function press(page: Page, ...keys: string[]): Promise<void> {
  for (const key of keys) await page.keyboard.press(key);
}

const focusOn = (page: Page, name: string) => expect.poll(() => focused(page)).toBe(name);

test('a person without a mouse filters, goes back in time, sorts, follows a link and opens a dashboard', async () => {
  journey = await startJourney();
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const regions = dashboard.locator('#BTTD1 td:first-child');
  await regions.getByText('Madrid').waitFor();

  await tabTo(page, 'All - Region');
  await press(page, 'Enter');
  await dashboard.locator('#DataDiv1 input:focus').waitFor();
  await press(page, 'm', ' ', 'v', ' ');
  await journey.screenshot('keyboard-filter');
  await press(page, 'Enter');
  await expect.poll(() => regions.allTextContents()).toEqual(['Madrid', 'Valencia', 'Total']);
  await focusOn(page, '(Customized)');

  await tabTo(page, 'Mar 2024');
  await press(page, 'Enter', 'ArrowLeft', 'ArrowUp');
  await focusOn(page, 'Oct 2023');
  await journey.screenshot('keyboard-period');
  await press(page, 'Enter');
  await dashboard.locator('#DFI_1_LBL').getByText('Oct 2023').waitFor();
  await focusOn(page, 'Oct 2023');

  await tabTo(page, 'Region');
  await press(page, 'ArrowRight', 'Enter');
  await focusOn(page, 'Edit');
  await press(page, 'o', 'ArrowRight');
  await journey.screenshot('keyboard-column-menu');
  await press(page, 'Enter');
  await expect.poll(() => regions.allTextContents()).toEqual(['Valencia', 'Madrid', 'Total']);
  await focusOn(page, 'Amount, €');
  await press(page, 'ArrowDown', 'ArrowLeft');
  await focusOn(page, 'Valencia');
  await journey.screenshot('keyboard-link');
  await press(page, 'Enter');
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();

  await tabTo(page, 'Explorer');
  await press(page, 'Enter');
  await tabTo(page, 'Dashboards');
  await press(page, 'Enter');
  await tabTo(page, 'Product detail');
  await press(page, 'ArrowDown');
  await focusOn(page, 'Key figures');
  await journey.screenshot('keyboard-explorer');
  await press(page, 'Enter');
  await dashboard.getByRole('heading', { name: 'Key figures' }).waitFor();
  expect(journey.errors).toEqual([]);
});

test('a menu opens below its button, and gives the focus back', async () => {
  journey = await startJourney();
  const { page } = journey;
  await page.frameLocator('#mainFrame').locator('#BTTD1').getByText('Madrid').waitFor();
  await tabTo(page, 'demo');
  await press(page, 'Enter');
  await focusOn(page, 'Refresh');
  const button = await page.locator('#mainMenu').boundingBox();
  const menu = await page.frameLocator('#mainFrame').getByRole('menu').boundingBox();
  expect(Math.abs((menu?.y ?? 0) - (button?.y ?? 0) - (button?.height ?? 0))).toBeLessThan(20);
  expect((menu?.x ?? 0) + (menu?.width ?? 0)).toBeGreaterThan(button?.x ?? 0);
  await press(page, 'Escape');
  await focusOn(page, 'demo');
});
