/** Finds out which country, state, city and address a place has. A radius around it then shows with them. */
import { page } from '../../../../page';
import type { AddressPart, LatLng } from '../../../../surroundings/mapping/engine';
import { refreshRadioInfluencia } from '../radius/showSurroundings';
import { logFrameFailure, myLog } from '../settings/log';
import '../settings/sharedValues/location';
import '../settings/sharedValues/radius';

interface PlaceNames {
  country: string;
  state: string;
  city: string;
  /** The address in one line. */
  desc: string;
}

/** The place that was asked for last: an answer that comes later names another one. */
let latest: LatLng | undefined;

export async function getCountry(at: LatLng): Promise<void> {
  try {
    latest = at;
    if (!page.geocoder) throw new Error('There is no geocoder');
    const address = await page.geocoder.lookUp(at).catch(logReason);
    const isKnown = address && ('line' in address || address.parts.length > 0);
    if (!isKnown || latest !== at) return;
    page.objAutoLocationInf = 'line' in address ? namesInLine(address.line) : namesInParts(address.parts);
    page.sGeoCode = 'done';
    refreshRadioInfluencia();
  } catch (error) {
    logFrameFailure('getCountry', error);
  }
}

function logReason(reason: Error): undefined {
  const detail = page.bMapKit ? 'Failed' : `Status:${reason.message}`;
  myLog(`Detectando Lat&Lng, function:getCountry,  ${detail}`);
}

/** "Calle Sierpes 1, Sevilla, Andalucía, Spain": the last three pieces, as they stand. */
export function namesInLine(line: string): PlaceNames {
  const [country = '', state = '', city = ''] = line.split(',').reverse();
  return { country, state, city, desc: line };
}

export function namesInParts(parts: readonly AddressPart[]): PlaceNames {
  const names: Partial<Record<string, string>> = {};
  for (const { type, name, line } of parts) names[type] = type === 'street_address' ? line : name;
  const { locality = '', neighborhood = '', route = '', street_number: number, street_address: street } = names;
  const isStreetOnly = !route && street;
  return {
    country: names.country ?? '',
    state: names.administrative_area_level_1 ?? '',
    city: names.administrative_area_level_2 || locality,
    desc: isStreetOnly ? before(locality, street) : [neighborhood, route, number].filter(Boolean).join(', '),
  };
}

/** The address up to where the city's name begins. */
function before(locality: string, address: string): string {
  const end = locality ? address.indexOf(locality) : -1;
  return end < 0 ? address : address.slice(0, end);
}
