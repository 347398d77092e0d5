/** From a request to the chart on the page. */
import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import type { ChartSpec } from '../../../surroundings/drawing/surface';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import '../../data/stageState/charts';
import { LOADING } from '../../table/model/arrival';
import type { cJovrelTable } from '../../table/model/table';
import type { ChartPacket } from '../data/packet';
import '../model/drawingState';
import { isBeingEdited } from '../model/isBeingEdited';
import { addNeighbours } from '../neighbours/neighbours';
import { makeHighChart } from '../options/chartOptions';
import { announceChart } from './announcing';
import { addCompanions } from './companions';
import {
  changeIn,
  type DrawingRequest,
  EXCHANGE,
  isTablesOwn,
  ONE_ROW,
  PREVIEW,
  READY_PACKET,
  SPARKLINE,
} from './drawingRequest';
import { chartIdOf } from './elementIds';
import { enlarge } from './enlarging';
import { checkHideLabels } from './hidingLabels';
import { packetFor } from './packets';
import { placeChart, placePreview } from './placing';
import { chartToTurn, registerChart } from './registries';
import { drawOnServer, isForServer } from './serverDrawing';
import { keepDefinition, settledDefinition } from './settledDefinition';
import { Stopwatch } from './stopwatch';

declare module '../../../surroundings/drawing/surface' {
  interface ChartSpec {
    /** What the chart looks like, as it is saved. */
    definition?: string;
    /** The data that it was drawn from. */
    drawnFrom?: string;
  }
}

declare module '../../table/model/table' {
  interface cJovrelTable {
    /** Its chart was drawn before. */
    bChartLoaded?: 1;
  }
}

/** Of the chart on an analysis page that has its toolbars around, in pixels. */
const HEIGHT_BETWEEN_TOOLBARS = 298;
/** In milliseconds, when the chart has its final texts. */
const UNTIL_LABELS_ARE_CHECKED = 25;

/** False when there is nothing to draw, or no place for it; nothing when what is there is to stay. */
export function drawChart(request: DrawingRequest): boolean | undefined {
  const { word, table } = request;
  if (isLeftAlone(request)) return undefined;
  page.oJovrelTable = table ?? null;
  page.bAllowDrilldown = !table?.bSyncToCompsWithJS;
  page.jsonChart = {};
  page.bHC_Edited_From_Old_Wizard = 0;
  if (table?.EscId.startsWith('TDN')) {
    page.easHeight = HEIGHT_BETWEEN_TOOLBARS;
    call(window, { takeRoomForChart: [] }); // where it has a cell of its own, it fills that
  }

  const watch = new Stopwatch();
  const turned = isTablesOwn(request) && chartToTurn(table);
  if (turned) return show(turned, request, watch);

  const packet = packetFor(request);
  watch.lap('readingTable');
  if (packet && isClicked(request) && showsAlready(packet, request)) return undefined;
  const element = packet && placeFor(packet, request);
  if (!element) return false;
  page.currentTD_ID = element.id;
  noteRequest(packet, request);
  if (isForServer(request)) {
    drawOnServer(element.id, packet, request);
    return true;
  }
  const spec = makeHighChart(packet, element.id);
  spec.definition = packet.srcChartGUI;
  spec.drawnFrom = dataIn(packet);
  if (spec.model && word !== SPARKLINE) {
    enlarge(element, packet.srcChartGUI);
    // the colours of one row are not those of all
    if (word !== ONE_ROW) spec.definition = settledDefinition(packet.srcChartGUI, spec.model);
  }
  watch.lap('classChart');
  return show(spec, request, watch);
}

/** The table's data show as a map. Or the chart is to exchange what it shows for something without data. */
function isLeftAlone({ word, value, table }: DrawingRequest): boolean {
  if (word === EXCHANGE && typeof value === 'object' && value.srcChartData === '') return true;
  return Boolean(table?.EscId) && !table?.bEAS && table?.sMAP_ID !== '';
}

/** The chart whose click filters others stays as it is, unless that takes back a filter of its own data. */
function isClicked(request: DrawingRequest): boolean {
  const { EscId = '' } = request.table ?? {};
  if (!EscId || page.bOffline || !isTablesOwn(request)) return false;
  return page.sExecutingClickOnChart.indexOf(`${EscId}_`) > 0;
}

function showsAlready(packet: ChartPacket, { table, options }: DrawingRequest): boolean {
  const { drawnFrom } = page.aChartsHC[options.indexDIV || (table ? chartIdOf(table) : '')]?.spec ?? {};
  return drawnFrom === undefined || drawnFrom === dataIn(packet);
}

function dataIn({ srcPoints, srcChartData }: ChartPacket): string {
  return `${srcPoints} ${srcChartData}`;
}

function placeFor(packet: ChartPacket, request: DrawingRequest): HTMLElement | null {
  const { word, table, options } = request;
  const { id = '', srcChartGUI, sparklingType } = packet;
  if (word === PREVIEW) return placePreview(id, srcChartGUI);
  if (word === SPARKLINE) return sizeSparkline(GetElementWithId(id), sparklingType);
  const isOwn = table && isTablesOwn(request);
  return placeChart(isOwn ? options.indexDIV || chartIdOf(table) : id, srcChartGUI, request);
}

/** In pixels. */
const SPARKLINE_SIZES = { trend: ['117px', '39px'], bullet: ['100px', '40px'] } as const;

function sizeSparkline(element: HTMLElement | null, type: keyof typeof SPARKLINE_SIZES = 'bullet') {
  const [width, height] = SPARKLINE_SIZES[type];
  if (!element) return element;
  Object.assign(element.style, { width, height });
  // On a card it takes the room that the card has.
  if (element.closest('.tableCard') && element.clientWidth > 0) element.style.width = `${element.clientWidth}px`;
  return element;
}

/** The chart is drawn with the change that was asked for. */
function noteRequest(packet: ChartPacket, request: DrawingRequest): void {
  page.bSparkling = packet.sparklingType === 'trend';
  if (request.word === SPARKLINE || request.word === READY_PACKET) return;
  [packet.srcEASOption, packet.srcEASNewValue] = changeIn(request);
}

/** Puts the chart into its element. Only one that stands in the place of its table's chart says how that is saved. */
function show(spec: ChartSpec, request: DrawingRequest, watch: Stopwatch): boolean {
  const { table } = request;
  const isAtHome = table && isTablesOwn(request) && spec.chart.renderTo === chartIdOf(table);
  if (isAtHome) showInsteadOf(table);
  if (isAtHome && table.nDataFromGJD === LOADING) {
    save(table, spec, request); // its data will show it so; until then, the last picture stays
    return true;
  }
  page.indexDIV = spec.chart.renderTo;
  const chart = drawing.draw(spec, addNeighbours);
  watch.lap('renderChart');
  Object.assign(page, { chartHC: chart, divChart: chart.element });
  chart.element.style.overflow = 'hidden';
  chart.element.style.borderRadius = `${spec.chart.borderRadius ?? 0}px`;
  registerChart(chart, isAtHome ? table : undefined);
  addCompanions(chart, request);
  if (isAtHome) save(table, spec, request);
  announceChart(spec.chart.renderTo, isAtHome ? table : undefined);
  if (isBeingEdited()) setTimeout(checkHideLabels, UNTIL_LABELS_ARE_CHECKED);
  watch.lap('afterCallBackRender');
  watch.report(chart);
  return true;
}

/** While a table exchanges what it shows, a hidden chart stays so. */
function showInsteadOf(table: cJovrelTable): void {
  if (table.bEAS) table._showTable(false);
  const isHidden = GetElementWithId(chartIdOf(table))?.style.display === 'none';
  table._showChart(!(isHidden && page.currentChangeDimInd.includes(table.EscId)));
}

/** What was just opened has nothing to save, unless somebody chose the first chart of an analysis. */
function save(table: cJovrelTable, spec: ChartSpec, request: DrawingRequest): void {
  keepDefinition(table, spec, request);
  const isChosen = table.bEAS && request.value !== 'redrawChart';
  if (table.bChartLoaded || isChosen) table._updateInputMD();
  table.bChartLoaded = 1;
}
