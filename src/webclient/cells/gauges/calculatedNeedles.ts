import { writeBands } from '../../chart/gauges/alarmBand';
import type { oGauge } from '../../chart/gauges/gauge';
import { needleTooltip, oNeedle, writeNeedle } from '../../chart/gauges/needle';
import { attempt } from '../../common/attempt';
import { myLogD } from '../../common/log';
import { formatNumber } from '../../common/masks/formatNumber';
import type { cCellCol } from '../declaration/elementOptions';
import { get_CalCellForID, get_NeedleIdxOnGauge, getCELL_idx } from '../lookups';
import { getResulset_fromCell } from '../requests/cellData';
import { bringsBands, componentKey, drawWhenComplete, isBound } from './completing';

/** Shows a calculated value as a needle, counted from 1, of a gauge from the web designer. */
export function setCellFill_ForCalc(
  objGauge: oGauge,
  objCalcCell: cCellCol | undefined,
  sCellID: string,
  idxNeedle: number,
): void {
  if (!objCalcCell) {
    myLogD(`setCellFill_ForCalc: the page declares no options for ${sCellID}.`);
    return;
  }
  attempt({ setCellFill_ForCalc: () => showNeedle(objGauge, objCalcCell, sCellID, idxNeedle) });
}

function showNeedle(gauge: oGauge, { nValue, sFormato, sTitle }: cCellCol, cellId: string, number: number): void {
  const gaugeId = `GAU${gauge.index}`;
  const id = `Needle${number}`;
  const needle = new oNeedle(
    writeNeedle({
      name: `${gaugeId}_${id}`,
      tooltip: needleTooltip(`[${sTitle.toUpperCase()}]`, formatNumber(nValue, sFormato), ''),
      color: gauge.aNeedlesColor[number - 1] as string | number | undefined,
      value: nValue,
      onClick: `clickCellFill(event, ${getCELL_idx(cellId)}, 0)`,
      id,
      format: sFormato,
      isVisible: !isBound(number, gauge),
      key: componentKey(cellId),
    }),
  );
  const known = get_NeedleIdxOnGauge(gauge.aNeedles, needle);
  gauge.aNeedles.splice(known < 0 ? gauge.aNeedles.length : known, 1, needle);
  gauge.maxCalc = Math.max(gauge.maxCalc ?? nValue, nValue);
  gauge.minCalc = Math.min(gauge.minCalc ?? nValue, nValue);
  const cell = get_CalCellForID(cellId);
  const [result] = (cell && getResulset_fromCell(cell)) || [];
  const alarms = result?.Rows[0]?.Data[0]?.aAlarms;
  if (alarms && bringsBands(gauge, id, cell)) gauge.setAlarms(writeBands(alarms, gauge.bAlarmBackColor));
  drawWhenComplete(gaugeId);
}
