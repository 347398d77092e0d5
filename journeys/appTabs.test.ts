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
  await business?.close();
  host?.close().closeAllConnections();
});

const dashboard = () => app.frameLocator('#XWFrame').frameLocator('[name=mainFrame]');
const shows = (title: string) => dashboard().getByRole('heading', { name: title }).first().waitFor();
const tap = (name: string) => app.getByRole('toolbar').getByRole('button', { name, exact: true }).tap();
const choose = (page: string, name: string) => app.locator(page).getByRole('button', { name }).first().tap();

test('the tab bar leads through the dashboards', async () => {
  await shows('Sales overview');
  await tap('Explorer');
  await choose('#explorer', 'Samples');
  await choose('#stagelist', 'Product detail');
  await shows('Product detail');
  await tap('Explorer'); // while the server still gets the last one ready
  await choose('#explorer', 'Samples');
  await choose('#stagelist', 'Profit');
  await shows('Profit');

  await tap('More options');
  await tap('Previous');
  await shows('Product detail');
  const renewed = app.waitForRequest(/JOVREL_STAGE_13\.php/);
  await tap('Refresh');
  await renewed;
  await tap('Default');
  await shows('Sales overview');
}, 120_000);
