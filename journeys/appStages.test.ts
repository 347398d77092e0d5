/*
 * Two tests walk the phone app through dashboards, over a line that the tests can disturb and cut.
 * They share one `line` and one signed-in `journey`, so their order counts: the second starts from
 * the dashboard that the first leaves in front. `open` goes through the app's menus, `changeTo`
 * swaps the user, and `shows` waits for a heading together with the units in `#CELL2`. The exact
 * figures tell which month, filter and user's copy is on the screen.
 */
import { afterAll, beforeAll, test } from 'vitest';
import { type AppJourney, keptOnPhone, signIn, startApp } from './browser';
import { type Line, startLine } from './line';

let line: Line;
let journey: AppJourney;

// The line has to be up first, because the app is started with its address.
beforeAll(async () => {
  line = await startLine();
  journey = await startApp(line.address);
  await signIn(journey.app);
});
// If the start fails halfway, `journey` may still be undefined. The `?.` lets the line be closed
// even then.
afterAll(async () => {
  await journey?.close();
  await line?.close();
});

/**
 * The filters open in a frame of the app's own page, beside the dashboard's frames, so the search
 * starts from `app`.
 */
const filters = () => journey.app.frameLocator('#popupfiltersframe');
const choose = (page: string, name: string) => journey.app.locator(page).getByRole('button', { name }).first().tap();

const openDetail = () => open('Sales', 'Product detail');

/**
 * The group has to be chosen first, as the dashboard's name is looked for in the list that
 * follows. The wait for the heading keeps callers from reading the dashboard that was there
 * before.
 */
async function open(group: string, name: string): Promise<void> {
  await journey.tap('Explorer');
  await choose('#explorer', group);
  await choose('#stagelist', name);
  await journey.dashboard().getByRole('heading', { name }).waitFor();
}

/**
 * Both users of these tests start at 42,398 units. The last wait therefore tells that the sign-in
 * is through, not whose figures are shown.
 */
async function changeTo(user: string): Promise<void> {
  await journey.tap('More options');
  await journey.tap('Logout');
  await signIn(journey.app, user);
  await shows('Sales overview', '42,398');
}

/** The dashboard is in front and has these units. */
async function shows(title: string, units: string): Promise<void> {
  const { dashboard } = journey;
  await dashboard().getByRole('heading', { name: title }).waitFor();
  await dashboard().locator('#CELL2').getByText(units, { exact: true }).waitFor();
}

test('another month keeps the chosen row, and what a table shows', async () => {
  const { dashboard } = journey;
  // A locator searches anew each time it is used, so this one serves both dashboards of the test:
  // each has the total 296,030 in the month before.
  const total = dashboard().locator('#BTTD1').getByText('296,030');
  await shows('Sales overview', '42,398'); // the explorer comes with the main page
  await open('Filters', 'Regions filter products');
  await dashboard().getByText('Baleares').first().tap();
  await dashboard().locator('#CELL1').getByText('7,167').waitFor();
  await dashboard().getByText('‹').tap();
  await total.waitFor();
  // The row is still Baleares, now with the 7,793 of the month before instead of 7,167.
  await dashboard().locator('#CELL1').getByText('7,793').waitFor();
  await dashboard().locator('[aria-current]').getByText('Baleares').first().waitFor();
  // This comes before the tap, so that the trouble is already there when the app asks for the next
  // month.
  Object.assign(line.trouble, { breaksOff: /JOVREL_STAGE/, breaksInto: 'late' });
  await dashboard().getByText('›').tap();
  // People are quick enough to choose before the app covers the dashboard. A test may not be.
  await dashboard().getByText('Asturias').first().dispatchEvent('click');
  // Nothing but an empty text matches this pattern, which ends the trouble for the rest of the
  // test.
  line.trouble.breaksOff = /^$/;
  await dashboard().locator('#BTTD1').getByText('246,549').waitFor();
  // Baleares had 7,167 in this month. 6,983 shows that the row chosen during the change won over
  // the one carried along.
  await dashboard().locator('#CELL1').getByText('6,983').waitFor();

  await open('Filters', 'One table, many views');
  await dashboard().getByRole('button', { name: 'Customer group' }).tap();
  await dashboard().locator('#BTTD1').getByText('71,646').waitFor();
  await dashboard().getByText('‹').tap();
  await total.waitFor();
  // 85,518 is in the table by customer group, as 71,646 was, so the view has outlived the change
  // of month.
  await dashboard().locator('#BTTD1').getByText('85,518').waitFor();
  // The next test expects the start dashboard in front.
  await journey.tap('Default');
});

test('a dashboard opens with what a link passes on, takes filters from the app, and stays on the device', async () => {
  const { app, dashboard, tap } = journey;
  await shows('Sales overview', '42,398');
  await dashboard().getByText('Madrid').first().tap();
  // 5,072 are the units of Madrid alone; without the link's filter this dashboard shows 42,398.
  await shows('Product detail', '5,072');
  await tap('More options');
  await tap('Previous');
  await shows('Sales overview', '42,398');

  await dashboard().locator('#ifrmdim_DIM2').tap();
  await filters().getByLabel('Cocoa').check();
  await tap('Apply');
  await shows('Sales overview', '1,374');

  // The wait for the answer starts before the dashboard is opened, since an answer that came
  // earlier would be missed. It is awaited further down, once the dashboard shows.
  const isKept = keptOnPhone(app, /appcache_13_7\.html/);
  await openDetail();
  await shows('Product detail', '42,398');
  await isKept;
  // The pages of other months have one more number in their name, which `\d+` takes; the pattern
  // above does not match them.
  const isOtherMonthKept = keptOnPhone(app, /appcache_13_\d+_7\.html/);
  await dashboard().getByText('‹').tap();
  await shows('Product detail', '47,977');
  await isOtherMonthKept;

  // an analysis that a page asks for takes the dashboard's place until the next one
  await app.evaluate(`XWFrame.location.href = 'app://summonXWeas?openfav.php?key=21&FILTERS='`);
  await app.frameLocator('#XWFrame').frameLocator('#easFrame').getByText('Sales by region and month').waitFor();
  await tap('Default');
  await shows('Sales overview', '42,398');

  // a colleague uses the phone, too, and leaves everybody their own figures
  await changeTo('ana@example.com');
  await openDetail();
  await shows('Product detail', '42,398');
  await changeTo('demo@example.com');
  line.cut();
  await openDetail();
  // 47,977 belongs to the month that this user looked at last. The 42,398 that the colleague
  // opened in between has not taken its place.
  await shows('Product detail', '47,977');
  await dashboard().getByRole('button', { name: 'Feb 2024' }).waitFor(); // the device has the data of no other month

  // with the network back, they are no newer until the dashboard is opened again
  await line.open();
  // The event is sent by hand, and after the line is open, so that the app finds a network when it
  // reacts.
  await app.evaluate(() => dispatchEvent(new Event('online')));
  await app
    .getByRole('status')
    .getByText(/^Figures of/)
    .waitFor();
  await openDetail();
  await app.locator('#deviceCopy').waitFor({ state: 'hidden' });
});
