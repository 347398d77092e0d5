/** Fetches what the server names for a start: the main page, the first dashboard, and more. */
import { device } from '../device';
import { downloadFiles, pathOf } from '../foundation/download';
import { MSG_WITH_OVERLAY, steadyMobileMessage } from '../messages/wait';
import { addressInside, mainPageAddress } from '../stages/kept/cacheAddresses';
import { fetchOwnPage, fetchSkeleton, hasOlder, isData } from '../stages/kept/fetching';
import { noteData } from '../stages/kept/keptData';
import { isOwnPage } from '../stages/kept/ownPages';
import type { Copy } from '../stages/kept/whoseCopy';
import type { Gathered } from './gathering';

type FileEnded = (ended: number, all: number) => void;

export const mainPage = {
  /** No newer one would come at the last start: an older copy shows. */
  isOutdated: false,
};

/** `copy`: the first dashboard's. Resolves with whether nothing is missing. */
export async function fetchStartFiles(gathered: Gathered, copy: Copy, signal: AbortSignal): Promise<boolean> {
  const fileEnded: FileEnded = (ended, all) => {
    const percentage = Math.round((100 * ended) / all);
    if (!signal.aborted) {
      steadyMobileMessage(`Downloading additional files_MSGSEP_${percentage}`, MSG_WITH_OVERLAY, true, true);
    }
  };
  return hasOlder(copy) ? renew(gathered, copy, fileEnded) : fetchFirst([...gathered.files], copy, fileEnded);
}

/** The skeleton follows once the main page shows. */
async function fetchFirst(files: readonly string[], copy: Copy, fileEnded: FileEnded): Promise<boolean> {
  const missing = await downloadWithMainPage(files, fileEnded);
  const page = files.find((path) => isOwnPage(path, copy.request));
  const hasPage = page !== undefined && !missing.includes(pathOf(page));
  if (files.some(isData)) noteData(copy, hasPage ? addressInside(page) : undefined);
  return missing.length === 0;
}

/** The main page would read new data into the older page of the dashboard, so that its skeleton comes first. */
async function renew({ files, skeletonStage }: Gathered, copy: Copy, fileEnded: FileEnded): Promise<boolean> {
  const others = [...files].filter((path) => !isData(path) && !isOwnPage(path, copy.request));
  const [hasStage, missing] = await Promise.all([
    renewStage([...files], skeletonStage, copy),
    downloadWithMainPage(others, fileEnded),
  ]);
  return hasStage && missing.length === 0;
}

async function downloadWithMainPage(files: readonly string[], fileEnded: FileEnded): Promise<string[]> {
  const missing = await downloadFiles(files, { fileEnded });
  mainPage.isOutdated = missing.some((path) => addressInside(path) === mainPageAddress());
  return missing;
}

/** The skeleton with the data, then the person's own page, which would not fit others. */
async function renewStage(files: readonly string[], skeleton: string | undefined, copy: Copy): Promise<boolean> {
  const data = files.filter(isData);
  const page = files.find((path) => isOwnPage(path, copy.request));
  if (skeleton && !(await fetchSkeleton(copy, skeleton, data))) return false;
  const left = skeleton ? [] : data;
  const hasPage = page ? await fetchOwnPage(copy, page, left) : (await downloadFiles(left)).length === 0;
  return hasPage && data.every((path) => device.files.exists(addressInside(path) ?? ''));
}
