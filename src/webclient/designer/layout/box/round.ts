/** Gauges, and maps that are a wheel, are as wide as high. */
import { page, type StagePage } from '../../../../page';
import { isHalfCircle } from '../../../chart/gauges/gauge';
import { FT_GAUGE, FT_MAP } from '../../../common/components/componentTypes';
import { numberIn, typeIn } from '../components';

/**
 * Undefined for another type, and for a gauge that the page has no object for.
 */
export function gaugeOf(component: string): (typeof page.oGauges)[string] {
  return typeIn(component) === FT_GAUGE ? page.oGauges[`GAU${numberIn(component)}`] : undefined;
}

export function isHalfGauge(component: string): boolean {
  const gauge = gaugeOf(component);
  return gauge !== undefined && isHalfCircle(gauge);
}

/**
 * A map that is not registered with the page counts as no wheel.
 */
export function isWheel(component: string): boolean {
  const { oXylarMaps } = window as unknown as StagePage;
  return typeIn(component) === FT_MAP && oXylarMaps?.[`MapReg${numberIn(component)}`]?.effect === 'Wheel';
}

/**
 * Half a gauge counts too, though it is lower than wide: asSquare first turns its height into a
 * width.
 */
export function isRound(component: string): boolean {
  return isWheel(component) || gaugeOf(component) !== undefined;
}
