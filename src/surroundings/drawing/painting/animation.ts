/** Lets series grow to where they stand. */
import type { Chart } from '../chart';
import type { Series } from '../series';
import { seriesInOrder } from './layers';

const USUAL = { duration: 600, easing: 'ease-out' };

/** Of a chart that was just painted, moves the series that are to grow. Their texts appear when they are nearly there. */
export function growSeries(chart: Chart): void {
  const shown = seriesInOrder(chart);
  const growing = shown.map(({ growth }) => growth);
  const [wanted] = growing.filter(Boolean);
  for (const series of chart.series) series.growth = undefined;
  if (!wanted || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const timing = { ...USUAL, ...(wanted === true ? {} : wanted) };
  const groups = chart.scene.group('series')?.children ?? [];
  for (const [at, series] of shown.entries()) if (growing[at]) groups[at]?.animate(beginningOf(series), timing);
  for (const layer of ['labels', 'totals'] as const)
    chart.scene.group(layer)?.animate([{ opacity: 0 }, { opacity: 0, offset: 0.6 }, { opacity: 1 }], timing);
}

/** Bars rise from their foot, lines run on, and all else comes forward. */
function beginningOf({ chart, style, yAxis }: Series): Keyframe[] {
  const { frame, plot } = chart;
  if (style.family === 'bars' && frame.kind !== 'round') {
    const { x, y } = frame.spot(0, Math.min(Math.max(yAxis.toPixels(0), 0), frame.height));
    const flat = frame.kind === 'lying' ? `translate(${x}px, 0) scale(0, 1)` : `translate(0, ${y}px) scale(1, 0)`;
    return [{ transform: flat }, { transform: 'translate(0, 0) scale(1, 1)' }];
  }
  if ((style.family === 'lines' || style.family === 'areas') && frame.kind === 'upright')
    return [{ clipPath: 'inset(-9px 100% -9px -9px)' }, { clipPath: 'inset(-9px)' }];
  const small = `translate(${plot.width / 10}px, ${plot.height / 10}px) scale(0.8)`; // around the middle of the plot
  return [
    { opacity: 0, transform: small },
    { opacity: 1, transform: 'translate(0, 0) scale(1)' },
  ];
}
