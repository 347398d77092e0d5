import { LOADED } from '../model/arrival';
import { NFT_Dimension } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { sentInformation } from './sentInformation';
import { keepShownPeriod } from './shownPeriod';

/** Before a table is filled again, it starts anew from what is saved of it. */
export const backToDefinition = {
  /** Drops what the last filling made of the definition, pivot clones above all. */
  _restoreFromMD(this: cJovrelTable): void {
    const { sLevelsF } = this; // those of the choices that it follows
    this._restore(this._Save());
    this.sLevelsF = sLevelsF;
    takeSentAgain(this);
    this._moveScenariesCols();
    placeColumns(this);
    this._setPosRowIds();
    this._resetDataFromGJD(LOADED);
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

/** Where the page says the same as the definition, people may have changed that since. */
function takeSentAgain(table: cJovrelTable): void {
  const { nTop, bChart, bEditionMode } = table;
  const formats = columnsOf(table).map((column) => [column, column.sFormat] as const);
  const sent = sentInformation(table.EscId);
  if (sent !== undefined) table._restoreMoreInfo(sent);
  keepShownPeriod(table);
  Object.assign(table, { nTop, bChart, bEditionMode });
  for (const [column, sFormat] of formats) column.sFormat = sFormat;
}

/** The places that the server knows are of the columns it knows: people may have added some and taken others out. */
function placeColumns(table: cJovrelTable): void {
  const columns = columnsOf(table).filter(({ nColumn }) => nColumn !== -1);
  for (const [place, column] of columns.entries()) column.nColumn = place;
  table.Table._set_cols(columns.length);
}
