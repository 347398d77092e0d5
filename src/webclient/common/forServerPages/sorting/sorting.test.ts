import { expect, test } from 'vitest';
import { compararAsc, compararDesc, dynamicSort, type KeyedValue } from '../../comparators/comparators';
import { uasort } from './keyedTable';
import { MoveRow, NumberQuicksortTable, StringQuicksortTable } from './pageTable';
import { partition, quick_sort } from './parallelLists';

test('clicks on headings sort a table, the second one backwards', () => {
  const table = document.createElement('table');
  const rows = [
    ['b', '10'],
    ['c', '9'],
    ['a', ''],
    ['d', '-1'],
  ];
  const cells = ([text, number]: string[]) => `<tr><td id="${text}"><td id="${number}">`;
  table.innerHTML = `<thead><tr><th id=""><th id=""></thead><tbody>${rows.map(cells).join('')}</tbody>`;
  const order = () => Array.from(table.rows, (row) => row.cells[0]?.id).join(' ');

  StringQuicksortTable(table, 0);
  expect(order()).toBe('asc a b c d');
  StringQuicksortTable(table, 0);
  expect(order()).toBe('desc d c b a');
  NumberQuicksortTable(table, 1);
  expect(order()).toBe(' d a c b');
  expect(table.rows[0]?.cells[1]?.id).toBe('asc');

  MoveRow(table, 1, 4);
  MoveRow(table, 3, 2);
  expect(order()).toBe(' a b c d');
});

test('sorts part of a list, a second one in step', () => {
  const years = ['x', '2023 Q1', '10', 'none', ' 9.5', 'y'];
  const seconds = [0, 1, 2, 3, 4, 5];
  quick_sort(years, 1, 5, seconds, true);
  expect(years).toEqual(['x', ' 9.5', '10', '2023 Q1', 'none', 'y']);
  expect(seconds).toEqual([0, 4, 2, 1, 3, 5]);

  const numbers = [5, 1, 4, 2, 3];
  expect(partition(numbers, 0, 5, 4)).toBe(2);
  expect(numbers[2]).toBe(3);
  expect(partition([9, 'none', 12.7, 12.2], 0, 4, 3, null, true)).toBe(2);
  expect(partition(['9', 'none', 'no'], 0, 3, 2, null, true)).toBe(0); // what is no number compares with nothing
});

test('sorts the entries of a table; equal values stay in the order of their keys', () => {
  const table: Record<string, KeyedValue> = { 10: [10, 5], 9: [9, 7], 2: [2, 5] };
  const keys = (pairs: [string, KeyedValue][]) => pairs.map(([key]) => key);
  expect(keys(uasort(table, compararAsc))).toEqual(['2', '10', '9']);
  expect(keys(uasort(table, compararDesc))).toEqual(['9', '2', '10']);
  expect([{ date: 2 }, { date: 3 }, { date: 1 }].sort(dynamicSort('-date'))).toEqual([
    { date: 3 },
    { date: 2 },
    { date: 1 },
  ]);
});
