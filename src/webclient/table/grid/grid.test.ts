import { expect, test } from 'vitest';
import { cBIFLXTable } from './grid';
import type { PeriodValue } from './periodSeries';

/** A grid whose cells hold their row and column: "1.0". */
function gridOf(rows: number, columns: number): cBIFLXTable {
  const grid = new cBIFLXTable();
  grid._set_cols(columns);
  grid._set_rows(rows);
  grid.cells.forEach(({ Col }, row) => {
    Col.forEach((cell, column) => {
      cell.Text = `${row}.${column}`;
    });
  });
  return grid;
}

function textsOf(grid: cBIFLXTable): string {
  return grid.cells.map(({ Col }) => Col.map((cell) => cell.Text || '-').join(' ')).join(' | ');
}

test('rows and columns come and go', () => {
  const grid = gridOf(3, 2);
  const steps: [step: (grid: cBIFLXTable) => void, texts: string][] = [
    [(grid) => grid._set_rows(4), '0.0 0.1 | 1.0 1.1 | 2.0 2.1 | - -'],
    [(grid) => grid._set_rows(3), '0.0 0.1 | 1.0 1.1 | - -'], // the last one is always new
    [(grid) => grid._set_rows(0), '0.0 0.1 | 1.0 1.1 | - -'],
    [(grid) => grid._set_cols(1), '0.0 | 1.0 | -'],
    [(grid) => grid._set_cols(3), '0.0 - - | 1.0 - - | - - -'],
    [(grid) => grid._clonedata(0, 2), '0.0 - 0.0 | 1.0 - 1.0 | - - -'],
    [(grid) => grid._clonedata(1, 2), '0.0 - - | 1.0 - - | - - -'],
    [(grid) => grid._Move_Row(0, 2), '1.0 - - | - - - | 0.0 - -'],
    [(grid) => grid._Move_Row(0, 3), '1.0 - - | - - - | 0.0 - -'],
    [(grid) => grid._remove_row(1), '1.0 - - | 0.0 - -'],
    [(grid) => grid._remove_row(-1), '1.0 - - | 0.0 - -'],
    [(grid) => grid._set_rows(1), '1.0 - -'],
  ];
  for (const [step, texts] of steps) {
    step(grid);
    expect(textsOf(grid)).toBe(texts);
    expect(grid.nrows).toBe(grid.cells.length);
  }
});

test('a new cell is a copy of the body as it is then, and shares nothing with it', () => {
  const grid = new cBIFLXTable();
  grid._set_rows(2);
  Object.assign(grid.Body, { BackColor: 'EEEEEE', Alarms: '7', aAlarms: [[7, 100, '>', 100]] });
  grid._set_rows(3);
  const [, older, newer] = grid.cells.map(({ Col }) => Col[0]);
  expect(older).toMatchObject({ BackColor: 'FFFFFF', aAlarms: null });
  expect(newer).toEqual(grid.Body);
  expect(newer?.aAlarms?.[0]).not.toBe(grid.Body.aAlarms?.[0]);
});

test('a cell that is written out has its colours and periods', () => {
  const [cell] = gridOf(1, 1).cells[0]?.Col ?? [];
  cell?._addTrendDate('2020-01', { Value: 1 } as PeriodValue);
  const fields = { Text: '0.0', BackColor: 'FFFFFF', aTrendDates: { '2020-01': { Value: 1 } } };
  expect(JSON.parse(JSON.stringify(cell))).toMatchObject(fields);
});

test('reading and writing what is not there does no harm', () => {
  const grid = gridOf(2, 1);
  grid._set_KeyValue(1, 0, Number.POSITIVE_INFINITY);
  grid._set_KeyValue(9, 9, 5);
  grid._set_RowVisible(9, false);
  grid._set_MaskValue(1, 0, null);
  expect([grid._get_KeyValue(1, 0, 'none'), grid._get_KeyValue(9, 9, 'none')]).toEqual(['none', '']);
  expect([grid._get_MaskValue(1, 0), grid._get_MaskValue(9, 9)]).toEqual([null, 0]);
  expect([grid._get_Atribute(1, 0, 2), grid._get_Atribute(9, 9, 2)]).toEqual(['', 0]);
  expect([grid._get_RowLevel(9), grid._is_RowVisible(9), grid._get_visible_rows()]).toEqual([0, false, 2]);
});

test('a detail that was hidden stays marked when it is shown again', () => {
  const grid = gridOf(3, 1);
  grid._set_RowVisible(1, false, true);
  grid._set_RowVisible(2, false);
  expect(grid._get_visible_rows()).toBe(1);
  grid._set_RowVisible(1, true);
  expect([1, 2].map((row) => grid._is_RowDetailHidden(row))).toEqual([true, false]);
});

test('periods stay in order, each with one value', () => {
  const [cell] = gridOf(1, 1).cells[0]?.Col ?? [];
  const value = { Value: 1 } as PeriodValue;
  for (const date of ['2020-01', '2020-03', '2020-02', '2020-04']) cell?._addTrendDate(date, value);
  cell?._addTrendDate('2020-03', { ...value, Value: 2 });
  expect(Array.from(cell?.aTrendDates ?? [], ([date, { Value }]) => `${date}: ${Value}`)).toEqual([
    '2020-01: 1',
    '2020-02: 1',
    '2020-03: 2',
    '2020-04: 1',
  ]);
});
