import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { cCellFill } from '../../cells/declaration/cell';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import { calculateWhenFilled, resetCellFilled } from '../../cells/filledState';
import { shownCell } from '../../cells/lookups';
import { setCellFill } from '../../cells/painting/setCellFill';
import { AddParamDateMove } from '../../cells/periodControl/periodControl';
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import { getDimFName } from '../../data/filterText/dimensions';
import { NFM_Comparative, NFT_Indicator } from '../../table/model/codes';
import { cJovrelTableColumn } from '../../table/model/column';
import { cJovrelTableRow } from '../../table/model/row';
import { cJovrelTable } from '../../table/model/table';
import { UpdateHtml } from '../replies/elementUpdates';
import '../synchronisation/followers';
import { endClickedChoice } from './clickedChoices';
import { fillBISyncTo } from './fillBISyncTo';
import { followChoicesAgain } from './followChoicesAgain';
import { notePeriodOfNewData } from './ownSteps';
import { tellFollowers } from './tellFollowers';

const REGION = '[Region].[Key]';
const PRODUCT = '[Product].[Key]';
const north = `${REGION}.[1]`;
const tea = `${PRODUCT}.[10]`;

Object.assign(parent, { getDimFName }); // where data frames look for it

/** A control for the months from March 2024 on. */
const monthAt = (step: number) => new Date(Date.UTC(2024, 2 + step)).toISOString().slice(0, 10);
const STEPS = Array.from({ length: 16 }, (_, place) => place - 4);

let setJovrelTable2: ReturnType<typeof vi.fn>;

beforeEach(() => {
  forgetCells();
  setJovrelTable2 = vi.fn();
  Object.assign(window, { setJovrelTable2, oEASJovrelTable: {}, SaveDataDivEsc: undefined, bOffline: false });
  page.aOtherCubeDimensions = { '3_1_5': 10, '3_2_5': 40 };
  page.aDimKeys[5] = [40];
  page.aDimFNames[5] = ['[Article].[Key]'];
  document.body.innerHTML = '';
  page.aParamDates = {};
  for (const step of STEPS) AddParamDateMove(1, step, monthAt(step), `month ${step}`, 4, false, monthAt(step));
  answerRequest('GC1', [
    ['1 North', '10 Tea', 100, 1],
    ['1 North', '20 Coffee', 200, 2],
    ['2 South', '10 Tea', 40, 4],
  ]);
});

/** A cell whose data are in, and the element that shows its value. */
function loadedCell(id: string, settings: Parameters<typeof declareCell>[1] = {}) {
  document.body.insertAdjacentHTML('beforeend', `<span id="${id}"></span>`);
  const date = monthAt(Number(/_paramDate_1_(.*)/.exec(id)?.[1] ?? 0));
  return Object.assign(declareCell(id, { InitialDate: date, FinalDate: date, ...settings }), {
    compID: 'GC1',
    nDataFromGJD: 1,
    bMayPeriods: false,
  } as const);
}

function loadedTable(id: string, settings: Partial<cJovrelTable> = {}): cJovrelTable {
  const table: cJovrelTable = Object.assign(new cJovrelTable(), { nDataFromGJD: 1, nCubeKey: 3 }, settings);
  Object.assign(page.oEASJovrelTable ?? {}, { [id]: table });
  return table;
}

const getCell = (id: string) => page.aCells[page.aCellsIdsIndex[id] ?? -1] as cCellFill;
const textOf = (id: string) => document.getElementById(id)?.textContent;
const choose = (term: string, cube = 3) => fillBISyncTo('DIM1', term, PRODUCT, null, 2, 'Tea', true, false, cube);

test('what is chosen on a map holds for new data, until its dimension is chosen elsewhere', () => {
  page.aBISyncTo = { MAP1: 'CELL1,CELL2', DIM2: 'CELL1' };
  const filtersOfNewData = (...renewed: string[]) => {
    forgetCells();
    const cells = ['CELL1', 'CELL2'].map((id) => loadedCell(id));
    followChoicesAgain(new Set(renewed));
    return cells.map(({ sFilter }) => sFilter);
  };
  loadedCell('CELL1');
  fillBISyncTo('MAP1', north, REGION, null, 1);
  choose(tea);
  expect(filtersOfNewData('CELL1'), 'the other has its data still').toEqual([north, '']);
  expect(filtersOfNewData('CELL1', 'CELL2')).toEqual([north, north]);
  fillBISyncTo('DIM2', `${REGION}.[2]`, REGION, null, 1);
  expect(filtersOfNewData('CELL1', 'CELL2'), 'the server knows the choice in a filter').toEqual(['', north]);
  fillBISyncTo('MAP1', north, REGION, null, 1, '', true, false, 3);
  fillBISyncTo('DIM2', '[Area].[Key].[2]', '[Area].[Key]', null, 10, '', true, false, 5);
  expect(filtersOfNewData('CELL1', 'CELL2'), 'also in the filter of another cube').toEqual(['', north]);
});

test('a filter that takes the place of a clicked row ends all that the row has chosen', () => {
  page.aBISyncTo = { TD1: 'CELL1,CELL2', DIM2: 'CELL1,TD1' };
  const cells = ['CELL1', 'CELL2'].map((id) => loadedCell(id));
  fillBISyncTo('TD1', `${north}_XWSep_${tea}`, [REGION, PRODUCT], null, '1,2');
  fillBISyncTo('DIM2', `${REGION}.[2]`, REGION, null, 1);
  expect(cells.map(({ sFilter }) => sFilter)).toEqual([`${REGION}.[2]`, `${north} AND ${tea}`]);
  expect([textOf('CELL1'), textOf('CELL2')]).toEqual(['40', '100']);
});

test.each([
  ['ends where the filter takes its row away', `${REGION}.[2]`, `${REGION}.[2]`],
  ['ends where the filter leaves out its row', `[EXCEPT] ${north}`, `[EXCEPT] ${north}`],
  ['stands where the row is still there', `${north} OR ${REGION}.[2]`, north],
])('what is chosen in a row while a filter waits for its answer %s', (_, filter, expected) => {
  page.aBISyncTo = { TD1: 'CELL1' };
  loadedCell('CELL1');
  fillBISyncTo('TD1', north, REGION, null, 1);
  forgetCells();
  loadedCell('TD1Col2', { sFilter: filter });
  const value = loadedCell('CELL1', { sFilter: filter });
  followChoicesAgain(new Set(['TD1', 'CELL1']));
  expect(value.sFilter).toBe(expected);
});

test('a text says what is chosen in a row until a filter takes its place', () => {
  document.body.innerHTML = '<p id="TXT1"></p>';
  page.aBISyncTo = { TD1: 'CELL1,TXT1', DIM2: 'CELL1' };
  const value = loadedCell('CELL1');
  fillBISyncTo('TD1', north, REGION, null, 1, 'North');
  expect(textOf('TXT1')).toBe('North');
  fillBISyncTo('DIM2', `${REGION}.[2]`, REGION, null, 1, 'South');
  expect(textOf('TXT1')).toBe('All');
  followChoicesAgain(new Set(['CELL1']));
  expect(value.sFilter, 'the text alone does not keep the row chosen').toBe(`${REGION}.[2]`);
});

test('where a click is taken back, filters and earlier clicks count again', () => {
  const both = `${north} OR ${REGION}.[2]`;
  document.body.innerHTML = `<input id="paramDim_3_1" value="${both}"><input id="DescparamDim_3_1" value="North, South">
    <input id="paramDim_3_2" value="${tea}"><i id="DIM1_MD_I">paramDim_3_1</i><p id="TXT1"></p>`;
  const cells = ['CELL1', 'CELL2'].map((id) => loadedCell(id, { sFilter: tea, Levels: '2' }));
  page.aBISyncTo = { DIM1: 'CELL1,TXT1', TD1: 'CELL1,CELL2,TXT1', MAP1: 'CELL1' };
  const filters = () => cells.map(({ sFilter }) => sFilter);
  fillBISyncTo('TD1', `${north}_XWSep_XWSREMOVE`, [REGION, PRODUCT], null, '1,2', 'North', true, false, 3);
  expect(filters(), 'the row sums up all products').toEqual([`${north} AND ${tea}`, `${north} AND ${tea}`]);
  fillBISyncTo('MAP1', `${REGION}.[2]`, REGION, null, 1, 'South');
  expect(filters()[0]).toBe(`${tea} AND ${REGION}.[2]`);
  fillBISyncTo('MAP1', 'XWSREMOVE', REGION, null, 1);
  expect(filters()[0]).toBe(`${tea} AND ${north}`);
  fillBISyncTo('TD1', 'XWSREMOVE', REGION, null, 1, 'All', true, false, 3);
  expect(filters(), 'the second follows no filter of regions').toEqual([`${tea} AND ${both}`, tea]);
  expect(textOf('TXT1')).toBe('North, South');
});

test('rows that were chosen together count together again once a later click is taken back', () => {
  page.aBISyncTo = { TD1: 'CELL1', MAP1: 'CELL1' };
  const cell = loadedCell('CELL1');
  const south = `${REGION}.[2]`;
  const rows = [north, `${PRODUCT}.[20]`, south, tea].join('_XWSep_');
  fillBISyncTo('TD1', rows, [REGION, PRODUCT, REGION, PRODUCT], null, '1,2,1,2');
  const together = cell.sFilter;
  fillBISyncTo('MAP1', south, REGION, null, 1);
  expect(textOf('CELL1')).toBe('40');
  fillBISyncTo('MAP1', 'XWSREMOVE', REGION, null, 1);
  expect([textOf('CELL1'), cell.sFilter]).toEqual(['240', together]);
  endClickedChoice('TD1');
});

test('a choice reaches the values that follow it, and keeps what else filters them', () => {
  const cell = loadedCell('CELL1', { sFilter: north, Levels: '1' });
  loadedCell('CELL2', { nIndicator: 12 });
  loadedCell('CELL3');
  document.body.insertAdjacentHTML('beforeend', '<p id="TXT1"></p><table id="ENL1"><td></td></table>');
  page.aBISyncTo = { DIM1: 'CELL1, CELL2,,TXT1,ENL1' };
  expect(choose(tea)).toBe(true);
  expect(['CELL1', 'CELL2', 'CELL3', 'TXT1', 'ENL1'].map(textOf)).toEqual(['100', '5', '', 'Tea', 'Tea']);
  expect(cell).toMatchObject({ sFilter: `${north} AND ${tea}`, LevelsF: '1,2' });
  expect(choose('XWSREMOVE')).toBe(true);
  expect(['CELL1', 'CELL2'].map(textOf)).toEqual(['300', '7']);
  expect(cell).toMatchObject({ sFilter: north, LevelsF: '1' });
});

test('a value that follows is compared with one that can not', () => {
  AddCellCol('CELLP1', true, true, false, 0, false, '', '', '', '');
  loadedCell('CELLP1');
  loadedCell('CELLP1_C', { nCube: 7 });
  document.body.insertAdjacentHTML('beforeend', '<p id="CELLP1_Adv"></p>');
  page.aBISyncTo = { DIM1: 'CELLP1' };
  const shown = [tea, 'XWSREMOVE'].map((term) => choose(term) && textOf('CELLP1_Adv'));
  expect(shown, '140 and 340 beside 340').toEqual(['↓-59%', '0%']);
});

test('a text that still waits for other values forgets the rows of an earlier choice', () => {
  document.body.insertAdjacentHTML('beforeend', '<p id="ENL1_td"></p>');
  loadedCell('ENL1', { sDims: '1', sFormula: '1_Region,11_XWSep_@[(1_Region)]@;' });
  const late = declareCell('CELL2');
  page.aBISyncTo = { DIM1: 'ENL1' };
  for (const term of [tea, `${PRODUCT}.[20]`]) choose(term);
  expect(textOf('ENL1_td')).toBe('');
  late.bFilled = true;
  calculateWhenFilled();
  expect(textOf('ENL1_td'), 'coffee is sold in the north only').toBe('North;');
});

test('a text follows the variables in it, unless a reply has painted it', () => {
  document.body.insertAdjacentHTML('beforeend', '<p id="ENL1_td"></p>');
  const text = { sDims: '1', sFormula: '1_Region,11_XWSep_@[(1_Region)]@ @[(11)]@ of [all];' };
  Object.assign(declareCell('ENL1', text), { compID: 'GC1', nDataFromGJD: 1 });
  loadedCell('CELL2', { sVarName: 'all' });
  for (const place of [0, 1]) setCellFill(place);
  expect(textOf('ENL1_td')).toBe('North 300 of 340;South 40 of 340;');
  page.aBISyncTo = { DIM1: 'CELL2' };
  choose(tea);
  expect(textOf('ENL1_td')).toBe('North 300 of 140;South 40 of 140;');
  UpdateHtml('ENL1_td', 'North 7 of 9;');
  choose('XWSREMOVE');
  expect([textOf('CELL2'), textOf('ENL1_td')]).toEqual(['340', 'North 7 of 9;']);
});

test('a choice for several dimensions is taken back as a whole', () => {
  const cell = loadedCell('CELL1');
  page.aBISyncTo = { TD1: 'CELL1' };
  fillBISyncTo('TD1', `${north}_XWSep_${tea}`, [REGION, PRODUCT], null, '1,2');
  expect(textOf('CELL1')).toBe('100');
  fillBISyncTo('TD1', 'XWSREMOVE', [REGION, PRODUCT], null, '1,2');
  expect([textOf('CELL1'), cell.sFilter, cell.LevelsF]).toEqual(['340', '', '']);
});

test('the server is needed for what the page has no data for', () => {
  loadedCell('CELL1');
  Object.assign(loadedCell('CELL2'), { nDataFromGJD: 2 });
  loadedTable('TD1', { nDataFromGJD: 2 });
  const column = Object.assign(new cJovrelTableColumn(), { indicatorCubeKey: 5 });
  loadedTable('TD2', { aColumns: { 3: column } });
  const lists = ['', 'CELL2,CELL1', 'TD1', 'TD2Col3', 'CELL9', 'XYZ1'];
  for (const list of lists) {
    page.aBISyncTo = { DIM1: list };
    expect(choose(tea), list).toBe(false);
  }
  expect(textOf('CELL1'), 'the others follow all the same').toBe('140');
  expect(setJovrelTable2).not.toHaveBeenCalled();
});

test('another cube follows through the dimensions that it shares', () => {
  const cell = loadedCell('CELL1', { nCube: 5 });
  const table = loadedTable('TD1', { nCubeKey: 7 });
  page.aBISyncTo = { DIM1: 'CELL1,TD1' };
  expect(choose(`${tea} OR ${PRODUCT.toLowerCase()}.[20]`)).toBe(true);
  expect(cell).toMatchObject({ sFilter: '[Article].[Key].[10] OR [Article].[Key].[20]', LevelsF: '40' });
  expect(table).toMatchObject({ sFilter: '', sLevelsF: '' });
  table.aColumns[1] = Object.assign(new cJovrelTableColumn(), { indicatorCubeKey: 3 });
  expect(choose('XWSREMOVE'), 'only the server can filter a single column').toBe(false);
});

test('a table is filtered as a whole or by column, and painted once', () => {
  const indicator = { nType: NFT_Indicator, indicatorCubeKey: 3 };
  const alone = Object.assign(new cJovrelTableColumn(), indicator, {
    bMustFillAlone: true,
    sFilter: north,
    sLevels: '1',
  });
  const own = Object.assign(new cJovrelTableColumn(), indicator);
  const table = loadedTable('TD1', { aColumns: { 3: alone, 4: own } });
  page.aBISyncTo = { DIM1: 'TD1Col4', DIM2: 'TD1,TD1Col4' };
  for (const _ of ['once', 'and the same again']) expect(choose(tea)).toBe(true);
  expect([table.sFilter, own.sFilter, setJovrelTable2.mock.calls.length]).toEqual(['', tea, 1]);
  fillBISyncTo('DIM2', tea, PRODUCT, null, 2);
  expect([table.sFilter, table.sLevelsF, alone.sFilter, own.sFilter]).toEqual([tea, '2', north, tea]);
  expect(setJovrelTable2.mock.calls).toEqual([['TD1'], ['TD1']]);
});

test('a column follows clicked rows beside what filters its table, and keeps neither', () => {
  const own = Object.assign(new cJovrelTableColumn(), { nType: NFT_Indicator, indicatorCubeKey: 3 });
  const table = loadedTable('TD1', { aColumns: { 3: own } });
  document.body.insertAdjacentHTML(
    'beforeend',
    `<i id="DIM1_MD_I">paramDim_3_2</i><input id="paramDim_3_2" value="${tea}">`,
  );
  const click = (term: string) => fillBISyncTo('TD2', term, PRODUCT, null, 2);
  const coffee = `${PRODUCT}.[20]`;
  for (const DIM1 of ['TD1', undefined]) {
    page.aBISyncTo = { DIM1, TD2: 'TD1Col3' };
    choose(tea);
    click(coffee);
    expect(own.sFilter).toBe(coffee);
    click('XWSREMOVE');
    expect([table.sFilter, own.sFilter], `the filter reaches ${DIM1}`).toEqual([tea, '']);
  }
  page.aBISyncTo.DIM1 = 'TD1';
  click(coffee);
  choose(tea);
  expect([table.sFilter, own.sFilter], 'a choice in the filter takes the place of the click').toEqual([tea, '']);
});

test('what people type into a table is stored for the members that it shows', () => {
  loadedTable('TD1', { bCapturable: true, sFilter: tea });
  Object.assign(page, { aMetaTD: { TD1: Object.assign([], { 28: `a|||${tea}` }) }, aBISyncTo: { DIM1: 'TD1' } });
  const filters = ['XWSREMOVE', tea].map((term) => choose(term) && page.aMetaTD.TD1?.[28]);
  expect(filters).toEqual(['a|||', `a|||${tea}`]);
  page.aBISyncTo = { OPD1: 'TD1' };
  expect(tellFollowers('OPD1', { kind: 'divisor', divisor: '1000' }), 'what is typed would be gone').toBe(false);
});

test('rows of a chronological table may leave a dimension alone', () => {
  const row = (sIgnoreDims: string) => Object.assign(new cJovrelTableRow(), { nType: NFT_Indicator, sIgnoreDims });
  const following = row('1');
  const ignoring = row('1,2');
  loadedTable('TD101', { bIndRows: 1, aRowsIDs: [1, 2], aRows: { 1: following, 2: ignoring } });
  page.aBISyncTo = { DIM1: 'TD101' };
  expect(choose(tea)).toBe(true);
  expect([following.sFilter, ignoring.sFilter]).toEqual([tea, '']);
  fillBISyncTo('DIM1', north, REGION, null, 1, '', true, false, 3);
  expect(setJovrelTable2, 'no row took the second choice').toHaveBeenCalledTimes(1);
});

test('a filter that the server has told for a whole chronological table makes way for the next choice, too', () => {
  const rows = { 1: Object.assign(new cJovrelTableRow(), { nType: NFT_Indicator }) };
  const table = loadedTable('TD101', { bIndRows: 1, sFilter: `${north} AND ${tea}`, aRowsIDs: [1], aRows: rows });
  page.aBISyncTo = { DIM1: 'TD101' };
  expect(choose('XWSREMOVE')).toBe(true);
  expect(table.sFilter).toBe(north);
});

test('a step of a period control shows the values that the page holds for it', () => {
  const months = { 0: 140, 1: 300, 11: 100 };
  const rows = Object.entries(months).map(([step, value]) => [`${monthAt(Number(step))} Month`, value]);
  answerRequest('GC1', rows, { aDims: [], aIndKeys: ['11'], bTendencia: 1 });
  for (const step of ['', '_paramDate_1_1', '_paramDate_1_11'])
    Object.assign(loadedCell(`CELL1${step}`), { bMayPeriods: true, PeriodKey: step ? '4' : 4 }); // keys come either way
  page.aBISyncTo = { paramDate_1: 'CELL1' };
  const shown = ['_paramDate_1_1', '_paramDate_1_11', '_paramDate_1_2', ''].map((step) => {
    const isComplete = tellFollowers('paramDate_1', {
      kind: 'period',
      step,
      date: '2024-04-01',
      description: 'Apr 2024',
    });
    return isComplete && textOf('CELL1');
  });
  expect(shown).toEqual(['300', '100', false, '140']);
});

test('steps are counted from the month that each component has its data for', () => {
  page.aBISyncTo = { paramDate_1: 'CELL1,CELL2' };
  const control = page.aParamDates[1];
  const declare = (id: string, month: number, isEarlier = false) => {
    for (const step of ['', '_paramDate_1_-1', '_paramDate_1_1', '_paramDate_1_-2']) {
      const date = monthAt(month + Number(step.split('_')[3] ?? 0) - Number(isEarlier));
      loadedCell(id + step, { InitialDate: date, FinalDate: date });
    }
  };
  const go = (month: number) => {
    if (control) notePeriodOfNewData(control, control._getDateKeyActual() ?? '');
    control?._setnMove(month, true);
    const step = month === 0 ? '' : `_paramDate_1_${month}`;
    const isDone = tellFollowers('paramDate_1', { kind: 'period', step, date: monthAt(month), description: '' });
    return isDone && ['CELL1', 'CELL2'].map((id) => shownCell(getCell(id)).InitialDate.slice(0, 7));
  };
  declare('CELL1', 0);
  declare('CELL2', 0, true); // the month before
  expect(go(-1)).toEqual(['2024-02', '2024-01']);
  declare('CELL1', -1); // an answer to what was asked in February
  expect(go(-2)).toEqual(['2024-01', '2023-12']);
  expect(go(0)).toEqual(['2024-03', '2024-02']);
  expect(go(-3), 'the second has no data for December').toBe(false);
  expect(go(-2), 'so the first did not go there either').toEqual(['2024-01', '2023-12']);
  loadedCell('CELL2', { InitialDate: monthAt(-9), FinalDate: monthAt(-9) });
  expect(go(-1), 'the second was declared for one month, and its steps before that').toBe(false);
});

test.each<[string, boolean, Partial<cJovrelTable>?, Partial<cJovrelTableColumn>?, string?]>([
  ['plain values', true],
  ['values that people type', false, { bCapturable: true }],
  ['months side by side', false, { PivAllPeriods: '2024-03-01' }],
  ['values set against earlier ones', false, {}, { nMask: NFM_Comparative }],
  ['values that stay in their month', false, {}, {}, monthAt(-1)],
  ['indicators in rows', true, { bIndRows: 1 }, { oFI: 'Actual, 0' }],
  ['indicators in rows, and the month before', false, { bIndRows: 1 }, { oFI: 'Actual, -1' }],
  ['indicators in rows, for a fixed month', false, { bIndRows: 1 }, { oFI: monthAt(0) }],
])('a table with %s goes to another month without the server: %s', (_, isDone, settings, column, date) => {
  const shown = Object.assign(new cJovrelTableColumn(), { nId: 2, nType: NFT_Indicator }, column);
  const table = loadedTable('TD1', {
    EscId: 'TD1',
    aCoslIDs: [2],
    aColumns: { 2: shown },
    dFechaIni: monthAt(0),
    ...settings,
  });
  for (const id of ['TD1Col2', 'TD1Col2_paramDate_1_-1', 'TD1Col9'])
    loadedCell(id, date ? { InitialDate: date, FinalDate: date } : {}); // the ninth column is gone
  page.aBISyncTo = { paramDate_1: 'TD1' };
  const change = { kind: 'period', step: '_paramDate_1_-1', date: monthAt(-1), description: '' } as const;
  expect(tellFollowers('paramDate_1', change)).toBe(isDone);
  expect(table.dFechaIni).toBe(monthAt(isDone ? -1 : 0));
});

test('texts name the period or the divisor that they follow', () => {
  document.body.innerHTML = '<p id="TXT1"></p><table id="ENL1"><td></td></table>';
  page.aBISyncTo = { paramDate_1: 'TXT1,ENL1', OPD1: 'TXT1' };
  fillBISyncTo('paramDate_1', null, null, null, '', '', true, false, 0, '2024-04-01', 'Apr 2024');
  expect(['TXT1', 'ENL1'].map(textOf)).toEqual(['Apr 2024', 'Apr 2024']);
  tellFollowers('OPD1', { kind: 'divisor', divisor: '1000' }, { description: 'in thousands' });
  expect(textOf('TXT1')).toBe('in thousands');
});

test('in another period too, a choice reaches what is made of the values', () => {
  for (const id of ['CELL1', 'CELL1_paramDate_1_1']) loadedCell(id, { sVarName: 'sales' });
  document.body.insertAdjacentHTML('beforeend', '<p id="TXT1"></p>');
  page.aHtml = { TXT1: 'Sales: [sales]' };
  page.aBISyncTo = { DIM1: 'CELL1', paramDate_1: 'CELL1' };
  tellFollowers('paramDate_1', { kind: 'period', step: '_paramDate_1_1', date: '2024-04-01', description: 'Apr 2024' });
  expect(textOf('TXT1')).toBe('Sales: 340');
  resetCellFilled();
  choose(tea);
  expect(textOf('TXT1')).toBe('Sales: 140');
});

test('a dimension filter that follows another goes back to all members, also in a ring', () => {
  document.body.innerHTML = `
    <i id="DIM2_MD_I">paramDim_3_1</i><i id="DIM2_MD_N">All - Region</i><iframe id="DIM2"></iframe>`;
  const frame = document.querySelector('iframe')?.contentDocument as Document;
  frame.body.innerHTML = '<span id="myselect">North</span>';
  const SaveDataDivEsc = vi.fn(() =>
    tellFollowers('DIM2', { kind: 'choice', choice: { filter: '', names: REGION, levels: '1', cube: 3 } }),
  );
  Object.assign(window, { SaveDataDivEsc });
  page.aBISyncTo = { DIM1: 'DIM2', DIM2: 'DIM1', TD1: 'DIM2' };
  expect(choose(tea)).toBe(true);
  fillBISyncTo('TD1', tea, PRODUCT, null, 2);
  expect(SaveDataDivEsc.mock.calls).toEqual([[2, 'paramDim_3_1', 1, 0, '', 0, true]]);
  expect(page.aDimsReverseBISyncTo.DIM2).toBe('DIM1');
  expect(frame.body.textContent?.trim()).toBe('All - Region');
});
