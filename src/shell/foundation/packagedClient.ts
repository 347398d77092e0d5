import { logFailure } from '../../webclient/common/log';
import { XWuserDirPath } from '../addresses';
import { device } from '../device';
import { showAlert } from '../messages/alerts';
import { coverWith } from '../messages/wait';
import { remember } from '../remember';
import { asFailure } from '../signIn/startFailure';
import { appVersion, nAppBuild } from '../version';
import { lastUpdateOk, rememberApplied } from './appliedLists';
import { CLIENT, originNote } from './origins';

/** Which files came with the app: while it is worked on they change more often than its numbers. */
const PACKAGE = 'packagedClient';

/** Without it no page of the client runs. Browsers drop files when space runs out, and people clean folders. */
const MAIN_SCRIPT = `${XWuserDirPath}js/main.js`;

/** It found no room: until the app starts again, the device keeps the client that it has. */
let isPutOff = false;

/** Gives the device the web client that came with the app, when it has none or that of another app. */
export async function copyPackagedClient(): Promise<void> {
  const hasClient = lastUpdateOk() >= 0 && device.files.exists(MAIN_SCRIPT);
  if (hasClient && isPutOff) return;
  if (!hasClient || !isOfThisApp()) {
    try {
      await replaceClient();
    } catch (error) {
      if (!hasClient) throw error;
      logFailure('copyPackagedClient', error);
      isPutOff = true;
      showAlert(asFailure(error).message);
      return;
    }
  }
  remember('xylar_ver', appVersion);
  remember('xylar_build', String(nAppBuild));
  remember(PACKAGE, packageBuild());
}

function isOfThisApp(): boolean {
  const version = localStorage.getItem('xylar_ver');
  if (!version || !appVersion.includes(version)) return false;
  const isSameBuild = Number(localStorage.getItem('xylar_build') ?? nAppBuild) === nAppBuild;
  return isSameBuild && (localStorage.getItem(PACKAGE) ?? packageBuild()) === packageBuild();
}

const packageBuild = (): string => document.body.dataset.build ?? '';

/** The same whatever the device has, which stays when this fails. */
export async function replaceClient(): Promise<void> {
  coverWith('Copying Foundation Files');
  const note = originNote(CLIENT, { base: '', list: 0 });
  await device.files.copyPackaged(device.files.packagedFolder, XWuserDirPath, note);
  rememberApplied(0);
}
