/** Opens the management of everything in the repository, and tasks about the open dashboard. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { getckIdparam } from '../../common/requests/addresses';
import { stageIn } from '../../common/requests/stagePages';
import '../../common/texts/table';
import { hidePageConfigMM } from '../../stage/menusInView/hidingIconMenu';
import '../../stage/lifeCycle/thisStage';
import { StageNW } from '../../stage/posts/newWindows';
import { openWindow, openWindowAt } from './serverPages';

/** What the answer of a task's dialog leaves in the window. */
interface TaskWindow extends Window {
  returnValue?: string | number | null;
}

export function openEnterpriseManager(folder: string | number = 0): void {
  const address = `reporter_admin.php?RefreshOnLoad=1&tipo=0&foldersKey=${folder}`;
  const log = page.sSwitchLogOpt ? `&SwitchLogOpt=${page.sSwitchLogOpt}` : '';
  hidePageConfigMM();
  if (isInPhoneApp()) StageNW(page.jsDir + address);
  else openWindow(address + log + getckIdparam(), [750, 500]);
}

/** Of a dashboard that was never saved there is nothing to do. */
export function openTask(isNew: boolean): void {
  const stage = fieldWithId('Stage')?.value ?? '';
  if (isNew && stage.includes('blank.php')) {
    alert(page.ML[498]);
    return;
  }
  const answered = window as TaskWindow;
  const query = new URLSearchParams({
    type: 'EAS',
    nStage: stageIn(stage),
    Task: String(answered.returnValue ?? -1),
  });
  answered.returnValue = null;
  const name = isNew ? `${page.jsDir}add_task.php` : 'add_taskEdit.php'; // this one lies beside the dashboard
  openWindowAt(`${name}?${query}&_child=:child:${getckIdparam()}`, [430, 290]);
}
