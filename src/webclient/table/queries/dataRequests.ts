import type { DataPage, PageState, StagePage } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import type { ByColumn, ByIndicator } from '../../data/dataPage/componentColumns';
import { DEVICE_DATA, dataFrame, deviceData } from '../../data/dataPage/dataFrame';
import { NFM_Comparative, NFT_Calculated, NFT_Compound, NFT_Dimension, NFT_Period } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { ColumnId } from '../model/ids';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { hasComparedPeriods } from './comparedPeriods';
import { indicatorColumns, isIndicator, valuedColumns } from './valuedColumns';

/** Where the values of a data frame go. Several columns may show one indicator. */
type FilledColumns = [
  /** By what a column shows, its place in the grid; a pivot has none, but minus its key. */
  places: ByColumn<number>,
  ids: ByColumn<ColumnId>,
  /** For the columns of an indicator, the dates of their values; then those that these are set against. */
  dates: ByIndicator<string>,
  /** Of compound columns. */
  formulas: ByIndicator<string>,
  calculated: ColumnId[],
];

/** What a dashboard declares for each value that it asks for. */
export type ValueCell = PageState['aCells'][number];

/** Value cells that one data frame feeds. */
interface CellGroup {
  /** Keys of their indicators, ",11,12,". */
  sInds: string;
  nGroup: number;
  /** Their ids, ",TD1Col2,TD1Col3,". */
  sCellId: string;
}

/** On a stage, value cells ask for the data of a table's columns. */
export const dataRequests = {
  /** The columns that these value cells feed (all without a list), or only the given one, which is filled alone. */
  nColumns(table: cJovrelTable, cells?: string, [only]: readonly ColumnId[] = []): FilledColumns {
    const filled: FilledColumns = [{}, {}, {}, {}, []];
    const [places, ids, dates, formulas, calculated] = filled;
    for (const { nType, nKey, nColumn, nId, nOriginalId } of columnsOf(table)) {
      if (nType === NFT_Dimension || nType === NFT_Period) {
        const name = nType === NFT_Dimension ? (`Dim_${nKey}` as const) : (`Per_${nKey}` as const);
        places[name] = nColumn;
        ids[name] = nId;
      } else if (nType === NFT_Calculated && nOriginalId === -1) calculated.push(nId);
    }
    const fed = columnsToFill(table, only).filter((column) => {
      return !cells || cellIds(table, column).some((id) => cells.includes(`,${id},`));
    });
    for (const column of fed) {
      const name = `Ind_${column.nKey}` as const;
      append(places, name, column.nColumn);
      append(ids, name, column.nId);
      append(dates, name, ownDate(table, column));
      if (column.nType === NFT_Compound) append(formulas, name, column.sFormula);
    }
    for (const column of fed) append(dates, `Ind_${column.nKey}`, ...comparedDates(table, column));
    for (const key of keysIn(table.sPivots).map(Number)) {
      const name = key > 0 ? (`Dim_${key}` as const) : (`Per_${key}` as const);
      places[name] = ids[name] = key > 0 ? -key : key;
    }
    return filled;
  },

  /** The value cells of the columns, or of the one that is filled alone, by the id of the data frame that feeds them. */
  CellsInds(table: cJovrelTable, only?: ColumnId): Record<string, CellGroup> {
    const groups: Record<string, CellGroup> = {};
    const isOfDevice = isFedByDevice(table);
    for (const column of columnsToFill(table, only)) {
      const cell = isOfDevice ? deviceCell(table, column) : cellOf(table, column);
      if (!cell?.compID) continue;
      groups[cell.compID] ??= { sInds: ',', nGroup: cell.nGroup, sCellId: ',' };
      const group = groups[cell.compID];
      if (!group) continue;
      group.sInds += `${column.nKey},`;
      group.sCellId += `${cell.sId},`;
    }
    return groups;
  },

  /** The value cell with this id, or that of the last indicator; none while no data frame feeds it. */
  cellcompid(table: cJovrelTable, id?: string): ValueCell | undefined {
    const columns = indicatorColumns(table).filter((column) => !id || cellIds(table, column).includes(id));
    return columns.map((column) => feedingCell(table, column)).findLast((cell) => cell?.compID);
  },
};

/** Indicators and compounds; only the given one, or all that don't need a request of their own. */
function columnsToFill(table: cJovrelTable, only?: ColumnId): cJovrelTableColumn[] {
  return valuedColumns(table).filter((column) => {
    if (column.nType !== NFT_Compound && !isIndicator(column)) return false;
    return only === undefined || only === '' ? !column.bMustFillAlone : sameKey(column.nId, only);
  });
}

/** A column may have a cell for each indicator that it can show. */
function cellIds(table: cJovrelTable, { nId, nKey }: cJovrelTableColumn): [string, string] {
  const id = `${table._getindexTableID()}Col${nId}`;
  return [`${id}_${nKey}${table.sCurrentParamDate}`, `${id}${table.sCurrentParamDate}`];
}

function cellOf(table: cJovrelTable, column: cJovrelTableColumn): ValueCell | undefined {
  const [ofIndicator, ofColumn] = cellIds(table, column);
  return cellWithId(ofIndicator) ?? cellWithId(ofColumn);
}

/** The value cell of an indicator that may take the place of the column's own one. */
export function cellOfIndicator(table: cJovrelTable, column: cJovrelTableColumn): ValueCell | undefined {
  return cellWithId(cellIds(table, column)[0]);
}

/** An analysis has no value cells: the device holds all its data together. */
function deviceCell(table: cJovrelTable, column: cJovrelTableColumn): Pick<ValueCell, 'compID' | 'nGroup' | 'sId'> {
  return { compID: DEVICE_DATA, nGroup: 0, sId: cellIds(table, column)[1] };
}

/** The value cell that brings a column's data: in a chronological table perhaps one for all columns. */
export function feedingCell(table: cJovrelTable, column: cJovrelTableColumn): ValueCell | undefined {
  return cellOf(table, column) ?? (table.bIndRows ? cellWithId(`${table._getindexTableID()}_GR1xw1`) : undefined);
}

/** The page with the data of a column. */
export function dataFor(table: cJovrelTable, column: cJovrelTableColumn): DataPage | undefined {
  return dataFrame(isFedByDevice(table) ? DEVICE_DATA : (feedingCell(table, column)?.compID ?? ''));
}

function isFedByDevice({ bEAS }: cJovrelTable): boolean {
  return bEAS && deviceData() !== undefined;
}

export function cellWithId(id: string): ValueCell | undefined {
  const { aCells, aCellsIdsIndex } = window as unknown as StagePage;
  return aCells?.[aCellsIdsIndex?.[id] ?? -1];
}

/** The date of a column's values: the column's own, or the one to which the user has moved the stage. */
function ownDate(table: cJovrelTable, column: cJovrelTableColumn): string {
  const cell = table.sCurrentParamDate ? cellOf(table, column) : undefined;
  return cell?.compID ? cell.InitialDate : column.TempFI;
}

/** Those that the values are set against. */
export function comparedDates(table: cJovrelTable, column: cJovrelTableColumn): string[] {
  const { TempFI, TempCompFI, TempCompFF, TempCompAllPeriods, nMask } = column;
  const period = column.nPeriodKey === -1 ? table.nPeriodKey : column.nPeriodKey;
  if (!hasComparedPeriods(column) || period === -99) return [];
  const all = nMask === NFM_Comparative ? [] : keysIn(TempCompAllPeriods);
  return [...new Set([...[TempCompFI, TempCompFF].filter((date) => date !== TempFI), ...all])];
}

function append<Entry>(lists: ByIndicator<Entry>, name: `Ind_${string}`, ...entries: Entry[]): void {
  lists[name] = [...(lists[name] ?? []), ...entries];
}
