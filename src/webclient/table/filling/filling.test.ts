import { expect, test } from 'vitest';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { fedTable, shownRows } from './testFilling';

const REGION = { nType: NFT_Dimension, nKey: 1 };
const PRODUCT = { nType: NFT_Dimension, nKey: 2 };
const SALES = { nType: NFT_Indicator, nKey: 11 };
const UNITS = { nType: NFT_Indicator, nKey: 12 };

const ROWS = [
  ['1 North', '1 Tea', 1200, 5],
  ['1 North', '2 Coffee', 300, 1],
  ['2 South', '1 Tea', 700, 8],
  ['1 North', '1 Tea', 100, 2],
];

test('details, subtotals of the first dimension, and the total', () => {
  const table = fedTable([REGION, PRODUCT, SALES, UNITS], ROWS);
  Object.assign(table, { sTotalTitle: 'All' });
  table._setcellsoffline();
  expect(shownRows(table)).toEqual([
    'North | Coffee | 300 | 1.00',
    'North | Tea | 1,300 | 7.00',
    'North | Total | 1,600 | 8.00',
    'South | Tea | 700 | 8.00',
    'South | Total | 700 | 8.00',
    'All |  | 2,300 | 16.00',
  ]);
});
