import { isChangedStage } from '../../../webclient/common/device/deviceFiles';
import { noteOpened } from '../opened';
import { takePlace } from '../opening/way';
import { setEmptySkeletonToXylarMain } from '../skeletons/display';
import { skeletonOnDevice } from './cacheAddresses';
import { hasOtherData, hasPage, pageOfData, requestOfData } from './keptData';

/**
 * The device's data of the dashboard may be those of a filter or a period that the user chose last, or newer than its
 * page. Then it shows as it was when they came, as they would be wrong under anything else. False when they are as the
 * dashboard is kept.
 */
export function openWithKeptChoices(request: string): boolean {
  const [kept, page] = [requestOfData(request), pageOfData(request)];
  if (!kept || !page || hasOtherData(request) || (!isChangedStage(kept) && hasPage(kept))) return false;
  noteOpened(kept);
  // Only a skeleton can stand in front of what starts from it.
  takePlace(() => setEmptySkeletonToXylarMain(page), page === skeletonOnDevice(kept) ? page : undefined);
  return true;
}
