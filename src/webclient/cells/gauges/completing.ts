import { page } from '../../../page';
import { OWN_NEEDLES } from '../../chart/gauges/filling';
import type { oGauge } from '../../chart/gauges/gauge';
import type { oNeedle } from '../../chart/gauges/needle';
import { EASParamsJS } from '../../chart/requests/requests';
import { isFromWebDesigner } from '../../common/pageKind';
import { NOT_REQUESTED } from '../../table/model/arrival';
import type { cCellFill } from '../declaration/cell';

/** Draws the gauge once it has all its needles. */
export function drawWhenComplete(gaugeId: string): void {
  const gauge = page.oGauges[gaugeId];
  if (!gauge || gauge.aNeedles.length !== gauge.aNeedlesColor.length) return;
  gauge.aNeedles = inOrder(gauge.aNeedles);
  if (gauge.bMinCalculado || isNamed(gauge.iIndicadorMin)) gauge.min = gauge.minCalc;
  if (gauge.bMaxCalculado || isNamed(gauge.iIndicadorMax)) gauge.max = gauge.maxCalc;
  gauge.nDataFromGJD = NOT_REQUESTED;
  gauge.setNeedles(OWN_NEEDLES, true, false);
  EASParamsJS('Gauge', gaugeId);
}

/** They arrive in any order. Those without a number take the places that are left. */
function inOrder(needles: readonly oNeedle[]): oNeedle[] {
  const others = needles.filter(({ height }) => height === '');
  return needles.flatMap(
    (_, place) => needles.find(({ height }) => height === `Needle${place + 1}`) ?? others.shift() ?? [],
  );
}

function isNamed(bound: oGauge['iIndicadorMax']): boolean {
  return Number.parseInt(String(bound), 10) > -1;
}

/** Whether this needle only says where the scale ends. The web designer names it by its key: see `dialsOf`. */
export function isBound(number: number, { chartEngine, iIndicadorMin, iIndicadorMax }: oGauge): boolean {
  if (chartEngine === 2) return false;
  return [iIndicadorMin, iIndicadorMax].some((bound) => String(bound) === String(number));
}

/** Whether the alarms of this value are the gauge's: the page names its needle, its indicator or its component. */
export function bringsBands({ iNeedleAlarm }: oGauge, needleId: string, cell: cCellFill | undefined): boolean {
  if (!isFromWebDesigner()) return needleId === `Needle${Number(iNeedleAlarm) + 1}`;
  if (!cell) return false;
  const named = String(iNeedleAlarm);
  return String(cell.nIndicator) === named || (named.indexOf('_') > 0 && componentKey(cell._getHTMLCellId()) === named);
}

/** How the designer calls the component of a cell: "115_7" is "CELLP7". */
export function componentKey(cellId: string): string {
  return cellId.replace('CELLP', '115_');
}
