import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { AddParamDateMove } from '../../cells/periodControl/periodControl';
import { declareCell, forgetCells } from '../../cells/testCells';
import { setFieldValue } from '../../common/elements';
import { isPosting } from '../../common/requests/framePosts';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import { answerRequest } from '../../data/dataPage/testFrame';
import { cJovrelTable } from '../../table/model/table';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { fieldsForData } from '../posts/partialUpdates';
import { GetTargetName } from '../posts/updateFrame';
import { SetDataDate } from './changingPeriod';
import { updateParentParamDate } from './copyingControls';
import { showPeriodPicker } from './devicePicker';
import { DFExec } from './menuChoices';
import { checkPeriodList } from './periodList';
import { DFMenu } from './periodMenu';
import { ChangePKType } from './periodTypes';

/** Where each post went, and the fields that matter here. */
let posts: string[];
const START: Record<string, string> = {
  paramDate_1: '2024-03-01',
  paramDate_1_PK: '4',
  paramDateR_1: '2024-06-01',
  paramDate_1_All_12: '0',
  paramDate_2_PK: '5',
  VisparamDate_1_12: 'hidden',
  EASNewValue: '',
};

beforeEach(() => {
  posts = [];
  const modes = {
    bMaySincFilters: true,
    bApplyFilters: 0,
    bLoading: 1,
    nAuxStage: 12,
    sLogginFrom: 'XYLAR',
    jsDir: '',
  };
  Object.assign(page, modes, { sParamDateActual: '', aParamDates: {}, gaPeriodKeys: [4, 5, 6] });
  page.gaPeriodDescs = ['Monthly', 'Yearly', 'Weekly'];
  document.body.innerHTML = `
    <div id="nStage">JOVREL_STAGE_12.php</div><span id="CELL1"></span><b id="DFI_1_LBL">March</b>
    <form id="ScenForm">${Object.entries(START).map(field).join('')}</form>`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    const form = new FormData(this);
    const changed = Object.keys(START).flatMap((name) =>
      form.get(name) === START[name] ? [] : `${name}=${form.get(name)}`,
    );
    posts.push([this.target.replace(/\d+$/, ''), this.getAttribute('action'), ...changed].join(' '));
  });
  declareMonths();
});
afterEach(() => vi.restoreAllMocks());

const field = ([id, value]: [string, string]) => `<input id="${id}" name="${id}" value="${value}">`;
const valueIn = (id: string) => (document.getElementById(id) as HTMLInputElement).value;

function comeWith(id: string, value: string): void {
  document.getElementById(id)?.setAttribute('value', value);
}

function answer(markup: string): void {
  document.getElementById(GetTargetName())?.setAttribute('srcdoc', markup);
}

/** A value for March and April; of May the page knows only the server's name. */
function declareMonths(): void {
  forgetCells();
  const rows = [
    ['2024-03-01 March', 300],
    ['2024-04-01 April', 400],
  ];
  answerRequest('GC1', rows, { aDims: [], aIndKeys: ['11'], bTendencia: 1 });
  for (const [step, InitialDate] of [
    ['', '2024-03-01'],
    ['_paramDate_1_1', '2024-04-01'],
  ] as const) {
    const cell = declareCell(`CELL1${step}`, { InitialDate, FinalDate: InitialDate });
    Object.assign(cell, { compID: 'GC1', nDataFromGJD: 1, bMayPeriods: true });
  }
  page.aBISyncTo = { paramDate_1: 'CELL1' };
  AddParamDateMove(1, 0, '2024-03-01', 'March', 4, false, '2024-03-31');
  AddParamDateMove(1, 1, '2024-04-01', 'April', 4, false, '2024-04-30');
  AddParamDateMove(1, 2, '2024-05-01', 'May', 4, true, '2024-05-31');
}

function addTypedTarget(): void {
  const onKey = "ExecWhatIfUpdateCube(event, 'CELL2_VId', 'CELL2_12', 14, 3, '2024-03-01', 4, this.value, '#,##0')";
  document.body.insertAdjacentHTML('beforeend', `<input id="CELL2_12" onkeydown="${onKey}">`);
}

function addPaintedTable(): void {
  document.body.insertAdjacentHTML('beforeend', '<div id="DTD9"><table></table></div>');
  page.aBISyncTo = { paramDate_1: 'CELL1,TD9' };
}

test('a period whose data the page holds needs no server', () => {
  const shown = ['2024-04-01', '2024-03-15'].map((date) => {
    SetDataDate(date, 'paramDate_1');
    return ['CELL1', 'DFI_1_LBL'].map((id) => document.getElementById(id)?.textContent).concat(page.sParamDateActual);
  });
  expect(shown).toEqual([
    ['400', 'April', '_paramDate_1_1'],
    ['300', 'March', ''],
  ]);
  expect(valueIn('paramDate_1')).toBe('2024-03-01');
  expect(posts).toEqual([]);
});

const UPDATE = 'frameUpdate JOVREL_STAGE_12_paramDate_1.php';
const WHOLE = '_self JOVREL_STAGE_12.php';

test.each([
  { change: 'a period that needs the server', date: '2024-05-20', sent: `${UPDATE} paramDate_1=2024-05-01` },
  { change: 'a period that the page does not know', date: '2023-01-09', sent: `${UPDATE} paramDate_1=2023-01-09` },
  {
    change: 'the end of a range',
    field: 'paramDateR_1',
    date: '2024-04-01',
    sent: `${UPDATE} paramDateR_1=2024-04-01`,
  },
  {
    change: 'a period for the whole page',
    date: '2024-05-01',
    modes: { bMaySincFilters: false },
    sent: `${WHOLE} paramDate_1=2024-05-01`,
  },
  {
    change: 'a period to apply later',
    date: '2024-05-01',
    modes: { bApplyFilters: 1 },
    sent: 'frameUpdate updFilter.php paramDate_1=2024-05-01 EASNewValue=paramDate_1',
  },
  { change: 'all periods', date: 'ALL', sent: `${UPDATE} paramDate_1_All_12=1` },
])('$change: $sent', ({ date, field: name = 'paramDate_1', modes = {}, sent }) => {
  Object.assign(page, modes);
  SetDataDate(date, name);
  expect(posts).toEqual([sent]);
  expect(page.sParamDateActual).toBe('');
});

test.each([
  ['a component can not follow', () => Object.assign(page.aBISyncTo, { paramDate_1: 'CELL1,MAP1' })],
  ['a typed value would be stored for the old one', () => addTypedTarget()],
  ['the server paints a table that follows', () => addPaintedTable()],
])('a period goes to the server when %s', (_, prepare) => {
  prepare();
  SetDataDate('2024-04-01', 'paramDate_1');
  expect([posts, page.sParamDateActual]).toEqual([[`${UPDATE} paramDate_1=2024-04-01`], '']);
});

test('a chronological table stays in its month until another one comes from the server', () => {
  const table = Object.assign(new cJovrelTable(), { bIndRows: 1, nDataFromGJD: 1, datekey: '2024-04-01' });
  setTableWithId('TD1', table);
  page.aBISyncTo = { paramDate_1: 'TD1' };
  SetDataDate('2024-05-01', 'paramDate_1');
  expect([posts, table.datekey]).toEqual([[`${UPDATE} paramDate_1=2024-05-01`], '2024-04-01']);
});

test('steps to apply later leave the values in the month that they show', async () => {
  page.bApplyFilters = 1;
  ChangePKType(6, ['paramDate_2']); // on its way to the server
  SetDataDate('2024-04-01', 'paramDate_1');
  for (const frame of document.querySelectorAll('iframe[id^=frameUpdate]')) frame.setAttribute('srcdoc', 'noted');
  await expect.poll(() => posts.length).toBe(2);
  for (const frame of document.querySelectorAll('iframe[id^=frameUpdate]')) frame.setAttribute('srcdoc', 'noted, too');
  await expect.poll(() => isPosting(GetTargetName())).toBe(false);
  SetDataDate('2024-03-01', 'paramDate_1');
  expect([posts.length, document.getElementById('CELL1')?.textContent]).toEqual([2, '300']);
});

test('a day that was picked before is shown again, not its neighbour', () => {
  for (const date of ['2023-01-09', '2023-02-09', '2024-04-01', '2023-01-09']) SetDataDate(date, 'paramDate_1');
  expect(document.getElementById('CELL1')?.textContent, 'an answer may bring other data for April').toBe('');
  expect(valueIn('paramDate_1')).toBe('2023-01-09');
  expect(page.sParamDateActual, 'the reply brings the dashboard for that day').toBe('');
});

test('a day that was picked before comes from the server again', () => {
  for (const date of ['2023-01-09', '2023-02-09', '2024-03-01', '2023-01-09']) {
    SetDataDate(date, 'paramDate_1');
    document.getElementById(GetTargetName())?.remove(); // no answer comes
  }
  expect(posts.at(-1)).toBe(`${UPDATE} paramDate_1=2023-01-09`);
  expect(posts).toHaveLength(3);
});

test('the control says its month again when all periods are refused', async () => {
  SetDataDate('ALL', 'paramDate_1');
  answer('<h1>Out of memory</h1>');
  await expect.poll(() => valueIn('paramDate_1_All_12')).toBe('0');
  expect(document.getElementById('DFI_1_LBL')?.textContent).toBe('March');
});

test('a refused month also takes back the refused choice of all periods before it', async () => {
  SetDataDate('ALL', 'paramDate_1');
  SetDataDate('2024-05-01', 'paramDate_1');
  answer('<h1>Out of memory</h1>');
  await expect.poll(() => posts.length).toBe(2);
  answer('<h1>Out of memory</h1>');
  await expect.poll(() => isPosting(GetTargetName())).toBe(false);
  expect(Object.keys(START).map(valueIn)).toEqual(Object.values(START));
});

test('another month in the page still has the type and the end that people are to apply later', async () => {
  page.bApplyFilters = 1;
  ChangePKType(5, ['paramDate_1']);
  SetDataDate('2024-07-01', 'paramDateR_1');
  for (const count of [1, 2]) {
    await expect.poll(() => posts.length).toBe(count);
    answer(`noted ${count}`);
  }
  await expect.poll(() => isPosting(GetTargetName())).toBe(false);
  SetDataDate('2024-04-01', 'paramDate_1');
  expect(document.getElementById('CELL1')?.textContent).toBe('400');
  expect(fieldsForData()).toMatchObject({ paramDate_1_PK: '4', paramDateR_1: '2024-06-01' });
});

test('a page that came with all periods says so again when a month is refused, and its buttons work', async () => {
  comeWith('paramDate_1_All_12', '1');
  document.body.insertAdjacentHTML('beforeend', '<i id="DFI_1_RB"></i>');
  Object.assign(document.getElementById('DFI_1_LBL') ?? {}, { textContent: 'All months' });
  page.aParamDates = {};
  declareMonths();
  SetDataDate('2024-05-01', 'paramDate_1');
  answer('<h1>Out of memory</h1>');
  await expect.poll(() => valueIn('paramDate_1_All_12')).toBe('1');
  const [name, next] = ['_LBL', '_RB'].map((part) => document.getElementById(`DFI_1${part}`));
  expect([name?.textContent, next?.ariaDisabled]).toEqual(['All months', null]);
});

test('after all periods, their sum is not taken for that of the month before', async () => {
  SetDataDate('ALL', 'paramDate_1');
  declareMonths(); // its steps stay as they are
  answer('<script>parent.objUpd</script>');
  await expect.poll(() => isPosting(GetTargetName())).toBe(false);
  SetDataDate('2024-03-01', 'paramDate_1');
  expect(posts).toEqual([`${UPDATE} paramDate_1_All_12=1`, UPDATE]);
});

test('a page that comes with the current period knows which month that is', async () => {
  comeWith('paramDate_1', 'Actual, 0');
  SetDataDate('2024-05-01', 'paramDate_1');
  answer('<h1>Out of memory</h1>');
  await expect.poll(() => valueIn('paramDate_1')).toBe('Actual, 0');
  expect(document.getElementById('DFI_1_LBL')?.textContent).toBe('March');
  SetDataDate('2024-04-01', 'paramDate_1');
  expect([posts.length, document.getElementById('CELL1')?.textContent]).toEqual([1, '400']);

  SetDataDate('2024-05-01', 'paramDate_1');
  declareMonths();
  setFieldValue('paramDate_1', 'Actual, 2');
  answer('<script>parent.objUpd</script>');
  await expect.poll(() => isPosting(GetTargetName())).toBe(false);
  SetDataDate('2024-03-01', 'paramDate_1');
  expect(posts.length, 'an answer may name another one so').toBe(3);
});

test('all periods, chosen once more in a strip, make way for its month', async () => {
  document.body.insertAdjacentHTML('beforeend', '<div id="DFI_1" dftype="1"><i id="cell"></i></div>');
  page.aParamDates[1]?._updateProperties(document.getElementById('DFI_1'));
  const choose = () =>
    checkPeriodList(7, 1, 2, 'ALL', 'paramDate_1', false, document.getElementById('cell') as Element);
  choose();
  declareMonths();
  answer('<script>parent.objUpd</script>');
  await expect.poll(() => isPosting(GetTargetName())).toBe(false);
  choose();
  expect(posts).toEqual([`${UPDATE} paramDate_1_All_12=1`, UPDATE]);
});

test('a list of months and years may change the type of the filter', () => {
  document.body.insertAdjacentHTML(
    'beforeend',
    '<i id="cell" moveperiod="0" mperiodkey="5"></i><img id="IPDate7_1"><img id="IPDate7_2">',
  );
  const cell = document.getElementById('cell') as Element;
  SetDataDate('2024-04-01', 'paramDate_1');
  checkPeriodList(7, 2, 3, '2024-01-01', 'paramDate_1', false, cell);
  expect(posts).toEqual([`${UPDATE} paramDate_1=2024-01-01 paramDate_1_PK=5`]);
  expect(page.sParamDateActual, 'the server starts from the new period').toBe('');
  const ticks = Array.from(document.querySelectorAll('img'), ({ src }) => src.split('/').pop());
  expect(ticks).toEqual(['transparent.gif', 'checked.gif']);
});

test('in a range, a pressed period moves the end that it lies beyond', () => {
  page.aParamDates = {};
  const changed = ['2024-02-01', '2024-07-01', '2024-03-01', '2024-06-01', '2024-04-01'].map((date) => {
    Object.entries(START).map(([id, value]) => Object.assign(document.getElementById(id) ?? {}, { value }));
    checkPeriodList(7, 1, 2, date, 'paramDate_1', true, document.body);
    return [valueIn('paramDate_1'), valueIn('paramDateR_1')];
  });
  expect(changed).toEqual([
    ['2024-02-01', '2024-06-01'],
    ['2024-03-01', '2024-07-01'],
    ['2024-03-01', '2024-03-01'],
    ['2024-06-01', '2024-06-01'],
    ['2024-03-01', '2024-04-01'],
  ]);
});

test.each([
  { kind: 0, all: 2, valid: '', labels: ['Calendar', 'Period'] },
  { kind: 1, all: 0, valid: '', labels: ['Calendar', 'All', 'Range', 'Period'] },
  { kind: 1, all: 1, valid: '5', labels: ['All', 'Period'] },
  { kind: 1, all: 2, valid: '4', labels: ['Calendar', 'Range'] },
  { kind: '2', all: '2', valid: '', labels: ['Calendar', 'Range'] },
])('the menu offers $labels', ({ kind, all, valid, labels }) => {
  DFMenu(new MouseEvent('click'), '2024-03-01', 0, 0, 'paramDate_1', 4, kind, valid, '', all);
  const rows = Array.from(document.querySelectorAll('[id^=menuDiv_] tr'), ({ textContent }) => textContent?.trim());
  page.jovrelRootMenu?.close();
  expect(rows).toEqual(labels);
});

test('what the menu changes goes with the whole page', () => {
  const popCalendar = vi.fn();
  Object.assign(window, { popCalendar });
  DFMenu(null, '2024-03-01', 20, 40, 'paramDate_1', 4);
  for (const choice of [-2, -3, -31, 5]) DFExec(choice);
  expect(popCalendar).toHaveBeenCalledWith(null, SetDataDate, '2024-03-01', 20, 40, 'paramDate_1');
  expect(posts).toEqual([
    `${WHOLE} VisparamDate_1_12=visible`,
    `${WHOLE} paramDate_1_All_12=1 VisparamDate_1_12=visible`,
    `${WHOLE} paramDate_1_PK=5 paramDate_1_All_12=1 VisparamDate_1_12=visible`,
  ]);
});

test('a range that the server never shows is not chosen', () => {
  vi.useFakeTimers();
  DFMenu(null, '2024-03-01', 0, 0, 'paramDate_1', 4);
  DFExec(-3);
  vi.advanceTimersByTime(LONGEST_SILENCE);
  vi.useRealTimers();
  expect(valueIn('VisparamDate_1_12')).toBe('hidden');
});

test('several filters change their type with one request', () => {
  ChangePKType(5, ['paramDate_1', 'paramDate_2', 'paramDate_9']);
  ChangePKType(5, ['paramDate_1', 'paramDate_2']);
  expect(posts).toEqual([`${WHOLE} paramDate_1_PK=5`]);
});

test('filters to apply later reach the server one by one, each as it was', async () => {
  page.bApplyFilters = 1;
  ChangePKType(6, ['paramDate_1', 'paramDate_2']);
  const answer = 'frameUpdate updFilter.php paramDate_1_PK=6';
  expect(posts).toEqual([`${answer} EASNewValue=paramDate_1`]);
  for (const frame of document.querySelectorAll('iframe[id^=frameUpdate]')) frame.setAttribute('srcdoc', 'noted');
  await expect.poll(() => posts[1]).toBe(`${answer} paramDate_2_PK=6 EASNewValue=paramDate_2`);
});

test.each([
  { type: 5, picked: '2025-01-01', date: '2025-01-01' },
  { type: 5, picked: '2024-01-01', date: '2024-01-01' },
  { type: 4, picked: '2024-07', date: '2024-07-01' },
  { type: 6, picked: '2024-03-22', date: '2024-03-22' },
])('the device picks periods of type $type', ({ type, picked, date }) => {
  const answer = vi.fn();
  showPeriodPicker(null, type, answer, '2024-03-15', 'paramDate_1');
  const picker = document.getElementById('input_period_date_picker') as HTMLInputElement;
  for (const value of [picker.value, picked]) {
    picker.value = value;
    picker.dispatchEvent(new Event('change'));
  }
  expect(answer.mock.calls).toEqual([[date, 'paramDate_1']]);
});

test('the strip of a reply counts from the period that it brings, and leads to its own dates', () => {
  const items = (first: number) =>
    ['2024-03-01', '2024-04-01', '2024-05-01'].map((date, at) => `<td moveperiod="${first + at}">${date}</td>`);
  const strip = (first: number, date: string) =>
    `<div id="DFI_1" dftype="1" dfparamdateinitial="${date}"><table><tr>${items(first).join('')}</tr></table></div>`;
  document.body.insertAdjacentHTML('beforeend', strip(0, '2024-03-01'));
  const reply = document.implementation.createHTMLDocument();
  reply.body.innerHTML = strip(-2, '2024-05-01');
  updateParentParamDate(1, page, { document: reply });
  const april = document.querySelectorAll<HTMLElement>('#DFI_1 td')[1];
  SetDataDate('2024-04-01', 'paramDate_1', april);
  expect([document.getElementById('CELL1')?.textContent, april?.style.color]).toEqual(['400', 'white']);
  expect(posts).toEqual([]);

  reply.body.innerHTML = strip(0, '2025-03-01'); // outside all steps
  updateParentParamDate(1, page, { document: reply });
  SetDataDate('2025-04-01', 'paramDate_1', document.querySelectorAll('#DFI_1 td')[1]);
  expect(posts).toEqual([`${UPDATE} paramDate_1=2025-04-01`]);
});

test('a reply brings the control along', () => {
  const reply = document.implementation.createHTMLDocument();
  reply.body.innerHTML = `<input id="paramDate_1" value="2024-05-01"><div id="DFI_1" title="Period" dfparamdatedesc="May">
    <i id="DFI_1_LBL">May</i></div><i id="DFI_1_RB">next</i>`;
  document.body.insertAdjacentHTML('beforeend', '<div id="DFI_1"></div><i id="DFI_1_RB"></i>');
  updateParentParamDate(1, page, { document: reply });
  expect(valueIn('paramDate_1')).toBe('2024-05-01');
  expect(document.getElementById('DFI_1')?.title).toBe('Period');
  expect(document.getElementById('DFI_1_RB')?.textContent).toBe('next');
  const nameOfFirst = () => page.aParamDates[1]?.sDateDescInitial;
  expect(nameOfFirst()).toBe('May');
  document.getElementById('DFI_1')?.remove();
  reply.getElementById('DFI_1')?.setAttribute('dfparamdateinitial', '2024-04-01');
  reply.getElementById('DFI_1')?.setAttribute('dfparamdatedesc', 'April');
  updateParentParamDate(1, page, { document: reply });
  expect(nameOfFirst(), 'people have gone back from April').toBe('May');
});
