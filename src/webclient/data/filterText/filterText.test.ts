import { expect, test } from 'vitest';
import { page } from '../../../page';
import { GetRawData, getDimFName, getDimsFNames, getFDimKey, getLevelsFilter, removeFilterDims } from './dimensions';
import { UpdateLevels, UpdateMultLevels } from './levels';
import { AddDimFilter, AddMultDimsFilter } from './merging';
import { FiltertoArray, membersIn } from './terms';

const REGION = '[Region].[Key]';
const PRODUCT = '[Product].[Key]';
const region = (key: string) => `${REGION}.[${key}]`;
const product = (key: string) => `${PRODUCT}.[${key}]`;
const group = (...combinations: string[]) => `((${combinations.join(') OR (')}))`;

const north = region('1');
const tea = product('10');
const northTea = `${north} AND ${tea}`;
const southCoffee = `${region('2')} AND ${product('20')}`;

test('a filter is read term by term', () => {
  const except = `[EXCEPT] ${group(northTea, southCoffee)}`;
  const text = `${north} OR ${region('2')} AND ${tea} AND ${except} AND ${region('3')}_XWSep_${north}`;
  expect(FiltertoArray(text)).toMatchObject([
    { type: 0, aFilter: `${north} OR ${region('2')}`, bNot: false },
    { type: 0, aFilter: tea, bNot: false },
    { type: 1, text: except, aF: [`((${northTea})`, `(${southCoffee}))`], bNot: true },
    { type: 0, aFilter: region('3'), bNot: false },
    { type: 0, aFilter: north, bNot: false },
  ]);
  expect(FiltertoArray('')).toEqual([]);
});

test('a member key may hold brackets', () => {
  const term = `[EXCEPT] ${region('a]b')} OR ${region('c (d)')} OR ${region('[e]')}`;
  expect(membersIn(term).map(({ key }) => key)).toEqual(['a]b', 'c (d)', '[e]']);
});

test('a changed dimension replaces its terms', () => {
  const both = group(northTea);
  const cases: [filter: string, name: string, term: string, merged: string][] = [
    ['', REGION, north, north],
    [`[EXCEPT] ${north} AND ${tea}`, REGION, region('2'), `${tea} AND ${region('2')}`],
    [`${north} AND ${tea} AND ${both}`, REGION, 'XWSREMOVE', `${tea} AND ${both}`],
    [`${north} AND ${both}`, REGION, region('2'), `${region('2')} AND ${both}`],
    [`${north} AND ${both}`, 'MULT', group(southCoffee), `${north} AND ${group(southCoffee)}`],
  ];
  for (const [filter, name, term, merged] of cases) expect(AddDimFilter(filter, name, term), filter).toBe(merged);
});

test('a choice for several dimensions keeps every chosen combination', () => {
  const merged = (filter: string, terms: string) => AddMultDimsFilter(filter, [REGION, PRODUCT], terms);
  const south = region('2');
  expect(merged(north, '')).toBe(north);
  expect(merged(northTea, south), 'a missing part is no filter').toBe(south);
  expect(merged(group(northTea), `${south}_XWSep_${tea}`)).toBe(group(`${south} AND ${tea}`));
  expect(merged(group(northTea, southCoffee), `_XWSep_${product('30')}`)).toBe(group(product('30')));
  expect(AddMultDimsFilter(group(northTea, southCoffee), [REGION], region('3'))).toBe(
    group(`${tea} AND ${region('3')}`, `${product('20')} AND ${region('3')}`),
  );
  expect(AddMultDimsFilter(group(northTea), [REGION], `[EXCEPT] ${south}`)).toBe(`[EXCEPT] ${south} AND ${group(tea)}`);
  expect(merged(group(northTea, southCoffee), 'XWSREMOVE')).toBe('');
});

test('several rows chosen together all count', () => {
  const rows = [north, tea, region('2'), tea].join('_XWSep_');
  const names = [REGION, PRODUCT, REGION, PRODUCT];
  expect(AddMultDimsFilter(region('3'), names, rows)).toBe(`${north} OR ${region('2')} AND ${tea}`);
  expect(UpdateMultLevels('1,9', '1,2,1,2', rows)).toBe('9,1,2');
  const different = [north, tea, region('2'), product('20')].join('_XWSep_');
  const both = AddMultDimsFilter(region('3'), names, different);
  const members = `${north} OR ${region('2')} AND ${tea} OR ${product('20')}`;
  expect(both, 'but no other combination').toBe(`${members} AND ${group(northTea, southCoffee)}`);
  expect(AddDimFilter(both, PRODUCT, 'XWSREMOVE')).toBe(`${north} OR ${region('2')}`);
  expect(AddMultDimsFilter(both, [REGION, PRODUCT], `${north}_XWSep_${tea}`)).toBe(northTea);
  expect(AddMultDimsFilter(north, [''], 'XWSREMOVE'), 'a dimension without a name takes nothing away').toBe(north);
});

test('the level list follows the filter', () => {
  expect(UpdateLevels('3,5,x,0,7', 5, north)).toBe('3,7,5');
  expect(UpdateLevels('3,5,7', '5', ' XWSREMOVE ')).toBe('3,7');
  expect(UpdateMultLevels('1,2,9', '1,2,9', `${north}_XWSep_XWSREMOVE`)).toBe('9,1');
  expect(UpdateMultLevels('1,2', '1', ' ')).toBe('');
});

test('the catalogue tells which dimensions a filter names', () => {
  page.aDimKeys[3] = [1, 2];
  page.aDimFNames[3] = [REGION, PRODUCT];
  expect(getDimFName(3, '2')).toBe(PRODUCT);
  expect(getDimFName(4, 2)).toBeNull();
  expect(getDimsFNames('3', '2,5')).toEqual([PRODUCT, null]);
  expect(getLevelsFilter(3, `${tea} AND ${north}`)).toEqual(['1,2', [REGION, PRODUCT]]);
  expect(getFDimKey(3, tea)).toBe(2);
  expect(getFDimKey(3, '')).toBe(-1);
  expect(removeFilterDims('2', 3, `${northTea} AND [EXCEPT] ${tea}`)).toBe(north);
  expect(removeFilterDims(2, 3, '3_XWSep2_2_XWSep2_XWSREMOVE')).toBe('');
  expect(removeFilterDims('5', 3, northTea)).toBe(northTea);
});

test('a filter gives the keys of its members', () => {
  const cases: [filter: string, separator: string, keys: string][] = [
    [region('«P».«F».&«12»'), '', '12'],
    [region('«P».«Tools»'), '', 'Tools'],
    [`${north} OR ${region('2')}`, ',', '1,2'],
    [`[EXCEPT] ${north} OR ${region('2')}`, ',', '*,1,2'],
    [`[EXCEPT] ${north} OR ${region('2')}`, '', '12'],
    ['XWSREMOVE', ',', ''],
    ['[Region].[1]', ',', ''],
  ];
  for (const [filter, separator, keys] of cases) expect(GetRawData(3, 1, filter, separator), filter).toBe(keys);
});
