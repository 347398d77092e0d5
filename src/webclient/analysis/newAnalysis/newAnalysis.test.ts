import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { playDialog } from '../../common/dialogs/testDialogs';
import { english } from '../../common/texts/english';
import * as dimensions from './dimensions';
import * as indicators from './indicators';
import * as itemLists from './itemLists';
import * as model from './model';
import * as period from './period';
import * as reportType from './reportType';

let answers: string[];
Object.assign(window, itemLists, { alert: vi.fn() });

const option = (key: number, name: string) => `<option value="${key}">${name}</option>`;
const FIELDS = {
  bAsModal: '1',
  bAsReport: '0',
  sReportType: '0',
  bShowBtBack: '0',
  Cube: '7',
  Period: '4',
  paramDate_1: '2008-06-01',
  Dimensions: '10',
  DimsNames: 'Store',
};

function fill(fields: Partial<typeof FIELDS> = {}, rest = ''): void {
  const inputs = Object.entries({ ...FIELDS, ...fields }).map(([id, value]) => `<input id="${id}" value="${value}">`);
  document.body.innerHTML = `<form name="New_Ent_Ana" action="new_ent_ana_4.php">${inputs.join('')}${rest}</form>`;
}

beforeEach(() => {
  answers = playDialog();
  Object.assign(page, { ML: english, sCompType: '', bDivisor: false, bHavePreviousInds: false, array_attr: {} });
  fill();
  itemLists.NewDivs('', option(10, 'Store') + option(12, 'R&amp;D'));
});

const UP_TO_PERIOD = 'Cube=7&sReportType=0&bShowBtBack=0&Period=4&paramDate_1=2008-06-01';

test.each<[step: string, end: () => void, answer: string]>([
  ['the report type', reportType.OnOk, '1_XWSepModal_sReportType=0'],
  ['the model', model.OnOk, '2_XWSepModal_Cube=7&sReportType=0&bShowBtBack=0'],
  ['the dimensions', dimensions.OnNext, `4_XWSepModal_${UP_TO_PERIOD}&Dimensions=10|12&DimsNames=Store|R_XWAmp_D`],
  ['the dimensions, back', dimensions.OnPrevious, `2_XWSepModal_${UP_TO_PERIOD}`],
  [
    'the indicators',
    () => indicators.OnOk(false),
    '5_XWSepModal_Cube=7&Period=4&paramDate_1=2008-06-01&Dimensions=10&DimsNames=Store&Indicators=10|12&IndsNames=Store|R_XWAmp_D',
  ],
  ['the indicators, back', indicators.OnPrevious, `3_XWSepModal_${UP_TO_PERIOD}&Dimensions=10`],
])('a driver gets the next step and what was chosen: %s', (_step, end, answer) => {
  end();
  expect(answers).toEqual([answer]);
});

test('what a concept offers is split into indicators and attributes, which join the dimensions', () => {
  fill({ sReportType: '1' });
  page.array_attr = { 12: 1 };
  itemLists.NewDivs('', option(33, 'Age') + option(12, 'Cost'));
  indicators.OnOk(true);
  expect(answers[0]).toMatch(/^1_.*&Dimensions=10\|33&DimsNames=Store\|Age&Indicators=12&IndsNames=Cost$/);
});

test('each item keeps its own name, whatever stands in that', () => {
  fill({ sReportType: '1', Dimensions: '', DimsNames: '' });
  page.array_attr = { 12: 1 };
  itemLists.NewDivs('', option(12, 'Net | gross') + option(33, 'Age'));
  indicators.OnOk(false);
  expect(answers[0]).toMatch(/&Dimensions=33&DimsNames=Age&Indicators=12&IndsNames=Net ¦ gross$/);
});

test.each([
  [{ sCompType: '310' }, 0],
  [{ sCompType: '100', bDivisor: true }, 4],
  [{ sCompType: '100' }, 1],
  [{ sCompType: '104' }, 4],
  [{ bHavePreviousInds: true }, 4],
])('the way back from the model depends on what the wizard is for: %o', (setting, step) => {
  Object.assign(page, setting);
  model.OnPrevious();
  expect(answers).toEqual([`${step}_XWSepModal_sReportType=0`]);
});

test.each([
  ['20080601', '2008-06-01', '2008 June'],
  ['ActRel, -2', 'ActRel, -2', 'Current relative -2'],
])('the period step shows the date as its period does, and answers it: %s', (date, value, shown) => {
  fill({}, `<i id="realDate1">${date}</i><input id="Date1">`);
  document.getElementById('Period')?.remove();
  document.forms[0]?.insertAdjacentHTML('beforeend', '<select name="Period"></select>');
  Object.assign(page.aPeriodKeys, { 7: [4, 5] });
  Object.assign(page.aPeriodDescs, { 7: ['Monthly', 'Yearly'] });
  Object.assign(page.aPeriodFormats, { 7: ['yyyy mmmm', 'yyyy'] });
  period.Start(7, 4);
  const list = document.querySelector('select') as HTMLSelectElement;
  expect(Array.from(list.options, ({ text }) => text)).toEqual(['Monthly', 'Yearly', 'All Periods']);
  expect((document.getElementById('Date1') as HTMLInputElement).value).toBe(shown);
  period.OnNext(false);
  expect(answers[0]).toBe(`3_XWSepModal_Cube=7&sReportType=0&bShowBtBack=0&Period=4&paramDate_1=${value}`);
});

test('without a choice nothing goes on, but back', () => {
  itemLists.NewDivs(option(10, 'Store'), '');
  dimensions.OnNext();
  indicators.OnOk(false);
  expect([dimensions.On_Ok(), indicators.On_Ok(), answers]).toEqual([false, false, []]);
  expect(alert).toHaveBeenCalledWith(english[179]);
  document.forms[0]?.setAttribute('action', 'new_ent_ana_2.php');
  expect(dimensions.On_Ok()).toBe(true);
});
