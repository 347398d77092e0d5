/** The ids by which other rooms find what was painted, and where it finds its pictures. */
import type { StagePage } from '../../../page';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';

/** Of the table, or of the row copy or variant that is painted in a container of its own. */
export function paintedId({ EscId, EscId2 }: cJovrelTable): string {
  return EscId2 || EscId;
}

export function containerId(table: cJovrelTable): string {
  return table.bEAS && table.EscId === '' ? 'TDN0' : `D${paintedId(table)}`;
}

/** `copy` is "_FreezeDims" for the copy of the columns that stay in view. */
export function tableIds(table: cJovrelTable, copy = '') {
  const part = partId(table);
  return {
    block: `DivScrollH${table.bEAS ? '' : paintedId(table)}${copy}`,
    table: `Table${paintedId(table)}${copy}`,
    header: `H${part}${copy}`,
    body: `BT${part}${copy}`,
  };
}

/** In the ids of cells and of parts of the table. */
export function partId(table: cJovrelTable): string {
  return table.EscId === '' ? String(table.Index) : paintedId(table);
}

/** Attributes can't hold the tabs that the ids of pivot clones have. */
export function paintedColumnId(id: ColumnId): string {
  return String(id).replaceAll('\t', '_XWTab_');
}

/** Leads to the images of the repository. */
export function picturePath({ bWDEdition, bIndRows, bEAS }: cJovrelTable): string {
  const { repository } = window as unknown as StagePage;
  return bWDEdition || (bEAS && !bIndRows) ? `${repository}/` : '';
}
