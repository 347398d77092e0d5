/** The column menu of a chronological table, whose rows are indicators and whose columns are periods. */
import { page } from '../../../page';
import { choice, type MenuEntry, openMenu, SEPARATOR, withoutLooseSeparators } from '../../common/menus/entries';
import type { MenuLabels } from '../../common/menus/quickMenu';
import { isInPhoneApp } from '../../common/pageContext';
import { hasDesignerScripts } from '../../common/pageKind';
import { sameKey } from '../../common/values/sameKey';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { pivotMenu as dimensionsAsPivots } from '../../data/catalogue/dimensionMenus/dimensionMenu';
import { PopDimsPresents } from '../../data/catalogue/dimensionMenus/offered';
import { getOrderDims } from '../../data/catalogue/dimensionMenus/ordering';
import { type ColumnSetting, columnSetting, isSet, tableSetting } from '../../data/stageState/tableSettings';
import { isColumnNeeded } from '../../table/calculation/formulas/neededParts';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { ColumnId } from '../../table/model/ids';
import { keysIn } from '../../table/model/keyList';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { paintedColumnId } from '../../table/painting/paintedIds';
import { type MenuTarget, setMenuTarget } from '../menuTarget';
import { colAction } from './columnActions';
import { showColumnProperties } from './designerProperties';
import { columnFilters } from './editing';

/**
 * Columns of other kinds still become the menu's target, but no menu opens for them.
 */
const WITH_MENU: readonly number[] = [codes.NFT_Indicator, codes.NFT_Calculated, codes.NFT_Row_Indicator];

/** Marks the subtotal in the menu of pivots: the text behind it stands for the row. */
const SUBTOTAL_MARK = '_XWSReplaceML_';

/**
 * Notes the target, then opens either the designer's properties or a menu built by menuOf. The
 * clone is given when the click was on the column of one period, and matters for telling which
 * order is in force.
 */
export function colMenuTC(
  event: MouseEvent,
  typeCode: number | string,
  id: ColumnId,
  tableId: string,
  clone?: string,
): void {
  const type = Number(typeCode);
  if (isInPhoneApp()) return;
  const target = { type, id, tableId, clone };
  // Has to happen before the menu opens, as colAction is handed only the chosen key and not the
  // column it is for.
  setMenuTarget(target);
  if (!WITH_MENU.includes(type)) return;
  if (hasDesignerScripts()) {
    showColumnProperties(target);
    return;
  }
  const entries = menuOf(target);
  openMenu(event, entries, colAction);
}

function menuOf(target: MenuTarget): MenuEntry[] {
  const { ML } = page;
  const { type, id, tableId } = target;
  const table = tableWithId(tableId);
  const isIndicator = type === codes.NFT_Indicator;
  // The model of the table decides where there is one; the settings speak only for a table without
  // a model.
  const isPivoted = table?.bPivoteTable ?? isSet(tableSetting(tableId, 'isPivoted'));
  // True only for an indicator with a positive pivot key in a pivoted table. A missing key becomes
  // NaN, which is not above 0. The result is handed to the choices for title, period, hiding and
  // deleting.
  const isPivot = isPivoted && isIndicator && Number(property(target, 'pivotKey', 'nPivotKey')) > 0;

  const entries = [choice('ColTitle', ML[769], false, isPivot), ...orderMenus(target, table)];
  if (type === codes.NFT_Calculated) entries.push(choice('CalcCol', ML[79]));
  // A pivoted table gets no pivot menu, which also makes hasPivots false below and leaves the
  // pivot settings out of the properties.
  const pivots = isPivoted ? undefined : pivotMenu(target);
  if (isIndicator) {
    entries.push(...filterMenu(target), SEPARATOR);
    // The seventh field of the period text, split at "|": "a|b|c|d|e|f|1" marks the entry. A
    // shorter text leaves it undefined and the entry unmarked.
    const [, , , , , , usesFilterDates] = periodOf(target).split('|');
    entries.push(choice('UseFilterDates', ML[771], usesFilterDates === '1', isPivoted), alarmMenu(target));
    if (pivots) entries.push(pivots);
  }
  // Takes both a menu that can be offered and at least one pivot already chosen for the column.
  const hasPivots = pivots !== undefined && pivotsOf(tableId, id).length > 0;
  // Separators are added without looking at what follows, so the submenu is tidied here and the
  // whole menu once more at the end.
  const properties = withoutLooseSeparators(propertiesOf(target, isPivot, hasPivots));
  entries.push(SEPARATOR, { title: ML[101], entries: properties }, SEPARATOR, choice('HIDE', ML[277], false, isPivot));
  // Whether other parts need the column can only be asked of a model. Without one, every kind but
  // the row names gets the entry for deletion.
  const isRemovable = type !== codes.NFT_Row_Indicator && !(table && isColumnNeeded(table, id));
  if (isRemovable) entries.push(choice('DelCol', ML[97], false, isPivot));
  return withoutLooseSeparators(entries);
}

/** The names of the rows can be put in order by their keys, too. */
function orderMenus({ type, id, tableId, clone }: MenuTarget, table: cJovrelTable | undefined): MenuEntry[] {
  const { ML } = page;
  // Holds the ordered column, whether it descends and whether it goes by key, in these places.
  const sent = (tableSetting(tableId, 'order') ?? []) as readonly unknown[];
  const [orderedId, isDescending, isByKey] = table
    ? [orderedColumn(table, clone), table.bOrderDesc, table.bOrderByKey]
    : [sent[0] as ColumnId, isSet(sent[1]), isSet(sent[2])];
  const namesRows = type === codes.NFT_Row_Indicator;
  const orders = (title: string, [up, down]: readonly [string, string], byKey: boolean): MenuEntry => {
    // Row names have two submenus for one column, so the one that fits isByKey gets the mark. With
    // the names descending and not by key, Order1 is marked and Order3 is not; other columns
    // ignore isByKey.
    const isOrdered = sameKey(orderedId, clone ?? id) && (!namesRows || Boolean(isByKey) === byKey);
    const entries = [
      choice(up, ML[280], isOrdered && !isDescending),
      choice(down, ML[281], isOrdered && Boolean(isDescending)),
    ];
    return { title, entries };
  };
  const byName = orders(ML[279], ['Order0', 'Order1'], false);
  return namesRows ? [byName, orders(ML[282], ['Order2', 'Order3'], true)] : [byName];
}

/** Rows are in the order of one period. A menu that isn't for one is for the column that theirs are made from. */
function orderedColumn({ aColumns, nIdOrder }: cJovrelTable, clone: string | undefined): ColumnId {
  // A menu for one period compares painted ids, so the ordering column has to be turned into one
  // as well.
  if (clone !== undefined) return paintedColumnId(nIdOrder);
  // An original id of -1 means that the column was not made from another. If the table is ordered
  // by column 12, made from column 3, the result is 3 and the menu of column 3 shows the mark; a
  // column that isn't found leaves nIdOrder as it is.
  const { nOriginalId = -1 } = aColumns[nIdOrder] ?? {};
  return nOriginalId === -1 ? nIdOrder : nOriginalId;
}

function filterMenu({ id, tableId }: MenuTarget): MenuEntry[] {
  const filters = columnFilters(tableId, id);
  if (filters.length === 0) return [];
  return [{ title: page.ML[654], entries: filters.map(([key, label]) => choice(`ColTCFilter${key}`, label)) }];
}

function alarmMenu(target: MenuTarget): MenuEntry {
  const { ML } = page;
  const column = columnOf(target);
  // The setting can hold mask and alarm in one text, parted by a comma. The model's nMask has no
  // second part, so the alarm then comes from nAlarm. With any mask but that of alarms the result
  // is 0, which marks ColAlarm0.
  const [mask, sentAlarm] = String(property(target, 'seenAs', 'nMask') ?? '').split(',');
  const alarm = Number(mask) === codes.NFM_Alarm ? (sentAlarm ?? column?.nAlarm ?? 0) : 0;
  // Keys and descriptions are matched by place. Without a parent page both lists are empty and
  // only the choice of no alarm remains.
  const { aAlarmKeys = [], aAlarmDescs = [] } = parentPage() ?? {};
  const alarms = aAlarmKeys.map((key, place) =>
    choice(`ColAlarm${key}`, aAlarmDescs[place] ?? '', sameKey(key, alarm)),
  );
  return { title: ML[424], entries: [choice('ColAlarm0', ML[245], Number(alarm) === 0), ...alarms] };
}

/** Splits the column by the members of a dimension. */
function pivotMenu({ id, tableId }: MenuTarget): MenuEntry | undefined {
  const { ML } = page;
  const possible = page.arrTCPivsDims[tableId];
  const cube = page.arrTCPivotCub[tableId];
  // An empty text for the column passes, as it means that no pivot is chosen yet; only a column
  // without an entry gets no menu.
  if (!possible || cube === undefined || page.arrTCPivotCol[tableId]?.[id] === undefined) return undefined;
  const present = pivotsOf(tableId, id);
  const [ordered] = getOrderDims([possible], cube);
  // Dimensions that already split the column are taken out after ordering, so the rest keep their
  // order.
  const others = PopDimsPresents(ordered, present.join());
  const terms = { isChronological: true, withoutDates: true }; // its columns are periods already
  const { labels, keys } = dimensionsAsPivots(others, cube, present.length, ML[408], terms);
  const hasSubtotal = isSet(columnSetting(tableId, id, 'hasPivotSubtotal'));
  // This choice is made only for its label, which carries the mark of a subtotal that is switched
  // on. It replaces the placeholder label in the same place, so labels and keys still match.
  const subtotal = choice('', ML[353], hasSubtotal).label;
  const named = labels.map((label) => (String(label).startsWith(SUBTOTAL_MARK) ? subtotal : label));
  return { labels: named as MenuLabels, keys };
}

function pivotsOf(tableId: string, id: ColumnId): string[] {
  return keysIn(page.arrTCPivotCol[tableId]?.[id] ?? '');
}

function propertiesOf(target: MenuTarget, isPivot: boolean, hasPivots: boolean): MenuEntry[] {
  const { ML } = page;
  const { type, id, tableId } = target;
  const entries: MenuEntry[] = [];
  if (type === codes.NFT_Indicator) {
    entries.push(choice('Colors', ML[340], isSet(property(target, 'hasColours', 'Colors'))));
    entries.push(choice('ColPeriod', ML[83], false, isPivot));
    const [, , , showsPeriod] = page.aColsEdit[tableId]?.[id] ?? [];
    // Without pivots the entry is marked whatever the saved value, the fourth in the column's
    // aColsEdit entry.
    entries.push(choice('ShowPeriodTitle', ML[82], isSet(showsPeriod) || !hasPivots, !hasPivots), SEPARATOR);
  }
  if (type === codes.NFT_Row_Indicator) entries.push(choice('SHOWKEYS', ML[278]), SEPARATOR);
  entries.push(choice('SetColMinWidth', ML[850], isSet(property(target, 'minWidth', 'ColMinWidth'))));
  // What follows concerns only the columns that pivots make.
  if (!hasPivots) return entries;
  const hidesMembers = isSet(property(target, 'hiddenPivots', 'sHiddenPivCols'));
  const subtotalIsRight = isSet(property(target, 'pivotSubtotalRight', 'bShowSubtotalPivotRight'));
  entries.push(choice('SetHiddenPivsElems', ML[858], hidesMembers));
  return [...entries, choice('ShowSubtotalPivotRight', ML[925], subtotalIsRight)];
}

function columnOf({ id, tableId }: MenuTarget): cJovrelTableColumn | undefined {
  return tableWithId(tableId)?.aColumns[id];
}

function periodOf(target: MenuTarget): string {
  return String(columnSetting(target.tableId, target.id, 'period') ?? columnOf(target)?._arrPeriods() ?? '');
}

/** As the server's page tells it, or else the table. */
function property(target: MenuTarget, place: ColumnSetting, field: keyof cJovrelTableColumn): unknown {
  // Only null or undefined from the page leads on to the table's field. A 0 or an empty text
  // counts as told and wins over the model.
  return columnSetting(target.tableId, target.id, place) ?? columnOf(target)?.[field];
}
