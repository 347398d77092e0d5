/** The menu of a column that shows the members of a dimension. */
import { page } from '../../../page';
import {
  choice,
  type FinishedMenu,
  type MenuEntry,
  SEPARATOR,
  withoutLooseSeparators,
} from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { EXCHANGE, getMenuDescToolBar } from '../../data/catalogue/dimensionMenus/dimensionMenu';
import { PopDimsPresents } from '../../data/catalogue/dimensionMenus/offered';
import { getOrderDims } from '../../data/catalogue/dimensionMenus/ordering';
import '../../data/stageState/tables';
import { columnSetting, isSet, tableSetting } from '../../data/stageState/tableSettings';
import { LOADED } from '../../table/model/arrival';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { dimensionsShown } from '../tableContents';
import { editionMode, orderMenu } from './valueColumnMenu';

export function dimensionColumnMenu(table: cJovrelTable, column: cJovrelTableColumn): MenuEntry[] {
  const { ML } = page;
  const { EscId } = table;
  const entries: MenuEntry[] = [];
  const isTime = column.bIsDimTime || isSet(columnSetting(EscId, column.nId, 'isTime'));
  if (isTime) {
    const format = column.bIsDimTime ? column.sFormat : columnSetting(EscId, column.nId, 'format');
    entries.push(choice('SetColFormat', ML[78], Boolean(format)), SEPARATOR);
  }
  if (table.bMenuOrder) entries.push(orderMenu(table, column), SEPARATOR);
  const dimensions = changeDimensionMenu(EscId);
  if (dimensions) entries.push(dimensions);
  entries.push({ title: ML[101], entries: properties(table, column) });
  entries.push(SEPARATOR, choice('HIDE', ML[277]), choice('DelCol', ML[97]), ...editionMode(table));
  return withoutLooseSeparators(entries);
}

/** The dimensions that could stand in the place of one of the table's, under their groups. It may have all of them. */
export function changeDimensionMenu(tableId: string): FinishedMenu | undefined {
  const possible = page.aDimsKeysOrig[tableId];
  if (!possible) return undefined;
  const table = tableWithId(tableId);
  const cube = table?.nCubeKey ?? (tableSetting(tableId, 'cube') as Key);
  const [ordered] = getOrderDims([possible], cube);
  const keys: (Key | MenuKeys)[] = PopDimsPresents(ordered, dimensionsShown(tableId).join());
  const [, labels] = getMenuDescToolBar(keys, cube, EXCHANGE, 0) as [0, MenuLabels];
  return { labels, keys: typeof keys[0] === 'object' ? keys[0] : [] };
}

function properties(table: cJovrelTable, column: cJovrelTableColumn): MenuEntry[] {
  const { ML } = page;
  const hasRowSubtotals = table.bShowRowSubtotal && table._getInfoWindow('nDims') > 1;
  const hasSubtotal = hasRowSubtotals ? column.bShowRowSubtotal : column.bShowSubtotal;
  const holdsImages =
    table.nDataFromGJD === LOADED ? column.bURLFile : isSet(columnSetting(table.EscId, column.nId, 'holdsImages'));
  const entries = [
    choice('Colors', ML[340], column.Colors !== null),
    choice('SubTotal', ML[353], hasSubtotal),
    choice('SHOWKEYS', ML[807], column.bShowKeys),
  ];
  if (holdsImages) entries.push(choice('ShowColImages', ML[814], column.bShowColImages));
  return entries;
}
