import type { RowTest } from './rowTests';

export const NO_ROW = 2 ** 32 - 1;

/** Rows of a result set, each with the number of its group. */
export class GroupedRows {
  private first: Uint32Array | undefined;

  constructor(
    readonly rows: Uint32Array,
    /** Parallel to `rows`. */
    readonly groups: Uint32Array,
    /** Group numbers are below it. */
    readonly count: number,
  ) {}

  /** By group, the first of its rows, or `NO_ROW`. */
  get firstRows(): Uint32Array {
    if (!this.first) {
      this.first = new Uint32Array(this.count).fill(NO_ROW);
      for (let i = this.rows.length - 1; i >= 0; i--) this.first[this.groups[i] ?? 0] = this.rows[i] ?? 0;
    }
    return this.first;
  }

  keep(passes: RowTest): GroupedRows {
    const rows = new Uint32Array(this.rows.length);
    const groups = new Uint32Array(this.rows.length);
    let length = 0;
    for (let i = 0; i < this.rows.length; i++) {
      const row = this.rows[i] ?? 0;
      if (!passes(row)) continue;
      rows[length] = row;
      groups[length++] = this.groups[i] ?? 0;
    }
    return new GroupedRows(rows.subarray(0, length), groups.subarray(0, length), this.count);
  }
}
