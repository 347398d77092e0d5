/** Before a table is filled again, it starts anew from what is saved of it. */
import { LOADED } from '../model/arrival';
import { NFT_Dimension } from '../model/codes';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { keepShownPeriod } from './shownPeriod';

export const refilling = {
  /**
   * Drops what the last filling made, pivot clones above all, and takes in again what the page holds of the table. Where
   * that says the same as the definition, people may have changed it since.
   */
  _restoreFromMD(this: cJovrelTable): void {
    const { sLevelsF, nTop, bChart, bEditionMode } = this;
    this._restore(this._Save());
    const formats = columnsOf(this).map((column) => [column, column.sFormat] as const);
    const sent = sentInformation(this.EscId);
    if (sent !== undefined) this._restoreMoreInfo(sent);
    keepShownPeriod(this);
    for (const [column, sFormat] of formats) column.sFormat = sFormat;
    this._moveScenariesCols();
    placeColumns(this);
    this._setPosRowIds();
    this._resetDataFromGJD(LOADED);
    Object.assign(this, { sLevelsF, nTop, bChart, bEditionMode });
  },

  /** Puts the defined rows of a chronological table in order: each top one, then all below it. */
  _setPosRowIds(this: cJovrelTable): void {
    if (!this.bIndRows) return;
    const top = this.aRowsIDs.filter((id) => {
      const row = this.aRows[id];
      return row?.nParentId === -1 && row.nType !== NFT_Dimension;
    });
    this.aRowsIDs = top.flatMap((id) => this._GetRowAndSons(id).split(',').filter(Boolean).map(Number));
  },
};

/** The places that the server knows are of the columns it knows: people may have added some and taken others out. */
function placeColumns(table: cJovrelTable): void {
  const columns = columnsOf(table).filter(({ nColumn }) => nColumn !== -1);
  for (const [place, column] of columns.entries()) column.nColumn = place;
  table.Table._set_cols(columns.length);
}

/** What the server worked out for this table, as its page holds it. */
export function sentInformation(tableId: string, owner: object = window): string | undefined {
  const text: unknown = Reflect.get(owner, `sEASMoreInfo${tableId}`);
  return typeof text === 'string' ? text : undefined;
}

/** A copy of a column takes over what the server worked out for it. */
export function shareSentColumn(tableId: string, from: ColumnId, to: ColumnId): void {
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
