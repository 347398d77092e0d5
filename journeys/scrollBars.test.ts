import { type Browser, chromium } from 'playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { findChromium } from '../tools/chromium.mjs';
import { desktop, openPage } from './browser';

let server: SampleServer;
let browser: Browser;

/** Browsers in tests have no scroll bars unless they are told to. */
beforeAll(async () => {
  server = await startSampleServer({ port: 0 });
  browser = await chromium.launch({ executablePath: findChromium(), ignoreDefaultArgs: ['--hide-scrollbars'] });
});
afterAll(async () => {
  await browser.close();
  await server.close();
});

test.each([
  ['narrower than its box', 15, desktop],
  ['wider than its box', 16, { viewport: { width: 900, height: 800 } }],
])('the scroll bar of the rows is seen beside a table %s, and covers nothing of it', async (_, key, screen) => {
  const page = await openPage(browser, screen);
  await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_${key}.php`);
  await page.locator('#TableTD1').waitFor();
  const isBesideTable = () =>
    page.evaluate(`(() => {
      const end = DTD1.getBoundingClientRect().left + DTD1.clientWidth;
      const { left, right } = DivScrollHTD1.getBoundingClientRect();
      const barEnd = right - parseFloat(getComputedStyle(DivScrollHTD1).borderRightWidth);
      const rowsEnd = left + DivScrollHTD1.clientWidth;
      return rowsEnd < barEnd && barEnd === Math.min(end, TableTD1.getBoundingClientRect().right + barEnd - rowsEnd);
    })()`);
  await expect.poll(isBesideTable).toBe(true);
  await page.evaluate('DTD1.scrollBy(300, 0)');
  await expect.poll(isBesideTable).toBe(true);
});
