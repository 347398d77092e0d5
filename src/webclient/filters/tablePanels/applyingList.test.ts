import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import { getDimFName } from '../../data/filterText/dimensions';
import { fillBISyncTo } from '../../stage/localRefill/fillBISyncTo';
import { postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { setFilterShowHide } from './applyingList';

afterEach(() => vi.restoreAllMocks());

Object.assign(parent, { getDimFName }); // where data frames look for it

const TEA = '[Product].[Key].[10]';
let posts: unknown[];

/** The dashboard has a list of products, which these components follow. */
function listFor(followers: string): void {
  const fields = ['paramDim_3_2', 'DescparamDim_3_2'].map((id) => `<input id="${id}" name="${id}">`);
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div><p id="TXT1"></p><b id="CELL1">300</b>
    <form id="ScenForm">${fields.join('')}</form>`;
  posts = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action'), ...new FormData(this).values()]);
  });
  forgetCells();
  Object.assign(page, { bMaySincFilters: true, bApplyFilters: 0, aMetaFilters: {} });
  page.aMetaFilters.SHparamDim_3_2 = [3, '2', '', '', '', '', '', 4];
  page.aBISyncTo = { DIM4: followers };
}

test('a list of members refills what follows it, or has the server do it', () => {
  listFor('TXT1');
  setFilterShowHide('SHparamDim_3_2', [TEA], ['Product: Tea']);
  expect([posts, document.getElementById('TXT1')?.textContent]).toEqual([[], 'Product: Tea']);
  page.aBISyncTo = { DIM4: 'TD1Unknown,nothing' };
  setFilterShowHide('SHparamDim_3_2', ['', 'XWSREMOVE'], []);
  expect(posts).toEqual([['JOVREL_STAGE_12_paramDim_3_2.php', '_XWSep_XWSREMOVE', 'All']]);
});

test('a list whose choice waits filters nothing where a clicked row is taken back', () => {
  listFor('TXT1');
  Object.assign(page, { bApplyFilters: 1, aBISyncTo: { TD1: 'TXT1' } });
  setFilterShowHide('SHparamDim_3_2', [TEA], ['Product: Tea']);
  for (const term of ['[Product].[Key].[20]', 'XWSREMOVE']) fillBISyncTo('TD1', term, '[Product].[Key]', null, 2);
  expect(document.getElementById('TXT1')?.textContent).toBe('All');
});

test.each([
  { data: 'all products', shown: '100' },
  { data: 'no products', aDims: [1, 3], shown: '300' },
  { data: 'the products that the server has chosen', gjdFilter: TEA, shown: '300' },
  { data: 'a month that makes way for another', isStepping: true, shown: '300' },
  { data: 'all products, and a table to type into follows', typed: '<input name="TD8_inputValue">', shown: '300' },
  { data: 'all products, and another table is to type into', typed: '<input name="TD9_inputValue">', shown: '100' },
])('the page has data of $data: the value becomes $shown', ({ aDims = [1, 2], gjdFilter = '', ...more }) => {
  const { isStepping, typed = '', shown } = more;
  listFor(typed ? 'CELL1,TD8' : 'CELL1');
  document.body.insertAdjacentHTML('beforeend', typed);
  const rows = ['10 Tea', '20 Coffee'].map((product, place) => ['1 North', product, 100 * (place + 1)]);
  answerRequest('GC1', rows, { aDims });
  const loaded = { compID: 'GC1', nDataFromGJD: 1, bMayPeriods: false, bFilled: true } as const;
  const value = Object.assign(declareCell('CELL1'), loaded, { gjdFilter });
  if (isStepping) postIntoUpdateFrame('JOVREL_STAGE_12_paramDate_1.php', { expects: 'change' });
  setFilterShowHide('SHparamDim_3_2', [TEA], ['Product: Tea']);
  expect(document.getElementById('CELL1')?.textContent).toBe(shown);
  expect(value.bFilled, 'texts do not wait for an answer that may not come').toBe(true);
  expect(posts).toHaveLength(shown === '100' ? 0 : 1);
});

test('a choice that the server applies is in the master filter, too, as the new data follow that', () => {
  listFor('CELL1');
  Object.assign(page, { bOffline: true, bMasterFilter: true });
  const value = Object.assign(declareCell('CELL1'), { gjdFilter: TEA, bFilled: true });
  postIntoUpdateFrame('JOVREL_STAGE_12_paramDate_1.php', { expects: 'change' });
  setFilterShowHide('SHparamDim_3_2', [TEA], ['Product: Tea']);
  expect(page.aMasterFilter.map(([, , term]) => term)).toEqual([TEA]);
  expect(value.bFilled, 'texts do not wait for an answer that may not come').toBe(true);
  expect(document.querySelector<HTMLInputElement>('#paramDim_3_2')?.value, 'as the server knows it').toBe(TEA);
  Object.assign(page, { bOffline: false, bMasterFilter: false, aMasterFilter: [] });
});
