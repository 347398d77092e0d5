import { pageWith, type ShellPage } from '../../../page';
import type { Key } from '../../../webclient/data/catalogue/cubes';
import { device } from '../../device';
import { stageAddress } from '../../stages/cacheAddresses';

export function isStageOnDevice(key: Key): boolean {
  return device.files.exists(stageAddress(requestFor(key)));
}

export function openStage(key: Key): void {
  pageWith<ShellPage>(window, 'summonXWstage')?.summonXWstage?.(requestFor(key));
}

function requestFor(key: Key): string {
  return `JOVREL_STAGE_${key}.php`;
}
