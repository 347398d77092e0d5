/** Small gauges in the cells of a table: each value on its way to its target, before the bands of its alarms. */
import { numberFormatter } from '../../common/masks/formatNumber';
import { getMultLanFrase } from '../../common/values/translatedNames';
import { getPeriodDescription } from '../../data/periods/description';
import { alarmTargets } from '../../table/calculation/seeAs/alarmValues';
import type { ColumnCell } from '../../table/calculation/seeAs/columnCells';
import { storedNumber } from '../../table/grid/readingCells';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { writeBands } from '../gauges/alarmBand';
import { oGauge } from '../gauges/gauge';
import { needleTooltip, writeNeedle } from '../gauges/needle';

const LOOK = {
  width: 120,
  height: 60,
  Style: '180',
  factorAlarm: 9,
  numSep: 4,
  font: 'arial|8|0|-1|0|F|',
  sFormat: '#,##0',
  bMedidor: true,
  bShowLabels: false,
  bTransparent: true,
  bSparkling: true,
  nDataFromGJD: 0,
};

/** Gives the gauge for a cell of the column. */
export function gaugesOf(table: cJovrelTable, column: cJovrelTableColumn): (cell: ColumnCell) => oGauge {
  const name = getMultLanFrase(column.indicatorName);
  const write = numberFormatter(column.indicatorFormat);
  const period = getPeriodDescription(table.nCubeKey, table.nPeriodKey, column.TempFI, column.TempFF);
  const hasBackColour = Number(column.metaChart.split('@')[HAS_BACK_COLOUR]) === 1;
  return ({ cell }) => {
    const gauge = Object.assign(new oGauge(), LOOK);
    const value = storedNumber(cell);
    const alarms = alarmTargets(cell);
    const target = alarms.find(([key]) => Number(key) === column.target_alarm_key)?.[1];
    const tooltip = needleTooltip(name, write(value), period);
    const thresholds = alarms.map(([key, threshold, operator]) => [key, threshold ?? 0, operator] as const);
    gauge.setAlarms(writeBands(thresholds, hasBackColour));
    gauge.setNeedles(
      writeNeedle({ name: 'Needle 1', tooltip, color: 255, value, id: 'Needle1', isVisible: true }),
      true,
    );
    gauge.max = Math.max(target ?? value, value); // who is beyond the target still has a needle
    return Object.assign(gauge, { minCalc: value, maxCalc: gauge.max });
  };
}

/** Whether bands have the colour behind an alarmed value, or that of the value, is a setting of the column. */
const HAS_BACK_COLOUR = 20;
