import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { nodeRow } from '../node/nodeRow';
import { nodeNamed, testTree } from '../testTree';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 5, 1) });
  Object.assign(page, { EASPeriodFuture: 1, EASPeriodHistory: 5, aTCubes: { 12: 0 } });
  page.aPeriodKeys = { 12: [4, 5] };
  page.aPeriodDescs = { 12: ['Monthly', 'Yearly'] };
  page.aPeriodFormats = { 12: ['mmm yyyy', 'yyyy'] };
});
afterEach(() => vi.useRealTimers());

/** What stands below a node of cube 12 with this key: names, or values. */
function below(key: string, what: 'name' | 'dragValue' = 'name'): (string | null)[] {
  const tree = testTree([nodeRow({ name: 'Branch', key })]);
  const branch = nodeNamed(tree, 'Branch');
  tree.updateTree(branch.id);
  return branch.nodes.map((node) => node[what]);
}

type Info = NonNullable<(typeof page.aPeriodInfo)[number]>;
const MOVING = ['Current', 'Current relative', 'Range'];

test.each<[what: string, key: string, info: Info, expected: string[]]>([
  ['years that open', 'PER12_4', [4, 1, 0, ''], [...MOVING, '2026', '2025', '2024', '2023', '2022', '2021', '2020']],
  ['every fourth year', 'PER12_9', [5, 4, 0, '2016-01-01'], [...MOVING, '2024', '2020', '2016']],
  ['every second year', 'PER12_9', [5, 2, 0, '2024-01-01'], [...MOVING, '2026', '2024', '2022', '2020']],
  [
    'quarters from February',
    'PER12_9_Y2023',
    [4, 3, 0, '2024-02-15'],
    ['November 2023', 'August 2023', 'May 2023', 'February 2023'],
  ],
  [
    'quarters of the first year',
    'PER12_9_Y2024',
    [4, 3, 0, '2024-05-01'],
    ['November 2024', 'August 2024', 'May 2024'],
  ],
  ['fortnights', 'PER12_3_Y2025_M2', [3, 1, 0, ''], ['16/Feb/2025', '01/Feb/2025']],
  ['weeks of a month', 'PER12_8_Y2025_M2', [8, 1, 0, ''], ['22/Feb/2025', '15/Feb/2025', '08/Feb/2025', '01/Feb/2025']],
  ['every tenth day', 'PER12_9_Y2024_M3', [1, 10, 0, '2024-03-05'], ['25/Mar/2024', '15/Mar/2024', '05/Mar/2024']],
])('the calendar has %s', (_what, key, info, expected) => {
  page.aPeriodInfo = { [key.split('_')[1] ?? '']: info };
  expect(below(key)).toEqual(expected);
});

test('dates carry their period; hours their time', () => {
  page.aPeriodInfo = { 4: [4, 1, 0, ''], 0: [0, 1, 0, ''] };
  expect(below('PED12_4_Y2025', 'dragValue')[9]).toBe('PED,_XWSep_4_XWSep_2025-03-01');
  const hours = below('PER12_0_Y2025_M3_D7', 'dragValue');
  expect([hours.length, hours[0], hours[23]]).toEqual([
    24,
    'PER,_XWSep_0_XWSep_2025-03-07 23:00:00',
    'PER,_XWSep_0_XWSep_2025-03-07 00:00:00',
  ]);
});

test.each([
  [2024, 52, ['3', '2024-01-14'], ['2', '2024-01-01']], // begins on a Monday
  [2023, 53, ['2', '2023-01-08'], ['1', '2023-01-01']], // on a Sunday, and ends on one
])('the weeks of %i begin with New Year', (year, count, second, first) => {
  page.aPeriodInfo = { 2: [2, 1, 0, ''] };
  const names = below(`PER12_2_W${year}`);
  const dates = below(`PER12_2_W${year}`, 'dragValue').map((value) => value?.split('_XWSep_')[2]);
  const weeks = names.map((name, index) => [name, dates[index]]);
  expect(weeks.slice(-2)).toEqual([second, first]);
  expect(names[0]).toBe(String(count + (year === 2024 ? 1 : 0)));
});

test('the server lists the dates of other periods; what is missing is looked for again', () => {
  page.aPeriodInfo = { 20: [4, 1, 1, ''] };
  page.aDateInfo = { 20: { Y: [2024], 2024: { M: ['Spring <A>'], I: [77] } } };
  expect(below('PER12_20')).toEqual(['Current', 'Range', '2024']);
  expect(below('PER12_20_Y2024')).toEqual(['Spring &lt;A&gt;']);
  expect(below('PER12_20_Y2024', 'dragValue')).toEqual(['PER,_XWSep_20_XWSep_77']);
  expect(below('PER12_20_Y2023')).toEqual([]);
});

test('formats of dates may hold what looks like markup', () => {
  page.aPeriodInfo = { 2: [2, 1, 0, ''], 4: [4, 1, 0, ''] };
  page.aPeriodKeys = { 12: [2, 4] };
  page.aPeriodFormats = { 12: ['"<b>"ww', 'mmm "<i>"\'yy'] };
  expect(below('PER12_2_W2024').at(-1)).toBe('&lt;b&gt;2');
  expect(below('PED12_4_Y2025')[0]).toBe("Dec &lt;i&gt;'25");
  const tree = testTree([nodeRow({ name: 'Sales', key: 'CUB_12' })]);
  tree.fill_cube_DateData('CUB_12', '2024010100|2024013123');
  expect(nodeNamed(tree, 'Sales').nodes[0]?.name).toBe("From Jan &lt;i&gt;'24 to Jan &lt;i&gt;'24");
});

test('only databases of others offer all periods at once', () => {
  expect(below('PER12')).toEqual(['Monthly', 'Yearly']);
  page.aTCubes = {};
  expect(below('PER12')).toEqual(['Monthly', 'Yearly', 'All Periods']);
  expect(below('PER12_-99', 'dragValue')).toEqual(['PER,-99']);
  expect(below('PED12')).toEqual(['Monthly', 'Yearly']);
});
