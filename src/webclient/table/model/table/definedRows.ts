import type { RowId } from '../ids';
import type { cJovrelTable } from '../table';

/** Pages that fill a grid themselves may say only in the defined rows where these stand: then the grid learns it. */
export function noteDefinedRows({ Table, aRows, nFirstDataRow }: cJovrelTable): void {
  for (const defined of Object.values(aRows)) {
    const row = defined && defined.nRow >= nFirstDataRow ? Table.cells[defined.nRow] : undefined;
    if (defined && row?.nRowId === -1) Object.assign(row, { nRowId: defined.nId, nLevel: Math.max(0, row.nLevel) });
  }
}

/** How defined rows stand below each other. */
export const definedRows = {
  /** The topmost row above this one; itself when it is at the top. */
  _GetRowFirstParent(this: cJovrelTable, row: RowId): RowId {
    let top = row;
    for (let parent = row; parent > 0; parent = this.aRows[parent]?.nParentId ?? -1) top = parent;
    return top;
  },

  /** The first row right below this one; -1 without one. */
  _getChildRowId(this: cJovrelTable, row: RowId): RowId {
    return this.aRowsIDs.find((id) => this.aRows[id]?.nParentId === row) ?? -1;
  },

  /** The row and all below it, level by level: ",1,2,3,". */
  _GetRowAndSons(this: cJovrelTable, row: RowId): string {
    const family = new Set([row]);
    for (let known = 0; known < family.size; ) {
      known = family.size;
      for (const id of this.aRowsIDs) {
        const parent = this.aRows[id]?.nParentId;
        if (parent !== undefined && family.has(parent)) family.add(id);
      }
    }
    return `,${[...family].join(',')},`;
  },
};
