/** Before a table is filled again, it starts anew from what is saved of it. */
import { LOADED } from '../model/arrival';
import { NFT_Dimension } from '../model/codes';
import type { cJovrelTable } from '../model/table';

export const refilling = {
  /** Drops what the last filling made, pivot clones above all, and takes in again what the page holds of the table. */
  _restoreFromMD(this: cJovrelTable): void {
    const { sLevelsF } = this;
    this._restore(this._Save());
    const sent = sentInformation(this.EscId);
    if (sent !== undefined) this._restoreMoreInfo(sent);
    this._moveScenariesCols();
    this._setPosRowIds();
    this._resetDataFromGJD(LOADED);
    this.sLevelsF = sLevelsF;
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

/** What the server worked out for this table, as its page holds it. */
export function sentInformation(tableId: string): string | undefined {
  const text: unknown = Reflect.get(window, `sEASMoreInfo${tableId}`);
  return typeof text === 'string' ? text : undefined;
}
