/** Without a connection, the phone app shows a stored picture of the map with the markers over it. */
import { page } from '../../../../page';
import { failureLine } from '../../../common/log';
import { lookEvery, stopLooking } from '../data/waits';
import { DrillDown } from '../infoWindows/filterByMarker';
import { mapOfFrame } from '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import { Marker } from '../settings/marker';
import { rootOfDashboard, stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';
import { GetElementWithId } from '../../../common/elements';
import { isSet } from '../../../common/values/flags';
import { AddArea, addBubble, addImg, removeDrawing } from './drawing';

declare module '../../../../page' {
  interface PageState {
    /** The folder with the picture of the pin. The frame's page sets it. */
    imgDir: string;
  }
}
page.imgDir ??= '';

/** Pixels on the stored picture, by the keys of members. The frame's page declares them. */
type Positions = Readonly<Record<string, { x: number; y: number } | undefined>>;

/** The markers that stand on the picture, as the dashboard wrote them. */
let drawn = '';

export function initialize(): void {
  try {
    const isInApp = !stage.sLogginFrom || stage.sLogginFrom === 'appDashboards';
    const isOnline = stage.bOnLine ?? stage.isAppOnline?.().is_online ?? navigator.onLine;
    if (isOnline || !isInApp) {
      tellWhy(`Online: ${isOnline}, opened from: ${stage.sLogginFrom}`);
      return;
    }
    if (!window.name.includes('MAP')) {
      tellWhy('Ignore this call beacause is not a genuine call');
      return;
    }
    const picture = GetElementWithId('googleMapX');
    if (picture instanceof HTMLImageElement) picture.src = `Map_${stage.nAuxStage}_${window.name}.png`;
    drawn = '';
    lookEvery(500, drawNewMarkers);
    drawNewMarkers();
  } catch (error) {
    fail(error);
  }
}

/** The dashboard reads its data while this page loads, and again after each filter. It says nothing to this frame. */
function drawNewMarkers(): void {
  try {
    const map = mapOfFrame();
    const positions = Reflect.get(window, `o${window.name}_Markers`) as Positions | undefined;
    if (!map || !positions) {
      stopLooking();
      tellWhy('oMap || oMap_Markers are NOT set');
      return;
    }
    if (map.sMarkerInf === '-1' || map.sMarkerInf === drawn) return;
    drawn = map.sMarkerInf;
    removeDrawing();
    const colours = (map.sColors ?? '').split(',');
    map.sMarkerInf.split(page.sepMarker).forEach((text, index) => {
      if (text) drawMarker(text.split(page.sep), index, positions, map.sDataDesc, colours[index] ?? '');
    });
  } catch (error) {
    stopLooking();
    fail(error);
  }
}

function fail(error: unknown): void {
  logFrameFailure('gmXylarOffline', error);
  tellWhy(failureLine('Error in gmXylarOffline, ', error));
}

function tellWhy(reason: string): void {
  if (isSet(stage.bDebugIPad)) alert(reason);
}

function drawMarker(
  fields: readonly string[],
  index: number,
  positions: Positions,
  indicator: string,
  colour: string,
): void {
  const [desc = '', longitude = '', latitude = '', values = '', img = '', size = '', ...others] = fields;
  const [style = '', indKey = '', dimKey = '', scsKey = ''] = others;
  page.aMarkersInf[index] = Marker(index, desc, longitude, latitude, values, img, style, indKey, dimKey, scsKey);
  const position = positions[dimKey];
  if (!position) return;
  const { x, y } = position;
  const lines = desc.includes('\n') ? desc : desc.replaceAll('°', '\n');
  const title = `${lines}\n${indicator}\n${values}`;
  const choose = () => DrillDown(index);
  const addCircle = (centreY: number, radius: number) =>
    AddArea('map_pointsX', 'circle', `${x},${centreY},${radius}`, '#', choose, title);
  // The circle at the foot of a picture is small for a finger.
  const addPicture = (address: string) => {
    const picture = addImg(x, y, address);
    picture.title = title;
    picture.addEventListener('click', choose);
  };

  if (page.sEffect === 'Bubbles') {
    addBubble(x, y, Number(size), colour);
    addCircle(y, Number(size) / 2);
  } else if (page.sEffect === 'Markers_Pin') {
    addPicture(`${page.imgDir}pin_rojo.png`);
    addCircle(y - 28, 8);
  } else if (page.sEffect === 'Markers_Bar' || page.sEffect === 'Markers_BarCil') {
    addPicture((rootOfDashboard() ?? '') + img);
    addCircle(y, 5);
  }
}
