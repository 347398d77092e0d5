/** Takes what people chose: from the dialog, from the server when the page starts, or anew for another indicator. */
import { page } from '../../../../page';
import { giveUpWaiting, stopLooking } from '../data/waits';
import { getCountry } from '../location/getCountry';
import { mapOfFrame } from '../settings/frameSettings';
import { myLog } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/location';
import '../settings/sharedValues/map';
import type { RadiusSettings } from '../settings/sharedValues/radius';
import { refreshRadioInfluencia } from './showSurroundings';
import { setMapStatus } from './whatIf';

/** In milliseconds, for whoever looks up what stands at the place. */
const LONGEST_LOOK_UP = 5000;

/** Looks once whether there is something to take. */
export function checkUpdateRadioInfluencia(): void {
  try {
    const stored = page.sRadioStartInf.replaceAll('&quot;', '"');
    const answer = stage.sGoogleMapUpdate;
    if (!stored && answer === '!') return;
    stopLooking();
    if (stored) take(stored);
    else if (answer && answer !== '*') {
      take(answer);
      setMapStatus('');
      // What the old place was called says nothing about the new one.
      page.objAutoLocationInf = { country: '', state: '', city: '', desc: '' };
    } else {
      page.bMustRefresh_RI = false;
      return;
    }
    page.sRadioStartInf = '';
    page.sGeoCode = 'waiting';
    setTimeout(refreshRadioInfluencia, LONGEST_LOOK_UP);
    void nameThePlace();
  } catch (error) {
    giveUpWaiting('checkUpdateRadioInfluencia', error);
  }
}

async function nameThePlace(): Promise<void> {
  const { lat, lng } = page.objRadioInfluencia ?? {};
  await getCountry({ lat: Number(lat), lng: Number(lng) });
  if (page.sGeoCode === 'waiting') refreshRadioInfluencia(); // there are no names
}

/** The map keeps the text: with another indicator, the dashboard needs it again. */
function take(text: string): void {
  const radius = JSON.parse(text) as RadiusSettings;
  const missing = ['lat', 'lng', 'nRadio', 'nCube'].filter((field) => radius[field] === undefined);
  if (missing.length > 0) myLog(`ERROR sRadioStartInf:${text}\n${'-'.repeat(40)}`);
  if (radius.optCenter === 'filter' && Number(radius.lat) === -1 && Number(radius.lng) === -1)
    Object.assign(radius, { optCenter: 'auto', lat: '', lng: '' });
  page.objRadioInfluencia = radius;
  objRadioInfluenciaLatLng();
  const map = mapOfFrame();
  if (map) map.sRadioStartInf = text;
}

/** Without a place, the usual one counts. */
export function objRadioInfluenciaLatLng(): void {
  const radius = page.objRadioInfluencia;
  if (!radius) return;
  radius.lat = degrees(radius.lat, page.default_lat);
  radius.lng = degrees(radius.lng, page.default_lng);
}

function degrees(value: string | number | undefined | null, usual: number): number {
  return Number.parseFloat(String(value ?? '') || String(usual));
}

/** Looks once whether the dashboard has found what lies there for the new indicator. */
export function RefreshingChangeInd_ForRadio(): void {
  try {
    const answer = stage.sGoogleMapUpdate ?? '';
    if (answer.indexOf('optCenter') < 1) return;
    page.intervalFunKill = 0;
    stopLooking();
    stage.sGoogleMapUpdate = '';
    page.objRadioInfluencia = JSON.parse(answer) as RadiusSettings;
    objRadioInfluenciaLatLng();
    showRadiusAgain();
  } catch (error) {
    giveUpWaiting('RefreshingChangeInd_ForRadio', error);
  }
}

/** After ten seconds, nobody waits for that any more. */
export function KillInterval_ForRadio(): void {
  if (page.intervalFunKill) stopLooking();
  page.intervalFunKill = 0;
}

/** The place is the same, but the markers are new. */
export function showRadiusAgain(): void {
  page.sGeoCode = 'RefreshingChangeInd';
  refreshRadioInfluencia();
  page.sGeoCode = '';
}
