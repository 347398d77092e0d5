/** The total row of a table that the page fills, of all rows or of those that show. Sent ones: `sentTotals.ts`. */
import { numberMarkup } from '../../common/masks/numberMarkup';
import { detailRows } from '../calculation/detailRows';
import { countsAsShown } from '../calculation/totals/groupTotals';
import { storedNumber } from '../grid/readingCells';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { OTHERS, TOTAL, TOTAL_OF_SHOWN } from './pass';
import { fillWithPivotSums } from './pivotSums';

export function fillTotals(table: cJovrelTable): void {
  if (table.bShowOthers && table.filled.bHaveColVisibility) {
    fillWithPivotSums(table, OTHERS);
    if (!table.filled.visibleRowsFilter && detailRows(table).some(countsAsShown)) addUpHidden(table);
    table.filled.bAppliedOthers = true;
  }
  fillWithPivotSums(table, TOTAL);
  if (table.bShowTotalVis && table.filled.bHaveColVisibility && !table.filled.bAppliedOthers) fillTotalOfShown(table);
  table.filled.bAppliedTotal = true;
}

/** Where no filter names the rows that show, the hidden ones are added up. */
function addUpHidden(table: cJovrelTable): void {
  const others = table.Table.cells.find(({ bOthers }) => bOthers);
  const hidden = detailRows(table).filter((row) => !countsAsShown(row));
  for (const column of columnsOf(table)) {
    const cell = others?.Col[column.nColumn];
    if (!cell || column._IsDimensionDesc(true)) continue;
    const sum = hidden.reduce((total, { Col }) => total + storedNumber(Col[column.nColumn]), 0);
    Object.assign(cell, {
      KeyValue: sum,
      OrKeyValue: sum * table.filled.divisor,
      Text: numberMarkup(column.sFormat)(sum),
    });
  }
}

/** Only the data know what an average of the rows that show is. The columns keep their totals of all rows. */
function fillTotalOfShown(table: cJovrelTable): void {
  if (!table.filled.visibleRowsFilter && detailRows(table).some(countsAsShown)) return; // no members to ask for
  const cells = table.Table.cells[table.nTotalRow]?.Col ?? [];
  for (const column of columnsOf(table)) {
    const cell = cells[column.nColumn];
    if (cell && !column._IsDimensionDesc(true)) cells[column.nColumn] = cell.withoutContent();
  }
  if (table.filled.visibleRowsFilter) fillWithPivotSums(table, TOTAL_OF_SHOWN);
}
