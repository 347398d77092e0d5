import { Chart } from './chart';
import { type ChartSpec, type ChartSurface, chartClasses, type DrawnChart } from './surface';

const charts = new WeakMap<Element, Chart>();

/** Charts fill their elements, also when these grow or shrink. Hidden ones keep their size. */
const sizes = new ResizeObserver((changes) => {
  for (const { target } of changes) fitToElement(target);
});
/** A frame around the element is no other size. */
const FRAME = 4;

function fitToElement(element: Element): void {
  const chart = charts.get(element);
  const { clientWidth: width, clientHeight: height } = element;
  const isOther = chart && Math.max(Math.abs(chart.width - width), Math.abs(chart.height - height)) > FRAME;
  if (isOther && width > 0 && height > 0) chart.resize();
}

// Paper may leave them less room than the window, and whoever prints gets no event of the new size.
matchMedia('print').addEventListener('change', () => {
  for (const { parentElement } of document.querySelectorAll(`.${chartClasses.container}`))
    if (parentElement && fillsElement(charts.get(parentElement)?.spec)) fitToElement(parentElement);
});

function fillsElement(spec: ChartSpec | undefined): boolean {
  return spec !== undefined && !spec.chart.width && !spec.chart.height;
}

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
    if (fillsElement(spec)) sizes.observe(element);
    return chart;
  },

  chartIn(elementId: string): DrawnChart | undefined {
    const element = document.getElementById(elementId);
    const chart = element ? charts.get(element) : undefined;
    return chart?.container.parentElement === element ? chart : undefined; // it may have made way for something else
  },
};
