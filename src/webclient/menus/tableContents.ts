/** What a table shows. The server's page tells it of the tables that it paints itself. */
import { page } from '../../page';
import { isAnalysis } from '../common/pageKind';
import type { Key } from '../data/catalogue/cubes';
import '../data/stageState/tables';
import { isSet, tableSetting } from '../data/stageState/tableSettings';
import { NFT_Indicator } from '../table/model/codes';
import { keysIn } from '../table/model/keyList';
import { tableWithId } from '../table/model/tablesOfPage';
import './columnDialogs/bubbleUp';
import { clickedTable } from './clickedTable';
import type { MenuTarget } from './menuTarget';

export function dimensionsShown(tableId: string): string[] {
  const told = isAnalysis() ? page.sDims : tableSetting(tableId, 'dimensions');
  return keysIn(clickedTable(tableId)?._getInfoWindow('sDims') ?? String(told ?? ''));
}

export function hasPeriodColumn(tableId: string): boolean {
  return clickedTable(tableId)?._getInfoWindow('colperioddimtime') ?? isSet(tableSetting(tableId, 'hasPeriodColumn'));
}

export function cubeOf(tableId: string): Key {
  return (tableSetting(tableId, 'cube') ?? tableWithId(tableId)?.nCubeKey ?? -1) as Key;
}

/** The indicator of a column; none where it shows something else. */
export function indicatorOf({ id, tableId }: MenuTarget): Key | undefined {
  const { nType, nKey } = tableWithId(tableId)?.aColumns[id] ?? {};
  return page.aColIndK[tableId]?.[id] ?? (nType === NFT_Indicator ? nKey : undefined);
}
