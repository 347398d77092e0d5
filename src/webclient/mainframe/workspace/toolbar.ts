/** What the buttons over the dashboard do, by their ids. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { previewStage } from './preview';
import { askBeforeRefresh } from './refreshing';
import { exportStagePHP, saveStage } from './saving';

declare module '../../../page' {
  interface PageState {
    /** What can be added, and the settings. The server's page makes both. */
    objAddPopUp: ToolbarPopup | null;
    objConfigPopUp: ToolbarPopup | null;
    /** The server's page ends what it has begun with the list of what can be added. */
    pickCancel?: (...flags: boolean[]) => void;
  }
}
interface ToolbarPopup {
  visible?: boolean;
  hide(): void;
}
page.objAddPopUp ??= null;
page.objConfigPopUp ??= null;

const actions: Partial<Record<string, () => void>> = {
  exportphp: exportStagePHP,
  preview: previewStage,
  refresh: askBeforeRefresh,
  save: () => saveStage(),
};

export function doActionToolbarLy(id: string): void {
  const { objAddPopUp, objConfigPopUp } = page;
  if (id === 'add') {
    if (objAddPopUp?.visible) hideAddPopUp(); // pressed again, the button closes its list
  } else if (id !== 'config' && (objAddPopUp || objConfigPopUp)) hideAddPopUp();
  actions[id]?.();
}

export function hideAddPopUp(): void {
  const { objAddPopUp } = page;
  if (objAddPopUp) {
    objAddPopUp.visible = false;
    objAddPopUp.hide();
  }
  call(window, { pickCancel: [false, true] });
}
