/** The menus of a table's columns in the bar over its chart. */
import { page } from '../../../page';
import { keysOf, labelsOf, openMenu } from '../../common/menus/entries';
import type { MenuKeys } from '../../common/menus/quickMenu';
import { isInPhoneApp } from '../../common/pageContext';
import '../../common/texts/table';
import { inOneLine } from '../../common/values/translatedNames';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import * as codes from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { columnsOf } from '../../table/model/table/columns';
import { tableWithId } from '../../table/model/tablesOfPage';
import { menuTarget, setMenuTarget } from '../menuTarget';
import { colAction } from './columnActions';
import { columnEntries, VALUES } from './columnMenu';
import { changeDimensionMenu } from './dimensionColumnMenu';

/** In front of a choice stand what it does and the column that it is for: "MENUINDS3_XWSepMenu_Order1". */
const EXCHANGE = 'CHNGD';
const CHANGE = 'MENUINDS';
const SEPARATOR = '_XWSepMenu_';

/** With the kind of dimensions the menu exchanges them; with that of indicators it has what can be done with values. */
export function colMenuGraph(event: MouseEvent, kindCode: number | string, id: ColumnId, chartId: string): void {
  const kind = Number(kindCode);
  if (isInPhoneApp()) return;
  const tableId = tableWithId(chartId) ? chartId : chartId.replace('DTD', 'TD');
  setMenuTarget({ type: kind, id, tableId });
  if (Number(id) !== -1 || !tableSetting(tableId, 'columns')) return;
  const kinds = kind === codes.NFT_Dimension ? [kind] : VALUES;
  const columns = columnsOfTable(tableId).filter(({ type }) => kinds.includes(type));
  const menus = columns.flatMap(({ name, ...column }, place) => {
    const target = { ...column, tableId };
    if (kind === codes.NFT_Dimension) {
      const menu = changeDimensionMenu(tableId);
      if (!menu) return [];
      const [, ...labels] = menu.labels;
      return { labels: [`${page.ML[354]} ${place + 1}`, ...labels], keys: withColumn(menu.keys, EXCHANGE + target.id) };
    }
    const entries = columnEntries(target, false);
    if (entries.length === 0) return [];
    return {
      labels: labelsOf(name || `${page.ML[95]} ${place + 1}`, entries),
      keys: withColumn(keysOf(entries), CHANGE + target.id),
    };
  });
  openMenu(event, menus, colActionGraph);
}

/** In order, without those made for pivots. A table that the server has painted is described by its page. */
function columnsOfTable(tableId: string): { type: number; id: ColumnId; name: string }[] {
  const table = tableWithId(tableId);
  if (table) {
    const defined = columnsOf(table).filter(({ nOriginalId }) => nOriginalId === -1);
    return defined.map((column) => ({ type: column.nType, id: column.nId, name: inOneLine(column._getName(false)) }));
  }
  const ids = (tableSetting(tableId, 'columns') ?? []) as readonly ColumnId[];
  return ids.map((id) => ({ type: Number(columnSetting(tableId, id, 'type')), id, name: '' }));
}

export function colActionGraph(key: string): void {
  const [place = '', choice = ''] = key.split(SEPARATOR);
  const exchanges = place.startsWith(EXCHANGE);
  if (!exchanges && !place.startsWith(CHANGE)) return;
  const { tableId, type } = menuTarget();
  const id = place.slice((exchanges ? EXCHANGE : CHANGE).length);
  const column = columnsOfTable(tableId).find((each) => String(each.id) === id);
  setMenuTarget({ type: exchanges ? type : (column?.type ?? codes.NFT_None), id: column?.id ?? id, tableId });
  colAction(exchanges ? Number(choice) : choice);
}

/** Also in submenus. */
function withColumn(keys: MenuKeys, place: string): MenuKeys {
  return keys.map((key) => (Array.isArray(key) ? withColumn(key, place) : `${place}${SEPARATOR}${key}`));
}
