import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { dateFields } from './published';

const { showPopMenu, showPopMenuCalOpts } = dateFields;

const told = vi.fn();
let dialogs: TestDialog[];
const textOf = (id: string) => document.getElementById(id)?.textContent;
const shownDate = () => (document.getElementById('Date1') as HTMLInputElement).value;

beforeEach(() => {
  told.mockClear();
  dialogs = watchDialogs();
  Object.assign(page, { bOnlyOne: false, bShowOnlyCalendar: false, theFormat: 'dd/mm/yyyy', sTBPeriod_CatVar: false });
  Object.assign(page, { sTBPeriod_Variable: false, aPeriodData: {}, bLoading: 1 });
  document.body.innerHTML = `<i id="realDate1">20240305</i><input id="Date1"><select id="selDate1"><option>Spring</select>
    <i id="DFIDIM2">2024-03-05</i><i id="DFIDIMlbl2"></i>`;
});

/** The open menu, with its ticks. */
function menu(): string[] {
  return Array.from(document.querySelectorAll<HTMLTableRowElement>('[id^=menuDiv_] tr'), ({ cells }) => {
    const isTicked = cells[0]?.querySelector('img')?.src.includes('tick');
    return `${isTicked ? '✓' : ''}${cells[1]?.textContent}`;
  });
}
function press(text: string): void {
  const found = Array.from(document.querySelectorAll<HTMLElement>('[id^=menuDiv_] td, #calendarDiv1 button'));
  found.find(({ textContent }) => textContent === text)?.click();
}
/** What the dialog for a number shows, and its answer. */
function answerNumber(number: string): unknown[] {
  const dialog = dialogs.at(-1);
  dialog?.answer(number);
  return dialog?.given.slice(1) ?? [];
}

test.each([
  ['20240305', ['Current', 'Current relative', '✓Calendar'], 'Current', 0, 'Actual, 5', 'Current 5'],
  ['Actual,3', ['✓Current', 'Current relative', 'Calendar'], 'Current relative', 3, 'ActRel, 5', 'Current relative 5'],
  ['ActRel, x', ['Current', '✓Current relative', 'Calendar'], 'Current', 0, 'Actual, 5', 'Current 5'],
])('with %s the menu is %j; a number makes it a current period', (value, entries, choice, start, result, text) => {
  document.getElementById('realDate1')?.replaceChildren(value);
  showPopMenu(1, new MouseEvent('click'));
  expect(menu()).toEqual(entries);
  press(choice);
  expect(answerNumber('')).toEqual([choice, 'Value', String(start), true, 'Ok', 'Cancel']);
  expect(textOf('realDate1')).toBe(value);
  showPopMenu(1, new MouseEvent('click'));
  press(choice);
  answerNumber('5');
  expect([textOf('realDate1'), shownDate()]).toEqual([result, text]);
});

test('a day comes from the calendar, a season from its list', () => {
  page.bShowOnlyCalendar = true;
  showPopMenu(1);
  press('7');
  expect([textOf('realDate1'), shownDate()]).toEqual(['20240307', '07/03/2024']);

  page.aPeriodData[page.sTBPeriod_Key] = { Rang: [['20240301', '20240531']], Desc: ['Spring 2024'] };
  page.sTBPeriod_CatVar = true;
  showPopMenu(1);
  press('8');
  expect([textOf('realDate1'), shownDate()]).toEqual(['20240308', 'Spring 2024']);

  Object.assign(page, { bShowOnlyCalendar: false, sTBPeriod_Variable: true, showOptDate: told });
  showPopMenu(1, new MouseEvent('click'));
  press('Calendar');
  expect([textOf('realDate1'), shownDate(), told.mock.calls]).toEqual(['Spring', 'Spring', [['Date1', false]]]);
});

test('the page takes over the dates of a dimension', () => {
  const setParamDimDate = (...values: unknown[]) => told('both', ...values);
  Object.assign(page, { setParamDimDate, setParamDateI: (value: string) => told('initial', value) });
  showPopMenuCalOpts('K1', 2, 'DFIDIM', 'd/m/yy', false, true);
  press('9');
  showPopMenuCalOpts('K1', 2, 'DFIDIM', 'd/m/yy', true, false);
  expect([textOf('DFIDIM2'), textOf('DFIDIMlbl2')]).toEqual(['2024-03-09', '9/3/24']);
  answerNumber('1');
  expect([textOf('DFIDIM2'), textOf('DFIDIMlbl2')]).toEqual(['ActRel, 1', 'Current relative 1']);
  expect(told.mock.calls).toEqual([
    ['both', '2024-03-09', 'K1', 'InitialDate'],
    ['initial', '2024-03-09'],
    ['both', 'ActRel, 1', 'K1', 'InitialDate'],
    ['initial', 'ActRel, 1'],
  ]);
});

test('a page may name the field itself', () => {
  const [currentReal, currentMask] = ['DFIDIM2', 'DFIDIMlbl2'].map((id) => document.getElementById(id));
  const setParamDimDate = told;
  Object.assign(page, {
    currentReal,
    currentMask,
    sParamKeyGlobal: 'K2',
    sParamTypeGlobal: 'FinalDate',
    setParamDimDate,
  });
  dateFields.setParamDateIDIM('2024-03-05');
  expect([textOf('DFIDIMlbl2'), told.mock.calls]).toEqual(['05/03/2024', [['2024-03-05', 'K2', 'FinalDate']]]);
});

test('dialogs and calendars of the server answer by name', () => {
  document.body.insertAdjacentHTML('beforeend', '<i id="realDate2">20240305</i><input id="Date2">');
  showPopMenu(1, new MouseEvent('click'));
  dateFields.SetPromptModalValues('', ['AR']);
  expect(textOf('realDate1')).toBe('20240305');
  dateFields.SetPromptModalValues('6', ['AR']);
  dateFields.setDate2('2024-03-07');
  expect([textOf('realDate1'), textOf('realDate2')]).toEqual(['ActRel, 6', '20240307']);
});
