import { expect, test } from 'vitest';
import { page } from '../../../page';
import { AddDCtoRow } from '../dataPage/building';
import { fillDataPage, resultOf, type TestCell } from '../dataPage/testPage';
import { type JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { getsubData } from './getsubData';

const NAMES = ['[Region].[Key]', '[Product].[Key]'];
const SALES: TestCell[][] = [
  ['1 North', '10 Tea', 120, 12],
  ['1 North', '20 Coffee', 200, 25],
  ['2 East', '10 Tea', 80, 8],
  ['2 East', '20 Coffee', null, 15],
  ['3 South', '10 Tea', -5, 1],
];

/** Each row as its members' descriptions and its values; null for an empty one. */
function shown({ Rows }: JovrelResult): (string | number | null)[][] {
  return Rows.map(({ Data }) =>
    Data.map((cell) => (cell.Type === 1 ? cell.Description : cell.bNull ? null : cell.Value)),
  );
}
function ask(dimensions: string, values: string, filter = '', like = '') {
  return shown(getsubData(page.oResult, dimensions, values, filter, NAMES, [], '', like));
}

test('rows are grouped by members, in the order of their descriptions', () => {
  fillDataPage(SALES);
  expect(ask('0', '2,3')).toEqual([
    ['East', 80, 23],
    ['North', 320, 37],
    ['South', -5, 1],
  ]);
  expect(ask('1,0', '2')).toEqual([
    ['Coffee', 'East', null],
    ['Coffee', 'North', 200],
    ['Tea', 'East', 80],
    ['Tea', 'North', 120],
    ['Tea', 'South', -5],
  ]);
  expect(ask('', '3,2'), 'the grand total').toEqual([[61, 395]]);
  expect(ask('1', ''), 'members only').toEqual([['Coffee'], ['Tea']]);
  const withoutMore = getsubData(null, '1', '2', '', NAMES, null, '', null, null);
  expect(shown(withoutMore), 'pages may write null for what they leave out').toEqual(ask('1', '2'));
});

test('a member whose description changed is one row, where its first description stands', () => {
  fillDataPage(
    [
      ['1 Zebra', 1],
      ['2 Lion', 10],
      ['1 Ape', 100],
    ],
    { aDims: ['1'] },
  );
  expect(ask('0', '1')).toEqual([
    ['Ape', 101],
    ['Lion', 10],
  ]);
});

test('any number of members gives the sums of a plain count', () => {
  const random = (below: number, row: number) => Math.floor((((row * 7919) % 10007) / 10007) * below) + (row % 3);
  const rows = Array.from({ length: 3000 }, (_, row) => [
    random(900, row),
    random(700, row * 31),
    random(5, row * 17),
    row % 101,
  ]);
  const sums = new Map<string, number>();
  for (const [one, two, three, value = 0] of rows) {
    const key = [one, two, three].map((member) => `M${String(member).padStart(4, '0')}`).join();
    sums.set(key, (sums.get(key) ?? 0) + value);
  }
  const member = (key = 0) => `${key} M${String(key).padStart(4, '0')}`;
  fillDataPage(
    rows.map(([one, two, three, value = 0]) => [member(one), member(two), member(three), value]),
    { aDims: [1, 2, 3] },
  );
  const expected = [...sums.keys()].sort().map((key) => [...key.split(','), sums.get(key)]);
  expect(expected.length).toBeGreaterThan(1000);
  expect(ask('0,1,2', '3')).toEqual(expected);
});

test('each indicator is brought together in its own way', () => {
  const cases: [type: number, values: TestCell[], weights: TestCell[], result: number | null][] = [
    [0, [null, 5, 3], [], 8],
    [0, [null, null], [], null],
    [1, [10, null, 20], [1, 100, 3], 17.5],
    [1, [10, 20], [0, 0], 0],
    [1, [10, 20, 30], [1, null, 1], 20],
    [1, [10], [0], 10],
    [2, [null, 5, 3], [], 3],
    [3, [-5, null, -3], [], -3],
  ];
  for (const [type, values, weights, result] of cases) {
    const rows = values.map((value, row) => ['1 North', value, weights[row] ?? 0]);
    fillDataPage(rows, { aDims: ['1'], aIndKeys: ['11'], aIndTypes: [type] });
    expect(ask('0', '1'), `${type}: ${values}`).toEqual([['North', result]]);
  }
});

test('a component shows the rows of its filter', () => {
  fillDataPage([...SALES, ['4] West', '10 Tea', 7, 1]]);
  const region = (key: string) => `[Region].[Key].[${key}]`;
  const tea = '[Product].[Key].[10]';
  const cases: [filter: string, total: number | null][] = [
    ['', 402],
    ['XWSREMOVE', 402],
    [`${region('1')} OR ${region('3')}`, 315],
    [`[EXCEPT] ${region('1')} AND ${tea}`, 82],
    [`${region('1')}_XWSep_${tea}`, 120],
    [region('4]'), 7],
    [region('4'), null],
    [`((${region('1')} AND ${tea}) OR (${region('2')}))`, 200],
    [`[EXCEPT] ((${region('1')} AND ${tea}) OR (${region('2')})) AND ${tea}`, 2],
    ['[EXCEPT] (([Month].[Key].[1]))', 402],
    ['[Month].[Key].[1]', 402],
  ];
  for (const [filter, total] of cases) expect(ask('', '2', filter), filter).toEqual(total === null ? [] : [[total]]);
});

test('letter case counts for members only where the page says so, and never for descriptions', () => {
  fillDataPage(
    [
      ['a1 Northeast', 1],
      ['B2 Southeast', 2],
    ],
    { aDims: ['1'], bCaseInsensitive: true },
  );
  expect(ask('0', '1', '[Region].[Key].[A1]')).toEqual([['Northeast', 1]]);
  page.bCaseInsensitive = false;
  expect(ask('0', '1', '[Region].[Key].[A1]')).toEqual([]);
  expect(ask('0', '1', '', 'SOUTH%')).toEqual([['Southeast', 2]]);
  expect(ask('0', '1', '', '%thEast%')).toHaveLength(2);
});

test('formulas are worked out from the sums; one that is wrong gives 0', () => {
  const formulas: [formula: string, result: number][] = [
    ['{11}-{12}', 13],
    ['{11}/{99}', 0],
    ['{12}/0', 0],
    ['{12} < 0', -1],
    ['{11} +', 0],
  ];
  for (const [formula, result] of formulas) {
    fillDataPage(
      [
        ['1 North', 4, -1, 0],
        ['1 North', 6, -2, 0],
      ],
      { aDims: ['1'], aIndKeys: [11, 12, 13], aIndFormulas: ['', '', formula] },
    );
    expect(ask('0', '3,1')[0]?.slice(0, 3), formula).toEqual(['North', result, 10]);
  }
});

test('alarms go off for the sums of a group, and the first one gives the look', () => {
  const red = ['', '', 'FF0000', 'FFEEEE', '', '', true, false, false, 'red.png'];
  Object.assign(parent, { getDimFName: () => null, aProperties: { 7: red } });
  fillDataPage(
    [
      ['1 North', { value: 60, targets: [50] }],
      ['1 North', { value: 40.000000005, targets: [70] }],
      ['2 South', { value: 10, targets: [null] }],
    ],
    {
      aDims: ['1'],
      aIndKeys: ['11'],
      aIndAlarms: [
        [
          [5, '>', '100', '', '', true, 0],
          [7, '<', '', '', '', false, 0],
          [8, '=', '100', '', '', true, 0],
          [9, '<=', '10', '', '', true, 0],
        ],
      ],
    },
  );
  const [north, south] = getsubData(null, '0', '1', '', [], []).Rows.map(({ Data }) => Data[1]);
  expect(north).toMatchObject({
    bAlarm: true,
    sAlarmedKeys: '7,8',
    fore_color: 'FF0000',
    back_color: 'FFEEEE',
    is_bold: true,
  });
  expect(north?.aAlarms?.[1]).toEqual([7, 120, '<', 120]);
  expect(south).toMatchObject({ sAlarmedKeys: '9', fore_color: 'FFFFFF' });
  expect(south?.aAlarms?.[1]).toEqual([7, null, '<', null]);
});

test('the highest target is that of the rows with a value, if there are any', () => {
  fillDataPage(
    [
      ['1 North', { value: 60, targets: [50] }],
      ['1 North', { value: null, targets: [70] }],
      ['2 South', { value: null, targets: [30] }],
      ['2 South', { value: null, targets: [20] }],
    ],
    { aDims: ['1'], aIndKeys: ['11'], aIndAlarms: [[[7, '<', '', '', '', false, 3]]] },
  );
  const { Rows } = getsubData(null, '0', '1', '', [], []);
  expect(Rows.map(({ Data }) => Data[1]?.aAlarms?.[0]?.[1])).toEqual([50, 30]);
});

test('without weights, a target that is an average is that of the rows, whatever stands behind the indicators', () => {
  const rows = [
    ['1 North', { value: 30, targets: [50] }, 900],
    ['1 North', { value: 10, targets: [70] }, -900],
  ];
  const alarms = [[[7, '<', '', '', '', false, 1]]] as never;
  fillDataPage(rows, { aDims: ['1'], aIndKeys: ['11'], aIndAlarms: alarms, aCompFormulas: ['{11}*30'] });
  const [north] = getsubData(null, '0', '1', '', [], []).Rows;
  expect(north?.Data[1]).toMatchObject({ sAlarmedKeys: '7', aAlarms: [[7, 60, '<', 60]] });
});

test('where rows start with their period, a value counts the rows of its date', () => {
  const january = '2024-01-01 00:00:00';
  const february = '2024-02-01 00:00:00';
  const row = (date: string, ...cells: TestCell[]) => [`${date}`, ...cells];
  fillDataPage([], { aDims: ['1'], aIndKeys: ['11'], bTendencia: 1 });
  page.oResult = resultOf([
    row('2024-01-01', '1 North', 1),
    row('2024-02-01', '1 North', 10),
    row('2024-02-01', '2 South', 100),
    row('2024-03-01', '3 West', 1000),
  ]);
  const ask = (dimensions: string, dates: string[], periods = {}) =>
    shown(getsubData(null, dimensions, dates.map(() => '2').join(), '', ['', NAMES[0]], dates, '', '', periods));
  expect(ask('1', ['2024-01-01', '2024-02-01'])).toEqual([
    ['North', 1, 10],
    ['South', null, 100],
  ]);
  expect(ask('1', [''], { [february]: 1, [january]: 1 })).toEqual([
    ['North', 11],
    ['South', 100],
  ]);
});

test('pages may write numbers and switches as texts', () => {
  const tenOfEach = [
    ['2024-01-01', '1 North', 10, 1],
    ['2024-01-01', '1 North', 20, 3],
  ];
  const alarms = [[[7, '>', '100', '', '', '0', '3']]] as never;
  const settings = { aDims: ['1'], aIndKeys: ['11'], aIndTypes: ['1'], aIndAlarms: alarms, nOperand: '-1' };
  fillDataPage([], { ...settings, bTendencia: '1', bComparative: '0' } as never);
  page.oResult = resultOf(tenOfEach);
  expect(ask('1', '2')).toEqual([['North', 17.5]]);

  const row = new oJovrelDataRows<number | null>();
  row._construct();
  const written = JSON.parse('["0","0","0","0",[],"5","0","0","0","","0","0","0","0","0","0","",[],[]]');
  AddDCtoRow(...([row, ...written] as Parameters<typeof AddDCtoRow>));
  expect(row.Data).toMatchObject([{ Type: 0, Value: 5, bNull: false, is_bold: false }]);
});

test('a page with combinations answers from the one that is asked', () => {
  fillDataPage(SALES, { aDimsComb: ['', '2'] });
  const north = '[Product].[Key].[10]';
  Object.assign(page.oResult, {
    2: resultOf([
      ['10 Tea', 500, 1],
      ['20 Coffee', 600, 2],
    ]),
  });
  const ask = (combination: string) => shown(getsubData(null, '', '1', north, [NAMES[1]], [], combination));
  expect(ask('2')).toEqual([[500]]);
  expect(ask('1')).toEqual([]);
});
