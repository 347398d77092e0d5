import type { Chart } from '../chart';
import type { TextPlace } from '../surface';
import { fontOf } from './fonts';
import { ChartText } from './text';

/** The text over a chart. What others make of it stays, also when the chart is arranged again. */
export class Title extends ChartText {
  constructor(readonly chart: Chart) {
    const { text = '', style, x = 0, y } = chart.spec.title ?? {};
    const font = fontOf(style);
    super(chart, 'title', { text, font, x: chart.width / 2 + x, y: y ?? font.ascent });
    Object.assign(this, chart.kept.title);
  }

  override change(to: Partial<TextPlace>): void {
    Object.assign(this.chart.kept.title, to);
    super.change(to);
  }
}
