/*
 * Runs the dashboards and the phone app in a real Firefox, driven by Puppeteer: figures and
 * filters, Back after signing out, and the state in which a dashboard comes again. One sample
 * server, one app host and one browser start before the tests and are shared by them. Each test
 * opens a page of its own with openPage and expects its list of errors to stay empty. Where no
 * Firefox is found, nothing starts and the tests are skipped.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import type { Server } from 'node:http';
import { resolve } from 'node:path';
import puppeteer, { type Browser, type Frame, type Page } from 'puppeteer-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startAppHost } from '../sample/appHost';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { findFirefox } from '../tools/firefox.mjs';
import { originOf, stop } from './browser';

const executablePath = findFirefox();
const PATIENCE = 90_000;

let server: SampleServer;
let appHost: Server;
let firefox: Browser;
/** Ubuntu's Firefox has a /tmp of its own, so its profile can't lie there. */
let userDataDir: string;

beforeAll(async () => {
  if (!executablePath) return;
  server = await startSampleServer({ port: 0 });
  // The app host is given the server's address, so the server has to run first. Port 0 lets the
  // system pick a free one.
  appHost = await startAppHost({ port: 0, servers: [server.address] });
  userDataDir = await mkdtemp(resolve('dist/firefox-'));
  firefox = await puppeteer.launch({
    browser: 'firefox',
    executablePath,
    userDataDir,
    timeout: PATIENCE,
    extraPrefsFirefox: { 'docshell.shistory.bfcache.allow_unload_listeners': true }, // Back shows pages as phones do
  });
});
afterAll(async () => {
  // Firefox goes before its profile is removed, since it uses that folder while it runs. The
  // checks allow for a start that was skipped or broke off halfway.
  await firefox?.close();
  if (appHost) stop(appHost);
  await server?.close();
  if (userDataDir) await rm(userDataDir, { recursive: true, force: true });
});

async function openPage(address: string, width: number, height: number): Promise<[page: Page, errors: string[]]> {
  const page = await firefox.newPage();
  page.setDefaultTimeout(PATIENCE);
  await page.setViewport({ width, height });
  const errors: string[] = [];
  // Listening begins before the address is opened, so errors during loading count as well.
  page.on('pageerror', (error) => {
    const isReplacedFrame = String(error).includes('A ServiceWorker intercepted'); // before its page had come
    if (!isReplacedFrame) errors.push(String(error));
  });
  await page.goto(address);
  return [page, errors];
}

/** The first dashboard, once it shows this figure. */
async function dashboardWith(page: Page, figure: string): Promise<Frame> {
  // The frame is looked up anew at each attempt, because a navigation may replace it. The main
  // frame is among those searched, so a dashboard opened on its own is found too.
  const dashboard = () =>
    page.frames().find((frame) => /(?:JOVREL_STAGE_12|appcache_12_7)\.(?:php|html)$/.test(frame.url()));
  // A frame that goes away while it is read makes the call fail; that counts as empty text, and
  // the poll tries again.
  const cells = () => dashboard()?.$$eval('[id^=CELL]', (all) => all.map(({ textContent }) => textContent).join());
  await expect.poll(() => cells()?.catch(() => '')).toContain(figure);
  return dashboard() as Frame;
}

test.skipIf(!executablePath)('in Firefox the front page shows its figures, and those of a filter', async () => {
  const [page, errors] = await openPage(server.address, 1280, 800);
  const dashboard = await dashboardWith(page, '246,549');
  // The button of the filter lies in a frame of its own, but the list it opens belongs to the
  // dashboard.
  const region = await (await dashboard.waitForSelector('#DIM1'))?.contentFrame();
  await region?.locator('#mybutton').click();
  await dashboard.locator('#DataDiv1 ::-p-text(Madrid)').click();
  await dashboard.locator('#DIMOk1').click();
  await dashboardWith(page, '30,392');
  expect(errors).toEqual([]);
});

test.skipIf(!executablePath).each(['/', '/projects/demo/JOVREL_STAGE_12.php'])(
  'in Firefox, after signing out, Back asks the server anew instead of showing the figures (%s)',
  async (path) => {
    const [page, errors] = await openPage(server.address + path, 1280, 800);
    const dashboard = await dashboardWith(page, '246,549');
    // A mark on the window: a page that the browser had merely kept would still bear it after
    // Back, one that was loaded anew does not.
    await page.evaluate('isLeft = true');
    // While the page changes, evaluating may fail, which counts as not there yet.
    const goTo = async (state: string) => expect.poll(() => page.evaluate(state).catch(() => false)).toBe(true);
    await dashboard.evaluate('MainMenu(18)');
    await goTo(`location.pathname === '/logout.php'`);
    await page.evaluate('history.back()');
    await goTo(`location.pathname !== '/logout.php' && !('isLeft' in window)`);
    expect(errors).toEqual([]);
  },
);

test.skipIf(!executablePath).each(['/projects/demo/JOVREL_STAGE_60.php', '/'])(
  'in Firefox a dashboard comes again as people left it: loaded anew, by Back and by Forward (%s)',
  async (path) => {
    const [page, errors] = await openPage(server.address + path, 1280, 800);
    // From the front page the dashboard lies in mainFrame; opened by its own address it is the
    // page itself.
    const stage = `(document.getElementById('mainFrame')?.contentWindow ?? window)`;
    const textOf = (selector: string) => page.evaluate(`${stage}.document.querySelector('${selector}')?.textContent`);
    // Compares the first figure and the marked row of the table; undefined stands for no row being
    // marked.
    const shows = (...expected: (string | undefined)[]) =>
      expect
        .poll(() => Promise.all(['#CELL1', '#BTTD1 tr[aria-current] td'].map(textOf)).catch(() => []))
        .toEqual(expected);
    // Parts of a drawing are left out, as they have no click method. Of nested elements with the
    // same text the last one is the innermost, since children follow their parents in the
    // document.
    const press = (name: string) =>
      page.evaluate(
        `[...${stage}.document.querySelectorAll(':not(svg *)')].findLast((each) => each.textContent === '${name}').click()`,
      );
    if (path === '/') {
      await shows('246,549 €', undefined);
      await page.evaluate(`Stage('JOVREL_STAGE_60.php')`);
    }
    await shows('246,549', undefined);
    await press('Asturias');
    await shows('6,983', 'Asturias');
    await press('‹');
    await shows('5,764', 'Asturias');
    // Without the mark, the old page could satisfy the next check before the new one has come.
    await page.evaluate('isLeft = true; location.reload()');
    await expect.poll(() => page.evaluate(`'isLeft' in window`).catch(() => true)).toBe(false);
    await shows('5,764', 'Asturias');
    await press('One choice at a time');
    await shows('296,030', undefined);
    // The figures tell the two states apart: 5,764 with Asturias marked before the last press,
    // 296,030 with nothing marked after it.
    await page.evaluate('history.back()');
    await shows('5,764', 'Asturias');
    await page.evaluate('history.forward()');
    await shows('296,030', undefined);
    expect(errors).toEqual([]);
  },
);

test.skipIf(!executablePath)('in Firefox data that come in several pieces are whole', async () => {
  const [page, errors] = await openPage(`${server.address}/projects/demo/JOVREL_STAGE_69.php`, 1280, 800);
  // If the word doesn't appear within the patience set in openPage, this throws and the test
  // fails.
  await page.waitForFunction(() => document.querySelector('#MAP2')?.textContent?.includes('Restaurants'));
  expect(errors).toEqual([]);
});

test.skipIf(!executablePath)('in Firefox the phone app starts', async () => {
  const [app, errors] = await openPage(originOf(appHost), 390, 844);
  await app.locator('#inputUserName').fill('demo@example.com');
  await app.locator('#inputPassword').fill('demo');
  await app.locator('#btnLogin').click();
  // The pattern for the dashboard also accepts appcache_12_7.html, so the app's pages are searched
  // like the server's.
  await dashboardWith(app, '246,549');
  expect(errors).toEqual([]);
});
