import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { submenu } from '../../../common/menus/testMenus';
import { at, design, own } from '../testMenus';

test('a pivot table offers what can be done with its chart or view', () => {
  design({ INFO: { '155_1': ['', 0], '155_2': [1, 3] }, FILTER: { '155_2': 'rows' } });
  const aMetaTD = { TD1: at({ 87: 0 }), TD2: at({ 62: 1, 64: '1', 86: 'MAP3', 87: 1, 88: 1 }) };
  Object.assign(page, { aMetaTD, oXylarMaps: { MAP3: { effect: 'HeatMap' } }, bSeg_Excel: 0 });
  const plain = own('155_1');
  const drawn = own('155_2');
  expect([plain[0], drawn.slice(0, 2)]).toEqual([submenu(plain, 'Draw Table'), ['*Show table', 'Filter']]);
  const views = ['Grafo', 'Wheel', 'Tree', 'Tree Map'];
  expect(plain[0]).toEqual(['Draw Table', 'Chart', ...views, 'Heat Map', 'Venn']);
  expect(submenu(drawn, 'Draw Table')).toEqual(['Draw Table', 'Chart', ...views, '*Heat Map', 'Venn']);
  const typed = 'Show As - Data Entry Table';
  expect(submenu(plain, 'New Functionality').slice(1)).toEqual([typed, '-Filter chart by row']);
  const rows = [typed, '*Filter chart by row', '*Show chart of Total row'];
  expect(submenu(drawn, 'New Functionality').slice(1)).toEqual(rows);
  expect(drawn).toContain('*Use as Template');
  expect(drawn).not.toContain('Export to a spreadsheet');
});

test('a chronological table has the submenus of its toolbar, and shows what is hidden', () => {
  design({ INFO: { '82_5': [1, 0, '', 'C1', ''] } });
  Object.assign(page, { bSeg_Excel: 1 });
  const titles = own('82_5').map((row) => (Array.isArray(row) ? row[0] : row));
  const submenus = ['Add', 'Format', 'Show', 'Sort', 'Priority', 'Templates'];
  const first = ['*Draw Table', 'Export to a spreadsheet', 'Name', '---'];
  expect(titles).toEqual([...first, ...submenus, 'Show Hidden Columns']);
});
