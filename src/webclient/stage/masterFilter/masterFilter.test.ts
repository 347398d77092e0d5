import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { cMultiFilter } from '../../cells/declaration/multiFilter';
import { addPainter } from '../../cells/painting/setCellFill';
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import { LOADED, NOT_REQUESTED } from '../../table/model/arrival';
import { cJovrelTableColumn } from '../../table/model/column';
import { cJovrelTable } from '../../table/model/table';
import { endClickedChoice } from '../localRefill/clickedChoices';
import { followChoicesAgain } from '../localRefill/followChoicesAgain';
import '../synchronisation/followers';
import { endHiddenSelection, selectInTable, setMF } from './selecting';

const REGION = '[Region].[Key]';
const PRODUCT = '[Product].[Key]';
const north = `${REGION}.[1]`;
const tea = `${PRODUCT}.[10]`;
const group = '[Group].[Key].[7]';

const fieldValue = (id: string) => document.querySelector<HTMLInputElement>(`#${id}`)?.value;
const filters = () => Object.fromEntries(['TD4', 'TD5', 'TD6'].map((id) => [id, tables[id]?.sFilter]));
let tables: Record<string, cJovrelTable>;

beforeEach(() => {
  forgetCells();
  const modes = { bOffline: true, bMasterFilter: false, bMasterFilterSyncAut: false, bHaveMultiFilter: false };
  tables = Object.fromEntries(
    ['TD4', 'TD5', 'TD6'].map((id) => [id, Object.assign(new cJovrelTable(), { nDataFromGJD: 1, nCubeKey: 3 })]),
  );
  Object.assign(window, { ...modes, nAuxStage: 17, aMasterFilter: [], sADims: '', setJovrelTable2: vi.fn() });
  Object.assign(window, { oEASJovrelTable: tables, aSyncFilterComp: { TD4: 1, TD5: 1 } });
  page.aComponentList = { TD3: true, TD4: true, TD5: true, TD6: true };
  document.body.innerHTML = ['currentMF', 'TD3_17_Filter', 'TD9_17_Filter', 'paramDim_3_1_2']
    .map((id) => `<input id="${id}">`)
    .join('');
});

test('in the master filter, selections add up in the components that it reaches', () => {
  page.bMasterFilter = true;
  expect(setMF('TD3', north, REGION, null, '1', ['North'], 3, 'TD3')).toEqual(['TD4', 'TD5']);
  setMF('MAP2', tea, [REGION, PRODUCT], null, '1,2', ['Tea'], 3);
  setMF('MAP2', `${north}_XWSep_${tea}`, [REGION, PRODUCT], null, '1,2', ['North', 'Tea'], 3);
  expect(filters()).toEqual({ TD4: `${north} AND ${tea}`, TD5: `${north} AND ${tea}`, TD6: '' });
  expect(page.aMasterFilter[0]?.slice(0, 4)).toEqual([3, '1', north, 'TD3_17_Filter']);
  expect([fieldValue('TD3_17_Filter'), fieldValue('currentMF'), fieldValue('paramDim_3_1_2'), page.sADims]).toEqual([
    `3_XWSep2_1_XWSep2_${north}_XWSep2_TD3_17_Filter`,
    'MAP2',
    `3_XWSep2_1_XWSep2_${north}_XWSep_3_XWSep2_2_XWSep2_${tea}_XWSep2_MAP2`,
    ',paramDim_3_1,paramDim_3_2',
  ]);
  const south = `${REGION}.[2]`;
  const filter = [north, tea, south, tea].join('_XWSep_');
  const rows = { source: 'TD3', cube: 3, levels: '1,2,1,2', names: [REGION, PRODUCT, REGION, PRODUCT], filter };
  const inForm = (...terms: string[]) =>
    `${terms.map((term, place) => `3_XWSep2_${(place % 2) + 1}_XWSep2_${term}`).join('_XWSep_')}_XWSep2_TD3_17_Filter`;
  selectInTable(rows, []);
  expect(fieldValue('TD3_17_Filter'), 'one row after the other').toBe(inForm(north, tea, south, tea));
  selectInTable({ ...rows, isRange: true }, []);
  expect(fieldValue('TD3_17_Filter'), 'a range as one row').toBe(inForm(`${north} OR ${south}`, tea));
});

test('where data lack the dimension of a row, they are asked for again, and take the choice only if it still stands', () => {
  page.bMasterFilterSyncAut = true;
  page.aComponentList = { CELL1: true, CELL2: true, CELL3: true };
  page.aSyncFilterComp = { CELL1: 1, CELL2: 1, CELL3: 1 };
  Object.assign(page, { aBISyncTo: { TD6: 'CELL1,CELL2' }, aBIWhoSync: null });
  for (const [id, dimension] of Object.entries({ CELL1: 1, CELL2: 2, CELL3: 2 })) {
    Object.assign(declareCell(id), { nDataFromGJD: LOADED, compID: `G${id}` });
    answerRequest(`G${id}`, [], { aDims: [dimension] });
  }
  Object.assign(window, { GroupFillCells: vi.fn(), initializeCellFill: vi.fn() });
  setMF('TD6', north, REGION, null, '1', ['North'], 3);
  const states = page.aCells.map(({ nDataFromGJD, sFilter }) => [nDataFromGJD, sFilter]);
  expect(states).toEqual([
    [LOADED, north],
    [NOT_REQUESTED, ''],
    [LOADED, north], // its request would be the same again
  ]);
});

test('new data follow rows that were chosen together, and no other combination, until a filter takes their place', () => {
  page.bMasterFilter = true;
  const followers = { CELL1: true, CELL2: true };
  Object.assign(page, { aComponentList: followers, aSyncFilterComp: { CELL1: 1 }, aBISyncTo: { TD3: 'CELL1,CELL2' } });
  const [cell] = Object.keys(followers).map((id) => {
    return Object.assign(declareCell(id), { nDataFromGJD: LOADED, compID: `G${id}` });
  });
  const filterOfNewData = () => {
    Object.assign(cell ?? {}, { sFilter: '' });
    followChoicesAgain(new Set(['CELL1']));
    return cell?.sFilter;
  };
  const filter = [north, tea, `${REGION}.[2]`, `${PRODUCT}.[20]`].join('_XWSep_');
  const names = [REGION, PRODUCT, REGION, PRODUCT];
  selectInTable({ source: 'TD3', cube: 3, levels: '1,2,1,2', names, filter }, []);
  const chosen = cell?.sFilter;
  expect(chosen).toContain(`((${north} AND ${tea}) OR (`);
  expect(filterOfNewData()).toBe(chosen);
  setMF('paramDim_3_1', `${REGION}.[3]`, REGION, null, '1', [], 3);
  expect(filterOfNewData()).toBe(`${REGION}.[3] AND ${tea} OR ${PRODUCT}.[20]`);
  endClickedChoice('TD3');
});

test('where each selection replaces the ones before, choices in dimension filters stay', () => {
  page.bMasterFilterSyncAut = true;
  const column = Object.assign(new cJovrelTableColumn(), { indicatorCubeKey: 3 });
  Object.assign(tables.TD4 ?? {}, { aColumns: { 3: column } });
  page.aBISyncTo = { TD9: 'TD4Col3' };
  setMF('paramDim_3_3', group, '[Group].[Key]', null, '3', ['Retail'], 3);
  selectInTable({ source: 'TD9', cube: 3, levels: '2', names: PRODUCT, filter: tea }, ['Tea']);
  expect(column.sFilter).toBe(tea);
  setMF('TD3', north, REGION, null, '1', ['North'], 3);
  expect(column.sFilter, 'it follows the other table alone').toBe('');
  expect(filters()).toEqual({ TD4: `${group} AND ${north}`, TD5: `${group} AND ${north}`, TD6: '' });
  expect(page.aMasterFilter.map(([, , , filterId]) => filterId)).toEqual(['paramDim_3_3', 'TD3_17_Filter']);
});

test('a row or region that is taken back leaves what a filter of the same dimension says', () => {
  page.bMasterFilterSyncAut = true;
  const both = `${north} OR ${REGION}.[2]`;
  page.aBISyncTo = { DIM1: '' };
  document.body.innerHTML += `<input id="paramDim_3_1" value="${both}">
    <i id="DIM1_MD_I">paramDim_3_1</i><i id="DIM1_MD_K">${both}</i>`;
  setMF('paramDim_3_1', both, REGION, null, '1', ['North, South'], 3, 'DIM1');
  const regions = [north, 'XWSREMOVE'].flatMap((filter) =>
    ['TD3', 'MAP2'].map((source) => {
      setMF(source, filter, REGION, null, '1', [''], 3);
      return [tables.TD4?.sFilter, page.aMasterFilter[0]?.[2]];
    }),
  );
  expect(regions).toEqual([north, north, both, both].map((filter) => [filter, filter]));
  expect(fieldValue('paramDim_3_1')).toContain(both);
  setMF('TD3', north, REGION, null, '1', ['North'], 3);
  setMF('TD9', tea, PRODUCT, null, '2', ['Tea'], 3);
  expect(filters(), 'the second selection replaces the first').toEqual({
    TD4: `${both} AND ${tea}`,
    TD5: `${both} AND ${tea}`,
    TD6: '',
  });
  setMF('TD3', north, REGION, null, '1', ['North'], 3);
  endHiddenSelection('TD3', [2]);
  expect(filters(), 'the table shows products now').toEqual({ TD4: both, TD5: both, TD6: '' });
});

test('a row that is taken back leaves what a list over several dimensions says of each', () => {
  page.bMasterFilter = true;
  page.aDimNames[3] = ['Region', 'Product'];
  document.body.innerHTML += `<input id="paramDim_3_1,2" value="${north}_XWSep_${tea}">
    <input id="DescparamDim_3_1,2" value="Region: North, Product: Tea, green">`;
  for (const filter of [`${PRODUCT}.[20]`, 'XWSREMOVE']) setMF('TD3', filter, PRODUCT, null, '2', ['Coffee'], 3);
  expect(page.aMasterFilter.map(([, , term, , description]) => [term, description])).toEqual([
    [tea, 'Product (Product: Tea, green)'],
    [north, 'Region (Region: North)'],
  ]);
});

test('a map that was filtered itself shows all its regions once it is the one that filters', () => {
  page.bMasterFilterSyncAut = true;
  document.body.innerHTML += '<input id="paramDim_3_1">';
  page.aComponentList.MAP2 = true;
  page.aSyncFilterComp.MAP2 = 1;
  const cell = Object.assign(declareCell('MAP2'), { compID: 'GC1', nDataFromGJD: LOADED });
  answerRequest('GC1', [['1 North', '10 Tea', 100, 1]]);
  const shown: string[] = [];
  addPainter(/^MAP2$/, () => shown.push(cell.sFilter) > 0);
  setMF('TD3', tea, PRODUCT, null, '2', ['Tea'], 3);
  setMF('MAP2', north, REGION, null, '1', ['North'], 3);
  expect(shown).toEqual([tea, '']);
});

test('components that filter side by side give up what they took over before', () => {
  page.bOffline = false;
  for (const id of ['TD4', 'TD5']) page.aMultiFilter[id] = new cMultiFilter(3, 1, '', '');
  expect(setMF('TD4', `${north}_XWSep_${tea}`, [REGION, PRODUCT], null, '1,2')).toEqual(['TD5', 'TD3', 'TD6']);
  setMF('TD6', group, '[Group].[Key]', null, '3');
  expect(filters()).toEqual({ TD4: group, TD5: group, TD6: `${north} AND ${tea}` });
  expect(fieldValue('currentMF')).toBe('');
});

test('without such settings the server sees to it', () => {
  page.bOffline = false;
  expect(setMF('TD3', north, REGION, null, '1', ['North'], 3)).toEqual([]);
  expect(filters()).toEqual({ TD4: '', TD5: '', TD6: '' });
});
