import { Chart } from './chart';
import type { ChartSpec, ChartSurface, DrawnChart } from './surface';

const charts = new WeakMap<Element, Chart>();

/** Draws the charts of this page. */
export const drawing: ChartSurface = {
  draw(spec: ChartSpec, created?: (chart: DrawnChart) => void): DrawnChart {
    const element = document.getElementById(spec.chart.renderTo);
    if (!element) throw new Error(`There is no element "${spec.chart.renderTo}" to draw a chart in.`);
    charts.get(element)?.destroy();
    const chart = new Chart(spec, element);
    charts.set(element, chart);
    created?.(chart);
    chart.show();
    return chart;
  },

  chartIn(elementId: string): DrawnChart | undefined {
    const element = document.getElementById(elementId);
    return element ? charts.get(element) : undefined;
  },
};
