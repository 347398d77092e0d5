import { drawing } from '../../../surroundings/drawing/drawing';
import type { DrawnPoint, DrawnSeries, Paint } from '../../../surroundings/drawing/surface';
import { logFailure } from '../../common/log';

/** A click on the small chart of a card: the table's own chart shows the same series, before the colours of its cell. */
export function pickUpThisChart(point: DrawnPoint): void {
  try {
    const { series } = point;
    const parentId = series.chart.spec.model?.parentChart;
    if (parentId) showIn(parentId, series);
  } catch (error) {
    logFailure('pickUpThisChart', error);
  }
}

function showIn(parentId: string, picked: DrawnSeries): void {
  const chart = drawing.chartIn(parentId);
  const [first, ...others] = chart?.series ?? [];
  if (!chart || !first) throw new Error(`No chart is drawn in ${parentId}.`);
  for (const series of others) series.remove();
  first.update({
    name: picked.spec.name,
    type: picked.kind,
    color: picked.spec.color,
    marker: { ...first.spec.marker, fillColor: picked.spec.color },
    data: picked.points.map(({ y }) => y),
    animation: { duration: 1000, easing: 'linear' },
  });
  // tooltips and labels read what the values look like in the model
  const entry = picked.chart.spec.model?.Series.oData[picked.index];
  if (entry && chart.spec.model) chart.spec.model.Series.oData = [{ ...entry, type: picked.kind, eas: [] }];
  chart.xAxis.update({ categories: picked.chart.xAxis.spec.categories });
  const scale = { scaleFor: undefined, min: null, max: null, tickInterval: null, startOnTick: true, endOnTick: true };
  chart.yAxis[0]?.update({ ...scale, minPadding: 0, maxPadding: 0 });

  const background = cellBackground(picked.chart.element);
  if (!background) return;
  chart.element.style.backgroundColor = background;
  chart.update({ plotBackgroundColor: null, backgroundColor: asGradient(background) });
}

/** Of the nearest cell around the small chart that has one. */
function cellBackground(chart: HTMLElement): string {
  for (let cell = chart.closest('td'); cell; cell = cell.parentElement?.closest('td') ?? null)
    if (cell.style.background) return cell.style.background;
  return '';
}

/** From the upper edge to the lower. Cells of one colour give that colour. */
function asGradient(background: string): Paint {
  const [upper = background, lower] = background.match(/rgba?\([^)]*\)/g) ?? [];
  if (!lower) return upper;
  return {
    line: [0, 0, 0, 1],
    stops: [
      [0, upper],
      [0.8, lower],
    ],
  };
}
