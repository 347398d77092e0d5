/*
 * Checks the menus of links and texts through the ticks, marked by a star, that stored settings
 * put on their rows.
 */
import { expect, test } from 'vitest';
import { type Rows, submenu } from '../../../common/menus/testMenus';
import { at, design, menuOf } from '../testMenus';

test('a link ticks what it does, and is a text besides', () => {
  // Type 19 has an entry; 30 is beyond the last one and falls back to the dashboard.
  design({ INFO: { '110_1': [19], '110_2': [30], '10_1': at({ 4: 10, 6: 1 }) } });
  const ticked = (component: string) =>
    (submenu(menuOf(component), 'Link').flat() as string[]).filter((row) => row.startsWith('*'));
  expect(['110_1', '110_2'].map(ticked)).toEqual([['*Vorrin'], ['*Dashboard']]);
  const [, ...linkRows] = menuOf('110_2');
  expect(linkRows.map((row) => [row].flat()[0])).toEqual([
    'Text',
    'Image',
    'Border',
    'Transparent',
    '---',
    'Blocked',
    'Copy',
    'Delete',
  ]);
  expect([menuOf('10_1')[0], menuOf('10_1')[3]]).toEqual(['Text', '*Transparent']);
  // Place 10 counts from 0, so it ticks the last of eleven.
  expect((submenu(menuOf('10_1'), 'Image').at(-1) as Rows).at(-1)).toBe('*Tiles');
});
