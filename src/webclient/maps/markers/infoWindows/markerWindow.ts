/** A click on a marker of the web map: it filters, leads to another dashboard, or opens a window with its values. */
import { page } from '../../../../page';
import { giveUpWaiting } from '../data/waits';
import { DrillDown } from './filterByMarker';
import '../settings/frameSettings';
import type { Marker } from '../settings/marker';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import { openLinkedDashboard } from './linkedDashboard';
import { valuesTable, zoomButtons } from './valuesTable';

export const WINDOW_SIZE = { width: 250, height: 350 };

/**
 * The order decides: bFilter comes before the link, and the link before the window. The test of
 * the link already opens the dashboard, so nothing is left to do after it. An index without a
 * marker is ignored.
 */
export function showMarkerInfo(index: number): void {
  try {
    const marker = page.aMarkersInf[index];
    if (!marker) return;
    if (page.bFilter) DrillDown(index);
    else if (openLinkedDashboard(marker)) return;
    else if (page.bDrilldown) openWindow(marker);
    else DrillDown(index);
  } catch (error) {
    giveUpWaiting('showMarkerInfo', error);
  }
}

function openWindow(marker: Marker): void {
  const content = document.createElement('div');
  content.className = 'markerWindow';
  content.append(valuesTable(marker), zoomButtons(marker.index, showAllMarkers));
  const place = page.markersArray[marker.index];
  // Closes the old window even when the marker has no place on the map, so values of another
  // marker don't stay open.
  closeInfoWindo();
  if (!place) return;
  page.map?.openWindow(content, place, WINDOW_SIZE);
  page.infowindow = content;
}

function showAllMarkers(): void {
  closeInfoWindo();
  if (page.markersBounds) page.map?.fit(page.markersBounds);
}

/**
 * Does nothing on the map kit, where hideMapTooltip closes the box instead.
 */
export function closeInfoWindo(): void {
  if (page.bMapKit) return;
  page.map?.closeWindow();
  page.infowindow = undefined;
}
