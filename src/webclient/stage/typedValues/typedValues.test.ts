import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { AddCellCol } from '../../cells/declaration/elementOptions';
import { setCellFill } from '../../cells/painting/setCellFill';
import { declareCell } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import { UpdateValue } from '../replies/elementUpdates';
import { ExecWhatIfUpdateCube } from './commentsAndCubeValues';
import { checkCapturableTables } from './tableValues';
import { ExecWhatIf } from './whatIf';

/** The address and the fields of each post. */
let posts: [address: string, ...fields: string[]][];

beforeEach(() => {
  posts = [];
  const settings = { 28: '|||[R].[1]_XWSPIPE_a&lt;b', 37: [1, 2], 38: 4, 44: 3, 59: '2024-03-01' };
  const columns = { C1: Object.assign([], { 3: 4, 19: 7 }), C2: Object.assign([], { 3: 1, 19: 14 }) };
  const aMetaTD = { TD1: Object.assign([], settings, columns) };
  Object.assign(page, { aMetaTD, bLoading: 1, bOffline: true, nAuxStage: 12, ap_showWaitMessage: vi.fn() });
  document.body.innerHTML = `
    <form id="ScenForm"><input id="EASOption" name="EASOption"><input id="EASNewValue" name="EASNewValue"></form>
    <div id="nStage">JOVREL_STAGE_12.php</div>
    <div id="CELL4" style="visibility:hidden"><span id="CELL4_VId">100</span></div><input id="CELL4_12">`;
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action') ?? '', ...Array.from(new FormData(this).values(), String)]);
  });
});
afterEach(() => vi.restoreAllMocks());

const press = (keyCode: number, target: Element | null, repeat = false) =>
  Object.defineProperty(new KeyboardEvent('keydown', { keyCode, repeat }), 'target', { value: target });

/** The values of a painted table; each was 5 before. */
function type(...values: string[]): HTMLInputElement[] {
  const inputs = values.map((value, row) => {
    const input = Object.assign(document.createElement('input'), { name: 'TD1_inputValue', value });
    input.setAttribute('oldValue', '5');
    input.setAttribute('strCombination', `${row}_XWSepVal_14`);
    return input;
  });
  document.body.append(...inputs);
  return inputs;
}

test('a table sends what was changed in it, up to its last value, in full where it shows thousands', () => {
  const inputs = type('5', '5.0', '', '7.5', '1.005');
  Object.assign(inputs[4]?.dataset ?? {}, { divisor: '1000' });
  checkCapturableTables('TD1');
  const head = '3_XWSepTC_2024-03-01_XWSepTC_4_XWSepTC_[R].[1]|a<b_XWSepTC_7_XWSepTC_14';
  const cells = ['2_XWSepVal_14_XWSepVal_0', '3_XWSepVal_14_XWSepVal_7.5', '4_XWSepVal_14_XWSepVal_1005'];
  expect(posts).toEqual([['../../saveTC.php', `${head}_XWSepTC_${cells.join('_XWSepCell_')}`]]);
});

test('a value that is no number is marked until it is typed again, and nothing is sent', () => {
  const [good, wrong] = type('8', '7,5');
  checkCapturableTables('TD1');
  expect(posts).toEqual([]);
  expect(page.ap_showWaitMessage).toHaveBeenLastCalledWith('waitDiv', 0);
  expect([good, wrong].map((input) => input?.ariaInvalid)).toEqual([null, 'true']);
  wrong?.dispatchEvent(new Event('input'));
  expect(wrong?.checkValidity()).toBe(true);
});

test('nothing is sent while nothing is changed', () => {
  type('5');
  checkCapturableTables('TD1');
  expect(posts).toEqual([]);
  expect(page.ap_showWaitMessage).toHaveBeenLastCalledWith('waitDiv', 0);
});

test('an assumed value changes the page in place where that works, and else loads it again', () => {
  AddCellCol('CELL4', true, true, false, 0, false, '', '', '', '', 0, 'Goal');
  const field = document.getElementById('CELL4_12') as HTMLInputElement;
  field.value = '1,200';
  ExecWhatIf(press(9, field));
  page.aVariables = { '[goal]': 100 };
  const MakeCellCharts = vi.fn();
  Object.assign(window, { MakeCellCharts });
  document.body.insertAdjacentHTML('beforeend', '<p id="ENL1_td"></p>');
  declareCell('ENL1', { sFormula: '11_XWSep_The goal is [goal].' }).compID = 'GC1';
  answerRequest('GC1', [[5]], { aDims: [] });
  setCellFill(page.aCellsIdsIndex.ENL1 ?? -1);
  ExecWhatIf(press(13, field), null, 'Radius');
  expect(document.getElementById('ENL1_td')?.textContent).toBe('The goal is 1,200.');
  expect(MakeCellCharts).toHaveBeenCalledOnce(); // gauges and charts show the values, too
  expect(page.aVariables['[goal]']).toBe(1200);
  expect(document.getElementById('CELL4_VId')?.textContent).toBe('1,200');
  expect([field, document.getElementById('CELL4')].map((element) => element?.style.visibility)).toEqual([
    'hidden',
    'visible',
  ]);
  expect(posts).toEqual([]);
  page.aVariables = {};
  ExecWhatIf(null, field);
  ExecWhatIf(press(13, field), undefined, 'Radius');
  Object.assign(window, { ScsHasMapRI: () => true });
  ExecWhatIf(press(13, field), undefined, 'Radius');
  const whole = 'JOVREL_STAGE_12.php';
  expect(posts.map(([address]) => address)).toEqual([whole, whole, 'JOVREL_STAGE_12_Radius.php']);
  Reflect.deleteProperty(window, 'ScsHasMapRI');
});

test('an assumed value keeps no signs between its thousands, unless the server or a map has written it', () => {
  AddCellCol('CELL4', true, true, false, 0, false, '', '', '', '', 0, 'Goal');
  page.aVariables = { '[goal]': 100 };
  const field = document.getElementById('CELL4_12') as HTMLInputElement;
  field.setAttribute('onkeydown', 'ExecWhatIf(event)');
  field.value = '95,000';
  field.dispatchEvent(new Event('change', { bubbles: true }));
  expect(field.value, 'left without Enter').toBe('95000');
  field.value = '96,000';
  ExecWhatIf(press(13, field));
  ExecWhatIf(press(13, field)); // confirmed again
  expect([field.value, document.getElementById('CELL4_VId')?.textContent]).toEqual(['96000', '96,000']);
  Object.assign(page, { bOffline: false, bLoading: 0 });
  field.value = '97,000';
  ExecWhatIf(press(13, field));
  expect(field.value, 'taken back').toBe('96000');
  page.bOffline = true;
  field.value = field.defaultValue = '40,417';
  ExecWhatIf(press(13, field));
  expect(field.value, 'written by the server').toBe('40,417');
  field.value = '41,417';
  ExecWhatIf(null, field);
  expect(field.value, 'written by a map').toBe('41,417');
  UpdateValue(field.id, '42,417');
  ExecWhatIf(press(13, field));
  expect(field.value, 'written by a reply').toBe('42,417');
});

test('a value of the cube is sent by Enter, and comes back by Escape', () => {
  const field = document.getElementById('CELL4_12') as HTMLInputElement;
  const edit = (key: number, isHeld = false) =>
    ExecWhatIfUpdateCube(press(key, field, isHeld), 'CELL4_VId', 'CELL4_12', 11, 3, '2024-03-01', 4, 130, '#,##0');
  field.value = '130';
  edit(13);
  edit(13, true);
  const details = ['CELL4_12', 11, 3, '2024-03-01', 4, 130, 'CELL4_VId', '#,##0'].join('_XWSepUlvrComm_');
  expect(posts).toEqual([['../../eas_ulvr_comm.php', 'UpdateCube', details]]);
  edit(27);
  expect(field.value).toBe('100');
});
