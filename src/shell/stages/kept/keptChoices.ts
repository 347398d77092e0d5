import { isChangedStage } from '../../../webclient/common/deviceFiles';
import { device } from '../../device';
import { noteOpened } from '../opened';
import { showSkeleton, startFromSkeleton } from '../skeletons/display';
import { skeletonOnDevice } from './cacheAddresses';
import { hasOtherData, requestOfData } from './keptData';

/**
 * The device's data of the dashboard may be those of a filter or a period that the user chose last. Then it shows with
 * that choice, as the data would be wrong under any other. False when they are as the dashboard is kept.
 */
export function openWithKeptChoices(request: string): boolean {
  const kept = requestOfData(request);
  const skeleton = skeletonOnDevice(request);
  if (!kept || !isChangedStage(kept) || hasOtherData(request) || !device.files.exists(skeleton)) return false;
  noteOpened(kept);
  showSkeleton(skeleton).then(() => startFromSkeleton(skeleton));
  return true;
}
