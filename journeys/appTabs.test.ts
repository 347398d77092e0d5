/*
 * Two tests tap through the phone app in front of a sample server. They share one signed-in app,
 * and the second begins at the exit question that the first leaves open, so they have to run in
 * this order. Headings tell which dashboard is in front; figures play no part.
 */
import { afterAll, beforeAll, test } from 'vitest';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { type AppJourney, signIn, startApp } from './browser';

let business: SampleServer;
let journey: AppJourney;

beforeAll(async () => {
  business = await startSampleServer({ port: 0 });
  journey = await startApp(business.address);
  await signIn(journey.app);
});
afterAll(async () => {
  await journey?.close();
  await business?.close();
});

const shows = (title: string) => journey.dashboard().getByRole('heading', { name: title }).first().waitFor();
const choose = (page: string, name: string) => journey.app.locator(page).getByRole('button', { name }).first().tap();

test('the tab bar leads through the dashboards', async () => {
  const { app, tap } = journey;
  await shows('Sales overview');
  await tap('Explorer');
  await choose('#explorer', 'Sales');
  await choose('#stagelist', 'Product detail');
  await shows('Product detail');
  await tap('Explorer'); // while the server still gets the last one ready
  await choose('#explorer', 'Sales');
  await choose('#stagelist', 'Profit');
  await shows('Profit');

  await tap('More options');
  await tap('Previous');
  await shows('Product detail');
  // The wait starts before the tap, or a quick request could be over before anyone listens. The
  // heading could not show a refresh, as it stays the same.
  const renewed = app.waitForRequest(/JOVREL_STAGE_13\.php/);
  await tap('Refresh');
  await renewed;
  await tap('Default');
  await shows('Sales overview');
  await app.evaluate('history.back()'); // the app's, however much has loaded in its frames
  await app.getByText('Are you sure you want to exit ?').waitFor();
});

test('a window over a dashboard has its size, however the app scales the dashboard', async () => {
  const { app, dashboard, tap } = journey;
  // Answers the exit question of the test before, which would otherwise lie over the tabs.
  await app.getByRole('button', { name: 'No', exact: true }).tap();
  await app.setViewportSize({ width: 360, height: 780 }); // narrower than dashboards are made for
  await tap('Explorer');
  await choose('#explorer', 'Maps');
  await choose('#stagelist', 'Around a place');
  await dashboard().frameLocator('#MAP2').locator('#radioInfluencia').tap();
  // A tap needs the button to be visible and not covered, so it fails if scaling puts the window's
  // content out of reach.
  await dashboard().getByRole('dialog').frameLocator('iframe').getByRole('button', { name: 'Ok' }).tap();
});
