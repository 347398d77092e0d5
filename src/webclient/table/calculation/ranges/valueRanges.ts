import { page } from '../../../../page';
import type { cBIFLXRow } from '../../grid/row';
import { NFM_None, NFT_Indicator, NFT_Ranges } from '../../model/codes';
import { cJovrelTableColumn } from '../../model/column';
import type { ColumnId } from '../../model/ids';
import { getNextId } from '../../model/nextIds';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel, showsHiddenColumns } from '../../model/table/columns';
import { ASCENDING } from '../../model/table/passingRowOrder';
import { detailRows, rowsBelowHeader } from '../detailRows';
import { placeRows } from '../rowOrder/placing';
import { readRanges, type ValueRanges } from './definition';
import { rangedValue } from './rangedValues';
import { colourRange, nameRange, newRangeRow, type RangePlaces } from './rangeRows';
import { headsAbove, totalRanges } from './rangeTotals';

export const valueRanges = {
  /** Cuts the detail rows into ranges of one column's values, each summed up in a row of its own. */
  _SeeRanges(this: cJovrelTable): void {
    const named = this.sRanges === '' ? undefined : namedColumn(this);
    if (!named) return;
    const describing = columnsOf(this).filter((one) => one._IsDimensionDesc());
    const titled = describing.find((one) => one._Visible(showsHiddenColumns(this))) ?? columnsOf(this)[0];
    const rangesColumn = addRangesColumn(this);
    const column = columnWithValues(this, named);
    if (!column || !titled) return;
    sortByRange(this, column);
    const valueIn = rangedValue(this, column);
    const ranges = readRanges(this, column, detailRows(this).map(valueIn));
    if (!ranges) return;
    const rangeOf = (row: cBIFLXRow) => this._GetRange(valueIn(row), ranges.bounds);
    cutRows(this, rangeOf, ranges, { nameIn: rangesColumn.nColumn, titleIn: titled.nColumn });
    totalRanges(this);
    this.filled.applyRanges = true;
  },

  /** The first column of an indicator that is a clone of this one; without an original the first that is none. */
  _GetPrimaryIndicatorId(this: cJovrelTable, nOriginalId = -1): ColumnId {
    return columnsOf(this).find((one) => one.nOriginalId === nOriginalId && one._IsIndicator())?.nId ?? -1;
  },
};

/** The id of a pivot clone may be stored with a tab behind it. That of an empty member ends in one itself. */
function namedColumn(table: cJovrelTable): cJovrelTableColumn | undefined {
  const [id = ''] = table.sRanges.split('_XWSep_');
  const { aColumns } = table;
  return aColumns[id] ?? aColumns[id.replace(/\t$/, '')] ?? aColumns[table._GetPrimaryIndicatorId()];
}

/** Clones have the values of a pivoted column: then the first of them counts. */
function columnWithValues(table: cJovrelTable, named: cJovrelTableColumn): cJovrelTableColumn | undefined {
  const isPivoted = (table.nPivots > 0 || table.sPivots !== '') && named.nOriginalId === -1 && !named.bCalcPiv;
  return isPivoted ? table.aColumns[table._GetPrimaryIndicatorId(Number(named.nId))] : named;
}

/** The first column names the range of each row. */
function addRangesColumn(table: cJovrelTable): cJovrelTableColumn {
  const { Table: grid, bShowColRanges } = table;
  const column = Object.assign(new cJovrelTableColumn(), {
    nId: getNextId(table),
    nType: NFT_Ranges,
    sName: page.ML[508],
    bShowPeriodTitle: false,
    bVisible: bShowColRanges,
    nColumn: grid.ncols,
  });
  grid._set_cols(grid.ncols + 1);
  table.aColumns[column.nId] = column;
  table.aCoslIDs = [column.nId, ...table.aCoslIDs];
  table.filled.nRangesCols++;
  return column;
}

/** Takes away the column that the last filling added. */
export function removeRangesColumn(table: cJovrelTable): void {
  const column = table.filled.nRangesCols > 0 && columnsOf(table).find(({ nType }) => nType === NFT_Ranges);
  if (!column) return;
  delete table.aColumns[column.nId];
  table.aCoslIDs = table.aCoslIDs.filter((id) => id !== column.nId);
  if (column.nColumn === table.Table.ncols - 1) table.Table._set_cols(column.nColumn);
}

/** Values go from the lowest to the highest; what they are seen as may need the order that the user chose. */
function sortByRange(table: cJovrelTable, column: cJovrelTableColumn): void {
  if (column.nType === NFT_Indicator && column.nMask === NFM_None) {
    table._SortTempCol(column, ASCENDING);
    return;
  }
  table._order();
  table._SetSeeAS(column);
}

/** Between two subtotals the ranges start anew. */
function cutRows(
  table: cJovrelTable,
  rangeOf: (row: cBIFLXRow) => number,
  ranges: ValueRanges,
  places: RangePlaces,
): void {
  const level = detailLevel(table);
  const rows: cBIFLXRow[] = [];
  let members: cBIFLXRow[][] = [];
  for (const row of rowsBelowHeader(table)) {
    if (row.nLevel === level) {
      const range = rangeOf(row);
      nameRange(row, ranges.names[range] ?? '', places);
      members[range] ??= [];
      members[range].push(row);
    } else {
      rows.push(...rowsWithHeads(table, members, ranges, places), row);
      members = [];
    }
  }
  rows.push(...rowsWithHeads(table, members, ranges, places));
  placeRows(table, rows);
}

/** Without a column for their names, empty ranges before a filled one are named too. */
function rowsWithHeads(
  table: cJovrelTable,
  members: readonly (cBIFLXRow[] | undefined)[],
  { names, backColours, foreColours }: ValueRanges,
  places: RangePlaces,
): cBIFLXRow[] {
  return Array.from(members).flatMap((rows, range) => {
    if (!rows && table.bShowColRanges) return [];
    const look = { name: names[range] ?? '', backColour: backColours[range], foreColour: foreColours[range] };
    const head = newRangeRow(table, look, places);
    if (!rows) return [head];
    colourRange(head.Col, look);
    return headsAbove(table) ? [head, ...rows] : [...rows, head];
  });
}
