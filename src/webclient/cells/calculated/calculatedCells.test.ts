import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { LOADED, LOADING } from '../../table/model/arrival';
import { cJovrelTable } from '../../table/model/table';
import { AddCellCol } from '../declaration/elementOptions';
import { declareCell, forgetCells } from '../testCells';
import { CalcCellFill } from './calculateAll';
import { setVariable } from './calculatedCells';
import { initializeCellsWhatIf, updateInputVariables } from './variablesField';

beforeEach(() => {
  forgetCells();
  document.body.innerHTML = '';
});

/** A calculated cell, and the table cells of its element. */
function calculate(id: string, sFormula: string, settings: Parameters<typeof declareCell>[1] = {}, cells = 1): void {
  document.body.insertAdjacentHTML('beforeend', `<table id="${id}"><tr>${'<td>-</td>'.repeat(cells)}</tr></table>`);
  declareCell(id, { nCube: 0, sFormula, sFormat: '#,##0', ...settings });
}
const shown = (id: string) => Array.from(document.querySelectorAll(`#${id} td`), ({ textContent }) => textContent);

test('a formula over variables gives a number', () => {
  page.aVariables = { '[a]': 10, '[b c]': -5, '[zero]': 0, '[typed]': '2.5', '[wrong]': 'two' };
  const cases: [formula: string, text: string][] = [
    ['[A] - [B C]', '15'],
    ['[a] > [b c]', '-1'],
    ['[a] < [b c]', '0'],
    ['[a] / [zero]', '0'],
    ['[typed] * 2 + [gone]', '5'],
    ['  ', '0'],
    ['[wrong] + 1', '-'], // not shown: the cell stays as it is
    ['[a] = 10', '-'],
  ];
  for (const [place, [formula]] of cases.entries()) calculate(`CELL${place}`, formula);
  CalcCellFill();
  expect(cases.map((_, place) => shown(`CELL${place}`))).toEqual(cases.map(([, text]) => [text]));
});

test('the value stands beside the name', () => {
  const cases: [cells: number, place: number, shown: string[]][] = [
    [2, 0, ['-', '7']],
    [2, 2, ['7', '-']],
    [2, 3, ['-', '7']],
    [4, 3, ['-', '-', '-', '7']],
    [4, 0, ['-', '-', '-', '-']],
  ];
  for (const [cells, place, texts] of cases) {
    forgetCells();
    document.body.innerHTML = '';
    AddCellCol('CELLP1', true, true, false, 0, false, '', '', '', '', place);
    calculate('CELLP1', '7', {}, cells);
    CalcCellFill();
    expect(shown('CELLP1'), `${cells} cells, ${place}`).toEqual(texts);
  }
});

test('cells follow each other, whatever their order, and a ring of them comes to an end', () => {
  calculate('CELL1', '[half] + 1');
  calculate('CELL2', '[sales] / 2', { sVarName: 'Half' });
  calculate('CELL3', '[ring] + 1', { sVarName: 'Ring' });
  declareCell('CELL9', { sVarName: 'Sales' });
  initializeCellsWhatIf();
  CalcCellFill();
  setVariable('[sales]', 10);
  expect([...shown('CELL1'), ...shown('CELL2'), ...shown('CELL3')]).toEqual(['6', '5', '1']);
});

test('a table that uses variables is filled once for all that change together, and only when its data are there', async () => {
  const setJovrelTable2 = vi.fn();
  const table = new cJovrelTable();
  Object.assign(window, { setJovrelTable2, oEASJovrelTable: { TD1: table } });
  table.aVariablesCells = { '[a]': LOADING, '[b]': LOADING };
  page.aVariablesSync = { '[a]': { TD1: 1 }, '[b]': { TD1: 1 }, '[of its chart]': { TD1: 1 } };
  table.nDataFromGJD = LOADING;
  setVariable('[a]', 1);
  await Promise.resolve();
  expect(setJovrelTable2).not.toHaveBeenCalled();
  setVariable('[b]', 2);
  setVariable('[a]', 3);
  await Promise.resolve();
  expect(setJovrelTable2.mock.calls).toEqual([['TD1']]);
  expect(table.nDataFromGJD).toBe(LOADED);
  setVariable('[a]', 3);
  await Promise.resolve();
  expect(setJovrelTable2).toHaveBeenCalledTimes(1);
  setVariable('[of its chart]', 4);
  await Promise.resolve();
  expect(setJovrelTable2).toHaveBeenCalledTimes(2);
});

test('what people typed is calculated with, and the page posts the values as they are now', () => {
  document.body.innerHTML = '<input id="Variables" value="[Sales]_XWDim_100_XWSep_[Cost]_XWDim_40_XWSep_[Note]">';
  for (const id of ['CELL1', 'CELLP2']) AddCellCol(id, true, true, false, 0, false, '', '', '', '');
  Object.assign(page.aCellCol.CELL1 ?? {}, { componentName: 'Sales' });
  Object.assign(page.aCellCol.CELLP2 ?? {}, { componentName: 'Cost' }); // not one to type into
  calculate('CELL3', '[sales] / 4');
  initializeCellsWhatIf();
  CalcCellFill();
  expect(shown('CELL3')).toEqual(['25']);
  setVariable('[sales]', 120);
  updateInputVariables();
  expect(shown('CELL3')).toEqual(['30']);
  expect(document.querySelector('input')?.value).toBe('[Sales]_XWDim_120_XWSep_[Cost]_XWDim_40_XWSep_[Note]');
});

test.each([
  ['1,234.5', '2,469', '1234.5'],
  ['1,290 €', '2,580', '1290'],
  [' 1,290.00 € ', '2,580', '1290'], // as spreadsheets copy it
  ['- 1,290.00 € ', '-2,580', '-1290'],
  ['12 Main Street', '-', '12 Main Street'], // a map writes names, too
])('what people typed comes back as they wrote it: %s', (typed, twice, posted) => {
  document.body.innerHTML = `<input id="Variables" value="[Sales]_XWDim_${typed}">`;
  AddCellCol('CELL1', true, true, false, 0, false, '', '', '', '');
  Object.assign(page.aCellCol.CELL1 ?? {}, { componentName: 'Sales' });
  calculate('CELL3', '[sales] * 2');
  initializeCellsWhatIf();
  CalcCellFill();
  updateInputVariables();
  expect(shown('CELL3')).toEqual([twice]);
  expect(document.querySelector('input')?.value).toBe(`[Sales]_XWDim_${posted}`);
});

test('texts show variables as people read them, and no markup from them', () => {
  document.body.innerHTML = '<p id="TXT1"></p>';
  page.aVariables = { '[sales]': 1234.5, '[note]': '<img>' };
  page.aHtml = { TXT1: '<b onmouseover="alert()">[Sales]</b> [note] [gone]', TXT2: '' };
  CalcCellFill();
  expect(document.getElementById('TXT1')?.innerHTML).toBe('<b>1,234.50</b> &lt;img&gt; 0.0');
});

test('the members that a button in a text names are no variables, nor are the selectors of its style sheet', () => {
  document.body.innerHTML = '<p id="TXT1"></p>';
  page.aVariables = { '[sales]': 5 };
  const members = '[Sales].[Key].[18] OR [Fee].[Name].[Sales]';
  page.aHtml = { TXT1: `<style>b[title] { top: 0 }</style><b title="${members}">[Sales] [gone]</b>` };
  CalcCellFill();
  const [sheet, button] = document.querySelectorAll('#TXT1 > *');
  expect(sheet?.textContent).toContain('b[title]');
  expect([button?.getAttribute('title'), button?.textContent]).toEqual([members, '5 0.0']);
});
