import { logFailure } from '../../../webclient/common/log';
import { XWuserDirPath } from '../../addresses';
import { device } from '../../device';
import { addressInside } from './cacheAddresses';

/** The lists of a dashboard's dimension filters are stale once it is renewed. Only files of the client's own folder go. */
export function deleteDimFiltersFiles(names?: readonly string[] | null): void {
  for (const name of names ?? []) {
    const address = addressInside(name);
    if (!address || !/^[^/]+$/.test(address.slice(XWuserDirPath.length))) continue;
    device.files.remove(address).catch((error) => logFailure('deleteDimFiltersFiles', error));
  }
}
