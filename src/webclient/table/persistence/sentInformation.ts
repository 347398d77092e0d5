import { page } from '../../../page';
import '../../data/stageState/tables';
import type { ColumnId } from '../model/ids';

/** What the server worked out for this table, as its page holds it. */
export function sentInformation(tableId: string, owner: object = window): string | undefined {
  const text: unknown = Reflect.get(owner, `sEASMoreInfo${tableId}`);
  return typeof text === 'string' ? text : undefined;
}

/** A copy of a column takes over what the server worked out for it, and what the page tells menus and dialogs of it. */
export function shareSentColumn(tableId: string, from: ColumnId, to: ColumnId): void {
  for (const lists of [page.aColIndK, page.aColsEdit, page.aStyle_Col]) share(lists[tableId], `${from}`, `${to}`);
  share(page.aMetaTD[tableId], `C${from}`, `C${to}`);
  const sent = sentInformation(tableId);
  const [column] = sent?.match(new RegExp(`(?<=#TabMD#|#ColMD#)${from}@.*?#ColMD#`, 's')) ?? [];
  if (!sent || !column) return;
  const both = column + column.replace(String(from), String(to));
  Reflect.set(
    window,
    `sEASMoreInfo${tableId}`,
    sent.replace(column, () => both),
  );
}

function share(ofTable: object | undefined, from: string, to: string): void {
  if (ofTable && Object.hasOwn(ofTable, from)) Reflect.set(ofTable, to, structuredClone(Reflect.get(ofTable, from)));
}
