/** A small chart of all categories below a large one: who drags over it chooses what the large one shows. */
import { drawing } from '../../../surroundings/drawing/drawing';
import type { ChartSpec, DrawnChart, Margin, Range, SeriesSpec } from '../../../surroundings/drawing/surface';
import { GetElementWithId } from '../../common/elements';
import { roomBelowNames } from '../layout/margins';
import type { oChart } from '../model/chart';
import { masterChartHeight } from '../model/drawingState';
import { isBeingEdited } from '../model/isBeingEdited';
import { heightOf } from '../model/size';
import { FontWidthPixel } from '../model/textSizes';
import { getSideTitles } from '../options/titles';
import { fadeSelection, showSelection } from './selectionNotice';

/** Behind the chosen categories, and behind the same once all are shown again. */
const SELECTED = 'rgba(255, 0, 0, 0.25)';
const FORMER = 'rgba(255, 0, 0, 0.08)';

export function addOverview(chart: DrawnChart, model: oChart): void {
  removeOverview(chart.element);
  if (model.oPyramid?.masterDetail === 1) drawOverview(placeBelow(chart, heightOf(model)), chart, model);
}

/** Gives the large chart its whole place again. */
export function removeOverview({ id, style }: HTMLElement): void {
  const home = GetElementWithId(`${id}_master`);
  if (!home) return;
  style.height = home.dataset.heightAbove ?? '';
  home.remove();
}

/** The large chart leaves the room for it. It stays there wherever that goes, and hides with it. */
function placeBelow({ element }: DrawnChart, height: number): HTMLElement {
  const home = document.createElement('div');
  home.id = `${element.id}_master`;
  home.dataset.heightAbove = element.style.height;
  element.style.height = `${height}px`;
  element.after(home);
  follow(element, home);
  const keepUp = () => {
    if (home.isConnected) follow(element, home);
    else for (const observer of [moves, sizes]) observer.disconnect();
  };
  const moves = new MutationObserver(keepUp);
  const sizes = new ResizeObserver(keepUp);
  moves.observe(element, { attributeFilter: ['style'] });
  sizes.observe(element);
  return home;
}

function follow(element: HTMLElement, home: HTMLElement): void {
  const { visibility, display, left, top, width, height } = element.style; // a hidden chart has no other place
  Object.assign(home.style, {
    position: 'absolute',
    cursor: 'pointer',
    visibility,
    display,
    left: left || `${element.offsetLeft}px`,
    top: `calc(${top || `${element.offsetTop}px`} + ${height})`, // pages may say how it follows from their size
    width: width || `${element.offsetWidth}px`,
    height: `${masterChartHeight}px`,
  });
}

function drawOverview(home: HTMLElement, chart: DrawnChart, model: oChart): void {
  const spec = describe(home.id, chart.spec, model);
  if (isBeingEdited()) {
    drawing.draw(spec);
    return;
  }
  const { categories } = model.AxisX;
  const last = categories.length - 1;
  const { margin } = chart.spec.chart;
  let isChosen = false;
  /** The categories at both ends of what somebody drags over. */
  const within = ({ min, max }: Range): Range => ({
    min: Math.min(Math.max(Math.round(min), 0), last),
    max: Math.min(Math.max(Math.round(max), 0), last),
  });
  const overview = drawing.draw({
    ...spec,
    chart: { ...spec.chart, zoom: 'x' },
    on: {
      selecting: (x) => showSelection(within(x), categories, home),
      select({ x }) {
        const part = within(x);
        isChosen = true;
        overview.xAxis.update({ plotBands: bandsAround(part, last, model) });
        showPart(chart, part, model);
        fadeSelection();
        return false;
      },
    },
  });
  overview.container.addEventListener('click', () => {
    if (!isChosen) return;
    isChosen = false;
    const band = overview.xAxis.spec.plotBands?.find(({ id }) => id === 'mask-Selected');
    overview.xAxis.update({ plotBands: band && [{ ...band, color: FORMER }] });
    showAll(chart, model, margin);
  });
}

function describe(renderTo: string, { series, yAxis }: ChartSpec, model: oChart): ChartSpec {
  const { backgroundColor, plotBackgroundColor, marginLeft, marginRight, stacking, AxisX, Series } = model;
  const [first] = Series.oData;
  return {
    chart: {
      renderTo,
      type: model.type as ChartSpec['chart']['type'],
      backgroundColor,
      plotBackgroundColor,
      margin: [2, marginRight, 12, marginLeft],
    },
    xAxis: {
      categories: AxisX.categories,
      labels: { style: { fontSize: '9px', fontFamily: 'lato', color: AxisX.labels.common.style.color }, y: -6 },
    },
    yAxis: yAxis?.map(() => ({ visible: false })),
    plot: {
      all: {
        stacking,
        lineWidth: 1,
        marker: { enabled: false },
        enableMouseTracking: false,
        borderColor: first?.borderColor,
      },
    },
    series: series?.filter(({ visible }) => visible !== false).map(outlineOf),
  };
}

function outlineOf({ name, type, data, color, borderColor, yAxis, stack }: SeriesSpec): SeriesSpec {
  return { name, type, data, color, borderColor, yAxis, stack };
}

/** What is left out looks as empty as the chart around it. */
function bandsAround({ min, max }: Range, last: number, { backgroundColor }: oChart) {
  return [
    { id: 'mask-before', from: -0.5, to: min - 0.5, color: backgroundColor },
    { id: 'mask-after', from: max + 0.5, to: last + 0.5, color: backgroundColor },
    { id: 'mask-Selected', from: min - 0.5, to: max + 0.5, color: SELECTED },
  ];
}

/** Its names, which there was no room for before, stand below it, over a legend and the title of their axis. */
function showPart(chart: DrawnChart, { min, max }: Range, model: oChart): void {
  const { AxisX, marginTop, marginRight, marginBottom, marginLeft } = model;
  const names = 1.75 * FontWidthPixel('W', AxisX.labels.common.style, true);
  const { labels } = chart.xAxis.spec;
  chart.xAxis.update({
    min,
    max,
    visible: true,
    labels: { ...labels, whenTooWide: undefined, step: undefined, rotation: 0 },
  });
  for (const axis of chart.yAxis) axis.update({ scaleFor: undefined });
  const bottom = Math.max(marginBottom, names + roomBelowNames(model));
  moveTitle(chart, model, bottom - marginBottom);
  chart.update({ margin: [marginTop, marginRight, bottom, marginLeft] });
}

/** The title of the categories stays where it is while the plot above it gets lower. */
function moveTitle({ spec }: DrawnChart, model: oChart, down: number): void {
  const title = getSideTitles(model)?.bottom;
  if (title) spec.sideTitles = { ...spec.sideTitles, bottom: { ...title, distance: title.distance + down } };
}

function showAll(chart: DrawnChart, model: oChart, margin: Margin | undefined): void {
  const { xAxis, yAxis } = chart.spec;
  chart.xAxis.update({ ...xAxis, min: undefined, max: undefined });
  for (const [at, axis] of chart.yAxis.entries()) axis.update({ scaleFor: yAxis?.[at]?.scaleFor });
  moveTitle(chart, model, 0);
  chart.update({ margin });
}
