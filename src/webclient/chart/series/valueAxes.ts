/** What the series ask of the axes that they stand on. */
import type { Construction } from '../construction/construction';
import { HasMoreDec } from '../model/plottedValues';
import { RedondeaNum } from '../model/readableNumbers';

/** The bars of a pareto chart reach up to their total, and the line over them up to all of it. */
export function scalePareto({ chart }: Construction): void {
  if (!chart.bIWasParetto) return;
  const total = chart.dTotalParetto;
  Object.assign(chart.AxisY, { bMaxCalc: false, dMax: total, step: RedondeaNum(total / 5, true) });
  Object.assign(chart.AxisY2, { bMaxCalc: false, dMax: 1, step: 0.2 });
}

/**
 * An axis without a mask of its own has the one with the most decimals among its series. Amounts are no percentages, also
 * when shares stand beside them.
 */
export function chooseMasks({ chart, aFmt }: Construction): void {
  const isCloud = chart.bBubble || chart.bScatter; // these have chosen theirs
  for (const [axis, number] of [
    ['AxisY', 0],
    ['AxisY2', 1],
  ] as const) {
    const series = isCloud ? [] : chart.Series.oData.filter(({ yAxis = 0 }) => yAxis === number);
    const masks = series.map(({ dataFmt = '' }) => [dataFmt].flat()[0] ?? '');
    const plain = masks.filter((mask) => !mask.includes('%'));
    for (const mask of plain.some(Boolean) ? plain : masks) {
      if (!aFmt[axis] || HasMoreDec(aFmt[axis], mask)) aFmt[axis] = mask;
    }
    chart[axis].format = chart[axis].formatPer || aFmt[axis];
  }
}
