/** Small tables for tests. */
import { cBIFLXCell } from '../grid/cell';
import { cBIFLXRow } from '../grid/row';
import { cJovrelTableColumn } from './column';
import type { ColumnId } from './ids';
import { cJovrelTable } from './table';

/** A table with these columns, numbered from 1, each with its place in the grid. */
export function tableOf(...columns: Partial<cJovrelTableColumn>[]): cJovrelTable {
  const table = new cJovrelTable();
  for (const [nColumn, values] of columns.entries()) {
    const column = Object.assign(new cJovrelTableColumn(), { nId: nColumn + 1, nColumn }, values);
    table.aColumns[column.nId] = column;
    table.aCoslIDs.push(column.nId);
  }
  table.Table._set_cols(columns.length);
  return table;
}

/** Adds a row below the others. Each value is stored and shown as it is; "" is an empty cell. */
export function addRow(table: cJovrelTable, row: Partial<cBIFLXRow>, ...values: (number | string)[]): void {
  const cells = values.map((KeyValue) =>
    Object.assign(new cBIFLXCell(), { KeyValue, SoloKeyValue: `k${KeyValue}`, Text: String(KeyValue) }),
  );
  table.Table.nrows = table.Table.cells.push(Object.assign(new cBIFLXRow(), row, { Col: cells }));
}

/** A column that the test has put there. */
export function columnOf(table: cJovrelTable, id: ColumnId): cJovrelTableColumn {
  const column = table.aColumns[id];
  if (!column) throw new Error(`The table has no column ${id}.`);
  return column;
}
