import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';

/** What the server worked out for this table, as its page holds it. */
export function sentInformation(tableId: string, owner: object = window): string | undefined {
  const text: unknown = Reflect.get(owner, `sEASMoreInfo${tableId}`);
  return typeof text === 'string' ? text : undefined;
}

/** A copy of a column takes over what the server worked out for it. */
export function shareSentColumn({ EscId, sentFor }: cJovrelTable, from: ColumnId, to: ColumnId): void {
  const sent = sentInformation(EscId);
  const [column] = sent?.match(new RegExp(`(?<=#TabMD#|#ColMD#)${from}@.*?(?=#ColMD#)`, 's')) ?? [];
  if (!sent || !column) return;
  const copy = column.replace(String(from), String(to));
  Reflect.set(
    window,
    `sEASMoreInfo${EscId}`,
    sent.replace(column, () => `${column}#ColMD#${copy}`),
  );
  const shown = sentFor.get(column);
  if (shown !== undefined) sentFor.set(copy, shown);
}
