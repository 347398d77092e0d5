/*
 * Fills small tables with known texts, measures them through _setColsWidth and compares the widths
 * in pixels. The expected values come from getWidthPix, which the code under test uses too, so
 * they hold whatever a font measures. Most cases go through widthsOf; the last one builds its
 * table itself, because it also checks the totals and a second measuring.
 */
import { expect, test } from 'vitest';
import { getWidthPix } from '../../grid/textWidths';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { addRow, columnOf, tableOf } from '../../model/testTable';

const PADDING = 4; // twice that of the cell
const indicator = (values: Partial<cJovrelTableColumn> = {}) => ({ nType: codes.NFT_Indicator, sName: 'n', ...values });
const dimension = (values: Partial<cJovrelTableColumn> = {}) => ({ nType: codes.NFT_Dimension, sName: 'n', ...values });

/** What a column needs for a text. */
const room = (text: string) => getWidthPix('calibri', 12, text) + 1 + PADDING;

/**
 * Columns are counted from 1 in columnOf, hence the index + 1.
 */
function widthsOf(columns: Partial<cJovrelTableColumn>[], texts: string[], bWordWrap = true): number[] {
  const table = Object.assign(tableOf(...columns), { bWordWrap });
  addRow(table, { nLevel: 1 }, ...texts);
  table._setColsWidth();
  return columns.map((_column, index) => columnOf(table, index + 1).ColWidth);
}

test('a column is as wide as its widest text', () => {
  const long = 'Northern Region';
  const columns = [dimension(), indicator({ sName: long })];
  expect(widthsOf(columns, [long, '1'])).toEqual([room(long), room('Northern')]); // headers wrap
  expect(widthsOf(columns, [long, '1'], false)).toEqual([room(long), room(long)]);
  // A width of its own wins, and grows for words that are longer.
  expect(widthsOf([indicator({ ColMinWidth: 200 })], [long])).toEqual([200 + PADDING]);
  // The minimum of 5 is too narrow for the longest word, so the word decides; the padding counts
  // once in room and once more here.
  expect(widthsOf([indicator({ ColMinWidth: 5 })], [long])).toEqual([room('Northern') + PADDING]);
});

test('the name of pivot members widens the first column below it, unless the columns are wide enough together', () => {
  const clone = (sName: string, member: string) => indicator({ sName, aPivotDesc: [member] });
  const member = 'First months';
  const columns = [clone('Sales', member), clone('Cost', member), clone('Sales', 'May')];
  // The name stands above Sales and Cost, but only Sales is widened for it, since the pass
  // remembers the last members. May is narrower than the heading below it.
  expect(widthsOf(columns, ['1', '1', '1'], false)).toEqual([room(member), room('Cost'), room('Sales')]);
  const months = [clone('Sales', 'June 24'), clone('Cost', 'June 24')];
  expect(widthsOf(months, ['1', '1'], false)).toEqual([room('Sales'), room('Cost')]);
});

test('pictures and links have widths of their own', () => {
  const masks = [codes.NFM_GraphTrend, codes.NFM_Gauge, codes.NFM_Bullet, codes.NFM_Advance, codes.NFM_Ulvren_Comms];
  const columns = [...masks.map((nMask) => indicator({ nMask })), { nType: codes.NFT_Scenario }];
  expect(widthsOf(columns, [])).toEqual([120, 100, 100, 65, 150 + PADDING, 15 + PADDING]);
});

test('the table is as wide as its columns, lines and row numbers', () => {
  const table = Object.assign(tableOf(dimension({ bShowKeys: true }), indicator()), { bShowGrid: true });
  // Details are numbered 1 to 12 and the row at level 0 sets the count back, so the widest number
  // is 12, not 13.
  for (let row = 0; row < 12; row++) addRow(table, { nLevel: 1 }, 'Tea', 7);
  addRow(table, { nLevel: 0 }, 'Total', 7);
  table.bShowColNumber = true;
  table._setColsWidth();
  const keys = getWidthPix('calibri', 12, 'kTotal') + 2 + PADDING;
  // From the left: row number, its padding of 4 and a line, then keys and names with a line each.
  // nWidthDims ends with one more line, while nTableWidth adds the value column, its line and the
  // tolerance of 5.
  const dimensions = getWidthPix('calibri', 12, '12') + 4 + 1 + keys + 1 + room('Total') + 1;
  expect([table.nWidthDims, table.nTableWidth]).toEqual([dimensions + 1, dimensions + room('7') + 1 + 5]);

  // What has a width keeps it until all are measured again.
  table.Table._set_Textmatrix(1, 0, 'A longer name');
  // The column already has a width, so the longer name is not measured; the totals are still added
  // up anew from zero.
  table._setColsWidth(true);
  expect(columnOf(table, 1).ColWidth).toBe(room('Total'));
  table._setColsWidth();
  expect(columnOf(table, 1).ColWidth).toBe(room('A longer name'));
});
