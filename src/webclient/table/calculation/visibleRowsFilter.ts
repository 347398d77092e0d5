/** The rows that show as a filter, which the data get when they are asked about these alone. */
import { getDimFName } from '../../data/filterText/dimensions';
import { PERIOD } from '../../data/subResult/boundTerms';
import { NFT_Dimension, NFT_Period } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';

/** More rows than this, with the header, make no filter for the server. */
const MAX_ROWS = 3000;

export const visibleRowsFilter = {
  /** Of the members of the visible rows. The server can't be asked for single periods of a member, the page's data can. */
  _setsWhereWithVisibility(this: cJovrelTable): void {
    const members = new Map(
      columnsOf(this)
        .filter(({ nType }) => nType === NFT_Dimension)
        .sort((one, other) => one.nKey - other.nKey)
        .map(({ nKey, nColumn }) => [getDimFName(this.nCubeKey, nKey) ?? '', nColumn]),
    );
    const period = columnsOf(this).find(({ nType }) => nType === NFT_Period);
    this.filled.visibleRowsFilter = filterOf(this, period ? new Map([...members, [PERIOD, period.nColumn]]) : members);
    this.filled.sWhereWithVisibility = this.Table.nrows <= MAX_ROWS ? filterOf(this, members) : '';
  },
};

/** By the name of a dimension, the grid column with its members. */
function filterOf({ Table }: cJovrelTable, columns: ReadonlyMap<string, number>): string {
  if (columns.size === 0) return '';
  const wrapped = columns.size > 1 ? (text: string) => `(${text})` : (text: string) => text;
  const rows = Table.cells
    .slice(1)
    .filter(({ bVisible }) => bVisible)
    .map(({ Col }) =>
      wrapped(Array.from(columns, ([name, at]) => `${name}.[${Col[at]?.KeyValue ?? ''}]`).join(' AND ')),
    );
  return rows.length === 0 ? '' : wrapped(rows.join(' OR '));
}
