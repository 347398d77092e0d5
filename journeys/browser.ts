import { mkdir } from 'node:fs/promises';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright';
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
export const phone: BrowserContextOptions = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true };

/** Starts server and browser, and opens the page at this address of the server. */
export async function startJourney(path = '/', screen = desktop): Promise<Journey> {
  const [server, browser] = await Promise.all([startSampleServer({ port: 0 }), openBrowser()]);
  const page = await browser.newPage(screen);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(server.address + path);
  return {
    server,
    browser,
    page,
    errors,
    async screenshot(name) {
      await mkdir('dist/screenshots', { recursive: true });
      await page.screenshot({ path: `dist/screenshots/${name}.png` });
    },
    async close() {
      await browser.close();
      await server.close();
    },
  };
}

/** The browser alone, for journeys with a server of their own. */
export function openBrowser(): Promise<Browser> {
  return chromium.launch({ executablePath: findChromium() });
}

/** What a person does on the app's login page. */
export async function signIn(app: Page, user = 'demo@example.com', password = 'demo'): Promise<void> {
  await app.locator('#inputUserName').fill(user);
  await app.locator('#inputPassword').fill(password);
  await app.getByRole('button', { name: 'Login' }).click();
}
