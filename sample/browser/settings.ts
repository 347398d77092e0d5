/** What charts of the gallery have in common. */
import type { AxisSpec, ChartSpec, DrawnChart, DrawnPoint, LegendSpec } from '../../src/surroundings/drawing/surface';
import { escapeMarkup } from '../../src/webclient/common/markup';
import { inFull, inShort } from './figures';

export type Example = {
  readonly title: string;
  readonly about: string;
  readonly isWide?: true;
  /** What belongs to the chart, once it was drawn into its element. */
  also?(chart: DrawnChart): void;
  /** Describes the chart for an element that is so wide. */
  chart(width: number): Omit<ChartSpec, 'chart'> & { chart?: Partial<ChartSpec['chart']> };
};

export const amounts: AxisSpec = { labels: { text: ({ value }) => inShort(Number(value)) } };
export const shares: AxisSpec = { max: 100, labels: { text: ({ value }) => `${value} %` } };

export const legendAbove: LegendSpec = { align: 'left', verticalAlign: 'top', x: -14, y: -10 };

/** Names the series and the category over the value. */
export function tooltipWith(write: (point: DrawnPoint) => string = ({ y }) => inFull(y ?? 0)): ChartSpec['tooltip'] {
  return {
    text: (point) =>
      `<div class="MyChartTooltip"><b>${escapeMarkup(point.series.spec.name)}</b><br>${escapeMarkup(point.name)}&ensp;${escapeMarkup(write(point))}</div>`,
  };
}
