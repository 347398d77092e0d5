/**
 * Fetches a page of a dashboard for the device, with the data that it shows. An older copy is replaced whole or not at
 * all: half of it would put figures under another month.
 */
import { stageNumber } from '../../../webclient/common/device/deviceFiles';
import { stagePage } from '../../../webclient/common/requests/stagePages';
import { device } from '../../device';
import { downloadFiles, downloadTogether, pathOf } from '../../foundation/download';
import { space } from '../../foundation/space';
import { placeOnDevice } from '../skeletons/known';
import { addressInside, skeletonOnDevice, stageAddress } from './cacheAddresses';
import { dataOf, forgetData, noteData } from './keptData';
import { type Copy, noteCopy } from './whoseCopy';

/** What did not come, where the device still has an older copy of it. */
let missed: Copy | undefined;
let hadNoRoom = false;

export function noteMissed(copy: Copy): void {
  missed = copy;
  hadNoRoom = space.isFull;
}

/** Whether the device shows an older copy of the dashboard because no newer one would come. */
export function isOutdated(request: string): boolean {
  return missed !== undefined && stageNumber(missed.request) === stageNumber(request);
}

/** Whether the device was too full for it. */
export function isOutdatedForSpace(request: string): boolean {
  return hadNoRoom && isOutdated(request);
}

/** `path`: on the server. False when the device has no more than before. */
export async function fetchSkeleton(copy: Copy, path: string, files: readonly string[]): Promise<boolean> {
  if (!(await fetchWithData(copy, path, placeOnDevice(path), files))) return false;
  noteCopy(skeletonOnDevice(copy.request), copy);
  noteData(copy);
  return true;
}

/** The same for the person's own page. `bringsData`: they stand in the page itself. */
export async function fetchOwnPage(
  copy: Copy,
  path: string,
  files: readonly string[],
  bringsData = false,
): Promise<boolean> {
  if (bringsData) forgetData(copy.request);
  if (!(await fetchWithData(copy, path, path, files))) return false;
  const hasData = files.some(isData) || dataOf(copy.request)?.askedAt === copy.askedAt;
  if (!bringsData && hasData) noteData(copy, addressInside(path));
  return true;
}

async function fetchWithData(copy: Copy, path: string, place: string, files: readonly string[]): Promise<boolean> {
  if (!hasOlder(copy)) {
    const missing = await downloadFiles([path, ...files], { localPathFileList: [place, ...files] });
    return !missing.includes(pathOf(path));
  }
  const data = files.filter(isData);
  const [isThere] = await Promise.all([
    downloadTogether([path, ...data], [place, ...data]),
    downloadFiles(files.filter((file) => !isData(file))), // these come as they can
  ]);
  if (!isThere) noteMissed(copy);
  else if (isOutdated(copy.request)) missed = undefined;
  return isThere;
}

/** Whether the device has the dashboard already, from an earlier opening. */
export function hasOlder({ request, askedAt }: Copy): boolean {
  const data = dataOf(request);
  return data ? data.askedAt !== askedAt : device.files.exists(stageAddress(stagePage(stageNumber(request))));
}

export function isData(path: string): boolean {
  return path.includes('/offline/');
}
