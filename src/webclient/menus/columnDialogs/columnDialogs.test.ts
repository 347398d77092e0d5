import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { withdrawPosts } from '../../common/requests/framePosts';
import { GetTargetName, postIntoUpdateFrame } from '../../stage/posts/updateFrame';
import { aimAt } from '../../stage/tableCommands/target';
import { LOADED } from '../../table/model/arrival';
import * as codes from '../../table/model/codes';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import { setMenuTarget } from '../menuTarget';
import { formatsOfColumn } from './conditionalFormats';
import { columnDialogs as dialogs } from './published';

let opened: TestDialog[];
const answer = (text: Parameters<TestDialog['answer']>[0]) => opened.at(-1)?.answer(text);

/** What went to the server, each with its table, and what to the designer. */
const EASParams = vi.fn();
const StgParams = vi.fn();
const sent = () => EASParams.mock.calls.splice(0).map(([word, value]) => `${page.TDOption} ${word} ${value}`);

beforeEach(() => {
  vi.clearAllMocks();
  opened = watchDialogs();
  document.body.innerHTML = '<input id="paramDim_3_5"><input id="Descparam_3_5">';
  const TD1 = Object.assign([], {
    37: [1, 2],
    C2: [0, 'x', 'Sales', 1, 1],
    VIS: { v1: '1_XWSep_Best_XWSep_{(2) Sales}>5' },
  });
  Object.assign(page, { IsEAS: 0, bLoading: 1, bOffline: false, oEASJovrelTable: {}, aMetaTD: { TD1 } });
  Object.assign(window, { EASParams, StgParams, dlgCallBackFilter: dialogs.dlgCallBackFilter });
  aimAtTable('TD1', 2);
});

function aimAtTable(tableId: string, id: number): void {
  aimAt(tableId);
  setMenuTarget({ type: codes.NFT_Indicator, id, tableId });
}

test.each<[string, () => void, string, string[]]>([
  [
    'editInd',
    () => dialogs.editInd(2, 'Sales', '0', '1', '0', ''),
    'Income_XWSep_0',
    ['editInd 2_XWSep_Income_XWSep_0'],
  ],
  ['a new formula', () => dialogs.addCalColumn(0, '', 1, '', '', false), '1_XWSep_M', ['CalcCol 0_XWSep_1_XWSep_M']],
  ['colours', () => dialogs.EditColorCol(2, 1, '0|DATAI', 155), '1|DATAI', ['EditColorCol 2_XWSep_1|DATAI']],
  ['no colours', () => dialogs.EditColorCol(2, 1, '0|DATAI', 155), '', []],
  [
    'a filter',
    () => dialogs.SetFilter(2, '', 'ColumnFilter', 3),
    '1|a_XWSPipe_b_XWSAmp_',
    ['ColumnFilter 2_XWSep_1_XWSep_a|b&'],
  ],
  [
    'one of several filters',
    () => dialogs.SetFilter(2, '', 'ColTCFilter7'),
    '1|',
    ['ColTCFilter 2_XWSep_7_XWSep_1_XWSep_'],
  ],
  ['the filter of the table', () => dialogs.SetFilter(-1, '', 'FilterTable'), '1|a', ['FilterTable 1_XWSep_a']],
  ['a rule', () => dialogs.AddVisibility('TD1', 2, 'v1'), 'Remove', ['addVisibility 2_XWSep_v1_XWSep_Remove']],
  ['no rule', () => dialogs.AddVisibility('TD1', 2, ''), 'Remove', []],
  ['pivots without an order', () => dialogs.OrdColDPiv(), '_#DEL#_', ['OrdPivDims ']],
  ['pivot dates', () => dialogs.PivotDate(), '4_XWSep_a_XWSep_b', ['PivPer _XWSep_4_XWSep_a_XWSep_b']],
  ['no pivot dates', () => dialogs.PivotDate(), '4_XWSep_a_XWSep_', ['ChangePer RemovePivDate_XWSep_4_XWSep_a']],
  ['a width', () => dialogs.SetColMinWidth(), '-5', ['SetColMinWidth 2,0']],
  ['the same format', () => dialogs.EditColFormat(2), '', []],
  ['rows', () => dialogs.ColsOrder('RowsOrder'), '2,1', ['OrdRows 2,1']],
])('the answer about %s becomes a command to the table that was asked about', (_, open, text, commands) => {
  open();
  aimAtTable('TD9', 8); // another menu opens before the answer
  answer(text);
  expect(sent()).toEqual(commands.map((command) => `TD1Option ${command}`));
});

test('the order of columns is asked for as the table has them now', () => {
  const table = tableOf(
    { nType: codes.NFT_Dimension, sName: 'Region' },
    { nType: codes.NFT_Indicator, sName: 'Sales' },
  );
  setTableWithId('TD1', Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADED, bStartSetCells: 2 }));
  table._easdrop('DuplicateAs', '2,0');
  table._easdrop('MOVEC', 'MOVEC,3,2');
  dialogs.ColsOrder();
  expect(opened.at(-1)?.given[1]).toEqual(['1_XWName_Region', '3_XWName_Sales', '2_XWName_Sales']);
});

test('a table that has its data carries out what it can; one of several pivots is filled again', () => {
  const table = tableOf({ nType: codes.NFT_Indicator }, { nType: codes.NFT_Indicator });
  Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADED, nPivots: 1 });
  setTableWithId('TD1', table);
  const easdrop = vi.spyOn(table, '_easdrop').mockReturnValue();
  const setJovrelTable2 = vi.fn();
  Object.assign(window, { setJovrelTable2 });
  dialogs.addCalColumn(0, '', 1, '', '', false);
  answer('1_XWSep_Margin');
  dialogs.addDynProp(2, 155, [], []);
  answer('2_XWCId_');
  expect(easdrop.mock.calls.map(([word]) => word)).toEqual(['CalcCol', 'UpdDynProp']);
  expect([sent(), setJovrelTable2.mock.calls]).toEqual([[], [['TD1']]]);
});

test('while an answer may bring the table anew, a change follows it to the server', () => {
  const table = tableOf({ nType: codes.NFT_Indicator }, { nType: codes.NFT_Indicator });
  setTableWithId('TD1', Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADED }));
  const easdrop = vi.spyOn(table, '_easdrop').mockReturnValue();
  document.body.insertAdjacentHTML('beforeend', '<form id="ScenForm"></form>');
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  postIntoUpdateFrame('eassolo.php', { expects: 'change' });
  dialogs.editInd(2, 'Sales', '0', '1', '0', '');
  answer('Income');
  dialogs.addCalColumn(0, '', 1, '', '', false);
  answer('1_XWSep_Margin');
  expect(sent()).toEqual(['TD1Option editInd 2_XWSep_Income', 'TD1Option CalcCol 0_XWSep_1_XWSep_Margin']);
  expect(easdrop).not.toHaveBeenCalled();
  withdrawPosts(GetTargetName());
});

test('a rule reaches its table, also when that was made anew meanwhile', () => {
  const madeTable = () => {
    const table = tableOf({ nType: codes.NFT_Indicator }, { nType: codes.NFT_Indicator });
    setTableWithId('TD1', Object.assign(table, { EscId: 'TD1', nDataFromGJD: LOADED }));
    return vi.spyOn(table, '_easdrop').mockReturnValue();
  };
  const before = madeTable();
  dialogs.AddVisibility('TD1', 2, '');
  const now = madeTable();
  answer('1_XWSep_Best');
  expect([before.mock.calls, now.mock.calls]).toEqual([[], [['addVisibility', '2_XWSep__XWSep_1_XWSep_Best']]]);
});

test('on the page of an analysis, pivots leave formulas to the server', () => {
  const table = tableOf({ nType: codes.NFT_Indicator });
  Object.assign(page, { IsEAS: 1, oEASJovrelTable: table });
  const easdrop = vi.spyOn(table, '_easdrop').mockReturnValue();
  const calculate = () => {
    dialogs.addCalColumn(0, '', 1, '', '', false);
    answer('');
  };
  calculate();
  table.nPivots = 1;
  calculate();
  expect([easdrop.mock.calls.length, sent().length]).toEqual([1, 1]);
  dialogs.EditColFormat(7); // the analysis has no such column
  expect(opened).toHaveLength(2);
});

test('colours reach the dialog whole, whatever a picture is called', () => {
  const colours = '0,0|DATAI,FFF,000,calibri,12,a&b#c.png';
  dialogs.EditColorCol(2, 1, colours, 155);
  expect(new URL(opened[0]?.address ?? '', location.href).searchParams.get('style')).toBe(colours);
});

test('the columns of chronological tables choose their period in a wizard', () => {
  const open = (form: unknown) => dialogs.ColPerDialog(2, '', [], [], [], [], -1, -1, [], form, false, true, false);
  open('_TCPeriod_');
  answer('|4');
  open(true);
  answer('4|');
  expect(sent()).toEqual(['TD1Option ColPerWizTC 2|4', 'TD1Option ColPer 2_XWSep_4|']);
});

test('filters of the whole dashboard are its own', () => {
  const applyGlobalFilters = vi.fn();
  Object.assign(window, { applyGlobalFilters });
  dialogs.SetFilter('Stage', 'GDIMS:3_5', 'GDims');
  answer('x,3_5|_XWDim_[A]_XWSPipe_');
  expect(applyGlobalFilters).toHaveBeenCalledWith('x,3_5', '_XWDim_[A]|');
});

test('a value in the designer stands for itself in each of its conditions, whatever its name', () => {
  Object.assign(window, { aCompsInfo: { INFO: { '115_9': ['', '', 'Sales | net'] } } });
  const stored = '1||//*MySelft*// > 1_XWSep_1||//*MySelft*// > 2';
  const shown = formatsOfColumn(stored, 9, 'Sales | net');
  expect(shown).toBe('1||{(9) Sales _XWPipe_ net} > 1_XWSep_1||{(9) Sales _XWPipe_ net} > 2');
  dialogs.addDynProp(9, 115, [], []);
  answer(shown);
  expect(StgParams.mock.lastCall).toEqual(['115_9', 'DynProps', stored, 1]);
});

test('in the designer, the formula of a value offers what the caller has put there and goes to the component whose menu is open', () => {
  setTableWithId('TD1', Object.assign(tableOf({ nType: codes.NFT_Indicator }), { EscId: 'TD1', nDataFromGJD: LOADED }));
  page.ccOperators = [];
  Object.assign(window, { oComponentMenuSet: Object.assign(document.createElement('div'), { id: 'OPE4' }) });
  dialogs.addCalColumn(9, '', 1, '', '', false, 'CalcCell');
  expect(opened[0]?.given[1]).toEqual([]);
  answer('1_XWSep_Margin');
  expect(StgParams.mock.lastCall).toEqual([expect.stringMatching(/^\d+_4$/), 'CalcCell', '9_XWSep_1_XWSep_Margin']);
});

test('rules read the values of a painted row', () => {
  const row = document.createElement('table').insertRow();
  row.innerHTML = '<td colid="3" KeyValue="250"></td>';
  expect(dialogs.getCalcFormula('{(3) Sales}>100', row)).toBe(' 250>100 ');
  expect(dialogs.getCalcFormula('{(R3) Sales}+{(4) Costs}+{(3', row)).toBe(' 0+0+0');
});

test('a dropped period gets its dates from a dialog, or none', () => {
  const taker = vi.fn();
  const context = [taker, 'more'] as const;
  const drop = (dropped: string) => dialogs.GetPeriodDrop(dropped, '', '', '', context);
  drop('Current_4');
  answer(['a', 'b']);
  drop('Range_5_yyyy');
  answer(['a', 'b']);
  drop('Range_5_yyyy');
  opened.at(-1)?.cancel();
  expect(taker.mock.calls).toEqual([
    ['_XWSep_4_XWSep_a_XWSep_a', context],
    ['_XWSep_5_XWSep_a_XWSep_b', context],
    [null, context],
  ]);
});

test('alarms that show above their rows are found by their keys', () => {
  const settings = Object.assign([], { C2: Object.assign([], { 12: '5,0%#AS#%3%#AS#%7#tipo#2' }) });
  Object.assign(page, { aMetaTD: { TD1: settings } });
  dialogs.BubbleUp(2);
  const [dimension, type, alarms, isSet] = opened[0]?.given.slice(10) ?? [];
  expect([dimension, type, isSet]).toEqual([5, 2, true]);
  expect(Object.entries(alarms as object)).toEqual([
    ['0', true],
    ['3', 3],
    ['7', 7],
  ]);
});

test('while the page loads, nothing opens', () => {
  page.bLoading = 0;
  dialogs.editInd(2, '', '', '', '', '');
  dialogs.Ranges();
  expect(opened).toEqual([]);
});
