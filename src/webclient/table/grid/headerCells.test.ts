import { expect, test } from 'vitest';
import { columnOf, tableOf } from '../model/testTable';
import { CLOSED, getImgOrder, type HeaderLines, InsertMatrixHeader } from './headerCells';

test('a header cell takes the first line with a place for it', () => {
  const lines: HeaderLines = [];
  const markup: string[] = [];
  InsertMatrixHeader(markup, lines, 0, 1, 'a');
  InsertMatrixHeader(markup, lines, 0, 1, 'b'); // its place is taken
  InsertMatrixHeader(markup, lines, 0, 2, ''); // keeps a place
  InsertMatrixHeader(markup, lines, 0, CLOSED, '</tr>');
  InsertMatrixHeader(markup, lines, 0, 2, 'c');
  InsertMatrixHeader(markup, lines, 0, 3, 'd');
  expect(lines.map((line) => Object.fromEntries(line))).toEqual([
    { 1: 'a', 2: 'c', [CLOSED]: '</tr>' },
    { 1: 'b', 3: 'd' },
  ]);
  expect(markup.join('')).toBe('ab</tr>cd');
});

test('the sorted column has one arrow, on its key or on its name', () => {
  const cases = [
    { bOrderByKey: false, bShowKeys: true, arrows: [false, true] },
    { bOrderByKey: true, bShowKeys: true, arrows: [true, false] },
    { bOrderByKey: true, bShowKeys: false, arrows: [true, true] },
  ];
  for (const { bOrderByKey, bShowKeys, arrows } of cases) {
    const table = Object.assign(tableOf({ bShowKeys }), { nIdOrder: 1, bOrderByKey });
    const drawn = [true, false].map((ofKeys) => getImgOrder('', columnOf(table, 1), table, false, ofKeys)[1]);
    expect(drawn).toEqual(arrows);
    expect(getImgOrder('', columnOf(table, 1), table, true)).toEqual(['', true]);
  }
});
