/** What the phone app asks the frames around an analysis, and how they close there. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { parentPage } from '../../common/windows/parentPage';
import './sharedValues';

/** Closes the analysis. In the list of analyses without a connection none is chosen then. */
export function closeAppEAS(): void {
  const around = parentPage();
  if (parent === window) return; // nothing is around it that could show again
  if (page.sLogginFrom === 'appEASOffline') call(around, { setTitleEAS: ['EAS Title'], setEASSel: [] });
  call(around, { closeAppEAS: [] });
}

/** "z" once, when the server's page has made the analysis ready for the device. */
export function appDashboardsBackfireSignal(): string {
  const isReady = page.bAllDashCompsLoaded;
  page.bAllDashCompsLoaded = false;
  return isReady ? 'z' : '';
}

/** The files that the device needs for it. */
export function appDashboardsFileList(): string[] {
  return page.aFilesManifest;
}
