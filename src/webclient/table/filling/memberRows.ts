import { getDimFName } from '../../data/filterText/dimensions';
import type { oJovrelData } from '../../data/resultSet/cell';
import type { cBIFLXRow } from '../grid/row';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTableRow } from '../model/row';
import type { cJovrelTable } from '../model/table';
import { indentedMemberWriter } from './cells';
import { addDefinedGridRow, definedGridRow, indexDefinedRows } from './definedGridRows';
import type { RowContent } from './definedRowData';

/** The grid rows into which the values of a defined row go: its own, or those of members, which are made. */
export class MemberRows {
  /** With the rows that they stand below. */
  private readonly made = new Map<cBIFLXRow, cBIFLXRow | undefined>();
  private readonly write: ReturnType<typeof indentedMemberWriter>;

  constructor(
    private readonly table: cJovrelTable,
    private readonly row: cJovrelTableRow,
    { cube, dimensions }: RowContent,
    private readonly names: cJovrelTableColumn | undefined,
  ) {
    this.write = indentedMemberWriter(table, row.nLevel, getDimFName(cube, dimensions.at(-1) ?? '') ?? '');
  }

  rowFor(members: readonly oJovrelData[]): cBIFLXRow | undefined {
    const { table, row, names } = this;
    const keys = members.map(({ Key }) => Key);
    const member = members.at(-1);
    const known = definedGridRow(table, row.nId, keys);
    if (known || !member) return known;
    const made = addDefinedGridRow(table, row, keys);
    const cell = names && made?.Col[names.nColumn];
    if (cell) this.write(cell, member);
    if (made) this.made.set(made, this.parentOf(keys));
    return made;
  }

  /** Moves the rows that were made to where they belong. */
  finish(): void {
    if (this.made.size === 0) return;
    placeBelowParents(this.table, this.made);
    indexDefinedRows(this.table);
  }

  /** On a further level the member above; else the member from which these were drilled, which ends their filter. */
  private parentOf(keys: readonly string[]): cBIFLXRow | undefined {
    const { nId, nParentId, sFilter } = this.row;
    if (keys.length > 1) return definedGridRow(this.table, nId, keys.slice(0, -1));
    return sFilter
      ? definedGridRow(this.table, nParentId, [sFilter.slice(sFilter.lastIndexOf('].[') + 3, -1)])
      : undefined;
  }
}

/**
 * Moves new rows, all of one level, from the end of the grid to their parents: behind all that stands below these.
 * Those without a parent stay.
 */
function placeBelowParents(table: cJovrelTable, parents: ReadonlyMap<cBIFLXRow, cBIFLXRow | undefined>): void {
  const children = new Map<cBIFLXRow | undefined, cBIFLXRow[]>();
  for (const [row, parent] of parents) {
    const siblings = children.get(parent);
    if (siblings) siblings.push(row);
    else children.set(parent, [row]);
  }
  const [level = 0] = Array.from(parents.keys(), ({ nLevel }) => nLevel);
  const placed: cBIFLXRow[] = [];
  let waiting: cBIFLXRow[] = [];
  for (const row of table.Table.cells.slice(0, -parents.size)) {
    if (row.nLevel < level) {
      for (const child of waiting) placed.push(child);
      waiting = [];
    }
    placed.push(row);
    const own = children.get(row);
    if (own) waiting = waiting.concat(own);
  }
  table.Table.cells = placed.concat(waiting, children.get(undefined) ?? []);
}
