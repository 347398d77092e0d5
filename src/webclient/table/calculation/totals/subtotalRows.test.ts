import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { addRow, tableOf } from '../../model/testTable';

/** Countries, regions and shops; no shop of the second region shows, and none of the second country. */
function shops(column: Partial<cJovrelTableColumn> = {}): cJovrelTable {
  const dimension = { nType: codes.NFT_Dimension };
  const table = tableOf(dimension, dimension, dimension, { nType: codes.NFT_Indicator, sFormat: '0.0', ...column });
  addRow(table, { nLevel: 3 }, 'Spain', 'North', 'a', 2);
  addRow(table, { nLevel: 3 }, 'Spain', 'North', 'b', 4);
  addRow(table, { nLevel: 3 }, 'Spain', 'North', 'c', 9);
  addRow(table, { nLevel: 2 }, 'Spain', 'North', '', 15);
  addRow(table, { nLevel: 3, bVisible: false }, 'Spain', 'South', 'd', 5);
  addRow(table, { nLevel: 2 }, 'Spain', 'South', '', 5);
  addRow(table, { nLevel: 1 }, 'Spain', '', '', 20);
  addRow(table, { nLevel: 3, bVisible: false }, 'France', 'West', 'e', 1);
  addRow(table, { nLevel: 2 }, 'France', 'West', '', 1);
  addRow(table, { nLevel: 1 }, 'France', '', '', 1);
  table.filled.RowPos = Object.fromEntries(table.Table.cells.map((_, at) => [`row ${at}`, at]));
  return table;
}

function texts(table: cJovrelTable): string {
  return table.Table.cells
    .slice(1)
    .map(({ Col }) => Col.map(({ Text }) => Text).join(''))
    .join(' ');
}

test('subtotals go with the last row that shows in their group', () => {
  for (const isAbove of [false, true]) {
    const table = shops();
    table.bShowRowTotalAbove = isAbove;
    if (isAbove) table.Table.cells.push(...table.Table.cells.splice(1).reverse());
    table._HideSubtotalWithoutDetail();
    const left = texts(table).split(' ');
    expect(isAbove ? left.reverse() : left).toEqual([
      'SpainNortha2',
      'SpainNorthb4',
      'SpainNorthc9',
      'SpainNorth15',
      'SpainSouthd5',
      'Spain20',
      'FranceWeste1',
    ]);
  }
});

test('subtotals are made as the column says; all of them can go', () => {
  const cases: [column: Partial<cJovrelTableColumn>, spain: string][] = [
    [{ nTotalType: codes.NFA_Average }, 'Spain5.0'],
    [{ nTotalType: codes.NFA_Maximum }, 'Spain9.0'],
    [{ nTotalType: codes.NFA_Add }, 'Spain15.0'],
    [{}, 'Spain20'],
  ];
  for (const [column, spain] of cases) {
    const table = shops(column);
    table._SetSubtotalTypes();
    expect(texts(table).split(' ')[6]).toBe(spain);
  }
  const table = shops();
  table.RemoveSubtotalRows();
  expect(texts(table)).toBe('SpainNortha2 SpainNorthb4 SpainNorthc9 SpainSouthd5 FranceWeste1');
  expect([table.Table.nrows, table.filled.RowPos['row 8'], 'row 9' in table.filled.RowPos]).toEqual([6, 5, false]);
});
