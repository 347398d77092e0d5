/** What a table shows. The server's page tells it of the tables that it paints itself. */
import { keysIn } from '../table/model/keyList';
import { clickedTable } from './clickedTable';
import { isSet, tableSetting } from './columnMenus/tableSettings';

export function dimensionsShown(tableId: string): string[] {
  return keysIn(clickedTable(tableId)?._getInfoWindow('sDims') ?? String(tableSetting(tableId, 'dimensions') ?? ''));
}

export function hasPeriodColumn(tableId: string): boolean {
  return clickedTable(tableId)?._getInfoWindow('colperioddimtime') ?? isSet(tableSetting(tableId, 'hasPeriodColumn'));
}
