/*
 * Goes through the life of a dashboard: made from a template, changed in the designer, saved under
 * a name, copied, moved and deleted. The helpers at the top tell apart the places where things
 * appear: the frame #mainFrame with the designed dashboard or the tiles of a group, dialogs in a
 * frame of their own, and questions in the outer page. The tests begin with openDesigner or
 * openGroups, which set the journey that the other helpers use for screenshots. Changes to a
 * dashboard are made by calling StgParams in the frame.
 */
import type { FrameLocator, Locator, Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const stage = (page: Page): FrameLocator => page.frameLocator('#mainFrame');
/**
 * The dialog's window belongs to the outer page, its content to a frame inside that window.
 */
const dialog = (page: Page): FrameLocator => page.locator('.ui-window').frameLocator('iframe');
const question = (page: Page): Locator => page.locator('dialog.ui-question');
const answer = (page: Page, name: string) => question(page).getByRole('button', { name, exact: true }).click();
/**
 * This toolbar is the one of the groups, inside the frame. The designer's, which save uses, is in
 * the outer page.
 */
const press = (page: Page, name: string) => stage(page).getByRole('toolbar').getByRole('button', { name }).click();
const tile = (page: Page, name: string) => stage(page).getByTitle(name, { exact: true });
const group = (page: Page, name: string) => stage(page).getByRole('navigation').getByRole('button', { name });
const save = (page: Page) => page.getByRole('toolbar').getByRole('button', { name: 'Save' }).click();

/** The workspace, with a dashboard open in the designer. */
async function openDesigner(): Promise<Page> {
  // Has to come before begin and nameIt, which take their screenshots through this variable.
  journey = await startJourney();
  const { page } = journey;
  await page.getByRole('link', { name: 'Design' }).click();
  await stage(page).locator('#BTTD1').getByText('Almond biscuits').waitFor();
  return page;
}

async function openGroups(): Promise<Page> {
  const page = await openDesigner();
  await page.locator('#menucollapse').click();
  await tile(page, 'My dashboard').waitFor();
  return page;
}

/**
 * Comes back once the designer's surface is there, so that changes can be made at once.
 */
async function begin(page: Page, template: string): Promise<void> {
  await press(page, 'New');
  await dialog(page).getByText(template).click();
  await journey.screenshot('dashboards-new');
  await dialog(page).getByRole('button', { name: 'Ok' }).click();
  await stage(page).locator('#DivDash').waitFor();
}

/**
 * Whatever name the dialog proposes is replaced. Nothing waits for the dialog to close, so callers
 * wait for what the name leads to.
 */
async function nameIt(page: Page, name: string): Promise<void> {
  await dialog(page).getByLabel('Name').fill(name);
  await journey.screenshot('dashboards-name');
  await dialog(page).getByRole('button', { name: 'Ok' }).click();
}

test('a new dashboard is named when it is first saved, and stands in its group then', async () => {
  const page = await openGroups();
  await journey.screenshot('dashboards-groups');
  await begin(page, 'Key figures');
  await stage(page).locator('[id="115_1"]').getByText('246,549').waitFor();
  await journey.screenshot('dashboards-designed');
  await save(page);
  await nameIt(page, 'Morning');
  await page.locator('#divDesHeaderDashName', { hasText: 'Morning' }).waitFor();
  // The figure was there before the save as well. It has to come back afterwards, under the new
  // name.
  await stage(page).locator('[id="115_1"]').getByText('246,549').waitFor();
  await page.locator('#home').click();
  await tile(page, 'Morning').waitFor();
  await journey.screenshot('dashboards-home');
  await stage(page).getByRole('button', { name: 'All groups' }).click();
  await tile(page, 'Morning').waitFor();
  expect(journey.errors).toEqual([]);
});

test('who leaves with unsaved changes is asked, and a key or a cancelled dialog loses nothing', async () => {
  const page = await openDesigner();
  // The width tells whether the change to 1000 is still there after each way of leaving or loading
  // again.
  const width = () =>
    stage(page)
      .locator('#DivDash')
      .evaluate(({ clientWidth }) => clientWidth);
  await page.evaluate(`frames.mainFrame.StgParams('Stage', 'Res', '1000x600', 1)`);
  await expect.poll(width).toBe(1000);

  // All that the answer to this save does is to load the page again.
  const contentType = 'text/html';
  const body = '<script>parent.location.reload()</script>';
  // Holds for one request only, so later saves go their usual way.
  await page.route('**/loadeditstage.php', (route) => route.fulfill({ contentType, body }), { times: 1 });
  // The mark is lost with the old window, which shows below that the page has really been loaded
  // again.
  await page.evaluate(`frames.mainFrame.left = true; frames.mainFrame.StgParams('', 'DB', 'Save', 0)`);
  await page.waitForFunction(`!frames.mainFrame.left && frames.mainFrame.bLoading`);
  expect(await width()).toBe(1000);

  await page.evaluate(`frames.mainFrame.StgParams('Stage', 'dash_timing', '5', 0)`);
  // Listening starts before the reload. The dialog must be answered while the evaluation is still
  // under way, as the page stands still until then; dismissing it keeps the page.
  const leave = page.waitForEvent('dialog');
  await Promise.all([page.evaluate('location.reload()'), leave.then((leaving) => leaving.dismiss())]);

  // A save that nobody has answered may still get lost.
  await page.waitForFunction('frames.mainFrame.bLoading'); // it goes at once
  // The handler notes the request and leaves it without an answer, so the save stays under way.
  // The promise is fulfilled as soon as the request is made.
  const save = new Promise<void>((sent) => void page.route('**/loadeditstage.php', () => sent(), { times: 1 }));
  await page.evaluate(`frames.mainFrame.StgParams('', 'DB', 'Save', 0)`);
  await save;
  const asked = page.waitForEvent('dialog');
  // The reload can't end before the dialog is accepted, so both are awaited together.
  await Promise.all([page.reload(), asked.then((leaving) => leaving.accept())]);
  expect((await asked).type()).toBe('beforeunload');
  await stage(page).locator('[id="115_1"]').waitFor();
  expect(await width()).toBe(1000);

  await page.locator('#mainMenu').click();
  await stage(page).getByRole('menuitem', { name: 'Exit' }).click();
  await stage(page).getByRole('dialog').waitFor();
  // Escape closes only the dialog about leaving. The dashboard stays open, and its changes are
  // still unsaved when the next click asks about them.
  await page.keyboard.press('Escape');
  await page.locator('#home').click();
  await question(page).waitFor();
  await page.keyboard.press('Escape');
  await journey.screenshot('dashboards-unsaved');
  // The toolbar shows that the designer is still open after the question was cancelled.
  expect(await page.getByRole('toolbar').isVisible()).toBe(true);
  await answer(page, 'Yes');
  await tile(page, 'My dashboard').click();
  await stage(page).locator('[id="115_1"]').waitFor();
  expect(await width()).toBe(1000);

  await page.locator('#menucollapse').click();
  await begin(page, 'Empty');
  // The first number comes back in the id of the new component, 176_1.
  await page.evaluate(`frames.mainFrame.StgParams('', 'NewComp', '176,20,30,500,10', 1)`);
  await stage(page).locator('[id="176_1"]').waitFor();
  await page.locator('#menucollapse').click();
  await answer(page, 'Yes');
  // A new dashboard has no name yet, so Yes leads to the dialog for one. Cancelling that leads
  // back to the question, which can be answered again.
  await dialog(page).getByRole('button', { name: 'Cancel' }).click();
  await answer(page, 'Yes');
  await nameIt(page, 'Evening');
  await tile(page, 'Evening').waitFor();
  expect(await page.getByRole('toolbar').isVisible()).toBe(false);
  expect(journey.errors).toEqual([]);
});

test('dashboards are copied, moved and deleted; where a name is taken, people give another one', async () => {
  const page = await openGroups();
  await tile(page, 'My dashboard').click();
  await press(page, 'Copy');
  await dialog(page).getByRole('button', { name: 'Ok' }).click();
  // The proposal is the old name with a number, such as My dashboard(1). It is polled because the
  // field may be there before its value.
  await expect.poll(() => dialog(page).getByLabel('Name').inputValue()).toMatch(/^My dashboard\(\d+\)$/);
  await nameIt(page, 'Twin');
  await tile(page, 'Twin').waitFor();
  await journey.screenshot('dashboards-copied');

  await tile(page, 'Twin').click();
  await press(page, 'Move');
  await stage(page).getByLabel('Group').selectOption('Sales');
  await journey.screenshot('dashboards-moving');
  // Looked for within #moving, since the toolbar has a button called Move, too.
  const move = () => stage(page).locator('#moving').getByRole('button', { name: 'Move' }).click();
  // An error status, a text that comes as if all were well, and an answer that breaks off in the
  // middle. Each is used up by one attempt, and the dashboard has to stay where it is.
  for (const failure of [{ status: 500 }, { body: 'Out of memory' }, { body: 'retrieveMoveDash({"itemData' }]) {
    await page.route('**/move_dash.php*', (route) => route.fulfill(failure), { times: 1 });
    // The alert is accepted as soon as it comes, for the click may not end while it is open. Its
    // text is handed on for the check.
    const told = page.waitForEvent('dialog').then(async (alert) => {
      await alert.accept();
      return alert.message();
    });
    await move();
    expect(await told).toContain('CONNECTION ERROR: moveDash');
    expect(await tile(page, 'Twin').count()).toBe(1);
  }
  // No route is left now, so this attempt reaches the server.
  await move();
  await tile(page, 'Twin').waitFor({ state: 'detached' });
  await page.evaluate(`showStagesGroup('GST_1')`);
  await tile(page, 'Twin').click();
  await press(page, 'Delete');
  await answer(page, 'Yes');
  await stage(page).getByText('No dashboards in this group yet').waitFor();
  await group(page, 'My dashboards').click();
  await tile(page, 'My dashboard').waitFor();
  // The outer page's list of names must forget the deleted one as well.
  expect(await page.evaluate(`aEscNames.includes('Twin')`)).toBe(false);
  expect(journey.errors).toEqual([]);
});
