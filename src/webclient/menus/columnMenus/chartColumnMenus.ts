/** The menus of a table's columns in the bar over its chart. */
import { page } from '../../../page';
import { keysOf, labelsOf, openMenu } from '../../common/menus/entries';
import type { MenuKeys } from '../../common/menus/quickMenu';
import { isInPhoneApp } from '../../common/session';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import * as codes from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { columnsOf } from '../../table/model/table/columns';
import { tableWithId } from '../../table/model/tablesOfPage';
import { setMenuTarget } from '../menuTarget';
import { colAction } from './columnActions';
import { getColMenu, VALUES } from './columnMenu';
import { changeDimensionMenu } from './dimensionColumnMenu';

/** A choice in the menu of one of several columns. */
interface ColumnChoice {
  type: number;
  id: ColumnId;
  tableId: string;
  choice: Key;
}

/** With the kind of dimensions the menu exchanges them; with that of indicators it has what can be done with values. */
export function colMenuGraph(event: MouseEvent, kind: number, id: ColumnId, chartId: string): void {
  if (isInPhoneApp()) return;
  const tableId = tableWithId(chartId) ? chartId : chartId.replace('DTD', 'TD');
  setMenuTarget({ type: kind, id, tableId });
  if (id !== -1) return;
  const kinds = kind === codes.NFT_Dimension ? [kind] : VALUES;
  const columns = columnsOfTable(tableId).filter(({ type }) => kinds.includes(type));
  const menus = columns.flatMap(({ name, ...column }, place) => {
    const target = { ...column, tableId };
    if (kind === codes.NFT_Dimension) {
      const menu = changeDimensionMenu(tableId);
      if (!menu) return [];
      const [, ...labels] = menu.labels;
      return { labels: [`${page.ML[354]} ${place + 1}`, ...labels], keys: withColumn(menu.keys, target) };
    }
    const entries = getColMenu(target, false);
    if (entries.length === 0) return [];
    return {
      labels: labelsOf(name || `${page.ML[95]} ${place + 1}`, entries),
      keys: withColumn(keysOf(entries), target),
    };
  });
  openMenu(event, menus, colActionGraph);
}

/** In order, without those made for pivots. A table that the server has painted is described by its page. */
function columnsOfTable(tableId: string): { type: number; id: ColumnId; name: string }[] {
  const table = tableWithId(tableId);
  if (table) {
    const defined = columnsOf(table).filter(({ nOriginalId }) => nOriginalId === -1);
    return defined.map((column) => ({ type: column.nType, id: column.nId, name: column._getName(false) }));
  }
  const ids = (tableSetting(tableId, 'columns') ?? []) as readonly ColumnId[];
  return ids.map((id) => ({ type: Number(columnSetting(tableId, id, 'type')), id, name: '' }));
}

function colActionGraph({ choice, ...target }: ColumnChoice): void {
  setMenuTarget(target);
  colAction(choice);
}

/** Says in each choice whose it is, also in submenus. */
function withColumn(keys: MenuKeys, target: Omit<ColumnChoice, 'choice'>): MenuKeys {
  return keys.map((key) => (Array.isArray(key) ? withColumn(key, target) : { ...target, choice: key as Key }));
}
