import { stagePage } from '../../../webclient/common/requests/stagePages';
import type { Key } from '../../../webclient/data/catalogue/cubes';
import { isKept } from '../../stages/kept/keptData';
import { summonXWstage } from '../../stages/opening/openStage';

export function isStageOnDevice(key: Key): boolean {
  return isKept(stagePage(key));
}

export function openStage(key: Key): void {
  summonXWstage(stagePage(key));
}
