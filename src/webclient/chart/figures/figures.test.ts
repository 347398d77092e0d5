import { expect, test } from 'vitest';
import * as codes from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { inChart, inFile, inTable, openTable } from './testShown';

const REGION = { nType: codes.NFT_Dimension, nKey: 1 };
const PRODUCT = { nType: codes.NFT_Dimension, nKey: 2 };
const SALES = { nType: codes.NFT_Indicator, nKey: 11, sFormat: '0.00', sent: { is_divisor: true } };
const PRICE = { ...SALES, nKey: 12 }; // the data average it
const SHARE = { nType: codes.NFT_Calculated, sFormat: '0.00', sFormula: '{(2) Value}/{(2)(+) Total Value}' };

const BY_REGION = { aDims: ['1'], aIndTypes: [0, 1] };
const PRICES = [
  ['1 A', 0, 30, 1],
  ['2 B', 0, 5, 1],
  ['3 C', 0, 20, 2],
  ['4 D', 0, 10, 1],
];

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
];

test.each(CASES)('$name', async ({ columns, look = {}, data, settings, commands = [], shown }) => {
  const table = openTable(columns, look, data, settings);
  for (const [word, value] of commands) table._easdrop(word, value);
  const rows = inTable(table);
  expect(rows.map((texts) => texts.join(' '))).toEqual(shown);
  const figures = rows.map(([, ...texts]) => texts);
  expect(inChart(table), 'in the chart').toEqual(figures);
  expect(await inFile(table), 'in the file').toEqual(figures);
});
