import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { playDialog, type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { english } from '../../common/texts/english';
import { addCalColumn, dcb_addCalColNewAnaTemplate, SetModalPeriodColumns } from './columnDialogs';
import { Add_Column, Del_Column, In_Edit_Mode, Reset_Active_Col, Restore_Column } from './columnEditor';
import { Periods } from './periodChoices';
import { Load_Users } from './receivers';
import { Get_See_As, See_As } from './seeAsList';
import { Back, Next, On_Ok, OnStart } from './steps';

let answers: string[];
let dialogs: TestDialog[];
const refuse = vi.spyOn(window, 'alert').mockImplementation(() => {});
const field = <Field extends HTMLInputElement | HTMLSelectElement = HTMLInputElement>(id: string) =>
  document.getElementById(id) as Field;

beforeEach(() => {
  answers = playDialog();
  dialogs = watchDialogs();
  refuse.mockClear();
  document.body.innerHTML = `<form name="New_Ana_Template">
    <input id="id_name" name="name"><input id="id_dimensions" name="dimensions">
    <select id="see_as" name="see_as"></select><select id="period" name="period"></select>
    <select name="users" multiple></select><select name="groups" multiple></select></form>
    <input type="checkbox" id="cb_graficar_columna" checked><input type="checkbox" id="cb_graficar_tabla" checked>
    <input type="checkbox" id="cb_ver_ceros"><input type="radio" id="r_Usr" checked>
    <select id="gallery"><option>line</option></select><div id="id_cols_table"></div>`;
  Object.assign(page, { ML: english, no_step: 1, dims: '', cols: [], cols_ret: [], active_col: '', Params_ret: [] });
  Object.assign(page, { aUserKeys: [5, 6, 7], aUserDescs: ['', 'Ana', 'Eva', 'Luis'], users_selected: [7] });
  Periods();
  See_As();
  Load_Users(5);
  OnStart();
  Reset_Active_Col();
});

function choose(seeAs: string, period = '-2', isCharted = true): void {
  field('see_as').value = seeAs;
  field('period').value = period;
  field('cb_graficar_columna').checked = isCharted;
}

function add(...choices: Parameters<typeof choose>): void {
  choose(...choices);
  Add_Column();
}

function addFormula(formula: string): void {
  dcb_addCalColNewAnaTemplate(`1_XWSep_Twice_XWSep_${formula}_XWSep_0%_XWSep_0`);
  add('-1');
}

function goTo(step: number, dimensions = '2'): void {
  field('id_name').value = 'Sales view';
  field('id_dimensions').value = dimensions;
  while (page.no_step < step) Next();
  while (page.no_step > step) Back();
}

const strip = () => Array.from(document.querySelectorAll('#id_cols_table td'), ({ textContent }) => textContent);

test('the five steps make one text, with the place of a deleted column empty', () => {
  goTo(4);
  add('0');
  add('11¬0_1', '2', false);
  add('2');
  add('202¬24');
  dialogs.at(-1)?.answer('3');
  const functions = ['None', 'Variation-Bar-Previous Period', 'Average', 'Statistical functions-Moving Averages'];
  expect(strip()).toEqual(['Dim 1', 'Dim 2', ...functions]);
  In_Edit_Mode('col_3');
  Del_Column();
  On_Ok();
  expect(answers).toEqual([]);
  Next();
  On_Ok();
  const columns = '0¬-2¬1@11¬0_1¬2¬0@@202¬24¬-2¬3¬1';
  expect(answers).toEqual([`Sales view|REI|2|REI|${columns}|REI|2|5|7|REI|1¬line¬0`]);
});

test.each([
  ['a/b', '1', 1, english[320]],
  ['', '1', 1, english[320]],
  ['Sales', ' ', 2, english[328]],
  ['Sales', '0.5', 2, english[328]],
  ['Sales', '2', 4, english[512]],
])('what is missing keeps the person at its step: %j, %j', (name, dimensions, step, message) => {
  field('id_name').value = name;
  field('id_dimensions').value = dimensions;
  for (let presses = 0; presses < 4; presses++) Next();
  expect(page.no_step).toBe(step);
  expect(refuse).toHaveBeenLastCalledWith(message);
});

test('a column shows its choices again when it is edited, and takes new ones', () => {
  goTo(4);
  add('0', '1', false);
  choose('12', '-1');
  SetModalPeriodColumns('4_XWSep_2024-03-01_XWSep_Actual, 0_XWSep_0_XWSep_4_XWSep_0');
  Add_Column();
  In_Edit_Mode('col_1');
  expect([field('see_as').value, field('period').value, field('cb_graficar_columna').checked]).toEqual([
    '0',
    '1',
    false,
  ]);
  choose('3', '0');
  Restore_Column();
  expect(page.cols_ret).toEqual(['3¬0¬1', '12¬-1¬4¬20240301¬Actual, 0¬0¬4¬0¬1']);
  In_Edit_Mode('col_2');
  SetModalPeriodColumns('5_XWSep__XWSep__XWSep_1_XWSep_5_XWSep_-1');
  expect(page.cols_ret[1]).toBe('12¬-1¬5¬¬¬1¬5¬-1¬1');
});

test('a formula goes on meaning its columns when others go, and keeps those that it needs', () => {
  goTo(4);
  for (const seeAs of ['0', '2', '3']) add(seeAs);
  addFormula('2 * {(5) Maximum}');
  addCalColumn();
  expect(dialogs.at(-1)?.given[1]).toEqual([['Columns', '{(3) None}', '{(4) Average}', '{(5) Maximum}']]);
  In_Edit_Mode('col_3');
  Del_Column();
  expect(refuse).toHaveBeenCalledWith(english.usedInFormula);
  In_Edit_Mode('col_1');
  Del_Column();
  expect(page.cols_ret.slice(2)).toEqual(['3¬-2¬1', '-1¬Twice¬1¬2 * {(4) Maximum}¬0%¬1']);
  goTo(2);
  goTo(3, '1');
  expect(page.cols_ret[3]).toContain('{(3) Maximum}');
});

test('no column is worked out from itself', () => {
  goTo(4);
  for (const seeAs of ['0', '2']) add(seeAs);
  In_Edit_Mode('col_1');
  choose('-1');
  addCalColumn();
  expect(dialogs.at(-1)?.given[1]).toEqual([['Columns', '{(4) Average}']]);
  dialogs.at(-1)?.answer('1_XWSep_Twice_XWSep_2 * {(4) Average}_XWSep_0');
  Restore_Column();
  const twice = '-1¬Twice¬1¬2 * {(4) Average}¬0¬1';
  expect(page.cols_ret).toEqual([twice, '2¬-2¬1']);
  In_Edit_Mode('col_2');
  dcb_addCalColNewAnaTemplate('1_XWSep_One_XWSep_1_XWSep_0');
  choose('-1');
  Restore_Column();
  expect(refuse).toHaveBeenLastCalledWith(english.usedInFormula);
  expect(page.cols_ret).toEqual([twice, '2¬-2¬1']);
});

test('an answer is for the column whose dialog it was, whichever is being edited by then', () => {
  const answer = (text: string) => dialogs.at(-1)?.answer(text);
  goTo(4);
  add('0');
  add('202¬24');
  answer('3');
  addFormula('1');
  addFormula('2');
  In_Edit_Mode('col_2');
  Restore_Column();
  In_Edit_Mode('col_1');
  answer('5');
  In_Edit_Mode('col_3');
  addCalColumn();
  In_Edit_Mode('col_4');
  answer('1_XWSep_Once_XWSep_7_XWSep_0');
  expect(page.cols_ret).toEqual(['0¬-2¬1', '202¬24¬-2¬5¬1', '-1¬Once¬1¬7¬0¬1', '-1¬Twice¬1¬2¬0%¬1']);
  expect(page.Params_ret[2]).toBe('2');
});

test('a calculated column needs a formula, without the signs that end a column', () => {
  goTo(4);
  add('-1');
  expect(refuse).toHaveBeenLastCalledWith(english[331]);
  addFormula('1 @ 2');
  expect(refuse).toHaveBeenLastCalledWith(english[320]);
  expect(page.cols_ret).toEqual([]);
});

test('the list writes out what can be seen in several ways', () => {
  const options = Array.from(field<HTMLSelectElement>('see_as').options, ({ value, text }) => [value, text]);
  expect(options.slice(0, 3)).toEqual([
    ['0', 'None'],
    ['1', 'Percentage-First level'],
    ['26', 'Percentage-Upper level'],
  ]);
  expect(options).toHaveLength(41);
  expect(options.at(-1)).toEqual(['-1', 'Calculated Column']);
  expect([Get_See_As(9), Get_See_As(11, '999_3'), Get_See_As(568, 28)]).toEqual([
    'Ranking-Ascendent',
    'Variation-Value-Previous Year',
    'KPI-Value',
  ]);
});
