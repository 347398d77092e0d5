/** The rows that show as a filter, which the data get when they are asked about these alone. */
import { getDimFName } from '../../data/filterText/dimensions';
import { NFT_Dimension, NFT_Period } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** More rows than this, with the header, make no filter for the server. */
const MAX_ROWS = 3000;

export const visibleRowsFilter = {
  /** Of the members of the visible rows. */
  _setsWhereWithVisibility(this: cJovrelTable): void {
    this.filled.visibleRowsFilter = '';
    this.filled.sWhereWithVisibility = '';
    if (columnsOf(this).some(({ nType }) => nType === NFT_Period)) return; // a filter can't name a member's single periods
    const columns = new Map(
      columnsOf(this)
        .filter(({ nType }) => nType === NFT_Dimension)
        .sort((one, other) => one.nKey - other.nKey)
        .map(({ nKey, nColumn }) => [getDimFName(this.nCubeKey, nKey) ?? '', nColumn]),
    );
    if (columns.size === 0) return;
    const wrapped = columns.size > 1 ? (text: string) => `(${text})` : (text: string) => text;
    const rows = this.Table.cells
      .slice(1)
      .filter(({ bVisible }) => bVisible)
      .map(({ Col }) =>
        wrapped(Array.from(columns, ([name, at]) => `${name}.[${Col[at]?.KeyValue ?? ''}]`).join(' AND ')),
      );
    if (rows.length === 0) return;
    this.filled.visibleRowsFilter = wrapped(rows.join(' OR '));
    if (this.Table.nrows <= MAX_ROWS) this.filled.sWhereWithVisibility = this.filled.visibleRowsFilter;
  },
};
