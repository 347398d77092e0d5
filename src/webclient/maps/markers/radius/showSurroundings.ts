/** Shows what lies near the place: on the map, in elements of the dashboard, and in tables. */
import { page } from '../../../../page';
import type { LatLng } from '../../../../surroundings/mapping/engine';
import { call } from '../../../common/attempt';
import { mapOfFrame } from '../settings/frameSettings';
import { logFrameFailure, myLog } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/location';
import '../settings/sharedValues/map';
import type { RadiusSettings } from '../settings/sharedValues/radius';
import {
  isKeyWanted,
  writeCenter,
  writeCenterMember,
  writeInside,
  writeNearest,
  writeSearch,
} from './dashboardElements';
import { drawFound, drawNearest, drawPlace, showAll, titleOfPlace } from './drawing';
import { drawAdded, elementIn, markerFor } from './placedElements';
import { lookAround } from './shownMarkers';
import { doRefreshTableRI } from './tables';
import { runWhatIf } from './whatIf';

/** Runs when the place has got its names, or when that has taken too long: the first of them counts. */
export function refreshRadioInfluencia(): void {
  try {
    // An empty `sGeoCode` means the place has already been shown. Clearing it before `show` runs
    // makes the later of the two calls, look-up or timeout, return here. The value
    // "RefreshingChangeInd" is left alone because `showRadiusAgain` sets and clears it around its
    // own call.
    if (!page.sGeoCode) return;
    if (page.sGeoCode !== 'RefreshingChangeInd') page.sGeoCode = '';
    const radius = page.objRadioInfluencia;
    if (radius?.nRadio !== undefined) show(radius);
  } catch (error) {
    logFrameFailure('refreshRadioInfluencia', error);
  }
}

function show(radius: RadiusSettings): void {
  const { map } = page;
  if (!map) return;
  // Text that is no number gives 0, which `lookAround` takes as no limit.
  const kilometres = Number(radius.nRadio) || 0;
  const place = { lat: Number(radius.lat), lng: Number(radius.lng) };
  const isMember = radius.optCenter === 'filter';
  const found = elementIn(radius, 'search');
  const member = isMember ? elementIn(radius, 'center') : undefined;
  // This has to come before `runWhatIf`: once the dashboard is posted, `show` returns early, and
  // the map must hold the new place by then.
  keepPlace(place, kilometres);
  // All three writers run, but only the first field they return goes on to `runWhatIf`, so one
  // from the center wins over one from the search.
  const [field] = [...writeCenter(place, kilometres), ...writeSearch(found, radius), ...writeCenterMember(member)];
  drawPlace(map, place, kilometres, isMember ? '' : titleOfPlace(kilometres));
  if (field && runWhatIf(field)) return;

  const search = markerFor(found);
  const center = markerFor(member, place);
  Object.assign(page, { markerSearch: search?.marker, markerCenter: center?.marker });
  // Markers that were there already are dropped, as is a missing one. The rest are drawn before
  // `lookAround`, which sets the visibility of drawn markers and compares their titles and
  // pictures.
  const added = [center, search].flatMap((one) => (one?.isAdded ? one : []));
  drawAdded(added, radius.inf);
  const { inside, count, nearest } = lookAround(place, kilometres, center, search);
  drawFound(map, place, search?.marker);
  drawNearest(map, place, nearest?.marker);
  showAll(map, place, kilometres, inside, search?.marker);
  logTotals(inside.length);

  if (nearest) writeNearest(nearest);
  writeInside(count);
  call(stage, { updateInputVariables: [] });
  // The searched marker counts as inside at any distance, so it is taken out here and its key
  // comes back below only if wanted. With 0 kilometres the list starts empty, and the tables get
  // an empty text whatever it holds.
  const near = kilometres > 0 ? inside.filter((marker) => marker !== search?.marker) : [];
  const members = near.map(({ dimKey }) => dimKey);
  if (found?.key && isKeyWanted(radius)) members.push(found.key);
  page.aKeyElemsInside = members;
  // A list of one key ends with an empty one, or the server would take it for something else.
  doRefreshTableRI(kilometres > 0 ? (members.length === 1 ? [...members, ''] : members).join('_XWSepD_') : '');
}

/** The dashboard knows a map by the name of its frame. */
function keepPlace(place: LatLng, kilometres: number): void {
  const { oXylarMaps: maps, clsMapRegion } = stage;
  let map = mapOfFrame();
  if (!map && maps && clsMapRegion) {
    const own = { name: window.name, bMapReader: false, radioInfluencia: kilometres, bRadioEnabled: true };
    map = Object.assign(new clsMapRegion(), own);
    maps[window.name] = map;
  }
  // `place` is spread last, so its coordinates win over any that the looked-up names carry.
  if (map) map.infTemp = { ...page.objAutoLocationInf, ...place };
}

function logTotals(inside: number): void {
  const all = page.aMarkersInf.length;
  myLog(`Total Markers in MAP:${all}, Outside Limits:${all - inside}, Inside Limits:${inside}`);
}
