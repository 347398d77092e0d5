/** What the person has set for all dashboards. The server keeps it, and the main page knows it for the next dashboard. */
import { page } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { GetElementWithId } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { formWithId } from '../../common/requests/forms';
import { type PostEvents, postIntoFrame } from '../../common/requests/framePosts';
import { parentPage } from '../../common/windows/parentPage';
import '../../data/stageState/userValues';
import '../../stage/lifeCycle/inheritedValues';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { GetTargetName } from '../../stage/posts/updateFrame';
import { removeChild_oDivTB } from '../hoverToolbars/toolbar';
import { showCheckBox } from '../iconMenu/pages/checkBoxState';

declare module '../../../page' {
  interface PageState {
    /** The charts of tables have a menu. */
    showChartMenu: boolean | 0 | 1;
    /** How many places for tables the dashboard has. */
    maxTableID: number;
  }
}
page.showChartMenu ??= 1;
takeSwitchesAsTexts('showChartMenu');
page.maxTableID ??= 0;

type Switch = 'showChartMenu' | 'bshowEASToolbar' | 'bMultipleWindows' | 'ucfFLOATING_MENUS';

/** What each switch is called on the server. */
const SAVED_AS: Record<Switch, [name: string, kind: number]> = {
  showChartMenu: ['ucfShowChartMenu', 423],
  bshowEASToolbar: ['ucfEAS_SHOW_TOOLBAR', 423],
  bMultipleWindows: ['Navegacion en la misma ventana', 420],
  ucfFLOATING_MENUS: ['ucfFLOATING_MENUS', 930],
};

/** The boxes on the page of settings. */
const BOXES: Partial<Record<Switch, string>> = {
  showChartMenu: 'mm_chkb_ChartMenu',
  bMultipleWindows: 'mm_chkb_MultipleWindows',
  ucfFLOATING_MENUS: 'mm_chkb_FloatingMenus',
};

export function SetConfig(name: string, kind: number, value: string | number, events?: PostEvents): void {
  const [setting, chosen] = [name, value].map(encodeURIComponent);
  const query = `NOM_CONFIGURA=${setting}&CLA_CONFIGURA=${kind}&bShowDIP=${chosen}`;
  postIntoFrame(formWithId('ScenForm'), GetTargetName(), `${page.jsDir}update_data.php?${query}`, {
    expects: 'anything',
    ...events,
  });
}

/** Shows the change at once. One that the server doesn't keep is taken back. */
export function switchSetting(setting: Switch): void {
  const value = page[setting] ? 0 : 1;
  apply(setting, value);
  SetConfig(...SAVED_AS[setting], value, {
    failed(message) {
      apply(setting, value ? 0 : 1);
      tell(message);
    },
  });
}

function apply(setting: Switch, value: 0 | 1): void {
  Object.assign(page, { [setting]: value });
  const main = parentPage();
  if (main && setting !== 'showChartMenu') Object.assign(main, { [setting]: value });
  const box = BOXES[setting];
  if (box) showCheckBox(box, value === 1);
  if (setting === 'showChartMenu') ShowHideChartMenu();
  if (setting === 'bshowEASToolbar') ShowHideEASToolBar();
  if (!value) removeChild_oDivTB(); // a chart's toolbar waits for the pointer, which would no longer take it away
}

/** Shows the buttons of the chart menus, or hides them. */
export function ShowHideChartMenu(): void {
  for (let place = 1; place <= page.maxTableID; place++) {
    for (const table of [place, 100 + place]) {
      const button = GetElementWithId(`CHART_Menu_TD${table}`);
      if (button) button.style.visibility = page.showChartMenu ? 'visible' : 'hidden';
    }
  }
}

/** The toolbar takes no room of the dashboard: it opens over it. */
export function ShowHideEASToolBar(): void {
  if (isInPhoneApp()) return;
  for (const toolbar of document.querySelectorAll<HTMLIFrameElement>('iframe#frameeastoolbar[src2]')) {
    toolbar.style.visibility = page.bshowEASToolbar ? 'visible' : 'hidden';
    toolbar.style.display = 'none';
  }
}
