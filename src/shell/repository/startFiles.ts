/** Fetches what the server names for a start: the main page, the first dashboard, and more. */
import { device } from '../device';
import { downloadFiles } from '../foundation/download';
import { MSG_WITH_OVERLAY, steadyMobileMessage } from '../messages/wait';
import { addressInside, mainPageAddress } from '../stages/kept/cacheAddresses';
import { fetchData, fetchOwnPage, fetchSkeleton, hasOlder, isData } from '../stages/kept/fetching';
import { isOwnPage } from '../stages/kept/ownPages';
import type { Copy } from '../stages/kept/whoseCopy';
import type { Gathered } from './gathering';
import { keepMainPage, mainPage } from './mainPage';

type FileEnded = (ended: number, all: number) => void;

/** `copy`: the first dashboard's. Resolves with whether nothing is missing. */
export async function fetchStartFiles(
  { files, skeletonStage }: Gathered,
  copy: Copy,
  signal: AbortSignal,
): Promise<boolean> {
  const fileEnded: FileEnded = (ended, all) => {
    const percentage = Math.round((100 * ended) / all);
    if (!signal.aborted) {
      steadyMobileMessage(`Downloading additional files_MSGSEP_${percentage}`, MSG_WITH_OVERLAY, true, true);
    }
  };
  const all = [...files];
  const others = all.filter((path) => !isData(path) && !isOwnPage(path, copy.request));
  // The main page would read new data into an older page of the dashboard, so that its skeleton comes first. Otherwise that
  // follows once the main page shows.
  const [hasStage, missing] = await Promise.all([
    fetchStage(all, hasOlder(copy) ? skeletonStage : undefined, copy),
    downloadWithMainPage(others, fileEnded),
  ]);
  return hasStage && missing.length === 0;
}

async function downloadWithMainPage(files: readonly string[], fileEnded: FileEnded): Promise<string[]> {
  await keepMainPage();
  const missing = await downloadFiles(files, { fileEnded });
  mainPage.isOutdated = missing.some((path) => addressInside(path) === mainPageAddress());
  return missing;
}

/** The skeleton with the data, then the person's own page, which would not fit others. */
async function fetchStage(files: readonly string[], skeleton: string | undefined, copy: Copy): Promise<boolean> {
  const data = files.filter(isData);
  const page = files.find((path) => isOwnPage(path, copy.request));
  if (skeleton && !(await fetchSkeleton(copy, skeleton, data))) return false;
  const left = skeleton ? [] : data;
  const hasCome = page ? await fetchOwnPage(copy, page, left) : await fetchData(copy, left);
  return hasCome && data.every((path) => device.files.exists(addressInside(path) ?? ''));
}
