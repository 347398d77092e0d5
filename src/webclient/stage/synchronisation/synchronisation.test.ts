import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { getKeysWhoSync } from './filteringDimensions';
import { addBISyncTo, followersOf, setBIWhoSync, sourcesOf } from './followers';

beforeEach(() => {
  document.body.innerHTML = `
    <i id="DIM1_MD_C">3</i><i id="DIM1_MD_D">2</i><i id="DIM1_PC">1</i>
    <i id="DIM2_MD_C">3</i><i id="DIM2_MD_D">12</i>
    <i id="DIM3_MD_C">3</i><i id="DIM3_MD_D">7</i><i id="DIM3_PC">0</i><input id="paramDim_3_7" value="[C].[K].[1]">
    <i id="IAFD_5" cubeK="3" dimK="9"></i>`;
  page.aOtherCubeDimensions = { '3_12_5': 40 };
  Object.assign(window, {
    aMetaFilters: { 'SHparamDim_3_2,5': [3, '2,5', '', '', '', '', '', 4] },
    oEASJovrelTable: { TD1: { nCubeKey: 3, _getInfoWindow: () => ',1,0,2,' } },
    oXylarMaps: { MAP1: { dimension: 6 } },
  });
});
afterEach(() => Object.assign(window, { bOffline: false, bMasterFilter: false }));

function follow(lists: Record<string, string>): void {
  page.aBISyncTo = lists;
  setBIWhoSync();
}

test("a component's request carries the dimensions of all that filters it", () => {
  follow({ DIM1: 'DIM2,CELL1', DIM2: 'DIM1, CELL1,,', DIM4: 'CELL1', DIM5: 'CELL1', TD1: 'CELL1', MAP1: 'CELL1' });
  expect(getKeysWhoSync('CELL1', '', 'Dims', undefined, 3)).toBe('2,12,5,9,1,6');
  expect(getKeysWhoSync('CELL1', '2,9', 'Dims', undefined, '3')).toBe('12,5,1,6');
  expect(getKeysWhoSync('CELL2', '', 'Dims', undefined, 3)).toBe('');
});

test('what is chosen in a table goes on filtering when the table shows another dimension', () => {
  follow({ TD1: 'CELL1' });
  page.aMasterFilter = [[3, '8', '[Group].[Key].[5]', 'TD1_61_Filter', 'Group (Shops)']];
  const keys = getKeysWhoSync('CELL1', '', 'Dims', undefined, 3);
  page.aMasterFilter = [];
  expect(keys).toBe('1,2,8');
});

test('a filter reaches another cube through the dimensions that both have', () => {
  follow({ DIM1: 'CELL1', DIM2: 'CELL1' });
  expect(getKeysWhoSync('CELL1', '', 'Dims', undefined, 5)).toBe('40');
});

test('the server applies a filter whose members the page lacks', () => {
  follow({ DIM3: 'CELL1' });
  const field = document.querySelector<HTMLInputElement>('#paramDim_3_7');
  const recorded = (term: string) => `3_XWSep2_7_XWSep2_${term}_XWSep2_paramDim_3_7`;
  const cases = { '[C].[K].[1]': '[C].[K].[1]', [recorded('[C].[K].[1]')]: '[C].[K].[1]', [recorded('XWSREMOVE')]: '' };
  for (const [value, filter] of Object.entries(cases)) {
    const cell = { sFilter: '' };
    if (field) field.value = value;
    expect(getKeysWhoSync('CELL1', '', 'Dims', undefined, 3, cell)).toBe('');
    expect(cell.sFilter, value).toBe(filter);
  }
});

test('what follows the field of a filter moves to the filter', () => {
  follow({ DIM1: 'CELL1,TD1', paramDim_3_2: 'TD1,TD2Col3' });
  addBISyncTo('DIM1', 'paramDim_3_2');
  addBISyncTo('DIM1', 'paramDim_3_2');
  expect(followersOf('DIM1')).toEqual(['CELL1', 'TD1', 'TD2Col3']);
  expect(page.aBISyncTo).not.toHaveProperty('paramDim_3_2');
});

test('offline, a master filter comes from maps and the main table too', () => {
  Object.assign(window, { bOffline: true, bMasterFilter: true });
  page.aComponentList = { TD1: false, TD2: false, MAP1: false, CELL1: false };
  follow({ DIM1: 'CELL1,TD1' });
  expect([sourcesOf('CELL1'), sourcesOf('TD1')]).toEqual([
    ['DIM1', 'TD1', 'MAP1'],
    ['DIM1', 'MAP1'],
  ]);
});
