/** Small gauges in the cells of a table: each value on its way to its target, before the bands of its alarms. */
import { page, pageWith, type StagePage } from '../../../page';
import { escapeMarkup } from '../../common/markup';
import { numberFormatter } from '../../common/masks/formatNumber';
import '../../data/alarmProperties';
import { getPeriodDescription } from '../../data/periods/description';
import type { ColumnCell } from '../../table/calculation/seeAs/columnCells';
import { storedNumber } from '../../table/grid/readingCells';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import type { DrawableGauge } from '../gauges/gauge';

/** A gauge that is filled here. Bands and needles are handed over as texts. */
export interface CellGauge extends DrawableGauge {
  min: number;
  max: number;
  minCalc: number;
  maxCalc: number;
  setAlarms(bands: string): void;
  /** May find the bounds of the scale, also from needles that stand for them. */
  setNeedles(needles: string, findsBounds: boolean, fromNeedles: boolean): void;
}

const LOOK = {
  ...{ width: 120, height: 60, Style: '180', factorAlarm: 9, numSep: 4, font: 'arial|8|0|-1|0|F|', sFormat: '#,##0' },
  ...{ bMedidor: true, bShowLabels: false, bTransparent: true, bSparkling: true, nDataFromGJD: 0 },
};

/** Gives the gauge for a cell of the column; none on a page without gauges. */
export function gaugesOf(
  table: cJovrelTable,
  column: cJovrelTableColumn,
): ((cell: ColumnCell) => CellGauge) | undefined {
  const stage = pageWith<StagePage>(window, 'oGauge');
  const Gauge = stage?.oGauge;
  if (!Gauge) return undefined;
  const write = numberFormatter(column.indicatorFormat);
  const period = getPeriodDescription(table.nCubeKey, table.nPeriodKey, column.TempFI, column.TempFF);
  return ({ cell }) => {
    const gauge = Object.assign(new Gauge(), LOOK);
    const value = storedNumber(cell);
    const alarms = cell.aAlarms ?? [];
    const target = alarms.find(([key]) => Number(key) === column.target_alarm_key)?.[1];
    const tooltip = `<b>${escapeMarkup(column.indicatorName)}</b><br>${write(value)}<br>${escapeMarkup(period)}`;
    gauge.setAlarms(bandsOf(alarms, column));
    gauge.setNeedles(['Needle 1', tooltip, 255, value, '', 'Needle1', 0, '', '', 1].join('@'), true, false);
    gauge.max = target ?? value;
    return Object.assign(gauge, { minCalc: value, maxCalc: gauge.max });
  };
}

/** Which of an alarm's colours its band has is a setting of the column. */
const HAS_BACK_COLOUR = 20;

function bandsOf(alarms: NonNullable<ColumnCell['cell']['aAlarms']>, { metaChart }: cJovrelTableColumn): string {
  const colourAt = Number(metaChart.split('@')[HAS_BACK_COLOUR]) === 1 ? 3 : 2;
  return alarms
    .flatMap(([key, threshold, operator], at) => {
      const look = page.aProperties?.[key];
      if (!look) return [];
      return [look[1], `${look[1]} ${operator}`, `#${look[colourAt]}`, threshold ?? 0, operator, at].join('@');
    })
    .join('°');
}
