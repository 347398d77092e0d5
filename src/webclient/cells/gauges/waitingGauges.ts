import { page } from '../../../page';
import type { oGauge } from '../../chart/gauges/gauge';
import { attempt } from '../../common/attempt';
import { LOADED } from '../../table/model/arrival';
import '../declaration/elementOptions';
import { get_CalCellForID, getCELL_idx, shownCell, shownPlacesOf } from '../lookups';
import { setCellFill } from '../painting/setCellFill';
import { setCellFill_ForCalc } from './calculatedNeedles';

/** Brings gauges the needles that waited for variables, stand elsewhere on the page too, or are calculated. */
export function MakeCellGauge(): void {
  for (const [id, gauge] of Object.entries(page.oGauges)) {
    if (gauge) attempt({ MakeCellGauge: () => bringNeedles(id, gauge) });
  }
}

function bringNeedles(gaugeId: string, gauge: oGauge): void {
  gauge._checkAllDataFromGJD();
  const placedIds = placedCells(gauge);
  const placed = placedIds.map(shownPlace);
  const waiting = Object.values(gauge.aVariablesCellsOnLoading_indexCell);
  if (isBehindVariables(gauge)) for (const place of shownPlacesOf(gaugeId)) setCellFill(place);
  for (const place of gauge.nDataFromGJD === LOADED ? waiting.filter((place) => place !== -1) : placed) {
    const position = placed.indexOf(place);
    if (position < 0) setCellFill(place);
    else setCellFill(place, true, gaugeId, position);
  }

  const current = page.oGauges[gaugeId] ?? gauge; // the page's set-up may have made it anew
  known.set(current, placedIds);
  if (current.chartEngine !== 2) return;
  for (const [at, id] of calculatedCells(current).entries()) {
    setCellFill_ForCalc(current, page.aCellCol[id], id, current.aNeedlesKeysCalcIdx?.[at] ?? at + 1);
  }
}

/** A variable may have changed since the gauge was drawn: the cells that it comes from need not go before the gauge. */
function isBehindVariables({ aVars, aNeedles }: oGauge): boolean {
  return Object.entries(aVars).some(([position, variable = '']) => {
    const needle = aNeedles.find(({ height }) => height === `Needle${Number(position) + 1}`);
    const isKnown = page.aVariablesFilled[variable] === 1;
    return needle !== undefined && isKnown && needle.value !== Number(page.aVariables[variable]);
  });
}

/** Where the cell stands whose value the element shows now. */
function shownPlace(cellId: string): number {
  const cell = get_CalCellForID(cellId);
  return getCELL_idx(cell ? shownCell(cell).sId : cellId);
}

/** The page names them in the needles that it declares, which are gone once the gauge has its first values. */
const known = new WeakMap<oGauge, readonly string[]>();

function placedCells(gauge: oGauge): readonly string[] {
  const calculated = calculatedCells(gauge);
  const declared = gauge.aNeedles
    .filter(({ key }) => String(key).includes('115_'))
    .map(({ key }) => String(key).replaceAll('115_', 'CELLP'))
    .filter((id) => getCELL_idx(id) >= 0 && !calculated.includes(id));
  if (declared.length > 0) known.set(gauge, declared);
  return known.get(gauge) ?? [];
}

/** Pages may write the list as a plain object. */
function calculatedCells({ aNeedlesKeysCalc }: oGauge): readonly string[] {
  return Object.values(aNeedlesKeysCalc ?? {});
}
