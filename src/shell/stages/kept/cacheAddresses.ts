/** Where the device keeps what was opened. */
import { dimensionFile, isDimensionList, stageFile, stageNumber } from '../../../webclient/common/device/deviceFiles';
import { logFailure } from '../../../webclient/common/log';
import { XWuserDirPath } from '../../addresses';
import { deviceAddress } from '../../foundation/deviceAddress';
import { repository } from '../../repository/repository';

export function mainPageAddress(): string {
  return deviceAddress(`appcache_xylarmain_${repository.XWrepositoryName}_${repository.XWuserkey}.html`);
}

export function stageAddress(request: string): string {
  const { XWrepositoryName, XWuserkey } = repository;
  return isDimensionList(request)
    ? XWuserDirPath + dimensionFile(request, XWrepositoryName, XWuserkey).file
    : `${XWuserDirPath}projects/${XWrepositoryName}/${stageFile(request, XWuserkey)}`;
}

/** The skeleton of the dashboard that is asked for, whatever was chosen in it. */
export function skeletonOnDevice(request: string): string {
  return `${XWuserDirPath}projects/${repository.XWrepositoryName}/app_JOVREL_STAGE_${stageNumber(request)}.html`;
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
