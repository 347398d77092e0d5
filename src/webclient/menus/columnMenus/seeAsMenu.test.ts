import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { MenuEntry } from '../../common/menus/entries';
import * as codes from '../../table/model/codes';
import { functionMenus, getSeeDupMenu } from './seeAsMenu';

beforeEach(() => Object.assign(page, { bNFTPeriod: false, bPivoteDates: false }));
afterEach(() => Object.assign(page, { IsEAS: 0, sLogginFrom: 'XYLAR' }));

const SALES = { nMask: 0, nType: codes.NFT_Indicator, nKey: 11, nVariationType: 0, nTypeVar: 0 };

/** All rows of the menus, those of submenus behind their titles. */
function rows(entries: readonly MenuEntry[], path = ''): string[] {
  return entries.flatMap((entry) => {
    if ('entries' in entry) return rows(entry.entries, `${path}${named(entry.title)} / `);
    return 'key' in entry ? `${path}${named(entry.label)}: ${entry.key}` : [];
  });
}
const named = (label: string) => label.split('_XWSep_', 1)[0];

const menuOf = (column: Partial<typeof SALES> = {}) => rows(functionMenus({ ...SALES, ...column }));

test.each([
  [{ nMask: codes.NFM_AcumulatedSup }, 'Function / *Accumulated: SEE,6'],
  [{ nMask: codes.NFM_RankingAsc }, 'Function / Ranking / *Ascendent: SEE,9'],
  [{ nMask: codes.NFM_Comparative }, 'Function / Variation / Icon / *Previous Period: SEE,11,0'],
  [
    { nMask: codes.NFM_Comparative, nVariationType: 999, nTypeVar: 2 },
    'Function / Variation / Pie / *Previous Year: SEE,11,999,2',
  ],
])('what a column is seen as is ticked', (column, ticked) => {
  expect(menuOf(column).filter((row) => row.includes('*'))).toEqual([ticked]);
});

test('a copy can be anything that the column can be, and an indicator of other periods', () => {
  const menu = menuOf();
  expect(menu).toContain('Duplicate As / Normal: DUP,0');
  expect(menu.at(-1)).toBe('Duplicate As / Comparative periods / Previous Year to Date: CMP,3');
  page.bNFTPeriod = 1;
  expect(menuOf().at(-1)).toBe('Duplicate As / KPI / Weight: DUP,32');
  const calculated = menuOf({ nType: codes.NFT_Calculated }).join('\n');
  expect(calculated).toContain('DUP,36');
  expect(calculated).not.toMatch(/DUP,(?:11|13|18|21|28|37)\b/);
});

test('an analysis offers copies only, also by its alarms', () => {
  const alarms = [5, 6].map((alarm_key) => ({ alarm_key, is_target: false, is_init: false }));
  Object.assign(parent, { aInds: { 11: { a_alarms: alarms } } });
  page.aProperties = { 5: [5, 'Too low', '', '', '', '', false, false, false, ''] };
  expect(menuOf().join()).not.toContain('Too low');
  page.IsEAS = 1;
  expect(menuOf().filter((row) => !row.startsWith('Duplicate As / '))).toEqual([]);
  expect(menuOf().filter((row) => row.includes(',20'))).toEqual([
    'Duplicate As / Alert formatting / Too low: DUP,20,5',
  ]);
});

test('a page that makes a menu itself gets the submenus where it wants them', () => {
  const keys: unknown[] = ['Edit'];
  const labels: Parameters<typeof getSeeDupMenu>[1] = ['', 'Edit'];
  getSeeDupMenu(keys, labels, 1, '11,999,2', codes.NFT_Indicator, 11);
  expect([keys.length, labels.length]).toEqual([3, 4]);
  expect(labels[2]).toContain('Percentage_XWSep_SeeAs-Percentage.gif');
  expect((labels[2] as unknown[])[10]).toContainEqual([
    'Pie_XWSep_var_pie.gif',
    'Previous Period_XWSep_svpppie.gif',
    '*Previous Year_XWSep_svpypie.gif',
  ]);
  expect(keys[2]).toContain('DUP,0');
});
