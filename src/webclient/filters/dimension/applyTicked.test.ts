import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { get_CalCellForID } from '../../cells/lookups';
import { setCellFill } from '../../cells/painting/setCellFill';
import { forgetData } from '../../cells/requests/earlierData';
import { declareCell, forgetCells } from '../../cells/testCells';
import { GetElementWithId } from '../../common/elements';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { answerRequest } from '../../data/dataPage/testFrame';
import { getDimFName } from '../../data/filterText/dimensions';
import { openChoices, settle } from '../../stage/choices/openChoices';
import { fillBISyncTo } from '../../stage/localRefill/fillBISyncTo';
import { goBackToAll, SaveDataDivEsc } from './applyTicked';
import { applyGlobalFilters } from './globalFilters';
import { setDimFilter } from './mapFilter';

const FIELD = 'paramDim_3_2';
const tea = '[Product].[Key].[10]';
const north = '[Region].[Key].[1]';
const coffee = '[Product].[Key].[20]';
const MEMBERS = { [tea]: 'Tea &amp; biscuits', [coffee]: 'Coffee' };
const ONLINE = { bMaySincFilters: true, bApplyFilters: 0, bOffline: false, sLogginFrom: 'XYLAR', bLoading: 1 };

let posts: string[];
Object.assign(parent, { getDimFName }); // where data frames look for it

beforeEach(() => {
  posts = [];
  Object.assign(page, ONLINE, { aBISyncTo: {}, nAuxStage: null });
  forgetCells();
  const boxes = Object.entries(MEMBERS).map(
    ([term, name], index) => `<input type="checkbox" id="Data1_${index + 1}" value="${term}">
      <label id="DataF1_${index + 1}">${name}</label>`,
  );
  document.body.innerHTML = `<div id="nStage">JOVREL_STAGE_12.php</div><p id="TXT1"></p>
    <form id="ScenForm"><input id="${FIELD}" name="${FIELD}" value="XWSREMOVE"><input id="Desc${FIELD}"></form>
    <i id="DIM1_count">2</i><i id="DIM1_MD_C">3</i><i id="DIM1_MD_D">2</i><i id="DIM1_MD_K"></i><i id="DIM1_MD_E"></i>
    <i id="DIM1_PC">1</i><iframe id="DIM1"></iframe><input type="checkbox" id="ckNOT1">
    <div id="DataDiv1"><input type="checkbox" id="DataAll1" value="XWSREMOVE"><label id="DataFAll1">All - Product</label>
    ${boxes.join('')}</div>`;
  const frame = document.querySelector('iframe')?.contentWindow;
  if (frame) frame.document.body.innerHTML = '<i id="myselect"></i>';
  Object.assign(frame ?? {}, {
    setColor: (colour: string) => Object.assign(caption()?.style ?? {}, { color: `#${colour}` }),
  });
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.getAttribute('action')} ${new FormData(this).get(FIELD)}`);
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(page, ONLINE, { bMaySincFilters: false });
});

const caption = () => document.querySelector('iframe')?.contentDocument?.getElementById('myselect');
const valueIn = (id: string) => (document.getElementById(id) as HTMLInputElement).value;
const textIn = (id: string) => GetElementWithId(id)?.textContent;

/** Ticks these members and presses OK. */
function choose(...terms: string[]): void {
  for (const box of document.querySelectorAll<HTMLInputElement>('#DataDiv1 input')) {
    box.checked = terms.includes(box.value);
  }
  SaveDataDivEsc(1, FIELD);
}

test('while a choice waits, what is made of other values follows these', () => {
  document.body.insertAdjacentHTML('beforeend', '<p id="TXT2"></p>');
  page.aBISyncTo = { DIM1: 'CELL1', TD1: 'CELL2' };
  page.aHtml = { TXT2: '[sales]' };
  answerRequest('GC1', [
    ['1 North', '10 Tea', 100, 1],
    ['2 South', '10 Tea', 40, 4],
  ]);
  for (const [place, sVarName] of ['', 'sales'].entries()) {
    Object.assign(declareCell(`CELL${place + 1}`, { sVarName }), { compID: 'GC1', nDataFromGJD: 1 });
    setCellFill(place);
  }
  choose(tea);
  fillBISyncTo('TD1', '[Region].[Key].[2]', '[Region].[Key]', null, 1, 'South');
  expect([posts.length, textIn('TXT2')]).toEqual([1, '40']);
});

test('a choice loads the whole dashboard, waits, or has the server refill what follows', () => {
  const both = `${tea} OR ${coffee}`;
  const cases: [modes: Partial<typeof page>, posted: string[], value: string][] = [
    [{ bMaySincFilters: false }, [`JOVREL_STAGE_12.php DIC ${both}`], `DIC ${both}`],
    [{ bMaySincFilters: false, bLoading: 0 }, [`JOVREL_STAGE_12.php DIC ${both}`], `DIC ${both}`],
    [{ bMaySincFilters: false, bApplyFilters: 1 }, [], both],
    [{ bMaySincFilters: false, sLogginFrom: 'appDashboards' }, [], `DIC ${both}`],
    [{}, [`JOVREL_STAGE_12_${FIELD}.php DIC ${both}`], both],
  ];
  for (const [modes, posted, value] of cases) {
    Object.assign(page, ONLINE, modes);
    posts = [];
    choose(tea, coffee);
    expect([posts, valueIn(FIELD)], JSON.stringify(modes)).toEqual([posted, value]);
    document.getElementById('frameUpdate')?.remove(); // no answer comes to the post
  }
  expect(valueIn(`Desc${FIELD}`)).toBe('Tea &amp; biscuits, Coffee');
  expect([caption()?.textContent?.trim(), caption()?.title]).toEqual(['(Customized)', 'Tea & biscuits, Coffee']);
  choose();
  expect([valueIn(FIELD), caption()?.textContent?.trim()], 'none means all').toEqual(['XWSREMOVE', 'All - Product']);
});

test('a choice that waits filters nothing where a clicked row is taken back', () => {
  Object.assign(page, { bMaySincFilters: false, bApplyFilters: 1 });
  page.aBISyncTo = { TD1: 'TXT1' };
  choose(tea);
  for (const [term, shown] of [
    [coffee, 'Coffee'],
    ['XWSREMOVE', 'All'],
  ]) {
    fillBISyncTo('TD1', term, '[Product].[Key]', null, 2, shown === 'All' ? '' : shown);
    expect(textIn('TXT1')).toBe(shown);
  }
});

test('a region that waits to be applied gives way to a choice that the values follow at once', () => {
  Object.assign(page, { bApplyFilters: 1, bOffline: true, aBISyncTo: { DIM1: 'TXT1' } });
  choose(tea);
  setDimFilter(FIELD, coffee, 'Coffee', '');
  choose('XWSREMOVE');
  expect(textIn('TXT1')).toBe('All - Product');
});

test('a choice that another filter takes back leaves the master filter, and all that this reaches', () => {
  const reached = { aComponentList: { TXT1: true }, aSyncFilterComp: { TXT1: 1 } };
  Object.assign(page, { bOffline: true, bMasterFilter: true, aMasterFilter: [], ...reached });
  choose(tea);
  expect(textIn('TXT1')).toBe('Tea & biscuits');
  SaveDataDivEsc(1, FIELD, 1, 0, '', 0, true);
  Object.assign(page, { bMasterFilter: false, aComponentList: {}, aSyncFilterComp: {} });
  expect([textIn('TXT1'), page.aMasterFilter.map(([, , term]) => term)]).toEqual(['All', ['XWSREMOVE']]);
  expect(document.querySelector('#DataDiv1 :checked')?.id).toBe('DataAll1');
});

test('who stays with typed values takes the choice back', () => {
  page.aBISyncTo = { DIM1: 'TD2' };
  page.aMetaTD = { TD2: Object.assign([], { 37: [1] }, { C1: Object.assign([], { 3: 4, 19: 7 }) }) };
  document.body.insertAdjacentHTML('beforeend', '<input name="TD2_inputValue" oldValue="5" value="8">');
  choose(tea);
  const buttons = [...document.querySelectorAll<HTMLElement>('dialog button')];
  buttons.find(({ textContent }) => textContent === page.ML[70])?.click();
  const ticked = document.querySelectorAll<HTMLInputElement>('#DataDiv1 :checked');
  expect([posts, valueIn(FIELD), Array.from(ticked, ({ id }) => id)]).toEqual([[], 'XWSREMOVE', ['DataAll1']]);
  page.aMetaTD = {};
});

test('without a server, the page filters by itself', () => {
  page.bOffline = true;
  page.aBISyncTo = { DIM1: 'TXT1' };
  const except = document.getElementById('ckNOT1') as HTMLInputElement;
  except.checked = true;
  choose(tea);
  expect([posts, textIn('TXT1'), valueIn(FIELD)]).toEqual([[], 'Except Tea & biscuits', `[EXCEPT] ${tea}`]);
  expect([caption()?.textContent?.trim(), caption()?.style.color]).toEqual([
    'Except Tea & biscuits',
    'rgb(0, 121, 242)',
  ]);
  choose('XWSREMOVE');
  expect([posts, textIn('TXT1'), valueIn(FIELD)]).toEqual([[], 'All - Product', 'XWSREMOVE']);
  choose(tea);
  expect(valueIn(FIELD), 'after all members a choice starts plainly').toBe(tea);
});

test('dependent filters go back to all members, and show it', () => {
  const Reload = vi.fn();
  document.body.insertAdjacentHTML(
    'beforeend',
    `<input id="paramDim_3_1" value="x"><i id="DIM4_MD_K">x</i><i id="DIM4_MD_C">3</i><i id="DIM4_MD_D">1</i><i id="DIM4_MD_N">All - Region</i>
    <i id="DIM4_MD_I">paramDim_3_1</i><i id="DIM4_color">333333</i><iframe id="DIM4"></iframe>
    <input type="checkbox" id="ckNOT4" checked>`,
  );
  Object.assign(document.querySelector<HTMLIFrameElement>('#DIM4')?.contentWindow ?? {}, { Reload });
  const box = document.getElementById('Data1_1') as HTMLInputElement;
  box.checked = true;
  Object.assign(declareCell('CELL1'), { nDataFromGJD: 1 });
  page.aBISyncTo = { DIM1: 'CELL1' };
  (document.getElementById(FIELD) as HTMLInputElement).value = tea; // the same choice again
  SaveDataDivEsc(1, FIELD, '1', '0', '3,4');
  expect(posts, 'the data are still those of the other choice').toHaveLength(1);
  expect([valueIn('paramDim_3_1'), textIn('DIM4_MD_K')]).toEqual(['XWSREMOVE', 'XWSREMOVE']);
  expect(document.querySelector<HTMLInputElement>('#ckNOT4')?.checked).toBe(false);
  expect(Reload).toHaveBeenCalledOnce();

  Object.assign(page, {
    bOffline: true,
    bMasterFilter: true,
    aMasterFilter: [[3, 1, north, 'paramDim_3_1', 'Region (North)']],
  });
  (document.getElementById('paramDim_3_1') as HTMLInputElement).value = north;
  goBackToAll('4', false);
  expect(page.aMasterFilter.map(([, , term]) => term)).toEqual(['XWSREMOVE']);
  Object.assign(page, { bMasterFilter: false, aMasterFilter: [] });
});

test('without a server, what follows only the filter that went back to all members shows them, too', () => {
  document.body.insertAdjacentHTML(
    'beforeend',
    `<input id="paramDim_3_1" value="${north}"><input id="DescparamDim_3_1"><i id="DIM4_MD_K"></i><i id="DIM4_MD_C">3</i>
    <i id="DIM4_MD_D">1</i><i id="DIM4_MD_I">paramDim_3_1</i><i id="DIM4_MD_N">All - Region</i><p id="TXT4">North</p>
    <i id="DIM4_MD_F">${FIELD}</i>`,
  );
  const value = Object.assign(declareCell('CELL1', { sFilter: `${coffee} AND ${north}` }), { nDataFromGJD: 1 });
  Object.assign(page, { bOffline: true, aBISyncTo: { DIM1: 'TXT1', DIM4: 'TXT4,CELL1' } });
  (document.getElementById('Data1_1') as HTMLInputElement).checked = true;
  SaveDataDivEsc(1, FIELD, 1, 0, '4');
  expect([textIn('TXT1'), textIn('TXT4')]).toEqual(['Tea & biscuits', 'All - Region']);
  expect(value.sFilter, 'what went along with its choice goes, too').toBe('');
  value.sFilter = tea; // as the other filter has handed it on with all of its own members
  choose(coffee);
  expect(value.sFilter).toBe('');
});

test('data that the server has filtered come back with their choice, unless the period is another one', () => {
  document.body.insertAdjacentHTML('beforeend', '<span id="CELL1"></span>');
  page.aBISyncTo = { DIM1: 'CELL1' };
  const other = Object.assign(declareCell('CELL2'), { bFilled: true });
  /** What the answer to a partial update does. */
  const answer = (sFilter: string, date = '2024-03-01') => {
    const dates = { InitialDate: date, FinalDate: date };
    Object.assign(declareCell('CELL1', { sFilter, Levels: '2', ...dates }), { compID: 'GC1', nDataFromGJD: 1 });
    answerRequest('GC1', [['1 North', '10 Tea', 100, 1]]);
    Object.assign(dataFrame('GC1') ?? {}, { sFilter });
    document.getElementById('frameUpdate')?.remove();
    settle(openChoices());
  };
  /** How many requests there were, and by what the data are filtered that the cell reads. */
  const state = () => [posts.length, dataFrame(get_CalCellForID('CELL1')?.compID ?? '')?.sFilter];

  answer('');
  choose(tea);
  answer(tea);
  expect(state()).toEqual([1, tea]);
  choose('XWSREMOVE');
  expect(state()).toEqual([1, '']);
  choose(tea);
  expect(state()).toEqual([1, tea]);
  expect([textIn('CELL1'), other.bFilled]).toEqual(['100', true]);

  document.body.insertAdjacentHTML('beforeend', '<div id="DTD9"><table></table></div>');
  page.aBISyncTo = { DIM1: 'CELL1,TD9' };
  choose('XWSREMOVE');
  answer('');
  expect(posts, 'the server paints a table that follows, too').toHaveLength(2);
  page.aBISyncTo = { DIM1: 'CELL1' };

  document.body.insertAdjacentHTML('beforeend', '<input onkeydown="ExecWhatIfUpdateCube(event)">');
  choose(tea);
  answer(tea);
  expect(posts, 'the server says what people type a value for').toHaveLength(3);
  document.querySelector('input[onkeydown]')?.remove();
  forgetData();
  choose('XWSREMOVE');
  answer('');
  expect(posts, 'saved values may have changed the data').toHaveLength(4);

  choose(coffee);
  answer(coffee, '2024-04-01');
  choose(tea);
  expect(posts).toHaveLength(6);
});

test('a member is one, whatever its key is made of', () => {
  const mixed = '[Product].[Key].[Black OR White]';
  document.getElementById('Data1_1')?.setAttribute('value', mixed);
  Object.assign(page, { bMaySincFilters: false, bApplyFilters: 1 });
  choose(mixed);
  const [first] = document.querySelectorAll<HTMLInputElement>('[id^=Data1_]');
  expect([valueIn(FIELD), first?.checked, caption()?.textContent?.trim()]).toEqual([mixed, true, 'Tea & biscuits']);
});

test('the master filter knows a choice also while an answer is on its way, as the new data follow it', () => {
  choose(tea);
  Object.assign(page, { bOffline: true, bMasterFilter: true });
  choose(coffee);
  expect(page.aMasterFilter.map(([, , term]) => term)).toEqual([coffee]);
  Object.assign(page, { bMasterFilter: false, aMasterFilter: [] });
});

test('a region of a map filters, and the filter of its dimension says so', () => {
  page.aBISyncTo = { DIM1: 'TXT1' };
  document.body.insertAdjacentHTML('beforeend', `<i id="DIM1_MD_I">${FIELD}</i><i id="DIM1_MD_N">All - Product</i>`);
  const said = () => [textIn('DIM1_MD_K'), textIn('DIM1_MD_E')];
  setDimFilter(FIELD, tea, 'Tea', '4');
  expect(posts).toEqual([`JOVREL_STAGE_12_Map${FIELD}.php ${tea}`]);
  expect(GetElementWithId('TXT1')?.ariaBusy, 'what follows the filter waits').toBe('true');
  expect(said()).toEqual([tea, 'Tea']);
  setDimFilter(FIELD, 'XWSREMOVE', 'Todos', '');
  expect(said()).toEqual(['XWSREMOVE', 'All - Product']);
});

test('filters of the whole dashboard load it anew; without a server, what follows them takes them over', () => {
  page.aBISyncTo = { DIM1: 'TXT1' };
  document.body.insertAdjacentHTML('beforeend', `<i id="DIM1_MD_I">${FIELD}</i><i id="DIM1_MD_N">All - Product</i>`);
  applyGlobalFilters('x,3_2,3_9', `_XWDim_${tea}_XWDesc_Tea_XWDim_${coffee}`);
  expect(posts).toEqual([`JOVREL_STAGE_12.php ${tea}`]);
  page.bOffline = true;
  applyGlobalFilters('x,3_2', '_XWDim__XWDesc_');
  expect([valueIn(FIELD), caption()?.textContent?.trim(), textIn('TXT1')]).toEqual([
    'XWSREMOVE',
    'All - Product',
    'All',
  ]);
});
