/** Where the device keeps what was opened. */
import { dimensionFile, isDimensionList, stageFile, stageNumber } from '../../../webclient/common/device/deviceFiles';
import { logFailure } from '../../../webclient/common/log';
import { XWuserDirPath } from '../../addresses';
import { deviceAddress, encodeURL } from '../../foundation/deviceAddress';
import { repository } from '../../repository/repository';

export function mainPageAddress(): string {
  return deviceAddress(`appcache_xylarmain_${repository.XWrepositoryName}_${repository.XWuserkey}.html`);
}

export function stageAddress(request: string): string {
  const { XWrepositoryName, XWuserkey } = repository;
  return isDimensionList(request)
    ? XWuserDirPath + dimensionFile(request, XWrepositoryName, XWuserkey).file
    : inProject(stageFile(request, XWuserkey));
}

/** The skeleton of the dashboard that is asked for, whatever was chosen in it. */
export function skeletonOnDevice(request: string): string {
  return inProject(`app_JOVREL_STAGE_${stageNumber(request)}.html`);
}

/** How the addresses of a dashboard's data begin. */
export function dataAddress(request: string): string {
  return inProject(`offline/data_user_${repository.XWuserkey}/appcache_data_frameAppCache${stageNumber(request)}_`);
}

/** Written as the addresses of files that the server names, so that they can be compared. */
function inProject(path: string): string {
  return new URL(encodeURL(`${XWuserDirPath}projects/${repository.XWrepositoryName}/${path}`)).href;
}

export function analysisAddress(key: number): string {
  const { XWrepositoryName, XWuserkey } = repository;
  return `${XWuserDirPath}appcache_eas_${XWrepositoryName}_${XWuserkey}_${key}.html`;
}

/** The number behind the first "=": whatever filter follows it, it names the analysis. */
export function analysisKey(request: string): number {
  return Number.parseInt(request.slice(request.indexOf('=') + 1), 10);
}

/** Where a file belongs that the server names. Undefined for one that would lie outside the client's folder. */
export function addressInside(path: string): string | undefined {
  try {
    return deviceAddress(path);
  } catch (error) {
    logFailure('addressInside', error);
    return undefined;
  }
}
