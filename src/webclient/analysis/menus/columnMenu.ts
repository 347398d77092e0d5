/** A click on the head of a column opens what can be done with it; on the head of the tick boxes, which rows to tick. */
import { page } from '../../../page';
import type { Cell } from '../../../surroundings/ui/cell';
import { addActions } from '../../common/actions/allowedCalls';
import { choice, type MenuEntry, openMenu, SEPARATOR } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import { setMenuTarget } from '../../menus/menuTarget';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { ColumnId } from '../../table/model/ids';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../page/singlePageValues';
import '../page/sharedValues';
import { showEasPropsLayout } from '../workspace/propertiesPanel/showing';
import { colAction } from './columnActions';
import { dimensionColumnMenu } from './dimensionColumnMenu';
import { valueColumnMenu } from './valueColumnMenu';

const TICK_BOXES = -1;
/** The panel's window for the properties of a table and its columns. */
const PROPERTIES = '155';

addActions({ colMenu });

export function colMenu(event: MouseEvent, type: number, id: ColumnId): void {
  const table = analysisTable();
  setMenuTarget({ type: Number(type), id, tableId: table?.EscId ?? '' });
  if (page.bNewEas && showsInPanel(type, id)) return;
  const column = table?.aColumns[id];
  if (Number(type) === TICK_BOXES) openMenu(event, tickMenu(), colAction);
  else if (table && column) openMenu(event, columnMenu(table, column, type), colAction);
}

/** The panel beside the table follows the click. While it is open, it takes the place of the menu. */
function showsInPanel(type: number, id: ColumnId): boolean {
  const isShown = page.isPropsOpened && sameKey(page.nFromOpened, id);
  if (!isShown) showEasPropsLayout(PROPERTIES, type, id);
  const panel = page.cellEasProps as Pick<Cell, 'isCollapsed'> | null;
  return panel !== null && !panel.isCollapsed();
}

export function columnMenu(table: cJovrelTable, column: cJovrelTableColumn, type = column.nType): MenuEntry[] {
  switch (Number(type)) {
    case codes.NFT_Calculated:
    case codes.NFT_Indicator:
    case codes.NFT_Indicator_Column:
      return valueColumnMenu(table, column);
    case codes.NFT_Dimension:
      return dimensionColumnMenu(table, column);
    case codes.NFT_None:
    case codes.NFT_Property:
    case codes.NFT_Compound:
    case codes.NFT_Period:
      return [coloursEntry(column), SEPARATOR, choice('HIDE', page.ML[277])];
    default:
      return [];
  }
}

function coloursEntry({ Colors }: cJovrelTableColumn): MenuEntry {
  return choice('Colors', page.ML[340], Colors !== null);
}

function tickMenu(): MenuEntry[] {
  const { ML } = page;
  return [
    choice('CheckAll', ML[488]),
    choice('UnCheckAll', ML[489]),
    choice('CheckFirst', `${ML[490]}...`),
    choice('CheckLast', `${ML[491]}...`),
  ];
}
