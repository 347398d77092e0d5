/*
 * Walks one author through the designer with key presses alone: a dashboard is created, filled,
 * changed, saved under a name and shared. Locators serve here for waiting and measuring, not for
 * clicking. Each step starts from the place where the previous one left the focus, so the order of
 * the calls is part of the test. The journey is shared with `afterEach`, which closes it even when
 * an expectation fails.
 */
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';
import { focusOn, press, tabTo } from './keys';

let journey: Journey;
afterEach(() => journey.close());

test('an author without a mouse makes a dashboard, places a value, names it and invites somebody', async () => {
  journey = await startJourney('/main.php');
  const { page } = journey;
  const designer = page.frameLocator('#mainFrame');
  // The window for a new dashboard opens in the page itself, the one for a new value inside the
  // designer's frame.
  const windowOf = (place: typeof designer | typeof page) => place.frameLocator('.ui-window iframe');
  await page.frameLocator('#mainFrame').locator('#BTTD1').getByText('Madrid').waitFor();
  await tabTo(page, 'Design');
  await press(page, 'Enter');
  await designer.locator('#DTD1').getByText('Cocoa').waitFor();
  await tabTo(page, 'Home');
  await press(page, 'Enter');
  await designer.getByRole('button', { name: 'New' }).waitFor();
  await tabTo(page, 'New');
  await press(page, 'Enter');
  await windowOf(page).locator('#okButton').waitFor();
  await tabTo(page, 'Ok');
  await press(page, 'Enter');
  await designer.locator('#DivDash').waitFor();

  // Stops at Ok without pressing it, so the caller decides: the table is given up with Escape, the
  // value is confirmed with Enter.
  const add = async (name: string) => {
    await tabTo(page, 'Add');
    await press(page, 'Enter');
    await focusOn(page, 'Value');
    await tabTo(page, name);
    await press(page, 'Enter');
    await windowOf(designer).locator('#okButton').waitFor();
    await tabTo(page, 'Ok');
  };
  await add('Table');
  await press(page, 'Escape');
  await focusOn(page, 'Add');
  await add('Value');
  await press(page, 'Enter');
  const value = designer.locator('[id="115_1"]');
  await value.getByText('246,549').waitFor();

  const placeOf = () => value.evaluate((element: HTMLElement) => [element.offsetLeft, element.offsetWidth]);
  await tabTo(page, 'Width');
  await page.keyboard.type('300');
  await press(page, 'Enter');
  await expect.poll(async () => (await placeOf())[1]).toBe(300);
  await value.and(designer.locator('[multiselect]')).waitFor();
  const [left = 0] = await placeOf();
  // Not a mere check: each poll presses Tab once more, so polling walks the focus on until it
  // reaches the value.
  const isFocused = async () => {
    await press(page, 'Tab');
    return value.evaluate((element) => element === document.activeElement);
  };
  await expect.poll(isFocused).toBe(true);
  await journey.screenshot('designerByKeyboard-focus');
  // One arrow press moves the value by 10 pixels: from a left edge of 40 it would come to 50.
  await press(page, 'Enter', 'ArrowRight');
  await expect.poll(async () => (await placeOf())[0]).toBe(left + 10);
  await press(page, 'ContextMenu');
  await focusOn(page, 'Name');
  await press(page, 'Escape');
  await focusOn(page, 'Amount246,549');

  await tabTo(page, 'Save');
  // The first attempt to save is cancelled, to see the focus return to Save; the second one gives
  // the name.
  await press(page, 'Enter');
  await focusOn(page, 'Name');
  await press(page, 'Escape');
  await focusOn(page, 'Save');
  await press(page, 'Enter');
  await focusOn(page, 'Name');
  await page.keyboard.type('By keys');
  await press(page, 'Enter');
  await page.locator('#divDesHeaderDashName', { hasText: 'By keys' }).waitFor();
  await focusOn(page, 'Save');

  await tabTo(page, 'Invite users');
  await press(page, 'Enter');
  await tabTo(page, 'Ana');
  await press(page, 'ArrowDown', ' ');
  await tabTo(page, 'Guest users');
  // Waiting starts before the key press, or a quick answer could be missed.
  const saved = page.waitForResponse('**/processUpdateRequest.php*');
  await press(page, 'Enter');
  await (await saved).finished();
  await page.locator('#grdAssocUsers').getByText('Luis').waitFor();
  expect(journey.errors).toEqual([]);
});
