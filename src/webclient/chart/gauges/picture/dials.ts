/** Which needles are drawn, where they stand, and what is said of them. */
import { formatNumber } from '../../../common/masks/formatNumber';
import * as codes from '../../../table/model/codes';
import type { StoredColour } from '../../colours/paint';
import type { oGauge } from '../gauge';
import type { oNeedle } from '../needle';
import { trace } from '../traces';
import { type DialScale, placeOf, unitOf } from './scale';

export interface Dial {
  value: number;
  color: StoredColour;
  /** Markup. */
  tooltip: string;
  onClick: string;
}

export function dialsOf(gauge: oGauge, scale: DialScale): Dial[] {
  const { aNeedles, bMedidor, chartEngine, iIndicadorMax, iIndicadorMin } = gauge;
  const looks = readLooks(gauge.NeedleColors);
  const unit = unitOf(gauge);
  const shown = aNeedles.filter(({ visible }) => visible);
  // the others are compared with it
  let reference = chartEngine === 2 ? shown.findLast((needle) => standsFor(needle, iIndicadorMax)) : undefined;
  let colourAt = 0;
  const dials: Dial[] = [];
  for (const [place, needle] of shown.entries()) {
    const isWhole = !bMedidor && place === 0;
    const isMax = standsFor(needle, iIndicadorMax);
    if (isWhole || isMax || standsFor(needle, iIndicadorMin)) {
      if (isWhole || isMax) reference = needle;
      colourAt++;
      continue;
    }
    const mask = looks.masks[place];
    if (mask !== undefined && PICTURES.includes(Number(mask))) continue;
    const color = mask === undefined ? undefined : looks.colours[colourAt++];
    const reading = placeOf(Number(needle.value), unit);
    if (!gauge.IsBetween(reading, gauge.min ?? 0, gauge.maxTemp)) continue;
    const value = reading / scale.divisor;
    const tooltip = reference ? comparison(gauge, needle, reference) : needle.tooltip;
    dials.push({ value, color: color || needle.color, tooltip, onClick: needle.onClick });
  }
  trace(gauge, 'Agujas', dials);
  return dials;
}

/** Columns that are seen as these have no needle. */
const PICTURES: readonly number[] = [codes.NFM_GraphTrend, codes.NFM_Advance, codes.NFM_Gauge, codes.NFM_Bullet];

/** The colours of the needles, and what their columns are seen as. */
function readLooks(saved: string): { colours: readonly string[]; masks: readonly string[] } {
  const parts = saved.split('*');
  const [colours = '', masks = ''] = parts;
  return parts.length === 2 ? { colours: colours.split('|'), masks: masks.split('|') } : { colours: [], masks: parts };
}

/** Whether the needle only says where the scale ends. */
function standsFor({ key }: oNeedle, bound: oGauge['iIndicadorMax']): boolean {
  const isKey = Number(key) > 0 || String(key).indexOf('_') > 0;
  return isKey && String(key) === String(bound);
}

function comparison({ chartEngine }: oGauge, needle: oNeedle, reference: oNeedle): string {
  const share = formatNumber(placeOf(Number(needle.value), Number(reference.value)), '#0.0#%');
  if (chartEngine === 2) {
    return `${needle.tooltip}<br> Vs <br>${reference.tooltip}<br>${share}`;
  }
  const [own, other] = [needle, reference].map(({ tooltip }) => tooltip.split('<br>')) as [string[], string[]];
  const named = ([name = '', shown = '']: string[]) => `${name} (${shown})`;
  const periods = `${own[2] ?? ''} / ${other[2] ?? ''}`;
  return [`${named(own)} Vs ${named(other)}`, periods, share].join('<br>');
}
