/** Makes the map of the web map service, with the tools over it. */
import { page } from '../../../../page';
import { resizeCircle } from '../../../../surroundings/mapping/drawing/editing';
import type { EngineMap, MapEngine } from '../../../../surroundings/mapping/engine';
import { GetElementWithId } from '../../../common/elements';
import { setUpLocation } from '../location/setUp';
import '../settings/frameSettings';
import '../settings/pins';
import { stage } from '../settings/stagePage';
import { addToolbarButtons } from './toolbarButtons';
import '../settings/sharedValues/map';
import { placeToolbar } from './buttonActions';
import { DrawingTool } from './drawingTool';

const FIRST_ZOOM = 15;
const MANUAL_CIRCLE = { fill: '#777', fillOpacity: 0.1, stroke: '#AA0000', strokeOpacity: 0.8, strokeWidth: 2 };
const MANUAL_RADIUS = 100;

export function createWebMap(engine: MapEngine): EngineMap {
  page.Tampico = { lat: page.default_lat, lng: page.default_lng };
  const map = engine.createMap(GetElementWithId('map_canvas') as HTMLElement, {
    center: page.Tampico,
    zoom: FIRST_ZOOM,
    showsControls: Boolean(page.bShowMapControls),
    ownType: page.MapStyles,
  });
  map.on('typeChange', rememberType);
  if (page.bDrawTool && page.bCercasEnabled) page.drawingManager = new DrawingTool(map);
  addToolbarButtons();
  placeToolbar(map);
  if (page.bManualLocation) map.on('click', (at) => markByHand(map, at));
  if (page.bAutoLocate) setUpLocation(map);
  return map;
}

/** The dashboard keeps the chosen type of map, as the frame's page may be loaded anew. */
function rememberType(type: string): void {
  const settings = stage.aGoogleMapConfig;
  const map = `MapReg${page.iMapIndex}`;
  if (settings) settings[map] = { ...settings[map], MapTypeId: type };
}

function markByHand(map: EngineMap, at: { lat: number; lng: number }): void {
  console.log(`${at.lat}, ${at.lng}`);
  resizeCircle(map, map.addCircle(at, MANUAL_RADIUS, MANUAL_CIRCLE));
  map.moveTo(at, undefined, true);
}
