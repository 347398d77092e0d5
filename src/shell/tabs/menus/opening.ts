import type { Key } from '../../../webclient/data/catalogue/cubes';
import { device } from '../../device';
import { stageAddress } from '../../stages/cacheAddresses';
import { summonXWstage } from '../../stages/openStage';

export function isStageOnDevice(key: Key): boolean {
  return device.files.exists(stageAddress(requestFor(key)));
}

export function openStage(key: Key): void {
  summonXWstage(requestFor(key));
}

function requestFor(key: Key): string {
  return `JOVREL_STAGE_${key}.php`;
}
