import { Chart } from './chart';
import type { ChartSpec, ChartSurface, DrawnChart } from './surface';

const charts = new WeakMap<Element, Chart>();

/** Charts fill their elements, also when these grow or shrink. Hidden ones keep their size. */
const sizes = new ResizeObserver((changes) => {
  for (const { target } of changes) {
    const chart = charts.get(target);
    const { clientWidth: width, clientHeight: height } = target;
    const isOther = chart && Math.max(Math.abs(chart.width - width), Math.abs(chart.height - height)) > FRAME;
    if (isOther && width > 0 && height > 0) chart.resize();
  }
});
/** A frame around the element is no other size. */
const FRAME = 4;

/** Draws the charts of this page. */
export const drawing: ChartSurface = {
  version: '1',

  draw(spec: ChartSpec, created?: (chart: DrawnChart) => void): DrawnChart {
    const element = document.getElementById(spec.chart.renderTo);
    if (!element) throw new Error(`There is no element "${spec.chart.renderTo}" to draw a chart in.`);
    charts.get(element)?.destroy();
    const chart = new Chart(spec, element);
    charts.set(element, chart);
    created?.(chart);
    chart.show();
    if (!spec.chart.width && !spec.chart.height) sizes.observe(element);
    return chart;
  },

  chartIn(elementId: string): DrawnChart | undefined {
    const element = document.getElementById(elementId);
    const chart = element ? charts.get(element) : undefined;
    return chart?.container.parentElement === element ? chart : undefined; // it may have made way for something else
  },
};
