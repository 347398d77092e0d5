/** A person's own pages of a dashboard: as it is kept, and with each choice of filters or period. */
import { stageNumber } from '../../../webclient/common/device/deviceFiles';
import { logFailure } from '../../../webclient/common/log';
import { stagePage } from '../../../webclient/common/requests/stagePages';
import { device } from '../../device';
import { repository } from '../../repository/repository';
import { stageAddress } from './cacheAddresses';
import { dataOf } from './keptData';

export function isOwnPage(path: string, request: string): boolean {
  const name = path.slice(path.lastIndexOf('/') + 1);
  return name.startsWith(`appcache_${stageNumber(request)}_`) && name.endsWith(`_${repository.XWuserkey}.html`);
}

/** The addresses of those on the device. */
export async function ownPages(request: string): Promise<string[]> {
  if (!stageNumber(request)) return [];
  const folder = new URL('.', stageAddress(request)).href;
  const names = await device.files.list(folder);
  return names.filter((name) => isOwnPage(name, request)).map((name) => folder + encodeURIComponent(name));
}

/** Where the data are kept apart from the pages, only the page of the last choice can be opened again. */
export async function removeOldChoices(request: string): Promise<void> {
  const data = dataOf(request);
  if (!data?.page) return;
  const staying = [data.page, stageAddress(stagePage(stageNumber(request)))];
  try {
    const pages = await ownPages(request);
    await Promise.all(pages.filter((page) => !staying.includes(page)).map((page) => device.files.remove(page)));
  } catch (error) {
    logFailure('removeOldChoices', error);
  }
}
