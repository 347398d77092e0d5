/** Of some columns a table shows one at a time. The menu of that one offers the others. */
import { page } from '../../../page';
import { choice, keysOf, labelsOf, type MenuEntry } from '../../common/menus/entries';
import { isInApp } from '../../common/pageContext';
import { sameKey } from '../../common/values/sameKey';
import { inOneLine } from '../../common/values/translatedNames';
import '../../common/texts/table';
import * as codes from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import { columnsOf } from '../../table/model/table/columns';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../page/sharedValues';

const VALUES: readonly number[] = [codes.NFT_Calculated, codes.NFT_Indicator, codes.NFT_Indicator_Column];

/** One submenu, or none. */
export function showColumnMenu(id: ColumnId): MenuEntry[] {
  const table = analysisTable();
  if (!table || isInApp() || !page.sShowHideCols || !sameKey(page.nShowHideCons, id)) return [];
  const group = new Set(page.sShowHideCols.split('_'));
  const others = columnsOf(table).filter(({ nId, nType }) => {
    return group.has(String(nId)) && !sameKey(nId, id) && VALUES.includes(nType);
  });
  const entries = others.map((column) => choice(`SHOWCOL_${column.nId}`, inOneLine(column._getName())));
  return entries.length > 0 ? [{ title: page.ML[797], entries }] : [];
}

/** Adds the submenu to a menu under construction, whose labels begin with a title, and tells the next free place. */
export function getShowColMenu(keys: unknown[], labels: unknown[], place: number, id: ColumnId): number {
  const [submenu] = showColumnMenu(id);
  if (!submenu) return place;
  [keys[place]] = keysOf([submenu]);
  [, labels[place + 1]] = labelsOf('', [submenu]);
  return place + 1;
}
