/** What the phone app asks a dashboard while the server prepares it for the device. */
import { page } from '../../../page';
import { formatNumber } from '../../common/masks/formatNumber';
import '../../data/stageState/components';
import { counts } from './loading';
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
    counts.requested = 0;
    counts.answered = 0;
    return 'z';
  }
  if (!page.bOffline || counts.requested === 0) return '';
  const answered = Math.min(counts.answered, counts.requested);
  return `${formatNumber(answered / counts.requested, '0 % ')}(${answered}/${counts.requested})`;
}

export function appDashboardsFileList(): string[] {
  return page.aFilesManifest;
}

export function getChangedDimensions(): Record<string, string> {
  return page.aChangedDimensions;
}
