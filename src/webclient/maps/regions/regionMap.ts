/** Draws the regions of a map in the colours of their values. */

import { select } from 'd3-selection';
import { page } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import type { Picture } from '../../chart/requests/otherPictures';
import { decimalColorToHTMLcolor } from '../../common/colours/conversions';
import { isForFinger } from '../../common/device/fingerSize';
import { GetElementWithId } from '../../common/elements';
import { logCaught } from '../../common/log';
import { escapeMarkup } from '../../common/markup';
import { isSet } from '../../common/values/flags';
import type { clsMapRegion } from '../model/map';
import { showTitles } from '../views/everyView/tooltip';
import { markChosenRegion } from './chosenRegion';
import { addColourBar, legendRoom, listRanges } from './legend';
import { cornersOf } from './outline';
import { colourRegions, makeRanges } from './ranges';
import type { RegionItem, RegionMapData } from './regionData';

const NO_FORMAT = '#,##0';

export const regionMap = {
  /** How the regions are drawn. The page names their data, or hands them over. Nothing after an error. */
  getImage(this: clsMapRegion, data: RegionMapData | string): Picture | undefined {
    try {
      return describe(this, dataOf(data));
    } catch (error) {
      logCaught('Error, function:getImage,  ', error);
      return undefined;
    }
  },

  /** Lists the ranges above the regions, unless the map has a bar of colours. */
  cutsLegend(this: clsMapRegion, data: RegionMapData | string): void {
    try {
      if (isSet(this.bVerCortes)) listRanges(this, dataOf(data).format ?? NO_FORMAT);
    } catch (error) {
      logCaught('Error, function:cutsLegend,  ', error);
    }
  },
};

function dataOf(data: RegionMapData | string): RegionMapData {
  return typeof data === 'string' ? Reflect.get(window, data) : data;
}

function describe(map: clsMapRegion, record: RegionMapData): Picture {
  map.oXMF = record;
  makeRanges(map);
  colourRegions(record.Rgns, map);
  map.font.color = decimalColorToHTMLcolor(map.font.color);
  const id = `MAP${map.index}`;
  if (map.sBorder !== 'none') GetElementWithId(id)?.classList.add('GraphicsShadow');
  if (isSet(map.sync)) offerToClear(id);
  const isTransparent = isSet(map.bTransparent) || map.backimage !== '';
  return {
    chart: {
      renderTo: `${id}_paint`,
      backgroundColor: isTransparent ? 'rgba(255, 255, 255, 0)' : String(decimalColorToHTMLcolor(map.bgcolor)),
    },
    drawn: (chart) => drawRegions(chart, map, record),
  };
}

/** The page has an icon that takes the map's filter back. */
function offerToClear(mapId: string): void {
  const icon = GetElementWithId(`${mapId}_imgClear`);
  if (!icon) return;
  icon.style.visibility = 'inherit';
  icon.onclick = () => page.oXylarMaps[mapId]?.RemoveFilterOnMap(Reflect.get(window, `o${mapId}`));
}

function drawRegions(chart: DrawnChart, map: clsMapRegion, record: RegionMapData): void {
  const format = record.format ?? NO_FORMAT;
  const { height } = legendRoom(map, format);
  const room = chart.element.clientHeight - height; // none while the map is hidden
  const scale = room > 0 ? Math.min(room / lowestOf(record.Rgns), 1) : 1; // a high legend leaves them less of it
  const place = `translate(${(chart.width * (1 - scale)) / 2} ${height}) scale(${scale})`;
  const stroke = String(decimalColorToHTMLcolor(record.borderColor));
  const paths = record.Rgns.map((region, id) => {
    const path = chart.shape('path', {
      id,
      class: 'region',
      d: outlineOf(region),
      fill: fillOf(region),
      stroke,
      'stroke-width': 1,
      transform: place,
    });
    answerToPointer(path, map, region, record);
    return path;
  });
  markChosenRegion(map, paths);
  if (!isSet(map.bVerCortes) && map.cuts > 0) addColourBar(chart.container, map, format);
}

function lowestOf(regions: readonly RegionItem[]): number {
  let lowest = 1;
  for (const region of regions) for (const [, y] of cornersOf(region)) lowest = Math.max(lowest, Number(y));
  return lowest;
}

function outlineOf(region: RegionItem): string {
  const [first = ['0', '0'], ...others] = cornersOf(region).map((corner) => corner.join(' '));
  return `M${first}${others.map((corner) => `L${corner}`).join('')}Z`;
}

function fillOf({ color }: RegionItem): string {
  return String(decimalColorToHTMLcolor(color));
}

/** Regions without a value say their names, and do nothing. */
function answerToPointer(path: SVGElement, map: clsMapRegion, region: RegionItem, record: RegionMapData): void {
  const lines = (region.tooltip || region.name).split('\n');
  path.setAttribute('aria-label', lines.join(', '));
  showTitles(select(path).datum({ title: lines.map(escapeMarkup).join('<br>') }));
  if (!isForFinger) {
    const pointed = String(decimalColorToHTMLcolor(map.colorSel));
    path.addEventListener('pointerenter', () => path.setAttribute('fill', pointed));
    path.addEventListener('pointerleave', () => path.setAttribute('fill', fillOf(region)));
  }
  if (typeof region.val !== 'number') return;
  path.style.cursor = 'pointer';
  path.setAttribute('tabindex', '0');
  path.setAttribute('role', 'button');
  path.addEventListener('click', (event) => map.ExecuteClickOnXylarMap(event, path, record));
}
