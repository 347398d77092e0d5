/** Pages ask by these names whether the device has something, and get one of two calls for an answer. */
import { DeviceFileError } from '../../../surroundings/device/device';
import { device } from '../../device';
import { skeletonOnDevice } from '../kept/cacheAddresses';
import { genSkeletonFrame } from './display';
import { skeletonAddress } from './known';

type Found = (address: string) => void;
type Missed = (error: DeviceFileError) => void;

/** `name`: the skeleton's, or that of its dashboard. Without a call of one's own the skeleton shows. */
export function checkSkeletonStageFile(name = '', found: Found = genSkeletonFrame, missed?: Missed): void {
  if (name) checkIfFileExists(name.endsWith('.html') ? skeletonAddress(name) : skeletonOnDevice(name), found, missed);
}

export function checkIfFileExists(address = '', found?: Found, missed?: Missed): void {
  if (device.files.exists(address)) found?.(address);
  else missed?.(new DeviceFileError('NOT_FOUND_ERR', 'No such file', address));
}
