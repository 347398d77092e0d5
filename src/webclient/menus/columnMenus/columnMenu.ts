/** A click on the head of a column opens what can be done with it. In the designer it opens the column's properties. */
import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { keysOf, labelsOf, type MenuEntry, openMenu } from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import { isInPhoneApp } from '../../common/pageContext';
import { hasDesignerScripts } from '../../common/pageKind';
import { isSet } from '../../common/values/flags';
import * as codes from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { Is_TD } from '../../table/model/ids';
import { tableWithId } from '../../table/model/tablesOfPage';
import { type MenuTarget, setMenuTarget } from '../menuTarget';
import { colMenuTC } from './chronologicalColumnMenu';
import { colAction } from './columnActions';
import { showColumnProperties } from './designerProperties';
import { dimensionColumnMenu } from './dimensionColumnMenu';
import { valueColumnMenu } from './valueColumnMenu';

/** The kinds of columns with values. */
export const VALUES: readonly number[] = [codes.NFT_Indicator, codes.NFT_Indicator_Column, codes.NFT_Calculated];

addActions({ colMenu });

/** The server's tables name it too. `clone` is that of the clicked period, in a chronological table. */
export function colMenu(
  event: MouseEvent,
  typeCode: number | string,
  id: ColumnId,
  tableId: string,
  clone?: string,
): void {
  const type = Number(typeCode);
  if (isInPhoneApp()) return;
  if (!Is_TD(tableId)) {
    colMenuTC(event, type, id, tableId, clone);
    return;
  }
  const target = { type, id, tableId };
  setMenuTarget(target);
  if (hasDesignerScripts()) {
    if (VALUES.includes(type) || type === codes.NFT_Dimension) showColumnProperties(target);
    return;
  }
  const entries = columnEntries(target);
  openMenu(event, entries, colAction);
}

/** The menu as lists, for who puts it into another one. */
export function getColMenu(
  _event: unknown,
  type: number | string,
  id: ColumnId,
  tableId: string,
  isOfTable: unknown = true,
): [keys: MenuKeys, labels: MenuLabels] {
  const entries = columnEntries({ type: Number(type), id, tableId }, isSet(isOfTable));
  const [, ...labels] = labelsOf('', entries);
  return entries.length > 0 ? [keysOf(entries), [0, ...labels]] : [[], []];
}

/** Empty for columns without a menu. The menu of a chart leaves the table's columns as they are. */
export function columnEntries({ type, id, tableId }: MenuTarget, isOfTable = true): MenuEntry[] {
  const table = tableWithId(tableId);
  const column = table?.aColumns[id];
  if (!table || !column) return [];
  page.bNFTPeriod = table._getInfoWindow('colperioddimtime');
  page.bPivoteDates = table.sPivotDates !== '';
  Object.assign(page, { nInds: table._getInfoWindow('nInds') });
  if (type === codes.NFT_Dimension) return dimensionColumnMenu(table, column);
  return VALUES.includes(type) ? valueColumnMenu(table, column, isOfTable) : [];
}
