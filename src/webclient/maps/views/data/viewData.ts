/** From the chart data of a table to what a view draws. */
import type { clsMapRegion } from '../../model/map';
import { gridOf, type ViewPacket } from './grid';
import { heatMapCells } from './heatMap';
import { hierarchyData } from './hierarchy';
import type { MapViewData } from './items';
import { showsAlarms } from './map';
import { vennData } from './venn';

/** Also notes on the map what stands around the view. */
export function buildViewData(map: clsMapRegion, packet: ViewPacket | undefined): MapViewData {
  map.valMin = null;
  map.valMax = null;
  if (map.effect === 'Venn' || map.effect === 'HeatMap') Object.assign(map, { rowLabels: [], colLabels: [] });
  const data: MapViewData = { nodes: [], links: [], bNoPlot: packet && !packet.srcCutRanges ? 0 : 1 };
  if (!packet?.srcChartData) return data;
  const grid = gridOf(packet);
  map.bViewAlarms = showsAlarms(map);
  if (map.effect === 'Venn') return { ...data, ...vennData(map, grid, packet) };
  if (map.effect === 'HeatMap') return { ...data, nodes: heatMapCells(map, grid, packet) };
  return { ...data, ...hierarchyData(map, grid, packet) };
}
