import { NFT_Dimension, NFT_Indicator } from '../codes';
import type { cJovrelTable } from '../table';
import { columnsOf } from './columns';

/** What the table is about: its first indicator, dimension and pivot, which the user may switch, and its periods. */
export const contents = {
  /** Its key; -1 without one. */
  _getFirstInd(this: cJovrelTable): number {
    return firstKey(this, NFT_Indicator);
  },

  _getFirstDim(this: cJovrelTable): number {
    return firstKey(this, NFT_Dimension);
  },

  /** "0" without one. */
  _getFirstPivot(this: cJovrelTable): string {
    return this.sPivots.split(',', 1)[0] || '0';
  },

  /** Names what the table shows now: cube, dimension, pivot and indicator. */
  _getExecOrigDimInd(this: cJovrelTable): string {
    return [this.nCubeKey, this._getFirstDim(), this._getFirstPivot(), this._getFirstInd()].join('_');
  },

  /** Shows another indicator in the place of the first; false when it is the same. */
  _ExecIndsChange(this: cJovrelTable, indicator: number | string, clicked?: Element): boolean {
    const first = this._getFirstInd();
    if (Number(indicator) === first) return false;
    this._ChangeInd(first, indicator, clicked);
    return true;
  },

  /** The id by which the table's data are asked for: another one while other dimensions are shown. */
  _getindexTableID(this: cJovrelTable): string {
    const { col, piv } = this.aEscIdEnlReplDim;
    if (!this.indexTableID) return this.EscId;
    return col && piv ? `${this.EscId}_${col},${piv}` : this.indexTableID;
  },

  /** Start of the period as it is saved; the date that the server resolved when asked for or when there is no other. */
  _getSaveFI(this: cJovrelTable, resolved = false): string {
    return resolved ? this.dFechaIni : this.oFI || this.dFechaIni;
  },

  _getSaveFF(this: cJovrelTable, resolved = false): string {
    return resolved ? this.dFechaFin : this.oFF || this.dFechaFin;
  },

  /** The dimensions that the table is filtered by, joined by "_". */
  _getLevelsF(this: cJovrelTable): string {
    return this.sLevelsF.replaceAll(',', '_');
  },

  /** The dimensions that it shows or is filtered by. */
  _getLevels(this: cJovrelTable): string[] {
    return this._getInfoWindow('getLevels');
  },

  /** The date of a member, where members have dates. */
  _getDimDate(this: cJovrelTable, member: number | string): string {
    return this.aDimDates[member] ?? '';
  },
};

function firstKey(table: cJovrelTable, kind: number): number {
  return columnsOf(table).find((column) => column.nType === kind)?.nKey ?? -1;
}
