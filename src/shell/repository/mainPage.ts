/**
 * The main page on the device. A server may send something else in its place as if all were well, such as a page to sign
 * in, and no text tells them apart. So the one that has worked last stays until the new one has shown that it is one.
 */
import { logFailure } from '../../webclient/common/log';
import { device } from '../device';
import { network } from '../reachability';
import { mainPageAddress } from '../stages/kept/cacheAddresses';

export const mainPage = {
  /** No newer one would come at the last start: an older copy shows. */
  isOutdated: false,
};

/** Beside the other one, as its addresses begin there. */
const earlierAddress = () => mainPageAddress().replace(/\.html$/, '.earlier.html');

/** To be called before a new one comes. */
export async function keepMainPage(): Promise<void> {
  const address = mainPageAddress();
  const earlier = earlierAddress();
  if (!device.files.exists(address) || device.files.exists(earlier)) return;
  await device.files.copy(address, earlier).catch((error) => logFailure('keepMainPage', error)); // there may be no room
}

/** The one that shows has shown what it is. */
export async function trustMainPage(): Promise<void> {
  const earlier = earlierAddress();
  if (!device.files.exists(earlier)) return;
  await device.files.remove(earlier).catch((error) => logFailure('trustMainPage', error));
}

/**
 * What has come is no main page. False where the device has no earlier one, either. Without the server nothing has come:
 * what there is stays, as it may work the next time.
 */
export async function restoreMainPage(): Promise<boolean> {
  const address = mainPageAddress();
  const earlier = earlierAddress();
  if (!device.files.exists(earlier)) {
    if (network.bAlwaysOnline) await device.files.remove(address);
    return false;
  }
  await device.files.copy(earlier, address);
  await device.files.remove(earlier);
  mainPage.isOutdated = true;
  return true;
}
