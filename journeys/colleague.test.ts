/*
 * Follows one dashboard between two people: an author designs, saves and shares it on a desktop,
 * and a colleague opens it in the app, filters it, reads it offline and finally loses it. `design`
 * and `moveGuest` act on the author's page, the rest on the colleague's app. Both talk to the
 * server that the author's journey started, so the author has to come first and close last.
 */
import type { Page } from 'playwright';
import { afterAll, afterEach, expect, test } from 'vitest';
import { type AppJourney, desktop, type Journey, signIn, startApp, startJourney } from './browser';

let author: Journey;
let colleague: AppJourney;
// Runs before the `afterAll` hook, so the app is closed while the server it uses is still up. The
// `?.` covers a test that fails before the app has started.
afterEach(() => colleague?.close());
afterAll(() => author?.close());

const NAME = 'Team figures';

/** A new dashboard with these components, each with what shows that it is there, and its place. */
async function design(
  page: Page,
  components: readonly (readonly [string, string, readonly number[]])[],
): Promise<void> {
  // The designer lives in a frame, while toolbar and popups belong to the page around it, so the
  // steps below switch between the two.
  const designer = page.frameLocator('#mainFrame');
  await page.getByRole('link', { name: 'Design' }).click();
  await designer.locator('#DTD1').getByText('Cocoa').waitFor();
  await page.locator('#home').click();
  await designer.getByRole('button', { name: 'New' }).click();
  await page.frameLocator('.ui-window iframe').locator('#okButton').click();
  await designer.locator('#DivDash').waitFor();
  for (const [name, shown, place] of components) {
    await page.getByRole('toolbar').getByRole('button', { name: 'Add' }).click();
    await page.locator('.ui-popup').getByRole('button', { name, exact: true }).click();
    await designer.frameLocator('.ui-window iframe').locator('#okButton').click();
    // The component must be painted before its place is typed in, as the fields that follow are
    // meant for the component just added.
    await designer.locator(shown).first().waitFor();
    // The fields are paired with `place` by index: for the table, [10, 60] puts 10 in `bLeft` and
    // 60 in `bTop`.
    for (const [at, field] of ['bLeft', 'bTop'].entries()) {
      const input = page.frameLocator('#winVP iframe').locator(`[name=${field}]`);
      await input.fill(String(place[at]));
      await input.press('Tab'); // the dashboard comes anew, and the next component is asked for at once
    }
  }
  await page.waitForFunction('frames.mainFrame.bLoading'); // a first save gives way to the page that comes anew
  await page.getByRole('toolbar').getByRole('button', { name: 'Save' }).click();
  const naming = page.frameLocator('.ui-window iframe');
  await naming.getByLabel('Name').fill(NAME);
  await naming.locator('#okButton').click();
  // The name in the header shows that the save went through; inviting starts only after that.
  await page.locator('#divDesHeaderDashName', { hasText: NAME }).waitFor();
}

/** Invites the person, or takes the invitation back. */
async function moveGuest(page: Page, name: string, list: string): Promise<void> {
  // Waiting starts together with the double click. If it started afterwards, a quick answer could
  // be missed and the wait would run out.
  const [saved] = await Promise.all([
    page.waitForResponse('**/processUpdateRequest.php*'),
    page.locator(list).getByText(name).dblclick(),
  ]);
  // A response is reported before its body has arrived, so this waits for the end of it.
  await saved.finished();
}

test('a colleague reads a dashboard on the phone for as long as its author invites them', async () => {
  author = await startJourney('/main.php', desktop);
  const { page } = author;
  await design(page, [
    ['Filter', '[id="140_1"]', [10, 10]],
    ['Table', '#BTTD1 tr', [10, 60]],
    ['Chart', '#DTD2_CHART svg', [470, 60]],
    ['Speedometer', '#gaugeScale_1 svg', [10, 400]],
    ['Map', '[id^=MAP] [aria-label*="Madrid"]', [470, 400]],
  ]);
  await author.screenshot('colleague-designed');
  await page.getByRole('button', { name: 'Invite users' }).click();
  await moveGuest(page, 'Ana', '#grdAvailUsers');

  colleague = await startApp(author.server.address);
  const { app, dashboard, tap } = colleague;
  const answer = () => app.getByRole('dialog').getByRole('button', { name: 'OK' }).tap();
  const open = async () => {
    await tap('Explorer');
    await app.locator('#explorer').getByRole('button', { name: 'My dashboards' }).tap();
    await app.locator('#stagelist').getByRole('button', { name: NAME }).tap();
  };
  const firstDashboard = () => dashboard().getByRole('heading', { name: 'Sales overview' }).waitFor();
  await signIn(app, 'ana@example.com', 'wrong');
  await app.getByText('User name or password is incorrect').waitFor();
  await answer();
  // The address is written in other capitals than in the failed attempt, and must still be
  // accepted.
  await signIn(app, 'ANA@Example.com');
  await firstDashboard();
  await open();
  const regions = dashboard().locator('#BTTD1 td:first-child');
  await regions.getByText('Asturias').waitFor();
  await dashboard().locator('#gaugeAlarms_1 [fill="#B42318"]').waitFor();
  await colleague.screenshot('colleague-dashboard');

  await dashboard().locator('#ifrmdim_DIM1').tap();
  await app.frameLocator('#popupfiltersframe').getByLabel('Madrid').check();
  await tap('Apply');
  // Going offline is only fair once the filtered dashboard has been stored, so this waits for the
  // storing to begin and then for its list of timers to run empty.
  const isOnDevice = async () => {
    await app.locator('#XWbackFire[src*="paramDim_"]').waitFor({ state: 'attached' }); // it begins after the figures show
    await expect.poll(() => app.evaluate('XWListenInterval.length')).toBe(0);
  };
  const showsMadrid = () => expect.poll(() => regions.allTextContents()).toEqual(['Madrid', 'Total']);
  await showsMadrid();
  await isOnDevice();
  await app.context().setOffline(true);
  await app.getByRole('status').getByText('offline').waitFor();
  await showsMadrid();
  await app.context().setOffline(false);
  await app.getByRole('status').waitFor({ state: 'hidden' });
  // Keeps hold of a cell from before the refresh. The new table shows the same text, so only the
  // fate of this very element tells that it was replaced.
  const before = await regions.first().elementHandle();
  await tap('Refresh');
  const isReplaced = () =>
    before?.evaluate((cell) => !cell.isConnected || !cell.ownerDocument.defaultView).catch(() => true);
  await expect.poll(isReplaced).toBe(true); // else the invitation ends during this refresh
  await showsMadrid();

  await moveGuest(page, 'Ana', '#grdAssocUsers');
  await tap('Refresh');
  await app.getByText('This dashboard is no longer available').waitFor();
  await colleague.screenshot('colleague-takenBack');
  await answer();
  await firstDashboard();
  // After a fresh start the app must again open the first dashboard and not try the one that was
  // taken back.
  await app.reload();
  await firstDashboard();
  await tap('Explorer');
  // `count` does not wait, so the list has to be painted first; on an empty list, zero would prove
  // nothing.
  await app.locator('#explorer').getByRole('button', { name: 'Sales' }).waitFor();
  expect(await app.locator('#explorer').getByRole('button', { name: 'My dashboards' }).count()).toBe(0);
  expect(author.errors).toEqual([]);
});
