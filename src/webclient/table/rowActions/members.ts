/** How rows name their members to stages and to other components. */
import { plainText } from '../../common/markup';
import type { cBIFLXRow } from '../grid/row';
import type { cJovrelTableColumn } from '../model/column';

/** A dimension that is handed on. In totals and subtotals those below the row's level are open: any member. */
export interface Member {
  column: cJovrelTableColumn;
  isOpen: boolean;
}

/** For the filter of a linked stage: "3_1_XWDim_10_XWDim_Spain". */
export function stageFilterEntry(cube: number, { column, isOpen }: Member, row: cBIFLXRow): string {
  const { KeyValue = '' } = (!isOpen && row.Col[column.nColumn]) || {};
  return [`${cube}_${column.nKey}`, KeyValue, isOpen ? '' : memberName(column, row)].join('_XWDim_');
}

/** What filters other components by the row. An open dimension takes their filter away. */
export function synchronisationText(cube: number, members: readonly Member[], row: cBIFLXRow): string {
  return members
    .map(({ column, isOpen }) => {
      const member = isOpen ? 'XWSREMOVE' : (row.Col[column.nColumn]?.KeyValue ?? '');
      return [cube, column.nKey, member].join('_XWSep2_');
    })
    .join('_XWSep_');
}

/** The names of the row's members. */
export function rowDescription(members: readonly Member[], row: cBIFLXRow): string {
  let names: string | undefined;
  for (const { column, isOpen } of members) {
    if (isOpen) continue;
    const name = memberName(column, row);
    names = names === undefined ? name : `${names} ${name}`;
  }
  return names ?? '';
}

function memberName({ nColumn }: cJovrelTableColumn, row: cBIFLXRow): string {
  return plainText(row.Col[nColumn]?.Text ?? '').trim();
}
