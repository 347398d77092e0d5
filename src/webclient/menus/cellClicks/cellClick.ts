/** A click on a value of a table, or on a point of its chart, drills into the value. */
import { page } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import { type ClickedValue, clickedValueText } from '../../data/clickedValue';
import { isSet } from '../../data/stageState/tableSettings';
import { tableInSight } from '../../stage/tables/rowsInSight';
import '../../table/body/clicks';
import { PERIODS } from '../../table/filling/question';
import type { cBIFLXRow } from '../../table/grid/row';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { ColumnId } from '../../table/model/ids';
import type { cJovrelTable } from '../../table/model/table';
import { clickedRow } from '../clickedRow';
import { clickedTable } from '../clickedTable';
import { EASSoloNav } from '../drillChoices/fixedChoice';
import { EASMenu } from '../drillMenu/drillMenu';
import { filterOfCell } from './cellFilter';
import { type DrillLevels, readDrillLevels } from './drillLevels';

/** What is clicked, and where it can be drilled into. */
interface Drill extends DrillLevels {
  cube: Key;
  indicator: Key;
}

/**
 * Opens the menu to drill into the value. A table that drills in a fixed order goes to the first dimension at once. The
 * chart is how the clicked series is drawn.
 */
export function DDCell(event: Event | null, tableId: string, rowIndex: number, columnId: ColumnId, chart = ''): void {
  const current = isSet(page.bSeg_NF ?? true) ? clickedTable(tableId) : undefined;
  const table = current && tableInSight(current);
  const column = table?.aColumns[columnId];
  const row = table && clickedRow(table, rowIndex, event);
  if (!table || !column || !row?.Col[column.nColumn]?.Text) return;
  const { cube, indicator, offered, fixed } = table.bIndRows
    ? drillOfRow(table, column, row)
    : drillOfColumn(table, column, row);
  const value = clickedValueText({
    indicator,
    seenAs: seenAs(column),
    levels: fixed,
    period: periodOf(table, column),
    operand: table.nOperandKey,
    divisor: table.nDivisor,
    showsAlarms: table.bShowAlarms || showsAlarms(column),
    drillOrder: table.sDrilldownOrder,
    dateAttribute: table.nAttDate,
    filter: filterOfCell(table, row, column),
    advancedFilter: table.sAdvancedFilter,
    chart,
  });
  if (table.sDrilldownOrder) {
    EASSoloNav(cube, table.sDrilldownOrder.split('-', 1)[0] ?? '', value);
    return;
  }
  const cubeOfMenu = !table.bIndRows && column.indicatorCubeKey > 0 ? column.indicatorCubeKey : cube;
  EASMenu(event, cubeOfMenu, offered, value, tableId);
}

/** An indicator of another cube goes with both cubes. */
function drillOfColumn({ nCubeKey }: cJovrelTable, column: cJovrelTableColumn, { nLevel }: cBIFLXRow): Drill {
  const { nKey, indicatorCubeKey, aEASMD } = column;
  const isOfOtherCube = indicatorCubeKey > 0 && indicatorCubeKey !== nCubeKey;
  const indicator = isOfOtherCube ? `Cx${nCubeKey}x${indicatorCubeKey}x${nKey}` : nKey;
  return { cube: nCubeKey, indicator, ...readDrillLevels(aEASMD[nLevel]) };
}

/** In a chronological table the indicator stands in the row, or in the one at the top of its members. */
function drillOfRow(table: cJovrelTable, column: cJovrelTableColumn, { nRowId, nLevel }: cBIFLXRow): Drill {
  const top = table.aRows[table._GetRowFirstParent(nRowId)];
  const levels = readDrillLevels(top?.aEASMD[nLevel]);
  if (top?.nType !== codes.NFT_Indicator) return { cube: table.nCubeKey, indicator: column.nKey, ...levels };
  const cube = top.nCubeKey === -1 ? table.nCubeKey : top.nCubeKey;
  return { cube, indicator: top.nKey, ...levels, fixed: top.sFilter ? top.sLevels : levels.fixed };
}

/** A column may stand for a single period; else it has one of its own or the table's. */
function periodOf(table: cJovrelTable, column: cJovrelTableColumn): ClickedValue['period'] {
  const { nPeriodKey, dFechaIni, dFechaFin, nOriginalId, sPivotKey } = column;
  if (nPeriodKey !== -1) return [nPeriodKey, dFechaIni, dFechaFin];
  const pivots = table.bIndRows ? [PERIODS] : table.sPivots.split(',');
  const date = nOriginalId === -1 ? '' : sPivotKey.split('\t')[pivots.indexOf(PERIODS)];
  if (date && /^\d/.test(date)) return [table.nPeriodKey, date, date];
  return [table.nPeriodKey, table.dFechaIni, table.dFechaFin];
}

function seenAs({ nMask, nVariationType, nTypeVar, nPreviousPeriods, nAlarm }: cJovrelTableColumn): string {
  const settings: Key[] = [];
  if (nMask === codes.NFM_Comparative) settings.push(nVariationType, nTypeVar);
  else if (nMask === codes.NFM_Alarm) settings.push(nAlarm);
  else if (codes.PERIOD_MASKS.includes(nMask)) settings.push(nPreviousPeriods);
  return [nMask, ...settings].join('¬');
}

const WITH_ALARMS: readonly number[] = [
  codes.NFM_Icon,
  codes.NFM_Start,
  codes.NFM_Target,
  codes.NFM_Alarm,
  codes.NFM_Comparative,
  codes.NFM_Gauge,
];

function showsAlarms({ nMask, nVisibility }: cJovrelTableColumn): boolean {
  return WITH_ALARMS.includes(nMask) || nVisibility === codes.NFV_Alarm;
}
