/** Has the server look for what lies around the chosen place. The dashboard asks, and the dialog of the radius does. */
import { page, pageWith, type StagePage } from '../../../page';
import { logCaught, myLogD } from '../../common/log';
import { requestCallback } from '../../common/requests/callbackRequests';
import { readablePage } from '../../common/windows/otherPages';
import type { Key } from '../../data/catalogue/cubes';
import './handOver';

declare module '../../../page' {
  interface PageState {
    /** No radius is being looked up. */
    bAjaxCompleted: boolean;
  }
}
page.bAjaxCompleted ??= true;

type Value = string | number | boolean;
/** What people chose and what was found, as the map keeps it. */
type Radius = Readonly<Record<string, Value>>;

const CHOSEN = ['nRadio', 'optCenter', 'nCube', 'nDim', 'nDimImg', 'dimKeysFilters', 'nDimCercana', 'paramDimCercana'];
const FOUND = ['img', 'search_distance', 'search_marker', 'search_eas', 'center_marker', 'center_eas', 'inf'];
const DATA = [
  'sIndicators',
  'PeriodKey',
  'InitialDate',
  'FinalDate',
  'AllPeriods',
  'bAlarm',
  'sFilter',
  'sLevels',
  'lat_ID',
  'lng_ID',
];

/**
 * True when there is nothing to look for. The new settings come into `sGoogleMapUpdate` when a map asks that has changed
 * its indicator. For the dialog they are stored, and what loads the map anew is left there.
 */
export function upDateInfluencia(
  map: number,
  dataRequest: unknown,
  radius?: string | null,
  isOtherIndicator = false,
): boolean {
  if (!dataRequest || !radius) return true;
  try {
    const data = readDataRequest(String(dataRequest));
    const chosen = JSON.parse(radius);
    page.bAjaxCompleted = false;
    void lookUp(map, data, chosen, isOtherIndicator);
  } catch (error) {
    logCaught('Error, function:upDateInfluencia,  ', error);
  }
  return false;
}

/** The reply names it, and is read without it. */
export function receiveInfo(): void {}

/** "{sIndicators:11 _XWComa_PeriodKey:4}" */
export function readDataRequest(text: string): Record<string, string> {
  const entries = text.slice(1, -1).split(' _XWComa_');
  return Object.fromEntries(
    entries.map((entry) => {
      const colon = entry.indexOf(':');
      return [entry.slice(0, colon), entry.slice(colon + 1)];
    }),
  );
}

async function lookUp(map: number, data: Readonly<Record<string, string>>, radius: Radius, isOtherIndicator: boolean) {
  const chosen = Object.fromEntries(CHOSEN.map((name) => [name, radius[name] ?? '']));
  const bEnableSearch = [true, 1, '1', 'true'].includes(radius.bEnableSearch ?? false) ? 1 : 0;
  const fields = {
    ...chosen,
    paramDim: radius.optCenter === 'filter' ? radius.paramDim : -1, // else the server need not look for the place
    paramDimBack: radius.paramDim,
    lat_Origen: radius.lat,
    lng_Origen: radius.lng,
    bEnableSearch,
    ...Object.fromEntries(DATA.map((name) => [name, data[name]])),
    mapID: `MAP${map}`,
    currentInd: shownIndicator(map),
    callFrom: 'upDateInfluencia',
  };
  const texts = Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value ?? '')]));
  try {
    const reply = await requestCallback(addressOfSearch(), 'receiveInfo', texts);
    if (isOtherIndicator && String(shownIndicator(map)) !== texts.currentInd) return; // that of the next one is to come
    const { info } = reply as { info: Radius };
    const found = Object.fromEntries(FOUND.map((name) => [name, info[name]]));
    const place = { lat: Number(info.lat) ? info.lat : radius.lat, lng: Number(info.lng) ? info.lng : radius.lng };
    const settings = { ...chosen, paramDim: radius.paramDim, bEnableSearch, ...place, search_ElemCercana: 0, ...found };
    handOver(map, JSON.stringify(settings), isOtherIndicator);
    page.bAjaxCompleted = true;
  } catch (error) {
    myLogD(`CONNECTION ERROR:${error instanceof Error ? error.message : error}`);
  }
}

function handOver(map: number, settings: string, isOtherIndicator: boolean): void {
  if (isOtherIndicator) {
    page.sGoogleMapUpdate = settings;
    return;
  }
  const dashboard = pageWith<StagePage>(parent, 'saveRDI');
  if (!dashboard) return;
  dashboard.saveRDI(`MAP${map}`, 'EditRDI', settings);
  dashboard.sGoogleMapUpdate = `parent.googleMaps_MapReg${map}(true)`;
}

/** This page, or the one around the dialog. */
function dashboardPage(): StagePage | undefined {
  return pageWith<StagePage>(window, 'onServer') ?? pageWith<StagePage>(parent, 'onServer');
}

function addressOfSearch(): string {
  const name = 'gmFiltersForLatLng.php';
  const dashboard = dashboardPage();
  return dashboard ? dashboard.onServer(`${dashboard.jsDir}${name}`) : name;
}

function shownIndicator(map: number): Key {
  const [here, around] = [window, parent].map(
    (frame) => readablePage(frame)?.aGoogleMapConfig?.[`MapReg${map}`]?.CurrentInd,
  );
  return here ?? around ?? -1;
}
