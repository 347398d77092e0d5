/** The page of the first dashboard: the main page brings it by itself, from where the device keeps it without choices. */

import { logFailure } from '../../../webclient/common/log';
import { parsePage } from '../../../webclient/common/requests/kindOfAnswer';
import { device } from '../../device';
import { stageAddress } from './cacheAddresses';
import { dataNotes, dataOf, hasPage, pageOfData } from './keptData';
import type { Copy } from './whoseCopy';

/** The device's data may belong to other choices than the page there says: then the page that fits them goes there. */
export async function fitFirstPage(stage: string): Promise<void> {
  const [address, data, fitting] = [stageAddress(stage), dataOf(stage), pageOfData(stage)];
  if (!data || hasPage(stage)) return;
  try {
    await device.files.writeNotes(new Map(), [address]); // rather none than a wrong one
    if (!fitting) return;
    await device.files.copy(fitting, address);
    await device.files.writeNotes(new Map(dataNotes(data, data.isEmpty, address)));
  } catch (error) {
    logFailure('fitFirstPage', error);
  }
}

/** The filters and periods that the server made the person's page for. */
export async function valuesInPage(stage: string): Promise<string | null | undefined> {
  const page = dataOf(stage)?.page;
  const text = page && (await device.files.readText(page).catch(() => ''));
  return text && parsePage(text).getElementById('inpStageParams')?.getAttribute('value');
}

/** What has come was asked for without choices, but the server went on with the last ones: `last` is the request for it. */
export async function takeUpChoices(copy: Copy, last: string): Promise<void> {
  const { isEmpty, page } = dataOf(copy.request) ?? {};
  copy.request = last;
  await device.files.writeNotes(new Map(dataNotes(copy, isEmpty, page)));
}
