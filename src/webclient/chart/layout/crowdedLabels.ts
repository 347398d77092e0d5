/**
 * Labels of points that would not fit side by side are turned. Names along an axis are thinned out in
 * `surroundings/drawing/texts/axisTexts.ts`; here a step that people have chosen for them may give way to that.
 */
import { type Construction, versionOf } from '../construction/construction';
import { EFFECT } from '../definition/effects';
import type { oChart } from '../model/chart';
import { FontWidthPixel } from '../model/textSizes';
import { drawnWidth } from './rooms';

/** Older charts keep all labels as they are. */
export function fitLabels(construction: Construction): void {
  const { chart, aEffects } = construction;
  const standsUpright = /^(column|line|spline|area|areaspline|waterfall)$/.test(chart.type);
  if (!standsUpright || !(versionOf(construction) >= 20200101)) return;
  const room = Math.max(1, drawnWidth(construction) - chart.marginLeft - chart.marginRight + 1);
  const isInDepth = aEffects[EFFECT.gallery]?.includes('barDepth');
  if ((!chart.stacking || chart.bBarInc) && !isInDepth) turnPointLabels(chart, room);
  if (chart.maximizar && areNamesCrowded(chart, room)) chart.AxisX.bForceAutoStep = 1;
}

/** Labels are turned when those of their series don't fit, or those of all series together by far. */
function turnPointLabels({ AxisX, Series, bBarInc }: oChart, room: number): void {
  const labels = Series.oData.flatMap(({ dataLabels }) => {
    return dataLabels?.enabled && dataLabels.rotation === '' && dataLabels.autoRotation ? [dataLabels] : [];
  });
  const count = AxisX.categories.length;
  const widths = labels.reduce((sum, { lblSerieMaxPixel = 0 }) => sum + lblSerieMaxPixel, 0);
  const areTooMany = (widths * count + 1) / room > 1.5;
  const overlap = bBarInc ? 1 : 0.8; // points at different heights leave each other room, which steps don't
  for (const label of labels) {
    const needed = ((label.lblSerieMaxPixel ?? 0) + 1) * count * overlap;
    if (areTooMany || needed > room) label.rotation = 90;
  }
}

/** Whether the step between the names that the user has chosen leaves too little room for them. */
function areNamesCrowded({ AxisX, legendPoint }: oChart, room: number): boolean {
  const { enabled, labels, labelStep, rotation, bWordWrap, categories } = AxisX;
  const { maxDescLng = 0, iRowsCalculated: lines = 0 } = AxisX;
  if (!enabled || !labels.enabled || !(labelStep > 0) || legendPoint?.enabled) return false;

  const isLevel = !(Number(rotation) > 80);
  const measure = (letters: number) => FontWidthPixel('1'.repeat(letters), labels.common.style, !isLevel);
  const extent = measure(maxDescLng) / (isLevel && bWordWrap && lines > 1 ? lines - 0.5 : 1);
  const share = (extent * categories.length) / labelStep / room;
  const isUnreadable = isLevel && maxDescLng >= 15 && extent < 1.05 * measure(6);
  return share > 1.5 || (lines > 2 && (share > 1 || isUnreadable));
}
