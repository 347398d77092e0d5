/** Small charts that show beside a value how it came about. */

import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import type { ChartPacket } from '../../chart/data/packet';
import { oCG_SerieData, writeSeriesData } from '../../chart/data/seriesData';
import { READY_PACKET } from '../../chart/requests/drawingRequest';
import { EASParamsJS } from '../../chart/requests/requests';
import { attempt } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { formatNumber } from '../../common/masks/formatNumber';
import { isDesigning } from '../../common/pageKind';
import { cellComments } from '../comments/commentMark';
import '../declaration/elementOptions';
import { trendDefinition } from './definition';
import { declaredLook, gatheredPoints, type TrendLook, type TrendPoint } from './points';

interface Trend {
  /** The value that it belongs to. */
  cellId: string;
  /** Where it stands. */
  place: HTMLElement;
  name: string;
  /** None: the markup says nothing of them. */
  points: readonly TrendPoint[] | undefined;
  look: TrendLook;
}

/** The chart that a value such as "CELLP1Trend2" belongs to. Without an id, all those whose points stand in the page. */
export function paintCellsCharts(pointId?: string): void {
  if (pointId) {
    attempt({ paintCellsCharts: () => paintGathered(pointId.split('Trend', 1).join()) });
    return;
  }
  const commented = [...document.querySelectorAll('td[comment]')].map(({ id }) => id.split('_VId', 1).join());
  cellComments(commented.join());
  for (const place of document.querySelectorAll<HTMLElement>('td[data-values]'))
    attempt({ paintCellsCharts: () => paintSupplied(place) });
}

function paintGathered(cellId: string): void {
  const options = page.aCellCol[cellId];
  if (!options?.aTrendValues.length) return;
  const place = GetElementWithId(`${cellId}_Trend`);
  if (!place) throw new Error(`${cellId} has no room for its chart.`);
  paint({ cellId, place, name: options.sTitle, points: gatheredPoints(cellId, options), look: declaredLook(options) });
}

function paintSupplied(place: HTMLElement): void {
  const [points, look] = ['data-values', 'data-ChartGUI'].map((name) => JSON.parse(place.getAttribute(name) || 'null'));
  const cellId = place.id.split('_', 1).join();
  const name = place.previousElementSibling?.textContent ?? '';
  if (points?.length && !place.querySelector('[id]')) {
    const container = blockWith(`div${place.id}`);
    container.style.cssText = 'width:100%;height:100%';
    container.textContent = '\u00a0';
    place.replaceChildren(container);
  }
  paint({ cellId, place, name, points: points ?? undefined, look: look ?? {} });
}

function paint({ cellId, place, name, points, look }: Trend): void {
  const id = `div${place.id}`;
  if (!GetElementWithId(id)) {
    const container = blockWith(id);
    container.style.cssText = 'position:absolute;top:0;overflow:hidden';
    place.append(container);
  }
  const packet: ChartPacket = {
    id,
    srcEASNewValue: 'redrawChart',
    srcEASOption: 'Gallery',
    srcCrono: 0,
    srcChartGUI: trendDefinition(look, place),
    srcChartData: points ? seriesOf(name, points) : '',
    srcPoints: (points ?? []).map(({ descrip }) => descrip).join('_XWSSep_'),
    srcPointsID: Object.keys(points ?? []).join('_XWSSep_'),
    incScala: 0.01,
  };
  EASParamsJS('CHARTGallery', READY_PACKET, null, packet);
  fitIntoPage(id, place, cellId);
}

function blockWith(id: string): HTMLElement {
  return Object.assign(document.createElement('div'), { id });
}

/** Points show the texts that they bring: they have no masks of their own. */
function seriesOf(name: string, points: readonly TrendPoint[]): string {
  const series = new oCG_SerieData();
  if (points.length > 0) series.name = name;
  series.dataValues = points.map(({ value }) => String(value ?? ''));
  series.dataTooltip = points.map(({ formated_value, value }) => formated_value || formatNumber(value, series.format));
  series.dataFormat = points.map(() => '');
  series.dataFormatOper = points.map(() => '');
  series.dataOnClick = points.map(({ eas }) => eas ?? '');
  return writeSeriesData([series]);
}

/** Whoever designs the dashboard takes hold of the value, not of its chart. Elsewhere the two share a background. */
function fitIntoPage(id: string, place: Element, cellId: string): void {
  const chart = drawing.chartIn(id);
  if (!chart) return;
  const { style } = chart.element;
  const isHeld = style.position === 'absolute' && getComputedStyle(place).position !== 'static';
  if (isHeld) Object.assign(style, { width: '100%', height: '100%' }); // so it grows and shrinks with its place
  if (isDesigning()) {
    style.pointerEvents = 'none';
    return;
  }
  const value = GetElementWithId(`${cellId}_VId`) ?? GetElementWithId(`${cellId}_Adv`);
  chart.container.style.zIndex = '10';
  if (value?.style.backgroundColor) chart.container.style.backgroundColor = value.style.backgroundColor;
}

/** Makes room beside a chart: it takes half the width of its component. */
export function rePaintChart(chartId: string, componentId: string): void {
  attempt({
    rePaintChart() {
      const [component, element] = [componentId, chartId].map(GetElementWithId);
      if (!component || !element) return;
      const { width, height } = getComputedStyle(component);
      element.style.height = `${Number.parseInt(height, 10) * 0.99}px`;
      element.style.width = `${Number.parseInt(width, 10) * 0.5}px`;
      drawing.chartIn(chartId)?.resize();
    },
  });
}
