import { page } from '../../../../page';
import { compareValues } from '../../../common/comparators/comparators';
import { plainText } from '../../../common/markup';
import { readablePage } from '../../../common/windows/otherPages';
import { getDimensionName } from '../../../data/catalogue/dimensionNames';
import { NFT_Dimension } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';
import { columnsOf } from './columns';

/** Members by "_", their key and "_", in the order they are shown. */
interface MembersToFilter {
  Name: Record<string, string>;
  /** The rows that each stands in. */
  Data: Record<string, number[]>;
}

declare module '../../../../page' {
  interface PageState {
    /** What filter panels offer: by the id of their table or list, members by the name of their dimension. */
    aDimColDataTableFilter: Record<string, Record<string, MembersToFilter>>;
  }
}
page.aDimColDataTableFilter ??= {};

export const filterPanel = {
  /** Gives the table's filter panel the members in its visible rows. A panel may stand on the page around. */
  _BuildTableFilter(this: cJovrelTable, inParent = false): false | undefined {
    if (this.bEAS || !(this.sTableColFilterMD.trim() || this.sTableFilterMD.trim())) return false;
    const id = this.EscId2 || this.EscId;
    const stage = readablePage(inParent ? parent : window);
    if (!stage) return undefined;
    if (this.sTableFilterMD) {
      stage.aDimColDataTableFilter ??= {};
      stage.aDimColDataTableFilter[id] = membersByDimension(this);
    }
    stage.initializeTableFilterMD?.(id);
    return undefined;
  },
};

function membersByDimension(table: cJovrelTable): Record<string, MembersToFilter> {
  const dimensions = columnsOf(table).filter((column) => column.nType === NFT_Dimension && column.nColumn !== -1);
  return Object.fromEntries(
    dimensions.map((column) => [getDimensionName(column.nKey, table.nCubeKey), membersOf(table, column)]),
  );
}

function membersOf({ Table: grid }: cJovrelTable, { nColumn }: cJovrelTableColumn): MembersToFilter {
  const members = new Map<string, { name: string; rows: number[] }>();
  for (let row = 1; row < grid.nrows; row++) {
    const key = grid._is_RowVisible(row) ? String(grid._get_KeyValue(row, nColumn)) : '';
    const member = members.get(key);
    if (member) member.rows.push(row);
    else if (key) members.set(key, { name: plainText(grid._get_Textmatrix(row, nColumn)), rows: [row] });
  }
  const sorted = [...members].sort(
    ([oneKey, one], [otherKey, other]) => compareValues(one.name, other.name) || compareValues(oneKey, otherKey),
  );
  return {
    Name: Object.fromEntries(sorted.map(([key, { name }]) => [`_${key}_`, name])),
    Data: Object.fromEntries(sorted.map(([key, { rows }]) => [`_${key}_`, rows])),
  };
}
