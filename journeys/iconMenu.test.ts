/*
 * Walks through the menu of a dashboard and the windows it opens: settings that must outlast a
 * reload, mail, the picture of a favourite, and copies of a dashboard. Each test starts with
 * openDashboard, which fills the shared journey that the hook closes afterwards. The dashboard
 * runs in a frame of its own, so keys and reloads go to the page while most clicks go into the
 * frame. Each test ends by checking that the journey gathered no errors.
 */
import { afterEach, expect, test } from 'vitest';
import { acceptDialog, desktop, dialogFrom, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

/**
 * Waits for a row of the table, so the dashboard has its data before a test touches it. Call it
 * once per test: a second call would overwrite the journey, and the first would never be closed.
 */
async function openDashboard(screen = desktop) {
  journey = await startJourney('/', screen);
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  return { page, dashboard };
}

test('the icons of the menu open by keyboard, and a changed setting is kept', async () => {
  const { page, dashboard } = await openDashboard();
  const button = dashboard.getByRole('button', { name: 'Menu', exact: true });
  await button.focus();
  await page.keyboard.press('Enter');
  await dashboard.getByRole('button', { name: 'Configuration' }).waitFor();
  await expect.poll(() => dashboard.locator('#divmainmenu').evaluate((bar) => bar.clientWidth)).toBeGreaterThan(400);
  await journey.screenshot('icon-menu');
  await dashboard.getByRole('button', { name: 'Configuration' }).press('Enter');
  const windows = dashboard.getByRole('checkbox', { name: 'Multiple Windows' });
  // The wait is set up before the key press so that the answer can't be missed, and finished is
  // awaited so that the reload further down doesn't cut off the saving.
  const isSaved = page.waitForResponse(/update_data\.php/);
  await windows.press('Space');
  await (await isSaved).finished();
  const effects = page.waitForResponse(/ucfTRANSITION_OPTIONS/);
  await dashboard.getByRole('button', { name: 'Transition options: None' }).click();
  await dashboard.getByRole('checkbox', { name: 'fadeIn', exact: true }).check();
  await page.keyboard.press('Escape');
  await (await effects).finished();
  await journey.screenshot('icon-menu-settings');
  await page.keyboard.press('Escape');
  await expect.poll(() => windows.count()).toBe(0);

  // Only what was kept outside the page's memory survives this, so both settings seen afterwards
  // were really saved.
  await page.reload();
  await dashboard.locator('#BTTD1').getByText('Madrid').waitFor();
  await page.getByRole('button', { name: 'Configuration' }).click();
  expect(await windows.getAttribute('aria-checked')).toBe('true');
  await dashboard.getByRole('button', { name: 'Transition options: fadeIn' }).waitFor();
  await page.setViewportSize({ width: 860, height: 700 });
  // Content wider than its element makes scrollWidth exceed clientWidth, which would mean
  // scrolling sideways.
  const isWide = ({ scrollWidth, clientWidth }: Element) => scrollWidth > clientWidth;
  expect(await dashboard.locator('html').evaluate(isWide), 'only the dashboard would have adapted').toBe(false);
  await page.setViewportSize({ width: 720, height: 700 }); // the dashboard behind it is wider
  const sheet = await dashboard.getByRole('dialog', { name: 'Configuration' }).boundingBox();
  // Without a box both entries are null and the check fails. A sheet at x 20 that is 680 wide ends
  // at 700 and fits into 720.
  expect([sheet && sheet.x >= 0, sheet && sheet.x + sheet.width <= 720]).toEqual([true, true]);
  expect(journey.errors).toEqual([]);
});

test('a dashboard is sent by mail, and a favourite gets its picture, in windows inside the page', async () => {
  const { page, dashboard } = await openDashboard();
  await dashboard.getByRole('button', { name: 'Menu', exact: true }).click();
  await dashboard.getByRole('button', { name: 'Export this Dashboard' }).click();
  await dashboard.getByText('Mail', { exact: true }).click();
  const mail = dashboard.frameLocator('.ui-window iframe');
  await mail.getByLabel('To').fill('ana@example.com');
  await page.keyboard.press('Enter');
  await mail.getByText('ana@example.com').waitFor();
  await journey.screenshot('mail-window');
  await page.keyboard.press('Escape');
  await expect.poll(() => dashboard.locator('.ui-window').count()).toBe(0);

  await page.locator('#menucollapse').click();
  const explorer = page.frameLocator('#treeFrame');
  const favourite = explorer.locator('.explorerFavourites');
  await favourite.getByTitle('Load Image').click();
  // This window hangs in the page itself, whereas the mail window was inside the dashboard's
  // frame.
  const pictures = page.frameLocator('.ui-window iframe');
  await pictures.getByRole('radio').nth(3).check();
  await journey.screenshot('picture-window');
  await page.keyboard.press('Enter');
  await favourite.locator('img[src*="mm_socialbi.png"]').waitFor();
  expect(journey.errors).toEqual([]);
});

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('a link leads to a group of dashboards, and a copy gets a name of its own (%s)', async (name, screen) => {
  const { page, dashboard } = await openDashboard(screen);
  const goToLinks = async () => {
    await page.evaluate('Stage("JOVREL_STAGE_64.php")');
    await dashboard.getByRole('heading', { name: 'Find your way' }).waitFor();
    await dashboard.locator('svg').getByText('46,179').waitFor(); // it is complete
  };
  await goToLinks();
  await dashboard.getByRole('button', { name: 'Comparisons' }).click();
  await journey.screenshot(`linked-dashboards-${name}`);
  await dashboard.getByText('Shares and running sums').click();
  await dashboard.getByRole('heading', { name: 'Shares and running sums' }).waitFor();

  await goToLinks();
  const copy = dashboard.getByRole('button', { name: 'Copy' });
  // Accepting a dialog brings up the next, so dialogFrom gets the step that opens each one.
  // Choosing Rename is what leads to the question for a name.
  const whom = await dialogFrom(page, () => copy.click());
  const taken = await dialogFrom(page, () => acceptDialog(whom));
  await taken.getByRole('combobox').selectOption('Rename');
  const names = await dialogFrom(page, () => acceptDialog(taken));
  await names.getByRole('textbox').fill('My way, too');
  await acceptDialog(names);
  const shown = () => dashboard.locator('#nStage').textContent();
  await expect.poll(shown).toBe('JOVREL_STAGE_900.php');

  const again = await dialogFrom(page, () => copy.click());
  // This time the choice stays as it is, so no name is asked for and the copy already called "My
  // way, too" is replaced.
  const replaced = await dialogFrom(page, () => acceptDialog(again));
  await replaced.getByText('My way, too').waitFor();
  await Promise.all([page.waitForResponse(/nStage=900/), acceptDialog(replaced)]);
  // A count of 2 would mean that the second copy was added beside the first.
  expect(await page.evaluate('aEscNames.filter((name) => name === "My way, too").length')).toBe(1);
  expect(journey.errors).toEqual([]);
});
