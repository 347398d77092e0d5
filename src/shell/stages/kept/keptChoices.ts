import { isChangedStage } from '../../../webclient/common/device/deviceFiles';
import { device } from '../../device';
import { noteOpened } from '../opened';
import { setEmptySkeletonToXylarMain, setSkeletonFrame } from '../skeletons/display';
import { skeletonOnDevice } from './cacheAddresses';
import { hasOtherData, requestOfData } from './keptData';

/**
 * The device's data of the dashboard may be those of a filter or a period that the user chose last. Then it shows with
 * that choice, as the data would be wrong under any other. False when they are as the dashboard is kept.
 */
export function openWithKeptChoices(request: string): boolean {
  const kept = requestOfData(request);
  if (!kept || !isChangedStage(kept) || hasOtherData(request) || !device.files.exists(skeletonOnDevice(request))) {
    return false;
  }
  showKept(kept);
  return true;
}

/** Opens a dashboard as it was when its data were fetched. */
export function showKept(request: string): void {
  const skeleton = skeletonOnDevice(request);
  noteOpened(request);
  setSkeletonFrame(skeleton).then(() => setEmptySkeletonToXylarMain(skeleton));
}
