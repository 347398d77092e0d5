import { expect, test } from 'vitest';
import { getPropertyCol, IsSelected } from './properties';

test('menus tick an entry by the value of a property, however the server has written it', () => {
  const tables = { TD1: ['a', '1'] };
  expect([IsSelected(tables, 'TD1', 1, 1, '*'), IsSelected(tables, 'TD1', 1, 2, '*')]).toEqual(['*', '']);
  expect([IsSelected(tables, 'TD2', 1, 1, true), IsSelected(tables, 'TD2', 1, 1, 1)]).toEqual([false, 0]);
});

test('a column is a list of properties or has names for them, some of which it works out', () => {
  const column = { sName: 'Amount', _arrPeriods: () => 'Jan' };
  expect(getPropertyCol([undefined, 7], 1, 'nKey', 0)).toBe(7);
  expect(getPropertyCol(column, 3, 'sName', '')).toBe('Amount');
  expect(getPropertyCol(column, 3, '_arrPeriods()', '')).toBe('Jan');
  expect(getPropertyCol(null, 3, 'sName', 'none')).toBe('none');
  expect([getPropertyCol(column, 3, 'sName', '*', 'Amount'), getPropertyCol(null, 3, 'sName', '*', 1)]).toEqual([
    '*',
    '',
  ]);
});
