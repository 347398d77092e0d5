import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../testCells';
import { AddCellCol } from './elementOptions';

beforeEach(forgetCells);
const addOptions = (id: string) => AddCellCol(id, true, true, false, 0, false, '', '', '', '');

test('a declaration is read into what it means', () => {
  const date = '2024-03-01';
  const cases = [
    ['CELL1', { Operand: 0, Levels: '0,3,5' }, { Operand: -1, Levels: '3,5', LevelsF: '3,5' }],
    ['CELL1', { Levels: '3,0' }, { Levels: '3,0' }],
    ['CELL1', { AllPeriods: date }, { AllPeriods: '' }],
    ['CELL1', { AllPeriods: date, bLastPeriod: true }, { AllPeriods: date }],
    ['CELL1', { AllPeriods: '2024-01-01', bMustCalcSubs: true }, { AllPeriods: '' }],
    ['GAU1_Needle1', { AllPeriods: '2024-01-01', bMustCalcSubs: true }, { AllPeriods: '2024-01-01' }],
    ['CELL1', { sCPMd: 'x' }, { bMayMerge: false }],
    ['CELL1', { AllPeriods: date, bAdvanced: '0' as never }, { AllPeriods: '', bAdvanced: false, bMayMerge: true }],
    ['CELL1', { sFormula: 'Sum({11})', is_divisor: true }, { sFormula: 'Sum({11})', is_divisor: true }],
    ['CELL1', { nCube: 0, sFormula: '[A]+1', is_divisor: true }, { sFormula: '[a]+1', is_divisor: false }],
  ] as const;
  for (const [id, settings, expected] of cases) {
    forgetCells();
    expect(declareCell(id, settings), JSON.stringify(settings)).toMatchObject(expected);
  }
  expect(page.aCells, 'calculated cells have a list of their own').toEqual([]);
});

test('a value that stands in the page already counts as shown', () => {
  const oFillInfo = { value: 5, indame: 'Amount', datedesc: 'Mar 2024', sformat: '0.0' };
  addOptions('CELL1');
  expect(declareCell('CELL1', { oFillInfo, sVarName: 'Sales' })).toMatchObject({ bFilled: true, bLoadedData: true });
  declareCell('CELL1_paramDate_1_1', { sVarName: 'Sales' });
  expect(page.aVariables['[sales]'], 'calculated cells need no data frame for it').toBe(5);
  expect(page.aCellCol.CELL1).toMatchObject({ nValue: 5, sIndicatorName: 'Amount', sFormato: '0.0' });
});

test('a cell that is declared again starts anew at its place', () => {
  addOptions('CELL1');
  const old = declareCell('CELL1', { sVarName: 'Sales' });
  declareCell('CELL2');
  Object.assign(old, { nGroup: 1, compID: 'GC1', nDataFromGJD: 1 });
  Object.assign(page.aCellCol.CELL1 ?? {}, { nValue: 9, bFilled: true, aTrendValues: [1], nAdvValue: 7 });
  page.aVariables['[sales]'] = 9;

  const cell = declareCell('CELL1', { sVarName: 'Sales' });
  expect(page.aCells.map(({ sId }) => sId)).toEqual(['CELL1', 'CELL2']);
  expect(page.aCells[0]).toBe(cell);
  expect(cell).toMatchObject({ nGroup: 0, compID: '', nDataFromGJD: 0 });
  expect(page.aCellCol.CELL1).toMatchObject({ nValue: 0, bFilled: false, aTrendValues: [], nAdvValue: 7 });
  expect(page.aVariables['[sales]']).toBe(0);
});

test('the declared style reaches the element that shows the cell', () => {
  document.body.innerHTML = '<span id="CELL1"></span><div id="CELLP2"><table><tr><td tdtitle="1"></table></div>';
  const sStyle = 'color:FF0000;background-color:rgba(10, 20, 30, 0.4);width:80px;background-image:url(http://x)';
  const cell = declareCell('CELL1_paramDate_1_2', { sStyle });
  cell.sCurrentParamDate = '_paramDate_1_2';
  cell._setDefStyle();
  expect(cell.opacity).toBe(0.4);
  expect(document.getElementById('CELL1')?.style.cssText).toBe(
    'color: rgb(255, 0, 0); background-color: rgba(10, 20, 30, 0.4); width: 80px;',
  );

  declareCell('CELLP2', { sStyle: 'color:00ff00', sTitleStyle: 'color:0000ff' })._setDefStyle();
  expect(document.querySelector('table')?.style.color).toBe('rgb(0, 255, 0)');
  expect(document.querySelector('td')?.style.color).toBe('rgb(0, 0, 255)');
});
