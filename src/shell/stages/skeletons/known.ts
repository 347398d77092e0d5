/**
 * A dashboard's skeleton is a page for the app that stands for the dashboard at once, and then becomes it. Servers have
 * them from one version of the web client on.
 */

import { stageNumber } from '../../../webclient/common/device/deviceFiles';
import { remember } from '../../remember';
import { addressInside } from '../kept/cacheAddresses';
import { opened, stageInfo } from '../opened';

/** The first version with skeletons, and with the app's own page of filters. */
const versionForSkeleton = 9.03;

/** Paths of skeletons on their server, by the number of the dashboard. */
const STORE = 'stagesSkeletons';

export const skeletons = {
  /** The server has named one since the sign-in. */
  isSkeletonSupported: false,
  /** That of the first dashboard, as the server named it at the start. */
  urlSkeletonFile: '',
  /** The version of the web client that exported the dashboard being opened. */
  stageVersion: undefined as number | undefined,
};

/** Whether the signed-in server has skeletons and filters for the app. */
export function isFiltersAndSkeletonSupported(): boolean {
  return Number.parseFloat(localStorage.getItem('xylarwebversion') ?? '') >= versionForSkeleton;
}

/** Whether the dashboard can only be shown from the device once it has been got ready. */
export function isOldStageLoad(): boolean {
  const isOldVersion = skeletons.stageVersion !== undefined && skeletons.stageVersion < versionForSkeleton;
  return isOldVersion || stageInfo.bIsWDScs === 0 || stageInfo.bOffline === 1;
}

/** Remembers which dashboard a skeleton belongs to, such as "projects/demo/appDashboards/app_JOVREL_STAGE_12.html". */
export function saveStageSkeleton(path: string | undefined): void {
  if (!path) return;
  const stage = path.slice(path.lastIndexOf('_') + 1).replace('.html', '');
  remember(STORE, JSON.stringify({ ...readStageSkeleton(), [stage]: path }));
}

/** The path of the skeleton of the dashboard that was opened last; none when the server has named none for it. */
export function getCurrentStageSkeleton(): string | undefined {
  return readStageSkeleton()[stageNumber(opened.XWstageName || opened.XWdefaultStage)];
}

export function resetSkeletonSettings(): void {
  localStorage.removeItem(STORE);
  Object.assign(skeletons, { isSkeletonSupported: false, urlSkeletonFile: '', stageVersion: undefined });
}

/** Where the device keeps a skeleton: beside the other pages of its repository. */
export function skeletonAddress(path: string): string | undefined {
  return addressInside(placeOnDevice(path));
}

export function placeOnDevice(path: string): string {
  return path.replace('appDashboards/', '');
}

function readStageSkeleton(): Partial<Record<string, string>> {
  return JSON.parse(localStorage.getItem(STORE) ?? '{}');
}
