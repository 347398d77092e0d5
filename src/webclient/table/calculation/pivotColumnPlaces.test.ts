import { expect, test } from 'vitest';
import {
  NFColPivoteTotal,
  NFColTotal,
  NFT_Calculated,
  NFT_Dimension,
  NFT_Indicator,
  NFT_Scenario,
  TOTAL_MARK,
} from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { tableOf } from '../model/testTable';

/** Two indicators with a clone for each path of members; the members' keys are their names in small letters. */
function pivoted(
  settings: Partial<cJovrelTable>,
  paths: string[][],
  ...others: Partial<cJovrelTableColumn>[]
): cJovrelTable {
  const key = (name: string) => (name === TOTAL_MARK ? NFColPivoteTotal : name.toLowerCase());
  const clones = paths.flatMap((aPivotDesc) =>
    [2, 3].map((nOriginalId) => {
      const sPivotKey = aPivotDesc.length === 0 ? NFColTotal : aPivotDesc.map(key).join('\t');
      return { nId: `${nOriginalId}\t${sPivotKey}`, nType: NFT_Indicator, nOriginalId, sPivotKey, aPivotDesc };
    }),
  );
  const indicator = { nType: NFT_Indicator };
  const table = tableOf({ nType: NFT_Dimension }, indicator, indicator, ...clones, ...others);
  return Object.assign(table, { sPivots: '7', nPivots: 1 }, settings);
}

/** The ids without tabs: "2a" is the clone of column 2 for member a. */
function order(table: cJovrelTable): string {
  expect(columnsById(table).map(({ nId }) => nId)).toEqual(expect.arrayContaining(table.aCoslIDs));
  return table.aCoslIDs.join(' ').replaceAll('\t', '').replaceAll(NFColTotal, '=').replaceAll(NFColPivoteTotal, '-');
}

test('pivot columns follow the saved order of members; new members go last and are saved', () => {
  const table = pivoted({ sPivOrderDescs: 'B_XWSep_A_XWSep_Gone' }, [[], ['A'], ['New'], ['B']]);
  table._SortCols();
  expect(order(table)).toBe('1 2 3 2b 3b 2a 3a 2new 3new 2= 3=');
  expect(columnsById(table).at(3)?.nId).toBe('2\tb');
  expect(table.sPivOrderDescs).toBe('0_nPosApp_B_XWSep_A_XWSep_Gone_XWSep_New');

  const byKey = pivoted({ sPivOrderKeys: '4_nPosApp_b' }, [['A'], ['B']]);
  byKey._SortCols();
  expect(order(byKey)).toBe('1 2 3 2b 3b 2a 3a');

  const periods = pivoted({ sPivots: '-1', sPivOrderDescs: 'B' }, [['A'], ['B']]);
  periods._SortCols();
  expect(order(periods)).toBe('1 2 3 2a 3a 2b 3b');
});

test('months follow the saved order, whether they are written with midnight or without', () => {
  const saved = '2024-03-01 00:00:00_XWSep_2024-02-01_XWSep_2024-01-01';
  const months = [['2024-01-01 00:00:00'], ['2024-02-01 00:00:00'], ['2024-03-01']];
  const table = pivoted({ sPivots: '-1', bPivDateDesc: true, sPivOrderKeys: saved }, months);
  table._SortCols();
  const shown = columnsById(table).filter(({ nOriginalId }) => nOriginalId === 2);
  expect(shown.map(({ sPivotKey }) => sPivotKey.slice(0, 7))).toEqual(['2024-03', '2024-02', '2024-01']);
});

test('a subtotal stands behind the members that it sums up', () => {
  const paths = [
    ['A', TOTAL_MARK],
    ['A', 'X'],
    ['B', 'X'],
    ['A', 'Y'],
  ];
  const table = pivoted({ sPivOrderDescs: ' _XWSepD_Y_XWSep_X', sPivots: '7,8', nPivots: 2 }, paths);
  table._SortCols();
  expect(order(table)).toBe('1 2 3 2ay 3ay 2ax 3ax 2a- 3a- 2bx 3bx');
});

test('totals go left and calculations right where the table asks for it', () => {
  const calculated = { nId: 8, nType: NFT_Calculated, bCalcPiv: true };
  const link = { nId: 9, nType: NFT_Scenario };
  const table = pivoted({ sEscenarios: '1*5' }, [['A'], []], calculated, link);
  table._MovePivCalcCols();
  expect(order(table)).toBe('1 2 3 2a 3a 2= 3= 8 9');
  table.bCalcPivRight = true;
  for (const column of columnsById(table)) column.bShowTotalPivoteLeft = true;
  table._MovePivCalcCols();
  expect(order(table)).toBe('1 2= 3= 2 3 2a 3a 9 8');
});
