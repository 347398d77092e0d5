import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequest } from '../../data/dataPage/testFrame';
import { GroupFillCells } from '../sharedRequests/groupCells';
import { declareCell, forgetCells } from '../testCells';
import { onLoadedGJDGroupCell } from './arrival';
import { initializeCellFill } from './requesting';

beforeEach(() => {
  forgetCells();
  document.body.innerHTML = '<span id="CELL1"></span><span id="CELL2"></span>';
  Object.assign(window, { submitGJD: () => true, getKeysWhoSync: () => '' });
});

const april = { InitialDate: '2024-04-01', FinalDate: '2024-04-01' };

function askAndAnswer(): void {
  GroupFillCells();
  initializeCellFill();
  const rows = [
    ['2024-03-01 March', 1200, 5],
    ['2024-04-01 April', 700, 8],
  ];
  answerRequest('GC1', rows, { aDims: [], bTendencia: 1 });
  onLoadedGJDGroupCell('GC1');
}

test('each cell takes its own value out of the common answer', () => {
  declareCell('CELL1');
  declareCell('CELL2', { nIndicator: 12, Divisor: 1, ...april });
  declareCell('CELL1_paramDate_1_1', april);
  askAndAnswer();
  expect(document.body.textContent).toBe('1,2008');
});

test('a cell that was asked for anew shows the period that people have gone to', () => {
  const sCurrentParamDate = '_paramDate_1_1';
  Object.assign(declareCell('CELL1'), { sCurrentParamDate });
  Object.assign(declareCell('CELL1_paramDate_1_1', april), { sCurrentParamDate });
  askAndAnswer();
  expect(document.body.textContent).toBe('700');
});

test('one value for all periods is none for cells that show one each', () => {
  declareCell('CELL1');
  declareCell('CELL2', april);
  GroupFillCells();
  initializeCellFill();
  answerRequest('GC1', [[1900, 13]], { aDims: [] });
  onLoadedGJDGroupCell('GC1');
  expect(document.body.textContent).toBe('');
});

test('a table is filled once all its cells are in, and once an answer', () => {
  const states: (number | string | undefined)[][] = [];
  const table = {
    nDataFromGJD: 0,
    _setNDataFromGJD: (...state: (number | string)[]) => states.push(state),
    _checkAllDataFromGJD() {
      if (states.filter(([state]) => state === 1).length >= 3) this.nDataFromGJD = 1;
    },
  };
  const setJovrelTable2 = vi.fn();
  Object.assign(window, { oEASJovrelTable: { TD1: table }, setJovrelTable2 });
  declareCell('TD1Col3');
  declareCell('TD1Col4', { nIndicator: 12 });
  declareCell('TD1_GR2xw1', { Divisor: 1000 });
  GroupFillCells();
  initializeCellFill();
  expect(table.nDataFromGJD).toBe(2);

  onLoadedGJDGroupCell('GC1');
  expect(setJovrelTable2).not.toHaveBeenCalled();
  onLoadedGJDGroupCell('GC2');
  expect(setJovrelTable2.mock.calls).toEqual([['TD1']]);
  expect(states.slice(-3)).toEqual([
    [1, undefined, undefined, '3'],
    [1, undefined, undefined, '4'],
    [1, '1', '2', undefined],
  ]);
});

test('a table that shows other dimensions already is filled again when their data come', () => {
  const table = { nDataFromGJD: 1, _getindexTableID: () => 'TD1_3_2_0' };
  const setJovrelTable2 = vi.fn();
  Object.assign(window, { oEASJovrelTable: { TD1: table }, setJovrelTable2 });
  declareCell('TD1_3_2_0Col2');
  declareCell('TD1_3_3_0Col2', { Divisor: 1000 });
  GroupFillCells();
  initializeCellFill();
  for (const answer of ['GC2', 'GC1']) onLoadedGJDGroupCell(answer);
  expect(setJovrelTable2.mock.calls).toEqual([['TD1']]);
});
