import { page } from '../../../../../page';
import { choice, type MenuEntry, type MenuRow, SEPARATOR } from '../../../../common/menus/entries';
import '../../../../common/texts/table';
import { getMultLanFrase, inOneLine } from '../../../../common/values/translatedNames';
import { withIcon } from '../../../../data/catalogue/dimensionMenus/groupedEntries';
import { columnSetting, tableSetting } from '../../../../data/stageState/tableSettings';
import type { ColumnId } from '../../../../table/model/ids';
import type { TableState } from './tableState';

/** A submenu that shows them again, one by one or all. */
export function hiddenColumns({ table, tableId }: TableState): MenuEntry[] {
  const { 313: title, 936: all } = page.ML;
  const told = tableSetting(tableId, 'columns') as readonly ColumnId[] | undefined;
  const ids = table ? table._getInfoWindow('arrColsIdsInd', -1) : (told ?? []);
  const columns = ids.flatMap((id): MenuRow[] => {
    const name = nameIfHidden({ table, tableId }, id);
    return name === undefined ? [] : [choice(`ShowHiddenCols_${id}`, name)];
  });
  if (columns.length === 0) return [];
  const entries = [choice('ShowHiddenCols', all), SEPARATOR, ...columns];
  return [{ title: withIcon(title, 'show_hidden_cols.gif'), entries }];
}

function nameIfHidden({ table, tableId }: Pick<TableState, 'table' | 'tableId'>, id: ColumnId): string | undefined {
  const column = table?.aColumns[id];
  if (table && column) {
    const showsAsPivots = table.nPivots > 0 && column.bVisible; // a column for each member stands in its place
    return showsAsPivots || column._Visible(false) ? undefined : inOneLine(column._getName(false, false, '', -1));
  }
  const name = columnSetting(tableId, id, 'name');
  return name && Number(columnSetting(tableId, id, 'isVisible') ?? 1) === 0
    ? inOneLine(getMultLanFrase(String(name)))
    : undefined;
}
