/*
 * Each test opens one address on two servers, a usual one and a brief one, and does the same in
 * both pages. `inBoth` acts on the pair, and `expectSame` waits until both read alike and
 * differently from the step before. What it returns is handed to the next call as `before`;
 * without that, two pages that have not reacted yet would pass as equal.
 */
import type { Page } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { memberTerm, product } from '../sample/business/cube';
import { inputOf } from '../sample/dashboards/view';
import { desktop, type Journey, startJourney } from './browser';

/** The same page of the usual server, and of one that leaves out what it can. */
let journeys: Journey[] = [];
afterEach(() => Promise.all(journeys.map((journey) => journey.close())));

async function open(path: string): Promise<void> {
  // The usual server comes first, which `expectSame` relies on when it returns that page's texts.
  journeys = await Promise.all([false, true].map((isBrief) => startJourney(path, desktop, isBrief)));
}

/** Both pages come to show the same, and something else than before. */
async function expectSame(read: (page: Page) => Promise<string[]>, before: readonly string[] = []): Promise<string[]> {
  // Kept outside the poll, so that callers get the very reading that passed and not a later one.
  let usual: string[] = [];
  const differences = async () => {
    const [one = [], other = []] = await Promise.all(journeys.map(({ page }) => read(page)));
    usual = one;
    // An empty reading means that values are still on their way. The text returned here never
    // equals the empty list that the poll wants, so the poll goes on.
    if (one.length === 0 || one.join() === before.join()) return 'nothing new';
    // Looks both ways for texts that the other page lacks: [a, b] and [b, c] give [a, c]. Order
    // and repetition do not count, and a failure names the texts that differ.
    return [...one.filter((text) => !other.includes(text)), ...other.filter((text) => !one.includes(text))];
  };
  await expect.poll(differences, { timeout: 30_000 }).toEqual([]);
  expect(journeys.flatMap(({ errors }) => errors)).toEqual([]);
  return usual;
}

const inBoth = (act: (page: Page) => Promise<unknown>) => Promise.all(journeys.map(({ page }) => act(page)));

/** All texts and charts of a dashboard; none while values are on their way. */
const figures = (page: Page): Promise<string[]> =>
  page.evaluate(`(() => {
    if (document.querySelector('[aria-busy=true]') || !Object.values(aComponentList).every(Boolean)) return [];
    const charts = Object.entries(aChartsHC).flatMap(([id, chart]) =>
      (chart?.series ?? []).map(({ points }) => id + ': ' + points.map(({ y }) => y).join()));
    return [...document.body.innerText.split('\\n').map((line) => line.trim()), ...charts];
  })()`);

test.each([
  ['values, tables and their charts', 12],
  ['months that the page holds', 14],
  ['trends', 66],
  ['bars and banners', 67],
  ['gauges', 68],
  ['maps', 76],
])('a server that says less of tables makes no difference to %s', async (_, key) => {
  await open(`/projects/demo/JOVREL_STAGE_${key}.php`);
  const first = await expectSame(figures);
  await inBoth((page) => page.locator('#DFI_1_LB').click());
  const month = await expectSame(figures, first);
  const field = inputOf(product);
  const cocoa = memberTerm(product, 18);
  await inBoth((page) => page.evaluate(`UpdStageSync('${field}', '${field}', '${cocoa}')`));
  // Compared with `month` and not with `first`, as the filter comes on top of the earlier month.
  await expectSame(figures, month);
});

test.each([
  ['the server fills', 21],
  ['the page fills', 24],
])('nor to an analysis that %s', async (_, key) => {
  await open(`/openfav.php?key=${key}`);
  // Heads and body rows are read together, so a new column counts as a change just as a new order
  // does.
  const rows = (page: Page) => page.frameLocator('#framebody').locator('#H0 tr, #BT0 tr').allInnerTexts();
  const choose = async (page: Page, ...path: string[]) => {
    const analysis = page.frameLocator('#framebody');
    await analysis.locator('#H0').getByText('Amount', { exact: true }).first().click();
    // Each name is looked for in the menus visible at that moment, so the path has to be given
    // from the outermost entry inwards.
    for (const name of path)
      await analysis.locator('.menuBody:visible').getByText(name, { exact: true }).first().click();
  };
  const first = await expectSame(rows);
  await inBoth((page) => choose(page, 'Order', 'Descendent'));
  const sorted = await expectSame(rows, first);
  await inBoth((page) => choose(page, 'Duplicate As', 'Percentage'));
  await expectSame(rows, sorted);
});
