import { expect, test } from 'vitest';
import * as codes from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { checkSeries } from './testSeries';
import { inChart, inFile, inTable, openTable, reopen } from './testShown';

const REGION = { nType: codes.NFT_Dimension, nKey: 1 };
const PRODUCT = { nType: codes.NFT_Dimension, nKey: 2 };
const SALES = { nType: codes.NFT_Indicator, nKey: 11, sFormat: '0.00', sent: { is_divisor: true } };
const PRICE = { ...SALES, nKey: 12 }; // the data average it
const SHARE = { nType: codes.NFT_Calculated, sFormat: '0.00', sFormula: '{(2) Value}/{(2)(+) Total Value}' };

const BY_REGION = { aDims: ['1'], aIndTypes: [0, 1] };
const PRICES = [
  ['1 A', 10, 30, 1],
  ['2 B', 20, 5, 1],
  ['3 C', 30, 20, 2],
  ['4 D', 40, 10, 1],
];

const PRODUCTS = [
  ['1 A', '1 x', 10, null],
  ['1 A', '2 y', 30, 5],
  ['2 B', '1 x', 40, 6],
];
const BY_SHOP = { sPivots: '3', aPivots: ['3'], nPivots: 1 };
const SHOPS = [
  ['1 A', '1 Shop', 30],
  ['1 A', '2 Web', 10],
  ['2 B', '1 Shop', 15],
  ['2 B', '2 Web', 17],
];
const APRIL = { sent: { TempFI: '2024-04-01', TempCompFI: '2024-03-01', TempCompAllPeriods: '2024-03-01' } };

const SECONDS = 3; // of random commands

interface Case {
  name: string;
  columns: Parameters<typeof openTable>[0];
  look?: Partial<cJovrelTable>;
  data: Parameters<typeof openTable>[2];
  settings?: Parameters<typeof openTable>[3];
  commands?: [word: string, value: string][];
  shown: string[];
}

const CASES: Case[] = [
  {
    name: 'products without sales count in no region, also where pivots have a total',
    columns: [REGION, PRODUCT, { ...SALES, nTotalType: codes.NFA_Average }],
    look: { sPivots: '3', aPivots: ['3'], nPivots: 1, bShowColTotal: true },
    data: [
      ['1 A', '1 x', '1 Shop', 10],
      ['1 A', '2 y', '1 Shop', 0],
      ['2 B', '1 x', '1 Shop', 30],
      ['2 B', '2 y', '1 Shop', 40],
    ],
    settings: { aDims: ['1', '2', '3'], aIndKeys: ['11'] },
    shown: [
      'A x 10.00 10.00',
      'A Total 10.00 10.00',
      'B x 30.00 30.00',
      'B y 40.00 40.00',
      'B Total 35.00 35.00',
      'All 80.00 80.00',
    ],
  },
  {
    name: 'shares of the total are the same in thousands',
    columns: [REGION, SALES, SHARE],
    look: { bShowTotalVis: true },
    data: [
      ['1 A', 700],
      ['2 B', 300],
    ],
    settings: { aDims: ['1'], aIndKeys: ['11'] },
    commands: [['OPD', '1000']],
    shown: ['A 0.70 0.70', 'B 0.30 0.30', 'All 1.00 1.00'],
  },
  {
    name: 'the total of prices is a price, in every unit',
    columns: [REGION, PRICE, SHARE],
    look: { bShowTotalVis: true },
    data: PRICES,
    settings: BY_REGION,
    commands: [['OPD', '10']],
    shown: ['A 3.00 1.76', 'B 0.50 0.29', 'C 2.00 1.18', 'D 1.00 0.59', 'All 1.70 1.00'],
  },
  {
    name: 'also that of the prices that a rule leaves',
    columns: [REGION, PRICE, SHARE],
    look: { bShowTotalVis: true },
    data: PRICES,
    settings: BY_REGION,
    commands: [['Visibility', `2,${codes.NFV_Customized},${codes.NFF_Above}@15`]],
    shown: ['A 30.00 1.29', 'C 20.00 0.86', 'All 23.33 1.00'],
  },
  {
    name: 'where a row gathers the others, the total counts them',
    columns: [REGION, PRICE],
    look: { bShowTotalVis: true },
    data: PRICES,
    settings: BY_REGION,
    commands: [['Visibility', `2,${codes.NFV_Customized},${codes.NFF_Above}@15@0@0@1@1@1`]],
    shown: ['A 30.00', 'C 20.00', 'Others 7.50', 'All 17.00'],
  },
  {
    name: 'with pivots, a rule goes by what the whole row comes to, also where no column shows that',
    columns: [REGION, PRICE, SHARE],
    look: BY_SHOP,
    data: SHOPS,
    settings: { aDims: ['1', '3'], aIndKeys: ['12'], aIndTypes: [1] },
    commands: [['Visibility', `2,${codes.NFV_Customized},${codes.NFF_Above}@18`]],
    shown: ['A 30.00 1.33 10.00 0.74', 'All 22.50 1.00 13.50 1.00'],
  },
  {
    name: 'a rule for the column that sums up all pivots still holds when the table no longer has it',
    columns: [REGION, SALES],
    look: BY_SHOP,
    data: SHOPS,
    settings: { aDims: ['1', '3'], aIndKeys: ['11'] },
    commands: [['Visibility', `2|2_XWSChr9_${codes.NFColTotal},${codes.NFV_Customized},${codes.NFF_Above}@35`]],
    shown: ['A 30.00 10.00', 'All 45.00 27.00'],
  },
  {
    name: 'the lowest and then the highest of whole rows',
    columns: [REGION, SALES],
    look: BY_SHOP,
    data: SHOPS,
    settings: { aDims: ['1', '3'], aIndKeys: ['11'] },
    commands: [0, 1].map((showsOthers) => [
      'Visibility',
      `2,${codes.NFV_Customized},${codes.NFF_First}@1@0@0@0@1@${showsOthers}`,
    ]),
    shown: ['A 30.00 10.00', 'Others 15.00 17.00', 'All 45.00 27.00'],
  },
  {
    name: 'the average of a region in thousands',
    columns: [REGION, PRODUCT, { ...SALES, nTotalType: codes.NFA_Average }],
    data: PRODUCTS,
    commands: [['OPD', '10']],
    shown: ['A x 1.00', 'A y 3.00', 'A Total 2.00', 'B x 4.00', 'B Total 4.00', 'All 8.00'],
  },
  {
    name: 'the lowest sales of a region, where a product has none',
    columns: [
      REGION,
      PRODUCT,
      { ...SALES, nTotalType: codes.NFA_Minimum },
      { ...PRICE, nTotalType: codes.NFA_Minimum },
    ],
    data: PRODUCTS,
    shown: [
      'A x 10.00 ',
      'A y 30.00 5.00',
      'A Total 10.00 5.00',
      'B x 40.00 6.00',
      'B Total 40.00 6.00',
      'All 80.00 11.00',
    ],
  },
  {
    name: 'shares of the row, also of subtotals',
    columns: [REGION, PRODUCT, { ...SALES, nMask: codes.NFM_Row_Porcentage }],
    look: { sPivots: '3', aPivots: ['3'], nPivots: 1 },
    data: [
      ['1 A', '1 x', '1 Shop', 30],
      ['1 A', '1 x', '2 Web', 70],
      ['1 A', '2 y', '1 Shop', 100],
    ],
    settings: { aDims: ['1', '2', '3'], aIndKeys: ['11'] },
    shown: ['A x 30.00% 70.00%', 'A y 100.00% ', 'A Total 65.00% 35.00%', 'All 65.00% 35.00%'],
  },
  {
    name: 'ranks are whole numbers, whatever the values are',
    columns: [REGION, { ...SALES, sFormat: '0.0%', nMask: codes.NFM_RankingDesc }, PRICE],
    data: PRICES,
    settings: BY_REGION,
    shown: ['A 4 30.00', 'B 3 5.00', 'C 2 20.00', 'D 1 10.00', 'All  17.00'],
  },
  {
    name: 'what is left of the sales after fixed costs, in thousands',
    columns: [REGION, SALES, { ...SHARE, sFormula: '{(2) Value} - 5000' }],
    data: [
      ['1 A', 12000],
      ['2 B', 30000],
    ],
    settings: { aDims: ['1'], aIndKeys: ['11'] },
    commands: [
      ['Visibility', `3,${codes.NFV_Customized},${codes.NFF_Above}@10000`],
      ['OPD', '1000'],
    ],
    shown: ['B 30.00 25.00', 'All 42.00 37.00'],
  },
  {
    name: 'the others among shares of a calculation',
    columns: [REGION, SALES, { ...SHARE, sFormula: '{(2) Value} * 2', nMask: codes.NFM_Porcentage }],
    data: [
      ['1 A', 35],
      ['2 B', 50],
      ['3 C', 15],
    ],
    settings: { aDims: ['1'], aIndKeys: ['11'] },
    commands: [['Visibility', `2,${codes.NFV_Customized},${codes.NFF_Above}@20@0@0@0@1@1`]],
    shown: ['A 35.00 35.00%', 'B 50.00 50.00%', 'Others 15.00 15.00%', 'All 100.00 100.00%'],
  },
  {
    name: 'ranges are named in the units of their rows',
    columns: [REGION, { ...SALES, sFormat: '#,##0' }],
    look: { sRanges: '2_XWSep_1_2.5_XWSep_1', nDivisor: 10 },
    data: [
      ['1 A', 10],
      ['2 B', 20],
      ['3 C', 30],
    ],
    settings: { aDims: ['1'], aIndKeys: ['11'] },
    shown: [
      'Lower than 1 A 1',
      'Lower than 1 Total 1',
      'From 1 To 2.5 B 2',
      'From 1 To 2.5 Total 2',
      'Higher or equal than 2.5 C 3',
      'Higher or equal than 2.5 Total 3',
      'All 6',
    ],
  },
  {
    name: 'a rule about sums that run on goes by the order in which the table shows them',
    columns: [
      REGION,
      PRODUCT,
      { ...SALES, nMask: codes.NFM_Acumulated },
      { nType: codes.NFT_Calculated, sFormat: '0', sFormula: '{(3) Sum so far} * 2' },
    ],
    look: { nIdOrder: 1, bOrderDesc: true },
    data: PRODUCTS,
    settings: { aDims: ['1', '2'], aIndKeys: ['11'] },
    commands: [['Visibility', `4,${codes.NFV_Customized},${codes.NFF_Below}@100`]],
    shown: ['B x 40.00 80', 'B Total 40.00 80', 'All 80.00 160'],
  },
  {
    name: 'the row of others stays with the next rule',
    columns: [REGION, SALES, PRICE],
    look: { bShowTotalVis: true },
    data: PRICES,
    settings: BY_REGION,
    commands: [
      ['Visibility', `3,${codes.NFV_Customized},${codes.NFF_Above}@15@0@0@1@1@1`],
      ['Visibility', `2,${codes.NFV_Below_Avg}`],
    ],
    shown: ['A 10.00 30.00', 'B 20.00 5.00', 'Others 70.00 16.67', 'All 100.00 17.00'],
  },
  {
    name: 'what is no longer sold is missing from the difference to the month before',
    columns: [REGION, PRODUCT, { ...SALES, ...APRIL, nMask: codes.NFM_Comparative, nTypeVar: 3 }],
    data: [
      ['2024-03-01 March', '1 A', '1 x', 3],
      ['2024-04-01 April', '1 A', '2 y', 7],
      ['2024-03-01 March', '1 A', '3 z', 0],
    ],
    settings: { aIndKeys: ['11'], bTendencia: 1 },
    shown: ['A x -3.00', 'A y 7.00', 'A Total 4.00', 'All 4.00'],
  },
  {
    name: 'a rule leaves out what is no longer sold',
    columns: [REGION, { ...SALES, ...APRIL, nMask: codes.NFM_Comparative, nTypeVar: 3 }],
    data: [
      ['2024-03-01 March', '1 A', 3],
      ['2024-04-01 April', '2 B', 7],
    ],
    settings: { aDims: ['1'], aIndKeys: ['11'], bTendencia: 1 },
    commands: [['Visibility', `2,${codes.NFV_Customized},${codes.NFF_Above}@-5`]],
    shown: ['B 7.00', 'All 4.00'],
  },
];

test.each(CASES.map((one) => [one.name, one] as const))(
  '%s',
  async (_, { columns, look = {}, data, settings, commands = [], shown }) => {
    const table = openTable(columns, look, data, settings);
    for (const [word, value] of commands) table._easdrop(word, value);
    const rows = inTable(table);
    expect(rows.map((texts) => texts.join(' '))).toEqual(shown);
    const figures = rows.map(([, ...texts]) => texts);
    expect(inChart(table), 'in the chart').toEqual(figures);
    expect(await inFile(table), 'in the file').toEqual(figures);
    reopen(table);
    expect(inTable(table), 'opened again').toEqual(rows);
  },
);

test('after random commands, everything shows what the sales say', async () => {
  const end = performance.now() + SECONDS * 1000;
  for (let seed = Date.now(); performance.now() < end; seed++) await checkSeries(seed);
});
