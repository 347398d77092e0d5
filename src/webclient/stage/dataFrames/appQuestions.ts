/** What the phone app asks a dashboard while the server prepares it for the device. */
import { page } from '../../../page';
import { formatNumber } from '../../common/masks/formatNumber';
import '../../data/stageState/components';
import './awaitedData';
import './requests';

declare module '../../../page' {
  interface PageState {
    /** By the id of a field, the value of a dimension filter that the app takes over into the dashboard it shows. */
    aChangedDimensions: Record<string, string>;
  }
}
page.aChangedDimensions ??= {};

/** "z" once all data have arrived; before that how far they are, on a page that carries its data with it. */
export function appDashboardsBackfireSignal(): string {
  const isComplete = page.bAllDashCompsLoaded;
  page.bAllDashCompsLoaded = false;
  if (isComplete) {
    page.appTotalFiles = 0;
    page.appResponseFiles = 0;
    return 'z';
  }
  const requested = page.appTotalFiles;
  if (!page.bOffline || requested === 0) return '';
  const answered = Math.min(page.appResponseFiles, requested);
  return `${formatNumber(answered / requested, '0 % ')}(${answered}/${requested})`;
}

export function appDashboardsFileList(): string[] {
  return page.aFilesManifest;
}

export function getChangedDimensions(): Record<string, string> {
  return page.aChangedDimensions;
}
