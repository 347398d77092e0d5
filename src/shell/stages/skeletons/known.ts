/**
 * A dashboard's skeleton is a page for the app that stands for the dashboard at once, and then becomes it. Servers have
 * them from one version of the web client on.
 */

import { shareValues } from '../../../page';
import { stageNumber } from '../../../webclient/common/device/deviceFiles';
import { forget, remember } from '../../remember';
import { addressInside } from '../kept/cacheAddresses';
import { opened, type StageInfo, stageInfo } from '../opened';

/** The first version with skeletons, and with the app's own page of filters. */
const versionForSkeleton = 9.03;

const STORE = 'stagesSkeletons';

export const skeletons = {
  /** The server has named one since the sign-in. */
  isSkeletonSupported: false,
  /** That of the first dashboard, as the server named it at the start. */
  urlSkeletonFile: '',
  /** The version of the web client that exported the dashboard being opened. */
  stageVersion: undefined as number | undefined,
  /** The version of the signed-in server's web client, once it has been asked for; the device keeps it, too. */
  nXylarWebVersion: undefined as number | undefined,
  /** Paths of skeletons on their server, by the number of the dashboard. */
  get objStagesSkeletons(): Partial<Record<string, string>> {
    return JSON.parse(localStorage.getItem(STORE) ?? '{}');
  },
};
shareValues(skeletons, 'isSkeletonSupported', 'urlSkeletonFile', 'stageVersion', 'nXylarWebVersion');
shareValues(skeletons, 'objStagesSkeletons');
shareValues({ versionForSkeleton }, 'versionForSkeleton');

/** Whether the signed-in server has skeletons and filters for the app. */
export function isFiltersAndSkeletonSupported(): boolean {
  const kept = Number.parseFloat(localStorage.getItem('xylarwebversion') ?? '');
  return (skeletons.nXylarWebVersion ?? kept) >= versionForSkeleton;
}

/** Whether the dashboard can only be shown from the device once it has been got ready. */
export function isOldStageLoad({ bIsWDScs, bOffline }: StageInfo = stageInfo): boolean {
  const isOldVersion = Number.parseFloat(String(skeletons.stageVersion)) < versionForSkeleton;
  return isOldVersion || String(bIsWDScs) === '0' || String(bOffline) === '1';
}

/** Remembers which dashboard a skeleton belongs to, such as "projects/demo/appDashboards/app_JOVREL_STAGE_12.html". */
export function saveStageSkeleton(path: string | undefined): void {
  if (!path) return;
  const stage = path.slice(path.lastIndexOf('_') + 1).replace('.html', '');
  remember(STORE, JSON.stringify({ ...skeletons.objStagesSkeletons, [stage]: path }));
}

/** The skeleton of the dashboard that was opened last, or else of the first one; none if the server named none. */
export function getCurrentStageSkeleton(): string | undefined {
  return skeletons.objStagesSkeletons[stageNumber(opened.XWstageName || opened.XWdefaultStage)];
}

export function resetSkeletonSettings(): void {
  forget(STORE);
  Object.assign(skeletons, { isSkeletonSupported: false, urlSkeletonFile: '', stageVersion: undefined });
}

/** Where the device keeps a skeleton: beside the other pages of its repository. */
export function skeletonAddress(path: string): string | undefined {
  return addressInside(placeOnDevice(path));
}

export function placeOnDevice(path: string): string {
  return path.replace('appDashboards/', '');
}
