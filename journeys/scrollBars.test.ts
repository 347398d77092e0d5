/*
 * Measures the layout of tables in a real browser: where the scroll bar of the rows stands, which
 * box scrolls sideways, and whether a last column is cut off. `hiddenParts` gives the hidden
 * pixels of each painted table, and the last two tests expect none. What follows a scroll or a
 * resize is polled, so a layout that settles a moment later still passes.
 */
import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { dashboards } from '../sample/dashboards/dashboardList';
import { type Journey, startJourney } from './browser';

let journey: Journey;
afterEach(() => journey.close());

const addressOf = (key: number) => `/projects/demo/JOVREL_STAGE_${key}.php`;

test.each([
  ['narrower than its box', 15, 1280],
  ['wider than its box', 16, 900],
])('the scroll bar of the rows is seen beside a table %s, and covers nothing of it', async (_, key, width) => {
  journey = await startJourney(addressOf(key), { viewport: { width, height: 800 } });
  const { page } = journey;
  await page.locator('#TableTD1').waitFor();
  // The script names elements by their ids, which browsers offer as globals. The bar is as wide as
  // the gap between `rowsEnd` and `barEnd`, and must end that far right of the table, or at the
  // edge of the box if that comes first. With a bar of 15 and a box ending at 600, a table ending
  // at 400 needs the bar to end at 415, and one ending at 800 needs 600.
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
  // The table must not be squeezed below the sum of its column widths. A column without a width
  // gives NaN, which fails the comparison.
  const widths = await page
    .locator('#TableTD1 col')
    .evaluateAll((cols) => cols.map((col) => parseFloat(col.getAttribute('width') ?? '')));
  const columns = widths.reduce((sum, width) => sum + width, 0);
  expect(await page.evaluate<number>('TableTD1.offsetWidth')).toBeGreaterThanOrEqual(columns);
});

test('the focus brings columns into view that the scroll bar below the table leads back from', async () => {
  journey = await startJourney(addressOf(16), { viewport: { width: 900, height: 800 } });
  const { page } = journey;
  await page.locator('#TableTD1').waitFor();
  await page.waitForFunction('parseFloat(DivScrollHTD1.style.borderRightWidth) > 0'); // the last ones are out of sight
  await page
    .locator('#TableTD1 th')
    .last()
    .evaluate((cell) => cell.scrollIntoView()); // as the focus does
  // The outer box, which has the bar below the table, must have moved, and the inner one must not.
  await expect.poll(() => page.evaluate('DTD1.scrollLeft > 0 && DivScrollHTD1.scrollLeft === 0')).toBe(true);
});

/** The tables that have been painted, each with how much of it is hidden at its right, in pixels. */
function hiddenParts(page: Page): Promise<Record<string, number>> {
  return page.evaluate(() => {
    const tables = [...document.querySelectorAll<HTMLElement>('[id^=DTD] > [id^=DivScrollH] > table')];
    const parts = tables.flatMap((table) => {
      // Either box can cut the table off, so the nearer right edge counts. A table ending at 812
      // in boxes ending at 800 and 790 has 22 pixels hidden.
      const boxes = [table.parentElement, table.parentElement?.parentElement].filter(
        (box) => box instanceof HTMLElement,
      );
      // `clientLeft` and `clientWidth` leave out the right border and the scroll bar, so a column
      // beneath the bar counts as hidden.
      const ends = boxes.map((box) => box.getBoundingClientRect().left + box.clientLeft + box.clientWidth);
      const hidden = table.getBoundingClientRect().right - Math.min(...ends);
      return table.offsetWidth > 0 ? [[table.id, Math.max(0, Math.round(hidden))]] : [];
    });
    return Object.fromEntries(parts);
  });
}

test('every dashboard shows the last column of its tables whole', async () => {
  journey = await startJourney('/blank', { viewport: { width: 1440, height: 900 } });
  const { page, server } = journey;
  const cut: Record<string, Record<string, number>> = {};
  // One iterator is shared by the four tabs: each takes the next dashboard when it is done with
  // its last, and none is opened twice.
  const waiting = dashboards().values();
  // A report may come before the page lists it as awaited; it has none of these tables.
  const isPainted = 'Object.entries(aComponentList).every(([id, isPainted]) => isPainted || id.startsWith("ENL"))';
  const openSome = async () => {
    const tab = await page.context().newPage();
    for (const { key, name } of waiting) {
      await tab.goto(server.address + addressOf(key));
      await tab.waitForFunction(isPainted);
      const parts = await hiddenParts(tab);
      if (Object.values(parts).some((hidden) => hidden > 0)) cut[name] = parts;
    }
  };
  await Promise.all(Array.from({ length: 4 }, openSome)); // one after the other would take minutes
  expect(cut).toEqual({});
});

test('tables follow their places when the window gets narrower and wider', async () => {
  journey = await startJourney(addressOf(12), { viewport: { width: 1200, height: 900 } });
  const { page } = journey;
  // All three names must be there, so a table that is not painted fails the check too.
  const whole = { TableTD1: 0, TableTD2: 0, TableTD3: 0 };
  await expect.poll(() => hiddenParts(page)).toEqual(whole);
  // 1300 comes twice, once reached from a narrower window and once from a wider one.
  for (const width of [1300, 1600, 1300]) {
    await page.setViewportSize({ width, height: 900 });
    await expect.poll(() => hiddenParts(page)).toEqual(whole);
  }
});
