/**
 * The device's data of a dashboard may be those of a filter or a period that people chose last, or newer than its page. They
 * would be wrong under anything else.
 */
import { logFailure } from '../../../webclient/common/log';
import { parsePage } from '../../../webclient/common/requests/kindOfAnswer';
import { device } from '../../device';
import { stageAddress } from './cacheAddresses';
import { dataNotes, dataOf, hasOtherData, hasPage, pageOfData } from './keptData';
import type { Copy } from './whoseCopy';

/** Puts the page that fits the data where the dashboard is opened from. */
export async function fitPage(request: string): Promise<void> {
  const address = stageAddress(request);
  const data = dataOf(request);
  const fitting = pageOfData(request);
  if (!data || hasPage(request) || hasOtherData(request)) return;
  try {
    await device.files.writeNotes(new Map(), [address]); // rather none than a wrong one
    if (!fitting) return;
    await device.files.copy(fitting, address);
    await device.files.writeNotes(new Map(dataNotes(data, data.isEmpty, address)));
  } catch (error) {
    logFailure('fitPage', error);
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
