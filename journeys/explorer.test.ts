/*
 * Uses the explorer beside the dashboard: opening entries, keeping favourites, editing scorecards,
 * being refused, and dropping a toolbar button on it. The outer page holds two frames, treeFrame
 * for the explorer and mainFrame for the dashboard, and a click in one has to show its effect in
 * the other. The tests wait for the first dashboard's heading before they open the explorer with
 * menucollapse. Each starts a session of its own, so favourites and changed scorecards don't carry
 * over within journey, and each checks the collected errors at its end.
 */
import { afterEach, expect, test } from 'vitest';
import { desktop, type Journey, phone, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

test.each([
  ['desktop', desktop],
  ['phone', phone],
])('dashboards open from the explorer, which marks the open one and keeps favourites (%s)', async (name, screen) => {
  journey = await startJourney('/', screen);
  const { page } = journey;
  const dashboard = page.frameLocator('#mainFrame');
  const explorer = page.frameLocator('#treeFrame');
  await dashboard.getByRole('heading', { name: 'Sales overview' }).waitFor();
  await page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Sales overview' }).waitFor();
  await journey.screenshot(`explorer-${name}-favourites`);

  await explorer.getByRole('button', { name: 'Dashboards' }).click();
  await explorer.getByRole('treeitem', { name: 'Sales overview', selected: true }).waitFor();
  // The second click must not close the branch that the first one opened, or Earlier months would
  // not come into sight.
  await explorer.getByRole('treeitem', { name: 'Comparisons' }).first().dblclick(); // as many people do
  await explorer.getByRole('treeitem', { name: 'Earlier months' }).first().waitFor();
  await explorer.getByRole('treeitem', { name: 'Product detail' }).click();
  await dashboard.getByRole('heading', { name: 'Product detail' }).waitFor();
  // On a phone the explorer closes after a choice and has to be opened again. On a desktop it is
  // still open, and the same click would close it.
  if (screen === phone) await page.locator('#menucollapse').click(); // the explorer has made room
  await explorer.getByRole('treeitem', { name: 'Product detail', selected: true }).waitFor();
  await journey.screenshot(`explorer-${name}-dashboards`);

  const row = explorer.locator('.treeRow', { hasText: 'Product detail' });
  await row.getByRole('button', { name: 'Add to list of Favorites' }).click();
  // The button changes its name once the favourite is accepted; reloading before that could lose
  // it. After the reload the entry has to come from what was stored.
  await row.getByRole('button', { name: 'Remove from Favorites list' }).waitFor();
  await page.reload();
  await page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Product detail' }).waitFor();
  for (const section of ['Enterprise Analysis', 'Reports', 'Scorecard explorer']) {
    await explorer.getByRole('button', { name: section }).click();
    await journey.screenshot(`explorer-${name}-${section.split(' ')[0]}`);
  }
  expect(journey.errors).toEqual([]);
});

test('scorecards are shown, renamed and removed, and their tree opens again where it was', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const explorer = page.frameLocator('#treeFrame');
  await page.frameLocator('#mainFrame').getByRole('heading', { name: 'Sales overview' }).waitFor();
  await page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Scorecard explorer' }).click();
  const row = (name: string) =>
    explorer.locator('.treeRow', { has: page.getByRole('treeitem', { name, exact: true }) });
  // Company lies within Scorecards and Products within Company, so a double click on an expander
  // has to leave its branch open for the next step to work.
  for (const name of ['Scorecards', 'Company']) await row(name).locator('.treeExpander').dblclick();
  await row('Products').getByRole('treeitem').click();
  await page.frameLocator('#mainFrame').getByRole('heading', { name: 'Product detail' }).waitFor();

  const choose = async (name: string, entry: string) => {
    await row(name).getByRole('button').click();
    await journey.screenshot('explorer-scorecard-menu');
    await explorer.getByText(entry, { exact: true }).click();
  };
  await choose('Products', 'Edit');
  const dialog = page.frameLocator('.jovrelModalParent iframe');
  // The ampersand has to get through dialog, server and tree unchanged; the exact match on the row
  // would fail if it came back as an entity.
  await dialog.getByRole('textbox').fill('Drinks & more');
  await journey.screenshot('explorer-scorecard-dialog');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await row('Drinks & more').waitFor();

  // Set up before the click, because Playwright dismisses a question that has no listener, and the
  // scorecard would stay.
  page.once('dialog', (question) => question.accept());
  await choose('Regions', 'Delete');
  await row('Regions').waitFor({ state: 'detached' });
  // The renamed row is in sight without any branch being opened again, so the tree has kept its
  // state through the deletion.
  await row('Drinks & more').waitFor();
  expect(journey.errors).toEqual([]);
});

test('the explorer stays open as it opens, leads to the scorecards, and refuses what the person may not open', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const explorer = page.frameLocator('#treeFrame');
  const heading = page.frameLocator('#mainFrame').getByRole('heading', { name: 'Sales overview' });
  await heading.waitFor();
  // Set before the explorer opens. The flag is a global of the frame's page, hence the string.
  await page.evaluate('treeFrame.bShowMenuConf = false');
  await page.locator('#menucollapse').click();
  await explorer.getByRole('button', { name: 'Dashboards' }).click();
  // Calls the page's own function while the section of the dashboards is open, and the explorer
  // has to change to the scorecards.
  await page.evaluate('MainMenu(48)');
  await explorer.getByRole('treeitem', { name: 'Scorecards' }).waitFor();

  await explorer.getByRole('button', { name: 'Dashboards' }).click();
  await explorer.getByRole('treeitem', { name: 'Comparisons' }).first().click();
  await page.evaluate('mainFrame.aEscKeys = []');
  // The message blocks the page, so the click can't finish until it is accepted. That is why the
  // click is started without awaiting it, the message is read and accepted, and only then is the
  // click awaited.
  const refusal = page.waitForEvent('dialog');
  const click = explorer.getByRole('treeitem', { name: 'Earlier months' }).first().click();
  expect((await refusal).message()).toContain('permissions');
  await (await refusal).accept();
  await click;
  // A refused choice must not leave the dashboard faded, and the one that was open has to remain.
  expect(await page.locator('#mainFrame').evaluate((frame) => getComputedStyle(frame).opacity)).toBe('1');
  await heading.waitFor();
  expect(journey.errors).toEqual([]);
});

test('a button of the analysis toolbar leaves it when it is dropped on the explorer', async () => {
  journey = await startJourney('/');
  const { page } = journey;
  const stage = page.frameLocator('#mainFrame');
  await stage.getByRole('heading', { name: 'Sales overview' }).waitFor();
  await stage.locator('body').evaluate((body) => {
    // A small toolbar frame stands in for a real analysis: a form with the two fields and the flag
    // that the drop relies on. An iframe with a name can be reached as a property of the window
    // around it.
    body.insertAdjacentHTML('beforeend', '<iframe name="frameeastoolbar"></iframe>');
    const toolbar = Reflect.get(window, 'frameeastoolbar') as Window;
    toolbar.document.body.innerHTML = `<form id="UpdateEasToolBar" action="/removed.php">
      <input type="hidden" id="value_dd" name="value_dd"><input type="hidden" id="insert_delete" name="insert_delete"></form>`;
    Reflect.set(toolbar, 'bDeleteEAS', true);
  });
  // Sends a made-up drop event with the value as its text. It is cancelable so that a handler can
  // stop the browser's own reaction.
  const drop = (value: string) =>
    page
      .frameLocator('#treeFrame')
      .locator('body')
      .evaluate((body, value) => {
        const dataTransfer = new DataTransfer();
        dataTransfer.setData('text', value);
        body.dispatchEvent(new DragEvent('drop', { dataTransfer, cancelable: true }));
      }, value);
  await drop('DIM,3,1'); // as from a tree
  // Waiting starts before the drop, as the array is evaluated in order, so a quick request isn't
  // missed. The request must carry the button's value and not that of the tree entry dropped
  // before.
  const [request] = await Promise.all([page.waitForRequest(/removed/), drop('SEE,2')]);
  // The form sends its fields in the query in their order in the page, with the comma written as
  // %2C.
  expect(new URL(request.url()).search).toBe('?value_dd=SEE%2C2&insert_delete=delete');
});
