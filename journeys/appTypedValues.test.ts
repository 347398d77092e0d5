/*
 * A value typed into a table has to outlast attempts to leave the dashboard, until the person
 * decides about it. The one test types 6.5 and cancels several ways out, then lets a save fail,
 * then saves, and at last leaves without saving. The line between app and server is there to make
 * that one save fail.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type AppJourney, signIn, startApp } from './browser';
import { type Line, startLine } from './line';

let line: Line;
let journey: AppJourney;

beforeAll(async () => {
  line = await startLine();
  journey = await startApp(line.address);
  await signIn(journey.app);
});
afterAll(async () => {
  await journey?.close();
  await line?.close();
});

const choose = (page: string, name: string) => journey.app.locator(page).getByRole('button', { name }).first().tap();

async function openFromExplorer(group: string, name: string): Promise<void> {
  await journey.tap('Explorer');
  await choose('#explorer', group);
  await choose('#stagelist', name);
}

test('whatever takes a dashboard away asks first what becomes of typed values', async () => {
  const { app, dashboard, tap } = journey;
  // As a locator it finds the field again after the dashboard has been closed and reopened, which
  // the later checks rely on.
  const first = dashboard().locator('#BTTD1 input').first();
  // `exact` keeps a short name such as "No" from matching longer ones that contain it.
  const press = (name: string) => dashboard().getByRole('dialog').getByRole('button', { name, exact: true }).tap();
  await dashboard().locator('#CELL2').getByText('42,398').waitFor();
  await openFromExplorer('Tables', 'Targets');
  await first.fill('6.5');

  await openFromExplorer('Sales', 'Product detail');
  await press('Cancel');
  await choose('#stagelist', 'Back'); // the menu is where it was
  await choose('#explorer', 'Close');
  await tap('Refresh');
  await journey.screenshot('app-typed-values');
  await press('Cancel');
  await app.evaluate('history.back()');
  // Two questions follow each other here: the app's own about leaving, then the dashboard's about
  // the value.
  await app.getByRole('dialog').getByRole('button', { name: 'Yes' }).tap();
  await press('Cancel');
  await tap('More options');
  // The second round shows that a cancelled logout leaves the app able to ask again.
  for (const _ of ['once', 'again']) {
    await tap('Logout');
    await press('Cancel');
  }
  await tap('Back');
  await app.evaluate(`XWFrame.location.href = 'app://summonXWeas?openfav.php?key=21&FILTERS='`);
  await app.frameLocator('#XWFrame').frameLocator('#easFrame').getByText('Sales by region and month').waitFor();
  await tap('Default'); // the question is about what the analysis covers
  await press('Cancel');
  expect(await first.inputValue()).toBe('6.5');

  // One save is to fail, the one that Refresh leads to. The next, on the way to Default, goes
  // through.
  Object.assign(line.trouble, { breaksOff: /saveTC/, breaksLeft: 1 });
  await tap('Refresh');
  await press('Yes');
  await press('Ok'); // they could not be saved
  expect(await first.inputValue()).toBe('6.5');
  await tap('Default');
  await press('Yes');
  await dashboard().getByRole('heading', { name: 'Sales overview' }).waitFor();
  await openFromExplorer('Tables', 'Targets');
  // The dashboard has been opened anew, so 6.5 now comes from what was saved. The value may arrive
  // after the field, hence the poll.
  await expect.poll(() => first.inputValue()).toBe('6.5');
  await first.fill('7.5');
  await tap('Default');
  await press('No');
  await dashboard().getByRole('heading', { name: 'Sales overview' }).waitFor();
});
