/** A click on a geofence opens a window with the markers in it and their total. What lies near a found place shows the same way. */
import { page } from '../../../../page';
import type { LatLng, MapPath } from '../../../../surroundings/mapping/engine';
import { boundsOf, centerOf, isInside } from '../../../../surroundings/mapping/geometry';
import '../../../common/texts/table';
import { closeInfoWindo, WINDOW_SIZE } from '../infoWindows/markerWindow';
import { valueButton } from '../infoWindows/valuesTable';
import { checkMarkersIn_bubbleZoom } from '../location/bubbleZoom';
import '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import type { Marker } from '../settings/marker';
import '../settings/sharedValues/geofences';
import '../settings/sharedValues/location';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import { totalOf } from './total';

/** While geofences are edited, only the selected one shows its markers. */
export function overCerca(polygon: MapPath): void {
  if (!page.bDrawTool || polygon === page.selectedShape) showCercaInfo(page.polysArray.indexOf(polygon));
}

/** The window stays when the pointer leaves the geofence. */
export function outCerca(): void {}

/** @param index the geofence's; without such a one, the circle around the found place counts */
export function showCercaInfo(index: number): void {
  try {
    const polygon = page.polysArray[index];
    const area = polygon && boundsOf(polygon.path);
    if (area) {
      checkMarkersInPolygon(index);
      open(page.geometricFigureArrayData[index]?.cercaName ?? '', centerOf(area));
    } else if (page.autoLocateCircleZoom) {
      checkMarkersIn_bubbleZoom(true);
      if (page.aMarkersContained.length > 0) open('', page.autoLocateCircleZoom.center);
    }
  } catch (error) {
    logFrameFailure('showCercaInfo', error);
  }
}

export function checkMarkersInPolygon(index: number): void {
  const corners = page.polysArray[index]?.path ?? [];
  page.aMarkersContained = [];
  page.markersArray.forEach((marker, position) => {
    if (marker.visible && isInside(marker.at, corners)) page.aMarkersContained.push(position);
  });
}

function open(title: string, at: LatLng): void {
  const content = document.createElement('div');
  content.className = 'markerWindow';
  content.append(tableOf(title));
  closeInfoWindo();
  page.map?.openWindow(content, at, WINDOW_SIZE);
}

function tableOf(title: string): HTMLTableElement {
  const table = document.createElement('table');
  table.className = 'markerValues';
  const header = document.createElement('th');
  header.textContent = title;
  if (title) table.createTHead().insertRow().append(header);
  const markers = page.aMarkersContained.flatMap((position) => page.aMarkersInf[position] ?? []);
  const [first] = markers;
  if (!first) return table;
  const rows = table.createTBody();
  const addRow = (...parts: (string | Node)[]) =>
    rows
      .insertRow()
      .insertCell()
      .append(...parts);
  addRow(page.aMarkersDataDesc[first.indKey] ?? '');
  for (const marker of markers) addRow(`${nameOf(marker)}:\u00a0`, valueButton(marker, marker.datas[0] ?? ''));
  const sum = totalOf(markers.map(({ datas }) => datas[0] ?? ''));
  if (sum !== undefined) {
    const total = document.createElement('b');
    total.textContent = sum;
    addRow(`${page.ML[106]}:\u00a0`, total);
  }
  return table;
}

/** Member and period in one line. */
function nameOf({ desc }: Marker): string {
  return desc.replaceAll('\n', ' ');
}
