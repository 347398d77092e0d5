/*
 * Checks the menus of values, progress bars, banners, gauges and maps. Each test stores settings
 * by their places with `design`, then reads the rows that `own` returns, where a star marks a tick
 * and a nested list is a submenu with its title first.
 */
import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { submenu } from '../../../common/menus/testMenus';
import { at, design, own } from '../testMenus';

test('a value links to a dashboard, and gives its chart to others', () => {
  // Place 8 is the link, 9 the cube and 10 the chart. Link 7 is unknown and must show as none.
  design({ INFO: { '115_1': at({ 8: 7, 9: 0 }), '115_2': at({ 8: 3, 9: 4, 10: 1 }) } });
  const links = (component: string) => submenu(own(component), 'Link').filter((row) => row.includes('*'));
  expect([links('115_1'), links('115_2')]).toEqual([['*None'], ['*Dashboard']]);
  expect(own('115_1')).not.toContain('Synchronize...');
  expect(own('115_2')).toEqual(expect.arrayContaining(['Synchronize...', '*Chart', 'Add Cell...']));
});

test('a progress bar names the indicators that it has', () => {
  // Both indicators have a name, but only the second has a filter, so "Old" must not appear.
  design({ INFO: { '100_1': at({ 0: 1, 7: 'Old', 8: 'Sales', 9: 'Bar' }) }, FILTER: { '100_1_2': 'x' } });
  const rows = own('100_1');
  // Four plain choices come before the two indicators.
  expect(rows.slice(4, 6)).toEqual([
    ['Indicator 1', 'Image', 'Fill Colour'],
    ['Indicator 2.- Sales', 'Filter', 'Image', 'Fill Colour'],
  ]);
  expect([rows[0], rows.slice(-3)]).toEqual(['*Show text', ['*Name', '---', 'Delete indicators']]);
});

test('a banner lists its indicators, and has a speed and a direction whatever is stored', () => {
  const indicators = { '104_1_0': ['', 'Sales'], '104_1_1': ['', '*Cost'] };
  // Speed 5 is not among the three positions, so 2 is ticked; direction 4 is the last one that
  // exists. The second banner stores nothing and must get the usual values.
  design({ INFO: { '104_1': at({ 2: 5, 3: 4, 8: 2 }), '104_2': [], ...indicators } });
  const both = ['Sales', '*Cost']; // the star is the name's own
  const rows = own('104_1');
  expect(submenu(rows, 'Indicators')).toEqual(['Indicators', 'Add', ['Delete', ...both], ['Filter', ...both]]);
  expect(submenu(rows, 'Speed')).toEqual(['Speed', '1', '*2', '3']);
  expect(submenu(rows, 'Show').at(-1)).toBe('*Top->Bottom');
  expect(submenu(own('104_2'), 'Indicators')).toEqual(['Indicators', 'Add']);
  expect(submenu(own('104_2'), 'Show')[1]).toBe('*Left->Right');
});

test('a gauge lists the needles whose data can be filtered', () => {
  // The first gauge defines three needles and has filters for two, so Rest is not listed. The
  // second has a filter but no needle.
  const FILTER = { '175_1_1': 'x', '175_1_2': 'x', '175_2_1': 'x' };
  design({ INFO: { '175_1': ['Sales@x°Cost@y°Rest@z_#needles#_°', 'Dial'], '175_2': ['_#needles#_', ''] }, FILTER });
  const needles = ['1 - Sales', '2 - Cost'];
  expect(own('175_1')).toEqual(['Properties', '*Name', ['Filter', ...needles], ['Delete', ...needles]]);
  // One filter against no names takes even the name entry away. A gauge without any entry has 0 of
  // both, so it keeps that entry.
  expect([own('175_2'), own('175_3')]).toEqual([['Properties'], ['Properties', 'Name']]);
});

test('a map shows or hides the table that feeds it', () => {
  design({});
  const oXylarMaps = { MapReg1: { TableData: 'TD4' }, MapReg2: { TableData: '' }, MapReg3: { TableData: 'TD5' } };
  // `design` sets only the components, so maps and tables are put on the page here. Place 88 with
  // 0 hides TD5; TD4 has no settings and counts as shown.
  Object.assign(page, { oXylarMaps, aMetaTD: { TD5: at({ 88: 0 }) } });
  // The second map has no table, so its menu ends after the first row.
  const table = ['*Show table', undefined, 'Show table'];
  expect(['180_1', '180_2', '180_3'].map((map) => own(map)[1])).toEqual(table);
});
