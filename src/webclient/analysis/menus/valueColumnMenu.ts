/** The menu of a column that holds values: an indicator or a calculation. The phone app offers less. */

import { page } from '../../../page';
import { choice, type MenuEntry, SEPARATOR, withoutLooseSeparators } from '../../common/menus/entries';
import { isInApp } from '../../common/pageContext';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import { functionMenus } from '../../menus/columnMenus/seeAsMenu';
import {
  isRemovable,
  orderMenu,
  pivotEntries,
  progressMenu,
  totalMenu,
  visibilityMenu,
} from '../../menus/columnMenus/valueColumnMenu';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { showColumnMenu } from './showColumnMenu';

export function valueColumnMenu(table: cJovrelTable, column: cJovrelTableColumn): MenuEntry[] {
  const { ML } = page;
  const entries: MenuEntry[] = [];
  if (column.nType === codes.NFT_Calculated || !isInApp()) entries.push(choice('Edit', ML[81]));
  if (table.nPivots === 0 && table.bMenuOrder) {
    const { nIdOrder, bOrderDesc } = table;
    entries.push(orderMenu({ nIdOrder, bOrderDesc, bOrderByKey: false }, column)); // values have no keys
  }
  if (column.nType === codes.NFT_Indicator && !isInApp()) entries.push(choice('ColumnFilter', ML[654]));
  entries.push(SEPARATOR, ...showColumnMenu(column.nId), ...functionMenus(column), visibilityMenu(column));
  if (!isInApp()) entries.push(totalMenu(column));
  entries.push(SEPARATOR, { title: ML[101], entries: withoutLooseSeparators(properties(table, column)) });
  entries.push(SEPARATOR, choice('HIDE', ML[277]));
  if (isRemovable(table, column)) entries.push(choice('DelCol', ML[193]));
  return withoutLooseSeparators(entries);
}

function properties(table: cJovrelTable, column: cJovrelTableColumn): MenuEntry[] {
  const { ML } = page;
  const inChart = choice('GrafCol', ML[684], column.bPlotted);
  if (isInApp()) return [inChart, ...pivotEntries(table, column)];
  const isIndicator = column.nType === codes.NFT_Indicator;
  const isCalculated = column.nType === codes.NFT_Calculated;
  const entries: MenuEntry[] = [choice('Colors', ML[340], column.Colors !== null)];
  if (isIndicator || isCalculated) entries.push(choice('DynProp', ML[423]));
  if (!isCalculated) {
    entries.push(choice('ColFilter', ML[108]));
    if (!isSet(page.bPivoteDates)) entries.push(choice('ColPer', ML[83]));
  }
  if (isIndicator) entries.push(choice('BubbleUp', 'Bubble Up', column.sBubbleUp !== ''));
  entries.push(inChart, ...pivotEntries(table, column));
  if (column.nMask === codes.NFM_Advance) entries.push(SEPARATOR, progressMenu(column));
  return entries;
}
