import { doAtOnce, type Slices } from '../../common/doInSlices';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { divisorOf } from '../calculation/divisor';
import { NFM_None, NFV_All } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { type Answer, ask, rowsToRead } from './answer';
import { valueWriter } from './cells';
import { valueLooks } from './looks';
import type { Pass } from './pass';
import { PassRows } from './passRows';
import { PivotColumns } from './pivotColumns';
import { questionOf } from './question';
import { titleOnlyRow } from './totalTitles';

const ROWS_AT_ONCE = 500;

/** Asks every data frame that feeds the table, and writes the values into the grid. */
export function fillData(table: cJovrelTable, pass: Pass): void {
  doAtOnce(fillingData(table, pass));
}

/** The same for each column that has a filter, periods or pivots of its own, and so a request of its own. */
export function fillDataAlone(table: cJovrelTable, pass: Pass): void {
  for (const column of columnsAlone(table)) fillData(table, { ...pass, column });
}

export function columnsAlone(table: cJovrelTable): cJovrelTableColumn[] {
  return columnsOf(table).filter(({ bMustFillAlone, nOriginalId }) => bMustFillAlone && nOriginalId === -1);
}

export function* fillingData(table: cJovrelTable, pass: Pass): Slices {
  for (const [component, { sCellId }] of Object.entries(table._getInfoWindow('CellsInds', pass.column?.nId))) {
    const frame = dataFrame(component);
    if (!frame) continue;
    if (table.bPivOrderKey && !table.filled.aPivotsDTK) table._setPivotsDTK(frame);
    yield* writingAnswer(table, pass, ask(table, frame, questionOf(table, pass, frame, sCellId)));
  }
}

function* writingAnswer(table: cJovrelTable, pass: Pass, answer: Answer): Slices {
  const rows = new PassRows(table, pass, answer);
  const columns = new PivotColumns(table, pass, answer);
  const looks = valueLooks(table, pass);
  const write = answer.values.map((source) => valueWriter(table, looks, source, divisorOf(table, source.column)));
  for (const [place, { Data: cells }] of rowsToRead(table, answer).entries()) {
    if (place % ROWS_AT_ONCE === 0) yield;
    const row = rows.rowFor(cells);
    if (!row) continue;
    for (const [index, column] of columns.columnsFor(cells).entries()) {
      const cell = column && row.Col[column.nColumn];
      if (!cell) continue;
      write[index]?.(cell, cells);
      if (pass.rows === 'total' && !pass.countsShown && typeof cell.KeyValue === 'number')
        setTotal(table, column, cell.KeyValue);
    }
  }
  rows.finish();
  columns.finish();
  if (answer.rows.length === 1) titleOnlyRow(table);
}

/** The server's totals know nothing of a rule that hides rows in the page. */
function setTotal(table: cJovrelTable, column: cJovrelTableColumn, total: number): void {
  const { nVisibility, PersonalizedFilterInQuery, nMask, nTotalVis } = column;
  const isRuled = table.filled.bHaveColVisibility && nVisibility !== NFV_All && !PersonalizedFilterInQuery;
  column.nTotal = total;
  column.nTotalVisQuery = isRuled && nMask === NFM_None && table.nPivots === 0 ? nTotalVis : total;
}
