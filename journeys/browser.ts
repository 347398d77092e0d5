import { mkdir } from 'node:fs/promises';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import {
  type Browser,
  type BrowserContextOptions,
  chromium,
  devices,
  type FrameLocator,
  type Locator,
  type Page,
} from 'playwright';
import { afterAll, expect } from 'vitest';
import { startAppHost } from '../sample/appHost';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { findChromium } from '../tools/chromium.mjs';

/** A running sample server and a browser that looks at it. */
export interface Journey {
  server: SampleServer;
  browser: Browser;
  page: Page;
  /** Every script error so far, of the page and of all its frames. */
  errors: string[];
  /** Writes what the page shows to `dist/screenshots/<name>.png`. */
  screenshot(name: string): Promise<void>;
  close(): Promise<void>;
}

export const desktop: BrowserContextOptions = { viewport: { width: 1280, height: 800 } };
export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  isMobile: true,
  hasTouch: true,
  userAgent: devices['Pixel 7'].userAgent, // servers give phones layouts of their own
};

/** A busy machine is no fault: this only ends a journey that will never get what it waits for. In milliseconds. */
const PATIENCE = 90_000;

/** An empty page, in a profile of its own. */
export async function openPage(browser: Browser, screen: BrowserContextOptions): Promise<Page> {
  const profile = await browser.newContext(screen);
  profile.setDefaultTimeout(PATIENCE); // also of the windows that its pages open
  return profile.newPage();
}

/** Starts server and browser, and opens the page at this address of the server, which may leave out what it can. */
export async function startJourney(path = '/', screen = desktop, isBrief = false): Promise<Journey> {
  const [server, browser] = await Promise.all([startSampleServer({ port: 0, isBrief }), openBrowser()]);
  const page = await openPage(browser, screen);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(server.address + path);
  return {
    server,
    browser,
    page,
    errors,
    screenshot: (name) => takeScreenshot(page, name),
    async close() {
      await page.unrouteAll({ behavior: 'ignoreErrors' }); // nobody waits any more for what is still on its way
      await page.context().close();
      await server.close();
    },
  };
}

let opened: Promise<Browser> | undefined;
afterAll(async () => (await opened)?.close());

/**
 * The same one for all journeys of a file; each has a profile of its own in it. Its scroll bars take room, as they do
 * for most people.
 */
function openBrowser(): Promise<Browser> {
  opened ??= chromium.launch({ executablePath: findChromium(), ignoreDefaultArgs: ['--hide-scrollbars'] });
  return opened;
}

/** The phone app on a new phone. */
export interface AppJourney {
  app: Page;
  /** The dashboard that shows. */
  dashboard(): FrameLocator;
  /** Taps one of the app's tabs. */
  tap(tab: string): Promise<void>;
  screenshot(name: string): Promise<void>;
  /** From then on the phone has no network at all. */
  cutOff(): void;
  close(): Promise<void>;
}

/** Opens the app at its login page. `server`: the origin of the hosted service, the only one that the app may reach. */
export async function startApp(server: string, screen = phone): Promise<AppJourney> {
  const [host, browser] = await Promise.all([startAppHost({ port: 0, servers: [server] }), openBrowser()]);
  const app = await openPage(browser, screen);
  await app.goto(originOf(host));
  return {
    app,
    dashboard: () => app.frameLocator('#XWFrame').frameLocator('[name=mainFrame]'),
    tap: (tab) => app.getByRole('toolbar').getByRole('button', { name: tab, exact: true }).tap(),
    screenshot: (name) => takeScreenshot(app, name),
    cutOff: () => stop(host),
    async close() {
      await app.context().close();
      stop(host);
    },
  };
}

export function originOf(server: Server): string {
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}

/** Ends a server at once, whoever still waits for an answer. */
export function stop(server: Server): void {
  server.close().closeAllConnections();
}

async function takeScreenshot(page: Page, name: string): Promise<void> {
  await mkdir('dist/screenshots', { recursive: true });
  await page.screenshot({ path: `dist/screenshots/${name}.png` });
}

/** The dialog window that this opens, once it shows what it was given. */
export async function dialogFrom(page: Page, open: () => Promise<unknown>): Promise<Page> {
  const [dialog] = await Promise.all([page.waitForEvent('popup'), open()]);
  await dialog.waitForLoadState();
  return dialog;
}

/** Presses what closes this window, which may be gone before the click has ended. */
export async function closeBy(dialog: Page, button: Locator): Promise<void> {
  const closed = dialog.waitForEvent('close');
  await Promise.allSettled([button.click()]);
  await closed;
}

export async function acceptDialog(dialog: Page): Promise<void> {
  await closeBy(dialog, dialog.locator('#okButton'));
}

/** What a person does on the app's login page. */
export async function signIn(app: Page, user = 'demo@example.com', password = 'demo'): Promise<void> {
  await app.locator('#inputUserName').fill(user);
  await app.locator('#inputPassword').fill(password);
  await app.getByRole('button', { name: 'Login' }).click();
}

/** The phone has this page of a dashboard, which the server is about to send, with its data. */
export async function keptOnPhone(app: Page, page: RegExp): Promise<void> {
  const answer = await app.waitForResponse(page);
  const [, name = ''] = answer.url().split('/projects/');
  const isThere = (address: string) => fetch(address).then(({ ok }) => ok);
  const address = `/device/Android/data/app/files/xylarWebG9/projects/${name}`;
  await expect.poll(() => app.evaluate(isThere, address)).toBe(true);
}

/** The window of the analysis that this opens, and what the server was asked for: the clicked value. */
export async function analysisFrom(page: Page, open: () => Promise<unknown>): Promise<[analysis: Page, asked: string]> {
  const [analysis, request] = await Promise.all([
    page.waitForEvent('popup'),
    page.context().waitForEvent('request', (sent) => sent.url().endsWith('/easmain2.php')),
    open(),
  ]);
  await analysis.waitForURL('**/easmain2.php');
  return [analysis, new URLSearchParams(request.postData() ?? '').get('EASMD') ?? ''];
}

/** Leads past the rows of an analysis' toolbar, however many it has, to the person's own buttons. */
export async function showOwnButtons(analysis: Page): Promise<void> {
  const arrow = analysis.frameLocator('#frametoolbar').locator('#imgDown');
  const bar = analysis.locator('#frametoolbar');
  await expect
    .poll(async () => {
      await arrow.dispatchEvent('click'); // while a row still moves, nothing happens
      return bar.evaluate(({ clientHeight }) => clientHeight);
    })
    .toBe(0);
}
