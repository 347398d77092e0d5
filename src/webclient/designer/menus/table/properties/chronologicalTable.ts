import { page } from '../../../../../page';
import { choice, type MenuEntry, when } from '../../../../common/menus/entries';
import '../../../../common/texts/table';
import { withIcon } from '../../../../data/catalogue/dimensionMenus/groupedEntries';
import { isSettingAt, type TableSetting } from '../../../../data/stageState/tableSettings';
import { entry } from '../entries';
import { oneOfThree } from './oneOfThree';
import { stateOf } from './tableState';

/** In pixels, from low to high. */
const ROW_HEIGHTS = [15, 23, 31];

export function chronologicalTableProperties(tableId: string): MenuEntry[] {
  const { ML } = page;
  const is = (name: TableSetting, value = 1) => isSettingAt(tableId, name, value);
  const showsTotalAboveOnly = is('bShowRowTotalAbove', 0);
  const heights = ROW_HEIGHTS.map((height, place) =>
    choice(`RowSize${height}`, String(place + 1), is('rowHeight', height)),
  );
  const wordWrap = oneOfThree('WordWrap', { yes: 2, no: 1 }, (value) => is('wrapsWords', value));
  const formats = [
    entry('ShowAlarms', ML[114], 'showalarms.gif', is('bShowAlarms')),
    entry('Colors', ML[340], 'colors.gif'),
    entry(
      ...(['ShowSubtotalLine', ML[849], 'showsubtborder.gif'] as const),
      is('hasSubtotalLine'),
      showsTotalAboveOnly || is('hasNoSubtotalLine'),
    ),
    { title: withIcon(ML[389], 'wordwrap.gif'), entries: wordWrap },
    { title: withIcon(ML[773], 'rows.gif'), entries: [{ title: ML[289], entries: heights }] },
  ];
  const pivotTotal = oneOfThree('ShowTotalPivotRight', { yes: 2, no: 1 }, (value) => is('pivotTotalIsRight', value));
  const shownParts = [
    entry('ShowZeros', ML[349], 'show_zeros.gif', stateOf(tableId).is('bShowZeros')),
    entry('ShowRowTotalAbove', ML[115], 'show_total_above.gif', showsTotalAboveOnly),
    ...when(is('isPivoted'), { title: withIcon(ML[870], 'show_subtotal_col.gif'), entries: pivotTotal }),
  ];
  const orders = [entry('RowsOrder', ML[773], 'sort_column.gif'), entry('ColsOrder', ML[398], 'sort_column.gif')];
  const priorities = [
    entry('CalcRowsFirst', ML[856], 'calc_rows_first.gif', is('calculatesRowsFirst', 1)),
    entry('CalcColsFirst', ML[857], 'calc_cols_first.gif', is('calculatesRowsFirst', 0)),
  ];
  return [
    { title: withIcon(ML[78], 'format.gif'), entries: formats },
    { title: withIcon(ML[434], 'seeas.gif'), entries: shownParts },
    { title: withIcon(ML[407], 'sort.gif'), entries: orders },
    { title: withIcon(ML[855], 'priority.gif'), entries: priorities },
    entry('TEM,More', ML[862], 'templates.gif'),
  ];
}
