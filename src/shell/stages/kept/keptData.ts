/**
 * The device has the data of a dashboard once, under names that don't say what was chosen in it: filters, or a period.
 * Only the skeleton that came with them was made with the same choices.
 */

import { isChangedStage, stageNumber } from '../../../webclient/common/device/deviceFiles';
import { stagePage } from '../../../webclient/common/requests/stagePages';
import { remember } from '../../remember';
import { stageAddress } from './cacheAddresses';

/** The requests that the data were fetched for, by the address of the dashboard as it is kept. */
const STORE = 'stageDataRequests';

export function noteData(request: string): void {
  store({ ...requests(), [placeOf(request)]: request });
}

/** The dashboard's pages bring their data themselves. */
export function forgetData(request: string): void {
  store({ ...requests(), [placeOf(request)]: undefined });
}

/** What the device's data of this dashboard were fetched for. */
export function requestOfData(request: string): string | undefined {
  return requests()[placeOf(request)];
}

/** Whether something else was chosen in the dashboard when its data were fetched. */
export function hasOtherData(request: string): boolean {
  const kept = requestOfData(request);
  return kept !== undefined && isChangedStage(request) && stageAddress(kept) !== stageAddress(request);
}

function requests(): Partial<Record<string, string>> {
  return JSON.parse(localStorage.getItem(STORE) ?? '{}');
}

function store(known: Partial<Record<string, string>>): void {
  remember(STORE, JSON.stringify(known));
}

function placeOf(request: string): string {
  return stageAddress(stagePage(stageNumber(request)));
}
