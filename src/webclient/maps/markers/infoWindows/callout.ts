/** On the map kit, a chosen marker always opens a box. What it does stands in there. */
import { page } from '../../../../page';
import type { MapMarker, MarkerData } from '../../../../surroundings/mapping/engine';
import { giveUpWaiting } from '../data/waits';
import { zoomOnPoint } from '../placing/fittedView';
import { MarkerMouseOver } from '../placing/hover';
import { linkOf } from '../placing/titles';
import { DrillDown } from './filterByMarker';
import '../settings/frameSettings';
import type { Marker } from '../settings/marker';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import { openLinkedDashboard } from './linkedDashboard';
import { valuesTable, zoomButtons } from './valuesTable';

/** In milliseconds. */
const SHOWS_FOR = 10_000;

/**
 * The map kit calls its delegate's method by this very name, so the key has to stay as it is.
 */
export const AnnotationCallout = { calloutElementForAnnotation: showCallout };

/**
 * Returns a box in every case: an empty one if the annotation has no data, its index matches no
 * marker, or filling fails. The box is emptied before anything can fail, so values of the marker
 * before never stay.
 */
export function showCallout(annotation: MapMarker): HTMLElement {
  const box = emptyBox();
  try {
    // Otherwise the timer of the box shown before would close this one before its time is up.
    clearTimeout(page.tmrHideMapTooltip);
    const { data } = annotation;
    const marker = data && page.aMarkersInf[data.idx];
    if (!data || !marker) return box;
    page.iCurrentMarkerIdx = data.idx;
    stage.jovrelRootMenu?.close();
    // Here the hover code shows the values, so the box goes back hidden, and no timer is started
    // for it.
    if (page.bToolTipTable) {
      MarkerMouseOver(data.idx);
      box.style.display = 'none';
      return box;
    }
    fill(box, marker, data);
    page.tmrHideMapTooltip = window.setTimeout(hideMapTooltip, SHOWS_FOR);
  } catch (error) {
    giveUpWaiting('showMarkerInfo', error);
  }
  return box;
}

/** There is one box, which the markers share. */
function emptyBox(): HTMLElement {
  const box = page.divTooltip ?? document.createElement('div');
  // As the box is reused, a click handler left from the marker before would act for this one.
  Object.assign(box, { id: `tooltipMap${page.iMapIndex}`, className: 'markerCallout', onclick: null });
  box.style.display = 'block';
  box.replaceChildren();
  page.divTooltip = box;
  return box;
}

function fill(box: HTMLElement, marker: Marker, data: MarkerData): void {
  const { index } = marker;
  if (page.bDrilldown) {
    const table = valuesTable(marker);
    if (data.goto) table.tBodies[0]?.insertRow().insertCell().append(goToButton(data.goto, index));
    box.append(
      table,
      zoomButtons(index, () => zoomOnPoint(0)),
    );
  } else {
    // An empty value is shown as 0.
    box.append(line(data.desc, 'markerName'), line(data.date), line(data.ind), line(data.val || '0'));
    if (data.goto) box.append(line(data.goto.trim(), 'markerGoTo'));
    box.onclick = () => {
      hideMapTooltip();
      DrillDown(index);
    };
  }
  // Takes the place of the handler set above, so a linked marker opens its dashboard instead of
  // drilling. With bFilter the link is ignored, as in showMarkerInfo.
  if (!page.bFilter && linkOf(marker)) box.onclick = () => openLinkedDashboard(marker);
}

function goToButton(text: string, index: number): HTMLElement {
  const button = document.createElement('button');
  Object.assign(button, { type: 'button', className: 'markerGoTo', textContent: text.trim() });
  button.addEventListener('click', () => DrillDown(index));
  return button;
}

function line(text: string, className = ''): HTMLElement {
  const element = document.createElement('div');
  Object.assign(element, { className, textContent: text });
  return element;
}

/**
 * The box is hidden, not dropped: emptyBox takes it again for the next marker.
 */
export function hideMapTooltip(): void {
  page.map?.closeWindow();
  if (page.divTooltip) page.divTooltip.style.display = 'none';
}
