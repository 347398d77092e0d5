/** Reads the markers that the dashboard has written into the frame's map, at the start and after each change. */
import { page } from '../../../../page';
import { chosenEngine } from '../../../../surroundings/mapping/chosenEngine';
import { mapOfFrame } from '../settings/frameSettings';
import { myLog } from '../settings/log';
import { type Marker, markerFrom } from '../settings/marker';
import { rootOfDashboard, stage } from '../settings/stagePage';
import '../settings/sharedValues/map';
import '../settings/sharedValues/markers';
import '../settings/sharedValues/radius';
import { markerLook } from './markerImages';
import { showMarkersLeftOut } from './markersLeftOut';
import { pinLook } from './pinColours';
import { giveUpWaiting } from './waits';

export function readData(): void {
  try {
    const kind = page.bMapKit ? 'Apple' : 'Google';
    trace(`\nXylar ${kind} Map (MapReg${page.iMapIndex}) Started at ${new Date().toLocaleString()}`);
    if (page.bMapKit) page.sOptMapRefresh = 'readData';
    const map = mapOfFrame();
    if (map) map.bRadioEnabled = Boolean(page.bRadioEnabled);
    page.markersBounds = undefined;
    if (page.bRadioEnabled) page.geocoder = chosenEngine()?.createGeocoder?.();
    page.bAlreadyLoaded = false;
    takeNewMarkers();

    if (page.sMarkerInf === undefined) {
      trace(`${kind} Maps has not Markers at all. sMarkerInf is missing`);
      return;
    }
    if (!page.sMarkerInf.includes(page.sep))
      trace(
        `${kind} Maps has not Markers at all, No data avaible (Make sure period, indicator and cube are correctly set)`,
      );
    traceSettings();
    const markers = withinLimit(page.sMarkerInf.split(page.sepMarker), kind);
    if (typeof page.sDataDesc === 'string') page.sDataDesc = page.sDataDesc.split(page.sep);
    else page.bAlreadyLoaded = true;
    trace(`Effect on Xylar ${kind} Map (MapReg${page.iMapIndex}) is ${page.sEffect}, sDataDesc=${page.sDataDesc}`);
    readMarkers(markers, page.sDataDesc);
  } catch (error) {
    giveUpWaiting('readData', error);
  }
}

/** Unless the dashboard is still filling them, which "-1" says. While it changes the indicator, it has them anyway. */
function takeNewMarkers(): void {
  const map = mapOfFrame();
  if (!map || (map.sMarkerInf === '-1' && !stage.bExecutingIndChangeOnMap)) return;
  page.sMarkerInf = map.sMarkerInf;
  if (page.sMarkerInf) {
    page.sDataDesc = map.sDataDesc;
    page.bAlreadyLoaded = page.map !== undefined;
  }
  // A marker that failed is missing among them: `forEach` leaves it out.
  (page.bMapKit ? page.annotationsArrayVisible : page.markersArray).forEach((shown) => {
    shown.remove();
  });
  page.map?.closeWindow(); // it has old values, and its buttons count on the old markers
  const none = { markersArray: [], aMarkersInf: [], aBubbles: [], aBubblesHotPoint: [], infowindow: undefined };
  Object.assign(page, none);
}

function withinLimit(markers: string[], kind: string): string[] {
  const most = Number(stage.iGoogleMapMaxMarkers) || Number.POSITIVE_INFINITY;
  showMarkersLeftOut(markers.length > most ? most : undefined);
  if (markers.length <= most) return markers;
  trace(`${kind} Maps has too many Markers! (${markers.length}). Markers limited to ${most}`);
  return markers.slice(0, most);
}

function readMarkers(texts: readonly string[], descriptions: readonly string[]): void {
  const ownAddress = page.jsImage;
  // Also where the dashboard is being made into a picture, the client's pictures lie at its root.
  page.jsImage = rootOfDashboard() ?? ownAddress;
  if (page.bRadioEnabled && !page.bMapKit)
    Object.assign(page, { sEffect: 'Bars', iMarkerWidth: 16, iMarkerHeight: 16 });
  try {
    let run = -1;
    let indicatorOfRun: string | undefined;
    texts.forEach((text, index) => {
      if (!text.includes(page.sep)) return; // "-1", or nothing behind the last separator
      const marker = readMarker(text, index);
      if (marker.indKey !== indicatorOfRun) run += 1;
      indicatorOfRun = marker.indKey;
      page.aMarkersDataDesc[marker.indKey] = descriptions[run] ?? '';
    });
  } finally {
    page.jsImage = ownAddress;
  }
}

function readMarker(text: string, index: number): Marker {
  const fields = text.split(page.sep);
  const marker = markerFrom(fields, index);
  page.aMarkersInf[index] = marker;

  const isPin = page.sEffect.includes('Markers_Pin');
  const pin = isPin ? pinLook(marker.dimKey) : { colour: '' };
  if (pin.scsKey !== undefined) marker.scsKey = pin.scsKey;
  const look = markerLook(marker, pin.colour, Number.parseInt(fields[5] ?? '', 10));
  if (!look) return marker;
  if (isPin || page.bMapKit) marker.img = look.image.address;
  if (!page.bMapKit) {
    page.aBubbles[index] = look.image;
    page.aBubblesHotPoint[index] = look.clickArea;
  }
  return marker;
}

function traceSettings(): void {
  const [name = ''] = window.name.split('_');
  const map = stage.oXylarMaps?.[name];
  if (!map) return;
  trace(`   effect     :${map.effect}`);
  trace(`   sMarkerType:${map.sMarkerType}`);
  trace(`   cube       :${map.cube}`);
  trace(`   indicator  :${map.indicator}`);
  trace(`   periodKey  :${map.periodKey}`);
  trace(`   F.Ini      :${map.fechaIni}`);
  trace(`   F.Fin      :${map.fechaFin}`);
  trace(`   dimension  :${map.dimension}`);
  trace(`   latitud    :${map.latitud_ID}`);
  trace(`   longitud   :${map.longitud_ID}`);
}

/** The map kit's frame says less. */
function trace(message: string): void {
  if (!page.bMapKit || page.bLogInfo) myLog(message);
}
