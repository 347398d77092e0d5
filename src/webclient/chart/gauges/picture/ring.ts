/** The bands of a gauge's alarms as parts of a ring, in the order in which they follow each other along the scale. */
import type { StoredColour } from '../../colours/paint';
import { oAlarm } from '../alarmBand';
import type { oGauge } from '../gauge';
import { trace } from '../traces';
import { type DialScale, endOfWhole } from './scale';

export interface RingPart {
  width: number;
  color: StoredColour;
}

interface Segment extends RingPart {
  from: number;
  to: number;
  priority: number;
}

const TRANSPARENT = -1;
/** Any band counts more than a gap. */
const OF_GAPS = 999;
/** Marks are one unit wide, but would cover much of a scale with fewer units than this. */
const SHORT_SCALE = 5;
/** How much of the ring lies beyond the scale, as a part of what lies along it. */
const BEYOND_SCALE: Readonly<Record<number, number>> = { 315: 1 / 7, 270: 1 / 3, 180: 1 };

export function ringOf(gauge: oGauge, scale: DialScale): RingPart[] {
  if (gauge.iAni == null) {
    prepareBands(gauge, scale);
    layZones(gauge.aAlarms, scale);
  }
  const segments = rangesAlong(gauge.aAlarms, scale);
  const end = segments.at(-1)?.to ?? scale.min;
  putMarks(gauge.aAlarms, segments, scale);
  if (end < scale.max) segments.push(gap(end, scale.max));
  const along = segments.reduce((sum, { width }) => sum + width, 0);
  const beyond = along * (BEYOND_SCALE[Number(gauge.Style)] ?? 0);
  trace(gauge, 'Alarms', segments);
  return beyond > 0 ? [...segments, { width: beyond, color: TRANSPARENT }] : segments;
}

/** Puts the bands in the order of their text, which is that of their importance, and their thresholds on the scale. */
function prepareBands(gauge: oGauge, { divisor }: DialScale): void {
  if (gauge.bReverseAlarm && gauge.aAlarms.length > 0) {
    gauge.aAlarms.reverse();
    gauge.bReverseAlarm = false;
  }
  const [first] = gauge.aNeedles;
  if (first) {
    gauge.aAlarms = gauge.aAlarms.flatMap((band) => (band.operator === '<>' ? bothSides(band) : band));
    for (const [place, band] of gauge.aAlarms.entries()) band.prioridad = place + 1;
  }
  if (gauge.bIgnoreAjustMaxMin) return;
  const whole = Number(first?.value ?? 1);
  for (const band of gauge.aAlarms) {
    const place = gauge.bMedidor ? band.valueOrg : (band.valueOrg * endOfWhole(gauge)) / whole;
    band.value = place / divisor;
  }
}

function bothSides(band: oAlarm): oAlarm[] {
  const below = Object.assign(new oAlarm(band.src), band, { operator: '<' });
  return [Object.assign(band, { operator: '>' }), below];
}

/** Gives each band what those before it have left free. */
function layZones(bands: readonly oAlarm[], { min, max }: DialScale): void {
  const nudge = Math.abs(max) / 80_000; // keeps the threshold itself out of "greater" and "less"
  let low = min;
  let high = max;
  let before: Pick<oAlarm, 'operator' | 'value'> | undefined;
  for (const band of bands) {
    const { operator, value } = band;
    Object.assign(band, { zoneIni: null, zoneFin: null, zoneVal: null });
    const isRepeated = before?.operator === operator && before.value === value;
    before = band;
    if (low === high || isRepeated) continue;
    if (operator === '=') band.zoneVal = value;
    else if (operator.startsWith('>') && value <= high) {
      band.value = Math.max(value, low);
      layZone(band, Math.min(band.value + (operator === '>' ? nudge : 0), high), high);
      high = band.zoneIni ?? high;
    } else if (/^<=?$/.test(operator) && value > low) {
      const reachesEnd = value > high;
      layZone(band, low, reachesEnd ? high : value - (operator === '<' ? nudge : 0));
      if (reachesEnd) high = low;
      else low = value;
    }
  }
}

function layZone(band: oAlarm, from: number, to: number): void {
  Object.assign(band, { zoneIni: from, zoneFin: to, zoneVal: to - from });
}

function rangesAlong(bands: readonly oAlarm[], { min }: DialScale): Segment[] {
  const segments: Segment[] = [];
  let end = min;
  const ranges = bands.filter(({ zoneIni, zoneFin }) => Number(zoneFin) > Number(zoneIni)); // others found no room
  for (const band of ranges.sort((one, other) => Number(one.zoneIni) - Number(other.zoneIni))) {
    const from = Number(band.zoneIni);
    const to = Number(band.zoneFin);
    if (end < from) segments.push(gap(end, from));
    segments.push({ from, to, width: to - from, color: band.color, priority: Number(band.prioridad) });
    end = to;
  }
  return segments;
}

function gap(from: number, to: number): Segment {
  return { from, to, width: to - from, color: TRANSPARENT, priority: OF_GAPS };
}

/** A band for a single value is a thin mark in the segment where that lies. */
function putMarks(bands: readonly oAlarm[], segments: Segment[], { min, max }: DialScale): void {
  const nudge = Math.abs(max) / 80_000;
  const thickness = max - min < SHORT_SCALE ? (max - min) / 20 : 1;
  const marks = bands.filter(({ operator, zoneVal }) => operator === '=' && zoneVal !== null);
  for (const { value, color, prioridad } of marks.sort((one, other) => one.value - other.value)) {
    const at = segments.findIndex(({ from, to }) => from <= value && value <= to);
    const segment = segments[at];
    const priority = Number(prioridad);
    if (!segment || priority > segment.priority) continue;
    const isAtStart = value - segment.from <= thickness;
    const isAtEnd = segment.to - value <= thickness;
    const before = { ...segment, to: value, width: value - segment.from };
    const behind = { ...segment, from: value, width: segment.to - value };
    if (isAtStart && isAtEnd) segment.color = color;
    else if (isAtStart) segments.splice(at, 1, { ...before, color }, behind);
    else if (isAtEnd) segments.splice(at, 1, before, { ...behind, color });
    else {
      const mark = { from: value, to: value, width: thickness, color, priority };
      const sides = [before, behind].map((side) => ({ ...side, width: side.width - nudge })) as [Segment, Segment];
      segments.splice(at, 1, sides[0], mark, sides[1]);
    }
  }
}
