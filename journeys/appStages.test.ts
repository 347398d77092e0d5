import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Browser, Page } from 'playwright';
import { afterAll, beforeAll, test } from 'vitest';
import { startAppHost } from '../sample/appHost';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { openBrowser, phone, signIn } from './browser';

let browser: Browser;
let business: SampleServer;
let host: Server;
let app: Page;

beforeAll(async () => {
  business = await startSampleServer({ port: 0 });
  host = await startAppHost({ port: 0, servers: [business.address] });
  browser = await openBrowser();
  app = await browser.newPage(phone);
  await app.goto(`http://127.0.0.1:${(host.address() as AddressInfo).port}/`);
  await signIn(app);
});
afterAll(async () => {
  await browser?.close();
  host?.close().closeAllConnections();
});

const dashboard = () => app.frameLocator('#XWFrame').frameLocator('[name=mainFrame]');
const filters = () => app.frameLocator('#popupfiltersframe');
const tap = (name: string) => app.getByRole('toolbar').getByRole('button', { name, exact: true }).tap();

const choose = (page: string, name: string) => app.locator(page).getByRole('button', { name }).first().tap();

/** The dashboard is in front and has these units. */
async function shows(title: string, units: string): Promise<void> {
  await dashboard().getByRole('heading', { name: title }).waitFor();
  await dashboard().locator('#CELL2').getByText(units, { exact: true }).waitFor();
}

test('a dashboard opens with what a link passes on, takes filters from the app, and stays on the device', async () => {
  await shows('Sales overview', '42,398');
  await dashboard().getByText('Madrid').first().tap();
  await shows('Product detail', '5,072');
  await tap('More options');
  await tap('Previous');
  await shows('Sales overview', '42,398');

  await dashboard().locator('#ifrmdim_DIM2').tap();
  await filters().getByLabel('Cocoa').check();
  await tap('Apply');
  await shows('Sales overview', '1,374');

  const isKept = app.waitForResponse(/appcache_13_7\.html/);
  await tap('Explorer');
  await choose('#explorer', 'Samples');
  await choose('#stagelist', 'Product detail');
  await shows('Product detail', '42,398');
  await isKept;
  await dashboard().getByText('‹').tap();
  await shows('Product detail', '47,977');
  await tap('Default');
  await shows('Sales overview', '42,398');
  await business.close();
  await tap('More options');
  await tap('Previous');
  await shows('Product detail', '47,977');
  await dashboard().getByText('Feb 2024').waitFor(); // the device has the data of no other month
}, 120_000);
