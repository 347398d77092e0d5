import { logFailure } from '../../webclient/common/log';
import { XWuserDirPath } from '../addresses';
import { device } from '../device';

/** The lists of a dashboard's dimension filters are stale once it is renewed. Only files of the client's own folder go. */
export function deleteDimFiltersFiles(names: readonly string[] = []): void {
  for (const name of names) {
    if (/[\\/]|%2f|%5c|^\.\.?$/i.test(name)) continue;
    device.files.remove(XWuserDirPath + name).catch((error) => logFailure('deleteDimFiltersFiles', error));
  }
}
