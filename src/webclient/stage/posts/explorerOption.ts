/** Opera Mini runs scripts only while a page loads: there the explorer opens after the dashboard has loaded again. */

import { call } from '../../common/attempt';
import { IsThatVersion } from '../../common/device/browser';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import { UpdStage } from '../choices/chosenField';

const OPERA_MINI = 'pera Mini';
const FIELD = 'MINIO_ACTION';
const SHOW_EXPLORER = '3';

export function SetMiniOpAction(option: string | number): void {
  if (IsThatVersion(OPERA_MINI)) UpdStage(FIELD, String(option));
}

export function MiniOpAction(): void {
  if (!IsThatVersion(OPERA_MINI)) return;
  if (fieldWithId(FIELD)?.value === SHOW_EXPLORER) call(parentPage(), { showHideTree: [true] });
  setFieldValue(FIELD, '');
}
