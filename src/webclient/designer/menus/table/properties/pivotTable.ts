import { page } from '../../../../../page';
import { type FinishedMenu, type MenuEntry, SEPARATOR, when } from '../../../../common/menus/entries';
import type { MenuLabels } from '../../../../common/menus/quickMenu';
import '../../../../common/texts/table';
import '../../../../data/catalogue/reports';
import { withIcon } from '../../../../data/catalogue/dimensionMenus/groupedEntries';
import { isSet, isSettingAt, type TableSetting, tableSetting } from '../../../../data/stageState/tableSettings';
import { setMenuArrays } from '../../../menuChoices/templates';
import { entry } from '../entries';
import { hiddenColumns } from './hiddenColumns';
import { oneOfThree } from './oneOfThree';
import type { PropertiesOption } from './propertiesMenu';
import { stateOf, type TableState } from './tableState';

export function pivotTableProperties(tableId: string, option: PropertiesOption): MenuEntry[] {
  const { ML } = page;
  const state = stateOf(tableId);
  const isOfChart = option === 'MenuTablePropsGrp';
  const formats = [
    entry('ShowAlarms', ML[114], 'showalarms.gif', state.is('bShowAlarms')),
    ...when(!isOfChart, entry('Colors', ML[340], 'colors.gif')),
  ];
  return [
    ...when(option !== 'WDMenuTableProps', ...wholeTable(state)),
    { title: withIcon(ML[78], 'format.gif'), entries: formats },
    { title: withIcon(ML[434], 'seeas.gif'), entries: shownParts(state) },
    { title: withIcon(ML[407], 'sort.gif'), entries: orders(state) },
    ...when(!isOfChart, ...ranges(state), templates()),
  ];
}

/** The designer's menu has these itself. */
function wholeTable({ table, tableId }: TableState): MenuEntry[] {
  const { ML } = page;
  const tells = (name: TableSetting) => isSet(tableSetting(tableId, name));
  const mayFilter = table || tableSetting(tableId, 'filters') !== undefined;
  return [
    ...when(tells('hasChart'), entry('ShowHideTable', ML[386], 'showtable.gif', tells('isShown'))),
    ...when(mayFilter, entry('FilterTable', ML[108], 'toolbar_filtro_chico.gif'), SEPARATOR),
  ];
}

function shownParts(state: TableState): MenuEntry[] {
  const { ML } = page;
  const { is, pivots } = state;
  const showsPivotTotals = (pivots > 0 && is('bShowColTotal')) || (pivots > 1 && is('bShowColSubtotal'));
  return [
    entry('ShowZeros', ML[349], 'show_zeros.gif', is('bShowZeros')),
    entry('ShowColNumber', ML[761], 'show_col_number.gif', is('bShowColNumber')),
    ...hiddenColumns(state),
    ...when(pivots > 0, entry('SumCols', ML[107], 'sumpivot_b.gif', is('bShowColTotal'))),
    entry('ShowRowSubtotal', ML[116], 'show_subtotal_row.gif', is('bShowRowSubtotal')),
    ...when(pivots > 1, entry('ShowColSubtotal', ML[117], 'show_subtotal_col.gif', is('bShowColSubtotal'))),
    entry('ShowRowTotalAbove', ML[115], 'show_total_above.gif', is('bShowRowTotalAbove'), is('bIndent')),
    entry('ShowTotalVis', ML[388], 'show_total_filtered.gif', is('bShowTotalVis')),
    entry('ShowIndGpos', ML[760], 'show_ind_gpos.gif', is('bShowIndGroups')),
    ...when(showsPivotTotals, entry('ShowSubPorc', ML[397], 'show_subtotal_perc.gif', is('bShowPercSup'))),
    entry('ShowCalcPivRight', ML[492], 'show_calccolpivot_right.gif', is('bCalcPivRight')),
    entry('ShowDetail', ML[511], 'show_detail.gif', is('bShowDetail')),
    entry('ShowHeaderComms', ML[572], 'show_header_comms.gif', is('bShowHeaderComms')),
    entry('ShowHorBubbleUp', ML[678], 'show_hor_bubbleup.gif', is('bShowHorBubbleUp')),
    entry('SumRows', ML[106], 'sum_b.gif', is('bShowTotal')),
    SEPARATOR,
    entry('ShowIndent', ML[357], 'indent.gif', is('bIndent')),
    ...when(state.mayDrillInPlace, entry('bDDSameTable', ML[406], 'drilldown_same_table.gif', is('bDDSameTable'))),
    {
      title: withIcon(ML[766], 'group_rows.gif'),
      entries: oneOfThree('GrpR', { yes: 2, no: 1 }, (value) => is('nGroupRows', value)),
    },
  ];
}

/** In the place of pivot dimensions: the columns are periods. */
const PERIODS = '-1';

function orders({ table, tableId, is }: TableState): MenuEntry[] {
  const { ML } = page;
  const tells = (name: TableSetting) => isSettingAt(tableId, name, 1);
  const isOrdered = table ? table.sAdvancedOrder !== '' : tells('hasAdvancedOrder');
  const hasFixedOrder = table ? table._mayRefreshSubtotalsInRows() : tells('hasFixedOrder');
  const hasPeriods = table ? table.sPivots === PERIODS : tells('pivotsArePeriods');
  const hasDimensions = table ? !['', PERIODS].includes(table.sPivots) : tells('pivotsAreDimensions');
  const byKey = `${ML[408]} - ${ML[282]}`;
  return [
    entry('ColsOrder', ML[398], 'sort_column.gif', false, is('bIndent') || is('bTDRowInd')),
    entry('AdvOrder', ML[395], 'sort_advanced.gif', isOrdered, hasFixedOrder),
    ...when(hasPeriods, entry('OrdColPiv', ML[376], 'sort_piv_pers.gif', false, is('bPivDateRange'))),
    ...when(
      hasDimensions,
      entry('OrdColDPiv', ML[408], 'sort_piv_dims.gif'),
      entry('OrdColDPivKey', byKey, 'sort_piv_dims_by_key.gif', is('bPivOrderKey')),
    ),
    {
      title: withIcon(ML[697], 'sort_subtotal.gif'),
      entries: oneOfThree('SrtS', { yes: 1, no: 2 }, (value) => is('nSortBySubtotals', value)),
    },
  ];
}

function ranges({ table, tableId, is, hasRanges, mayDrillInPlace }: TableState): MenuEntry[] {
  const mayHaveRanges = table ? !(mayDrillInPlace && is('bIndent')) : isSettingAt(tableId, 'mayHaveRanges', 1);
  return when(mayHaveRanges, entry('Ranges', page.ML[508], 'ranges.gif', hasRanges));
}

function templates(): FinishedMenu {
  setMenuArrays();
  const { aTplKeysMenu, aTplDescMenu } = page;
  return { keys: [...(aTplKeysMenu ?? [])], labels: [...((aTplDescMenu ?? ['']) as MenuLabels)] };
}
