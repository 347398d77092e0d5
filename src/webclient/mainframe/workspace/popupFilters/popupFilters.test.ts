import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { attachFilterForm } from './form';

const StgParams = vi.fn();

beforeEach(() => {
  document.body.innerHTML = '<iframe id="mainFrame"></iframe><div id="details"></div>';
  const frame = document.querySelector('iframe')?.contentWindow ?? {};
  Object.assign(frame, { StgParams: StgParams.mockClear() });
  page.detailTabbar = ui.tabs(document.getElementById('details') as HTMLElement);
  page.detailTabbar.add('details_filters', 'Filters');
  page.aUserModels = [{ value: 3, text: 'Sales' }, [5, 'Costs']];
  page.aUserModelsAttrs = {
    3: [
      ['3_2', 'Region'],
      ['3_21', 'Town'],
    ],
    5: [['5_2', 'Supplier']],
  };
});

const rows = (list: string) => Array.from(document.querySelectorAll(`#${list} > li`), ({ textContent }) => textContent);
const stage = (chosen: string) => Object.assign(Array(20).fill(0), { 8: 3, 17: chosen });
const wish = (name: string) => {
  const row = Array.from(document.querySelectorAll('li')).find(({ textContent }) => textContent === name);
  row?.dispatchEvent(new MouseEvent('dblclick'));
};
const save = () => document.getElementById('btnSave')?.click();

test('attributes of several models are chosen, and those that the person has lost are left out', () => {
  attachFilterForm(stage('9_1,5_2,5_2'));
  expect([rows('grdListMain'), rows('grdListAssoc')]).toEqual([['Region', 'Town'], ['Supplier - Costs']]);
  wish('Region');
  expect([rows('grdListMain'), rows('grdListAssoc')]).toEqual([['Town'], ['Supplier - Costs', 'Region - Sales']]);
  save();
  const models = document.querySelector('select') as HTMLSelectElement;
  models.value = '5';
  models.dispatchEvent(new Event('change'));
  expect(rows('grdListMain')).toEqual([]);
  wish('Supplier - Costs');
  wish('Region - Sales');
  expect([rows('grdListMain'), rows('grdListAssoc')]).toEqual([['Supplier'], []]);
  save();
  expect(StgParams.mock.calls).toEqual([
    ['Stage', 'save_globaldims', '5_2,3_2', 0],
    ['Stage', 'save_globaldims', '', 0],
  ]);
});

test('who chooses by keyboard stays in the list', () => {
  attachFilterForm(stage(''));
  const [first] = document.querySelectorAll<HTMLElement>('#grdListMain > li');
  first?.focus();
  first?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  expect(document.activeElement?.textContent).toBe('Town');
});

test('without a model there is no form', () => {
  attachFilterForm(['1024x768']);
  attachFilterForm(null);
  expect(document.getElementById('btnSave')).toBeNull();
});
