import { XWuserDirPath } from '../addresses';
import { device } from '../device';
import { coverWith } from '../messages/wait';
import { remember } from '../remember';
import { appVersion } from '../version';
import { forgetApplied, lastUpdateOk, rememberApplied } from './appliedLists';

/** Gives the device the web client that came with the app, when it has none or that of another app. */
export async function copyPackagedClient(): Promise<void> {
  const { build = '' } = document.body.dataset;
  const version = localStorage.getItem('xylar_ver');
  const isOfThisApp = version && appVersion.includes(version) && localStorage.getItem('xylar_build') === build;
  if (!isOfThisApp) forgetApplied();
  remember('xylar_ver', appVersion);
  remember('xylar_build', build);
  if (lastUpdateOk() >= 0) return;
  coverWith('Copying Foundation Files');
  await device.files.copyPackaged(device.files.packagedFolder, XWuserDirPath);
  rememberApplied(0);
}
