/**
 * Fetches a page of a dashboard for the device, with the data that it shows. An older copy is replaced whole or not at
 * all: half of it would put figures under another month.
 */
import { stageNumber } from '../../../webclient/common/device/deviceFiles';
import { hasStageForm, parsePage } from '../../../webclient/common/requests/kindOfAnswer';
import { stagePage } from '../../../webclient/common/requests/stagePages';
import { device } from '../../device';
import { downloadFiles, downloadTogether } from '../../foundation/download';
import { space } from '../../foundation/space';
import { placeOnDevice } from '../skeletons/known';
import { addressInside, skeletonOnDevice, stageAddress } from './cacheAddresses';
import { dataNotes, dataOf, isOtherChoice, withoutData } from './keptData';
import { type Copy, copyNote, isOfSignedIn } from './whoseCopy';

/** The numbers of dashboards that did not come, where the device has an older copy, and whether it was too full for them. */
const missed = new Map<string, boolean>();

/** The dashboard's figures count as older until newer ones come, also once the server can be reached again. */
export function noteMissed(request: string): void {
  missed.set(stageNumber(request), space.isFull);
}

/** Whether the device shows an older copy of the dashboard because no newer one would come. */
export function isOutdated(request: string): boolean {
  return missed.has(stageNumber(request));
}

/** Whether the device was too full for it. */
export function isOutdatedForSpace(request: string): boolean {
  return missed.get(stageNumber(request)) === true;
}

/** `path`: on the server. False when the device has no more than before. */
export function fetchSkeleton(copy: Copy, path: string, files: readonly string[]): Promise<boolean> {
  return fetchWithData(copy, path, placeOnDevice(path), files, (isEmpty) => {
    const last = dataOf(copy.request);
    const hasData = files.some(isData) || (last !== undefined && !isOtherChoice(copy.request));
    return [copyNote(skeletonOnDevice(copy.request), copy), ...(hasData ? dataNotes(copy, isEmpty) : [])];
  });
}

/** The same for the person's own page. `bringsData`: without files of their own, they stand in the page itself. */
export function fetchOwnPage(copy: Copy, path: string, files: readonly string[], bringsData = false): Promise<boolean> {
  return fetchWithData(copy, path, path, files, (isEmpty) => {
    const hasData = files.some(isData) || dataOf(copy.request)?.askedAt === copy.askedAt;
    if (hasData) return dataNotes(copy, isEmpty, addressInside(path));
    return bringsData ? withoutData(copy.request) : [];
  });
}

/** The data alone, where the server names no page with them. */
export async function fetchData(copy: Copy, files: readonly string[]): Promise<boolean> {
  if (files.length === 0) return true;
  const isRenewal = hasOlder(copy);
  return downloadTogether(files, files, (missing) => {
    const isEnough = missing.length === 0 || (!isRenewal && missing.length < files.length);
    return isEnough && !isOvertaken(copy) ? new Map(dataNotes(copy)) : undefined;
  });
}

/**
 * An older copy is replaced whole, or stays. Where there is none, a first one may lack data. `notes` learns whether it has
 * none at all.
 */
async function fetchWithData(
  copy: Copy,
  path: string,
  place: string,
  files: readonly string[],
  notes: (isEmpty: boolean) => Iterable<[name: string, text: string | undefined]>,
): Promise<boolean> {
  const data = files.filter(isData);
  const isRenewal = hasOlder(copy);
  const address = addressInside(place) ?? '';
  const notesOn = (missing: readonly string[]) => {
    const isEnough = missing.length === 0 || (!isRenewal && !missing.includes(address));
    if (!isEnough || isOvertaken(copy)) return undefined;
    const isEmpty = data.length > 0 ? missing.length === data.length : dataOf(copy.request)?.isEmpty === true;
    return new Map(notes(isEmpty));
  };
  const [isThere] = await Promise.all([
    downloadTogether([path, ...data], [place, ...data], notesOn, new Map([[address, isStage]])),
    downloadFiles(files.filter((file) => !isData(file))), // these come as they can
  ]);
  if (!isThere && isRenewal && !isOvertaken(copy)) noteMissed(copy.request);
  else if (isThere) missed.delete(stageNumber(copy.request));
  return isThere;
}

/** Whether nobody is to have it any more. What is from a time to come is no newer: the phone's clock was wrong then. */
function isOvertaken(copy: Copy): boolean {
  if (!isOfSignedIn(copy)) return true;
  const kept = dataOf(copy.request)?.askedAt ?? 0;
  return kept > copy.askedAt && kept <= Date.now();
}

/** Whether the device has the dashboard already, from an earlier opening. */
export function hasOlder({ request, askedAt }: Copy): boolean {
  const data = dataOf(request);
  if (data?.isEmpty) return false;
  return data ? data.askedAt !== askedAt : device.files.exists(stageAddress(stagePage(stageNumber(request))));
}

/** Servers send a page to sign in as if all were well. */
const isStage = (text: string): boolean => hasStageForm(parsePage(text));

export function isData(path: string): boolean {
  return path.includes('/offline/');
}
