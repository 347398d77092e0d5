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
import { OnlyDimsPresents, PopDimsPresents } from '../../data/catalogue/dimensionMenus/offered';
import { getOrderDims } from '../../data/catalogue/dimensionMenus/ordering';
import { orderMenu } from '../../menus/columnMenus/valueColumnMenu';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import '../page/sharedValues';
import { dimensionsOfBar } from './adding';

export function dimensionColumnMenu(table: cJovrelTable, column: cJovrelTableColumn): MenuEntry[] {
  const { ML } = page;
  const entries: MenuEntry[] = [];
  if (column.bIsDimTime) entries.push(choice('SetColFormat', ML[78], column.sFormat !== ''), SEPARATOR);
  if (table.bMenuOrder) entries.push(orderMenu(table, column), SEPARATOR);
  const properties = [
    choice('Colors', ML[340], column.Colors !== null),
    choice('SubTotal', ML[353], column.bShowRowSubtotal),
    choice('SHOWKEYS', ML[807], column.bShowKeys),
  ];
  if (column.bURLFile) properties.push(choice('ShowColImages', ML[814], column.bShowColImages));
  entries.push(changeDimensionMenu(), { title: ML[101], entries: properties });
  entries.push(SEPARATOR, choice('HIDE', ML[277]), choice('DelCol', ML[193]));
  return withoutLooseSeparators(entries);
}

/** The dimensions that could stand in the column's place, under their groups. */
function changeDimensionMenu(): FinishedMenu {
  const [ordered] = getOrderDims([offeredDimensions()], page.nCube);
  const keys: (Key | MenuKeys)[] = OnlyDimsPresents(PopDimsPresents(ordered, String(page.sDims)));
  const [, labels] = getMenuDescToolBar(keys, page.nCube, EXCHANGE, 0) as [0, MenuLabels];
  return { labels, keys: typeof keys[0] === 'object' ? keys[0] : [] };
}

/** Those of the bar above the analysis. Without that, all of the cube. */
function offeredDimensions(): readonly Key[] {
  return dimensionsOfBar() ?? page.aDimKeys[page.nCube] ?? [];
}
