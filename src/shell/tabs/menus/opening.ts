import { stagePage } from '../../../webclient/common/requests/stagePages';
import { isKept } from '../../stages/kept/keptData';
import { summonXWstage } from '../../stages/opening/openStage';
import type { Key } from './entries';

export function isStageOnDevice(key: Key): boolean {
  return isKept(stagePage(key));
}

export function openStage(key: Key): void {
  summonXWstage(stagePage(key));
}
