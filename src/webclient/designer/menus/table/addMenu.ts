/** What can be added to a table: dimensions, indicators, periods and calculations. */
import { page } from '../../../../page';
import { FT_ANF } from '../../../common/components/componentTypes';
import { getID_Component } from '../../../common/components/designedIds';
import type { FinishedMenu, MenuEntry } from '../../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../../common/menus/quickMenu';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import { ADD, getMenuDescToolBar, pivotMenu } from '../../../data/catalogue/dimensionMenus/dimensionMenu';
import { withIcon } from '../../../data/catalogue/dimensionMenus/groupedEntries';
import { PopDimsPresents } from '../../../data/catalogue/dimensionMenus/offered';
import { getOrderDims } from '../../../data/catalogue/dimensionMenus/ordering';
import '../../../data/stageState/tables';
import { ALL_PERIODS } from '../../../data/clickedValue';
import { isSet, isSettingAt, tableSetting } from '../../../data/stageState/tableSettings';
import { dimensionsShown } from '../../../menus/tableContents';
import { append, entry } from './entries';
import { stateOf } from './properties/tableState';

export function getAddMenu(keys: unknown[], labels: unknown[], count: number, type: number, component: string): number {
  const tableId = getID_Component(component);
  const entries = Number(type) === FT_ANF ? forPivotTable(tableId) : forChronologicalTable(tableId);
  return append(keys, labels, count, [{ title: withIcon(page.ML[157], 'agregar.gif'), entries }]);
}

function forPivotTable(tableId: string): MenuEntry[] {
  const { ML } = page;
  page.bHaveColWithPeriodTable = isSettingAt(tableId, 'showsPeriods', 1);
  return [
    ...dimensionMenu(tableId, asRows),
    ...dimensionMenu(tableId, asColumns),
    entry('ADDINDSTD', ML[122], 'rep_indicador.gif'),
    entry('ADDCALC', ML[96], 'addcalculatedcol.gif'),
  ];
}

function forChronologicalTable(tableId: string): MenuEntry[] {
  const { ML } = page;
  return [
    entry('ADDCALC', ML[96], 'addcalculatedcol.gif', false, isSettingAt(tableId, 'isPivoted', 1)),
    entry('ADDCALCROW', ML[774], 'rowcalculated.gif'),
    entry('ADDINDS', ML[669], 'rep_indicador.gif'),
    entry('ADDDATES', ML[229], 'period.gif'),
  ];
}

/** It shows several periods, or all of them together: they can't make its columns. */
function hasNoSinglePeriod(tableId: string): boolean {
  const period = tableSetting(tableId, 'periodKey') ?? ALL_PERIODS;
  const showsPeriods = isSet(tableSetting(tableId, 'hasPeriodColumn')) || dimensionsShown(tableId).includes('-1');
  return showsPeriods || String(period) === ALL_PERIODS;
}

/** What the chosen dimension becomes. The server's page may bring the menu, and the last one is kept by these names. */
const asRows = {
  text: 354,
  icon: 'ndimension.gif',
  given: ['dimensionLabels', 'dimensionKeys'],
  kept: ['aDimDescMenu', 'aDimKeysMenu'],
} as const;
const asColumns = {
  text: 408,
  icon: 'comp_dimpiv.gif',
  given: ['pivotLabels', 'pivotKeys'],
  kept: ['aPivDimDescMenu', 'aPivDimKeysMenu'],
} as const;
type DimensionMenu = typeof asRows | typeof asColumns;

for (const name of [...asRows.kept, ...asColumns.kept]) Reflect.set(window, name, Reflect.get(window, name) ?? {});

/** As a larger menu takes it over: it is the first of the keys, and follows the title among the labels. */
type Labels = readonly [noTitle: 0, labels: MenuLabels];
type Keys = readonly [keys: MenuKeys];

function dimensionMenu(tableId: string, menu: DimensionMenu): FinishedMenu[] {
  const [givenLabels, givenKeys] = menu.given.map((name) => tableSetting(tableId, name));
  const possible = page.aDimsKeysOrig[tableId];
  const isLeftToClient = !givenLabels && !givenKeys && possible;
  const [labels, keys] = isLeftToClient
    ? dimensionLists(tableId, possible, menu)
    : [givenLabels as Labels | undefined, givenKeys as Keys | undefined];
  keep(menu.kept[0], tableId, labels);
  keep(menu.kept[1], tableId, keys);
  return labels && keys ? [{ labels: labels[1], keys: keys[0] }] : [];
}

function dimensionLists(tableId: string, possible: readonly Key[], menu: DimensionMenu): [Labels, Keys] {
  const cube = (tableSetting(tableId, 'cube') ?? -1) as Key;
  const [ordered] = getOrderDims([possible], cube);
  const dimensions = PopDimsPresents(ordered, dimensionsShown(tableId).join());
  const title = withIcon(page.ML[menu.text], menu.icon);
  if (menu === asColumns) {
    const terms = { withoutDates: hasNoSinglePeriod(tableId) };
    const pivots = pivotMenu(dimensions, cube, stateOf(tableId).pivots, title, terms);
    return [[0, pivots.labels], [pivots.keys]];
  }
  const keys: (Key | MenuKeys)[] = dimensions;
  const [, [, ...labels]] = getMenuDescToolBar(keys, cube, ADD, 0);
  return [[0, [title, ...labels]], [typeof keys[0] === 'object' ? keys[0] : []]];
}

/** By table. On the page of an analysis these names hold the lists of its only one. */
function keep(name: DimensionMenu['kept'][number], tableId: string, list: unknown): void {
  const kept: unknown = Reflect.get(window, name);
  Reflect.set(window, name, { ...(kept as object | null), [tableId]: list });
}
