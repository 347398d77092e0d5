/*
 * Exercises the drop rules through the published `drops` object and compares the commands that
 * reach a stubbed `EASParams` with the expected texts. `drop` lets a value go (phase 1) and
 * collects the commands, while `over` only hovers (phase 0) and reports acceptance and title.
 * Rules read their context from the shared `page`, so `beforeEach` lays down a baseline and single
 * tests override values on top of it. Dialogs are replaced by test doubles, which a test answers
 * or cancels itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import type { DialogAnswer } from '../../common/dialogs/opening';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { aimAt } from '../../stage/tableCommands/target';
import * as codes from '../../table/model/codes';
import { cJovrelTableRow } from '../../table/model/row';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import type { DropColumn } from './drop';
import { drops } from './published';
import { CHRONOLOGICAL_COLUMN, CHRONOLOGICAL_ROW, WHOLE_TABLE } from './targets';

/**
 * What follows the phase in a drop: -1 is the pivot header, 1 the body, and other numbers lead to
 * the rules for a column.
 */
type Place = readonly [place: number, type: number, column: DropColumn];
const body: Place = [1, 0, 0];
/**
 * The part after "|" names the pivot clone; `sourceId` would cut this down to "2".
 */
const pivot: Place = [-1, codes.NFT_Indicator, '2|2_XWTab_7'];
const header = (type: number, column = '2|2'): Place => [0, type, column];
const indicator = header(codes.NFT_Indicator);
const dimension = header(codes.NFT_Dimension, '1|1');

const EASParams = vi.fn();
const EASParamsNW = vi.fn();
let dialogs: TestDialog[];
/** What went to the server, each with its table. */
const sent = () => EASParams.mock.calls.splice(0).map(([word, value]) => `${page.TDOption} ${word} ${value}`);

/**
 * Passing an event first selects the drop zone form of `hDD`. Reading `sent` empties the record,
 * so a later call sees only its own commands.
 */
function drop(value: unknown, place: Place): string[] {
  drops.hDD(new Event('mouseup'), [1, ...place], value);
  return sent();
}

/** Whether the table takes it, and what people read meanwhile. */
function over(value: string, place: Place): string | false {
  // Cleared first, so that a title left by an earlier hover can't pass for the answer to this one.
  parent.document.title = '';
  // Without `cancelable`, `preventDefault` would have no effect and every refusal would look like
  // an acceptance.
  const question = new Event('drop', { cancelable: true });
  drops.hDD(question, [0, ...place], value);
  // An accepted drop without a title gives an empty text, not false, so callers must compare with
  // false itself.
  return !question.defaultPrevented && parent.document.title;
}

beforeEach(() => {
  vi.clearAllMocks();
  dialogs = watchDialogs();
  Object.assign(window, { EASParams, EASParamsNW });
  // Cube 3 is the one that "DIM,3,5" names, two indicators leave one to spare for a deletion, and
  // `bNFTPeriod` 0 makes moving functions ask for their periods.
  Object.assign(page, {
    IsEAS: 0,
    bLoading: 1,
    nCube: 3,
    nDims: 1,
    nInds: 2,
    sTBPeriod_Key: 4,
    bNFTPeriod: 0,
    bCompServer: false,
    oEASJovrelTable: {},
    aMetaTD: {},
    aColToEdit: {},
  });
  // `sent` puts `page.TDOption` in front of each command, which is where "TD1Option" in the
  // expected texts comes from.
  aimAt('TD1');
});

// The same value means different things by place. "DIM,3,5" on a dimension meets the rule limited
// to dimensions first and becomes ChangeDim; on an indicator that rule doesn't fit, so the next
// "DIM," rule gives AddPiv.
test.each<[string, Place, string]>([
  ['DIM,3,5', body, 'AddDim 3,5_XWS_0_XWS_'],
  ['DIM,3,5', pivot, 'AddPiv 3,5_XWS_-1'],
  ['DIM,3,5', dimension, 'ChangeDim 3,5_XWS_1|1'],
  ['DIM,3,5', indicator, 'AddPiv 3,5_XWS_2|2'],
  ['IND,3,11_XW_12', body, 'AddInd 11_XW_12'],
  ['OPE,4', body, 'OPE 4'],
  ['TEM,8', body, 'Template 8'],
  ['DEL', pivot, 'DelPiv '],
  ['DEL', indicator, 'DelCol 2|2'],
  ['DEL', header(CHRONOLOGICAL_ROW, '6'), 'DelRow 6'],
  ['DimF_3_5_XWSep_7 OR DimF_3_5_XWSep_8', body, 'AddFilter DimF_3_5_XWSep_7 OR 8'],
  ['DimF_3_5_XWSep_[EXCEPT] OR DimF_3_5_XWSep_8', indicator, 'FilterCol 2|2_DimF_3_5_XWSep_[EXCEPT] 8'],
  ['_XWSepMFilter_((a) OR (b_XWSep_c))', body, 'AddFilter _XWSepMFilter_((a) OR (b_XWSep_c))'],
  ['PER,_XWSep_4_XWSep_2024-03-01', body, 'ChangePer 0_XWSep_4_XWSep_2024-03-01'],
  ['PER,-99', body, 'ChangePer 0_XWSep_-99'],
  ['PER,_XWSep_4_XWSep_2024-03-01', dimension, 'PivPer 1|1_XWSep_4_XWSep_2024-03-01'],
  ['PED,_XWSep_4_XWSep_2024-03-01', indicator, 'DPColPer 2|2_XWSep_4_XWSep_2024-03-01'],
  ['SEE,2', indicator, 'SeeAs 2|2,2'],
  ['DUP,11,999', indicator, 'DuplicateAs 2|2,11,999'],
  ['VIS,1', indicator, 'Visibility 2|2,1'],
  ['VIS,6,4', header(CHRONOLOGICAL_COLUMN), 'Properties 2|2,6,4'],
  ['TOT,2', indicator, 'ColTotal 2|2,2'],
  ['CMP,1', indicator, `CompPeriods 2|2,1,${page.ML[346]}`],
  ['ORDER,0,1', indicator, 'ORDER ORDER,0,1,2|2'],
  ['ORDER,0,1', header(CHRONOLOGICAL_ROW, '6'), 'ORDERBYROW ORDER,0,1,6'],
  ['ORDER,1,0', dimension, 'ORDER ORDER,1,0,1|1'],
  ['MOVEC,3', indicator, 'MOVEC MOVEC,3,2|2'],
  ['HIDE', indicator, 'HIDE 2|2'],
  ['BU_9', indicator, 'BubbleUp 2|2_XWS_'],
  ['PROP,SubDim', dimension, 'SubDim 1|1'],
])('%s on %j becomes the command %s', (value, place, command) => {
  expect(drop(value, place)).toEqual([`TD1Option ${command}`]);
  // Hovering must agree with letting go: what sends a command may not be prevented beforehand. An
  // empty title passes here.
  expect(over(value, place)).not.toBe(false);
});

// The third value overrides the baseline for one case. Some cases find no rule at all, such as
// "SPTR," or a chart without a cube; others find a rule that offers nothing to carry out.
test.each<[string, Place, Partial<typeof page>?]>([
  ['DIM,4,5', body], // of another cube
  ['DEL', indicator, { nInds: 1 }],
  ['DEL', [-1, codes.NFT_Dimension, '1|1']],
  ['DimF_3_5_XWSep_[EXCEPT]', body],
  ['PER,-99', indicator],
  ['SEE,2', dimension],
  ['SEE,11,0', indicator, { bNFTPeriod: 1 }],
  ['SEE,24', dimension], // no use asking for periods first
  ['VIS,3', header(CHRONOLOGICAL_COLUMN)],
  ['CMP,1', indicator, { bNFTPeriod: 1 }],
  ['MOVEC,3', header(codes.NFT_Indicator_Column)],
  ['BU_2,5', indicator, { sTBPeriod_Key: -99 }],
  ['CHART,Bars', body, { nCube: -1 }],
  ['SPTR,', body],
])('%s on %j is refused', (value, place, context = {}) => {
  Object.assign(page, context);
  expect(over(value, place)).toBe(false);
  expect(drop(value, place)).toEqual([]);
  // A drop that waits for a dialog sends nothing either, so the empty list above wouldn't tell it
  // from a refusal.
  expect(dialogs).toEqual([]);
});

test('what a dialog asks for first goes to the table on which it was dropped', () => {
  const answerAfter = (value: string, place: Place, answer: DialogAnswer): string[] => {
    aimAt('TD1');
    expect(drop(value, place)).toEqual([]);
    // Aiming at another table while the dialog is open proves that the answer goes back to the
    // remembered one. `sent` reads the table only afterwards, so a missing `aimAgain` would show
    // as TD2Option.
    aimAt('TD2');
    dialogs.at(-1)?.answer(answer);
    return sent();
  };
  expect(answerAfter('SEE,24', indicator, '6')).toEqual(['TD1Option SeeAs 2|2,24,6']);
  expect(answerAfter('VIS,3', indicator, '2@100')).toEqual(['TD1Option Visibility 2|2,3,2@100']);
  // The pivot callback joins the filter with a comma and a space, unlike the one for plain
  // columns, and the clone stays in the column id.
  expect(answerAfter('VIS,3', pivot, '2@100')).toEqual(['TD1Option Visibility 2|2_XWTab_7,3, 2@100']);
  const dates = ['20240101', '20240301'];
  expect(answerAfter('PER,Range_4_mmmm yyyy', body, dates)).toEqual([
    'TD1Option SetPerActRel 0_XWSep_4_XWSep_20240101_XWSep_20240301',
  ]);
  expect(answerAfter('BU_1', indicator, '5,0')).toEqual(['TD1Option BubbleUp 2|2_XWS_5,0']);

  page.bNFTPeriod = 1; // the rows are periods
  // With periods in the rows nothing is asked: `seeAsFunction` adds ",0" itself, so "21" leaves as
  // "21,0" at once.
  expect(drop('SEE,21', indicator)).toEqual(['TD1Option SeeAs 2|2,21,0']);
});

test('what a rule advises against is dropped all the same', () => {
  page.bNFTPeriod = 1;
  parent.document.title = 'before';
  // Called directly, the rule hands out its refusal as true and puts the title back. The drop zone
  // below looks only at whether there is something to carry out, so it accepts the same value and
  // shows its title.
  expect(drops.mayColPer(0, '_XWSep_5_XWSep_2024-03-01', '2|2', codes.NFT_Indicator, 'DDColPer')).toBe(true);
  expect(parent.document.title).toBe('before');
  expect(over('PER,_XWSep_5_XWSep_2024-03-01', indicator)).toBe(page.ML[109]);
  expect(drop('PER,_XWSep_5_XWSep_2024-03-01', indicator)).toHaveLength(1);
  page.aMetaTD = { TD1: Object.assign([], { 54: 0 }) }; // its menus offer no order
  expect(drops.mayMiscCol(0, codes.NFT_Indicator, '2|2', 'ORDER,0,1')).toBeUndefined();
  expect(drop('ORDER,0,1', indicator)).toHaveLength(1);
  drops.mayColPer(1, '_XWSep_5_XWSep_2024-03-01', 0, WHOLE_TABLE, 'DDColPer', '');
  expect(sent()).toEqual(['TD1Option ChangePer 0_XWSep_5_XWSep_2024-03-01']);
});

test('what formulas work with is not dragged away', () => {
  const sales = { nType: codes.NFT_Indicator };
  const costs = { nType: codes.NFT_Indicator };
  // Formulas name columns by the number in brackets: this one holds on to 1 and 2, and the next
  // one to 3. Only column 4 is named by none, so it alone can go.
  const margin = { nType: codes.NFT_Calculated, sFormula: '{(1) Sales}-{(2)(+) Total Costs}' };
  const double = { nType: codes.NFT_Calculated, sFormula: '{(3) Margin}*2' };
  setTableWithId('TD1', tableOf(sales, costs, margin, double));
  const removed = [1, 2, 3, 4].map((id) =>
    drop('DEL', header(id < 3 ? codes.NFT_Indicator : codes.NFT_Calculated, `${id}|${id}`)),
  );
  expect(removed).toEqual([[], [], [], ['TD1Option DelCol 4|4']]);
  expect(over('DEL', header(codes.NFT_Indicator, '2|2'))).toBe(false);
});

test('nor is a row, however the formulas of others name it', () => {
  const row = (nId: number, values: Partial<cJovrelTableRow>) =>
    Object.assign(new cJovrelTableRow(), { nId, ...values });
  const table = tableOf();
  // Three ways to be named or not: row 14 by "(ID14)" in a row formula, row 15 by "{(15) Double}"
  // in the formula of a single column, and row 16 by nothing.
  table.aRows = {
    14: row(14, { nType: codes.NFT_Indicator }),
    15: row(15, { nType: codes.NFT_Calculated, sFormula: '(ID14) * 2' }),
    16: row(16, { nType: codes.NFT_Edit, aColFormulas: { 1: '{(15) Double} + 1' } }),
  };
  setTableWithId('TD1', table);
  expect([14, 15, 16].map((id) => drop('DEL', header(CHRONOLOGICAL_ROW, String(id))))).toEqual([
    [],
    [],
    ['TD1Option DelRow 16'],
  ]);
});

test('on a dashboard a chart opens an analysis', () => {
  expect(drop('CHART,Bars', indicator)).toEqual([]);
  // The command takes the other function, `EASParamsNW`, which is why `drop` above collects
  // nothing.
  expect(EASParamsNW).toHaveBeenCalledExactlyOnceWith('CHARTCOLGallery', 'Bars_XWSep_2|2');
});

test('the table of an analysis changes by itself where it can, and added dimensions split the ticked rows', () => {
  const table = tableOf({ nType: codes.NFT_Dimension, nKey: 1 }, { nType: codes.NFT_Indicator, nKey: 11 });
  // The stub keeps the table as it is and records what would have been changed in place.
  const changed = vi.spyOn(table, '_easdrop').mockReturnValue();
  Object.assign(page, { IsEAS: 1, oEASJovrelTable: table, sDims: ',1,' });
  // Both lists are keyed by 11, the `nKey` of the indicator column. Its dimensions are 1 and 5,
  // and `sDims` already holds 1, so only 5 is left to bubble up to; alarms 7 and 8 end up in the
  // BubbleUp command.
  Object.assign(page, { aDimsInd: { 11: [1, 5] }, aIndAlarms: { 11: [7, 8] } });
  Object.assign(window, { GetMarkedDims: () => '1_XWSep_7' });
  const column = header(codes.NFT_Indicator, '2|2');

  expect([...drop('SEE,2', column), ...drop('VIS,1', column), ...drop('MOVEC,1', column)]).toEqual([]);
  expect(changed.mock.calls).toEqual([
    ['SeeAs', '2|2,2'],
    ['Visibility', '2|2,1'],
    ['MOVEC', 'MOVEC,1,2|2'],
  ]);
  const posted = [...drop('SEE,11,0', column), ...drop('DIM,3,5', body), ...drop('BU_0,5', column)];
  expect(posted.map((command) => command.replace(/^\w+ /, ''))).toEqual([
    'SeeAs 2|2,11,0',
    'AddDim 3,5_XWS_0_XWS_1_XWSep_7',
    'BubbleUp 2|2_XWS_5,-1%#AS#%7;%#AS#%8;#tipo#0',
  ]);
  expect(drops.mayBubbleUp(0, '0,1', '2|2', codes.NFT_Indicator, 'BubbleUp')).toBe(true); // it is shown already
  // `beforeEach` doesn't remove this function, so left in place it would add ticked rows to the
  // dimensions dropped in later tests.
  Reflect.deleteProperty(window, 'GetMarkedDims');
});

test('the tree from which something was dropped is unticked, but not while a dialog may still want it', () => {
  const UnCheck_All = vi.fn();
  Object.assign(parent, { treeFrame: { UnCheck_All } });
  const unticked = () => UnCheck_All.mock.calls.splice(0);
  drop('TEM,8', body);
  drop('BU_0', dimension);
  // The first check in this loop also covers the two drops above it, as nothing has emptied the
  // record since: neither may untick the tree.
  for (const value of ['BU_0', 'BU_2']) {
    drop(value, indicator);
    expect(unticked()).toEqual([]);
    dialogs.at(-1)?.cancel();
    expect(unticked()).toEqual([[1]]);
  }
  // The value has a rule that doesn't ask to keep the ticks, so the tree starts afresh even though
  // nothing was sent.
  drop('TOT,1', dimension); // refused
  expect(unticked()).toEqual([[1]]);
  Reflect.deleteProperty(parent, 'treeFrame');
});

test('a page whose browser does the dragging asks with the place alone', () => {
  const dragged = (value: string, phase: number) => {
    Object.assign(parent, { sDragText: value });
    return drops.hDD(phase, ...indicator);
  };
  page.bNFTPeriod = 1;
  // Three answers: false takes the drop, true refuses it, and undefined means that no rule knows
  // the value.
  expect(['TOT,1', 'SEE,21', 'SPTR,'].map((value) => dragged(value, 0))).toEqual([false, true, undefined]);
  expect(sent()).toEqual([]);
  dragged('SEE,21', 1);
  // Letting go carries out what the hover refused, and empties `sDragText` so that the value isn't
  // dropped twice.
  expect([sent(), Reflect.get(parent, 'sDragText')]).toEqual([['TD1Option SeeAs 2|2,21,0'], '']);
  const one = '1' as unknown as number; // markup has numbers as texts
  // `dropTest` turns the phase and the kind of column into numbers; the text "1" would otherwise
  // fail the strict comparison with the phase for letting go, and nothing would be sent.
  drops.maySeeAs(one, '2', '2|2', one, 'SeeAs');
  expect(sent()).toEqual(['TD1Option SeeAs 2|2,2']);
});
