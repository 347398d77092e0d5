import type { oJovrelData } from '../../data/resultSet/cell';
import type { cBIFLXRow } from '../grid/row';
import { OLAP } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import type { Answer } from './answer';
import { memberWriter } from './cells';
import { isOfPivotSums, type Pass } from './pass';
import { placeSubtotals } from './subtotalPlaces';
import { hasOnlyTotals, titleWriter } from './totalTitles';

/** Between the members in the key of a row. */
const SEPARATOR = '_XWSep_';
const OTHERS = '_XWOTHERSROW_';
const TOTAL = '';

/** The grid rows that a pass writes into: found by their members, or made. */
export class PassRows {
  private readonly firstNewRow: number;
  private readonly level: number;
  /** In cubes of the OLAP kind the unique keys of members may differ from row to row. */
  private readonly keyOfMember: 'Key' | 'UniqueKey';
  private readonly writeMember: readonly ReturnType<typeof memberWriter>[];
  private readonly writeTitles: (row: cBIFLXRow) => void;

  constructor(
    private readonly table: cJovrelTable,
    private readonly pass: Pass,
    private readonly answer: Answer,
  ) {
    indexRows(table); // since the last pass rows may have moved or gone
    this.firstNewRow = table.Table.nrows;
    this.level = answer.members.length + Number(hasOnlyTotals(table));
    this.keyOfMember = table.nCubeType === OLAP ? 'Key' : 'UniqueKey';
    this.writeMember = answer.members.map(({ column }) => memberWriter(table, column));
    this.writeTitles = titleWriter(table, pass, answer.members);
  }

  /** The row for a row of the answer; none for members without a key, or without a row that should be there. */
  rowFor(cells: readonly oJovrelData[]): cBIFLXRow | undefined {
    const { table, pass, answer } = this;
    const members = answer.members.flatMap(({ cell }) => cells[cell] ?? []);
    if (members.some(({ UniqueKey }) => UniqueKey === '')) return undefined;
    const keys = members.map((member) => member[this.keyOfMember]);
    const key = (pass.rows === 'others' ? [OTHERS, ...keys] : keys).join(SEPARATOR);
    const known = table.filled.RowPos[key];
    if (known !== undefined) return table.Table.cells[known];
    return isOfPivotSums(pass) ? undefined : this.makeRow(key, members);
  }

  /** Moves the rows that were made to where they belong. */
  finish(): void {
    const { table, pass, answer, firstNewRow } = this;
    const grid = table.Table;
    if (grid.nrows === firstNewRow) return;
    if (pass.rows === 'subtotals') {
      const key = this.keyOfMember === 'Key' ? 'KeyValue' : 'SoloKeyValue';
      placeSubtotals(table, answer.members, key, firstNewRow);
    }
    const isMoved = pass.rows === 'total' && table.bShowRowTotalAbove;
    if (isMoved) grid._Move_Row(firstNewRow, table.nFirstDataRow);
    if (isMoved || pass.rows === 'subtotals') indexRows(table);
    else noteTotal(table);
  }

  private makeRow(key: string, members: readonly oJovrelData[]): cBIFLXRow | undefined {
    const { table, pass, answer, level } = this;
    const grid = table.Table;
    const position = grid.nrows;
    grid._set_rows(position + 1);
    table.filled.RowPos[key] = position;
    const row = grid.cells[position];
    if (!row) return undefined;
    row.nLevel = level;
    row.bVisible = pass.isVisible;
    row.sMD = `${level}${SEPARATOR}${key}`;
    row.sDimData = `${answer.dimensions}_0\t${key}`;
    row.nDDId = key;
    row.bOthers = pass.rows === 'others';
    if (table.filled.bPreloadedDims && pass.dimensions > 0) row.nPreLoadedLevel = level;
    if (pass.rows === 'total') grid._set_cell_OldStyleRow(position, grid.Total, table.bShowAlarms);
    for (const [index, { column }] of answer.members.entries()) {
      const cell = row.Col[column.nColumn];
      const member = members[index];
      if (cell && member) this.writeMember[index]?.(cell, member);
    }
    this.writeTitles(row);
    return row;
  }
}

/** Notes where each row stands. */
function indexRows(table: cJovrelTable): void {
  table.filled.RowPos = {};
  for (let row = table.nFirstDataRow; row < table.Table.nrows; row++) {
    table.filled.RowPos[String(table.Table.cells[row]?.nDDId)] = row;
  }
  noteTotal(table);
}

function noteTotal(table: cJovrelTable): void {
  table.nTotalRow = table.filled.RowPos[TOTAL] ?? -1;
}
