/** Of some columns a table shows one at a time. Its menu offers the others. */
import { page } from '../../../../page';
import { FT_ANF } from '../../../common/components/componentTypes';
import { getID_Component } from '../../../common/components/designedIds';
import { choice, type MenuRow } from '../../../common/menus/entries';
import { sameKey } from '../../../common/values/sameKey';
import { getMultLanFrase, inOneLine } from '../../../common/values/translatedNames';
import '../../../common/texts/table';
import '../../../data/stageState/tables';
import { columnSetting, keepTableSetting, tableSetting } from '../../../data/stageState/tableSettings';
import { LOADED } from '../../../table/model/arrival';
import * as codes from '../../../table/model/codes';
import type { ColumnId } from '../../../table/model/ids';
import type { cJovrelTable } from '../../../table/model/table';
import { tableWithId } from '../../../table/model/tablesOfPage';
import { append } from './entries';

const VALUES: readonly number[] = [
  codes.NFT_Calculated,
  codes.NFT_Indicator,
  codes.NFT_Indicator_Column,
  codes.NFT_Compound,
];

export function getShowColMenu(
  keys: unknown[],
  labels: unknown[],
  count: number,
  type: number,
  component: string,
): number {
  return Number(type) === FT_ANF ? append(keys, labels, count, otherColumns(getID_Component(component))) : count;
}

function otherColumns(tableId: string): MenuRow[] {
  const table = tableWithId(tableId);
  const loaded = table?.nDataFromGJD === LOADED ? table : undefined;
  if (loaded) keepShownColumns(tableId, loaded);
  const ids = tableSetting(tableId, 'columns') as readonly ColumnId[] | undefined;
  if (!ids) return [];
  const group = new Set(String(tableSetting(tableId, 'exchangedColumns') ?? '').split('_'));
  const shown = tableSetting(tableId, 'shownColumn');
  const columns = ids
    .map((id, place) => ({ id, place, column: loaded?.aColumns[id] }))
    .filter(({ id, column }) => {
      const kind = column?.nType ?? columnSetting(tableId, id, 'type');
      return group.has(String(id)) && VALUES.includes(Number(kind));
    });
  const current = columns.find(({ id }) => sameKey(id, shown)) ?? columns[0];
  return columns
    .filter((each) => each !== current)
    .map(({ id, place, column }) => {
      const name =
        (column && getMultLanFrase(column.sName)) || page.aColsEdit[tableId]?.[id]?.[1] || `${page.ML[276]} ${place}`;
      return choice(`SHOWCOL_${id}`, inOneLine(String(name)));
    });
}

/** People may have changed them since the page came. */
function keepShownColumns(tableId: string, table: cJovrelTable): void {
  keepTableSetting(tableId, 'exchangedColumns', table.sShowHideCols);
  keepTableSetting(tableId, 'shownColumn', table.nShowHideCons);
  keepTableSetting(tableId, 'columns', table._getInfoWindow('arrColsIdsInd'));
}
