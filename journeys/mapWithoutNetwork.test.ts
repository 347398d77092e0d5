/*
 * Opens a map in the phone app while everything is reachable, then again without a network, and at
 * last with a network but no server. The tests share one app and one server and depend on their
 * order: the first has the map stored that the second still expects to see.
 */
import { afterAll, beforeAll, test } from 'vitest';
import { memberTerm, product, region } from '../sample/business/cube';
import { MONTHLY, periodsOf } from '../sample/business/periods';
import { ask } from '../sample/business/query';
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
  // Either may be undefined if the start failed halfway.
  await journey?.close();
  await business?.close();
});

async function openMaps(): Promise<void> {
  const { app, dashboard, tap } = journey;
  const choose = (page: string, name: string) => app.locator(page).getByRole('button', { name }).first().tap();
  // The figure shows that the first dashboard is filled before the explorer is opened.
  await dashboard().locator('#CELL2').getByText('42,398').waitFor();
  await tap('Explorer');
  await choose('#explorer', 'Maps');
  await choose('#stagelist', 'Sales on the map');
}

test('without a network, the phone shows the stored map with the markers on it', async () => {
  const { app, dashboard } = journey;
  const map = dashboard().frameLocator('#MAP2');
  // Waited for from before the map is opened, and received before the network goes: without this
  // picture there would be nothing to show offline.
  const isKept = app.waitForResponse(/Map_77_MAP2\.png/);
  await openMaps();
  await map.locator('.outlineMarker img').first().waitFor();
  await journey.screenshot('map-in-app');
  await isKept;

  await app.context().setOffline(true);
  await app.reload();
  await openMaps();
  await map.locator('img[title^="Madrid"]').tap();
  // The expected amount is that of the first product in region 13 for the latest month, worked out
  // from the sample data.
  const [first] = ask({ dimensions: [product], filter: memberTerm(region, 13), periods: periodsOf(MONTHLY).slice(-1) });
  const amount = Math.round(first?.totals.amount ?? 0).toLocaleString('en');
  await dashboard().locator('#BTTD1').getByText(amount, { exact: true }).first().waitFor();
  await journey.screenshot('map-without-network');
});

test('the stored map shows, too, when there is a network but the server does not answer', async () => {
  const { app, dashboard } = journey;
  await app.context().setOffline(false);
  await business.close();
  await app.reload();
  await openMaps();
  await dashboard().frameLocator('#MAP2').locator('img[title^="Madrid"]').waitFor();
});
