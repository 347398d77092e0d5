import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { type TestDialog, watchDialogs } from '../../common/dialogs/testDialogs';
import { reportPage } from '../reportPage';
import { openTestReport } from '../testReport';
import { formats } from './published';

let section: Section;
let dialogs: TestDialog[];
beforeEach(() => {
  dialogs = watchDialogs();
  section = openTestReport();
  Object.assign(window, formats, { aPeriodKeys: { 3: [4] }, aPeriodFormats: { 3: ['mmm yyyy'] } });
  Object.assign(page, { aPeriodDescs: { 3: ['Monthly'] }, aPeriodCatVars: {} });
});

function answer(text: string): readonly unknown[] {
  const dialog = dialogs.at(-1);
  dialog?.answer(text);
  return dialog?.given ?? [];
}

test('Values get a period of their own, which shows beside their name', () => {
  const amount = section.body.arrElements[1];
  if (!amount) throw new Error('The section has no values.');
  Object.assign(amount.element, { Rep_cubekey: '3', Rep_InitialDate: '2024-03-01', Rep_FinalDate: 'Actual, 0' });
  formats.EditPeriod(amount, 4);
  expect(dialogs).toEqual([]); // this cube has no periods
  formats.EditPeriod(amount, 3);
  expect(answer('4_XWSep_20240201_XWSep_20240201_XWSep_0')[10]).toBe('|20240301|Actual, 0|1|-1|0');
  expect(amount.element.textContent).toBe('Amount, net (Feb 2024)');
  Object.assign(amount.element, { Rep_cubekey: '-1', Rep_nMask: 11, Rep_nVariationType: 999, Rep_nTypeVar: 3 });
  amount.setName('');
  expect(amount.element.textContent).toBe('Amount, net (Variation Previous Year, Feb 2024)');
});

test('A formula can name what lies on its band, variables, and in the foot the members of each section', () => {
  const foot = reportPage.GetReportSection('ReportFoot')?.oPart;
  const [product, , price] = section.body.arrElements;
  if (!foot || !product || !price) throw new Error('The report lacks what the formula names.');
  product.element.Rep_bAsVariable = true;
  formats.EditFormula(price, section.body);
  const [, operands, variables] = answer('1_XWSep_Ann_XWCS_s price_XWSep_{(Element2) Amount}/2_XWSep_0.0_XWSep_0');
  expect(operands).toEqual([
    ['Columns', '{(Element1) Product}', '{(Element2) Amount, net}', '{(Element3) Price}'],
    ['Columns(Total)', '{(Element2)(+) Total Amount, net}', '{(Element3)(+) Total Price}'],
    '',
  ]);
  expect(variables).toEqual(['[Product]']);
  expect(price.element).toMatchObject({ Rep_formula: '{(Element2) Amount}/2', Rep_format: '0.0', Rep_bCalcPiv: false });
  expect(price.element.textContent).toBe("Ann's price");

  formats.EditFormula(price, foot);
  expect(answer('')[1]).toEqual([['Columns', '{([Section1].Element1) Product}'], ['Columns(Total)'], '']);
});

test('A variable keeps its name where another one has the new one already', () => {
  const [product, amount] = section.body.arrElements;
  if (!product || !amount) throw new Error('The section has too few elements.');
  for (const { element } of [product, amount]) element.Rep_bAsVariable = true;
  formats.EditFormat(amount);
  answer('Product_XWSep_0.0');
  expect(amount.element).toMatchObject({ Rep_name: 'Amount, net', Rep_format: '0.0' });
  document.querySelector<HTMLElement>('dialog .ui-answers button')?.click();
  answer('Sum_XWSep_0.0');
  expect(amount.element.Rep_name).toBe('Sum');
});

test('Formulas go on naming a variable that gets another name', () => {
  const [, amount, price] = section.body.arrElements;
  if (!amount || !price) throw new Error('The section has too few elements.');
  amount.element.Rep_bAsVariable = true;
  const others = '{(Element1) [Amount, net]} + [Amount] + [Plan [Amount, net]]';
  price.element.Rep_formula = `[Amount, net] / ${others}`;
  formats.EditFormat(amount);
  answer('Net $&_XWSep_0.0');
  expect(price.element.Rep_formula).toBe(`[Net $&] / ${others}`);
  amount.element.Rep_bAsVariable = false; // now the name is no more than a title
  formats.EditFormat(amount);
  answer('Sum_XWSep_0.0');
  expect(price.element.Rep_formula).toBe(`[Net $&] / ${others}`);
});

test('A line changes its style and the direction of its colours, each alone', () => {
  const line = section.body.addElement(8, ',Line_#XWProps#_0,0,200,2,000000,FFFFFF,0,0,0,12,SoftBar');
  const before = line.element.innerHTML;
  formats.SetLine(line, 'DEG,Ver');
  formats.SetLine(line, 'STY,Grad');
  expect(line.element.Rep_FontName).toBe('Grad@Ver');
  expect(line.element.innerHTML).not.toBe(before);
});
