/** Asks the server for the geofences of a map, and to delete one. */
import { page } from '../../../page';
import { isLogging, myLogD } from '../../common/log';
import { requestCallback } from '../../common/requests/callbackRequests';
import { isSet } from '../../common/values/flags';
import '../../common/pageContext';
import type { Key } from '../../data/catalogue/cubes';
import '../../stage/lifeCycle/thisStage';
import './handOver';

/** A geofence as the server keeps it. */
export interface StoredGeofence {
  cerca: string;
  /** "37.4,-6|37.5,-5.9|…". */
  points: string;
  /** Six digits without "#". */
  color: string;
  claAna: Key;
  claDim: Key;
  claDimElem: Key;
}

/** In milliseconds, while another request is outstanding. */
const UNTIL_NEXT_TRY = 100;

/** The list comes into `sGoogleMapCercas`, where the request stands until then. `dimensions`: "1|2". */
export async function getCercas(
  analysis: Key,
  cube: Key,
  dimensions: string,
  filter: string,
  mapId: string,
): Promise<void> {
  const fields = { pAnaKey: analysis, pCube: cube, pDim: dimensions, pFilter: filter, pSaveGet: 'get', pMapID: mapId };
  page.sGoogleMapCercas[mapId] = fields;
  const isLatest = () => page.sGoogleMapCercas[mapId] === fields; // the frame takes the first list that it finds
  const take = (reply: Parameters<typeof afterGetCercas>[0]) => afterGetCercas(isLatest() ? reply : null);
  await ask('getCercas', fields, 'afterGetCercas', take);
}

/** Whether it is deleted: a map keeps the geofence until then. */
export async function deleteCercas(
  cube: Key,
  dimension: Key,
  member: Key,
  name: string,
  analysis: Key,
): Promise<boolean> {
  const about = { pAnaKey: analysis, pCube: cube, pDim: dimension, pFilter: member, pCerca: name };
  return (await ask('deleteCercas', { ...about, pSaveGet: 'delete' }, 'afterDeleteCercas', afterDeleteCercas)) ?? false;
}

export function afterGetCercas(reply?: { mapID: string; cercas: readonly StoredGeofence[] } | null): void {
  page.bWaitAjax = false;
  if (!reply) return;
  const names = reply.cercas.map(({ cerca }) => `   ${cerca}`);
  if (isLogging()) for (const line of [`afterGetCercas, Cercas loaded:${names.length}`, ...names]) myLogD(line);
  page.sGoogleMapCercas[reply.mapID] = reply.cercas;
}

export function afterDeleteCercas(reply?: { error?: boolean | string; errorDesc?: string } | null): boolean {
  page.bWaitAjax = false;
  const { error, errorDesc = '' } = reply ?? {};
  const isRefused = isSet(error);
  const message = isRefused ? `ERROR while... ${errorDesc}` : errorDesc;
  myLogD(message);
  if (isRefused) alert(message); // the geofence stays, and people want to know why
  return !isRefused;
}

/** One request of this kind runs at a time; the next one waits. A failure is told, and has no result. */
async function ask<Reply, Result>(
  name: string,
  fields: Readonly<Record<string, Key>>,
  callback: string,
  take: (reply: Reply) => Result,
): Promise<Result | undefined> {
  while (page.bWaitAjax) await new Promise((resolve) => setTimeout(resolve, UNTIL_NEXT_TRY));
  page.bWaitAjax = true;
  const texts = Object.fromEntries(Object.entries(fields).map(([field, value]) => [field, String(value)]));
  try {
    return take((await requestCallback(`${page.jsDir}gmSaveCercas.php`, callback, texts)) as Reply);
  } catch (error) {
    page.bWaitAjax = false;
    alert(`${name}, CONNECTION ERROR:${error instanceof Error ? error.message : error}`);
    return undefined;
  }
}
