/** What the buttons over the dashboard do, and the entries of their lists, by their ids. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { valuesOf } from '../mainPage/frames';
import { MainMenu } from '../mainPage/stageRelays';
import { addComponent } from './newComponent';
import { paletteKeys } from './paletteKeys';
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

/** Where on the dashboard a copy goes. */
const PASTED = [10, 50] as const;
const EXPLORER = 3; // in the main menu

const actions: Partial<Record<string, () => void>> = {
  addimage: chooseImage,
  copy: () => call(valuesOf('mainFrame'), { setWDMenuComp: ['COPY'] }),
  duplicate: () => call(valuesOf('mainFrame'), { setWDMenuComp: ['Duplicate'] }),
  exportphp: exportStagePHP,
  mainmenu: () => call(valuesOf('mainFrame'), { ShowEscMenu: [window.event as MouseEvent] }),
  paste: () => call(valuesOf('mainFrame'), { PasteComp: [...PASTED] }),
  preview: previewStage,
  refresh: askBeforeRefresh,
  remove: () => call(valuesOf('mainFrame'), { mayDelCompNotIE: [] }),
  save: () => saveStage(),
  showescexpl: () => MainMenu(EXPLORER),
};

export function doActionToolbarLy(id: string): void {
  const { objAddPopUp, objConfigPopUp } = page;
  if (id === 'add') {
    if (objAddPopUp?.visible) hideAddPopUp(); // pressed again, the button closes its list
  } else if (id !== 'config' && (objAddPopUp || objConfigPopUp)) hideAddPopUp();
  const kind = paletteKeys[id];
  if (kind) addComponent(kind);
  else actions[id]?.();
}

export function hideAddPopUp(): void {
  const { objAddPopUp } = page;
  if (objAddPopUp) {
    objAddPopUp.visible = false;
    objAddPopUp.hide();
  }
  call(window, { pickCancel: [false, true] });
}

/** The server's page has a form that uploads it, and adds it then. */
function chooseImage(): void {
  document.querySelector<HTMLInputElement>('form[action*="upload"] input[type="file"]')?.click();
}
