import { expect, test } from 'vitest';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';

/** Two products of two regions each, with subtotals and a total; the last column is calculated. */
function salesTable(column: Partial<cJovrelTableColumn>): cJovrelTable {
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Indicator, nTotal: 100 },
    { nType: codes.NFT_Indicator, nTotal: 25 },
    { nType: codes.NFT_Calculated, sFormat: '0.0', sFormula: '{(3) Sales} / {(4) Units}', ...column },
  );
  addRow(table, { nLevel: 2 }, 'Tea', 'North', 30, 10, '');
  addRow(table, { nLevel: 2 }, 'Tea', 'South', 10, 0, '');
  addRow(table, { nLevel: 1 }, 'Tea', '', 40, 10, '');
  addRow(table, { nLevel: 2 }, 'Milk', 'North', 40, 5, '');
  addRow(table, { nLevel: 2 }, 'Milk', 'South', 20, 10, '');
  addRow(table, { nLevel: 1 }, 'Milk', '', 60, 15, '');
  addRow(table, { nLevel: 0 }, 'Total', '', 100, 25, '');
  return table;
}

function texts(table: cJovrelTable): string[] {
  return table.Table.cells.slice(1).map(({ Col }) => Col.at(-1)?.Text ?? '');
}

test('every row and the total come from the formula', () => {
  const table = salesTable({});
  table._FillCalculated(columnOf(table, 5));
  expect(texts(table)).toEqual(['3.0', '', '4.0', '8.0', '2.0', '4.0', '4.0']);
  expect(columnOf(table, 5)).toMatchObject({ nTotal: 4, nSumTotal: 13 });
  table.bShowZeros = true;
  table._FillCalculated(columnOf(table, 5));
  expect(texts(table)[1]).toBe('0.0'); // what can't be divided is 0
});

test('totals and subtotals are made as the column says', () => {
  const cases: [column: Partial<cJovrelTableColumn>, teaMilkAndTotal: string[]][] = [
    [{ nTotalType: codes.NFA_Average }, ['1.5', '5.0', '3.3']], // what can't be divided counts as 0
    [{ nTotalType: codes.NFA_Minimum }, ['3.0', '2.0', '2.0']],
    [{ nTotalType: codes.NFA_Add }, ['3.0', '10.0', '13.0']],
    [{ nMask: codes.NFM_Porcentage }, ['4.0', '4.0', '100.00%']],
    [{ sFormula: '{(3) Sales} > 35' }, ['-1.0', '-1.0', '-1.0']],
    [{ sFormula: 'sales' }, ['', '', '']],
  ];
  for (const isAbove of [false, true]) {
    for (const [settings, expected] of cases) {
      const table = salesTable(settings);
      const column = columnOf(table, 5);
      table.bShowRowTotalAbove = isAbove;
      if (isAbove) table.Table.cells.push(...table.Table.cells.splice(1).reverse());
      table._FillCalculated(column);
      table._FillCalculated(column, false, true);
      table._FillCalculated(column, true);
      const totals = texts(table).filter((_, row) => table.Table._get_RowLevel(row + 1) < 2);
      expect(isAbove ? totals.reverse() : totals, JSON.stringify(settings)).toEqual(expected);
    }
  }
});

test('the total fits what the column is seen as', () => {
  const total = (nMask: number) => {
    const table = salesTable({ nMask });
    table._refresh();
    return texts(table).at(-1);
  };
  expect([codes.NFM_PorcentageSup, codes.NFM_RankingDesc, codes.NFM_Count].map(total)).toEqual(['100.00%', '', '3']);
});

test('shares of a calculation are parts of what shows, or else their total tells how much of the whole that is', () => {
  const sold = { nType: codes.NFT_Indicator, nTotal: 100 };
  const rule = { nVisibility: codes.NFV_Higher_Avg };
  const double = { nType: codes.NFT_Calculated, sFormula: '{(2) Sold} * 2', nMask: codes.NFM_Porcentage };
  const sharesOf = (bShowTotalVis: boolean) => {
    const table = tableOf({ nType: codes.NFT_Dimension }, { ...sold, ...rule }, double);
    for (const [name, value] of Object.entries({ Coffee: 45, Milk: 20, Tea: 35 })) {
      addRow(table, { nLevel: 1 }, name, value, '');
    }
    addRow(table, { nLevel: 0 }, 'Total', 100, '');
    Object.assign(table, { bShowTotal: true, bShowTotalVis }).filled.bAppliedTotal = true;
    table._refresh();
    return texts(table).filter((_, row) => table.Table.cells[row + 1]?.bVisible);
  };
  expect(sharesOf(false)).toEqual(['45.00%', '35.00%', '80.00%']);
  expect(sharesOf(true)).toEqual(['56.25%', '43.75%', '100.00%']);
});
