import { expect, test } from 'vitest';
import { clone, copy, copy_WReplace, duplicate } from './deepCopy';

test('copies lists of lists, keyed lists and records', () => {
  const source = { TD1: ['Mes', null, { key: 'Año' }], n: 1 };
  const target: Record<string, unknown> = { own: true, n: 0 };
  copy(source, target, true);
  expect(target).toEqual({ own: true, n: 1, TD1: ['Month', null, Object.assign([], { key: 'Year' })] });
  expect(source.TD1[0]).toBe('Mes');

  const keys: unknown[] = [];
  copy_WReplace([5, ['a', null]], keys, 'CHNGD');
  expect(keys).toEqual(['CHNGD5', ['CHNGDa', null]]);
});

test('duplicates all but one entry, with the same records', () => {
  const table = { id: 'TD1' };
  const duplicated = duplicate(Object.assign([], { TD1: table, TD2: {}, list: [[1]], 7: 'x' }), false, 'TD2');
  expect(duplicated).toEqual(Object.assign([], { TD1: table, list: [[1]], 7: 'x' }));
  expect(Reflect.get(duplicated, 'TD1')).toBe(table);
  expect(duplicate(['a', 'b'], false, 0)).toHaveLength(2);
});

test('a clone shares nothing but functions', () => {
  const show = () => 1;
  const original = { list: [1, { since: new Date(5) }], show, none: null };
  const copied = clone(original);
  expect(copied).toEqual(original);
  expect(copied.show).toBe(show);
  expect(copied.list[1]).not.toBe(original.list[1]);
});
