import { afterEach, expect, test } from 'vitest';
import * as codes from '../../model/codes';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';

afterEach(() => {
  document.body.innerHTML = '';
});

/** Sales, returns (none but in the total) and a rank, of two products. */
function products(settings: Partial<cJovrelTable> = {}): cJovrelTable {
  const indicator = { nType: codes.NFT_Indicator };
  const table = tableOf({ nType: codes.NFT_Dimension }, indicator, indicator, {
    ...indicator,
    nMask: codes.NFM_RankingDesc,
  });
  addRow(table, { nLevel: 1 }, 'Tea', 4, 0, 3);
  addRow(table, { nLevel: 1 }, 'Milk', 0, '', 0);
  addRow(table, { nLevel: 0 }, 'Total', 4, 1, 3);
  return Object.assign(table, settings);
}

function visible(table: cJovrelTable): boolean[] {
  return [2, 3, 4].map((id) => columnOf(table, id).bVisibleByData);
}

test('columns without data hide, unless zeros are shown or their totals count', () => {
  const table = products();
  expect(table._setShowZeros(true)).toBe(true);
  expect(visible(table)).toEqual([true, false, true]);
  expect(table.Table._get_Textmatrix(2, 3)).toBe('');
  for (const settings of [{ bShowZeros: true }, { GC_TD_CHECK_TOTAL_DATA: true }]) {
    const other = products(settings);
    other._setShowZeros(true);
    expect(visible(other)).toEqual([true, true, true]);
  }
});

test('a column that shows what alarms compare with stays where there is no such alarm', () => {
  const table = products();
  columnOf(table, 2).nMask = codes.NFM_Start;
  table._SetSeeAS(columnOf(table, 2));
  table._setShowZeros(true);
  expect([table.Table._get_Textmatrix(1, 1), visible(table)[0]]).toEqual(['', true]);
});

test('a pivot clone is empty without any value; zeros are values', () => {
  const table = products({ nPivots: 1 });
  for (const id of [2, 3]) Object.assign(columnOf(table, id), { nOriginalId: 9 });
  table._hideEmptyPivCols();
  expect(visible(table)).toEqual([true, true, true]);
  table.Table._set_KeyValue(1, 2, '');
  table._hideEmptyPivCols();
  expect(visible(table)).toEqual([true, false, true]);
});

test('a painted column hides and shows again, and its component follows', () => {
  const table = products({ EscId: 'TD1', bAdjustTable: true });
  document.body.innerHTML = `<div id="DTD1" style="width:300px"><table id="TableTD1">
    <colgroup><col colid="2" width="100"><col colid="3" width="80"></colgroup>
    <tbody><tr><td colid="2">4</td><td colid="3">0</td></tr></tbody></table></div>`;
  const box = document.getElementById('DTD1') as HTMLElement;
  const cells = () => [...box.querySelectorAll('td')].map((cell) => getComputedStyle(cell).display);
  table._hideColumn(columnOf(table, 3));
  expect([box.style.width, ...cells()]).toEqual(['220px', 'table-cell', 'none']);
  expect(table._showColumns(columnOf(table, 2))).toBe(false);
  expect(table._showColumns(columnOf(table, 3))).toBe(false);
  expect([box.style.width, ...cells()]).toEqual(['300px', 'table-cell', 'table-cell']);
  expect(table._showColumns(columnOf(table, 4))).toBe(true);
});
