import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { getMasterFilter } from './entries';
import { haveUniqueMasterFilter } from './membersToMark';
import { AddMasterFilter, setMasterFilter } from './recording';
import { removeCurrentMF, removerMasterFilterElement } from './removal';

const region = (key: string) => `[Region].[Key].[${key}]`;
const product = (key: string) => `[Product].[Key].[${key}]`;
const setMF = vi.fn();

const textIn = (id: string) => document.querySelector<HTMLInputElement>(`#${id}`)?.value;
const shown = () => document.querySelector('td')?.textContent?.replaceAll('\u00a0', ' ').trim();

beforeEach(() => {
  setMF.mockReset();
  Object.assign(window, { setMF, aBISyncTo: {}, bOffline: true, bMasterFilter: true });
  page.aDimKeys[3] = [1, 2];
  page.aDimNames[3] = ['Region', 'Product'];
  page.aDimFNames[3] = ['[Region].[Key]', '[Product].[Key]'];
  document.body.innerHTML = `<input id="MasterFilter"><input id="MasterFilterSyncAut"><input id="currentMF">
    <input id="TD1_12_Filter"><table><tr><td sattMFILTERAUT="1"></td></tr></table>`;
  setMasterFilter('');
});

test('choices are recorded one for each dimension, posted, shown and found by member', () => {
  AddMasterFilter(3, '1,2', `${region('1')}_XWSep_`, 'North_XWSep_', 'TD1_12_Filter', 'TD1');
  AddMasterFilter('3', 1, `DIC [EXCEPT] ${region('2')} OR ${region('3')}`, 'South, <b>East</b>', 'DIM1', 'DIM1');
  AddMasterFilter(3, 2, '', 'nothing');
  expect(page.aMasterFilter).toEqual([
    [3, '1', `[EXCEPT] ${region('2')} OR ${region('3')}`, 'TD1_12_Filter', 'Region (South, <b>East</b>)', 'TD1'],
    [3, '2', 'XWSREMOVE', 'TD1_12_Filter', 'Product ()', 'TD1'],
  ]);
  expect(page.aUniqueMasterFilter).toEqual({ '2|3|1': true, '3|3|1': true });
  expect(shown()).toBe('Region (South, <b>East</b>)');
  expect([textIn('MasterFilter'), textIn('MasterFilterSyncAut')]).toEqual([getMasterFilter(), page.sMasterFilter]);
});

test('rows chosen together stay together', () => {
  const rows = [region('1'), product('5'), region('2'), product('5')];
  AddMasterFilter(3, '1,2,1,2', rows.join('_XWSep_'), 'N_XWSep_T_XWSep_S_XWSep_T');
  expect(getMasterFilter().split('_XWSep_')).toEqual([
    `3_XWDim_1_XWDim_${region('1')} OR ${region('2')}_XWDim__XWDim_Region (N, S)`,
    `3_XWDim_2_XWDim_${product('5')}_XWDim__XWDim_Product (T)`,
  ]);
  AddMasterFilter(3, 1, `${region('1')} OR ${region('2')}`, 'N_XWSep_S');
  expect(page.aMasterFilter[0]?.[4], 'no separator gets into an entry').toBe('Region (N, S)');
  AddMasterFilter(3, '1,2', '', 'All');
  expect(page.aMasterFilter.map(([, , term]) => term)).toEqual(['XWSREMOVE', 'XWSREMOVE']);
});

test('the page brings its entries along, also short ones', () => {
  const stored = `3_XWDim_1_XWDim_${region('1')}_XWDim_DIM1_XWDim_Region (North)`;
  setMasterFilter(`_XWSep_${stored}_XWSep_3_XWDim_2_XWDim_7`);
  expect(getMasterFilter()).toBe(`${stored}_XWSep_3_XWDim_2_XWDim_7_XWDim__XWDim_Product ()`);
  expect(page.aUniqueMasterFilter).toEqual({ '1|3|1': true, '7|3|2': true });
  setMasterFilter('');
  expect(haveUniqueMasterFilter()).toBe(false);
});

test('a stored selection names its own cube and dimension', () => {
  AddMasterFilter(9, 9, `3_XWSep2_2_XWSep2_${product('5')}_XWSep2_TD1_12_Filter`, 'Tea');
  expect(page.aMasterFilter).toEqual([['3', '2', product('5'), 'TD1_12_Filter', 'Product (Tea)', undefined]]);
});

test('the button beside a choice takes it back everywhere', () => {
  AddMasterFilter(3, 1, region('1'), 'North');
  document.querySelector<HTMLElement>('td button')?.click();
  expect(setMF.mock.lastCall).toEqual(['ENL', 'XWSREMOVE', '[Region].[Key]', null, '1', ['All - Region'], '3', 'ENL']);
  AddMasterFilter(3, 1, 'XWSREMOVE', 'All');
  expect([shown(), haveUniqueMasterFilter()]).toEqual(['...', false]);
});

test('a control that shows the choice takes it back itself', () => {
  const clicked: string[] = [];
  document.body.insertAdjacentHTML(
    'beforeend',
    `<input id="paramDim_3_1"><input id="DescparamDim_3_1"><i id="DIM1_MD_C">13</i><i id="DIM1_MD_D">1</i>
    <i id="DIM2_MD_C">3</i><i id="DIM2_MD_D">1</i><i id="DIM2_MD_I">paramDim_3_1</i><i id="DIM2_count">4</i>
    <input type="checkbox" id="DataAll2" checked><button id="DIMOk2"></button>
    <i id="DIM4_multiple">SH4</i><button id="tf_all_SH4_Product_XWSpace__XWParO_all_XWParC_"></button>`,
  );
  for (const control of document.querySelectorAll<HTMLElement>('input, button')) {
    control.addEventListener('click', () => clicked.push(control.id));
  }
  page.aDimNames[3] = ['Region', 'Product (all)'];
  page.aMetaFilters.SH4 = [3, '2,11'];
  Object.assign(window, { aBISyncTo: { DIM1: 'TD1', DIM4: 'TD1', DIM2: 'TD1' } });
  for (const dimension of [2, 1]) removerMasterFilterElement(3, dimension, 'XWSREMOVE', 'All');
  expect(clicked).toEqual(['tf_all_SH4_Product_XWSpace__XWParO_all_XWParC_', 'DataAll2', 'DIMOk2']);
  expect(document.querySelector<HTMLInputElement>('#DataAll2')?.checked).toBe(true);
  expect([textIn('paramDim_3_1'), textIn('DescparamDim_3_1')]).toEqual(['XWSREMOVE', 'All']);
  expect(setMF).not.toHaveBeenCalled();
});

test('the table that chose last forgets its filter, found by whole keys', () => {
  setMasterFilter('13_XWDim_1_XWDim_5_XWDim_TD9_12_Filter_XWSep_3_XWDim_1_XWDim_5_XWDim_TD1_12_Filter');
  const fill = (id: string, value: string) => Object.assign(document.querySelector(`#${id}`) ?? {}, { value });
  fill('MasterFilter', getMasterFilter());
  fill('currentMF', 'TD1_12_Filter');
  fill('TD1_12_Filter', 'x');
  removeCurrentMF(3, 1, region('1'));
  expect(textIn('currentMF')).toBe('TD1_12_Filter');
  removeCurrentMF(3, 1, 'XWSREMOVE');
  expect([textIn('currentMF'), textIn('TD1_12_Filter')]).toEqual(['', '']);
});
