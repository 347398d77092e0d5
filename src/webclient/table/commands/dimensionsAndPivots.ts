import type { StagePage } from '../../../page';
import { sameKey } from '../../common/values/sameKey';
import { analysisData } from '../../data/dataPage/dataFrame';
import { NFT_Calculated, NFT_Dimension, NFT_None, NFT_Period, NFT_Row_Indicator } from '../model/codes';
import { keysIn } from '../model/keyList';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { newColumn, setColumns } from '../model/table/newColumn';
import type { Command } from './commandParts';

/** The pivot of the periods; it stays behind the others. */
const PERIODS = '-1';

export const dimensionsAndPivots = {
  /** "3,5_XWSep_3,7": cube and dimension of each. */
  AddDim(table, value) {
    const keys = entriesIn(value).flatMap(([cube, key]) => (sameKey(cube, table.nCubeKey) ? Number(key) : []));
    if (keys.length === 0) return 'done';
    for (const key of keys) addDimension(table, key);
    return 'refill';
  },

  /** The same; in a chronological table the column that gets the pivot stands behind them. */
  AddPiv(table, value) {
    const entries = entriesIn(value);
    if (table.bIndRows) {
      for (const entry of entries) addPivotOfColumn(table, entry);
      return 'done';
    }
    const added = entries.flatMap(([cube, key = '']) =>
      sameKey(cube, table.nCubeKey) && table._DimNoPresent(key) ? key : [],
    );
    const pivots = new Set([...keysIn(table.sPivots), ...added]);
    if (pivots.size === table.nPivots) return 'done';
    if (table.bDDSameTable) Object.assign(table, { bDDSameTable: false, aRows: {}, aRowsIDs: [] });
    if (pivots.delete(PERIODS)) pivots.add(PERIODS);
    setPivots(table, [...pivots]);
    return 'refill';
  },

  DelPiv(table) {
    setPivots(table, []);
    Object.assign(table, { sPivotDates: '', sPivOrderDescs: '', sPivOrderKeys: '' });
    if (table.bIndRows) return 'done'; // its columns have pivots of their own
    for (const column of columnsOf(table)) if (column.nType === NFT_Calculated) column.bCalcPiv = false;
    return 'refill';
  },
} satisfies Record<string, Command>;

/** Adds a dimension behind the others, or in the place of the periods. The table has yet to be filled. */
export function addDimension(table: cJovrelTable, nKey: number): void {
  const columns = columnsOf(table);
  const sName = analysisData()?.getDimensionName(nKey, table.nCubeKey) ?? `Dim ${nKey}`;
  const values = { nType: NFT_Dimension, nKey, sName };
  const replaced = columns.find(({ nType }) => nType === NFT_None || nType === NFT_Period);
  if (replaced) Object.assign(replaced, values);
  else {
    const { bShowRowSubtotal } = table;
    const added = newColumn(table, { ...values, bShowRowSubtotal, bShowSubtotal: bShowRowSubtotal });
    const place = columns.findIndex((column) => {
      return !column.bPreloadedDim && (column.nType === NFT_Row_Indicator || !column._IsDimensionDesc());
    });
    setColumns(table, columns.toSpliced(place < 0 ? columns.length : place, 0, added));
  }
  forgetDimensionMenus();
}

/** The page makes them anew, as they leave out what the table shows. */
export function forgetDimensionMenus(): void {
  const menus = { aDimDescMenu: null, aDimKeysMenu: null, aPivDimDescMenu: null, aPivDimKeysMenu: null };
  Object.assign(window, menus satisfies Partial<StagePage>);
}

/** What stands behind "_XWS_" is for the server. */
function entriesIn(value: string): string[][] {
  const [entries = ''] = value.split('_XWS_');
  return entries.split('_XWSep_').map((entry) => entry.split(','));
}

function addPivotOfColumn({ aColumns }: cJovrelTable, [cube, key, id = '']: readonly string[]): void {
  const column = aColumns[id];
  if (!column || !key) return;
  column.nPivotsCube = Number(cube);
  column.sPivots = [...keysIn(column.sPivots), key].join();
}

function setPivots(table: cJovrelTable, pivots: string[]): void {
  Object.assign(table, { aPivots: pivots, sPivots: pivots.join(), nPivots: pivots.length });
}
