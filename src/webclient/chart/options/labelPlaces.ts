/** Where the labels of points stand: how far they are shifted and turned. */
import type { DataLabelSettings } from '../../../surroundings/drawing/surface';
import type { oChart } from '../model/chart';
import type { SeriesEntry } from '../model/series';
import { FontWidthPixel } from '../model/textSizes';
import { clockwise } from './valueAxis';

/** Some stand at a share of the axis ("50%"), but for dots and bubbles. */
export function placeLabels({ type, dataLabels }: SeriesEntry, model: oChart): DataLabelSettings | undefined {
  if (!dataLabels) return undefined;
  const { enabled, style, backgroundColor, rotation, desplazaLabel, lblSerieMaxPixel = 0 } = dataLabels;
  const share = model.bScatter || model.bBubble ? undefined : shareIn(desplazaLabel);
  const isAboveOthers = model.bIWasParetto && type === 'line'; // which begins at the tip of the first bar
  const look = { enabled, style, backgroundColor, rotation: clockwise(rotation), share, isAboveOthers };
  const shift = typeof desplazaLabel === 'number' ? Math.trunc(desplazaLabel) : 0;
  if (type === 'bar') return { ...look, x: shift };
  const isInBar = model.stacking !== null && !model.bBarInc && type === 'column';
  if (Number(rotation) > 0 && !isInBar) {
    return { ...look, y: getAutoYadjust(Number(rotation), lblSerieMaxPixel, shift) };
  }
  // a third of a line above the point; those of steps a whole one
  return { ...look, y: shift - FontWidthPixel('A', style, true) / (model.bBarInc ? 1 : 3) };
}

function shareIn(setting: number | string | undefined): number | undefined {
  const percent = typeof setting === 'string' ? Number.parseInt(setting, 10) : Number.NaN;
  return Number.isNaN(percent) ? undefined : percent / 100;
}

/** From which angle on a turned label moves by this share of half its width, and by some pixels more. */
const TURNS = [
  [120, 0.45, 5],
  [85, 0.92, 10],
  [60, 0.45, 5],
  [45, 0.25, 4],
  [15, 0.15, 0],
  [5, 0.05, 0],
] as const;

/** How far above its point the middle of a label stands that is turned by so many degrees. */
export function getAutoYadjust(rotation: number, widestLabel: number, shift: number): number {
  const [, share, more] = TURNS.find(([from]) => rotation >= from) ?? [0, 0, 0];
  return shift - (widestLabel / 2) * share - more;
}
