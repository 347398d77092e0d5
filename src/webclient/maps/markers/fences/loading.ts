/** Brings the stored geofences onto the map. The dashboard asks the server for them. */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import { call } from '../../../common/attempt';
import { filterInValue } from '../../../data/filterText/terms';
import type { StoredGeofence } from '../../services/geofenceRequests';
import '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import type { Geofence } from '../settings/sharedValues/geofences';
import { fieldOfDashboard, stage } from '../settings/stagePage';
import '../settings/sharedValues/map';
import { addGeofence, objFigureData, removeGeofence } from './geofences';
import { outCerca, overCerca } from './markersInside';
import { clearSelection, setSelection } from './selection';

declare module '../../../../page' {
  interface PageState {
    /** What is chosen on the dashboard, of which the geofences are loaded. */
    sCercasFilter: string;
  }
}
page.sCercasFilter ??= '';

const UNTIL_NEXT_LOOK = 250;

/** Apart from the wait for dialogs, as geofences load while these are open. */
let waiting = 0;

const mapId = () => `MAP${page.iMapIndex}`;

export function refreshCercas(): void {
  try {
    const own = stage.oXylarMaps?.[mapId()]?.sCercasFilter;
    if (own === undefined) {
      takeKeptChoice();
      getCercasFilter();
    }
    page.cercaFilter = own ?? page.sCercasFilter;
    const dimensions = (page.aCercaDimKey || []).join('|');
    call(stage, { getCercas: [page.cercaAnalisisKey || '', page.iCube, dimensions, page.cercaFilter, mapId()] });
    clearInterval(waiting);
    waiting = window.setInterval(checkRefreshCercasPending, UNTIL_NEXT_LOOK);
  } catch (error) {
    giveUp('refreshCercas', error);
  }
}

/** The one of the dialog in which people say which geofences they want to see. */
function takeKeptChoice(): void {
  const choice = stage.sGoogleMapCercasPreserve?.[mapId()];
  if (choice) showChosen(choice);
}

export function showChosen([analysis = '', dimensions = '']: readonly string[]): void {
  page.cercaAnalisisKey = analysis;
  page.aCercaDimKey = dimensions.split('|');
}

/** Of the dimensions that geofences belong to. */
export function getCercasFilter(): void {
  const filters = (page.aCercaDimKey || []).map((dimension) => {
    return filterInValue(fieldOfDashboard(`paramDim_${page.iCube}_${dimension}`)?.value ?? '');
  });
  page.sCercasFilter = filters.filter(Boolean).join(' AND ');
}

/** Looks once whether the list has come. */
export function checkRefreshCercasPending(): void {
  try {
    const lists = stage.sGoogleMapCercas;
    const list = lists?.[mapId()];
    if (!lists || !Array.isArray(list)) return;
    clearInterval(waiting);
    lists[mapId()] = '';
    show(list);
  } catch (error) {
    giveUp('checkRefreshCercasPending', error);
  }
}

function giveUp(functionName: string, error: unknown): void {
  clearInterval(waiting);
  logFrameFailure(functionName, error);
}

/** What people have drawn and not saved yet stays, and so does the shape that they are changing. */
function show(list: readonly StoredGeofence[]): void {
  const unsaved = page.polysArray.flatMap((polygon, index) => {
    const geofence = page.geometricFigureArrayData[index];
    return geofence && isNew(geofence) ? { geofence, polygon } : [];
  });
  const selected = page.selectedShape;
  const changing = selected && page.geometricFigureArrayData[page.polysArray.indexOf(selected)];
  const stored = list.map((one) => {
    const geofence = objFigureData(one.claAna, one.claDim, one.claDimElem, one.cerca);
    const isChanging = changing && identityOf(geofence) === identityOf(changing);
    return { geofence, polygon: isChanging ? selected : draw(one) };
  });
  const shown = [...stored, ...unsaved];
  const kept = new Set(shown.map(({ polygon }) => polygon));
  if (selected && !kept.has(selected)) clearSelection();
  for (const polygon of page.polysArray.slice()) if (!kept.has(polygon)) removeGeofence(polygon);
  Object.assign(page, { polysArray: [], geometricFigureArrayData: [] });
  for (const { geofence, polygon } of shown) addGeofence(geofence, polygon);
}

/** The server has never seen it. */
function isNew({ cercaName, dimElemKey }: Geofence): boolean {
  return !cercaName && dimElemKey === '';
}

function identityOf({ anaKey, dimKey, dimElemKey, cercaName }: Geofence): string {
  return JSON.stringify([anaKey, dimKey, dimElemKey, cercaName].map(String));
}

function draw({ points, color }: StoredGeofence) {
  const style = { strokeWidth: 0, fill: `#${color}`, fillOpacity: 0.35 };
  const polygon = page.map?.addPolygon(points.split('|').map(cornerFrom), style, {
    onClick: () => polygon && (page.bDrawTool ? setSelection : overCerca)(polygon),
    onHover: (isOver) => isOver || outCerca(),
  });
  if (!polygon) throw new Error('There is no map');
  return polygon;
}

/** "37.4,-6" */
function cornerFrom(text: string): LatLng {
  const [lat = 0, lng = 0] = text.split(',').map(Number);
  return { lat, lng };
}
