/** Draws the view that a table feeds, from the table's grid or from the data that the server has sent for it. */
import { page } from '../../../../page';
import { isMultiDimensionChart } from '../../../cells/multiDimensionViews';
import { readPacket } from '../../../chart/data/packet';
import '../../../chart/data/tableChart';
import { logFailure, myLogD } from '../../../common/log';
import { isForExport } from '../../../common/pageKind';
import { parentPage } from '../../../common/windows/parentPage';
import '../../../stage/lifeCycle/thisStage';
import { tableWithId } from '../../../table/model/tablesOfPage';
import type { clsMapRegion } from '../../model/map';
import { markMapPainted, plotMapChart } from '../drawing/plotMapChart';
import { check_Map_Clones } from './clones';
import type { ViewPacket } from './grid';
import type { MapViewData } from './items';
import { buildViewData } from './viewData';

/** What the server sends for a view: the data of a chart, or a view that was finished there. */
type SentData = ViewPacket & Partial<MapViewData> & { resetFilterD3?: string };

interface Candidate {
  id: string;
  map: clsMapRegion;
  isOfParent: boolean;
}

/**
 * `sTD` is a table, "TD5", or what it shows instead, "TD5_3_2_0_11". `bNotPrecargado`: the data are the server's.
 * With `bForcePaint`, whatever its value, they are drawn in any window. True: the table feeds a view.
 */
export function MakeMultiDimensionCharts(
  sTD: string,
  bNotPrecargado = false,
  bForcePaint?: unknown,
): boolean | undefined {
  try {
    check_Map_Clones();
    return Object.keys(page.oXylarMaps).some((id) => {
      const candidate = candidateFor(id, sTD);
      if (!isFedBy(candidate, sTD)) return false;
      if (bNotPrecargado) return drawSentData(candidate, sTD, bForcePaint !== undefined);
      drawTable(candidate);
      return true;
    });
  } catch (error) {
    logFailure('MakeMultiDimensionCharts', error);
    return undefined;
  }
}

/** A map without data may have them in the page around this one, or in the page's own definitions. */
function candidateFor(id: string, sTD: string): Candidate {
  const map = page.oXylarMaps[id] as clsMapRegion;
  map.data ??= [];
  if (!isEmptyList(map.data)) return { id, map, isOfParent: false };
  const ofParent = parentPage()?.oXylarMaps?.[id];
  if (ofParent?.data && ofParent !== map && !isEmptyList(ofParent.data)) return { id, map: ofParent, isOfParent: true };
  const { XylarMap } = window as { XylarMap?: Record<string, clsMapRegion | undefined> };
  const defined = XylarMap?.[id];
  return { id, map: defined?.TableData === sTD ? defined : map, isOfParent: false };
}

function isEmptyList(data: unknown): boolean {
  return Array.isArray(data) && data.length === 0;
}

function isFedBy({ id, map }: Candidate, sTD: string): boolean {
  if (!map.effect || !isMultiDimensionChart(map.effect) || !map.TableData) {
    myLogD(`MakeMultiDimensionCharts: ${id} is no view of a table`);
    return false;
  }
  if (map.TableData === sTD) return true;
  const [tableId, variant] = sTD.split('_');
  if (variant === undefined || tableId !== map.TableData) return false;
  const [, madeFor] = id.split('_XWSep_');
  return madeFor === undefined ? Boolean(map.visible) : madeFor === sTD;
}

function drawTable(candidate: Candidate): void {
  const { TableData, effect } = candidate.map;
  const table = tableWithId(TableData) ?? tableWithId(TableData, parentPage());
  if (!table) return;
  const packet = table._paintChart(-2, true, effect);
  build(candidate, typeof packet === 'string' ? readPacket(packet) : undefined);
}

/** False: this map is left to others. */
function drawSentData(candidate: Candidate, sTD: string, isForced: boolean): boolean {
  const { id, map, isOfParent } = candidate;
  const data = (map.data ?? []) as SentData;
  if (data.resetFilterD3 !== undefined) map.resetFilterD3 = data.resetFilterD3;
  if (map.visible === false) return passOver(id, 'is not shown');
  const isTaken = data.bRead === undefined || Number(data.bRead) === 1;
  if (data.nodes && !data.srcChartData && mayDrawAgain(candidate, sTD, isTaken)) {
    plotMapChart(map, id);
    markMapPainted(map, id);
    return true;
  }
  if (!page.bCompServer && !isForced && (isTaken || !takesData())) return passOver(id, 'has nothing for this window');
  if (window.name.includes('frameUpdate') && parent.name.includes('mywindowFlot')) {
    const shown = parentPage()?.oXylarMaps?.[id];
    if (shown) shown.data = map.data;
    return passOver(id, 'is drawn by the window around this one');
  }
  data.bRead = 1;
  build({ id, map, isOfParent }, data);
  return true;
}

function passOver(id: string, reason: string): false {
  myLogD(`MakeMultiDimensionCharts: ${id} ${reason}`);
  return false;
}

/** Whether finished data are drawn once more without being built. */
function mayDrawAgain({ map, isOfParent }: Candidate, sTD: string, isTaken: boolean): boolean {
  const isInApp = page.sLogginFromForApp === 'appDashboards';
  const isHere = isTaken || isInApp || isOfParent || window.name === 'mainFrame' || isForExport();
  return isHere && (isOfParent || sTD.indexOf('_') > 0 || Number((map.data as SentData).bNoPlot ?? 1) === 0);
}

/** The dashboard's own frame, floating windows and the frames of updates take what has come. */
function takesData(): boolean {
  return /^mainFrame$|frameUpdate|mywindowFlot/.test(window.name) || isForExport();
}

function build({ id, map }: Candidate, packet: ViewPacket | undefined): void {
  map.data = [];
  map.data = buildViewData(map, packet);
  plotMapChart(map, id);
  markMapPainted(map, id);
}
