import { stagePage } from '../../../webclient/common/requests/stagePages';
import type { Key } from '../../../webclient/data/catalogue/cubes';
import { device } from '../../device';
import { stageAddress } from '../../stages/kept/cacheAddresses';
import { summonXWstage } from '../../stages/opening/openStage';

export function isStageOnDevice(key: Key): boolean {
  return device.files.exists(stageAddress(stagePage(key)));
}

export function openStage(key: Key): void {
  summonXWstage(stagePage(key));
}
