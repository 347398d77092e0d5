import { afterAll, beforeAll, expect, test } from 'vitest';
import { region } from '../sample/business/cube';
import { type SalesRow, salesRows } from '../sample/business/sales';
import { dashboards } from '../sample/dashboards/dashboardList';
import { type Journey, startJourney } from './browser';

let journey: Journey;
beforeAll(async () => {
  journey = await startJourney('/projects/demo/JOVREL_STAGE_12.php');
});
afterAll(() => journey.close());

const MARCH_2024 = 26;

/** What a component that shows these dimensions with amount and units reads from the hidden frame. */
function rowsFor(dimensions: string, filter: string): Promise<unknown> {
  return journey.page.evaluate(`(() => {
    const data = frames.frameAppCacheTest;
    const [, , , groupedBy, , , values, names, , dates] = data.getColsInfoGJD('${dimensions}', ',12,11,', [], 3);
    const { Rows } = data.getsubData(data.oResult, groupedBy.join(), values.join(), '${filter}', names, dates);
    return Rows.map(({ Data }) => Data.map((cell) => (cell.Type === 1 ? cell.Description : cell.Value)));
  })()`);
}

function sumsOf(counts: (members: SalesRow['members']) => boolean): [amount: number, units: number] {
  const rows = salesRows.filter(({ month, members }) => month === MARCH_2024 && counts(members));
  return [rows.reduce((sum, { amount }) => sum + amount, 0), rows.reduce((sum, { units }) => sum + units, 0)];
}

test('a dashboard asks for data once, and has the right sums for whatever it shows then', async () => {
  await journey.page.evaluate(`new Promise((loaded) => {
    const frame = document.createElement('iframe');
    frame.id = frame.name = 'frameAppCacheTest';
    document.body.append(frame);
    window.onLoadedGJDGroupCell = (id) => id === 'Test' && loaded();
    submitGJD('Test', 3, '1,2', '11,12', '4,2024-03-01,2024-03-01', '');
  })`);
  expect(await rowsFor('', '')).toEqual([sumsOf(() => true)]);

  const byName = region.members.toSorted((one, other) => (one.name < other.name ? -1 : 1));
  const teaAndCocoa = '[Product].[ProductKey].[1] OR [Product].[ProductKey].[18]';
  expect(await rowsFor('1', teaAndCocoa)).toEqual(
    byName.map(({ key, name }) => [name, ...sumsOf(([where, what]) => where === key && [1, 18].includes(what))]),
  );
});

test('the phone app gets the answers to what a dashboard asks when it opens', async () => {
  const { page, server } = journey;
  let asked: string[][] = [];
  page.on('request', (request) => {
    const form = new URLSearchParams(request.postData() ?? '');
    const [, , , ...dates] = form.get('pPeriod')?.split(',') ?? [];
    if (form.has('pCompId')) asked.push([form.get('pDims') ?? '', ...dates]);
  });
  for (const { key, questions } of dashboards()) {
    if (!questions) continue;
    asked = [];
    await page.goto(`${server.address}/projects/demo/JOVREL_STAGE_${key}.php`);
    const answered = questions.map(({ dimensions, months }) => [
      dimensions.map((dimension) => dimension.key).join(),
      ...(months.length > 1 ? months.map(monthFromMarch) : []),
    ]);
    await expect.poll(() => asked, { message: `dashboard ${key}` }).toEqual(answered);
  }
});

function monthFromMarch(months: number): string {
  return new Date(Date.UTC(2024, 2 + months)).toISOString().slice(0, 10);
}
