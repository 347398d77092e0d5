import { XWuserDirPath } from '../addresses';
import { device } from '../device';
import { coverWith } from '../messages/wait';
import { remember } from '../remember';
import { appVersion, nAppBuild } from '../version';
import { forgetApplied, lastUpdateOk, rememberApplied } from './appliedLists';
import { CLIENT, originNote } from './origins';

/** Which files came with the app: while it is worked on they change more often than its numbers. */
const PACKAGE = 'packagedClient';

/** Without it no page of the client runs. Browsers drop files when space runs out, and people clean folders. */
const MAIN_SCRIPT = `${XWuserDirPath}js/main.js`;

/** Gives the device the web client that came with the app, when it has none or that of another app. */
export async function copyPackagedClient(): Promise<void> {
  const { build = '' } = document.body.dataset;
  const version = localStorage.getItem('xylar_ver');
  const isOfThisApp =
    version &&
    appVersion.includes(version) &&
    Number(localStorage.getItem('xylar_build') ?? nAppBuild) === nAppBuild &&
    (localStorage.getItem(PACKAGE) ?? build) === build;
  if (!isOfThisApp || !device.files.exists(MAIN_SCRIPT)) forgetApplied();
  remember('xylar_ver', appVersion);
  remember('xylar_build', String(nAppBuild));
  remember(PACKAGE, build);
  if (lastUpdateOk() >= 0) return;
  coverWith('Copying Foundation Files');
  const note = originNote(CLIENT, { base: '', list: 0 });
  await device.files.copyPackaged(device.files.packagedFolder, XWuserDirPath, note);
  rememberApplied(0);
}
