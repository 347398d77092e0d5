/** Markers on the map kit: they stand ready, and those that are to be seen are put on the map together. */
import { page } from '../../../../page';
import type { EngineMap, LatLng, MapMarker } from '../../../../surroundings/mapping/engine';
import { boundsOf } from '../../../../surroundings/mapping/geometry';
import { sameKey } from '../../../common/values/sameKey';
import type { Key } from '../../../data/catalogue/cubes';
import { giveUpWaiting } from '../data/waits';
import { AnnotationCallout } from '../infoWindows/callout';
import '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import type { Marker } from '../settings/marker';
import { NO_PARENT, pin } from '../settings/pins';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import '../settings/sharedValues/radius';
import { comeNearerSoon } from './fittedView';
import { goToLine, type MarkerTexts, textsOf } from './titles';

declare module '../../../../surroundings/mapping/engine' {
  /** On the map kit, what the marker's box shows. */
  interface MarkerData extends MarkerTexts {
    /** The marker's position among all. */
    idx: number;
    visible: 0 | 1;
    /** The line that names the dashboard to which it leads. */
    goto: string;
    /** 1 for what marks a chosen place, and what was found near it. */
    RI: 0 | 1;
  }
}

/** Of what marks a chosen place, or what was found near it. */
export interface RadiusMarker {
  RI: 1;
  desc: string;
  img: string;
}

/** In degrees: a single marker is shown with less around it. */
const SMALLEST_SPAN = { one: 6, more: 14 };
const ZOOM_WITHOUT_MARKERS = 0;

/** It isn't on the map yet. */
export function addAnnotation(
  at: LatLng,
  index: number,
  isVisible: boolean,
  options?: Partial<RadiusMarker> | EngineMap,
): void {
  try {
    const radius = options && 'RI' in options && options.RI ? options : undefined;
    const marker = page.aMarkersInf[index];
    if (!marker && !radius) return;
    page.sGotoScs = marker && !radius ? goToLine(marker) : '';
    const texts = marker && !radius ? textsOf(marker) : { desc: radius?.desc ?? '', date: '', ind: '', val: '' };
    const annotation = page.map?.addMarker({
      at,
      image: { address: radius?.img ?? (marker?.img || pin(NO_PARENT).address), anchorOffset: offsetOfKind() },
      isVisible: false,
      isAnimated: true,
      makeCallout: AnnotationCallout.calloutElementForAnnotation,
      data: { ...texts, idx: index, visible: isVisible ? 1 : 0, goto: page.sGotoScs, RI: radius ? 1 : 0 },
    });
    if (!annotation) return;
    if (radius) keepForRadius(annotation, radius.img ?? '');
    else if (marker) keep(annotation, marker, isVisible);
  } catch (error) {
    logFrameFailure('addMarker', error);
  }
}

/** Bars have their foot left of the middle, and bubbles their middle on the place. */
function offsetOfKind(): [x: number, y: number] {
  if (page.sEffect.includes('Markers_')) return [-10, 0];
  return page.sEffect === 'Bubbles' ? [0, -24] : [0, 0];
}

/** On the map kit, this list has the records of the markers instead of what stands on the map. */
function keptRecords(): Marker[] {
  return page.markersArray as unknown as Marker[];
}

function keepForRadius(annotation: MapMarker, image: string): void {
  if (image.includes('start')) page.markerCenter_apple = annotation;
  else if (image.includes('end')) page.markerSearch_apple = annotation;
}

function keep(annotation: MapMarker, marker: Marker, isVisible: boolean): void {
  page.annotationsArray[marker.index] = annotation;
  if (!isVisible) return;
  keptRecords().push(marker);
  page.annotationsArrayVisible.push(annotation);
}

/** Leaves those of one indicator that lie near the chosen place. */
export function showOnlyThisMarkers(indicator: Key | undefined = page.aMarkersInf.find(Boolean)?.indKey): void {
  try {
    page.sOptMapRefresh = 'showOnlyThisMarkers';
    for (const annotation of page.annotationsArrayVisible) annotation.visible = false;
    page.markersArrayVisible = keptRecords().filter(
      ({ indKey, bVisible }) => sameKey(indKey, indicator) && (bVisible ?? 1),
    );
    page.annotationsArrayVisible = page.markersArrayVisible.flatMap(({ index }) => page.annotationsArray[index] ?? []);
    page.iMarkersInMap = page.markersArrayVisible.length;
    page.iLastMarkerInMap = page.markersArrayVisible.at(-1)?.index ?? page.iLastMarkerInMap;
    showMapMarkers();
  } catch (error) {
    giveUpWaiting('showOnlyThisMarkers', error);
  }
}

/** Shows the whole world around the usual place when there are none. */
export function showMapMarkers(): void {
  try {
    const shown = page.annotationsArrayVisible;
    const area = boundsOf(shown.map(({ at }) => at));
    for (const annotation of shown) annotation.visible = true;
    if (area) page.map?.fit(area, shown.length === 1 ? SMALLEST_SPAN.one : SMALLEST_SPAN.more);
    else page.map?.moveTo({ lat: page.default_lat, lng: page.default_lng }, ZOOM_WITHOUT_MARKERS);
    comeNearerSoon();
  } catch (error) {
    logFrameFailure('showMapMarkers', error);
  }
}
