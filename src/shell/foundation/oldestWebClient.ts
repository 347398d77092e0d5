import { addURLDate } from '../addresses';
import { device } from '../device';
import { remember } from '../remember';
import { StartFailure } from '../signIn/startFailure';
import { skeletons } from '../stages/skeletons/known';

/** The app works with web clients from this version on. */
const OLDEST = 9;

/** Remembers the version of the web client below this base address; throws when the app can't work with it. */
export async function requireWebClient(base: string): Promise<void> {
  const address = `${base}xylar_version.php`;
  const { status, text } = await device.web.request('GET', address + addURLDate(address));
  if (status !== 200) {
    const message = `\nThe expected (server side) version file of Xylar Web was not found.\n\n(${address})`;
    throw new StartFailure(message, 'Xylar Web version Error');
  }
  const { body } = new DOMParser().parseFromString(text, 'text/html');
  const version = Number.parseFloat(body.textContent);
  skeletons.nXylarWebVersion = version;
  remember('xylarwebversion', String(version));
  if (!(version >= OLDEST)) throw new WebClientTooOld();
}

/** Another repository of the same account may still do. */
export class WebClientTooOld extends StartFailure {
  constructor() {
    super('\nAccount must be at least G9 or greater', 'Unable to use your account');
  }
}
