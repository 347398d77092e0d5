/*
 * Checks which entries the menus of dimension and period filters offer for given properties. Each
 * test lays out components with design, reads their rows with own and looks into single submenus.
 */
import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { submenu } from '../../../common/menus/testMenus';
import { at, design, own } from '../testMenus';

test.each<[string, Record<number, unknown>, string[]]>([
  ['as such, with a border and what it begins with', { 3: 0, 5: 3, 7: 2 }, ['Border', 'Restore']],
  ['with other dimensions, which begin anew', { 3: 0, 4: '5,6' }, ['Border']],
  ['as a table', { 3: 1 }, []],
])('a dimension filter shows %s', (_, properties, titles) => {
  design({ INFO: { '140_1': at(properties) } });
  const rows = own('140_1');
  // A submenu is an array that begins with its title, while a plain entry is a string; only the
  // titles are kept.
  const all = rows.flatMap((row) => (Array.isArray(row) ? [row[0]] : []));
  expect(all.slice(all.indexOf('Show As') + 1)).toEqual(titles);
  // Only the first case fills place 5, and without a cube the entry is missing.
  expect(rows.includes('Select Elements...')).toBe(5 in properties);
  expect(submenu(rows, 'Restore')?.at(-1)).toBe(titles.includes('Restore') ? '*Last element' : undefined);
});

test('a period filter offers the other types of periods, and its title only in a table', () => {
  // The first filter is of type 4 and shows as a filter; the second shows as a table with its
  // title.
  design({ INFO: { '120_1': at({ 0: '4', 4: 1, 5: 0 }), '120_2': at({ 5: 1, 6: 1 }) } });
  Object.assign(page, { gaPeriodKeys: [2, 4, 5], gaPeriodDescs: ['Week', 'Month', 'Year'] });
  const plain = own('120_1');
  const table = own('120_2');
  expect(submenu(plain, 'Period')).toEqual(['Period', 'Week', 'Year']);
  expect([plain.includes('*Range'), table.includes('*Range')]).toEqual([true, false]);
  expect([submenu(plain, 'Properties').length, submenu(table, 'Properties').at(-1)]).toEqual([2, '*Show Title']);
});
