import type { StagePage } from '../../../../page';
import { type Arrival, LOADED } from '../arrival';
import { NFT_Indicator } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTableRow } from '../row';
import type { cJovrelTable } from '../table';

/**
 * On a stage a table waits for the data of its indicators, of its rows and of the variables in its formulas. They come
 * with the frames of value cells; once all are there, the table is filled.
 */
export const dataArrival = {
  /** Notes what was asked for or has come. What is there already stays so. */
  _setNDataFromGJD(
    this: cJovrelTable,
    state: Arrival,
    group?: number | string,
    rowGroup?: number | string,
    columnId?: number | string,
  ): void {
    const { aCells, aVariablesFilled } = window as unknown as StagePage;
    const cells = Object.values(this.aGJDCompsId).flatMap((index) => aCells?.[index] ?? []);
    const columns = awaitedColumns(this).filter(
      ({ nGroup, nId, nKey }) => isSame(nGroup, group) || isSame(nId, columnId) || isSame(`${nId}_${nKey}`, columnId),
    );
    const rows = awaitedRows(this).filter(({ nGroup }) => isSame(nGroup, rowGroup));
    for (const part of [...cells, ...columns, ...rows]) {
      if (part.nDataFromGJD !== LOADED) part.nDataFromGJD = state;
    }
    for (const [variable, known] of Object.entries(this.aVariablesCells)) {
      if (known !== LOADED && aVariablesFilled?.[variable] === 1) this.aVariablesCells[variable] = state;
    }
  },

  /** Whether all is there; then the table counts as loaded. */
  _checkAllDataFromGJD(this: cJovrelTable): boolean {
    const parts = [...awaitedColumns(this), ...awaitedRows(this)];
    const cells = this.bIndRows ? Object.entries(this.aCellsIdsTC).filter(([id]) => !id.includes('_paramDate_')) : [];
    const isComplete =
      parts.every((part) => part.nDataFromGJD === LOADED) &&
      [...cells, ...Object.entries(this.aVariablesCells)].every(([, state]) => state === LOADED);
    if (isComplete) this.nDataFromGJD = LOADED;
    return isComplete;
  },

  /** Gives the table and all it waits for the same state. */
  _resetDataFromGJD(this: cJovrelTable, state: Arrival): void {
    for (const part of [this, ...awaitedColumns(this), ...awaitedRows(this)]) part.nDataFromGJD = state;
    for (const states of [this.aVariablesCells, ...(this.bIndRows ? [this.aCellsIdsTC] : [])]) {
      for (const key of Object.keys(states)) states[key] = state;
    }
  },

  /** The id of what brings the data of a column; its frame is "frameAppCache" and this id. Empty without one. */
  _getFrmTableId(this: cJovrelTable, cell?: string): string {
    return this._getInfoWindow('cellcompid', cell)?.compID ?? '';
  },
};

/** Indicators as they are defined: pivot clones come with their source. */
function awaitedColumns({ aColumns }: cJovrelTable): cJovrelTableColumn[] {
  return Object.values(aColumns).filter(
    (column) => column !== undefined && column.nOriginalId === -1 && !column.bNotNumeric && column._IsIndicator(false),
  ) as cJovrelTableColumn[];
}

function awaitedRows({ aRows }: cJovrelTable): cJovrelTableRow[] {
  return Object.values(aRows).filter(
    (row) => row?.nType === NFT_Indicator && row.nParentId === -1,
  ) as cJovrelTableRow[];
}

/** Groups and ids come as numbers or as texts. */
function isSame(one: number | string, other: number | string | undefined): boolean {
  return other !== undefined && String(one) === String(other);
}
