/**
 * The device has the data of a dashboard once for each person, under names that don't say what was chosen in it: filters,
 * or a period. Only a page that was made with the same choices may show them.
 */

import type { Notes } from '../../../surroundings/device/device';
import { isChangedStage } from '../../../webclient/common/device/deviceFiles';
import { device } from '../../device';
import { dataAddress, skeletonOnDevice, stageAddress } from './cacheAddresses';
import { type Copy, copyNote, isOthersCopy, ownCopy } from './whoseCopy';

interface KeptData extends Copy {
  /** The address of the person's own page that came with them. */
  page?: string;
  /** None of them came: the pages are there without figures. */
  isEmpty?: boolean;
}

/** To be written together with the data. `page`: the address of the person's own page, where that comes, too. */
export function dataNotes(copy: Copy, isEmpty = false, page?: string): [name: string, text: string][] {
  const data: KeptData = { ...copy, isEmpty };
  const own: KeptData = { ...copy, page };
  return [copyNote(dataAddress(copy.request), data), ...(page ? [copyNote(pageNote(copy.request), own)] : [])];
}

/** The dashboard's pages bring their data themselves. */
export function withoutData(request: string): Notes {
  return new Map([dataAddress(request), pageNote(request)].map((name) => [name, undefined]));
}

/** The page can come after the data, from the same opening. */
export function dataOf(request: string): KeptData | undefined {
  const data = ownCopy<KeptData>(dataAddress(request));
  const own = ownCopy<KeptData>(pageNote(request));
  return data && own?.askedAt === data.askedAt ? { ...data, page: own.page } : data;
}

const pageNote = (request: string) => `${dataAddress(request)}page`;

/** What the device's data of this dashboard were fetched for. */
export function requestOfData(request: string): string | undefined {
  return dataOf(request)?.request;
}

/** Whether something else was chosen in the dashboard when its data were fetched. */
export function isOtherChoice(request: string): boolean {
  const kept = requestOfData(request);
  return kept !== undefined && stageAddress(kept) !== stageAddress(request);
}

/** Whether a choice is asked for that the device has no data of. */
export function hasOtherData(request: string): boolean {
  return isChangedStage(request) && isOtherChoice(request);
}

/** Whether the device has the page that is asked for, and the data that belong to it. */
export function hasPage(request: string): boolean {
  const address = stageAddress(request);
  const data = dataOf(request);
  return device.files.exists(address) && (!data || data.page === address);
}

/** Whether the dashboard can start from its skeleton: that leads to the data of whoever it was made for. */
export function hasSkeleton(request: string): boolean {
  const address = skeletonOnDevice(request);
  const data = dataOf(request);
  const isFitting = !data || ownCopy(address)?.askedAt === data.askedAt;
  return isFitting && !isOthersCopy(address) && device.files.exists(address);
}

/** Whether its skeleton shows what is asked for, with the data that belong to it. */
export function startsFromSkeleton(request: string): boolean {
  return hasSkeleton(request) && !isOtherChoice(request);
}

/** The page that shows the data as they were fetched: the skeleton, or, where that does not fit them, the own one. */
export function pageOfData(request: string): string | undefined {
  const data = dataOf(request);
  if (data && hasSkeleton(request)) return skeletonOnDevice(request);
  return data?.page && device.files.exists(data.page) ? data.page : undefined;
}

/** Whether the dashboard can be opened without the server. */
export function isKept(request: string): boolean {
  return hasPage(request) || (!hasOtherData(request) && pageOfData(request) !== undefined);
}
